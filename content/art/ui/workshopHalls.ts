// The three halls of the idle workshop: smithy, studio and laboratory.
import { cord, flame, groundShadow, jelly, matte } from '../draw/materials.ts';
import { centred, frame, type Picture, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, dashes, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { bust } from '../heroes/pictures.ts';
import { INK, JELLY, MATTER, type Tones } from '../palette.ts';
import type { GloobName } from '../rigs.ts';
import { books, coalBucket, moonWindow, potionShelf, star, tile, toolRack } from './houses.ts';
import { hearth } from './rooms.ts';

const { wood, darkWood, copper, steel, gold, iron, cloth, red, blue, teal, leaves } = MATTER;

// --- what all halls have

export const crate = (): Svg =>
  groundShadow(50, 12) +
  matte(roundedBox(-40, -72, 80, 74, 7), wood, {
    inside: line(`${roundedBox(-28, -60, 56, 50, 2)}M-28,-60L28,-10M28,-60L-28,-10`, 4, wood[1]),
  });

const barrel = (): Svg =>
  groundShadow(38, 10) +
  matte('M-26,-66C-36,-44 -36,-20 -26,0C-10,6 10,6 26,0C36,-20 36,-44 26,-66Z', wood, {
    depth: 0.7,
    inside: line('M-36,-48Q0,-38 36,-48M-36,-18Q0,-8 36,-18', 6, iron[0]),
  }) +
  matte(ovalPath(0, -66, 26, 9), darkWood, { depth: 0.4, ink: 4.5 });

const rug = ([base, shade, light]: Tones): Picture =>
  frame(
    128,
    92,
    shape(roundedBox(0, 6, 128, 86, 34), shade) +
      shape(roundedBox(0, 0, 128, 86, 34), base) +
      line(roundedBox(11, 11, 106, 64, 24), 4, light),
    [48, 40, 48, 40],
  );

const bunting = (): Svg =>
  [red, gold, teal, cloth]
    .map((tones, index) =>
      at(
        30 + 60 * index,
        [15, 26, 26, 15][index],
        matte('M-22,0H22L0,44Z', tones, { depth: 0.4, ink: 4 }),
        [16, 6, -6, -16][index],
      ),
    )
    .join('') + line('M0,4Q120,50 240,4', 4.5);

const lantern = (): Svg =>
  oval(0, 108, 62, 62, '#FFE08A', { opacity: 0.2 }) +
  line('M0,0V70', 5) +
  jelly(roundedBox(-25, 80, 50, 58, 20), JELLY.honey, { depth: 0.5, ink: 4.5 }) +
  matte('M-30,86C-26,62 26,62 30,86Z', iron, { depth: 0.4, ink: 4.5 }) +
  matte(roundedBox(-20, 132, 40, 11, 5), iron, { depth: 0.4, ink: 4 });

/** One link of the belt, which runs to the right. */
const beltLink = (): Svg =>
  shape('M0,2H48V50H0Z', iron[1]) +
  shape('M0,2H48V36H0Z', iron[0]) +
  line('M18,11L28,19L18,27', 5, iron[2]) +
  line('M-9,2.5H57M-9,36H57M-9,49.5H57', 5) +
  oval(24, 43, 3, 3, steel[2]);

// --- the smithy

function cog(radius: number, teeth: number, tones: Tones): Svg {
  const corners = Array.from({ length: 4 * teeth }, (_, index) => {
    const angle = (2 * Math.PI * index) / (4 * teeth);
    const reach = index % 4 < 2 ? radius : radius - 16;
    return [reach * Math.cos(angle), reach * Math.sin(angle)].map((length) => Number(length.toFixed(1)));
  });
  return (
    shape(polygon(...corners.flat()), tones[0], { ink: 5 }) +
    dashes(ovalPath(0, 0, radius / 2, radius / 2), 9, tones[1], (Math.PI * radius) / 6, (Math.PI * radius) / 12) +
    oval(0, 0, 10, 10, tones[2], { ink: 4.5 })
  );
}

const ingots = (): Svg =>
  groundShadow(48, 11) +
  (
    [
      [-21, 0, steel],
      [21, 0, copper],
      [0, -20, gold],
    ] as const
  )
    .map(([x, y, tones]) => at(x, y, matte(polygon(-22, 0, -16, -21, 16, -21, 22, 0), tones, { depth: 0.4, ink: 4.5 })))
    .join('');

// --- the studio

const PANES = 'M-96,0V-110A96,84 0 0 1 96,-110V0Z';

const studioWindow = (): Svg =>
  matte('M-112,0V-110A112,100 0 0 1 112,-110V0Z', cloth, { depth: 0.8 }) +
  clipped(
    PANES,
    shape(PANES, '#9BDCFB') +
      oval(44, -128, 26, 26, gold[2]) +
      oval(-48, -108, 34, 13, '#fff') +
      oval(-54, -119, 18, 13, '#fff') +
      oval(60, 6, 110, 58, '#86CFC0') +
      oval(-60, 14, 110, 56, leaves[0]),
  ) +
  cord('M0,-190V0M-94,-84H94', 7, cloth[0], 3) +
  line(PANES, 4.5) +
  matte(roundedBox(-126, -6, 252, 20, 8), wood, { depth: 0.5 });

/** Hangs on a nail at its origin. */
const portrait = (name: GloobName, backdrop: string): Svg =>
  line('M-30,24L0,0L30,24', 4) +
  matte(roundedBox(-58, 20, 116, 124, 10), gold, { depth: 0.6 }) +
  clipped(roundedBox(-44, 34, 88, 96, 4), oval(0, 80, 80, 80, backdrop) + at(-2, 136, bust(name, 'happy'), 0, 0.74)) +
  line(roundedBox(-44, 34, 88, 96, 4), 4);

const pencil = (tones: Tones): Svg =>
  matte('M-10,0V-104H10V0Z', tones, { depth: 0.4, ink: 4.5 }) +
  shape('M-10,-104L0,-132L10,-104Z', cloth[1], { ink: 4.5 }) +
  shape('M-4,-121L0,-132L4,-121Z', INK);

const pencilJar = (): Svg =>
  groundShadow(52, 12) +
  [red, gold, teal]
    .map((tones, index) => at(14 * (index - 1), -14 * (index % 2) - 10, pencil(tones), 11 * (index - 1)))
    .join('') +
  matte('M-42,-72H42L36,0C14,6 -14,6 -36,0Z', blue, { inside: star(0, -34, 1.8, cloth[0]) });

const paintPot = (x: number, y: number, paint: Tones): Svg =>
  at(
    x,
    y,
    matte('M-21,-38H21V-2C10,4 -10,4 -21,-2Z', steel, {
      depth: 0.4,
      ink: 4.5,
      inside: shape('M-22,-40H22V-26Q14,-22 9,-27V-16Q3,-8 -2,-16V-27Q-12,-20 -22,-27Z', paint[0]),
    }) + oval(0, -38, 21, 7, paint[2], { ink: 4 }),
  );

const paintPots = (): Svg =>
  groundShadow(52, 12) + paintPot(-22, 0, JELLY.coral) + paintPot(22, 2, JELLY.sky) + paintPot(0, -38, JELLY.honey);

// --- the laboratory

const ROUND_FLASK = 'M-20,-206V-166C-96,-146 -92,-34 0,-34C92,-34 96,-146 20,-166V-206Z';
const CONE_FLASK = 'M-12,-96V-66L-42,-12Q-46,0 -32,0H32Q46,0 42,-12L12,-66V-96Z';

/** A glass that is filled up to a height. */
const flask = (path: string, level: number, brew: Tones): Svg =>
  clipped(
    path,
    shape(path, '#CFE9FA', { opacity: 0.75 }) +
      clipped(`M-100,${level}H100V0H-100Z`, jelly(path, brew, { depth: 0.8, ink: 0 })) +
      line(`M-100,${level}H100`, 5, brew[2]),
  ) + line(path, 5);

/** Distils one brew into another. */
const still = (): Svg =>
  groundShadow(130, 18, 30) +
  cord(
    'M-20,-206C-20,-262 60,-250 84,-212C130,-216 130,-186 96,-186C140,-180 136,-152 102,-156C124,-146 122,-120 120,-96',
    8,
    copper[0],
  ) +
  flame(-20, -6, 1) +
  cord('M-66,-60L-80,0M26,-60L40,0', 7, iron[0]) +
  at(-20, 0, flask(ROUND_FLASK, -124, JELLY.leaf) + oval(-38, -104, 7, 15, '#fff', { opacity: 0.8 })) +
  matte(roundedBox(-46, -216, 52, 18, 7), wood, { depth: 0.4, ink: 4.5 }) +
  at(120, 0, flask(CONE_FLASK, -44, JELLY.pink));

const crystals = (): Svg =>
  groundShadow(44, 11) +
  (
    [
      [-18, -24, JELLY.sky],
      [18, 26, JELLY.teal],
      [0, 0, JELLY.pink],
    ] as const
  )
    .map(([x, lean, tones]) =>
      at(
        x,
        0,
        jelly(polygon(-10, 0, -15, -40, 0, -58, 15, -40, 10, 0), tones, { depth: 0.4, ink: 4.5 }),
        lean,
        lean ? 0.8 : 1.1,
      ),
    )
    .join('');

/** Diamonds in two tones, seen from above at a slant. */
const flagstones = (base: string, joint: string, light: string): Picture =>
  tile(
    180,
    120,
    base,
    shape(polygon(0, 60, 90, 0, 180, 60, 90, 120), light) + line('M0,60L90,0L180,60L90,120Z', 3, joint),
  );

const bricks = (base: string, joint: string, light: string): Picture =>
  tile(
    200,
    104,
    base,
    line('M-9,0H209M-9,52H209M-9,104H209M50,0V52M150,52V104', 7, joint) + line('M64,14H130M20,66H80', 5, light),
  );

export const hallPictures = (): Pictures => ({
  floor_0: flagstones('#8B5A48', '#805143', '#94624D'),
  floor_1: tile(
    120,
    360,
    '#D3A066',
    shape('M60,0H120V360H60Z', '#CD985E') + line('M0,-9V369M60,-9V369M120,-9V369M0,90H60M60,270H120', 3, '#BE8853'),
  ),
  floor_2: flagstones('#5B5494', '#524B8A', '#635C9E'),
  wall_0: bricks('#6E4A66', '#57384F', '#7C5674'),
  wall_1: tile(
    120,
    120,
    '#4BA3A8',
    shape('M60,0H120V120H60Z', '#55B0B2') + star(30, 30, 0.9, '#7CCBC6') + star(90, 90, 0.9, '#7CCBC6'),
  ),
  wall_2: bricks('#353A7E', '#2B2E69', '#444B96'),
  rug_0: rug(['#B8504E', '#7E3743', '#E58A66']),
  rug_1: rug(['#5C8FE6', '#3D62B8', '#B4D6FF']),
  rug_2: rug(['#2F8F96', '#256277', '#7FDDC8']),
  stock_0: part(ingots()),
  stock_1: part(paintPots()),
  stock_2: part(crystals()),
  barrel: part(barrel()),
  skirting: tile(
    64,
    48,
    null,
    shape('M0,24H64V42H0Z', '#1B1330', { opacity: 0.26 }) +
      shape('M0,3H64V24H0Z', darkWood[0]) +
      line('M-9,8H73', 4, darkWood[2]) +
      line('M-9,3H73M-9,24H73', 5),
  ),
  beam: tile(160, 40, darkWood[0], line('M20,14H90M80,26H140', 4, darkWood[1]) + line('M-9,2H169M-9,38H169', 5)),
  bunting: tile(240, 80, null, bunting()),
  lantern: part(lantern()),
  belt: tile(48, 52, null, beltLink()),

  hearth: part(at(0, 0, hearth(), 0, 0.8)),
  flue: tile(
    96,
    128,
    null,
    shape('M8,0H88V128H8Z', iron[0]) +
      line('M22,-9V137', 8, iron[2]) +
      line('M78,-9V137', 14, iron[1]) +
      line('M8,-9V137M88,-9V137', 5) +
      matte(roundedBox(3, 52, 90, 20, 7), copper, { depth: 0.4, ink: 4.5 }),
  ),
  tool_rack: part(toolRack()),
  coal_bucket: part(coalBucket()),
  cog_copper: centred(152, cog(70, 11, copper)),
  cog_steel: centred(108, cog(50, 7, steel)),

  window: part(studioWindow()),
  portrait_0: part(portrait('pip', JELLY.sky[2])),
  portrait_1: part(portrait('sprout', JELLY.pink[2])),
  pencil_jar: part(pencilJar()),

  still: part(still()),
  bubble: part(oval(0, 0, 7, 7, JELLY.leaf[2]) + oval(-2, -2, 2, 2, '#fff')),
  potions: part(potionShelf([JELLY.coral, JELLY.honey, JELLY.sky])),
  moon_window: part(moonWindow()),
  books: part(books()),
});
