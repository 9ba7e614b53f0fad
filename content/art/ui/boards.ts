/*
 * Draws the props and backgrounds for the task board and the notice tree, and collects them under
 * one texture path. The board and the tree are taken from the town's own drawings and enlarged, so
 * a change there shows up here too. The dusk sky and hills are tiles, which have to match at their
 * edges.
 */
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { below, frame, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { MATTER } from '../palette.ts';
import { lamp, note } from '../town/house.ts';
import { noticeTree, taskBoard } from '../town/places.ts';

const { wood, darkWood, gold, cloth, red, teal, purple } = MATTER;

const letterBox = (): Svg =>
  groundShadow(40, 11) +
  cord('M0,0V-70', 10, darkWood[0]) +
  at(4, -128, note(0, -22, 40, 34, 10)) +
  matte('M-40,-66V-108C-40,-146 40,-146 40,-108V-66Z', red, { depth: 0.9 }) +
  line('M-20,-110H20', 8) +
  matte(roundedBox(-16, -96, 32, 20, 4), cloth, { depth: 0.4, ink: 4 });

/** A flag for each day of the week. */
const bunting = (): Svg =>
  line('M-400,0Q0,130 400,0', 5) +
  [red, gold, teal, purple, red, gold, teal]
    .map((tones, day) => {
      const x = (day - 3) * 100;
      // The height follows the string: its curve with control point 130 passes through 65 - 65 *
      // (x / 400) ** 2. At x 300 that gives about 28. Dividing by -22 approximates the string's
      // slope in degrees, -13.6 there. A change to the string's path needs both numbers changed.
      return at(x, 65 - 65 * (x / 400) ** 2, matte('M-30,0H30L0,62Z', tones, { depth: 0.6, ink: 4.5 }), -x / 22);
    })
    .join('');

const lampPost = (): Svg =>
  groundShadow(34, 9) + cord('M0,0V-170H-44', 9, wood[0]) + at(-44, -166, lamp(0, 0, 'lit'), 0, 1.4);

/**
 * Both ridges begin and end at the same height, 60 and 120, so the picture can be repeated
 * sideways without a step.
 */
const DUSK_HILLS =
  shape('M0,60C120,60 150,6 300,14C430,20 470,80 620,70C760,60 800,0 940,8C1060,14 1080,60 1200,60V200H0Z', '#6B4F9E') +
  shape('M0,120C160,120 220,84 380,92C540,100 620,140 800,124C940,110 1040,96 1200,120V200H0Z', '#45508F');

/**
 * Each star lies wholly inside the 240 by 240 tile, so none is cut at a seam.
 */
const starryTile = [
  [30, 40, 3],
  [150, 90, 2],
  [210, 20, 2.5],
  [80, 170, 2],
  [200, 200, 3],
]
  .map(([x, y, size]) => oval(x, y, size, size, '#FFF1D2', { opacity: 0.8 }))
  .join('');

/** The scenes behind the task board, by day, and the notice tree, at dusk. */
export const boardPictures = (): Pictures =>
  below('texture/ui/board', {
    task_board: part(at(0, 0, taskBoard().svg, 0, 1.1)),
    letter_box: part(letterBox()),
    bunting: part(bunting()),
    notice_tree: part(at(0, 0, noticeTree().svg, 0, 1.2)),
    lamp_post: part(lampPost()),
    dusk: frame(240, 240, shape('M-2,-2H242V242H-2Z', '#8A62B8') + starryTile),
    dusk_hills: frame(1200, 200, DUSK_HILLS),
    dusk_grass: frame(
      240,
      160,
      shape('M-2,-2H242V162H-2Z', '#3F8F7C') +
        line('M40,50q2,-9 -2,-13M49,50q0,-12 1,-17M170,120q2,-9 -2,-13M179,120q0,-12 1,-17', 4, '#277A74'),
    ),
    moon: part(oval(0, 0, 62, 62, '#FFF6C4', { opacity: 0.25 }) + oval(0, 0, 44, 44, gold[2])),
    firefly: part(oval(0, 0, 11, 11, gold[2], { opacity: 0.35 }) + oval(0, 0, 5, 5, '#FFF6C4')),
  });
