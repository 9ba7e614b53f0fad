import { prefab } from '../../engine/index.ts';
import { RectWarning } from './RectWarning.tsx';

export default prefab('game', 'prefab/game/shadow/area_rect', () => <RectWarning anchorX={0} />);
