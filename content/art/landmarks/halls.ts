// The worlds that share the layouts of Emberden: a doorstep, a street, stairs and a lair behind a moat.
import { flame } from '../draw/materials.ts';
import { at, line, oval, ovalPath, type Svg } from '../draw/svg.ts';
import { giantFlower, kilnPot, mirrorStand, moonLamp, PETAL, reeds, WILLOW } from '../ground/growth.ts';
import { blossom, logPile, twinkle } from '../ground/props.ts';
import { EMBER, JELLY, MATTER, type Tones } from '../palette.ts';
import {
  arch,
  ball,
  box,
  disc,
  flat,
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
  starPath,
  steam,
  steps,
} from './kit.ts';

const { wood, darkWood, stone, gold, copper, iron, red, cloth, purple, pink, leaves, pine, blue, teal, steel } = MATTER;
const BRICK: Tones = ['#C9604E', '#93403F', '#EE9070'];
const POND = '#4AB8E8';

const fire = (x: number, y: number, size: number): Svg =>
  prop(x, y, flame(-20 * size, 0, size) + flame(20 * size, 0, size) + flame(0, 0, size * 1.6));

const waterLily = (x: number, y: number, size: number): Svg =>
  prop(
    x,
    y,
    [-70, 70, -36, 36, 0]
      .map((angle) =>
        at(0, 0, solid(`M0,0Q${-size * 0.55},${-size / 2} 0,${-size}Q${size * 0.55},${-size / 2} 0,0Z`, pink), angle),
      )
      .join(''),
    1.6,
  );

export const emberden = (): Svg[] => [
  landmark(
    154,
    box(0, -8, 150, 220, BRICK, 'M-80,-200H80M-80,-172H80M-30,-228V-200M24,-200V-172'),
    box(
      0,
      -8,
      260,
      136,
      BRICK,
      'M-130,-110H130M-130,-76H130M-130,-42H130M-96,-110V-76M96,-110V-76M-104,-42V-8M104,-42V-8',
    ),
    box(0, -140, 290, 20, darkWood),
    arch(0, -10, 124, 110),
    fire(0, -24, 1.9),
    box(0, 6, 296, 18, stone),
    prop(-108, -160, kilnPot(teal, 0.8)),
    prop(108, -160, kilnPot(gold, 0.7)),
  ),
  landmark(
    154,
    box(0, 0, 60, 34, darkWood),
    ball(0, -36, 104, 18, wood),
    rod('M-36,-186C-100,-196 -96,-140 -64,-130M36,-186C100,-196 96,-140 64,-130', 9, copper),
    solid(
      'M-40,-40C-96,-100 -76,-156 -30,-170L-40,-204H40L30,-170C76,-156 96,-100 40,-40Q0,-30 -40,-40Z',
      copper,
      '',
      line('M-80,-112Q0,-92 80,-112', 26, teal[0]) +
        line('M-72,-104l16,-12l18,16l18,-14l20,16l20,-16l18,14l18,-16l16,12', 3.4, cloth[0]),
    ),
    disc(0, -204, 40, 9, EMBER.hollow),
    prop(-126, 0, kilnPot(blue, 1.3)),
    prop(126, 0, kilnPot(gold, 1.1)),
  ),
  landmark(
    154,
    fire(0, -20, 1.6),
    pair(box(92, 2, 44, 52, BRICK, 'M60,-24h60')),
    rod('M-62,-150C-62,-236 62,-236 62,-150', 9, darkWood),
    solid('M76,-76Q136,-84 146,-156L122,-160Q114,-122 80,-118Z', iron),
    solid(
      'M-100,-50C-116,-190 116,-190 100,-50Q0,-34 -100,-50Z',
      iron,
      'M-100,-76Q0,-58 100,-76',
      gleam('M-74,-100q6,-26 30,-36'),
    ),
    ball(0, -152, 42, 11, copper),
    ball(0, -168, 11, 10, gold),
    steam(138, -176),
    prop(-132, 2, logPile, 0.8),
  ),
  landmark(
    156,
    pair(box(84, -100, 38, 110, iron) + box(84, -204, 50, 14, iron) + steam(84, -230)),
    solid(
      'M-150,0C-156,-250 156,-250 150,0Q0,14 -150,0Z',
      BRICK,
      'M-150,-40H150M-150,-80H150M-130,-120H130M-100,-156H100M-110,-80V-40M110,-80V-40M-84,-120V-80M84,-120V-80M-40,-156V-120M40,-156V-120M0,-190V-156',
    ),
    arch(0, 5, 140, 128, stone[0]),
    arch(0, 5, 108, 110),
    fire(0, -10, 1.9),
    pair(disc(108, -56, 12, 12, EMBER.glow)),
  ),
];

export const mirrormere = (): Svg[] => [
  landmark(
    154,
    pair(rod('M128,0V-70', 9, darkWood)),
    box(0, -8, 220, 116, steel, 'M-110,-94H110M-110,-64H110M-110,-36H110'),
    solid(
      'M-150,-110Q-60,-130 0,-214Q60,-130 150,-110Q0,-92 -150,-110Z',
      teal,
      'M0,-210L-70,-104M0,-210V-100M0,-210L70,-104',
    ),
    arch(0, -8, 72, 84, POND),
    line('M-24,-30q12,-8 24,0t24,0', 3, '#fff'),
    pair(litWindow(74, -62, 14)),
    box(0, 6, 296, 16, wood),
    waterLily(0, -206, 34),
  ),
  landmark(
    154,
    ball(0, -22, 146, 28, stone),
    disc(0, -26, 128, 19, POND),
    pair(
      solid('M62,-50L34,-22L66,-30L96,-20Z', gold) +
        solid(
          'M62,-40C130,-90 110,-190 30,-176C20,-130 76,-100 62,-40Z',
          JELLY.coral,
          'M70,-130q10,10 22,0M72,-100q10,10 22,0',
        ) +
        disc(56, -160, 6, 6, '#fff') +
        line('M26,-176Q6,-170 4,-36', 5, '#D9F3FF'),
    ),
  ),
  landmark(
    154,
    disc(0, -16, 148, 22, POND),
    ...[
      [-100, -50],
      [100, -76],
      [-48, -104],
      [44, -142],
    ].map(
      ([x, y]) =>
        rod(`M${x / 2},-14Q${x},-24 ${x},${y}`, 6, pine) +
        ball(x, y, 52, 14, leaves, `M${x},${y}l46,-8M${x},${y}l-30,8`),
    ),
    waterLily(44, -146, 74),
    waterLily(-100, -54, 32),
    prop(128, 0, reeds(WILLOW, purple)),
  ),
  landmark(
    154,
    pair(box(120, 2, 18, 44, gold) + prop(104, -54, mirrorStand, 1.3)),
    ball(0, -150, 76, 98, gold),
    solid(ovalPath(0, -150, 60, 82), ICE, '', gleam('M-34,-140L16,-204M-18,-116L34,-184')),
    box(0, -24, 292, 36, teal, 'M-50,-60V-24M50,-60V-24'),
    spots(gold[0], -96, -42, 6, 0, -42, 6, 96, -42, 6),
    waterLily(0, -238, 30),
  ),
];

export const nightpetal = (): Svg[] => [
  landmark(
    154,
    arch(0, -4, 190, 196, '#27458F'),
    flat('M14,-158A36,36 0 1 0 38,-100A30,30 0 0 1 14,-158Z', LIGHT),
    twinkle(-50, -70, 1),
    twinkle(52, -56, 0.8),
    rod('M-102,0V-100C-102,-236 102,-236 102,-100V0', 16, stone),
    pair(
      puff(96, -140, 30, purple) +
        puff(112, -12, 36, purple) +
        prop(96, -142, blossom(0, 0, pink[2], 2)) +
        prop(140, 0, moonLamp),
    ),
    puff(0, -204, 36, purple),
    prop(0, -206, blossom(0, 0, LIGHT, 2.4)),
  ),
  landmark(
    150,
    steps(280, stone),
    oval(0, -130, 130, 100, LIGHT, { opacity: 0.25 }),
    line('M36,-130V-84', 2.6),
    ball(36, -80, 5, 6, gold),
    solid('M-50,-28Q-8,-40 -8,-70V-140H8V-70Q8,-40 50,-28Z', gold),
    solid('M-46,-224H46L92,-124Q0,-104 -92,-124Z', JELLY.honey, 'M-22,-224L-44,-116M22,-224L44,-116'),
    ...[
      [-112, -180, -20],
      [116, -150, 24],
      [-92, -70, 10],
    ].map(([x, y, angle]) =>
      at(x, y, pair(solid('M0,0C20,-34 40,-6 18,4C28,20 8,22 0,6Z', cloth)) + rod('M0,-6V10', 3, darkWood), angle),
    ),
  ),
  landmark(
    154,
    prop(-80, -40, giantFlower(red, 1.35)),
    prop(76, -40, giantFlower(PETAL, 1.2)),
    prop(0, -50, giantFlower(red, 1.8)),
    solid('M-140,-56H140L124,0Q0,12 -124,0Z', copper),
    box(0, -46, 296, 20, copper),
    solid(starPath(0, -20, 16, 7), gold),
  ),
  landmark(
    156,
    pair(box(130, -20, 18, 170, darkWood) + ball(130, -196, 15, 15, gold)),
    solid('M-122,-80V-160Q0,-236 122,-160V-80Z', wood),
    prop(0, -170, blossom(0, 0, red[0], 3)),
    box(0, -14, 264, 96, cloth),
    pair(at(56, -100, box(0, 0, 96, 44, cloth), 7)),
    solid(
      'M-136,-72Q-70,-104 -10,-76Q30,-50 70,-92Q110,-70 138,-84L146,-6Q70,12 20,-8Q-70,14 -142,-8Z',
      pink,
      'M-70,-90L-80,0M0,-70L-10,0M70,-88L80,0M-140,-40Q0,-26 140,-44',
      spots(LIGHT, -106, -56, 6, -40, -18, 6, 36, -50, 6, 110, -22, 6),
    ),
  ),
];
