import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk, touch } from '../kit/index.ts';

export default [
  lessons({ [on.openView(GD.View.ViewTree)]: lesson(17, [talk(nan('tk_tree_0')), touch('ViewTree/slot0')]) }),
];
