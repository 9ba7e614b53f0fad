import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk } from '../kit/index.ts';

export default [lessons({ [on.openView(GD.View.ViewBountyTask)]: lesson(22, talk(nan('tk_bounty_0'))) })];
