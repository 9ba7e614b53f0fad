import { prefab } from '../../../engine/index.ts';
import { Tag } from '../../kit/marks.tsx';

/** The mark of a piece that the player has not looked at. */
export default prefab('game', 'prefab/ui/pf/ResBoxNew', () => <Tag text="lb_tag_new" anchorX={1} x={66} y={50} />);
