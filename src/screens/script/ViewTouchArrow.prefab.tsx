import { at, prefab } from '../../engine/index.ts';
import { TouchCover } from './TouchCover.tsx';
import { ViewTouchArrow } from './ViewTouchArrow.ts';

export default prefab('game', 'prefab/ui/view/ViewTouchArrow', () => (
  <TouchCover>
    <ViewTouchArrow m_ndTouchArea={at('touch_area')} m_ndMask={at('mask')} />
  </TouchCover>
));
