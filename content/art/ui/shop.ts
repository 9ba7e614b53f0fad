/*
 * Draws what the shops offer, from gifts and deals to diamond and coin packs, privilege cards and
 * the gloobs that sell them. A pack is put together in layers: an open lid at the back, then the
 * contents, then a container whose front hides their lower parts. Containers and contents share
 * one coordinate square of 140 around the origin, which is why any of them can be combined. In
 * shopPictures the finished drawings get their names, and some are used again, smaller, inside
 * larger pictures.
 */
import { groundShadow, matte } from '../draw/materials.ts';
import { below, centred, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { hand } from '../heroes/body.ts';
import { bust } from '../heroes/pictures.ts';
import { emoji } from '../icons/emoji.ts';
import { coin, coinSack, itemIcons } from '../icons/items.ts';
import { coinPack, diamondPack } from '../names.ts';
import { JELLY, MATTER, type Tones } from '../palette.ts';
import { GLOOBS, type GloobName } from '../rigs.ts';

const { wood, darkWood, gold, cloth, red, blue, purple, teal, pink, leaves, iron } = MATTER;

/**
 * Made once when the module loads, then shared by all the diamond packs.
 */
const gem = emoji('gem-stone');
const sparkle = (x: number, y: number, size = 1): Svg =>
  at(x, y, shape('M0,-12Q2,-2 12,0Q2,2 0,12Q-2,2 -12,0Q-2,-2 0,-12Z', '#FFFFFF'), 0, size);

// --- containers: each is drawn in front of what it holds, in a square of 140

const plate: Svg = matte('M-60,34H60C54,56 30,60 0,60C-30,60 -54,56 -60,34Z', cloth, { depth: 0.7 });

/**
 * The band is drawn from -60 to 60, wider than the bowl, so it meets both sides without a gap.
 */
const bowl = (tones: Tones): Svg =>
  matte('M-56,6H56C56,40 34,58 0,58C-34,58 -56,40 -56,6Z', tones, { inside: line('M-60,22H60', 7, tones[2]) });

const crate: Svg = matte(roundedBox(-54, 6, 108, 54, 7), wood, {
  inside: line('M-54,24H54M-54,42H54M-38,6V60M38,6V60', 3.5, wood[1]),
});

/**
 * The cloth rim comes last and hides the upper ends of the wickerwork.
 */
const basket: Svg =
  matte('M-54,12H54L44,54Q42,60 34,60H-34Q-42,60 -44,54Z', wood, {
    inside: line('M-30,12L-24,60M-10,12L-8,60M10,12L8,60M30,12L24,60M-54,38H54', 3.5, wood[1]),
  }) + matte(roundedBox(-60, 4, 120, 17, 8), cloth, { depth: 0.5, ink: 4.5 });

/**
 * The ribbon crosses box and lid at the same x, from -10 to 10, so it reads as one band. It is
 * longer than either part and leaves no bare strip at the edges.
 */
const giftBox = (tones: Tones): Svg =>
  matte(roundedBox(-48, 12, 96, 50, 7), tones, { inside: shape('M-10,0H10V70H-10Z', gold[0]) }) +
  matte(roundedBox(-55, 2, 110, 20, 7), tones, { depth: 0.5, inside: shape('M-10,0H10V30H-10Z', gold[2]) });

/**
 * Straps and top band are one path, so they share an outline. The lock is added afterwards and
 * sits on the band.
 */
const trunk = (tones: Tones): Svg =>
  matte(roundedBox(-58, 6, 116, 54, 9), tones, {
    inside: shape('M-46,0H-32V70H-46ZM32,0H46V70H32ZM-60,0H60V17H-60Z', gold[0], { ink: 3.5 }),
  }) + matte(roundedBox(-10, 12, 20, 24, 6), gold, { depth: 0.4, ink: 4 });

/**
 * The open lid shows its inside, so the darker tone stands in for the first and third ones. It has
 * to be drawn before the contents and the trunk: it reaches down to 10 while the trunk begins at
 * 6, which hides its lower edge.
 */
const lid = (tones: Tones): Svg => matte('M-56,10V-30C-56,-62 56,-62 56,-30V10Z', [tones[1], tones[1], tones[0]]);

/** One to three things that look out of a container. */
function holding(container: Svg, ...things: readonly Svg[]): Svg {
  // Takes at least one thing. A fourth and later ones are not drawn.
  const [first, second, third] = things;
  // A single thing gets the middle and more room, at 0.95 instead of about 0.7.
  if (!second) return at(0, -16, first, -6, 0.95) + container;
  const behind = third ? at(0, -32, third, 0, 0.72) : '';
  // The third thing stands in the middle at the back, the second leans right, the first leans left
  // in front of both. The container comes last, so things seem to be inside it.
  return behind + at(25, -14, second, 12, 0.7) + at(-24, -14, first, -12, 0.72) + container;
}

/** A pyramid of one thing, with so many in its lowest row. */
function heap(thing: Svg, base: number, size: number, floor = 4): Svg {
  // Distance between neighbours, in proportion to size. Rows are 0.62 of it apart, so they
  // overlap. For heap(coin, 3, 0.54, 22) the step is 33.5 and the rows lie at about -19.5, 1.2 and
  // 22.
  const step = 62 * size;
  let svg = '';
  // Goes from the single thing on top down to the row of base, so lower rows cover the feet of
  // upper ones. A base of 3 gives 1 + 2 + 3 = 6 things, and a base of 0 an empty drawing.
  for (let count = 1; count <= base; count++) {
    for (let place = 0; place < count; place++) {
      // Centres the row on 0: two things land at -0.5 and 0.5 steps, three at -1, 0 and 1.
      const x = (place - (count - 1) / 2) * step;
      // Neighbours tilt by 10 degrees in turn, starting to the left, so the pile looks less
      // regular.
      svg += at(x, floor - (base - count) * step * 0.62, thing, (place % 2 ? 1 : -1) * 10, size);
    }
  }
  return svg;
}

/** The picture of each gift and deal, by the key of its name. */
function packs(): Record<string, Svg> {
  const items = itemIcons();
  const map = items.any_map;
  // Busts stand on their origin while icons lie around it, so they are lowered by 36 to look out
  // at the right height. With the scaling in holding they end up at about 0.6.
  const friends = [bust('tilly', 'happy'), bust('heron', 'happy')].map((friend) => at(0, 36, friend, 0, 0.86));
  // The keys become picture names in shopPictures. Where heap is used instead of holding, the
  // container must be added after it. The last argument of heap fits the container: 22 or 14 for
  // the plate, whose top is at 34, and -4 for the bowl, whose rim is at 6.
  return {
    daily_gift_0: holding(basket, emoji('croissant'), items.berries, coin),
    daily_gift_1: holding(crate, items.wood, items.crystal, emoji('hammer')),
    daily_gift_2: holding(trunk(iron), items.scrap, items.star_metal, items.thread),
    daily_gift_3: holding(bowl(purple), items.amber, items.old_rune, emoji('magic-wand')),
    daily_gift_4: holding(giftBox(teal), items.rosedrop, items.pub_token, emoji('green-book')),
    daily_gift_5: holding(giftBox(red), items.silver_bell, map, emoji('balloon')),
    daily_deal_6: heap(coin, 3, 0.54, 22) + plate,
    daily_deal_7: heap(items.berries, 2, 0.7, -4) + bowl(cloth),
    daily_deal_8: holding(bowl(leaves), emoji('rose'), emoji('rose'), items.rosedrop),
    daily_deal_9: holding(crate, emoji('nut-and-bolt'), items.scrap),
    daily_deal_10: heap(items.pub_token, 2, 0.72, 14) + plate,
    weekly_gift_0: holding(basket, emoji('sandwich'), emoji('red-apple'), emoji('baguette-bread')),
    weekly_gift_1: holding(crate, map, emoji('compass'), emoji('scroll')),
    weekly_gift_2: holding(giftBox(blue), items.silver_bell, items.pub_token, emoji('crescent-moon')),
    weekly_gift_3: holding(bowl(teal), items.polish, items.fine_polish, emoji('sparkles')),
    weekly_gift_4: holding(giftBox(pink), ...friends),
    weekly_gift_5: lid(purple) + holding(trunk(purple), map, items.blessing),
  };
}

/**
 * The position in the list is the number of the pack, counted from 1 in shopPictures, so a new
 * entry in the middle renumbers those after it. The last pack shows 1 + 2 + 3 + 4 = 10 gems in the
 * trunk and two lying in front.
 */
const DIAMOND_PACKS: readonly Svg[] = [
  at(0, 6, gem, -8, 0.95) + sparkle(42, -30),
  heap(gem, 2, 0.72, 16) + plate,
  heap(gem, 3, 0.54, -2) + bowl(cloth),
  heap(gem, 3, 0.56, -2) + crate + sparkle(48, -40),
  lid(darkWood) + heap(gem, 3, 0.56, -2) + trunk(wood),
  lid(red) +
    heap(gem, 4, 0.46, 0) +
    trunk(red) +
    at(-52, 48, gem, -20, 0.36) +
    at(52, 50, gem, 16, 0.32) +
    sparkle(52, -52),
];

/**
 * Numbered by position as well, from 1.
 */
const COIN_PACKS: readonly Svg[] = [
  heap(coin, 2, 0.8, 24),
  at(0, 0, coinSack, 0, 1.35),
  lid(darkWood) + heap(coin, 3, 0.54, 0) + trunk(wood),
];

// --- privilege cards

/** A card of 150 x 200 with its light on it. */
const privilegeCard = (tones: Tones, emblem: Svg): Svg =>
  matte(roundedBox(-75, -100, 150, 200, 20), tones, {
    depth: 1.2,
    ink: 6,
    inside:
      oval(0, -8, 56, 56, tones[2], { opacity: 0.6 }) +
      line(roundedBox(-60, -85, 120, 170, 12), 4, gold[2]) +
      line('M-30,66H30', 6, gold[2]),
  }) +
  at(0, -8, emblem, 0, 1.15) +
  sparkle(-40, -62) +
  sparkle(42, 40, 0.7);

/**
 * The index ends up in the names card_0 to card_2. The bundle picture also picks cards by index
 * and puts the third one in front, slightly larger.
 */
const CARDS: readonly Svg[] = [
  privilegeCard(blue, emoji('diya-lamp')),
  privilegeCard(teal, emoji('candle')),
  privilegeCard(red, at(0, 14, emoji('diya-lamp'), 0, 0.9) + at(0, -44, emoji('crown'), 0, 0.5)),
];

// --- gloobs

/** A glad gloob behind what it sells. */
function keeper(name: GloobName, left: Svg, right: Svg): Svg {
  const paw = hand(JELLY[GLOOBS[name].jelly]);
  // The left paw comes before the bust and lies behind it, the right paw comes after and lies in
  // front.
  const figure = groundShadow(48) + at(-45, -48, paw) + bust(name, 'happy') + at(46, -44, paw);
  // The goods are whole pack pictures shrunk to 0.52, so a square of 140 takes up about 73. They
  // are added after the figure and are never hidden by it.
  return at(0, -6, figure, 0, 1.1) + at(-72, -28, left, -6, 0.52) + at(74, -28, right, 6, 0.52);
}

const pillow: Svg = matte(
  'M-84,-8C-96,-40 -60,-30 0,-32C60,-30 96,-40 84,-8C98,24 60,22 0,24C-60,22 -98,24 -84,-8Z',
  cloth,
);
/**
 * The pillow goes first so that the head rests on it. Used in three pictures at different sizes,
 * so a change here shows in the bundle, the ad_free picture and the night scene.
 */
const sleeper = (): Svg => pillow + at(-4, -8, bust('lullaby', 'blink'), -8) + at(70, -100, emoji('zzz'), 0, 0.6);

/**
 * Lies 3 inside the frame of 620 by 320. Half of the outline of 5 needs 2.5 of that, so it isn't
 * cut.
 */
const NIGHT = roundedBox(3, 3, 614, 314, 26);
/**
 * Each entry is x, y and size, handed to sparkle in that order.
 */
const STARS = [
  [60, 50, 1],
  [190, 36, 0.6],
  [130, 140, 0.7],
  [40, 180, 0.5],
  [500, 50, 0.6],
  [570, 100, 1.1],
  [520, 170, 0.7],
];

/**
 * The large ovals at the bottom have their centres below the lower edge, so only their upper
 * curves show, as soft hills. The clip cuts them along the rounded corners. The outline is drawn
 * outside the clip, which would otherwise take away its outer half.
 */
const quietNight = (): Svg =>
  clipped(
    NIGHT,
    shape(NIGHT, '#27306E') +
      oval(310, 190, 230, 190, '#323D88') +
      STARS.map(([x, y, size]) => sparkle(x, y, size)).join('') +
      oval(70, 330, 220, 110, '#4A4FA8') +
      oval(560, 336, 230, 120, '#4A4FA8') +
      oval(310, 360, 330, 116, '#6366C4') +
      at(310, 238, sleeper(), 0, 1.45) +
      at(520, 244, emoji('candle'), 0, 0.75) +
      at(104, 254, emoji('teacup-without-handle'), 0, 0.6),
  ) + line(NIGHT, 5);

/** A phone whose side bar shows the game. */
const sideBar = (): Svg =>
  matte(roundedBox(-84, -126, 168, 252, 24), iron) +
  shape(roundedBox(-70, -108, 140, 216, 12), blue[2]) +
  shape(roundedBox(-70, -108, 100, 216, 12), cloth[0], { ink: 4 }) +
  line('M-52,-84H10M-52,-62H-6M-52,62H10M-52,84H-10', 8, cloth[1]) +
  matte(roundedBox(-58, -40, 76, 76, 18), gold, { depth: 0.7 }) +
  at(-20, 28, bust('pip', 'happy'), 0, 0.54) +
  at(44, 48, emoji('backhand-index-pointing-up'), -40, 0.9);

/**
 * The second ribbon is the first with its x values negated. Both start at 10 to 14, above the
 * disc's lower edge at 40, so the disc drawn after them hides their upper ends.
 */
const rosette: Svg =
  matte(polygon(-34, 10, -44, 62, -22, 52, -8, 68, 0, 14), red, { depth: 0.5 }) +
  matte(polygon(34, 10, 44, 62, 22, 52, 8, 68, 0, 14), red, { depth: 0.5 }) +
  matte(ovalPath(0, -12, 52, 52), gold, { inside: oval(0, -12, 38, 38, cloth[0], { ink: 3.5 }) });

/** What the shops show: below "texture/ui/shop", and the icons that rows of `ShopResData` name. */
export function shopPictures(): Pictures {
  // Built once and used twice: the keepers hold some of these drawings, and the loop below gives
  // each one a picture of its own.
  const pack = packs();
  const pictures: Pictures = {
    bundle: part(
      at(-72, -6, CARDS[0], -18, 0.66) +
        at(72, -6, CARDS[1], 18, 0.66) +
        at(0, -22, CARDS[2], 0, 0.74) +
        at(0, 100, sleeper(), 0, 0.62),
    ),
    ad_free: centred(200, at(-2, 62, sleeper())),
    quiet_night: frame(620, 320, quietNight()),
    moon: part(at(0, 0, emoji('crescent-moon'), 0, 0.85)),
    side_bar: part(at(0, 0, sideBar(), -5)),
    rosette: centred(144, rosette),
    keeper_deals: part(at(0, 0, keeper('pockets', pack.daily_deal_6, pack.daily_deal_7), 0, 1.05)),
    keeper_daily: part(keeper('marrow', pack.daily_gift_0, pack.daily_gift_1)),
    keeper_weekly: part(keeper('tilly', pack.weekly_gift_2, pack.daily_gift_5)),
  };
  // A card of 150 by 200, turned by 7 degrees, needs about 173 by 217 and so fits the square of
  // 240.
  for (const [id, card] of CARDS.entries()) pictures[`card_${id}`] = centred(240, at(0, 0, card, -7));
  // Pack names go into the same record as the keys above, so a pack must not share a name with one
  // of them or it would replace it.
  for (const [name, svg] of Object.entries(pack)) pictures[name] = centred(140, svg);
  const icons: Pictures = {};
  // The index starts at 0 but packs are numbered from 1. The names come from the shared helpers,
  // so the drawings follow any change of the naming there.
  for (const [index, svg] of DIAMOND_PACKS.entries()) icons[diamondPack(index + 1)] = centred(140, svg);
  for (const [index, svg] of COIN_PACKS.entries()) icons[coinPack(index + 1)] = centred(140, svg);
  // The two groups get different paths, so a name in one can't replace the same name in the other.
  return { ...below('texture/ui/shop', pictures), ...below('texture/ui/icon_shop', icons) };
}
