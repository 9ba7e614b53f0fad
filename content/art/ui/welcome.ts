import { cord, groundShadow, matte } from '../draw/materials.ts';
import { below, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, dashes, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { emoji } from '../icons/emoji.ts';
import { coin } from '../icons/items.ts';
import { INK, MATTER, type Tones } from '../palette.ts';
import { lamp } from '../town/house.ts';
import { tent } from '../town/things.ts';

const { wood, darkWood, gold, cloth, red, blue, teal, purple, pink, leaves, copper } = MATTER;

const STAR = 'M0,-24L7,-9L23,-7L11,4L14,20L0,12L-14,20L-11,4L-23,-7L-7,-9Z';
const HEART = 'M0,20C-34,-2 -20,-28 0,-12C20,-28 34,-2 0,20Z';

const goldStar = (): Svg => matte(STAR, gold, { depth: 0.5, ink: 4.5 });

const balloon = (x: number, y: number, tones: Tones, radius = 27): Svg =>
  matte(ovalPath(x, y, radius, radius * 1.08), tones, { depth: 0.7, ink: 4.5 }) +
  oval(x - radius * 0.35, y - radius * 0.4, 5, 7, '#FFFFFF', { opacity: 0.8 });

const BALLOON_TONES = [red, gold, teal, pink, blue];

/** A gate of balloons, with a star at its top. */
const arch = (): Svg =>
  groundShadow(50, 13, -190) +
  groundShadow(50, 13, 190) +
  Array.from({ length: 19 }, (_, index) => {
    const angle = (index / 18) * Math.PI;
    const [x, y] = [-190 * Math.cos(angle), -26 - 224 * Math.sin(angle)];
    return balloon(Math.round(x), Math.round(y), BALLOON_TONES[index % 5], index % 2 ? 25 : 31);
  }).join('') +
  at(0, -258, goldStar(), 0, 2.1);

const bow = (ribbon: Tones): Svg =>
  matte('M0,0C-16,-36 -50,-26 -36,-6C-28,3 -12,2 0,0Z', ribbon, { depth: 0.4, ink: 4.5 }) +
  matte('M0,0C16,-36 50,-26 36,-6C28,3 12,2 0,0Z', ribbon, { depth: 0.4, ink: 4.5 }) +
  oval(0, -3, 9, 8, ribbon[0], { ink: 4.5 });

const ribbonedBox = (width: number, top: number, height: number, paper: Tones, ribbon: Tones): Svg =>
  matte(roundedBox(-width / 2, top, width, height, 8), paper, {
    depth: 0.7,
    inside: shape(`M-10,${top}H10V${top + height}H-10Z`, ribbon[0], { ink: 4 }),
  });

/** A wrapped present that stands on its origin. */
export const present = (width: number, height: number, paper: Tones, ribbon: Tones): Svg =>
  ribbonedBox(width, -height, height, paper, ribbon) +
  at(0, -height - 14, bow(ribbon)) +
  ribbonedBox(width + 14, -height - 16, 24, paper, ribbon);

const presents = (): Svg =>
  groundShadow(140, 22) +
  at(4, -6, present(112, 150, purple, gold)) +
  at(-84, 4, present(92, 84, red, cloth)) +
  at(84, 8, present(100, 62, teal, pink));

const treasureMap = (): Svg =>
  matte('M-96,-72L-32,-62L32,-74L96,-62V72L32,62L-32,74L-96,62Z', cloth, {
    depth: 0.9,
    inside:
      shape('M-32,-80H32V80H-32Z', cloth[1], { opacity: 0.45 }) +
      shape('M-100,-80H-20C-24,-40 -60,-44 -66,-18C-72,0 -90,0 -100,4Z', '#8FD8F0') +
      shape('M28,52L48,14L60,34L70,22L88,52Z', leaves[0], { ink: 3.5 }) +
      dashes('M-66,42C-30,60 -4,36 -14,10C-22,-16 10,-6 34,-22', 6, darkWood[0], 1, 13),
  }) +
  cord('M44,-46L70,-20M70,-46L44,-20', 8, red[0], 3) +
  oval(-68, 42, 8, 8, gold[0], { ink: 4 });

const mapStand = (): Svg =>
  groundShadow(100, 16) +
  cord('M-64,0L-30,-236M64,0L30,-236', 11, wood[0]) +
  at(0, -142, treasureMap(), -3, 1.08) +
  matte(roundedBox(-112, -68, 224, 16, 7), darkWood, { depth: 0.5 });

const calendar = (): Svg =>
  matte(roundedBox(-92, -78, 184, 164, 18), cloth, {
    inside: shape('M-100,-90H100V-32H-100Z', red[0], { ink: 5 }),
  }) +
  cord('M-48,-94V-64M48,-94V-64', 10, gold[0]) +
  Array.from({ length: 7 }, (_, day) => {
    const [x, y] = [-63 + 41 * (day % 4), day < 4 ? 0 : 46];
    const tick = day < 3 ? line(`M${x - 8},${y}l6,7l11,-14`, 5, '#FFFFFF') : '';
    return shape(roundedBox(x - 16, y - 16, 32, 32, 9), day < 3 ? teal[0] : cloth[1]) + tick;
  }).join('') +
  at(62, 47, goldStar(), 10, 1.15);

const calendarPost = (): Svg =>
  groundShadow(60, 13) + cord('M0,0V-100', 16, wood[0]) + at(0, -146, calendar(), 3, 1.05);

const piggyBank = (): Svg =>
  at(-4, -178, coin, 0, 0.95) +
  cord('M-98,-92c-26,-4 -24,-30 -8,-24c12,6 -2,22 -20,14', 6, pink[0], 3.5) +
  matte(roundedBox(-66, -40, 38, 40, 10), pink, { depth: 0.6 }) +
  matte(roundedBox(24, -40, 38, 40, 10), pink, { depth: 0.6 }) +
  matte(ovalPath(0, -88, 104, 72), pink, { depth: 1.7, inside: at(-34, -78, shape(HEART, pink[2]), -10, 1.1) }) +
  matte('M32,-146L50,-182L74,-134Z', pink, { depth: 0.5 }) +
  matte(ovalPath(102, -80, 22, 27), pink, { depth: 0.5 }) +
  line('M97,-86v10M108,-86v10', 5) +
  oval(62, -106, 7, 9, INK) +
  oval(56, -76, 13, 8, pink[1], { opacity: 0.6 }) +
  line('M-28,-146Q-4,-152 18,-147', 9);

const envelope = (): Svg =>
  matte(roundedBox(-62, -42, 124, 84, 10), cloth, {
    depth: 0.8,
    inside: line('M-60,40L-14,0M60,40L14,0', 3.5, cloth[1]) + line('M-60,-40L0,12L60,-40', 4.5),
  }) + at(0, 8, matte(HEART, red, { depth: 0.4, ink: 4.5 }));

const teaTable = (): Svg =>
  groundShadow(110, 18) +
  cord('M-62,0V-50M62,0V-50', 12, darkWood[0]) +
  matte(
    'M-100,-72H100L108,-30Q90,-16 72,-30Q54,-16 36,-30Q18,-16 0,-30Q-18,-16 -36,-30Q-54,-16 -72,-30Q-90,-16 -108,-30Z',
    red,
    {
      inside: line('M-66,-76L-72,-20M-22,-76L-24,-20M22,-76L24,-20M66,-76L72,-20M-110,-52H110', 12, cloth[0], 0.65),
    },
  ) +
  at(-44, -102, emoji('teapot'), 0, 1.05) +
  at(46, -100, emoji('shortcake'), 0, 0.9);

const lampGarland = (): Svg =>
  line('M-400,0Q0,110 400,0', 5) +
  [-300, -180, -60, 60, 180, 300].map((x) => at(x, 55 - 55 * (x / 400) ** 2, lamp(0, 0, 'lit'), 0, 1.3)).join('');

/** What looks out of each gift, by its id, and the colour of its box. */
const GIFTS: readonly (readonly [string, Tones])[] = [
  ['cookie', teal],
  ['brick', gold],
  ['open-book', red],
  ['teddy-bear', blue],
  ['clinking-beer-mugs', purple],
  ['pie', leaves],
  ['hammer', copper],
  ['rose', blue],
  ['teapot', pink],
  ['crown', red],
];

const openGift = (name: string, paper: Tones): Svg =>
  at(0, -78, emoji(name), -8, 1.2) +
  ribbonedBox(88, -44, 44, paper, cloth) +
  ribbonedBox(102, -54, 20, paper, cloth) +
  at(-52, -92, goldStar(), -12, 0.42) +
  at(52, -108, goldStar(), 14, 0.32);

const emblem = (svg: Svg): Picture => ({ svg, fit: 132, anchor: 'middle' });

/** The pages of the new-server event, and the invitations. */
export const welcomePictures = (): Pictures =>
  below('texture/ui/welcome', {
    arch: part(arch()),
    presents: part(presents()),
    map_stand: part(mapStand()),
    tent: part(at(0, 0, tent(), 0, 1.3)),
    calendar_post: part(calendarPost()),
    piggy_bank: part(groundShadow(110, 18) + piggyBank()),
    lamp_garland: part(lampGarland()),
    envelope: part(envelope()),
    tea_table: part(teaTable()),
    entry_bounty: emblem(at(0, 0, treasureMap(), -8)),
    entry_gift: emblem(present(112, 88, red, gold)),
    entry_sign_in: emblem(at(0, 0, calendar(), 6)),
    entry_payback: emblem(piggyBank()),
    ...Object.fromEntries(GIFTS.map(([name, paper], id) => [`gift_${id}`, emblem(openGift(name, paper))])),
  });
