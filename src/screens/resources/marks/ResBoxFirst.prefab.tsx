import { prefab } from '../../../engine/index.ts';
import { Tag } from '../../kit/marks.tsx';

/** The mark of a first-clear reward. */
export default prefab('game', 'prefab/ui/pf/ResBoxFirst', () => <Tag text="lb_tag_first" anchorX={0} x={-66} y={50} />);
