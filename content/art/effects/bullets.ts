import { flame, jelly, matte } from '../draw/materials.ts';
import type { Picture, Pictures } from '../draw/picture.ts';
import { at, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { burrMitt } from '../heroes/weapons/melee.ts';
import { bee, kernel } from '../heroes/weapons/ranged.ts';
import { EMBER, HUSK, INK, JELLY, MATTER, type Tones } from '../palette.ts';

const { cloth, wood, darkWood, steel, stone, red, gold, leaves, iron, blue } = MATTER;
const HONEY = JELLY.honey[0];
const ICE: Tones = ['#A8D8F0', '#6E9FCB', '#E6F7FF'];

/** Light has no ink: white outside, a colour inside. */
const light = (path: string, inner: string, colour: string = HONEY): Svg => shape(path, '#fff') + shape(inner, colour);
const burst = (colour: string): Svg =>
  light(
    polygon(
      0,
      -46,
      12,
      -20,
      38,
      -32,
      26,
      -6,
      48,
      8,
      22,
      14,
      24,
      42,
      0,
      26,
      -24,
      42,
      -22,
      14,
      -48,
      8,
      -26,
      -6,
      -38,
      -32,
      -12,
      -20,
    ),
    polygon(
      0,
      -28,
      8,
      -10,
      22,
      -18,
      15,
      -3,
      28,
      6,
      13,
      8,
      14,
      25,
      0,
      15,
      -14,
      25,
      -13,
      8,
      -28,
      6,
      -15,
      -3,
      -22,
      -18,
      -8,
      -10,
    ),
    colour,
  );
const feathers = shape('M-40,-7L-28,0L-40,7L-26,5L-20,0L-26,-5Z', red[0], { ink: 3 });
const puff = (x: number, y: number, size: number): Svg => oval(x, y, size, size * 0.9, '#fff', { opacity: 0.85 });

/** Everything that a bullet can look like, flying to the right. */
const BULLETS: Record<string, Svg> = {
  // Blows
  slash: light(
    'M-34,-78C30,-74 76,-34 78,40C54,-12 22,-44 -34,-78Z',
    'M-8,-68C36,-56 66,-22 72,18C50,-22 26,-46 -8,-68Z',
  ),
  spin: light('M-70,0A70,40 0 1 1 40,33A58,30 0 1 0 -70,0Z', 'M-60,-6A62,33 0 1 1 48,22A54,27 0 1 0 -60,-6Z'),
  slam: burst(HONEY) + line(ovalPath(0, 0, 58, 58), 7, '#fff'),
  splash: jelly(
    'M-44,26C-56,6 -52,-14 -60,-30C-44,-28 -34,-20 -30,-12C-22,-26 -8,-42 0,-56C8,-42 22,-26 30,-12C34,-20 44,-28 60,-30C52,-14 56,6 44,26C24,40 -24,40 -44,26Z',
    JELLY.sky,
    { inside: oval(-22, 6, 5, 9, '#fff', { opacity: 0.85 }) },
  ),
  wave:
    line('M-30,-46C4,-30 4,30 -30,46', 12, '#fff') +
    line('M-4,-62C40,-38 40,38 -4,62', 9, '#E2C4FF') +
    line('M-50,-28C-32,-16 -32,16 -50,28', 9, '#E2C4FF'),
  ring: line(ovalPath(0, 0, 44, 44), 12, '#fff') + line(ovalPath(0, 0, 44, 44), 5, HONEY),
  glow: [1, 0.74, 0.46].map((size) => oval(0, 0, 50 * size, 50 * size, '#FFF1A3', { opacity: 0.4 })).join(''),
  // Made of light and weather
  drop:
    jelly('M30,0C20,16 -4,20 -16,10C-26,2 -26,-4 -16,-11C-4,-20 20,-16 30,0Z', JELLY.violet, { depth: 0.5, ink: 4.5 }) +
    oval(-6, -6, 5, 3, '#fff', { opacity: 0.9 }),
  light: light('M0,-40L9,-9L40,0L9,9L0,40L-9,9L-40,0L-9,-9Z', 'M0,-24L5,-5L24,0L5,5L0,24L-5,5L-24,0L-5,-5Z'),
  flame: flame(0, 10, 1),
  steam: puff(-16, 6, 20) + puff(14, 4, 24) + puff(0, -14, 22) + puff(2, 16, 18),
  ice: [0, 60, 120]
    .map((angle) =>
      at(0, 0, matte('M-7,0L-9,-34L0,-50L9,-34L7,0L9,34L0,50L-9,34Z', ICE, { depth: 0.5, ink: 4 }), angle),
    )
    .join(''),
  spark:
    shape('M12,-48L-24,6H-2L-14,48L26,-10H4L22,-48Z', '#fff') + shape('M10,-38L-12,0H6L-4,32L16,-4H-2L14,-38Z', HONEY),
  note:
    line('M-6,16V-26L22,-32V8', 14) +
    oval(-14, 16, 12, 9, INK) +
    oval(14, 9, 12, 9, INK) +
    line('M-6,16V-26L22,-32V8', 6, JELLY.violet[2]) +
    oval(-14, 16, 7, 5, JELLY.violet[2]) +
    oval(14, 9, 7, 5, JELLY.violet[2]),
  // Things from home
  pebble: matte(polygon(-17, -4, -8, -15, 10, -13, 18, 0, 9, 13, -10, 12), stone, { depth: 0.5, ink: 4.5 }),
  stone: matte(ovalPath(0, 0, 24, 12), ['#9FB7C9', '#6C879E', '#D6E5EE'], { depth: 0.4, ink: 4.5 }),
  arrow:
    line('M-34,0H24', 7) +
    line('M-32,0H24', 2.8, wood[2]) +
    feathers +
    shape('M20,-8L40,0L20,8Z', steel[2], { ink: 3.6 }),
  reed:
    line('M-20,0H16', 7) +
    line('M-18,0H16', 2.8, leaves[2]) +
    shape('M12,-6L28,0L12,6Z', JELLY.violet[0], { ink: 3.4 }) +
    shape('M-26,-6L-14,0L-26,6Z', cloth[0], { ink: 3 }),
  dough: matte(ovalPath(0, 0, 24, 20), ['#FFE3B0', '#D9AE74', '#FFF6DE'], {
    depth: 0.6,
    inside: line('M-10,-6C0,-12 10,-6 12,2', 3.4, '#D9AE74'),
  }),
  crumb: matte(
    'M-20,-12C-12,-24 8,-22 18,-12C26,0 18,18 4,18C-12,20 -26,4 -20,-12Z',
    ['#D98E4A', '#A5633A', '#F0B273'],
    { depth: 0.6, inside: oval(-6, -4, 4, 3, '#FFDFA3') + oval(7, 4, 4, 3, '#FFDFA3') },
  ),
  cork: matte(roundedBox(-14, -11, 28, 22, 5), ['#D9A873', '#A87650', '#F0CDA2'], {
    depth: 0.4,
    ink: 4,
    inside: oval(-4, -3, 2, 1.8, '#A87650') + oval(5, 4, 2, 1.8, '#A87650'),
  }),
  letter:
    matte(roundedBox(-20, -14, 40, 28, 4), cloth, { depth: 0.5, ink: 4 }) +
    line('M-18,-11L0,3L18,-11', 3, '#B98A5E') +
    oval(0, 3, 4.5, 4.5, red[0]),
  parcel:
    matte(roundedBox(-22, -20, 44, 40, 5), wood, { depth: 0.7, ink: 4.5 }) + line('M0,-20V20M-22,-2H22', 6, red[0]),
  wax: jelly('M0,-26C12,-10 14,0 9,9C5,15 -5,15 -9,9C-14,0 -12,-10 0,-26Z', [cloth[0], cloth[1], '#fff'], {
    depth: 0.4,
    ink: 4,
  }),
  kernel: kernel(0, 0),
  butter: matte(polygon(-20, -6, -2, -14, 22, -6, 22, 8, 2, 15, -20, 6), gold, {
    depth: 0.5,
    ink: 4.5,
    inside: line('M-20,-6L2,2L22,-6M2,2V15', 3, gold[1]),
  }),
  rocket:
    matte(roundedBox(-20, -9, 34, 18, 5), red, { depth: 0.4, ink: 4, inside: shape('M-8,-12H0V12H-8Z', '#FFE9A8') }) +
    shape('M12,-9L26,0L12,9Z', blue[0], { ink: 4 }) +
    at(-20, 0, flame(0, 4, 0.55), -90),
  cog:
    matte(
      'M-5,-22H5L7,-15L15,-18L20,-9L14,-4V4L20,9L15,18L7,15L5,22H-5L-7,15L-15,18L-20,9L-14,4V-4L-20,-9L-15,-18L-7,-15Z',
      gold,
      { depth: 0.5, ink: 4.5 },
    ) + oval(0, 0, 6, 6, iron[0], { ink: 4 }),
  soup:
    jelly('M-26,4C-26,-12 -12,-18 0,-18C12,-18 26,-12 26,4C20,14 -20,14 -26,4Z', ['#F0952F', '#D8741F', '#FFC64D'], {
      depth: 0.5,
      ink: 4.5,
    }) +
    oval(-8, -4, 4, 3, '#FFE691') +
    oval(8, -2, 3, 2.2, '#FFE691'),
  log:
    matte(roundedBox(-46, -20, 92, 40, 18), darkWood, {
      depth: 1,
      inside: line('M-30,-8H18M-20,6H28', 4, darkWood[1]),
    }) + matte(ovalPath(34, 0, 13, 20), wood, { depth: 0.6, inside: line(ovalPath(34, 0, 6, 10), 3, wood[1]) }),
  // From the wild
  bee: bee(0, 0, 1.2),
  burr: at(0, 34, burrMitt()),
  root: matte(
    'M-30,4C-26,-30 -34,-46 -16,-62C-10,-46 -14,-24 -8,0L4,0C2,-36 10,-56 24,-66C26,-44 20,-22 24,2C10,8 -14,8 -30,4Z',
    HUSK.bark,
    { depth: 0.8 },
  ),
  // Of foes
  bite: shape(
    'M-44,-30L-30,-6L-16,-34L0,-4L16,-34L30,-6L44,-30C30,-46 -30,-46 -44,-30ZM-44,30L-30,6L-16,34L0,4L16,34L30,6L44,30C30,46 -30,46 -44,30Z',
    HUSK.bone[0],
    { ink: 4.5 },
  ),
  spit: jelly('M22,0C14,12 -4,15 -13,8C-20,3 -20,-3 -13,-9C-4,-15 14,-12 22,0Z', HUSK.moss, { depth: 0.4, ink: 4.5 }),
  quake:
    line(ovalPath(0, 0, 52, 52), 8, EMBER.glow) +
    [0, 72, 144, 216, 288]
      .map((angle) =>
        at(0, 0, line('M0,-10L6,-22L-4,-32L4,-46', 9, INK) + line('M0,-10L6,-22L-4,-32L4,-46', 4, EMBER.glow), angle),
      )
      .join(''),
  puddle:
    jelly(ovalPath(0, 0, 50, 44), HUSK.moss, { depth: 0.9, ink: 4.5 }) +
    oval(-18, -16, 10, 6, '#fff', { opacity: 0.6 }) +
    oval(16, 12, 7, 6, HUSK.moss[2]),
  rock: matte(polygon(-34, -8, -18, -32, 12, -34, 34, -14, 32, 16, 10, 34, -20, 28), stone, {
    depth: 0.9,
    inside: line('M-18,-32L-6,-10L-34,-8M-6,-10L32,16M-6,-10L10,34', 3.4, stone[1]),
  }),
  mark:
    oval(0, 0, 48, 48, '#FF4A5A', { opacity: 0.3 }) +
    line(ovalPath(0, 0, 48, 48), 6, '#FF4A5A') +
    line('M-62,0H-40M40,0H62M0,-62V-40M0,40V62', 7, '#FF4A5A'),
  moss: matte(ovalPath(0, 0, 24, 22), HUSK.moss, {
    depth: 0.7,
    inside: line('M-14,-8q4,6 8,0q4,6 8,0M-4,6q4,6 8,0q4,6 8,0', 3.4, HUSK.moss[1]),
  }),
  blade: matte('M-50,14C-30,-20 10,-34 52,-30C36,-4 0,18 -34,24Z', steel, {
    depth: 0.8,
    inside: line('M-34,10C-12,-10 12,-20 38,-22', 4, '#fff', 0.85),
  }),
};

/** Bullets are squares of this size with the picture as large as it can be: scaled by radius / 50 they fill their circle. */
const SIZE = 100;

export const bulletPictures = (): Pictures =>
  Object.fromEntries(
    Object.entries(BULLETS).map(([name, svg]): [string, Picture] => [
      `texture/bullet/${name}`,
      { svg, fit: SIZE, anchor: 'middle' },
    ]),
  );
