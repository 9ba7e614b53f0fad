// The worlds that share the layouts of Saltwhistle: a landing, a row, a maze of islands and a lair by the water.
import { at, line, oval, ovalPath, type Svg } from '../draw/svg.ts';
import { bottle, cactus, hourglass, STAR, starSpire, straws } from '../ground/growth.ts';
import { barrel, candle, lampPost, twinkle } from '../ground/props.ts';
import { EMBER, HUSK, JELLY, MATTER, type Tones } from '../palette.ts';
import {
  arch,
  ball,
  box,
  disc,
  flat,
  GLASS,
  gleam,
  LIGHT,
  landmark,
  litWindow,
  pair,
  prop,
  puff,
  rod,
  solid,
  spots,
  starPath,
  steam,
  steps,
} from './kit.ts';

/**
 * A whole entry, such as `wood`, goes where a shape needs its set of tones; one indexed tone, such
 * as `red[0]`, goes where a helper takes a single colour. The second tone is the shade that
 * `solid` and `box` use for grooves, so the order within a set matters.
 */
const { wood, darkWood, gold, copper, iron, red, cloth, purple, pink, leaves, blue, teal } = MATTER;
/**
 * Fill first, then the shade, in the order that `solid` and `puff` expect. It colours the dunes of
 * `tumblesand` and the heap beside the wreck in `saltwhistle`.
 */
const SAND: Tones = ['#EDBE78', '#C68C52', '#FFE2A8'];
/**
 * The oval spans y from -34 to 6, so a hull painted after it hides the far side and leaves the
 * near edge showing as water. Pictures that use it pass a reach of 0 to `landmark`, which then
 * leaves out the ground shadow.
 */
const RIPPLES = line(ovalPath(0, -14, 122, 20), 4, '#fff', 0.8);
/**
 * The deck edge is a curve that sags to y = -60 near x = 1: a quarter of -66, half of -50 and a
 * quarter of -74. The mast in `saltwhistle` starts at 0,-60 for that reason, so a change to this
 * edge must move the mast's foot too.
 */
const HULL = 'M-112,-66Q0,-50 116,-74Q100,-12 62,-8H-74Q-104,-20 -112,-66Z';

/**
 * Paint order makes the stall: the counter's top edge is at 2 - 42 = -40 and the cacti stand at
 * -38, so the counter, drawn after them, covers their feet. The canopy's lower edge is four
 * scallops of 32 that run from x = 64 back to -64, so a new width needs a matching number of
 * scallops. The cloth stripes run beyond the canopy's top and bottom edges so that no gap shows.
 */
const awning = (x: number, tones: Tones): Svg =>
  at(
    x,
    0,
    rod('M-52,0V-110M52,0V-110', 5, darkWood) +
      prop(-22, -38, cactus(0.6)) +
      prop(24, -38, cactus(0.45)) +
      box(0, 2, 112, 42, wood, 'M-56,-20H56') +
      solid(
        'M-48,-146H48L64,-108q-16,16 -32,0q-16,16 -32,0q-16,16 -32,0q-16,16 -32,0Z',
        tones,
        '',
        line('M-13,-150L-17,-96M38,-150L48,-96', 22, cloth[0]),
      ),
  );

/**
 * The position in the array is the picture's name: `landmarkPictures` turns index 0 into
 * `landmark_0`, so reordering gives maps another landmark. Within a picture later parts cover
 * earlier ones, which is why masts come before hulls and the pearl comes after both halves of its
 * shell. The lifebuoy is one oval stroked twice, 13 wide and then 7 wide in red, which leaves a
 * rim of 3 on each side.
 */
export const saltwhistle = (): Svg[] => [
  landmark(
    0,
    RIPPLES,
    rod('M0,-60V-214', 7, darkWood),
    solid('M8,-204Q84,-150 92,-88H8Z', cloth, '', flat('M30,-132h24v22h-24Z', teal[0])),
    solid('M-8,-186Q-52,-140 -76,-84H-8Z', red),
    solid(HULL, wood, 'M-110,-46Q0,-30 110,-52M-100,-26Q0,-14 100,-30'),
    line(ovalPath(-46, -42, 13, 13), 13),
    line(ovalPath(-46, -42, 13, 13), 7, red[0]),
  ),
  landmark(
    154,
    solid(
      'M-150,0C-150,-90 -124,-160 -64,-164C-30,-196 50,-200 84,-156C136,-140 150,-80 150,0H104C104,-104 30,-104 26,0H-22C-20,-130 -108,-110 -106,0Z',
      HUSK.shell,
      'M-146,-50h34M-130,-112l34,6M-30,-140h70M-14,-60h32M108,-84h34',
    ),
    ...[-40, 0, 40].map((x) => disc(x, -158, 9, 8, EMBER.hollow)),
    solid(starPath(122, -40, 22, 10), JELLY.coral),
    puff(-128, -4, 26, teal),
    puff(2, -2, 24, teal),
    line('M70,-200q20,-16 40,0t40,-6M-130,-186q16,-14 32,0', 4, '#fff'),
  ),
  landmark(
    116,
    solid(
      'M-40,-50C-150,-80 -110,-196 -50,-186C-30,-214 30,-214 50,-186C110,-196 150,-80 40,-50Z',
      pink,
      'M0,-50V-204M-14,-50L-50,-186M14,-50L50,-186M-26,-50L-102,-140M26,-50L102,-140',
    ),
    solid('M-112,-48C-100,16 100,16 112,-48Z', pink, 'M-60,-40L-44,2M0,-40V4M60,-40L44,2'),
    disc(0, -48, 112, 22, pink[2]),
    ball(0, -76, 34, 34, JELLY.dawn),
    gleam('M-20,-82q4,-14 16,-16'),
    twinkle(40, -112, 1.4, '#fff'),
  ),
  landmark(
    154,
    rod('M-14,-90L14,-236M-46,-216L68,-194', 8, darkWood),
    solid(
      'M-42,-212L62,-192L56,-140L38,-156L22,-124L2,-150L-22,-134L-34,-158L-52,-152Z',
      cloth,
      '',
      spots(iron[0], 6, -178, 12),
    ),
    solid(
      'M-146,-142H-78L-70,-102L36,-88L48,-66L62,-92L152,-104Q134,-20 96,0H-110Q-146,-50 -146,-142Z',
      darkWood,
      'M-150,-104Q0,-60 150,-78M-150,-68Q0,-30 150,-50M-140,-34Q0,-4 130,-22',
    ),
    litWindow(-110, -112),
    litWindow(-66, -62),
    flat('M-20,0L-26,-36L-6,-30L4,-58L20,-34L40,-40L38,0Z', EMBER.hollow),
    spots(cloth[0], 92, -50, 7, 108, -62, 5, 80, -34, 5, -104, -34, 6),
    prop(124, 2, barrel(0, 0)),
    puff(-110, 0, 34, SAND),
  ),
];

/**
 * The pipes are 32 wide and 34 apart, which leaves gaps of 2. Each opening's crown stays 30 below
 * its pipe's top whatever the height: at height 100 the top is at -110, the crown at -80 and the
 * foot at -58. The dune is painted later to bury the pipes' lower ends, and it rises to nearly -57
 * beside that shortest pipe, so a higher dune would cover the opening. The stalls at -64 and 66
 * have canopies 128 wide, so they stand 2 apart.
 */
export const tumblesand = (): Svg[] => [
  landmark(
    0,
    RIPPLES,
    rod('M-10,-40V-196', 6, darkWood),
    solid('M-4,-192Q60,-170 84,-112H-4Z', teal),
    solid('M-116,-44V-28C-110,0 110,4 116,-28V-44Z', darkWood),
    ball(0, -46, 116, 26, copper),
    rod('M70,-48Q20,-116 -40,-66M70,-48Q-10,-100 -56,-28', 11, red),
    ball(66, -58, 11, 11, gold),
  ),
  landmark(
    154,
    ...[
      [-84, 100],
      [-50, 146],
      [-16, 190],
      [18, 214],
      [52, 168],
      [86, 120],
    ].map(
      ([x, height]) =>
        box(x, -10, 32, height, copper) + arch(x, 42 - height, 14, 22) + disc(x, -10 - height, 14, 5, EMBER.hollow),
    ),
    solid('M-156,0Q-90,-84 -20,-44Q60,-96 156,0Q0,16 -156,0Z', SAND, 'M-100,-18q20,-12 40,0M40,-30q20,-12 40,0'),
    line('M116,-170v-32l20,-6v32', 3.6),
    spots('#2B1D40', 110, -169, 7, 130, -175, 7),
  ),
  landmark(132, awning(-64, red), awning(66, teal)),
  landmark(
    154,
    solid('M-130,-150Q0,-126 130,-150Q112,-96 134,-40H-134Q-112,-96 -130,-150Z', purple, 'M-70,-100q70,24 140,0'),
    pair(ball(132, -152, 11, 11, gold)),
    solid('M-156,0Q-110,-80 -30,-58Q70,-92 156,0Q0,16 -156,0Z', SAND, 'M-100,-22q20,-12 40,0M30,-36q20,-12 40,0'),
    prop(-4, -44, hourglass, 2),
    line('M70,-196h18l-18,20h18M100,-224h13l-13,14h13', 4, '#fff'),
  ),
];

/**
 * The raft's four boxes are 48 wide at a spacing of 48, so they touch, and the rod is drawn last
 * to tie them. The bottles stand at -30 behind a counter whose top is at -58, so their lowest 28
 * is hidden. `prop` divides by the enlargement, so a scale of 1.6 leaves a bottle at 1 in sketch
 * units and 1.6 times its usual size when finished. In the glass the outer puffs come first, so
 * the middle two lie in front.
 */
export const fizzbog = (): Svg[] => [
  landmark(
    0,
    RIPPLES,
    rod('M0,-60V-206', 7, teal),
    solid('M8,-200Q100,-170 84,-88Q40,-110 8,-92Z', leaves, 'M10,-150Q50,-140 80,-96'),
    ...[-72, -24, 24, 72].map((x) => box(x, -8, 48, 62, wood) + spots(wood[1], x - 8, -50, 3, x + 9, -24, 4)),
    rod('M-98,-38H98', 5, cloth),
  ),
  landmark(
    154,
    ...[teal, pink, gold, blue, red].map((tones, index) =>
      prop(index * 54 - 108, -30, bottle(tones, index % 2 ? 150 : 120), 1.6),
    ),
    box(0, 2, 296, 60, wood, 'M-150,-28H150'),
    disc(0, -28, 30, 18, red[0]),
    steam(-54, -204),
    steam(104, -176),
  ),
  landmark(
    116,
    rod('M10,-130V-196H70C104,-196 104,-232 76,-232C50,-232 54,-170 110,-160', 10, teal),
    solid('M-66,-140H66L50,0Q0,10 -50,0Z', red, '', line('M-36,-140L-27,6M0,-140V8M36,-140L27,6', 15, cloth[0])),
    box(0, -134, 148, 18, cloth),
    arch(0, 4, 36, 52),
    pair(prop(90, 0, straws, 1.3)),
  ),
  landmark(
    150,
    steps(290, gold),
    rod('M30,-170L70,-256L104,-250', 8, teal),
    solid(
      'M-54,-28Q-10,-36 -8,-56V-86C-70,-92 -108,-130 -110,-180H110C108,-130 70,-92 8,-86V-56Q10,-36 54,-28Z',
      GLASS,
      '',
      flat('M-120,-160H120V-150C90,-80 -90,-80 -120,-150Z', pink[0]) +
        spots(pink[2], -40, -130, 8, 10, -114, 6, 46, -138, 9),
    ),
    ...[-76, 70, -26, 26].map((x) => puff(x, -184, 36, cloth)),
    ball(-6, -216, 16, 15, red),
  ),
];

/**
 * The stars hang from the curve between the two tall spires, which follows y = -100 - x²/480: -100
 * in the middle and about -112 at x = 76. The threads and stars repeat that formula, so a change
 * to the curve's ends or control point must change both. Each star's centre is 38 below the curve
 * and its tip 22 higher, so the 24 long thread ends behind the star painted over it. Only the
 * middle lamp of the cabinet gets `LIGHT`.
 */
export const hollowStar = (): Svg[] => [
  landmark(
    0,
    RIPPLES,
    rod('M0,-50V-160q30,-20 34,6', 5, iron),
    solid(starPath(34, -130, 26, 12), gold),
    solid(
      'M-112,-130C-130,30 130,30 112,-130C80,-40 -80,-40 -112,-130Z',
      STAR,
      '',
      spots(STAR[1], -60, -40, 8, 20, -28, 6, 72, -50, 9),
    ),
    twinkle(-50, -140, 1.4),
  ),
  landmark(
    154,
    pair(prop(120, 0, starSpire(1.7))),
    line('M-120,-130Q0,-70 120,-130', 3),
    ...[-76, -26, 26, 76].map(
      (x) => line(`M${x},${-100 - (x * x) / 480}v24`, 2.6) + solid(starPath(x, -62 - (x * x) / 480, 22, 10), gold),
    ),
    ...[-60, 0, 60].map((x) => prop(x, 0, starSpire(0.5))),
  ),
  landmark(
    120,
    box(0, 2, 216, 196, purple),
    flat('M-94,-180H94V-104H-94ZM-94,-90H94V-14H-94Z', EMBER.hollow),
    ...[-60, 0, 60].map((x, index) => prop(x, -106, lampPost(gold, index === 1 ? LIGHT : iron[0]), 0.8)),
    ...[-64, -22, 22, 64].map((x, index) => prop(x, -18, candle(0, 0, 34, 36 + (index % 2) * 22))),
    solid(starPath(0, -212, 28, 13), gold),
  ),
  landmark(
    150,
    steps(296, STAR),
    oval(0, -130, 130, 120, LIGHT, { opacity: 0.25 }),
    solid(starPath(0, -124, 128, 66), gold),
    disc(0, -120, 48, 48, '#251750'),
    twinkle(-22, -138, 0.7),
    twinkle(24, -130, 0.5),
    prop(0, -82, candle(0, 0, 26, 44, pink)),
    pair(prop(118, -10, starSpire(0.9))),
  ),
];
