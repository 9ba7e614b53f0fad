import { cord, jelly, matte } from '../../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../../draw/svg.ts';
import { JELLY, MATTER } from '../../palette.ts';
import { drop, handle } from './shapes.ts';

const { red, steel, gold, wood, iron, copper, purple } = MATTER;

export const kettleWand = (): Svg =>
  handle(wood, 40) +
  line('M-13,-72C-12,-90 12,-90 13,-72', 10) +
  line('M-13,-72C-12,-90 12,-90 13,-72', 3.6, steel[0]) +
  matte('M16,-56C24,-58 26,-66 32,-72L38,-66C36,-54 28,-46 18,-46Z', copper, { depth: 0.4, ink: 4.5 }) +
  matte('M-21,-50C-22,-68 -12,-74 0,-74C12,-74 22,-68 21,-50C18,-36 -18,-36 -21,-50Z', copper, {
    depth: 0.6,
    ink: 4.5,
    inside: line('M-13,-62C-14,-56 -13,-52 -11,-48', 4, '#fff', 0.8),
  }) +
  drop(42, -80, JELLY.sky, 0.6);

export const knittingNeedles = (): Svg =>
  line('M-16,14L24,-92M20,14L-18,-92', 10) +
  line('M-16,14L24,-92', 4, gold[0]) +
  line('M20,14L-18,-92', 4, steel[2]) +
  oval(24, -94, 6, 6, red[0], { ink: 4 }) +
  oval(-18, -94, 6, 6, red[0], { ink: 4 }) +
  at(
    3,
    -44,
    jelly(ovalPath(0, 0, 20, 19), JELLY.coral, {
      depth: 0.5,
      ink: 4.5,
      inside:
        line('M-18,-6C-6,-16 8,-16 18,-4M-18,4C-6,-6 8,-6 18,6M-12,14C-4,6 6,6 14,14', 2.8, JELLY.coral[1]) +
        oval(-8, -10, 3, 4, '#fff', { opacity: 0.9 }),
    }),
  );

export const moonWand = (): Svg =>
  handle(purple, 44, 4.5) +
  jelly(
    'M4,-100C-16,-98 -26,-84 -24,-70C-22,-54 -4,-44 14,-52C0,-54 -8,-66 -6,-78C-5,-88 -2,-94 4,-100Z',
    JELLY.honey,
    { depth: 0.5, ink: 4.5 },
  ) +
  line('M6,-82V-74', 3) +
  shape('M6,-74L8.5,-67L16,-66L10.5,-61L12,-54L6,-58L0,-54L1.5,-61L-4,-66L3.5,-67Z', '#FFF6C4', { ink: 3.4 });

export const twigStaff = (): Svg => {
  const twig = 'M-2,28C4,6 -6,-16 2,-42M2,-42C-12,-50 -16,-62 -10,-76M2,-42C16,-50 20,-62 14,-76M0,-14L13,-22';
  return (
    cord(twig, 5.5, wood[0], 3.75) +
    shape('M11,-20C14,-36 30,-36 32,-33C30,-22 20,-16 11,-20Z', JELLY.leaf[0], { ink: 3.5 }) +
    jelly('M2,-86C14,-78 17,-70 15,-63C12,-53 -8,-53 -11,-63C-13,-70 -10,-78 2,-86Z', JELLY.leaf, {
      depth: 0.5,
      ink: 4.5,
    }) +
    oval(-3, -70, 2.8, 4.4, '#fff', { opacity: 0.9 })
  );
};

export const honeyDipper = (): Svg =>
  matte('M-4.5,28L-4.5,-46H4.5L4.5,28Z', wood, { depth: 0.4, ink: 4.5 }) +
  matte('M0,-92C18,-92 22,-78 22,-68C22,-54 14,-44 0,-44C-14,-44 -22,-54 -22,-68C-22,-78 -18,-92 0,-92Z', wood, {
    depth: 0.7,
    ink: 4.5,
    inside: line('M-24,-78H24M-24,-67H24M-24,-56H24', 4.5, '#7A4636'),
  }) +
  jelly(
    'M0,-95C17,-95 24,-82 22,-74C20,-70 17,-72 15,-76C12,-80 8,-78 8,-70C8,-60 -1,-60 -2,-68C-3,-76 -8,-78 -11,-73C-14,-68 -21,-68 -22,-74C-24,-82 -17,-95 0,-95Z',
    JELLY.honey,
    { depth: 0.4, ink: 4.5 },
  ) +
  jelly('M9,-48C14,-40 15,-36 13,-33C11,-30 6,-30 5,-34C4,-37 6,-42 9,-48Z', JELLY.honey, { depth: 0.4, ink: 4 }) +
  oval(-10, -84, 3, 4.5, '#fff', { opacity: 0.9, move: 'rotate(38 -10 -84)' });

export const mirrorShard = (): Svg =>
  handle(MATTER.teal, 36, 4.5) +
  matte('M-22,-58C-24,-86 -8,-100 0,-102C12,-98 26,-84 22,-58C18,-40 8,-34 0,-34C-8,-34 -18,-40 -22,-58Z', gold, {
    depth: 0.6,
  }) +
  jelly('M-14,-60C-15,-80 -6,-90 2,-92L6,-78L15,-72C16,-56 10,-44 0,-43C-8,-44 -13,-50 -14,-60Z', JELLY.sky, {
    depth: 0.5,
    ink: 4,
  }) +
  line('M-6,-62L4,-78M-2,-52L8,-66', 3.6, '#fff', 0.9);

export const woolRod = (): Svg =>
  handle(iron, 48, 4.5) +
  jelly(ovalPath(0, -66, 23, 22), JELLY.pink, {
    depth: 0.6,
    ink: 4.5,
    inside:
      line('M-22,-72C-8,-84 10,-82 22,-70M-22,-62C-8,-74 10,-72 22,-60M-18,-52C-6,-62 8,-60 18,-50', 3, JELLY.pink[1]) +
      oval(-10, -78, 3.4, 4.4, '#fff', { opacity: 0.9 }),
  }) +
  shape('M26,-96L16,-82H24L18,-70L34,-86H26L32,-96Z', gold[0], { ink: 3.4 }) +
  shape('M-30,-90L-34,-78H-27L-31,-68L-20,-82H-27L-24,-90Z', gold[0], { ink: 3.2 });

export const glassTop = (): Svg =>
  handle(copper, 42, 4.5) +
  jelly('M0,-106L24,-74L0,-42L-24,-74Z', JELLY.sky, {
    depth: 0.6,
    ink: 4.5,
    inside:
      shape('M0,-106L24,-74H0Z', '#FF9BC8', { opacity: 0.8 }) +
      shape('M0,-42L24,-74H0Z', '#FFE691', { opacity: 0.85 }) +
      shape('M0,-42L-24,-74H0Z', '#9DF5D4', { opacity: 0.9 }),
  }) +
  line('M-24,-74H24M0,-106V-42', 3, '#fff', 0.8) +
  matte(roundedBox(-11, -48, 22, 10, 4), gold, { depth: 0.4, ink: 4 });

export const tuningFork = (): Svg =>
  cord('M0,18V-34M-17,-92V-54C-17,-28 17,-28 17,-54V-92', 7.5, steel[0], 4) +
  line('M-17,-88V-56', 2.6, '#fff', 0.9) +
  drop(0, -66, JELLY.violet, 0.72) +
  line('M-32,-84C-37,-76 -37,-68 -32,-60M32,-84C37,-76 37,-68 32,-60', 4.5, '#fff', 0.9);

export const dawnRibbon = (): Svg => {
  const ribbon = (offset: number): string =>
    `M4,${-78 + offset}C40,${-104 + offset} 52,${-70 + offset} 30,${-58 + offset}C8,${-46 + offset} 24,${-22 + offset} 48,${-34 + offset}`;
  return (
    line(ribbon(8), 27) +
    line(ribbon(0), 6, '#FF9BC8') +
    line(ribbon(5.5), 6, '#FFC64D') +
    line(ribbon(11), 6, '#9DF5D4') +
    line(ribbon(16), 6, '#6CC0FF') +
    handle(gold, 74, 4.5) +
    drop(-1, -82, JELLY.honey, 0.85)
  );
};
