// The scenes at the top of the passes' pages. A title lies over the upper left, a hero stands at (406, 146), and a
// strip of text covers what is below 156.
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, frame, type Picture, type Pictures } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { INK, JELLY, MATTER, type Tones } from '../palette.ts';
import { bush, pine, sapling, treeBody } from '../town/nature.ts';
import { fence } from '../town/things.ts';
import { coin, tile } from './houses.ts';
import { cloud } from './islands.ts';
import { stars } from './travel.ts';

const { wood, darkWood, gold, cloth, red, blue, purple, teal, pink, stone, leaves } = MATTER;
/**
 * The paths of the scenes have 620 and 216 written into them, so a new size here means redrawing
 * those as well.
 */
const [WIDTH, HEIGHT] = [620, 216];

/**
 * Scenes may paint beyond the banner, as the hanging bell and the sun's rays do, because
 * everything is clipped to one rounded outline. The outline is stroked last, over the cut edge of
 * the scene.
 */
function banner(background: string, svg: Svg): Picture {
  // The inset is half of the stroke's width of 5, so the stroke ends exactly at the frame: 2.5
  // less 2.5 is 0 on the left, and 617.5 plus 2.5 is 620 on the right.
  const edge = roundedBox(2.5, 2.5, WIDTH - 5, HEIGHT - 5, 26);
  return frame(WIDTH, HEIGHT, clipped(edge, shape(edge, background) + svg) + line(edge, 5));
}

/**
 * The same hill is painted twice, the second time 6 lower, so a rim of `edge` stays along the top.
 * The hill begins between about 122 and 134, and things that stand on it are placed at around 150,
 * well inside the colour.
 */
const ground = (colour: string, edge: string): Svg =>
  shape('M0,134C160,120 420,118 620,130V216H0Z', edge) + shape('M0,140C160,126 420,124 620,136V216H0Z', colour);

/**
 * Joining with an empty string matters: an array added to a string would put commas between the
 * drawings. The index lets a caller space things out or pick from a second list.
 */
const each = <T>(entries: readonly T[], draw: (entry: T, index: number) => Svg): Svg => entries.map(draw).join('');

/** From a seedling to a tree that bears coins. */
const growth = (): Svg =>
  oval(470, 70, 120, 120, '#C4ECFD') +
  at(60, 96, cloud, 0, 0.5) +
  shape('M0,110C90,84 170,118 270,100C380,80 480,104 620,84V216H0Z', '#86CFC0') +
  ground('#95D561', '#62A94C') +
  each([0.4, 0.55, 0.75], (size, index) =>
    at(60 + 100 * index, 150, oval(0, 0, 30, 8, '#B98558') + at(0, 0, sapling(), 0, size)),
  ) +
  at(540, 152, groundShadow(50) + treeBody(leaves, gold[0]), 0, 0.86) +
  each(
    [
      [508, 74],
      [548, 42],
      [578, 80],
      [542, 92],
    ],
    ([x, y]) => at(x, y, coin(), 0, 0.72),
  ) +
  each(
    [
      [486, 146],
      [592, 146],
    ],
    ([x, y]) => at(x, y, coin(), 0, 0.6),
  );

/**
 * The mug stands on y 0 and the foam is painted last, over the rim. The handle comes first, so
 * that the body covers its ends.
 */
const mug = (drink: Tones): Svg =>
  cord('M14,-28C32,-30 32,-8 14,-9', 5, cloth[1]) +
  jelly(roundedBox(-16, -36, 32, 36, 7), drink, { depth: 0.4, ink: 4 }) +
  shape('M-18,-30C-24,-44 -8,-48 -4,-43C2,-52 24,-46 18,-30C10,-26 -10,-26 -18,-30Z', '#FFFFFF', { ink: 4 });

/**
 * The origin is inside the bell and the cord reaches 60 above it. `recruit` places it at y 52, so
 * the cord leaves the banner at the top and needs no hook. The clapper is painted before the bell,
 * which hides its upper part.
 */
const bell = (): Svg =>
  cord('M0,-60V-34', 4, darkWood[2]) +
  oval(0, 28, 9, 9, gold[1], { ink: 4 }) +
  matte('M-34,24C-22,12 -30,-36 0,-36C30,-36 22,12 34,24Z', gold, { depth: 0.7, ink: 4.5 }) +
  line('M-46,-8q-6,12 -2,24M46,-8q6,12 2,24', 4, gold[2]);

/** A counter with a round for everybody. */
const recruit = (): Svg =>
  each([0, 1, 2, 3, 4, 5, 6, 7], (plank) => line(`M${plank * 84 + 20},0V140`, 4, '#643D38')) +
  oval(470, 60, 130, 110, '#FFE08A', { opacity: 0.22 }) +
  matte(roundedBox(-10, 136, 640, 90, 4), wood, { depth: 1.2 }) +
  at(548, 52, bell(), 12) +
  each([JELLY.coral, JELLY.teal], (drink, index) => at(226 + 62 * index, 146, mug(drink))) +
  each([JELLY.honey, JELLY.violet], (drink, index) => at(510 + 62 * index, 148, mug(drink), 0, 1.05));

/**
 * The origin is the point where the lantern hangs, so the places in `lanterns` follow the cord
 * there: at x 170 the curve is at 23.5 and the lantern at 24. Change the two together. The gold
 * bar runs from 4 to 56 and the paper over it from 9 to 51, which leaves a cap at both ends.
 */
const paperLantern = (tones: Tones): Svg =>
  oval(0, 30, 44, 44, '#FFE08A', { opacity: 0.2 }) +
  line('M0,-4V8M0,54V68', 4, gold[0]) +
  matte(roundedBox(-10, 4, 20, 52, 4), gold, { depth: 0.4, ink: 4 }) +
  matte(ovalPath(0, 30, 25, 21), tones, {
    depth: 0.5,
    ink: 4,
    inside: oval(0, 30, 11, 14, '#FFF1A3') + line(ovalPath(0, 30, 16, 22), 2.5, tones[1]),
  });

/** A night full of paper lanterns. */
const lanterns = (): Svg =>
  stars(WIDTH, 130, 30) +
  shape('M0,116C100,92 200,124 320,106C440,88 520,112 620,98V216H0Z', '#353A7E') +
  ground('#3F7F7A', '#2B5A66') +
  line('M-10,6Q170,46 350,-4Q490,50 630,6', 4, INK) +
  each(
    [
      [486, 24, 1],
      [546, 24, 1.25],
      [598, 14, 0.8],
      [70, 18, 0.8],
      [170, 24, 0.7],
    ],
    ([x, y, size], index) => at(x, y, paperLantern([pink, red, teal, gold, purple][index]), 0, size),
  ) +
  each(
    [
      [236, 116, 0.5],
      [296, 106, 0.66],
      [512, 116, 0.5],
    ],
    ([x, y, size]) => at(x, y, paperLantern(red), 0, size),
  );

/**
 * It stands on y 0, so `morning` can tilt it around its foot. The rings are painted after the
 * sheet and cross its upper edge at -112, as if they went through it.
 */
const tearOffCalendar = (): Svg =>
  groundShadow(56, 10) +
  matte(roundedBox(-50, -112, 100, 112, 12), cloth, {
    depth: 0.8,
    inside: shape('M-50,-112H50V-80H-50Z', red[0]) + line('M-50,-80H50', 4),
  }) +
  each([-24, 24], (x) => cord(`M${x},-120V-102`, 5, gold[0])) +
  cord('M-22,-42L-6,-24L24,-60', 10, JELLY.leaf[0]);

/** Sunrise over the garden fence. */
const morning = (): Svg =>
  shape('M0,70H620V216H0Z', '#FFC9A0') +
  each([-70, -42, -14, 14, 42, 70], (angle) =>
    at(300, 130, shape(polygon(0, 0, -44, -400, 44, -400), '#FFF1C2', { opacity: 0.45 }), angle),
  ) +
  oval(300, 130, 48, 48, gold[2]) +
  oval(300, 130, 38, 38, gold[0]) +
  ground('#A9DB6A', '#62A94C') +
  each([50, 150], (x) => at(x, 146, fence(), 0, 0.72)) +
  at(226, 152, bush(), 0, 0.55) +
  at(540, 150, tearOffCalendar(), 5);

/**
 * The origin is the foot of the pole. `summit` plants the large flag at y 50 although the rock
 * peaks at 44, so that the pole stands in the mountain and not on its very tip.
 */
const pennant = (tones: Tones): Svg =>
  cord('M0,0V-40', 3, wood[2], 3) + matte(polygon(2, -42, 30, -33, 2, -22), tones, { depth: 0.4, ink: 3.5 });

/** A flagged trail up a snowy mountain. */
const summit = (): Svg =>
  at(330, 110, cloud, 0, 0.5) +
  shape(polygon(0, 150, 70, 96, 130, 128, 210, 92, 320, 150), '#7C9BE0') +
  matte(polygon(410, 160, 536, 44, 660, 160), stone, {
    depth: 1.6,
    ink: 4.5,
    inside:
      shape(polygon(536, 30, 590, 92, 556, 82, 538, 98, 518, 82, 484, 92), '#FFFFFF') +
      line('M500,140L572,120L532,104', 7, cloth[1]),
  }) +
  at(536, 50, pennant(red)) +
  ground('#E8F3FF', '#B4CCF0') +
  each(
    [
      [40, 0.4],
      [84, 0.32],
      [598, 0.42],
    ],
    ([x, size]) => at(x, 152, pine(), 0, size),
  ) +
  each([gold, teal, pink], (tones, index) => at(160 + 64 * index, 148 - 3 * index, pennant(tones)));

/**
 * The places and angles are worked out from the cord. Its height is 8 + 72t(1 - t) with t = x /
 * 240, so x 30 gives about 16 and x 90 about 25; the slope there is close to 12 and 4 degrees,
 * mirrored on the right half. A new curve needs new numbers. Both ends lie at y 8, so copies
 * placed end to end join up.
 */
const garland = (): Svg =>
  line('M0,8Q120,44 240,8', 4) +
  each([red, gold, teal, blue], (tones, index) =>
    at(
      30 + 60 * index,
      [16, 25, 25, 16][index],
      matte(polygon(-25, 0, 25, 0, 0, 56), tones, { depth: 0.5, ink: 4.5 }),
      [12, 4, -4, -12][index],
    ),
  );

/**
 * The background colour passed to `banner` shows wherever a scene leaves the sky or wall
 * unpainted. The garland goes without `banner`, as it has no background and no outline.
 */
export const passPictures = (): Pictures =>
  below('texture/ui/passes', {
    growth: banner('#9BDCFB', growth()),
    recruit: banner(darkWood[0], recruit()),
    lanterns: banner('#1E1A4A', lanterns()),
    morning: banner('#FFAFA3', morning()),
    summit: banner('#5C8FE6', summit()),
    garland: tile(240, 96, null, garland()),
  });
