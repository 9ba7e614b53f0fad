import { jelly, matte } from '../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { BODY } from '../heroes/body.ts';
import { starPath } from '../landmarks/kit.ts';
import { EMBER, INK, JELLY, MATTER, type Tones, WORLD } from '../palette.ts';
import { emoji } from './emoji.ts';

const { gold, red, blue, purple, teal, cloth, crystal } = MATTER;

/** Puts a small picture on the lower right corner of another. */
export const badge = (picture: Svg, small: Svg, size = 0.5): Svg => picture + at(26, 24, small, 0, size);

const spark = (x: number, y: number, size: number, colour = '#FFF6C4'): Svg =>
  at(x, y, shape('M0,-12L3,-3L12,0L3,3L0,12L-3,3L-12,0L-3,-3Z', colour), 0, size);

/** A coin with a gloob's likeness. */
const minted = (tones: Tones): Svg =>
  jelly(ovalPath(0, 0, 41, 41), tones, { depth: 0.75 }) +
  at(0, 23, shape(BODY, tones[1]), 0, 0.55) +
  oval(-7, 5, 4.6, 6, tones[2]) +
  oval(9, 5, 4.6, 6, tones[2]);

export const coin = minted(gold);
export const glooCoin = minted(JELLY.teal);

const crystalPiece = (tones: Tones = crystal): Svg =>
  matte('M-18,38L-36,-4L-6,-44L30,-16L24,32L6,44Z', tones, {
    inside: line('M-36,-4L-2,3L30,-16M-2,3L6,44M-2,3L-6,-44', 3.4, '#fff', 0.7),
  });

export const coinSack: Svg =
  matte(
    'M-37,6C-40,-15 -21,-21 -13,-26C-24,-37 -21,-45 -13,-45C-5,-40 5,-40 13,-45C21,-45 24,-37 13,-26C21,-21 40,-15 37,6C37,32 26,40 0,40C-26,40 -37,32 -37,6Z',
    ['#D9A066', '#A8704A', '#F0C79A'],
    { depth: 0.9 },
  ) +
  line('M-16,-26Q0,-21 16,-26', 6, red[0]) +
  at(0, 12, coin, 0, 0.46);

const rune: Svg = matte('M-26,40L-34,8L-30,-22L-8,-42L18,-38L34,-14L32,20L18,42Z', ['#8D86C9', '#5D5596', '#C5C0F0'], {
  inside: line('M-4,-22V26M-4,-22L14,-8L-4,4L14,18', 6.5, '#9DF5D4'),
});

const whistle: Svg = at(
  0,
  2,
  line(ovalPath(34, -24, 10, 10), 5, red[0]) +
    matte('M-46,-24H12A30,30 0 1 1 -17,-2L-46,-4Z', gold, { inside: shape(roundedBox(-16, -26, 16, 12, 3), INK) }) +
    oval(12, 6, 12, 12, gold[1]),
  -15,
);

/** A splinter of another world's flame. */
const shard = (tones: Tones): Svg =>
  matte('M-14,44L-34,14L-24,-28L6,-46L30,-26L34,14L12,44Z', tones, {
    inside: line('M-24,-28L-4,-14L30,-26M-4,-14L-10,-6M-34,14L-18,10M34,14L18,10', 3.4, '#fff', 0.7),
  }) + shape('M1,-12C15,6 16,16 9,25C4,31 -6,31 -11,24C-16,14 -4,4 1,-12Z', EMBER.core, { ink: 3.8 });

const glow = (tones: Tones): Svg =>
  jelly('M-17,18C-36,4 -36,-42 0,-44C36,-42 36,4 17,18Z', tones, {
    inside: oval(-16, -20, 5, 9, '#fff', { opacity: 0.9, move: 'rotate(24 -16 -20)' }),
  }) +
  line('M-8,14L-10,-6L0,2L10,-6L8,14', 4, '#fff', 0.9) +
  matte('M-16,18H16L12,38C6,44 -6,44 -12,38Z', MATTER.steel, {
    depth: 0.5,
    inside: line('M-16,27H16', 3.4, MATTER.steel[1]),
  });

/** A burrow map, folded, with what waits at its end. */
const burrowMap = (paper: Tones, prize: Svg): Svg =>
  badge(
    matte('M-40,-32L-14,-40L14,-32L40,-40V30L14,38L-14,30L-40,38Z', paper, {
      depth: 0.9,
      inside:
        shape('M-14,-42V40L14,40V-42Z', paper[1], { opacity: 0.35 }) +
        line('M-28,16C-22,0 -8,10 -2,-4C4,-18 14,-10 20,-20', 4, red[0]) +
        line('M-32,10l8,8M-24,10l-8,8', 4.5, red[1]),
    }),
    prize,
    0.52,
  );

const giftBox = (paper: Tones, ribbon: string): Svg =>
  line('M0,-22C-26,-48 -34,-20 0,-22C34,-20 26,-48 0,-22', 14) +
  line('M0,-22C-26,-48 -34,-20 0,-22C34,-20 26,-48 0,-22', 6.5, ribbon) +
  matte(roundedBox(-34, -6, 68, 46, 8), paper, { inside: shape('M-8,-10H8V44H-8Z', ribbon) }) +
  matte(roundedBox(-40, -22, 80, 20, 7), paper, { depth: 0.6, inside: shape('M-8,-26H8V0H-8Z', ribbon) });

/** A pass, as a card with an emblem. */
const card = (tones: Tones, emblem: Svg): Svg =>
  at(
    0,
    0,
    matte(roundedBox(-30, -40, 60, 80, 10), tones, { inside: line(roundedBox(-22, -32, 44, 64, 6), 3, tones[2]) }) +
      at(0, 0, emblem, 0, 0.46),
    8,
  );

const ticketIn = (tones: Tones, emblem: Svg): Svg =>
  at(
    0,
    0,
    matte('M-42,-22H42V-8A8,8 0 0 0 42,8V22H-42V8A8,8 0 0 0 -42,-8Z', tones, {
      inside: line('M20,-18V18', 3.4, tones[1]),
    }) + at(-12, 0, emblem, 0, 0.36),
    -12,
  );

const lanternGlow: Svg = emoji('red-paper-lantern');
const heart: Svg = emoji('red-heart');
const deepPaper: Tones = ['#A98FE0', '#6F55AE', '#D5C6F7'];

/** Items, by the names of their icons. */
export const itemIcons = (): Record<string, Svg> => ({
  coin,
  diamond: emoji('gem-stone'),
  experience: emoji('glowing-star'),
  pub_token: emoji('ticket'),
  rosedrop: emoji('rose'),
  pass_star: emoji('sports-medal'),
  notice_pin: emoji('pushpin'),
  gloo_coin: glooCoin,
  old_token: emoji('admission-tickets'),
  berries: emoji('blueberries'),
  wood: emoji('wood'),
  crystal: crystalPiece(),
  ember_stone: emoji('fire'),
  feather_stone: emoji('feather'),
  dream_stone: emoji('cloud') + spark(-8, 0, 1, '#B98FFF') + spark(12, 6, 0.7, '#B98FFF'),
  lucky_clover: emoji('four-leaf-clover'),
  smiths_seal: matte(starPath(0, 0, 43, 36, 12), red) + at(0, 0, emoji('hammer'), 0, 0.62),
  scrap: emoji('nut-and-bolt'),
  thread: emoji('thread'),
  star_metal: emoji('comet'),
  moon_dust: emoji('new-moon-face'),
  amber: crystalPiece(gold),
  old_rune: rune,
  thunder_jar: emoji('high-voltage'),
  wind_kite: emoji('kite'),
  soup_pot: emoji('pot-of-food'),
  vault_key: emoji('old-key'),
  watch_whistle: whistle,
  deep_lamp: emoji('diya-lamp'),
  boss_horn: emoji('postal-horn'),
  echo: emoji('spiral-shell'),
  deep_pearl: emoji('oyster'),
  echo_ticket: ticketIn(teal, emoji('spiral-shell')),
  lantern_light: lanternGlow,
  season_pass: card(gold, emoji('sports-medal')),
  lantern_pass: card(red, lanternGlow),
  grand_lantern_pass: card(purple, lanternGlow),
  fund_mark: card(teal, emoji('chart-increasing')),
  ...Object.fromEntries(
    WORLD.slice(1).flatMap((tones, world) => [
      [`shard_${world + 1}`, shard(tones)],
      [`glow_${world + 1}`, glow(tones)],
    ]),
  ),
  polish: emoji('soap'),
  fine_polish: emoji('bubbles'),
  pin: emoji('safety-pin'),
  blessing: emoji('prayer-beads'),
  horn_token: emoji('trophy'),
  silver_bell: emoji('bellhop-bell'),
  cheers: emoji('cup-with-straw'),
  balloon_ticket: ticketIn(blue, emoji('balloon')),
  firecracker: emoji('firecracker'),
  blossom: emoji('cherry-blossom'),
  party_balloon: emoji('balloon'),
  rice_cake: emoji('rice-ball'),
  any_gear: emoji('dagger'),
  any_leaf: emoji('herb'),
  any_blossom: emoji('hibiscus'),
  any_fruit: emoji('peach'),
  any_relic_gear: emoji('compass'),
  any_map: emoji('world-map'),
  coin_sack: coinSack,
  berry_basket: badge(emoji('basket'), emoji('blueberries'), 0.5),
  tinkers_box: emoji('toolbox'),
  friend_box_1: giftBox(blue, '#FFEB9C'),
  friend_box_2: giftBox(purple, '#FFB9DD'),
  friend_box_3: giftBox(gold, '#E5544F'),
  picnic_basket: badge(emoji('basket'), emoji('teapot'), 0.5),
  map_coins: burrowMap(cloth, coin),
  map_gear: burrowMap(cloth, emoji('dagger')),
  map_glitter: burrowMap(cloth, crystalPiece()),
  map_friends: burrowMap(cloth, heart),
  deep_map_coins: burrowMap(deepPaper, coin),
  deep_map_gear: burrowMap(deepPaper, emoji('dagger')),
  deep_map_glitter: burrowMap(deepPaper, crystalPiece()),
  deep_map_friends: burrowMap(deepPaper, heart),
});
