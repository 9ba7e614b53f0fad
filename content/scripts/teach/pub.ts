import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, OVER_SCENE, on, talk, touch, wait, withoutInput } from '../kit/index.ts';

/** The first guests walk in before anybody speaks of them. */
const ENTRANCE_SECONDS = 2.8;

export default [
  lessons({
    [on.openView(GD.View.ViewPub)]: lesson(8, [
      withoutInput(wait(ENTRANCE_SECONDS)),
      talk(nan('tk_pub_2', OVER_SCENE)),
      touch('ViewPub/btn_recruit'),
    ]),
  }),
];
