import { prefab } from '../../../engine/index.ts';
import { Tag } from '../../kit/marks.tsx';

/** The mark of a worn piece. */
export default prefab('game', 'prefab/ui/pf/ResBoxEquip', () => <Tag text="lb_tag_equip" anchorX={1} x={66} y={-44} />);
