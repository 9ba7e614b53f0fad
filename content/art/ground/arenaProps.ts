// Things of the challenges. They stand on the screen where a challenge is chosen, and in its arena.
import { cord, flame, groundShadow, jelly, matte } from '../draw/materials.ts';
import { at, line, oval, ovalPath, polygon, repeated, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { MATTER, type Tones } from '../palette.ts';
import { standing } from './growth.ts';
import { candle, lampPost } from './props.ts';

const { gold, iron, steel, stone, red, purple, pink } = MATTER;

const PEARL: Tones = ['#F6F0FF', '#C9B8F0', '#FFFFFF'];

// --- the towers

export const tallCandle = (height: number, wax?: Tones): Svg =>
  standing(50, matte(roundedBox(-44, -16, 88, 20, 9), gold, { depth: 0.5 }) + candle(0, -14, 52, height, wax));

export const waxDrops: Svg =
  oval(0, -4, 20, 9, MATTER.cloth[0], { ink: 4 }) + oval(26, 4, 9, 5, MATTER.cloth[0], { ink: 3.5 });

// --- the vault

export const vaultDoor = (): Svg =>
  matte(ovalPath(0, 0, 190, 190), iron, { depth: 1.8 }) +
  repeated(12, (index) => at(0, 0, oval(0, -170, 8, 8, steel[0], { ink: 3.5 }), 30 * index)) +
  matte(ovalPath(0, 0, 148, 148), gold, { depth: 1.8, inside: line(ovalPath(0, 0, 120, 120), 4, gold[1]) }) +
  repeated(3, (index) => at(0, 0, cord('M0,-92V92', 12, steel[0]), 60 * index + 30)) +
  matte(ovalPath(0, 0, 34, 34), steel, { depth: 0.7 });

/**
 * The height is a number of coins, not a length. Each coin lies 14 above the last, and the odd
 * ones are shifted 4 to the right: a height of 3 has its coins at x -26, -22 and -26.
 */
export const coinStack = (height: number): Svg =>
  repeated(height, (index) =>
    matte(roundedBox(-26 + 4 * (index % 2), -14 * index - 14, 48, 14, 6), gold, { depth: 0.4, ink: 4 }),
  );

export const looseCoins: Svg = [
  [-20, 0],
  [14, -10],
  [22, 10],
]
  .map(([x, y]) => oval(x, y, 14, 8, gold[0], { ink: 4 }) + oval(x - 2, y - 1, 6, 2.6, gold[2]))
  .join('');

/**
 * The shifts halve and quarter the height, rounding down: 13 gives stacks of 13, 6 and 3 coins,
 * and 4 gives 4, 2 and 1. Below 4 the right stack has no coins. The tallest stands furthest back
 * and is therefore joined first.
 */
export const hoard = (height: number): Svg =>
  standing(70, at(0, -14, coinStack(height)) + at(-38, 0, coinStack(height >> 1)) + at(36, 6, coinStack(height >> 2)));

// --- the night watch and the Unlit Street

export const DARK_PINE: Tones = ['#27506A', '#1E3A56', '#336680'];
export const DARK_WINDOW = '#231A42';
/**
 * The same post as a burning lamp, with the dark colour passed for its window.
 */
export const unlitLamp: Svg = lampPost(iron, DARK_WINDOW);

// --- the Deep

export const crystal = (x: number, y: number, angle: number, size: number, tones: Tones): Svg =>
  at(
    x,
    y,
    matte(polygon(-11, 6, -15, -36, 0, -56, 15, -36, 11, 6), tones, { depth: 0.7, ink: Math.min(4.5, 7 / size) }),
    angle,
    size,
  );

/** A big clam that stands open on its origin. */
export function clam(): Svg {
  // Used twice: in purple, and again at 0.86 of its size in pink as the lining. Scaled and moved
  // up by 12, the top goes from about y -199 to -184, which leaves a purple rim.
  const lid =
    'M-70,-36C-150,-60 -150,-130 -108,-138C-108,-180 -62,-192 -42,-174C-26,-208 26,-208 42,-174C62,-192 108,-180 108,-138C150,-130 150,-60 70,-36Z';
  // Joined from back to front: shadow, raised lid, flesh, pearl with its glint, and last the wavy
  // front shell.
  return (
    groundShadow(120, 22) +
    matte(lid, purple, {
      depth: 1.5,
      inside:
        at(0, -12, shape(lid, pink[2]), 0, 0.86) +
        line('M0,-40L-90,-126M0,-40L-36,-158M0,-40L36,-158M0,-40L90,-126', 4, pink[0]),
    }) +
    matte(ovalPath(0, -46, 116, 26), pink, { depth: 0.9 }) +
    jelly(ovalPath(0, -80, 44, 44), PEARL, { depth: 0.8 }) +
    oval(-16, -98, 10, 7, '#fff') +
    matte(
      'M-128,-48Q-100,-22 -78,-36Q-52,-14 -26,-30Q0,-12 26,-30Q52,-14 78,-36Q100,-22 128,-48C120,22 -120,22 -128,-48Z',
      purple,
      {
        depth: 1.2,
      },
    )
  );
}

/**
 * The pale glow comes first and the tallest crystal last, in front of its neighbours. Ink is
 * capped at 7 / size in crystal, so outlines stop growing once a crystal's size passes about 1.56:
 * at 2.53 the ink is about 2.77, which scales back to 7.
 */
export const crystals = (tones: Tones, size: number): Svg =>
  oval(0, -30 * size, 52 * size, 44 * size, tones[2], { opacity: 0.16 }) +
  crystal(-15 * size, 0, -24, 0.7 * size, tones) +
  crystal(16 * size, 0, 22, 0.8 * size, tones) +
  crystal(0, 0, 0, 1.15 * size, tones);

// --- the boss's ring

export const brazier = (): Svg =>
  groundShadow(46, 12) +
  matte(polygon(-24, 0, -16, -110, 16, -110, 24, 0), stone, { depth: 0.6 }) +
  flame(0, -130, 1.9) +
  matte('M-44,-138H44C40,-100 -40,-100 -44,-138Z', iron, { depth: 0.6 });

/**
 * The disc is red on a gold banner, where a gold one would not show. The test compares references,
 * so it holds for MATTER.gold itself; a copy with the same colours would get a gold disc.
 */
export const banner = (tones: Tones): Svg =>
  standing(
    30,
    cord('M0,0V-210M-40,-194H40', 8, MATTER.darkWood[0]) +
      matte(polygon(-34, -190, 34, -190, 34, -70, 0, -98, -34, -70), tones, {
        depth: 0.7,
        inside: oval(0, -146, 15, 15, tones === gold ? red[0] : gold[0]),
      }) +
      oval(0, -214, 9, 9, gold[0], { ink: 4 }),
  );
