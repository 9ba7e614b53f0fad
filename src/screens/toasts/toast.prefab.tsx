import { Label, prefab } from '../../engine/index.ts';
import { TYPE } from '../kit/style.ts';
import { CptVeskLabel } from '../language/CptVeskLabel.ts';
import { ToastFrame } from './ToastFrame.tsx';

/** The toast of the launch scenes. It uses only assets of the bundle "load". */
export default prefab('load', 'prefab/toast', () => (
  <ToastFrame>
    <node>
      <Label size={TYPE.text.size} font="load:font/text" maxWidth={580} minSize={TYPE.small.size} />
      <CptVeskLabel m_iFont={TYPE.text.font} />
    </node>
  </ToastFrame>
));
