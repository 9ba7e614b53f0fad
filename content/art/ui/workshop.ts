import { cord, flame, groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, centred, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, polygon, repeated, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { body, face, hand } from '../heroes/body.ts';
import { glooCoin } from '../icons/items.ts';
import { INK, INTERFACE, JELLY, MATTER, type Tones } from '../palette.ts';
import { star } from './houses.ts';
import { anvil } from './rooms.ts';
import { crate, hallPictures } from './workshopHalls.ts';

const { wood, darkWood, stone, copper, steel, gold, purple, iron, cloth, red, blue, teal } = MATTER;

// --- work places; their origin is on the floor, and the product hangs 104 above it

/** What a work place is made of, grade by grade. */
const GRADES: readonly Tones[] = [wood, stone, copper, teal, gold];

const plinth = (tones: Tones, grade: number): Svg =>
  groundShadow(66, 14) +
  matte(roundedBox(-52, -24, 104, 27, 8), tones, { depth: 0.7 }) +
  repeated(grade, (index) => star(20 * index - 10 * (grade - 1), -11, 0.85, '#fff'));

const pennant = (tones: Tones): Svg =>
  cord('M46,-20V-128', 4, darkWood[2]) + matte('M48,-128L84,-114L48,-100Z', tones, { depth: 0.4, ink: 4 });

const smithsAnvil = (): Svg => at(-6, -22, anvil(), 0, 1.05);

const easel = (tones: Tones): Svg =>
  cord('M-30,-24L-8,-158M30,-24L8,-158', 6, wood[2]) +
  matte(roundedBox(-46, -150, 92, 94, 6), cloth, { depth: 0.6 }) +
  matte(roundedBox(-52, -60, 104, 13, 6), tones, { depth: 0.4, ink: 4.5 }) +
  [JELLY.coral, JELLY.sky].map((paint, index) => oval(22 + 16 * index, -63, 6, 5, paint[0], { ink: 3 })).join('');

const cauldron = (tones: Tones): Svg =>
  matte('M-38,-62C-54,-36 -32,-20 0,-20C32,-20 54,-36 38,-62Z', iron, { depth: 0.8 }) +
  matte(ovalPath(0, -63, 45, 13), tones, { depth: 0.5, ink: 4.5 }) +
  jelly(ovalPath(0, -64, 34, 7), JELLY.leaf, { depth: 0.4, ink: 3.5 }) +
  flame(-14, -22, 0.5) +
  flame(12, -22, 0.62);

const TOOLS: readonly ((tones: Tones) => Svg)[] = [smithsAnvil, easel, cauldron];

const workPlace = (workshop: number, grade: number): Svg =>
  (grade >= 2 ? at(workshop === 1 ? 10 : 0, 0, pennant([red, blue, purple][grade - 2])) : '') +
  plinth(GRADES[grade], grade) +
  TOOLS[workshop](GRADES[grade]);

const padlock: Svg =
  cord('M-12,-14V-24C-12,-40 12,-40 12,-24V-14', 6, steel[0]) +
  matte(roundedBox(-22, -16, 44, 36, 9), gold, { depth: 0.5, ink: 4.5 }) +
  oval(0, -2, 4.5, 4.5, INK) +
  line('M0,0V9', 4.5);

/** A work place under its dust sheet. */
const covered = (tones: Tones): Svg =>
  groundShadow(78, 16) +
  matte(
    'M-68,0C-58,-30 -60,-70 -44,-84C-30,-92 -20,-88 -10,-104C0,-118 26,-114 34,-96C40,-84 52,-84 56,-62C58,-40 60,-20 70,0Q56,10 44,1Q30,11 14,2Q0,11 -16,2Q-30,11 -42,1Q-56,9 -68,0Z',
    tones,
    { depth: 1.2, inside: line('M-40,-60Q-44,-30 -42,0M40,-64Q46,-30 44,0', 4, tones[1]) },
  ) +
  at(0, -48, padlock);

/** What closes off the next line. */
const barrier = (): Svg =>
  at(-222, -40, crate(), 0, 0.9) +
  at(-164, -46, crate(), 0, 0.6) +
  at(204, -42, crate(), 0, 0.8) +
  [-270, -130, 130, 270]
    .map(
      (x) => groundShadow(26, 7, x, 0) + matte(roundedBox(x - 9, -72, 18, 74, 7), darkWood, { depth: 0.4, ink: 4.5 }),
    )
    .join('') +
  matte(roundedBox(-296, -58, 592, 30, 10), cloth, {
    depth: 0.5,
    inside: Array.from({ length: 11 }, (_, index) =>
      at(56 * index - 300, 0, shape(polygon(16, -60, 44, -60, 28, -26, 0, -26), red[0])),
    ).join(''),
  });

// --- couriers

const postCap: Svg =
  matte('M-36,2C-40,-32 34,-34 36,0C14,8 -14,8 -36,2Z', blue, { depth: 0.7 }) +
  matte('M6,4C20,-6 44,-6 56,4C44,12 20,12 6,4Z', blue, { depth: 0.4, ink: 4.5 }) +
  oval(10, -13, 7, 7, gold[0], { ink: 3.5 });

/** Holds its load over its head, with both hands. */
const courier = (hop: number, squash: number): Svg =>
  groundShadow(28 - hop / 2, 8) +
  at(
    0,
    -hop,
    body(JELLY.honey) +
      at(6, -33, face(hop > 0 ? 'happy' : 'open')) +
      at(0, -62, postCap) +
      [-50, 54].map((x) => at(x, -52, hand(JELLY.honey))).join(''),
    hop / 2,
    [0.54 * squash, 0.54 / squash],
  );

/** Where the belts end. */
const chest = (): Svg =>
  matte(polygon(-62, -66, -52, -98, 52, -98, 62, -66), darkWood, { depth: 0.7 }) +
  [-40, 40, -20, 22, 0]
    .map((x, index) => jelly(ovalPath(x, -70 - 3 * index, 15, 15), JELLY.teal, { depth: 0.4, ink: 4 }))
    .join('') +
  matte(roundedBox(-68, -68, 136, 72, 10), wood, { inside: line('M-68,-44H68M-68,-20H68', 4, wood[1]) }) +
  [-72, 52].map((x) => matte(roundedBox(x, -72, 20, 78, 7), gold, { depth: 0.4, ink: 4.5 })).join('') +
  oval(0, -33, 26, 26, INK) +
  at(0, -33, glooCoin, 0, 0.56);

const BANG = 'M0,-44L12,-20L38,-30L28,-6L48,12L22,16L18,42L0,24L-20,40L-20,14L-48,8L-26,-8L-36,-32L-12,-20Z';
const POW =
  'M-34,-18C-46,-34 -20,-48 -8,-36C2,-52 28,-46 28,-30C46,-30 50,-8 36,2C46,18 24,32 10,22C0,36 -24,32 -24,18C-44,20 -50,-6 -34,-18Z';

const hitBubble = (path: string, colour: string): Svg =>
  at(0, 0, shape(path, colour, { ink: 8 }) + star(0, -3, 2.2, '#fff'), 0, 0.5);

/** The idle workshop: its halls, the places and their locks, and who carries the goods away. */
export function workshopPictures(): Pictures {
  const pictures: Pictures = {
    ...hallPictures(),
    bang: part(hitBubble(BANG, gold[0])),
    pow: part(hitBubble(POW, JELLY.coral[0])),
    spark: part(star(0, 0, 1.2, gold[2])),
    courier_0: part(courier(0, 1.06)),
    courier_1: part(courier(7, 0.96)),
    chest: part(chest()),
    barrier: part(barrier()),
    faster: centred(64, matte('M8,-28L-18,4H-2L-8,28L20,-8H3Z', gold, { depth: 0.4, ink: 4.5 })),
    tail: part(shape('M-26,-3L0,26L26,-3Z', INK) + shape('M-22,-7L0,18L22,-7Z', INTERFACE.frame)),
  };
  for (const [workshop, sheet] of [steel, cloth, purple].entries()) {
    for (const grade of GRADES.keys()) pictures[`place_${workshop}_${grade}`] = part(workPlace(workshop, grade));
    pictures[`lock_${workshop}`] = part(covered(sheet));
  }
  return below('texture/ui/workshop', pictures);
}
