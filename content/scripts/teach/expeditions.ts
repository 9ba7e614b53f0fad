import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, on, talk } from '../kit/index.ts';

export default [lessons({ [on.openView(GD.View.ViewExpedite)]: lesson(57, talk(nan('tk_exped_0'))) })];
