import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk } from '../kit/index.ts';

export default [lessons({ [on.openView(GD.View.ViewChAbyss)]: lesson(56, talk(nan('tk_deep_0'))) })];
