import { at, line, oval, ovalPath, type Svg, shape } from '../draw/svg.ts';
import { blossom, candle, lampPost, sprig, twinkle } from '../ground/props.ts';
import { EMBER, HUSK, JELLY, MATTER, type Tones } from '../palette.ts';
import { mushroom } from '../town/things.ts';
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
  steps,
} from './kit.ts';

const { wood, darkWood, stone, gold, copper, iron, red, cloth, purple, pink, leaves, pine, blue, steel, teal } = MATTER;
const WATER = '#4FC4EA';

const toadstool = (x: number, y: number, size: number, cap: Tones): Svg =>
  solid(
    `M${x - size * 0.34},${y - size * 1.3}Q${x - size * 0.56},${y} ${x - size * 0.4},${y}Q${x},${y + 8} ${x + size * 0.4},${y}Q${x + size * 0.56},${y} ${x + size * 0.34},${y - size * 1.3}Z`,
    cloth,
  ) +
  solid(
    `M${x - size},${y - size * 1.1}c0,${-size * 1.3} ${size * 2},${-size * 1.3} ${size * 2},0q${-size},${size * 0.36} ${-size * 2},0Z`,
    cap,
    '',
    spots(
      '#FFF6E4',
      x - size * 0.5,
      y - size * 1.45,
      size * 0.17,
      x + size * 0.1,
      y - size * 1.76,
      size * 0.2,
      x + size * 0.52,
      y - size * 1.3,
      size * 0.14,
    ),
  );

const apple = (x: number, y: number): Svg => ball(x, y, 11, 10, red) + line(`M${x},${y - 8}l2,-6`, 2.6);

/** The two tutorial maps; they are needed before all others. */
export const firstNight = (): Record<string, Svg> => ({
  landmark_dewdrop: landmark(
    70,
    rod('M-34,0C-62,-70 -50,-150 6,-150', 7, pine),
    solid('M-14,-150C10,-190 70,-170 72,-112C40,-112 0,-118 -14,-150Z', leaves, 'M-8,-150Q44,-156 68,-118'),
    disc(44, -6, 34, 11, WATER),
    solid('M68,-110C92,-78 90,-56 68,-56C46,-56 44,-78 68,-110Z', JELLY.sky, '', gleam('M60,-82q-4,8 -2,14')),
    prop(-38, 2, sprig(leaves), 2),
    twinkle(96, -100, 1, '#fff'),
  ),
  landmark_wicket: landmark(
    84,
    rod('M-56,0V-80C-56,-146 56,-146 56,-80V0', 11, darkWood),
    pair(puff(54, -84, 20) + puff(32, -120, 22)),
    // Both leaves stand open, or players would take it for the gate that they are to open.
    pair(
      rod('M58,-44L98,-32M58,-10L98,4', 7, wood) +
        [62, 78, 94].map((x) => box(x, (x - 58) * 0.35 + 2, 11, 54, cloth)).join(''),
    ),
    puff(0, -130, 20),
    pair(prop(52, -86, blossom(0, 0, pink[0], 1.4)) + prop(22, -126, blossom(0, 0, '#fff', 1.4))),
  ),
});

/** Hearthwold has a landmark for each of its ten maps. */
export const hearthwold = (): Record<string, Svg> => ({
  old_lamp: landmark(
    124,
    steps(236, stone),
    rod('M50,-44C112,-40 112,-104 52,-92', 9, gold),
    solid('M-34,-28L-22,-46C-84,-56 -78,-112 0,-112C78,-112 84,-56 22,-46L34,-28Z', copper, 'M-70,-80Q0,-62 70,-80'),
    box(0, -108, 60, 16, gold),
    oval(0, -166, 66, 66, LIGHT, { opacity: 0.3 }),
    solid(
      'M-22,-124C-56,-150 -30,-184 -18,-196V-226H18V-196C30,-184 56,-150 22,-124Z',
      GLASS,
      '',
      gleam('M-24,-148q-2,-16 8,-30'),
    ),
    flat('M0,-180C18,-156 18,-132 0,-132C-18,-132 -18,-156 0,-180Z', EMBER.glow),
    oval(0, -146, 5, 9, EMBER.core),
    puff(-88, -22, 26),
    puff(98, -6, 18),
  ),
  boot: landmark(
    0,
    line(ovalPath(4, -18, 124, 22), 4, '#C9F4FB'),
    solid(
      'M-84,-186H16L12,-92C40,-76 106,-78 106,-30V-18H-80C-88,-70 -78,-120 -84,-186Z',
      gold,
      'M-84,-84Q-40,-78 -36,-18M56,-76Q44,-50 52,-18',
      gleam('M-64,-160V-110'),
    ),
    box(12, -6, 196, 18, darkWood),
    box(-34, -170, 110, 18, red),
    disc(-34, -188, 53, 11, WATER),
    prop(-56, -188, sprig(leaves), 1.9),
    ball(-12, -198, 16, 11, cloth),
    ball(-2, -212, 9, 9, cloth),
    flat('M6,-215l10,3l-10,4Z', copper[0]),
    litWindow(-28, -126, 14),
  ),
  toadstools: landmark(
    120,
    toadstool(-76, -6, 46, purple),
    toadstool(4, -4, 98, red),
    arch(4, -1, 32, 48, wood[0]),
    litWindow(6, -72),
    toadstool(84, 2, 36, copper),
    puff(-46, -2, 16),
  ),
  apple_press: landmark(
    124,
    pair(box(62, 0, 18, 176, darkWood)),
    rod('M0,-90V-200M-42,-196H42', 8, iron),
    box(0, -150, 164, 22, darkWood),
    ...[-32, -10, 14, 34].map((x) => apple(x, -96 - Math.abs(x % 7))),
    solid(
      'M-54,-92Q0,-80 54,-92L50,-14Q0,0 -50,-14Z',
      wood,
      'M-30,-90V0M-10,-90V0M10,-90V0M30,-90V0',
      line('M-56,-72Q0,-60 56,-72M-56,-32Q0,-20 56,-32', 6, iron[0]),
    ),
    box(0, 4, 150, 16, stone),
    ...[apple(-108, -36), apple(-88, -38), apple(-98, -50), apple(96, -6), apple(114, -2)],
    box(-98, 2, 50, 34, wood, 'M-124,-20h52M-124,-9h52'),
  ),
  great_stump: landmark(
    150,
    solid(
      'M-96,-140C-92,-70 -104,-30 -152,-4Q-116,8 -84,-8Q-60,12 -30,0H30Q64,12 88,-8Q120,8 152,-4C104,-30 92,-70 96,-140Z',
      HUSK.bark,
      'M-66,-120Q-62,-50 -84,-10M66,-120Q62,-50 88,-10M-36,-116V-84M30,-116V-90',
    ),
    disc(0, -140, 96, 32, '#F6D9A0'),
    line(ovalPath(0, -140, 70, 22) + ovalPath(0, -140, 44, 13) + ovalPath(0, -140, 18, 5), 2.6, '#D2A266'),
    arch(0, 1, 68, 78),
    rod('M30,-156L84,-232', 9, wood),
    solid('M0,-146L22,-190L62,-168L46,-134Z', steel),
    puff(-76, -124, 28, HUSK.moss),
    prop(112, -16, mushroom(), 1.3),
    prop(-112, -6, mushroom(copper)),
  ),
  candelabra: landmark(
    84,
    oval(0, -190, 128, 78, LIGHT, { opacity: 0.22 }),
    rod('M-88,-140C-88,-70 88,-70 88,-140M-46,-164C-46,-110 46,-110 46,-164', 9, gold),
    solid('M-72,0C-50,-26 -12,-22 -9,-60V-180H9V-60C12,-22 50,-26 72,0Q0,14 -72,0Z', gold),
    ball(0, -64, 18, 12, gold),
    ...[
      [-88, -140],
      [88, -140],
      [-46, -162],
      [46, -162],
      [0, -182],
    ].map(([x, y]) => ball(x, y, 19, 7, gold) + prop(x, y - 3, candle(0, 0, 32, 58))),
    puff(-54, -4, 22, pine),
  ),
  beetle: landmark(
    0,
    line(ovalPath(0, -16, 140, 22), 4, '#C9F4FB'),
    pair(rod('M30,-70L52,-44L46,-12M70,-80L108,-56L116,-16', 9, iron)),
    solid(
      'M-104,-62C-110,-200 110,-200 104,-62Q0,-36 -104,-62Z',
      teal,
      'M0,-170V-48',
      spots(teal[2], -58, -112, 13, 58, -112, 13, -28, -142, 9, 28, -142, 9),
    ),
    pair(rod('M16,-96Q26,-130 48,-132', 4, iron)),
    ball(0, -66, 46, 36, iron),
    pair(line('M10,-66q10,9 20,0', 3.4, cloth[0])),
    prop(66, -142, lampPost(red), 0.8),
    puff(-46, -156, 22),
  ),
  sleeping_statue: landmark(
    124,
    box(0, 2, 220, 44, stone, 'M-60,-42V0M50,-42V-18H110'),
    solid(
      'M-76,-88C-76,-146 -44,-176 0,-176C44,-176 76,-146 76,-88C76,-54 48,-40 0,-40C-48,-40 -76,-54 -76,-88Z',
      stone,
      'M50,-150l-10,18l10,12',
    ),
    pair(line('M14,-100q14,14 28,0', 4) + ball(76, -56, 18, 16, stone)),
    disc(0, -74, 7, 8, stone[1]),
    solid('M-58,-150C-50,-226 50,-232 96,-168C70,-180 62,-170 58,-150Q0,-168 -58,-150Z', steel),
    ball(98, -162, 13, 13, steel),
    puff(-88, -42, 24),
    rod('M104,0L124,-110M122,0L140,-106M109,-26h16M114,-54h16M119,-82h16', 3.4, wood),
  ),
  rose_fountain: landmark(
    92,
    solid('M-88,-44V-12C-70,12 70,12 88,-12V-44Z', stone, 'M-44,-30V6M0,-26V8M44,-30V6'),
    ball(0, -44, 88, 26, stone),
    disc(0, -44, 72, 18, WATER),
    rod('M0,-44C-16,-80 14,-100 0,-140', 9, pine),
    pair(
      solid('M4,-84C20,-116 50,-110 58,-98C44,-80 20,-76 4,-84Z', leaves) +
        line('M30,-168Q70,-170 66,-52', 5, '#C9F4FB'),
    ),
    ball(0, -172, 32, 22, red, 'M-16,-174q16,-14 30,0q-12,10 -20,0'),
    pair(solid('M-6,-128C40,-124 54,-158 44,-182C20,-176 0,-156 -6,-128Z', red)),
  ),
  moss_throne: landmark(
    150,
    steps(296, stone),
    solid('M-70,-60V-190L-46,-168L-26,-214L0,-180L26,-214L46,-168L70,-190V-60Z', stone),
    arch(0, -64, 88, 96, purple[0]),
    box(0, -26, 140, 40, stone),
    puff(0, -68, 56, HUSK.moss),
    pair(box(84, -26, 34, 76, stone) + puff(84, -104, 22, HUSK.moss)),
    puff(-56, -172, 20, HUSK.moss),
    shape('M-30,-26H30L38,5H-38Z', HUSK.moss[0]),
    at(0, 0, pair(toadstool(124, -10, 24, purple))),
  ),
});

/** A fork in the roots, a great cask, and a heap of things that were lost. */
export const burrow = (): Svg[] => [
  landmark(
    0,
    pair(rod('M20,-110C70,-90 90,-50 140,-30M10,-100C50,-60 50,-30 84,-6', 16, darkWood)),
    rod('M0,-200V-120M-33,-14V-80C-33,-130 33,-130 33,-80V-14M-11,-10V-110M11,-10V-110', 11, steel),
    box(0, -160, 30, 80, wood),
    rod('M-30,-150C-10,-130 20,-170 30,-140', 8, darkWood),
    pair(toadstool(110, -26, 18, teal)),
  ),
  landmark(
    150,
    pair(ball(112, -40, 38, 38, darkWood) + disc(112, -40, 27, 27, wood[0])),
    box(0, 4, 150, 24, darkWood),
    ball(0, -94, 88, 88, iron),
    ball(0, -94, 74, 74, wood, 'M-44,-170V-20M-15,-170V-20M15,-170V-20M44,-170V-20'),
    box(0, -106, 64, 32, cloth),
    spots(purple[0], -8, -124, 7, 8, -124, 7, 0, -115, 7),
    rod('M0,-76V-44M-13,-76H13', 8, gold),
    disc(6, 8, 26, 6, purple[0]),
  ),
  landmark(
    150,
    solid('M-150,0C-110,-60 -60,-92 0,-92C60,-92 110,-60 150,0Q0,14 -150,0Z', HUSK.ash),
    rod('M60,-60L96,-160M88,-136l18,7M94,-154l18,7', 8, gold),
    solid(
      'M-40,-170H0V-104L28,-84C36,-60 10,-54 -6,-64L-40,-90Z',
      red,
      '',
      line('M-44,-156H4M-44,-136H4M-44,-116H4', 8, cloth[0]),
    ),
    ball(-84, -44, 40, 40, blue, ovalPath(-84, -44, 28, 28)),
    spots(blue[1], -93, -52, 5, -75, -52, 5, -93, -36, 5, -75, -36, 5),
    ball(84, -28, 30, 28, pink, 'M58,-40Q84,-44 110,-16M64,-52Q96,-52 114,-30M56,-22Q80,-24 94,0'),
    at(0, -4, box(0, 0, 50, 46, cloth) + spots(red[0], -12, -34, 5, 0, -23, 5, 12, -12, 5), -8),
  ),
];
