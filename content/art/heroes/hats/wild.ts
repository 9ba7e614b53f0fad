import { cord, jelly, matte, spikes } from '../../draw/materials.ts';
import { line, oval, roundedBox, type Svg } from '../../draw/svg.ts';
import { HUSK, JELLY, MATTER } from '../../palette.ts';
import { dome } from './shapes.ts';

const { red, cloth, leaves, gold, blue, darkWood, iron, purple, pink, teal } = MATTER;

// Wild wears leaves and flowers.

export const leaf = (): Svg =>
  matte(
    'M-42,4C-52,-20 -38,-48 -4,-50C8,-51 16,-58 22,-66C30,-60 28,-48 22,-42C40,-34 46,-14 42,4C30,-6 18,-4 8,-12C-6,-2 -28,-6 -42,4Z',
    leaves,
    {
      depth: 0.9,
      inside: line('M22,-60C14,-44 4,-30 8,-14M4,-30C-8,-30 -22,-22 -30,-8M10,-34C22,-30 30,-20 35,-8', 3, leaves[1]),
    },
  );

export const bellFlower = (): Svg =>
  cord('M0,-58C2,-72 14,-78 24,-72', 4, leaves[0], 2.8) +
  matte(
    'M-50,6C-42,2 -36,-6 -34,-18C-32,-42 -18,-56 0,-56C18,-56 32,-42 34,-18C36,-6 42,2 50,6C44,14 34,14 27,8C20,18 8,18 0,10C-8,18 -20,18 -27,8C-34,14 -44,14 -50,6Z',
    blue,
    {
      depth: 0.9,
      inside: line('M-12,-52C-22,-34 -24,-12 -27,6M12,-52C22,-34 24,-12 27,6M0,-54V8', 2.8, blue[1]),
    },
  ) +
  matte(
    'M-20,-46C-14,-62 14,-62 20,-46C14,-42 12,-36 9,-36C5,-36 4,-43 0,-43C-4,-43 -5,-36 -9,-36C-12,-36 -14,-42 -20,-46Z',
    leaves,
    { depth: 0.5, ink: 4 },
  );

/** The fruit of a burdock, hooks and all. */
export const burr = (): Svg =>
  spikes(
    [
      [-40, -12, -74],
      [-36, -28, -52],
      [-22, -42, -30],
      [22, -42, 30],
      [36, -28, 52],
      [40, -12, 74],
    ],
    17,
    6,
    HUSK.burr,
  ) +
  matte('M-18,-38C-24,-56 -14,-66 -12,-68L-4,-56L2,-72L8,-56L16,-66C20,-60 22,-50 18,-38Z', purple, {
    depth: 0.5,
    ink: 4.5,
  }) +
  dome(
    ['#9B9C50', '#697043', '#CBC978'],
    46,
    line(
      'M-26,-32l-4,-7M-8,-38l-2,-8M12,-36l3,-8M28,-26l6,-6M-32,-14l-7,-3M-14,-18l-5,-6M6,-16l1,-8M24,-10l6,-4M-20,0l-6,-3M10,2l2,-7',
      3.4,
      '#697043',
    ),
  );

export const moss = (): Svg =>
  matte('M26,-34V-48H36V-32Z', cloth, { depth: 0.4, ink: 4 }) +
  matte('M16,-44C16,-58 46,-58 46,-44C38,-40 24,-40 16,-44Z', red, { depth: 0.5, ink: 4 }) +
  oval(26, -49, 2.6, 2, '#FFF1D2') +
  oval(37, -48, 2.2, 1.8, '#FFF1D2') +
  matte(
    'M-44,2C-54,-10 -46,-24 -38,-24C-40,-40 -18,-48 -8,-42C2,-52 26,-46 28,-36C44,-36 52,-18 43,2C38,12 30,6 26,8C18,16 10,8 2,10C-8,16 -16,8 -24,8C-32,12 -40,8 -44,2Z',
    leaves,
    {
      depth: 0.9,
      inside: line('M-28,-20q4,7 9,0q4,7 9,0M2,-28q4,7 9,0q4,7 9,0M16,-8q4,7 9,0M-14,-4q4,7 9,0', 3.6, leaves[1]),
    },
  );

/** A thistle in a crown; nobody voted. */
export const thistleCrown = (): Svg =>
  matte(
    'M-26,-30C-38,-52 -30,-68 -28,-72L-18,-58L-12,-78L-3,-60L4,-82L10,-60L18,-76L22,-58L32,-70C34,-62 38,-48 26,-30Z',
    purple,
    { depth: 0.7 },
  ) +
  dome(
    leaves,
    38,
    line('M-28,-28l8,8l8,-8l8,8l8,-8l8,8l8,-8l8,8M-34,-14l8,8l8,-8l8,8l8,-8l8,8l8,-8l8,8l8,-8', 3.2, leaves[1]),
  ) +
  matte('M-46,10L-50,-20L-32,-8L-20,-26L-8,-8L0,-28L8,-8L20,-26L32,-8L50,-20L46,10C24,20 -24,20 -46,10Z', gold, {
    depth: 0.6,
  }) +
  oval(0, 3, 5, 5, red[0], { ink: 3.4 }) +
  oval(-24, 1, 4, 4, teal[0], { ink: 3.2 }) +
  oval(24, 1, 4, 4, teal[0], { ink: 3.2 });

/** A lily pad between two bulrushes. */
export const lilyPad = (): Svg =>
  cord('M-18,-14C-22,-34 -20,-48 -24,-58M22,-14C26,-32 22,-44 28,-52', 4, leaves[1], 3) +
  matte(roundedBox(-31, -82, 14, 28, 7), darkWood, { depth: 0.5, ink: 4.5 }) +
  matte(roundedBox(22, -74, 13, 26, 6.5), darkWood, { depth: 0.5, ink: 4.5 }) +
  matte('M-50,-2C-50,-22 -22,-30 2,-28L10,-14L22,-27C42,-22 52,-12 50,0C40,14 -40,16 -50,-2Z', leaves, {
    depth: 0.8,
    inside: line('M8,-12L-34,-4M8,-12L-10,8M8,-12L24,6M8,-12L42,-2', 3, leaves[1]),
  });

/** An egg shell with a feather; it was empty, she counted. */
export const eggShell = (): Svg =>
  matte('M20,-30C28,-54 44,-62 54,-62C54,-46 42,-30 26,-22Z', blue, {
    depth: 0.6,
    ink: 4.5,
    inside: line('M22,-24L48,-56', 3, blue[1]),
  }) +
  matte(
    'M-42,6L-41,-10C-36,-34 -20,-48 0,-48C20,-48 36,-34 41,-10L42,6L30,-2L20,10L8,-1L-4,11L-16,-1L-28,9Z',
    ['#FFF6E4', '#D9C6A6', '#FFFFFF'],
    {
      depth: 0.9,
      inside:
        oval(-16, -28, 4, 3, '#A58A6E') +
        oval(4, -36, 3, 2.4, '#A58A6E') +
        oval(16, -20, 4.4, 3.4, '#A58A6E') +
        oval(-4, -14, 3, 2.4, '#A58A6E') +
        oval(-28, -10, 3.4, 2.6, '#A58A6E'),
    },
  );

/** A heron's plume on a lotus. */
export const lotus = (): Svg =>
  cord('M0,-38C-18,-62 -42,-64 -62,-56', 6, iron[1], 3.5) +
  matte('M-36,-6C-46,-26 -34,-42 -22,-48C-10,-40 -6,-22 -12,-4ZM36,-6C46,-26 34,-42 22,-48C10,-40 6,-22 12,-4Z', pink, {
    depth: 0.7,
  }) +
  matte('M-20,0C-26,-28 -12,-46 0,-56C12,-46 26,-28 20,0Z', ['#FFD3E8', '#E88CBB', '#FFFFFF'], {
    depth: 0.7,
    inside: line('M0,-40V-8M-8,-30L-6,-8M8,-30L6,-8', 2.8, '#E88CBB'),
  }) +
  matte('M-48,-8C-40,-16 -28,-16 -20,-8C-14,-16 14,-16 20,-8C28,-16 40,-16 48,-8C44,14 -44,14 -48,-8Z', pink, {
    depth: 0.7,
  });

/** A witch's hat, folded from a pond leaf. */
export const pondWitch = (): Svg =>
  matte(
    'M-30,-6C-22,-34 -16,-56 8,-70C24,-78 40,-70 44,-60C32,-62 26,-54 26,-44C28,-30 30,-18 32,-6C16,2 -16,2 -30,-6Z',
    teal,
    { depth: 0.9, inside: line('M-4,-56C-10,-40 -14,-24 -16,-8M12,-60C8,-42 10,-22 12,-6', 3, teal[1]) },
  ) +
  matte('M-54,2C-46,-10 -28,-12 -28,-12C-14,-2 14,-2 28,-12C28,-12 46,-10 54,2C30,18 -30,18 -54,2Z', teal, {
    depth: 0.7,
  }) +
  matte('M-28,-14C-14,-4 14,-4 29,-14L30,-6C14,4 -14,4 -30,-6Z', pink, { depth: 0.4, ink: 4 }) +
  matte('M20,-8L12,-20L22,-18L27,-30L32,-18L42,-20L34,-8Z', ['#FFD3E8', '#E88CBB', '#FFFFFF'], { depth: 0.4, ink: 4 });

/** A splash that stands still. */
export const splash = (): Svg =>
  jelly(
    'M-42,6C-50,-14 -46,-30 -52,-44C-38,-42 -28,-36 -24,-28C-18,-38 -8,-50 0,-62C8,-50 18,-38 24,-28C28,-36 38,-42 52,-44C46,-30 50,-14 42,6C24,16 -24,16 -42,6Z',
    JELLY.sky,
    { depth: 0.9, inside: oval(-22, -12, 4, 8, '#fff', { opacity: 0.85, move: 'rotate(20 -22 -12)' }) },
  );
