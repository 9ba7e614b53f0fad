/*
 * Draws the small islands that stand for the maps of a world, along with the marks used on the
 * mini map. The first world has islands composed by hand under their map ids; maps without one get
 * an island built from their theme, with a landmark or a boss. All of them pass through one
 * function that supplies water, cliff and ground, so they share a shape and differ in theme and
 * contents. The result is keyed by map id.
 */
import { type FieldMap, mapsOf, TOWN } from '../../tables/kit/fieldMaps.ts';
import { groundShadow, jelly, matte } from '../draw/materials.ts';
import { below, frame, type Pictures, part } from '../draw/picture.ts';
import { at, clipped, line, oval, type Svg, shape } from '../draw/svg.ts';
import type { FoeName } from '../foeRigs.ts';
import { foeFigures } from '../foes/pictures.ts';
import { decorOf } from '../ground/decor.ts';
import { GROUND } from '../ground/themes.ts';
import { GROUND_THEMES, type GroundTheme } from '../ground/tiles.ts';
import { BOSSES } from '../icons/pictures.ts';
import { landmarkPictures } from '../landmarks/pictures.ts';
import { JELLY, MATTER } from '../palette.ts';
import { bush, crystalOre, pine, rock, tree } from '../town/nature.ts';
import { candleFlame, taproom } from '../town/places.ts';
import { burrow, fence, lantern, mushroom, portal } from '../town/things.ts';
import { greatWick } from '../town/wick.ts';
import { forge } from '../town/workshops.ts';

/**
 * Outline of the walkable surface, also used as its clip and its ink line. Its ends at -96,-6 and
 * 98,-8 are those of the cliff path below; move them together, or a gap opens between the two.
 */
const TOP = 'M-96,-6C-106,-40 -54,-58 -6,-56C50,-60 104,-42 98,-8C96,18 46,30 0,28C-50,30 -90,20 -96,-6Z';
const CLIFF = 'M-96,-6C-98,14 -92,26 -80,34C-50,52 50,52 82,34C94,26 100,12 98,-8Z';

/**
 * A finished string, not a function like most pieces here, since it takes no options; its origin
 * is near the middle.
 */
export const cloud: Svg = shape(
  'M-62,16A18,18 0 0 1 -50,-16A28,28 0 0 1 2,-26A22,22 0 0 1 40,-14A17,17 0 1 1 52,16Z',
  '#fff',
);

/**
 * The first field of the entry is used as a key into the foe figures. The cast silences the type
 * check, so that name has to exist there.
 */
const boss = (index: number, scale: number): Svg => at(0, 0, foeFigures()[BOSSES[index][0] as FoeName], 0, scale);

/** The boss whose defeat wins a world; the first world has a lesser one before it. */
export const bossFigure = (world: number, scale: number): Svg => boss(world + 1, scale);

/**
 * The ground extras are clipped to the surface, so ponds and streams cannot spill over the edge.
 * The things come after the ink line and unclipped, which lets trees and bosses rise above the
 * island.
 */
function island(theme: GroundTheme, things: Svg, ground: Svg = ''): Svg {
  const { grass, edge, soil, path, water } = GROUND[theme];
  return (
    oval(0, 14, 116, 50, water[1], { opacity: 0.45 }) +
    oval(0, 12, 108, 44, water[2], { opacity: 0.8 }) +
    matte(CLIFF, [soil, edge, soil], { depth: 0.6 }) +
    clipped(TOP, shape(TOP, grass[0]) + line('M-110,10C-50,-6 30,18 110,-6', 16, path[0]) + ground) +
    line(TOP, 5) +
    things
  );
}

/**
 * Copies follow the order of the places, so list the far ones, with the smaller y, first and the
 * nearer ones will overlap them.
 */
const put = (svg: Svg, ...places: (readonly [x: number, y: number, scale: number])[]): Svg =>
  places.map(([x, y, scale]) => at(x, y, svg, 0, scale)).join('');

/**
 * The inner oval sits 2 lower and is flatter, so the rim is wider at the back: at width 34 it
 * shows about 4.7 there and 0.7 in front.
 */
const pond = (x: number, y: number, width: number): Svg =>
  oval(x, y, width, width * 0.42, GROUND.hearthwold.water[1]) +
  oval(x, y + 2, width - 3, width * 0.34, GROUND.hearthwold.water[0]);

/**
 * The ink is thick because the candle is only placed reduced: 8 becomes 4.4 at a scale of 0.55.
 */
const candle = (): Svg =>
  groundShadow(26, 8) +
  matte('M-17,0V-84H17V0C8,6 -8,6 -17,0Z', MATTER.cloth, { ink: 8 }) +
  candleFlame(0, -88, 'lit', 1.3);

/** Each map of the first world shows what it is named after. */
// biome-ignore format: one row for each map.
function hearthwold(): Record<number, Svg> {
  // Leaving out the ground passes undefined, which makes the island use its empty default.
  const on = (things: Svg, ground?: Svg) => island('hearthwold', things, ground);
  return {
    [TOWN]: on(put(taproom().svg, [-62, -14, 0.2]) + put(forge().svg, [62, -14, 0.2]) + put(greatWick(5).svg, [0, -2, 0.36])),
    0: on(put(tree(), [-44, -24, 0.42]) + put(lantern().svg, [14, -14, 0.55]) + put(bush(), [58, -18, 0.4])),
    1: on(put(tree(), [48, -28, 0.38]) + put(bush(), [-56, -24, 0.34]), pond(-8, -28, 34) + pond(44, 12, 22) + pond(-44, 14, 16)),
    2: on(put(mushroom(), [34, -24, 1.1], [-14, -16, 0.8], [-52, -10, 0.55])),
    3: on(put(tree(), [0, -34, 0.4], [-50, -18, 0.42], [48, -16, 0.42]) + put(fence(), [0, 0, 0.4])),
    4: on(put(pine(), [-58, -22, 0.34], [60, -22, 0.34]) + at(0, -4, boss(0, 0.36))),
    10: on(put(pine(), [-20, -32, 0.44], [56, -20, 0.36]) + put(candle(), [20, -14, 0.55], [-52, -12, 0.42])),
    11: on(put(pine(), [-56, -22, 0.38]) + put(tree(), [58, -22, 0.34]) + put(fence(), [0, -2, 0.55], [0, 16, 0.55]), line('M10,-70C-24,-30 16,0 -6,40', 34, GROUND.hearthwold.water[0])),
    12: on(put(rock(), [-6, -26, 0.7], [-54, -12, 0.42]) + put(crystalOre(), [46, -8, 0.5])),
    13: on(put(bush(MATTER.pine, '#E5544F'), [0, -30, 0.6], [-52, -16, 0.5], [52, -14, 0.5]) + put(fence(), [0, 0, 0.4])),
    14: on(put(mushroom(MATTER.teal), [-62, -16, 0.55], [62, -16, 0.55]) + at(0, -4, bossFigure(0, 0.38))),
  };
}

/** The other worlds show each map's landmark, or the boss in its lair. */
function laterIsland({ id, world, isLair }: FieldMap): Svg {
  const theme = GROUND_THEMES[world];
  // These hide the imported functions of the same names; here they are the theme's finished
  // drawings and must not be called.
  const { tree, bush, rock } = decorOf(theme);
  if (isLair) return island(theme, put(rock, [-62, -14, 0.34], [64, -14, 0.3]) + at(0, -4, bossFigure(world, 0.38)));
  // Picks by position, so the order of the landmarks decides which map shows which one. An id of
  // 23 takes the fourth, and an entry must exist there.
  const landmark = Object.values(landmarkPictures(theme))[id % 10].svg;
  return island(theme, put(tree, [-66, -20, 0.32]) + put(landmark, [4, -6, 0.28]) + put(bush, [76, -8, 0.28]));
}

/**
 * The tip is the origin, so the pin points at exactly the spot where it is placed.
 */
const PIN = 'M0,0L-16,-18A35,35 0 1 1 16,-18Z';
const wave = (x: number, y: number): Svg => line(`M${x},${y}q9,-9 18,0q9,-9 18,0`, 4, '#fff', 0.3);

/** The islands of a world's mini map by their map's id. The first world has the town and the marks of all of them, too. */
export function islandPictures(world: number): Pictures {
  const islands = world === 0 ? hearthwold() : {};
  // Fills only the ids that have no island yet, so those composed by hand stay and nothing is
  // built for them in vain.
  for (const map of mapsOf(world)) islands[map.id] ??= laterIsland(map);
  const pictures = Object.fromEntries(Object.entries(islands).map(([id, svg]) => [id, part(svg)]));
  // The marks come with the first world alone, so they exist once however many worlds are drawn.
  return below('texture/ui/map', world === 0 ? { ...pictures, ...marks() } : pictures);
}

function marks(): Pictures {
  // Both gates use this one drawing; the closed one adds the dark layer on top, so they line up
  // when swapped.
  const gate = portal();
  return {
    portal_open: part(put(gate.svg, [0, 0, 0.34])),
    portal_closed: part(put(gate.svg + gate.dark, [0, 0, 0.34])),
    burrow: part(put(burrow().svg, [0, 0, 0.34])),
    pin: part(jelly(PIN, JELLY.honey, { depth: 0.6 })),
    cloud: part(cloud),
    waves: frame(200, 160, wave(20, 40) + wave(120, 120)),
  };
}
