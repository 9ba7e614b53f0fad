// The worlds that share the layouts of Frostplum: a gate, terraces, a round lake and a walled hall.
import { at, line, ovalPath, type Svg } from '../draw/svg.ts';
import { CLOUD, SNOW, weatherVane } from '../ground/growth.ts';
import { twinkle } from '../ground/props.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';
import {
  arch,
  ball,
  box,
  clockFace,
  cog,
  disc,
  flat,
  GLASS,
  gleam,
  ICE,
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

const { wood, darkWood, stone, gold, copper, iron, red, cloth, purple, pink, leaves, blue, teal, steel } = MATTER;
const STORM: Tones = ['#8D97B8', '#5E6890', '#B9C2DC'];

const cloudBank = (tones: Tones): Svg =>
  [
    [-104, -22, 46],
    [104, -22, 46],
    [-44, -14, 50],
    [44, -14, 50],
  ]
    .map(([x, y, width]) => puff(x, y, width, tones))
    .join('');

const kite = (x: number, y: number, angle: number, tones: Tones): Svg =>
  line(`M0,-40Q${x * 0.9},-70 ${x},${y}`, 2.4) +
  at(
    x,
    y,
    solid('M0,-48L34,-12L0,44L-34,-12Z', tones, 'M0,-48V44M-34,-12H34') + flat('M0,56l-10,-6v12l20,-12v12Z', cloth[0]),
    angle,
  );

export const frostplum = (): Svg[] => [
  landmark(
    154,
    box(0, 0, 190, 150, ICE, 'M-100,-120H100M-100,-84H100M-100,-44H100'),
    arch(0, 0, 96, 116),
    line('M-28,-106V-60M0,-116V-50M28,-106V-60M-46,-76H46', 5, ICE[0]),
    puff(0, -152, 66, SNOW),
    pair(
      box(112, 2, 70, 170, ICE, 'M70,-40h80M70,-80h80M112,-80v40') +
        solid('M66,-164L112,-244L158,-164Q112,-150 66,-164Z', purple) +
        puff(112, -162, 40, SNOW) +
        litWindow(112, -112),
    ),
  ),
  landmark(
    150,
    rod('M4,-170Q0,-206 22,-222', 8, darkWood),
    solid('M12,-204C40,-240 84,-226 96,-204C66,-186 34,-186 12,-204Z', leaves, 'M16,-204H88'),
    solid(ovalPath(0, -92, 104, 94), purple, 'M6,-184Q60,-100 24,0', gleam('M-80,-96q2,-26 18,-42')),
    puff(-16, -172, 56, SNOW),
    arch(-10, 0, 48, 68, wood[0]),
    litWindow(-38, -104, 14),
    litWindow(66, -76, 14),
    pair(puff(110, -10, 40, SNOW)),
  ),
  landmark(
    146,
    rod('M-124,-2H112Q146,-4 138,-34M-76,-4V-34M70,-4V-34', 9, steel),
    solid(
      'M-104,-200H-8L0,-124C40,-100 120,-104 120,-50V-40H-106C-116,-100 -98,-140 -104,-200Z',
      red,
      'M-108,-96Q-60,-92 -54,-40',
      line('M-26,-170l26,4M-24,-148l28,2M-16,-122l22,-8M6,-104l16,-14M30,-96l10,-16', 5, cloth[0]),
    ),
    box(6, -28, 236, 16, darkWood),
    puff(-56, -200, 56, SNOW),
    twinkle(110, -130, 1.4, '#fff'),
  ),
  landmark(
    154,
    steps(296, ICE),
    pair(at(74, -26, rod('M0,0V-104', 10, steel) + ball(0, -132, 24, 34, steel), 16)),
    rod('M0,-70V-150', 18, steel),
    ball(0, -190, 46, 62, steel),
    solid(ovalPath(0, -190, 32, 47), ICE, '', gleam('M-16,-196q2,-18 14,-26')),
    puff(-38, -92, 40, pink),
    puff(38, -92, 40, purple),
    solid(
      'M-92,-86H92C86,-40 50,-28 30,-26H-30C-50,-28 -86,-40 -92,-86Z',
      GLASS,
      'M-46,-86L-26,-26M0,-86V-26M46,-86L26,-26',
    ),
  ),
];

export const cogwick = (): Svg[] => [
  landmark(
    154,
    box(0, 2, 270, 130, teal, 'M-135,-34H135'),
    pair(arch(78, -44, 56, 64, LIGHT) + line('M64,-100V-44M78,-108V-44M92,-100V-44', 2.6) + box(78, -32, 72, 12, wood)),
    arch(0, 2, 60, 96),
    rod('M0,0V-40M-22,-28L22,-48M-22,-48L22,-28', 4, gold),
    solid('M-154,-124L-110,-172H110L154,-124Z', copper, 'M-70,-172L-90,-124M70,-172L90,-124'),
    clockFace(0, -176, 46),
  ),
  landmark(
    150,
    cog(-110, -38, 42, copper),
    cog(114, -30, 34, steel),
    rod('M-48,-40L-70,0M48,-40L70,0M0,-190V-216M-14,-218H14', 10, iron),
    pair(at(60, -176, solid('M-40,4C-40,-48 40,-48 40,4Z', gold), 36)),
    ball(0, -106, 90, 90, red),
    clockFace(0, -106, 72),
  ),
  landmark(
    150,
    solid('M-84,-100L-142,-150L-120,-170L-64,-104Z', teal),
    rod('M-20,-100l50,-12l-54,-14l54,-14l-54,-14l30,-12', 6, steel),
    cog(6, -200, 44, gold),
    box(0, 2, 190, 104, purple),
    cog(0, -50, 34, copper),
    rod('M96,-50H126V-84H148', 8, gold),
    cog(-122, -26, 30, steel),
  ),
  landmark(
    154,
    cog(-98, -70, 58, copper),
    cog(102, -56, 46, gold),
    cog(82, -132, 36, steel),
    steps(296, darkWood),
    box(0, -26, 108, 150, darkWood),
    arch(0, -38, 68, 104),
    rod('M0,-136L10,-70', 4, gold),
    ball(11, -64, 17, 17, gold),
    solid('M-68,-150V-226Q-30,-226 0,-262Q30,-226 68,-226V-150Z', wood),
    clockFace(0, -196, 40),
  ),
];

export const stormloft = (): Svg[] => [
  landmark(
    150,
    ...[red, gold, leaves, blue].map((tones, index) =>
      rod(`M${-124 + index * 15},-30a${124 - index * 15},${160 - index * 15} 0 0 1 ${248 - index * 30},0`, 12, tones),
    ),
    at(
      0,
      -24,
      solid('M0,0C-44,-40 -26,-96 12,-112C36,-70 30,-30 0,0Z', cloth, 'M0,0Q0,-60 12,-108M2,-40l-20,-16M3,-60l20,-12'),
      8,
    ),
    cloudBank(CLOUD),
  ),
  landmark(
    150,
    kite(-104, -150, -22, red),
    kite(100, -160, 20, teal),
    kite(-4, -204, 4, gold),
    cloudBank(CLOUD),
    box(0, -14, 64, 44, red, 'M-32,-46H32M-32,-36H32M-32,-26H32'),
    box(0, -54, 88, 12, wood),
    box(0, -4, 88, 12, wood),
  ),
  landmark(
    150,
    ...[
      [-96, -84],
      [-64, -52],
      [70, -70],
      [104, -92],
      [36, -98],
    ].map(([x, y]) => ball(x, y, 9, 9, ICE)),
    rod('M0,-20V-228', 7, darkWood),
    solid(
      'M-140,-130C-130,-244 130,-244 140,-130q-35,-24 -70,0q-35,-24 -70,0q-35,-24 -70,0q-35,-24 -70,0Z',
      blue,
      'M0,-216Q-60,-190 -70,-130M0,-216V-130M0,-216Q60,-190 70,-130',
      spots(cloth[0], -94, -164, 8, -30, -172, 8, 32, -172, 8, 94, -164, 8),
    ),
    cloudBank(CLOUD),
  ),
  landmark(
    154,
    pair(prop(128, -40, weatherVane, 1.2)),
    solid(
      'M-74,-60V-180C-74,-236 74,-236 74,-180V-60Z',
      STORM,
      '',
      spots(STORM[1], -44, -170, 5, 44, -170, 5, -44, -120, 5, 44, -120, 5),
    ),
    flat('M10,-206L-24,-150H-2L-12,-104L26,-166H4Z', gold[0]),
    box(0, -26, 150, 44, stone),
    box(0, -62, 132, 24, blue),
    pair(box(86, -26, 36, 80, STORM) + disc(86, -104, 22, 18, EMBER.core)),
    cloudBank(STORM),
  ),
];
