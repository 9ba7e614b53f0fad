import { range } from './range.ts';

/** Maps outside the worlds. */
export const TOWN = 1000;
export const DEWDROP_DELL = 990;
export const WICKET_LANE = 991;
export const CHALK_FLOOR = 899;

/** The portal of the worlds in the town; the expedition posts of worlds 1 to 9 follow it. */
export const WORLD_PORTAL = 990;
/** The gate in the town that leads beyond world 0. */
export const SKY_GATE = 2400;
/** Leads home from the first map of a world. */
export const homePortal = (world: number) => 300 + world;
export const burrowDoor = (world: number) => 400 + world;
/** Worlds 1 to 9 have one; world 10 lies beyond all expeditions. */
export const expeditionPost = (world: number) => WORLD_PORTAL + world;

export interface FieldMap {
  id: number;
  world: number;
  /** Of ordinary foes and elites; bosses are two levels above. */
  level: number;
  /**
   * The portals in the order of their start points, which follow start point 0. The first one leads here before all
   * others do, but on the map where a world begins.
   */
  portals: readonly number[];
  /** A boss lives here. */
  isLair: boolean;
  hasBurrow: boolean;
}

/** The ten maps of world 0. */
const HEARTHWOLD: readonly (readonly [id: number, level: number, portals: readonly number[]])[] = [
  [0, 2, [homePortal(0), 0, 13]],
  [1, 4, [0, 1, 14]],
  [2, 6, [1, 13, 2]],
  [3, 8, [2, 3]],
  [4, 10, [3, 14, 12]],
  [10, 13, [12, 4, 15]],
  [11, 16, [4, 5, 20]],
  [12, 19, [5, 15, 6]],
  [13, 22, [6, 7]],
  [14, 25, [7, 20]],
];
/** Stumpjaw lives on the first, Gloomcap on the second. */
const HEARTHWOLD_LAIRS = [4, 14];

/** The four maps of a later world lie in a ring: two ways lead from the first to the last. */
function ring(world: number): FieldMap[] {
  const [left, leftUp, right, rightUp] = range(8 * world, 8 * world + 3);
  const portals = [
    [left, right, homePortal(world)],
    [left, leftUp],
    [right, rightUp],
    [leftUp, rightUp],
  ];
  return portals.map((list, place) => ({
    id: 200 + 10 * world + place,
    world,
    level: 27 + 6 * (world - 1) + 2 * place,
    portals: list,
    isLair: place === 3,
    hasBurrow: place === 1,
  }));
}

/** All maps of the worlds, in the order of the journey. */
export const FIELD_MAPS: readonly FieldMap[] = [
  ...HEARTHWOLD.map(([id, level, portals]) => ({
    id,
    world: 0,
    level,
    portals,
    isLair: HEARTHWOLD_LAIRS.includes(id),
    hasBurrow: id === 2,
  })),
  ...range(1, 10).flatMap(ring),
];

export const mapsOf = (world: number) => FIELD_MAPS.filter((map) => map.world === world);

/** The map of a world on which its last boss lives. */
export const lairOf = (world: number) => mapsOf(world).findLast(({ isLair }) => isLair)!;

/** The two ends of a portal: [map, start point, other map, start point]. */
export const endsOf = (portal: number) =>
  FIELD_MAPS.flatMap(({ id, portals }) => (portals.includes(portal) ? [id, 1 + portals.indexOf(portal)] : []));

/** The portals between the maps of a world. */
export const portalsOf = (world: number) =>
  [...new Set(mapsOf(world).flatMap(({ portals }) => portals))].filter((portal) => portal !== homePortal(world));

/** The power with which a team of the same level fights foes of this level. */
export function powerAt(level: number): number {
  const power = level <= 25 ? 330 * level : 10_000 * 1.26 ** ((level - 25) / 6);
  return 100 * Math.round(power / 100);
}

/** The world whose foes have about this level. */
export const worldAt = (level: number) => (level < 27 ? 0 : Math.min(10, 1 + Math.floor((level - 27) / 6)));
