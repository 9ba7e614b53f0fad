/*
 * Draws the furniture, scenery and goods for the rooms and yards of the town's houses, and offers
 * some of the pieces to other modules. Helpers return SVG strings in which later shapes cover
 * earlier ones; the exported table at the end wraps them, as repeating tiles or as single parts.
 * Single parts are drawn around an origin that is usually their foot or centre, while tiles start
 * at their top left corner. The balloons get their numbers from the order of a colour list, so
 * reordering it changes which colour a name stands for.
 */
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, frame, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { JELLY, MATTER, type Tones } from '../palette.ts';
import { bush, crystalOre, fruit, pine, rock, tree } from '../town/nature.ts';
import { candleFlame } from '../town/places.ts';
import { fence, mushroom } from '../town/things.ts';
import { cloud } from './islands.ts';

const { wood, darkWood, stone, steel, iron, gold, cloth, red, blue, purple, teal, leaves } = MATTER;

/**
 * Serves as both the background and the clip of a tile. Whatever crosses an edge is cut there, so
 * it has to be drawn at the opposite edge too: the pier has a seam at 0 and at 120, and each shows
 * one half.
 */
const box = (width: number, height: number): string => `M0,0H${width}V${height}H0Z`;

/** A picture that repeats seamlessly, on a background colour if it has one. */
export const tile = (width: number, height: number, background: string | null, svg: Svg): Picture =>
  frame(width, height, clipped(box(width, height), (background ? shape(box(width, height), background) : '') + svg));

/**
 * The points reach 10 from the centre before scaling, so a size of 1.4 makes a star 28 across.
 */
export const star = (x: number, y: number, size: number, colour: string): Svg =>
  at(x, y, shape('M0,-10L3,-3L10,0L3,3L0,10L-3,3L-10,0L-3,-3Z', colour), 0, size);

/**
 * The upper edge is at y = 0. Bottles therefore stand on it at the origin, while the tool rack
 * draws it last, over the upper ends of the cords that start at y = 10.
 */
const board = (halfWidth: number): Svg => matte(roundedBox(-halfWidth, 0, 2 * halfWidth, 16, 8), wood, { depth: 0.6 });

// --- the forge

export const toolRack = (): Svg =>
  cord('M-48,10V34', 7, red[0]) +
  matte('M-58,40H-38V96C-38,108 -48,116 -58,118Z', steel, { depth: 0.5, ink: 4.5 }) +
  matte(roundedBox(-65, 32, 34, 11, 5), gold, { depth: 0.4, ink: 4 }) +
  cord('M8,10V66', 7, darkWood[2]) +
  matte(roundedBox(-16, 62, 48, 30, 7), iron, { depth: 0.6, ink: 4.5 }) +
  cord('M48,64C34,24 86,24 72,64', 8, steel[0]) +
  line('M60,10V32', 4) +
  board(84);

/**
 * The middle lump has x = 0, which counts as false, so it sits 8 higher than the others. It is
 * also last in the list and lies in front of them. The bucket is drawn afterwards and hides the
 * lower part of the coal.
 */
export const coalBucket = (): Svg =>
  groundShadow(44, 11) +
  [-20, 20, 0].map((x) => matte(ovalPath(x, x ? -56 : -64, 17, 15), iron, { depth: 0.5, ink: 4.5 })).join('') +
  matte('M-38,-54H38L30,0C12,5 -12,5 -30,0Z', wood, { inside: line('M-40,-38H40M-36,-14H36', 6, iron[0]) });

// --- the magic workshop

const FLASKS = [
  'M-7,-52V-36C-30,-28 -28,0 0,0C28,0 30,-28 7,-36V-52Z',
  'M-7,-58V-38L-23,-6Q-24,0 -16,0H16Q24,0 23,-6L7,-38V-58Z',
  'M-14,-48V-8Q-14,0 0,0Q14,0 14,-8V-48Z',
] as const;

/**
 * Expects up to three brews, because flask shapes and cork heights exist for three places only.
 * The index sets the place, too: -58, 0 and 58. Each cork starts 10 above its flask and is 14
 * tall, so its last 4 sit behind the neck, which is drawn over it.
 */
export const potionShelf = (brews: readonly Tones[]): Svg =>
  brews
    .map((tones, index) =>
      at(
        (index - 1) * 58,
        0,
        matte(roundedBox(-9, [-62, -68, -58][index], 18, 14, 4), wood, { depth: 0.4, ink: 4 }) +
          jelly(FLASKS[index], tones, { depth: 0.5, ink: 4.5 }) +
          oval(-6, -20, 3, 6, '#fff', { opacity: 0.8 }),
      ),
    )
    .join('') + board(98);

/**
 * The crescent is a gold disc partly covered by a second disc in the colour of the night. Both
 * night colours must stay equal, or the covering disc shows. The stars come last so that it cannot
 * hide them.
 */
export const moonWindow = (): Svg =>
  matte(ovalPath(0, 0, 82, 82), wood, { depth: 1.2 }) +
  oval(0, 0, 66, 66, '#1E1A4A', { ink: 4.5 }) +
  oval(-6, -8, 34, 34, gold[2]) +
  oval(10, -18, 30, 30, '#1E1A4A') +
  star(28, -22, 0.9, '#fff') +
  star(34, 28, 0.6, '#fff') +
  star(-24, 44, 0.6, '#fff');

/**
 * The rim follows the belly because it covers the belly's straight upper edge at -124. The brew is
 * 80 wide to each side where the rim is 98, which leaves a ring of 18 visible at the sides.
 */
const cauldron = (): Svg =>
  groundShadow(104, 22) +
  [-58, 58].map((x) => matte(roundedBox(x - 13, -26, 26, 30, 9), iron, { depth: 0.5 })).join('') +
  matte('M-84,-124C-122,-60 -80,-6 0,-6C80,-6 122,-60 84,-124Z', iron, {
    depth: 1.6,
    inside: star(0, -56, 2.6, gold[0]) + star(-46, -66, 1.1, gold[0]) + star(46, -66, 1.1, gold[0]),
  }) +
  matte(ovalPath(0, -126, 98, 28), steel, { depth: 0.8 }) +
  jelly(ovalPath(0, -128, 80, 17), JELLY.teal, { depth: 0.4, ink: 4 }) +
  oval(-30, -130, 11, 5, JELLY.teal[2]) +
  oval(28, -126, 7, 4, JELLY.teal[2]);

/**
 * Each book is 26 tall and lifted by 26 for each one below it, so three of them end at -78. That
 * is where the candle's foot stands, at a fixed height: another book in the list would need the
 * candle and its flame moved up as well. The books also get 8 narrower with each step, from 100 to
 * 84.
 */
export const books = (): Svg =>
  groundShadow(60, 13) +
  [red, teal, purple]
    .map((tones, index) =>
      at(
        [0, 7, -4][index],
        -26 * index,
        matte(roundedBox(-50, -26, 100 - 8 * index, 26, 6), tones, { depth: 0.6, ink: 4.5 }) +
          shape(roundedBox(-34, -19, 78 - 8 * index, 12, 3), cloth[0]),
      ),
    )
    .join('') +
  matte(roundedBox(-18, -112, 20, 34, 5), cloth, { depth: 0.5, ink: 4.5 }) +
  candleFlame(-8, -114, 'lit', 0.9);

// --- the balloon dock

const envelope = (tones: Tones): Svg =>
  line('M-30,-124L-40,-40M30,-124L40,-40', 4) +
  matte(
    'M0,-226C46,-226 62,-198 58,-172C55,-150 36,-136 30,-122H-30C-36,-136 -55,-150 -58,-172C-62,-198 -46,-226 0,-226Z',
    tones,
    {
      depth: 1.2,
      inside: shape('M-8,-230C-30,-196 -24,-150 -11,-120H11C24,-150 30,-196 8,-230Z', cloth[0]),
    },
  ) +
  matte(roundedBox(-34, -128, 68, 12, 6), wood, { depth: 0.4, ink: 4.5 });

/**
 * The rim spans -47 to 47 and starts at -42. The ropes of the balloon's envelope end at -40 and
 * 40, at height -40, so the two separate pictures meet when they share an origin.
 */
const basket = (): Svg =>
  matte('M-42,-34H42L35,0C14,5 -14,5 -35,0Z', wood, {
    depth: 0.8,
    inside: line('M-42,-15H42M-20,-34V4M0,-34V4M20,-34V4', 3, wood[1]),
  }) + matte(roundedBox(-47, -42, 94, 13, 6), darkWood, { depth: 0.5, ink: 4.5 });

/**
 * Only the upper outline has arcs; closing the path draws the flat underside at y = 30.
 */
const CLOUD_PAD =
  'M-46,30A19,19 0 0 1 -46,-8A22,20 0 0 1 -12,-14A24,20 0 0 1 26,-12A20,18 0 0 1 50,-6A18,18 0 0 1 46,30Z';

// --- the training pond

const POND =
  'M-350,0C-362,-130 -250,-214 -60,-206C40,-202 90,-220 190,-208C320,-192 366,-100 352,10C372,150 260,240 0,240C-260,240 -372,150 -350,0Z';

/**
 * The same outline is filled four times, each time further down, and the clip removes what sticks
 * out below. At the upper shore this leaves 14 of bank, 12 of dark water and a bright line of 4
 * before the surface begins at 30. The outline's own line stays outside the clip, as it would
 * otherwise lose its outer half.
 */
const pond = (): Svg =>
  clipped(
    POND,
    shape(POND, '#B98558') +
      shape(POND, '#2B8FC6', { move: 'translate(0,14)' }) +
      shape(POND, '#C9F4FB', { move: 'translate(0,26)' }) +
      shape(POND, '#4FC4EA', { move: 'translate(0,30)' }) +
      [
        [0, -130],
        [-300, 10],
        [290, -30],
        [-10, 60],
        [30, 190],
        [300, 120],
      ]
        .map(([x, y]) => line(`M${x - 24},${y}q12,10 24,0q12,10 24,0`, 5, '#C9F4FB', 0.8))
        .join(''),
  ) + line(POND, 7, '#62A94C');

/**
 * The oval below is the pad's shade on the water, moved down by 10 so that it shows under the
 * front edge. The path runs in to 44,4 and back out, which cuts the notch.
 */
const lilyPad = (): Svg =>
  oval(0, 10, 116, 42, '#2B8FC6', { opacity: 0.55 }) +
  matte('M44,4L102,12C92,30 50,38 0,38C-60,38 -106,22 -106,0C-106,-22 -60,-38 0,-38C56,-38 100,-24 105,-6Z', leaves, {
    inside: line('M0,0L-74,-14M0,0L-62,22M0,0L10,28M0,0L52,-22M0,0L-14,-28', 3.5, leaves[1]),
  });

/**
 * The head starts at the stem's top and is 40 long, so only the stem changes with the height. Each
 * reed leans around its own foot, and the leaves drawn last hide all three feet.
 */
const reeds = (): Svg =>
  [
    [-20, 92, -10],
    [2, 122, 2],
    [22, 80, 14],
  ]
    .map(([x, height, lean]) =>
      at(
        x,
        0,
        cord(`M0,0V${-height}`, 4, leaves[0]) +
          matte(roundedBox(-8, -height, 16, 40, 8), darkWood, { depth: 0.4, ink: 4 }),
        lean,
      ),
    )
    .join('') + matte('M-34,4L-48,-48L-16,-12L0,-40L12,-10L50,-42L34,4Z', leaves, { depth: 0.6, ink: 4.5 });

/**
 * The petals turn around one shared base. The outer pairs come first, so the upright petal ends up
 * in front.
 */
const lotus = (): Svg =>
  matte(ovalPath(0, 0, 34, 12), leaves, { depth: 0.4, ink: 4 }) +
  [-52, 52, -24, 24, 0]
    .map((angle) =>
      at(0, -2, matte('M0,0C-14,-10 -10,-26 0,-34C10,-26 14,-10 0,0Z', MATTER.pink, { depth: 0.4, ink: 3.5 }), angle),
    )
    .join('');

// --- what lies in the yards of the pantry and the producers

/** Six things in a triangle. */
export const heap = (thing: Svg, step: number): Svg =>
  groundShadow(1.9 * step, 16) +
  [
    [-1, 0],
    [0, 0],
    [1, 0],
    [-0.5, 1],
    [0.5, 1],
    [0, 2],
  ]
    .map(([column, row]) => at(column * step, -step / 2 - row * step * 0.84, thing))
    .join('');

/**
 * The radius of 22 is half the heap's step of 44, so the logs of a row touch and the lowest row
 * rests on y = 0. Rows rise by 0.84 of a step, about 37, which lets them overlap slightly.
 */
const log = (): Svg =>
  matte(ovalPath(0, 0, 22, 22), darkWood, { depth: 0.4, ink: 4.5 }) +
  oval(0, 0, 15, 15, wood[2]) +
  line(ovalPath(0, 0, 7, 7), 3, wood[1]);

/**
 * It is centred on the origin because the heap places centres; at a step of 38, coins 40 wide
 * overlap by 2.
 */
export const coin = (): Svg => matte(ovalPath(0, 0, 20, 20), gold, { depth: 0.5, ink: 4.5 }) + star(0, 0, 1.1, gold[1]);

/**
 * The first five berries form the lower row, and the other four sit in the gaps 9 higher. The
 * group is enlarged by 1.9 as a whole, so these distances grow with it. The crate is drawn last
 * and hides the berries' lower parts.
 */
const berryCrate = (): Svg =>
  groundShadow(70, 16) +
  at(
    0,
    -62,
    [-24, -12, 0, 12, 24, -18, -6, 6, 18].map((x, index) => fruit(x, index < 5 ? 0 : -9, '#8658DE')).join(''),
    0,
    1.9,
  ) +
  matte(polygon(-60, -58, 60, -58, 54, 0, -54, 0), wood, { inside: line('M-60,-38H60M-58,-18H58', 4, wood[1]) });

/** The rooms and yards behind the screens of the town's houses. */
export const houseRoomPictures = (): Pictures =>
  below('texture/ui/house', {
    forge_floor: tile(240, 120, '#8B5A48', line('M20,30H90M130,74H210M10,100H50', 5, '#7A4B40')),
    chimney: tile(
      176,
      96,
      stone[0],
      line('M0,0H176M0,48H176M0,96H176M58,0V48M118,0V48M88,48V96', 4, stone[1]) + line('M2,-9V105M174,-9V105', 6),
    ),
    tool_rack: part(toolRack()),
    coal_bucket: part(coalBucket()),
    spark: part(star(0, 0, 1.4, gold[2])),

    magic_wall: tile(
      160,
      160,
      '#353A7E',
      shape('M80,0H160V160H80Z', '#3B418A') + star(40, 40, 1.1, '#5C63B5') + star(120, 120, 1.1, '#5C63B5'),
    ),
    potions_0: part(potionShelf([JELLY.coral, JELLY.honey, JELLY.sky])),
    potions_1: part(potionShelf([JELLY.violet, JELLY.leaf, JELLY.pink])),
    moon_window: part(moonWindow()),
    cauldron: part(cauldron()),
    bubble: part(oval(0, 0, 11, 11, JELLY.teal[2], { ink: 4 }) + oval(-3, -4, 3, 3, '#fff')),
    books: part(books()),
    rug: part(matte(ovalPath(0, 0, 250, 40), purple, { ink: 4.5, inside: line(ovalPath(0, 0, 226, 29), 4, gold[0]) })),

    sky: tile(64, 64, '#9BDCFB', ''),
    cloud: part(cloud),
    sun: part(oval(0, 0, 74, 74, '#FFF6C4', { opacity: 0.5 }) + oval(0, 0, 54, 54, gold[2])),
    hills: tile(
      720,
      170,
      null,
      shape(
        'M0,70C70,70 90,10 190,10C300,10 320,84 420,84C490,84 510,40 580,40C650,40 660,70 720,70V170H0Z',
        '#86CFC0',
      ) + shape('M0,110C90,110 130,140 230,132C330,124 400,92 500,100C600,108 640,110 720,110V170H0Z', '#6FC35A'),
    ),
    grass: tile(
      240,
      160,
      '#95D561',
      line('M40,50q2,-9 -2,-13M49,50q0,-12 1,-17M170,120q2,-9 -2,-13M179,120q0,-12 1,-17', 4, '#62A94C') +
        oval(140, 36, 9, 4, '#BDEB84') +
        oval(70, 126, 12, 5, '#BDEB84'),
    ),
    tree: part(tree()),
    pine: part(pine()),
    bush: part(bush()),
    fence: part(fence()),
    stones: part(rock(stone) + at(62, 6, mushroom(), 0, 0.9)),

    pier: tile(
      120,
      160,
      wood[0],
      shape('M60,0H120V160H60Z', '#D4975E') + line('M0,0V160M60,0V160M120,0V160', 5, wood[1]) + line('M-10,2H130', 6),
    ),
    cloud_pad: part(matte(CLOUD_PAD, ['#FFFFFF', '#CFE3F7', '#FFFFFF'], { depth: 0.9, ink: 4.5 })),
    basket: part(basket()),
    ...Object.fromEntries(
      [red, teal, purple, gold, blue].map((tones, index) => [`balloon_${index}`, part(envelope(tones))]),
    ),
    plus: part(
      jelly(ovalPath(0, 0, 36, 36), JELLY.honey, { depth: 0.6 }) +
        oval(-16, -20, 8, 4, '#fff', { move: 'rotate(-36 -16 -20)' }) +
        line('M-15,-1H15M0,-16V14', 9),
    ),

    pond: part(pond()),
    lily_pad: part(lilyPad()),
    reeds: part(reeds()),
    lotus: part(lotus()),

    goods_berries: part(berryCrate()),
    goods_wood: part(heap(log(), 44)),
    goods_crystal: part(crystalOre()),
    goods_coins: part(heap(coin(), 38)),
  });
