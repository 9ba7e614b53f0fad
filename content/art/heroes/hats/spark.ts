import { cord, matte, spikes } from '../../draw/materials.ts';
import { at, dashes, line, oval, ovalPath, roundedBox, type Svg, shape } from '../../draw/svg.ts';
import { INK, JELLY, MATTER } from '../../palette.ts';
import { dome } from './shapes.ts';

const { red, steel, cloth, gold, wood, darkWood, iron, copper, pink } = MATTER;

// Spark wears what lies about in a workshop.

/** A leather cap with goggles. */
export const goggles = (): Svg =>
  dome(darkWood, 44, line('M0,-46V8M-24,-38C-30,-24 -32,-8 -30,6M24,-38C30,-24 32,-8 30,6', 3, darkWood[1])) +
  matte('M-45,-16C-24,-6 24,-6 45,-16V-4C24,8 -24,8 -45,-4Z', iron, { depth: 0.5, ink: 4.5 }) +
  [-15, 20]
    .map(
      (x) =>
        matte(ovalPath(x, -8, 16, 15), gold, { depth: 0.5, ink: 4.5 }) +
        oval(x, -8, 9, 8.5, '#9DF5E6', { ink: 3.5 }) +
        line(`M${x - 4},-10L${x},-14`, 3, '#fff'),
    )
    .join('');

/** Two springs for buns. */
export const springBuns = (): Svg => {
  const spring = (x: number, angle: number): Svg =>
    at(
      x,
      -28,
      line('M-9,0L9,-5L-9,-10L9,-15L-9,-20L9,-25', 10) +
        line('M-9,0L9,-5L-9,-10L9,-15L-9,-20L9,-25', 4.4, steel[2]) +
        matte(ovalPath(0, -33, 14, 11), pink, { depth: 0.5, ink: 4.5 }),
      angle,
    );
  return (
    spring(-26, -30) +
    spring(26, 30) +
    dome(steel, 38, line('M-18,-28Q-26,-20 -28,-8', 4.5, '#fff', 0.8)) +
    matte('M-12,-40L-15,-34L-12,-28H12L15,-34L12,-40Z', gold, { depth: 0.4, ink: 4 }) +
    matte('M-44,-6C-24,6 24,6 44,-6V5C24,17 -24,17 -44,5Z', pink, { depth: 0.5, ink: 4.5 })
  );
};

const CHAIN = 'M14,-22C28,-26 38,-36 46,-48';
/** The hat of an admiral of the bathtub: a cork, a plug and its chain. */
export const plugHat = (): Svg =>
  matte(
    'M-54,-4C-52,-24 -34,-30 -20,-30C-18,-46 18,-46 20,-30C34,-30 52,-24 54,-4C40,-14 22,-6 0,-6C-22,-6 -40,-14 -54,-4Z',
    iron,
    { depth: 0.9 },
  ) +
  matte('M-54,-4C-40,-14 -22,-6 0,-6C22,-6 40,-14 54,-4C46,14 24,16 0,14C-24,16 -46,14 -54,-4Z', iron, {
    depth: 0.7,
    inside: line('M-46,4C-26,10 26,10 46,4', 3.6, gold[0]),
  }) +
  matte(ovalPath(0, -22, 14, 13), ['#D9A873', '#A87650', '#F0CDA2'], {
    depth: 0.5,
    ink: 4.5,
    inside: oval(-5, -24, 2, 1.8, '#A87650') + oval(4, -18, 2, 1.8, '#A87650') + oval(4, -27, 1.8, 1.5, '#A87650'),
  }) +
  dashes(CHAIN, 8, INK, 1, 9) +
  dashes(CHAIN, 3.4, gold[0], 1, 9);

const puffs = (places: number[][]): Svg =>
  places
    .map(([x, y, size]) =>
      matte(
        `M${x - 10 * size},${y}C${x - 14 * size},${y - 8 * size} ${x - 6 * size},${y - 13 * size} ${x - 2 * size},${y - 10 * size}C${x + 4 * size},${y - 16 * size} ${x + 13 * size},${y - 8 * size} ${x + 9 * size},${y - 2 * size}C${x + 12 * size},${y + 6 * size} ${x + 2 * size},${y + 10 * size} ${x - 2 * size},${y + 6 * size}C${x - 7 * size},${y + 8 * size} ${x - 12 * size},${y + 5 * size} ${x - 10 * size},${y}Z`,
        ['#FFF3CF', '#EBC27A', '#FFFFFF'],
        { depth: 0.4, ink: 4 },
      ),
    )
    .join('');

/** A tub of popcorn, half full. */
export const popcornTub = (): Svg =>
  puffs([
    [-20, -42, 1.1],
    [20, -42, 1.1],
    [0, -50, 1.2],
    [-6, -38, 1],
    [10, -36, 1],
  ]) +
  matte('M-38,-36C-18,-28 18,-28 38,-36L42,4C24,14 -24,14 -42,4Z', cloth, {
    depth: 0.8,
    inside: shape('M-32,-40L-35,12H-22L-20,-40ZM-8,-40L-9,16H6L6,-40ZM20,-40L22,16H36L32,-40Z', red[0]),
  });

/** A round thing with a fuse. It is only a hat. Probably. */
export const fuseBall = (): Svg =>
  cord('M10,-46C14,-60 26,-58 30,-68', 4.5, cloth[1], 3) +
  shape('M30,-88L34,-78L44,-80L38,-70L46,-62L35,-62L31,-52L26,-62L15,-62L22,-70L17,-80L27,-78Z', '#FFC845', {
    ink: 4,
  }) +
  dome(iron, 46, line('M-20,-34Q-30,-24 -31,-10', 6, '#fff', 0.75)) +
  matte(roundedBox(-2, -54, 24, 13, 4), iron, { depth: 0.4, ink: 4.5 }) +
  matte('M-44,-6C-24,6 24,6 44,-6V5C24,17 -24,17 -44,5Z', red, { depth: 0.5, ink: 4.5 });

/** A satchel, put on upside down. */
export const satchel = (): Svg =>
  matte('M-42,4C-48,-20 -46,-40 -34,-46C-14,-52 14,-52 34,-46C46,-40 48,-20 42,4C24,14 -24,14 -42,4Z', copper, {
    depth: 0.9,
  }) +
  matte('M-44,-30C-20,-22 20,-22 44,-30L42,-12C20,-2 -20,-2 -42,-12Z', copper, { depth: 0.5, ink: 4.5 }) +
  matte(roundedBox(-30, -20, 22, 22, 6), ['#C9703F', '#8F4A35', '#E89A66'], { depth: 0.4, ink: 4 }) +
  matte(roundedBox(8, -20, 22, 22, 6), ['#C9703F', '#8F4A35', '#E89A66'], { depth: 0.4, ink: 4 }) +
  oval(-19, -9, 3.6, 3.6, gold[0], { ink: 3 }) +
  oval(19, -9, 3.6, 3.6, gold[0], { ink: 3 }) +
  matte('M14,-46L20,-72L30,-70L26,-44Z', wood, { depth: 0.4, ink: 4 }) +
  shape('M20,-72L27,-82L30,-70Z', '#FFD98A', { ink: 3.6 });

/** Wool that has met a balloon. */
export const fuzz = (): Svg =>
  spikes(
    [
      [-36, -14, -80],
      [-36, -26, -58],
      [-28, -36, -38],
      [-14, -42, -18],
      [0, -44, 2],
      [15, -42, 20],
      [28, -36, 40],
      [36, -26, 60],
      [36, -14, 82],
    ],
    24,
    9,
    JELLY.sky,
  ) +
  dome(
    JELLY.sky,
    46,
    line(
      'M-26,-12C-14,-26 10,-26 14,-14C16,-4 2,-2 0,-10M-10,-32C4,-36 20,-32 26,-22M-32,-2C-20,6 6,8 24,0',
      4,
      JELLY.sky[1],
    ),
  );

/** An old camera: one lens, one flash. */
export const camera = (): Svg =>
  matte(roundedBox(-34, -58, 30, 20, 6), cloth, { depth: 0.5, ink: 4.5 }) +
  matte('M-42,-40C-14,-48 14,-48 42,-40L44,2C24,12 -24,12 -44,2Z', iron, {
    depth: 0.9,
    inside: shape('M-50,-20H50V-8H-50Z', MATTER.red[0]),
  }) +
  matte(ovalPath(8, -16, 22, 21), steel, { depth: 0.6 }) +
  oval(8, -16, 13, 12.5, '#5B35B8', { ink: 4 }) +
  oval(5, -19, 5, 4.5, '#9DF5E6') +
  oval(-30, -28, 4, 4, '#FF4A5A', { ink: 3 });

/** A gramophone's horn. */
export const horn = (): Svg =>
  matte('M14,-30C8,-44 -10,-52 -16,-74L-62,-52C-50,-36 -24,-38 -12,-22Z', gold, {
    depth: 0.8,
    inside: line('M-6,-38L-46,-58M-2,-32L-54,-48', 3, gold[1]),
  }) +
  matte('M-16,-76C-28,-84 -70,-64 -62,-50C-50,-46 -18,-60 -16,-76Z', ['#E5A136', '#A9662C', '#E5A136'], {
    depth: 0.5,
  }) +
  matte('M-40,4L-36,-26C-16,-34 16,-34 36,-26L40,4C24,14 -24,14 -40,4Z', darkWood, {
    depth: 0.8,
    inside: line('M-38,-12C-16,-4 16,-4 38,-12', 3, darkWood[1]),
  }) +
  matte(ovalPath(0, -28, 30, 9), iron, { depth: 0.4, ink: 4.5 }) +
  oval(-2, -28, 6, 2.4, red[0]);
