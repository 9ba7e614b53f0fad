import { GD } from '../../../src/base/define/GD.ts';
import { gloomcap, lesson, lessons, nan, on, pip, spokenBy, talk, ui, untilClosed } from '../kit/index.ts';

const burdock = spokenBy(20);

/** What the town says as the first chain of main tasks goes on. */
export default [
  lessons({
    [on.mainTask(1)]: lesson(7, talk(pip('tk_pub_0'), nan('tk_pub_1'))),
    [on.mainTask(9)]: lesson(40, talk(pip('tk_p_0'))),
    [on.mainTask(10)]: lesson(45, [untilClosed(GD.View.ViewGetNewHero), talk(burdock('tk_burdock'))]),
    // The next task asks for the first elite.
    [on.mainTask(12)]: lesson(41, talk(nan('tk_n_0'))),
    [on.mainTask(28)]: lesson(42, talk(gloomcap('tk_g_0'))),
    [on.mainTask(60)]: lesson(44, talk(nan('tk_w1_0'))),
    [on.levelUp(2)]: lesson(29, ui.toast('tk_lv_up', GD.ToastTime.Long)),
  }),
];
