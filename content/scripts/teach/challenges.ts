import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk } from '../kit/index.ts';

export default [lessons({ [on.openView(GD.View.ViewChallenge)]: lesson(20, talk(nan('tk_ch_0'))) })];
