import { jelly, matte } from '../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, JELLY, MATTER } from '../palette.ts';
import { emoji } from './emoji.ts';

const { gold, wood, darkWood, cloth, blue, pine } = MATTER;

const crackedCompass: Svg =
  emoji('compass') +
  line('M10,-34L2,-16L14,-4L4,10L12,26', 9) +
  line('M10,-34L2,-16L14,-4L4,10L12,26', 3.4, EMBER.core);

const snowGlobe: Svg =
  jelly(ovalPath(0, -8, 36, 36), JELLY.sky, {
    inside:
      shape('M-40,12C-20,2 16,2 40,14V40H-40Z', '#fff') +
      at(2, 12, shape('M0,-34L14,-8H-14ZM0,-22L17,4H-17Z', pine[0], { ink: 3.4 })) +
      oval(-18, -24, 3.4, 3.4, '#fff') +
      oval(18, -20, 3, 3, '#fff') +
      oval(-22, -4, 3, 3, '#fff'),
  }) + matte('M-30,22H30L36,42H-36Z', wood, { depth: 0.6 });

const cloudJar: Svg =
  matte('M-28,-26C-36,-20 -36,36 -30,40C-14,46 14,46 30,40C36,36 36,-20 28,-26Z', blue, {
    inside:
      shape('M-32,-30H32V46H-32Z', '#BFE6F2') +
      oval(-10, 12, 15, 12, '#fff') +
      oval(10, 6, 16, 14, '#fff') +
      oval(2, 18, 22, 11, '#fff') +
      line('M-22,-14V4', 5, '#fff', 0.9),
  }) + matte(roundedBox(-32, -42, 64, 18, 7), gold, { depth: 0.5 });

const firstMatch: Svg = at(
  0,
  0,
  matte(roundedBox(-6, -14, 12, 58, 4), wood, { depth: 0.5 }) +
    shape('M1,-48C18,-28 20,-14 11,-4C5,3 -7,3 -12,-5C-18,-18 -5,-26 1,-48Z', EMBER.glow, { ink: 5 }) +
    shape('M1,-26C9,-16 9,-9 5,-5C1,-1 -5,-2 -6,-8C-6,-14 0,-18 1,-26Z', EMBER.core),
  24,
);

const pressedRose: Svg =
  matte(roundedBox(-32, -42, 64, 84, 8), darkWood, { inside: shape(roundedBox(-22, -32, 44, 64, 4), cloth[0]) }) +
  at(0, 0, emoji('rose'), 0, 0.66);

/** Relics by their number: what the heroes found at the end of each world. */
export const RELICS: readonly Svg[] = [
  crackedCompass,
  emoji('spiral-shell'),
  emoji('heart-on-fire'),
  snowGlobe,
  emoji('thong-sandal'),
  emoji('mirror'),
  emoji('alarm-clock'),
  emoji('hot-beverage'),
  pressedRose,
  cloudJar,
  firstMatch,
];
