import { jelly, matte, spikes } from '../../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg } from '../../draw/svg.ts';
import { HUSK, INK, JELLY, MATTER } from '../../palette.ts';
import { handle } from './shapes.ts';

const { red, steel, cloth, leaves, gold, wood, darkWood, iron, purple } = MATTER;

export const soupLadle = (): Svg =>
  handle(steel) +
  matte('M-25,-66C-24,-42 -12,-34 0,-34C12,-34 24,-42 25,-66Z', steel, {
    depth: 0.7,
    ink: 4.5,
    inside: line('M-15,-58C-14,-50 -10,-45 -6,-42', 4, '#fff', 0.8),
  }) +
  matte('M-25,-66a25,9 0 1 0 50,0a25,9 0 1 0 -50,0Z', ['#F0952F', '#D8741F', '#FFC64D'], { depth: 0.4, ink: 4.5 }) +
  oval(-7, -67, 4, 2.2, '#FFE691') +
  oval(7, -65, 3, 1.8, '#FFE691');

export const rollingPin = (): Svg =>
  matte(roundedBox(-6, -10, 12, 30, 6), red, { depth: 0.4, ink: 4.5 }) +
  matte(roundedBox(-6, -96, 12, 26, 6), red, { depth: 0.4, ink: 4.5 }) +
  matte(roundedBox(-16, -80, 32, 72, 11), wood, {
    depth: 0.9,
    inside: line('M-7,-70V-18M5,-62V-26', 3, wood[1]) + line('M-10,-70V-40', 4, '#FFE0B5'),
  });

export const burrMitt = (): Svg =>
  spikes(
    [
      [-23, -34, -80],
      [-20, -48, -50],
      [-8, -58, -18],
      [8, -58, 18],
      [20, -48, 50],
      [23, -34, 80],
      [-18, -20, -110],
      [18, -20, 110],
    ],
    14,
    6,
    HUSK.burr,
    0.4,
  ) +
  matte(
    'M-24,-30C-28,-52 -14,-60 0,-60C14,-60 28,-52 24,-30C22,-14 14,-8 0,-8C-14,-8 -22,-14 -24,-30Z',
    ['#9B9C50', '#697043', '#CBC978'],
    {
      depth: 0.7,
      inside: line('M-12,-44l-3,-6M4,-48l2,-7M14,-34l6,-3M-14,-28l-6,-2M2,-26l1,-7', 3, '#697043'),
    },
  ) +
  matte(roundedBox(-16, -14, 32, 14, 6), red, { depth: 0.4, ink: 4.5 });

export const logShield = (): Svg =>
  matte(ovalPath(2, -26, 36, 42), darkWood, { depth: 0.9 }) +
  matte(ovalPath(2, -26, 28, 34), wood, {
    depth: 0.7,
    ink: 4,
    inside: line(`${ovalPath(2, -26, 18, 23)}${ovalPath(2, -26, 9, 11)}`, 3, wood[1]),
  }) +
  matte('M-30,-48C-32,-64 -12,-72 -4,-64C8,-70 20,-60 16,-52C8,-48 0,-54 -6,-50C-14,-44 -22,-44 -30,-48Z', leaves, {
    depth: 0.5,
    ink: 4,
  });

export const wrench = (): Svg =>
  handle(steel, 44, 6) +
  matte('M-7,-40C-26,-46 -30,-66 -20,-80L-10,-86V-64H10V-86L20,-80C30,-66 26,-46 7,-40Z', steel, {
    depth: 0.7,
    ink: 4.5,
    inside: line('M-18,-62C-16,-54 -12,-50 -8,-48', 4, '#fff', 0.8),
  }) +
  oval(0, 12, 3, 3, INK);

export const springBoot = (): Svg =>
  line('M-11,-8L11,-13L-11,-18L11,-23L-11,-28L11,-33', 10) +
  line('M-11,-8L11,-13L-11,-18L11,-23L-11,-28L11,-33', 4.4, steel[2]) +
  matte(roundedBox(-13, -8, 26, 10, 5), iron, { depth: 0.4, ink: 4.5 }) +
  matte('M-17,-34V-78C-8,-84 8,-84 15,-78V-62C24,-60 36,-54 36,-40V-34Z', red, {
    depth: 0.8,
    inside: line('M12,-60L4,-56M14,-68L4,-66', 3.4, '#FFE9A8'),
  }) +
  matte(roundedBox(-21, -38, 60, 10, 5), cloth, { depth: 0.4, ink: 4.5 });

export const corkSabre = (): Svg =>
  matte('M-6,-8C-10,-40 -4,-66 16,-84L24,-78C14,-58 10,-36 8,-8Z', steel, {
    depth: 0.6,
    ink: 4.5,
    inside: line('M0,-16C-1,-40 5,-58 14,-72', 3, '#fff', 0.9),
  }) +
  at(
    21,
    -86,
    matte(roundedBox(-11, -10, 22, 20, 6), ['#D9A873', '#A87650', '#F0CDA2'], {
      depth: 0.4,
      ink: 4.5,
      inside: oval(-3, -2, 2, 1.6, '#A87650') + oval(4, 4, 2, 1.6, '#A87650'),
    }),
    38,
  ) +
  matte('M-20,-14C-8,-4 10,-4 20,-14L20,-4C10,6 -8,6 -20,-4Z', gold, { depth: 0.4, ink: 4.5 }) +
  matte(roundedBox(-5, -2, 10, 20, 5), red, { depth: 0.4, ink: 4.5 });

export const butterLance = (): Svg =>
  matte('M-7,-26C-12,-60 -8,-92 2,-112C14,-96 14,-58 8,-26Z', steel, {
    depth: 0.6,
    ink: 4.5,
    inside: line('M-1,-34C-3,-60 -2,-82 2,-96', 3, '#fff', 0.9),
  }) +
  jelly(
    'M-11,-86C-14,-100 -4,-118 4,-120C14,-114 18,-100 16,-90C14,-84 10,-86 9,-80C8,-72 2,-74 2,-80C1,-88 -8,-78 -11,-86Z',
    JELLY.honey,
    { depth: 0.4, ink: 4 },
  ) +
  matte('M-18,-28C-6,-20 8,-20 19,-28L14,-12H-13Z', gold, { depth: 0.5, ink: 4.5 }) +
  matte(roundedBox(-6, -14, 12, 34, 6), wood, { depth: 0.4, ink: 4.5 });

export const thistleMace = (): Svg =>
  handle(leaves, 44) +
  matte(
    'M-22,-72C-32,-92 -22,-104 -20,-108L-12,-94L-7,-112L0,-96L8,-112L12,-94L21,-106C25,-98 32,-90 22,-72Z',
    purple,
    { depth: 0.6, ink: 4.5 },
  ) +
  spikes(
    [
      [-23, -54, -84],
      [-24, -66, -64],
      [23, -54, 84],
      [24, -66, 64],
    ],
    14,
    6,
    leaves,
    0.4,
  ) +
  matte('M-25,-58C-27,-74 -16,-80 0,-80C16,-80 27,-74 25,-58C22,-42 12,-38 0,-38C-12,-38 -22,-42 -25,-58Z', leaves, {
    depth: 0.7,
    inside: line('M-20,-66l7,7l7,-7l7,7l7,-7l7,7l7,-7M-16,-52l6,6l6,-6l6,6l6,-6l6,6', 3, leaves[1]),
  });
