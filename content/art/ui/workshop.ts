import { groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { bust } from '../heroes/pictures.ts';
import { JELLY, MATTER, type Tones } from '../palette.ts';
import { candleFlame } from '../town/places.ts';
import { anvil } from './rooms.ts';

const { wood, darkWood, stone, copper, steel, gold, purple, iron, cloth } = MATTER;

/** What a work place is made of, grade by grade. */
const GRADES: readonly Tones[] = [wood, stone, copper, steel, gold];

const table = (tones: Tones): Svg =>
  groundShadow(84, 20) +
  matte(polygon(-70, -40, -50, -40, -54, 0, -74, 0), darkWood, { depth: 0.6 }) +
  matte(polygon(70, -40, 50, -40, 54, 0, 74, 0), darkWood, { depth: 0.6 }) +
  matte(roundedBox(-84, -58, 168, 24, 9), tones, { depth: 0.9 }) +
  matte('M-60,-38H60V-16L48,-24L36,-14L24,-24L12,-14L0,-24L-12,-14L-24,-24L-36,-14L-48,-24L-60,-16Z', tones, {
    depth: 0.6,
    ink: 4.5,
  });

const easel: Svg =
  line('M-30,0L0,-92L30,0M0,-92V-20', 11) +
  line('M-30,0L0,-92L30,0M0,-92V-20', 4.5, wood[2]) +
  matte(roundedBox(-36, -86, 72, 56, 5), cloth, { depth: 0.8 }) +
  line('M-22,-46C-14,-74 0,-40 8,-62C14,-74 22,-66 24,-60', 5, JELLY.sky[1]) +
  oval(-16, -70, 6, 6, JELLY.coral[0], { ink: 3.5 });
const cauldron: Svg =
  matte('M-44,-52C-58,-20 -36,2 0,2C36,2 58,-20 44,-52Z', iron, { depth: 1 }) +
  matte(ovalPath(0, -54, 48, 14), ['#4AD3BD', '#2499A6', '#9DF5D4'], { depth: 0.6 }) +
  oval(-14, -58, 7, 6, '#9DF5D4', { ink: 3.5 }) +
  oval(12, -54, 5, 4, '#9DF5D4', { ink: 3.2 }) +
  oval(6, -76, 6, 6, '#9DF5D4', { ink: 3.5 });
const TOOLS: readonly Svg[] = [anvil(), easel, cauldron];

/** The places of the three workshops, what locks them, and who carries the goods away. */
export function workshopPictures(): Pictures {
  const pictures: Pictures = {
    bang: part(
      shape('M0,-44L12,-20L38,-30L28,-6L48,12L22,16L18,42L0,24L-20,40L-20,14L-48,8L-26,-8L-36,-32L-12,-20Z', gold[0], {
        ink: 5,
      }) + shape('M0,-22L6,-8L20,-12L14,0L24,8L10,9L8,20L0,11L-10,20L-10,7L-24,4L-12,-4L-18,-16L-6,-9Z', '#fff'),
    ),
    pow: part(
      shape(
        'M-34,-18C-46,-34 -20,-48 -8,-36C2,-52 28,-46 28,-30C46,-30 50,-8 36,2C46,18 24,32 10,22C0,36 -24,32 -24,18C-44,20 -50,-6 -34,-18Z',
        JELLY.coral[0],
        { ink: 5 },
      ) + shape('M0,-22L5,-7L20,-7L8,2L12,16L0,8L-12,16L-8,2L-20,-7L-5,-7Z', '#fff'),
    ),
    courier_0: part(
      groundShadow(34, 9) +
        at(0, 0, bust('pockets'), 0, [0.76, 0.7]) +
        at(30, -16, matte(roundedBox(-14, -12, 28, 24, 5), wood, { depth: 0.4, ink: 4.5 })),
    ),
    courier_1: part(
      groundShadow(30, 8) +
        at(0, -8, bust('pockets'), 4, [0.7, 0.78]) +
        at(30, -26, matte(roundedBox(-14, -12, 28, 24, 5), wood, { depth: 0.4, ink: 4.5 })),
    ),
    crate: part(
      groundShadow(70, 16) +
        matte('M-62,-66H62L54,0C20,6 -20,6 -54,0Z', wood, {
          depth: 1.1,
          inside: line('M-60,-44H60M-58,-20H58', 4, wood[1]),
        }) +
        matte(roundedBox(-70, -78, 140, 18, 7), wood, { depth: 0.7 }) +
        at(0, -34, jelly(ovalPath(0, 0, 17, 17), gold, { depth: 0.4, ink: 4.5 })),
    ),
    lane: part(line('M0,0H60', 14, '#D9B98A')),
  };
  for (const [workshop, tool] of TOOLS.entries()) {
    for (const [grade, tones] of GRADES.entries()) {
      const crown = grade === 4 ? candleFlame(-66, -62, 'lit', 0.7) + candleFlame(66, -62, 'lit', 0.7) : '';
      pictures[`place_${workshop}_${grade}`] = part(table(tones) + crown + at(0, -56, tool, 0, 0.86));
    }
    pictures[`lock_${workshop}`] = part(
      table(['#6E6296', '#4E4472', '#8F84B8']) +
        at(
          0,
          -56,
          matte(roundedBox(-30, -46, 60, 46, 9), purple, { depth: 0.8 }) +
            line('M-13,-46V-56C-13,-72 13,-72 13,-56V-46', 12) +
            line('M-13,-46V-56C-13,-72 13,-72 13,-56V-46', 5, steel[0]) +
            oval(0, -26, 5, 5, '#2B1D40') +
            line('M0,-24V-14', 5),
        ),
    );
  }
  return below('texture/ui/workshop', pictures);
}
