import { cord, matte } from '../../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../../draw/svg.ts';
import { JELLY, MATTER } from '../../palette.ts';
import { handle } from './shapes.ts';

const { red, steel, cloth, leaves, gold, blue, wood, darkWood, iron, purple, pink, stone } = MATTER;

export const arrow = (feather: string = red[0]): Svg =>
  line('M-18,0H32', 6.5) +
  line('M-16,0H32', 2.5, wood[2]) +
  shape('M28,-8L46,0L28,8Z', steel[2], { ink: 3.5 }) +
  shape('M-24,-6L-14,0L-24,6L-12,4L-8,0L-12,-4Z', feather, { ink: 3 });

const BOW = 'M-6,-50C26,-34 26,34 -6,50';
export const bowOf = (colour: string, grip: string, string = '#F6EBD2'): Svg =>
  line('M-4,-46V46', 2.5, string) + line(BOW, 14) + line(BOW, 6.5, colour) + line('M13,-15C17,-5 17,5 13,15', 7, grip);

export const taperBow = (): Svg =>
  bowOf(cloth[0], gold[0]) +
  at(
    -8,
    -52,
    shape('M0,-24C9,-13 10,-7 6,-2C3,2 -4,2 -7,-2C-10,-8 -2,-13 0,-24Z', '#FF9A3D', { ink: 4 }) +
      shape('M0,-11C4,-6 4,-4 2,-2C0,0 -3,-1 -3,-4C-3,-6 -1,-8 0,-11Z', '#FFF0A0'),
  );

export const longBow = (): Svg =>
  line('M-8,-66V66', 2.5, '#F6EBD2') +
  line('M-12,-72C0,-60 20,-34 16,0C20,34 0,60 -12,72', 13.5) +
  line('M-12,-72C0,-60 20,-34 16,0C20,34 0,60 -12,72', 5.5, pink[0]) +
  line('M17,-13C18,-4 18,4 17,13', 7, iron[0]) +
  matte('M-12,-70C-24,-76 -26,-88 -22,-94C-12,-92 -6,-82 -12,-70Z', blue, { depth: 0.4, ink: 3.6 }) +
  arrow(blue[0]);

export const letterSling = (): Svg =>
  shape('M-19,-43C-16,-26 16,-26 19,-43L12,-47C10,-42 -10,-42 -12,-47Z', '#F6D9A0', { ink: 3.5 }) +
  at(
    0,
    -37,
    shape(roundedBox(-15, -10, 30, 20, 3), cloth[0], { ink: 4 }) +
      line('M-13,-8L0,2L13,-8', 3, '#B98A5E') +
      oval(0, 3, 4, 4, red[0]),
    -10,
  ) +
  cord('M0,14V-12M0,-12C-14,-16 -18,-26 -17,-44M0,-12C14,-16 18,-26 17,-44', 6, wood[0]);

export const bellCannon = (): Svg =>
  at(
    0,
    -6,
    matte('M-14,-10H16C26,-14 34,-24 40,-30V30C34,24 26,14 16,10H-14C-20,10 -20,-10 -14,-10Z', gold, {
      depth: 0.8,
      inside: line('M-10,-4H14', 4, '#fff', 0.8) + line('M20,-20V20', 3, gold[1]),
    }) +
      matte(ovalPath(40, 0, 9, 31), ['#8A5A30', '#5E3C2A', '#B87E42'], { depth: 0.4, ink: 4.5 }) +
      oval(43, 0, 5, 10, iron[1], { ink: 4 }) +
      matte(roundedBox(-10, 8, 14, 22, 5), darkWood, { depth: 0.4, ink: 4.5 }),
  );

export const reedPipe = (): Svg =>
  at(
    0,
    -4,
    matte(roundedBox(-30, -7, 84, 14, 6), leaves, {
      depth: 0.4,
      ink: 4.5,
      inside: line('M-6,-8V8M22,-8V8', 3.4, leaves[1]),
    }) +
      matte(roundedBox(50, -10, 12, 20, 5), leaves, { depth: 0.4, ink: 4.5 }) +
      matte('M-8,-6C-18,-20 -12,-32 -6,-36C4,-30 4,-16 -8,-6Z', leaves, { depth: 0.4, ink: 4 }) +
      shape('M62,-5L78,0L62,5Z', purple[2], { ink: 3.5 }),
    -12,
  );

export const skippingStones = (): Svg =>
  cord('M0,16V-14C0,-30 -14,-30 -16,-46M0,-14C0,-30 14,-30 16,-46', 6, blue[0]) +
  at(
    0,
    -52,
    matte(ovalPath(0, 8, 24, 9), stone, { depth: 0.4, ink: 4.5 }) +
      matte(ovalPath(1, -4, 19, 8), ['#9FB7C9', '#6C879E', '#D6E5EE'], { depth: 0.4, ink: 4.5 }) +
      matte(ovalPath(-1, -15, 14, 7), stone, { depth: 0.4, ink: 4.5 }),
  );

export const kernel = (x: number, y: number): Svg =>
  shape(
    `M${x - 7},${y}C${x - 11},${y - 7} ${x - 3},${y - 11} ${x},${y - 7}C${x + 6},${y - 11} ${x + 11},${y - 4} ${x + 7},${y}C${x + 8},${y + 7} ${x},${y + 8} ${x - 2},${y + 5}C${x - 7},${y + 7} ${x - 9},${y + 3} ${x - 7},${y}Z`,
    '#FFF3CF',
    { ink: 3.4 },
  );
export const popcornPan = (): Svg =>
  handle(red, 26, 5.5) +
  kernel(-14, -64) +
  kernel(4, -70) +
  kernel(18, -60) +
  matte(ovalPath(0, -46, 34, 26), iron, { depth: 0.8 }) +
  matte(ovalPath(0, -48, 25, 18), ['#4A4C6C', '#383A56', '#4A4C6C'], { depth: 0.4, ink: 4 }) +
  kernel(-10, -48) +
  kernel(8, -52) +
  kernel(2, -40);

export const fireworkTube = (): Svg =>
  at(
    0,
    -6,
    matte(roundedBox(-16, -13, 62, 26, 8), red, {
      depth: 0.6,
      inside: shape('M-2,-16H10V16H-2ZM24,-16H36V16H24Z', '#FFE9A8'),
    }) +
      shape('M44,-13L62,0L44,13Z', blue[0], { ink: 4.5 }) +
      matte(roundedBox(-6, 10, 13, 20, 5), darkWood, { depth: 0.4, ink: 4.5 }),
    -8,
  );

export const bee = (x: number, y: number, size = 1): Svg =>
  at(
    x,
    y,
    oval(-3, -9, 6, 5, '#DFF4FF', { ink: 3 }) +
      oval(6, -9, 5, 4.4, '#DFF4FF', { ink: 3 }) +
      matte(ovalPath(0, 0, 11, 8.5), JELLY.honey, { depth: 0.4, ink: 3.6, inside: line('M-3,-10V10M4,-10V10', 3.4) }),
    0,
    size,
  );
export const seekerBox = (): Svg =>
  at(
    4,
    -18,
    matte(roundedBox(-24, -20, 48, 40, 8), wood, { depth: 0.7, inside: line('M-26,-4H26', 3, wood[1]) }) +
      matte('M-26,-18L-20,-34H22L26,-18Z', red, { depth: 0.5, ink: 4.5 }) +
      oval(0, 6, 8, 8, '#3A2440', { ink: 4 }) +
      bee(26, -34, 1),
  ) + matte(roundedBox(-6, 0, 12, 16, 5), darkWood, { depth: 0.4, ink: 4.5 });
