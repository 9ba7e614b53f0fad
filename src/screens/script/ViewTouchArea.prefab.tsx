import { at, prefab } from '../../engine/index.ts';
import { TouchCover } from './TouchCover.tsx';
import { ViewTouchArea } from './ViewTouchArea.ts';

export default prefab('game', 'prefab/ui/view/ViewTouchArea', () => (
  <TouchCover>
    <ViewTouchArea m_ndTouchArea={at('touch_area')} m_ndMask={at('mask')} />
  </TouchCover>
));
