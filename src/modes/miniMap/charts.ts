import { mapsOf, TOWN } from '../../../content/tables/kit/fieldMaps.ts';
import type { Point } from '../../engine/index.ts';

/** Where the islands of a world lie, from the middle of the chart's lower edge. */
interface Chart {
  height: number;
  /** The town, then the world's maps in their order. */
  places: readonly (readonly [x: number, y: number])[];
}

// biome-ignore format: one row for the town and for each region.
const FIRST_WORLD: Chart = {
  height: 1760,
  places: [
    [-180, 120],
    [110, 215], [-180, 420], [180, 470], [170, 720], [-165, 735],
    [30, 960], [-185, 1170], [185, 1200], [175, 1450], [-130, 1560],
  ],
};

// biome-ignore format: one row for the town and one for the ring of maps.
const LATER_WORLD: Chart = {
  height: 820,
  places: [
    [-190, 110],
    [70, 205], [-185, 425], [190, 440], [0, 660],
  ],
};

export interface Way {
  from: Point;
  to: Point;
  /** The portal between its ends; null for the way from the town, which is always open. */
  portal: number | null;
}

/** The islands of a world's mini map by their map's id, and the ways between them. */
export function chartOf(world: number): { height: number; islands: Map<number, Point>; ways: Way[] } {
  const { height, places } = world === 0 ? FIRST_WORLD : LATER_WORLD;
  const [town, ...points] = places.map(([x, y]) => ({ x, y }));
  const maps = mapsOf(world);
  if (maps.length !== points.length)
    throw new Error(`World ${world}: ${maps.length} maps, but ${points.length} islands`);
  const ways = maps.flatMap(({ portals }, index) =>
    portals.flatMap((portal) => {
      const other = maps.findLastIndex((map) => map.portals.includes(portal));
      return other > index ? { from: points[index], to: points[other], portal } : [];
    }),
  );
  return {
    height,
    islands: new Map([[TOWN, town], ...maps.map(({ id }, index) => [id, points[index]] as const)]),
    ways: [{ from: town, to: points[0], portal: null }, ...ways],
  };
}
