import { at, Label, prefab } from '../../engine/index.ts';
import { Text } from '../kit/index.ts';
import { CptToast } from './CptToast.ts';
import { ToastFrame } from './ToastFrame.tsx';

export default prefab('game', 'prefab/ui/CptToast', () => (
  <ToastFrame>
    <CptToast m_lbContent={at('lb_content', Label)} />
    <Text name="lb_content" maxWidth={580} />
  </ToastFrame>
));
