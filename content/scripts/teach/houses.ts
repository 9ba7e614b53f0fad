import { GD } from '../../../src/base/define/GD.ts';
import { lesson, lessons, nan, OVER_SCENE, on, talk, touch } from '../kit/index.ts';

const { View } = GD;

/** The first visits to the pantry, the forge and the magic workshop. */
export default [
  lessons({
    [on.openView(View.Warehouse)]: lesson(18, [talk(nan('tk_pantry_0', OVER_SCENE))]),
    [on.openView(View.ViewForge)]: lesson(19, [
      talk(nan('tk_forge_0', OVER_SCENE)),
      touch('ViewForge/forge0/btn_forge'),
    ]),
    [on.openView(View.ViewMagic)]: lesson(21, [
      talk(nan('tk_magic_0', OVER_SCENE)),
      touch('ViewMagic/magic0/btn_make'),
    ]),
  }),
];
