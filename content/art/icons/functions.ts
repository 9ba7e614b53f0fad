import { jelly, matte } from '../draw/materials.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { mask } from '../foes/face.ts';
import { bust } from '../heroes/pictures.ts';
import { EMBER, HUSK, INK, JELLY, MATTER, type Tones } from '../palette.ts';
import { chest, portal } from '../town/things.ts';
import { emoji } from './emoji.ts';
import { badge, coin, coinSack } from './items.ts';

const { gold, cloth } = MATTER;

const arrowUp: Svg = jelly('M0,-40L40,4H18V38H-18V4H-40Z', JELLY.leaf, { depth: 0.8, ink: 8 });
/** Marks what grows or grows faster. */
export const upwards = (picture: Svg): Svg => badge(picture, arrowUp, 0.5);

const plus: Svg = line('M-24,0H24M0,-24V24', 30) + line('M-24,0H24M0,-24V24', 15, '#7BE58B');
const head = (name: 'pip' | 'sprout' | 'wick' | 'marrow'): Svg => at(0, 40, bust(name), 0, 0.8);
const team: Svg = at(22, 2, head('sprout'), 0, 0.72) + at(-16, 10, head('pip'), 0, 0.86);
const foe = (tones: Tones): Svg =>
  matte('M-40,-28L-26,-20L-14,-38L0,-22L16,-38L26,-20L42,-28C48,8 28,38 0,42C-28,38 -46,8 -40,-28Z', tones, {
    depth: 0.9,
  }) + mask(2, 2, 66);
const horns: Svg = matte(
  'M-40,-8C-58,-20 -58,-42 -44,-54C-44,-38 -36,-30 -22,-26ZM42,-8C60,-20 60,-42 46,-54C46,-38 38,-30 24,-26Z',
  HUSK.bone,
);
const boss: Svg =
  matte('M-40,-26L-50,-54L-26,-40L0,-60L26,-40L52,-54L42,-26Z', gold, { depth: 0.6 }) +
  matte('M-44,-28H46C50,10 30,40 0,46C-30,40 -48,10 -44,-28Z', HUSK.bark, { depth: 0.9 }) +
  mask(2, -2, 70) +
  shape('M-20,22L-12,30L-4,22L4,30L12,22L20,30L24,20H-22Z', EMBER.glow, { ink: 3.4 });
const note: Svg =
  line('M-12,26V-30L28,-38V18', 18) +
  oval(-20, 28, 15, 12, INK) +
  oval(20, 20, 15, 12, INK) +
  line('M-12,26V-30L28,-38V18', 8, JELLY.violet[0]) +
  oval(-20, 28, 9.5, 7, JELLY.violet[0]) +
  oval(20, 20, 9.5, 7, JELLY.violet[0]);
const question: Svg = line('M-16,-16C-16,-40 18,-40 18,-16C18,0 0,0 0,16', 13) + oval(0, 34, 7.5, 7.5, INK);
/** Light, because it is pinned to dark panels as well as to buttons. */
const film: Svg =
  matte(roundedBox(-42, -32, 84, 64, 16), cloth, { depth: 0.6, ink: 7 }) +
  shape('M-12,-17L19,0L-12,17Z', JELLY.violet[1], { ink: 5 });
/** A piece of light that a hero is put together from. */
export const piece = (tones = JELLY.honey as readonly [string, string, string]): Svg =>
  jelly('M0,-42C22,-18 36,0 34,16C30,46 -30,46 -34,16C-36,0 -22,-18 0,-42Z', tones, {
    inside: oval(-15, 8, 6, 11, '#fff', { opacity: 0.85, move: 'rotate(20 -15 8)' }),
  }) + line('M14,-22L2,-6L16,6L6,20', 4.5, '#fff', 0.9);
const lampCard: Svg = matte(roundedBox(-32, -42, 64, 84, 10), gold, {
  inside: line(roundedBox(-24, -34, 48, 68, 6), 3, gold[2]),
});

/** Buttons of the game and what stands beside texts. */
export const functionIcons = (): Record<string, Svg> => ({
  // Functions
  map: emoji('world-map'),
  talents: emoji('open-book'),
  heroes: head('pip'),
  team,
  shop: emoji('shopping-bags'),
  tasks: emoji('scroll'),
  pass: emoji('admission-tickets'),
  camp: emoji('tent'),
  magic: emoji('alembic'),
  bounty: emoji('pushpin'),
  goal: emoji('triangular-flag'),
  gate: emoji('cyclone'),
  building: emoji('house'),
  lantern_gifts: emoji('red-paper-lantern'),
  expedition: emoji('compass'),
  charge: badge(emoji('gem-stone'), plus, 0.62),
  benefits: emoji('wrapped-gift'),
  discount: emoji('label'),
  festival: emoji('party-popper'),
  mail: emoji('envelope'),
  limit_pack: badge(emoji('wrapped-gift'), emoji('alarm-clock'), 0.55),
  ranking: emoji('trophy'),
  more: emoji('toolbox'),
  new_server: emoji('seedling'),
  // Buttons without a function of their own
  bag: emoji('backpack'),
  settings: emoji('gear'),
  statistics: emoji('bar-chart'),
  notice: emoji('newspaper'),
  invite: emoji('handshake'),
  community: emoji('speech-balloon'),
  service: emoji('headphone'),
  record: emoji('video-camera'),
  recording: badge(emoji('video-camera'), emoji('red-circle'), 0.55),
  first_purchase: badge(coinSack, emoji('gem-stone'), 0.55),
  second_discount: badge(emoji('label'), emoji('gem-stone'), 0.5),
  vip: emoji('crown'),
  sign_in: emoji('calendar'),
  fund: emoji('chart-increasing'),
  quiet_time: emoji('zzz'),
  ads: film,
  language: emoji('globe-with-meridians'),
  sound: emoji('speaker-high-volume'),
  music: note,
  effects: emoji('sparkles'),
  numbers: emoji('collision'),
  account: head('marrow'),
  code: emoji('ticket'),
  time: emoji('alarm-clock'),
  hourglass: emoji('hourglass-done'),
  search: emoji('magnifying-glass-tilted-left'),
  warning: emoji('warning'),
  chest: at(0, 44, chest()),
  forge: emoji('hammer'),
  recycle: emoji('recycling-symbol'),
  burrow: emoji('hole'),
  portal: at(0, 44, portal().svg, 0, 0.5),
  dispatch: emoji('balloon'),
  foe: foe(HUSK.ash),
  elite: horns + foe(HUSK.rust),
  boss,
  piece: piece(),
  lamp_card: lampCard + at(0, 0, emoji('diya-lamp'), 0, 0.5),
  wick_card: lampCard + at(0, 0, emoji('candle'), 0, 0.6),
  grand_lamp_card:
    matte(roundedBox(-32, -42, 64, 84, 10), MATTER.purple, {
      inside: line(roundedBox(-24, -34, 48, 68, 6), 3, MATTER.purple[2]),
    }) + at(0, 0, emoji('diya-lamp'), 0, 0.5),
  help: line(ovalPath(0, 0, 36, 36), 12) + oval(0, 0, 32, 32, cloth[0]) + at(0, 0, question, 0, 0.7),
  coins: at(-16, 14, coin, 0, 0.62) + at(18, 14, coin, 0, 0.62) + at(0, -12, coin, 0, 0.7),
});

/** Main tasks by their kind. Those that ask for elites have one of their own. */
export const taskIcons = (): Record<string, Svg> => {
  const all = functionIcons();
  return {
    10: all.foe,
    elites: all.elite,
    11: all.boss,
    20: all.burrow,
    30: emoji('cup-with-straw'),
    31: emoji('ticket'),
    32: upwards(all.heroes),
    33: emoji('axe'),
    34: all.chest,
    35: all.camp,
    36: emoji('basket'),
    37: emoji('hammer-and-wrench'),
    38: emoji('glowing-star'),
    39: all.talents,
    50: all.ads,
    51: emoji('outbox-tray'),
    52: emoji('video-camera'),
    53: all.charge,
    60: all.tasks,
    61: all.sign_in,
    62: all.piece,
    63: all.bounty,
    64: emoji('recycling-symbol'),
    65: all.forge,
    66: all.magic,
    67: all.shop,
  };
};
