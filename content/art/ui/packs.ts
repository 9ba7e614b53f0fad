/*
 * Draws the limited packs and the VIP packs from a few shared solids, mainly `block`, and returns
 * them as pictures keyed by name. Things are stacked upwards through negative y, and each drawing
 * is painted from back to front, so the order of the terms decides what hides what. `cake` and
 * `roses` take a step and grow with it, while the others are fixed. `numbered` turns the place in
 * a list into the end of the picture's name, so reordering a list changes which drawing a name
 * shows.
 */
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, dashes, line, oval, ovalPath, repeated, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { starPath } from '../landmarks/kit.ts';
import { INK, JELLY, MATTER, type Tones } from '../palette.ts';

// What the limited packs look like. Each is about 200 wide and stands on its origin.

const { wood, darkWood, gold, cloth, red, blue, teal, purple, pink, leaves, steel, copper } = MATTER;

/** A box that stands on `bottom`, around the middle. */
export const block = (
  width: number,
  height: number,
  bottom: number,
  tones: Tones,
  inside: Svg = '',
  radius = 12,
): Svg => matte(roundedBox(-width / 2, bottom - height, width, height, radius), tones, { depth: 1, inside });

/**
 * Four points with an inner radius of less than a third of the outer one make a thin glint rather
 * than a star.
 */
export const sparkle = (x: number, y: number, size = 1): Svg =>
  shape(starPath(x, y, 15 * size, 4.5 * size, 4), '#FFF6C4');

/**
 * The handle starts at the top edge and rises by 14. The straps sit at 0.3 of the width on both
 * sides of the middle, so they keep their place on a case of another size.
 */
const suitcase = (width: number, height: number, tones: Tones): Svg =>
  cord(`M-20,${-height}v-14h40v14`, 6, darkWood[0]) +
  block(
    width,
    height,
    0,
    tones,
    line(`M${-width * 0.3},0v${-height}M${width * 0.3},0v${-height}`, 13, darkWood[0]) +
      oval(0, -height / 2, 15, 11, cloth[0]),
  );

/**
 * Each piece stands on the one below: the red case is 84 high, so the teal one starts at -84. A
 * new height for one moves the offsets of all above it.
 */
const luggage = (): Svg =>
  groundShadow(112, 18) +
  suitcase(196, 84, red) +
  at(-6, -84, suitcase(146, 62, teal), -3) +
  at(8, -148, block(84, 44, 0, pink, line('M-42,-14H42', 9, cloth[0])) + block(96, 18, -38, pink, '', 8), 5);

const candle = (x: number, y: number): Svg =>
  at(
    x,
    y,
    shape(roundedBox(-6, -30, 12, 30, 4), JELLY.sky[2], { ink: 3.5 }) +
      shape('M0,-56C14,-42 9,-33 0,-33C-9,-33 -14,-42 0,-56Z', gold[0], { ink: 3 }),
  );

/**
 * `bottom` is the lower edge of the tier. The icing starts 2 above the cake's top, so that no cake
 * shows over it, and its drips end at 19 above `bottom`.
 */
function cakeTier(width: number, bottom: number, icing: Tones): Svg {
  // The number of drips is rounded first and the step then fitted to it, so the arcs end exactly
  // at the right side. A width of 190 gives 7 drips of about 27.1, and 158 gives 6 of about 26.3.
  const drips = Math.round(width / 28);
  const step = width / drips;
  const top = `M${-width / 2},${bottom - 56}v24${`a${step / 2},13 0 0 0 ${step},0`.repeat(drips)}v-24Z`;
  return block(width, 54, bottom, cloth, shape(top, icing[0]), 14);
}

/** A candle for every ten levels, and a tier for every twenty. */
function cake(step: number): Svg {
  // Steps 0 to 5 give 1, 1, 2, 2, 3 and 3 tiers.
  const tiers = Math.floor(step / 2) + 1;
  // Six colours, so `step` must stay within 0 to 5; beyond that there is no icing to read.
  const icing = [pink, teal, red, blue, gold, purple][step];
  const widthOf = (tier: number) => 190 - 32 * tier;
  // The candles are centred on the top tier and sink 2 into it. At step 5 the six of them reach
  // from -52.5 to 52.5, on a tier that is 126 wide; more candles or narrower tiers could run over
  // the edge.
  const candles = Array.from({ length: step + 1 }, (_, index) => candle((index - step / 2) * 21, -8 - 54 * tiers));
  return (
    groundShadow(120, 18) +
    matte(ovalPath(0, -8, 118, 16), steel, { depth: 0.6 }) +
    repeated(tiers, (tier) => cakeTier(widthOf(tier), -10 - 54 * tier, icing)) +
    candles.join('')
  );
}

/**
 * The handle is painted first because its ends lie at 34, inside the body's half width of 38,
 * which covers them.
 */
const mug = (tones: Tones): Svg =>
  cord('M34,-70C72,-74 72,-22 34,-26', 9, tones[1]) +
  block(76, 92, 0, tones, line('M-38,-22H38M-38,-62H38', 5, tones[1])) +
  matte(
    'M-44,-86C-56,-112 -26,-122 -16,-112C-8,-132 22,-128 24,-112C48,-120 56,-90 40,-84C30,-66 16,-70 12,-84Z',
    cloth,
    {
      depth: 0.6,
    },
  );

/**
 * The left mug has a negative x scale, which mirrors it so that its handle points outwards. The
 * middle one is larger, lower and last, so it stands in front.
 */
const round = (): Svg =>
  groundShadow(130, 18) +
  matte(ovalPath(0, -12, 132, 22), wood, { depth: 0.8 }) +
  at(-70, -18, mug(teal), 0, [-0.9, 0.9]) +
  at(70, -18, mug(red), 0, 0.9) +
  at(0, -6, mug(copper), 0, 1.15);

const rose = (x: number, y: number, tones: Tones): Svg =>
  cord(`M0,-70Q${x * 0.3},${y + 30} ${x},${y}`, 5, leaves[1], 3.5) +
  at(
    x,
    y,
    matte('M0,20Q-34,34 -38,10Q-14,2 0,20Q34,34 38,10Q14,2 0,20Z', leaves, { depth: 0.4, ink: 4 }) +
      jelly(ovalPath(0, 0, 27, 25), tones, {
        depth: 0.5,
        ink: 4.5,
        inside: line('M2,0a4,4 0 1 0 -6,3a10,10 0 1 0 -4,-14M14,8q-12,12 -28,0', 3.5, tones[1]),
      }),
  );

/** Each pot has one rose more than the last. */
function roses(step: number): Svg {
  // Steps 0 to 4 give 3 to 7 roses.
  const count = step + 3;
  const blooms = Array.from({ length: count }, (_, index) => {
    // Angles are in radians and lie evenly on both sides of straight up. More than five roses move
    // closer together: seven reach 1.14 to each side, where a spacing of 0.5 would give 1.5 and
    // lay the outer ones almost flat.
    const angle = (index - (count - 1) / 2) * (count > 5 ? 0.38 : 0.5);
    // Odd roses stand higher than even ones, so that neighbours overlap less. With three, the
    // middle one is at y -194 and the outer two are at about -147.
    const reach = index % 2 ? 128 : 92;
    return rose(reach * Math.sin(angle), -66 - reach * Math.cos(angle), index % 2 ? JELLY.coral : JELLY.pink);
  });
  const pot = [copper, blue, teal, purple, gold][step];
  return (
    groundShadow(76, 14) +
    blooms.join('') +
    matte('M-58,-70H58L44,0H-44Z', pot, { inside: dashes('M-50,-32H50', 5, pot[2], 9, 11) }) +
    block(134, 26, -62, pot, '', 9)
  );
}

const biscuit = (x: number, y: number): Svg =>
  matte(ovalPath(x, y, 30, 30), wood, { depth: 0.6, ink: 4.5 }) +
  line(`M${x - 11},${y - 10}h1M${x + 10},${y - 12}h1M${x + 2},${y + 4}h1`, 8, darkWood[1]);

/**
 * The biscuits are centred above the tin's edge at -88 and painted before it, so only their upper
 * parts look out. There is no shadow here, because `vipPackPictures` puts one under each of its
 * drawings.
 */
const biscuitTin = (): Svg =>
  at(22, -132, matte(ovalPath(0, 0, 74, 60), blue, { inside: oval(0, 0, 52, 40, blue[1]) }), 14) +
  biscuit(-46, -98) +
  biscuit(44, -96) +
  biscuit(0, -110) +
  block(
    170,
    88,
    0,
    blue,
    line('M-90,-76H90M-90,-10H90', 7, gold[0]) + shape('M0,-22C-44,-48 -16,-72 0,-54C16,-72 44,-48 0,-22Z', pink[0]),
  );

/**
 * The handles start at -60, which is 20 below the top of the drawer, and the drawer is painted
 * over them.
 */
const toolDrawer = (): Svg =>
  at(-40, -60, cord('M0,0V-90', 11, wood[0]) + block(70, 38, -84, steel, '', 8), -16) +
  at(46, -60, cord('M0,0V-76', 13, steel[0]) + cord('M-16,-112C-30,-70 30,-70 16,-112', 13, steel[0]), 18) +
  matte(starPath(4, -88, 34, 24, 8), gold, { depth: 0.6, ink: 4.5 }) +
  block(180, 80, 0, red, line('M-90,-58H90', 4, red[1])) +
  cord('M-26,-38v12h52v-12', 6, gold[0]);

const bee = (x: number, y: number): Svg =>
  oval(x - 3, y - 17, 10, 12, '#fff', { ink: 3.5 }) +
  matte(ovalPath(x, y, 19, 14), gold, {
    depth: 0.4,
    ink: 4,
    inside: line(`M${x - 8},${y - 14}v28M${x + 2},${y - 14}v28`, 5),
  });

/**
 * A ring is 38 high but the next starts only 32 further up, so they overlap by 6. The radius of 19
 * is half the height and makes the ends fully round.
 */
const beehive = (): Svg =>
  [150, 160, 138, 104, 56].map((width, ring) => block(width, 38, -32 * ring, gold, '', 19)).join('') +
  shape('M-22,-2V-26C-22,-56 22,-56 22,-26V-2Z', INK) +
  bee(-76, -150) +
  bee(80, -128);

const mirror = (): Svg =>
  cord('M0,-10V-50', 14, gold[0]) +
  block(100, 20, 0, gold, '', 10) +
  matte(starPath(0, -116, 80, 68, 14), gold) +
  jelly(ovalPath(0, -116, 54, 56), JELLY.sky, {
    ink: 4.5,
    inside: line('M-30,-116L0,-150M-22,-96L22,-144', 8, '#fff', 0.8),
  }) +
  sparkle(76, -176) +
  sparkle(-80, -60, 0.8);

/**
 * The pages begin 22 from the left, which leaves a spine, and run past the right side, so that
 * they reach the open edge at whatever width.
 */
const book = (width: number, tones: Tones): Svg =>
  block(width, 38, 0, tones, shape(roundedBox(22 - width / 2, -28, width, 18, 6), cloth[0]), 9);

/**
 * The offsets -38, -76 and -114 are multiples of the height in `book` and have to change with it.
 */
const study = (): Svg =>
  book(176, purple) +
  at(-8, -38, book(154, teal)) +
  at(6, -76, book(140, red), 2) +
  at(
    0,
    -114,
    cord('M-16,-28L44,-84', 3, steel[2]) +
      matte('M2,-44C4,-84 36,-100 60,-100C58,-72 36,-44 2,-44Z', cloth, { depth: 0.5, ink: 4.5 }),
  ) +
  at(-18, -114, block(50, 38, 0, blue));

/**
 * The three balls are centred 4 above the tips of the gold, so a tip that moves needs its ball
 * moved too.
 */
const crown = (): Svg =>
  matte('M-98,-62Q0,-84 98,-62Q80,-34 98,-4Q0,12 -98,-4Q-80,-34 -98,-62Z', purple, {
    inside: dashes('M-84,-30Q0,-14 84,-30', 4, gold[0], 9, 9),
  }) +
  matte('M-58,-56L-74,-150L-34,-112L0,-172L34,-112L74,-150L58,-56Q0,-42 -58,-56Z', gold, {
    inside: line('M-64,-74Q0,-60 64,-74', 4, gold[1]),
  }) +
  [
    [-74, -154],
    [0, -176],
    [74, -154],
  ]
    .map(([x, y]) => oval(x, y, 10, 10, cloth[0], { ink: 4 }))
    .join('') +
  jelly(ovalPath(0, -98, 15, 18), JELLY.teal, { depth: 0.4, ink: 4 });

const numbered = (name: string, drawings: readonly Svg[]): Pictures =>
  Object.fromEntries(drawings.map((svg, index) => [`${name}_${index}`, part(svg)]));

// `LimitChargeGift` names these pictures in `iconPath`.

/** The limited packs that open by themselves. */
export const packPictures = (): Pictures =>
  below('texture/ui/main/shop', {
    limit_luggage: part(luggage()),
    limit_round: part(round()),
    ...numbered('limit_cake', [0, 1, 2, 3, 4, 5].map(cake)),
    ...numbered('limit_roses', [0, 1, 2, 3, 4].map(roses)),
  });

/** The packs of the VIP shop. */
export const vipPackPictures = (): Pictures =>
  below(
    'texture/ui/main/shop',
    numbered(
      'limit_vip',
      [biscuitTin, toolDrawer, beehive, mirror, study, crown].map((draw) => groundShadow(96, 15) + draw()),
    ),
  );
