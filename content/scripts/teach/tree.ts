import { GD } from '../../../src/base/define/GD.ts';
import { range } from '../../tables/kit/range.ts';
import { choose, lesson, lessons, nan, on, talk, touch } from '../kit/index.ts';

const SLOTS = range(0, 7).map((slot) => touch(`ViewTree/slot${slot}`));

export default [
  lessons({ [on.openView(GD.View.ViewTree)]: lesson(17, [talk(nan('tk_tree_0')), choose('leafSlot', SLOTS)]) }),
];
