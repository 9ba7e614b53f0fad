// The landmarks of the challenges' arenas. The Deep and the street have one for each of their three stages.
import { at, oval, type Svg } from '../draw/svg.ts';
import {
  banner,
  brazier,
  clam,
  crystals,
  DARK_WINDOW,
  hoard,
  tallCandle,
  unlitLamp,
  vaultDoor,
} from '../ground/arenaProps.ts';
import { candle } from '../ground/props.ts';
import { HUSK, MATTER, type Tones } from '../palette.ts';
import { arch, ball, box, flat, landmark, pair, prop, rod, solid, starPath, steps } from './kit.ts';

const { gold, iron, stone, red, pink, purple, teal, blue, darkWood } = MATTER;

export const tower = (): Svg[] => [
  landmark(150, steps(280, stone), pair(prop(108, -12, tallCandle(110, pink))), prop(0, -30, candle(0, 0, 150, 190))),
];

export const vault = (): Svg[] => [
  landmark(160, steps(300, iron), prop(0, -128, vaultDoor(), 0.9), pair(prop(128, 4, hoard(9)))),
];

export const deep = (): Svg[] => [
  landmark(0, prop(0, -6, crystals(teal, 4)) + pair(prop(96, 0, crystals(purple, 1.8)))),
  landmark(0, prop(0, -6, crystals(pink, 3.6)) + pair(prop(104, 0, crystals(blue, 2)))),
  landmark(0, pair(prop(116, -6, crystals(teal, 2))), prop(0, 0, clam(), 1.25)),
];

export const ring = (): Svg[] => [
  landmark(
    160,
    pair(prop(96, -20, banner(red), 1.2)),
    steps(230, HUSK.ash),
    pair(rod('M44,-140C90,-146 84,-92 34,-92', 9, gold)),
    box(0, -26, 76, 18, darkWood),
    solid('M-10,-84V-56L-26,-44H26L10,-56V-84Z', gold),
    solid('M-52,-156H52C54,-56 -54,-56 -52,-156Z', gold),
    flat(starPath(0, -120, 20, 9), red[0]),
    pair(prop(142, 4, brazier())),
  ),
];

/** A house in which no light burns. */
const house = (x: number, width: number, height: number, walls: Tones, roof: Tones): Svg =>
  at(
    x,
    0,
    box(width / 4, -height - 16, 16, 40, HUSK.dusk) +
      box(0, 0, width, height, walls) +
      solid(`M${-width / 2 - 10},${6 - height}L0,${-height - 56}L${width / 2 + 10},${6 - height}Z`, roof) +
      arch(-width / 5, 0, 26, 44, DARK_WINDOW) +
      arch(width / 5, -height / 2 + 8, 22, 30, DARK_WINDOW),
  );

export const night = (): Svg[] => [
  landmark(150, house(-60, 110, 100, HUSK.ash, blue), house(56, 120, 80, HUSK.shell, HUSK.rust)),
  landmark(150, house(0, 150, 104, HUSK.cap, HUSK.rust), pair(prop(118, 6, unlitLamp))),
  landmark(
    160,
    pair(house(104, 90, 76, HUSK.ash, blue)),
    house(0, 120, 124, HUSK.shell, purple),
    ball(0, -140, 13, 13, HUSK.bone) + oval(5, -143, 9, 9, purple[0]),
  ),
];
