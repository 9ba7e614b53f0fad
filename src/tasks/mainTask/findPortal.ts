import { mapsOf, WORLD_PORTAL } from '../../../content/tables/kit/fieldMaps.ts';
import { MAIN_MAP_ID } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { startOfWorld } from '../../record/world/regions.ts';

/** More than the longest way through a world, so that a closed portal is used only where there is no way round it. */
const CLOSED_PORTAL = 100;

/** The portals of a map, each with the map behind it. */
function waysFrom(mapId: number): (readonly [portal: number, map: number])[] {
  if (mapId === MAIN_MAP_ID) return [[WORLD_PORTAL, startOfWorld()]];
  const maps = mapsOf(GRecord.getWorld());
  const here = maps.find(({ id }) => id === mapId);
  return (here?.portals ?? []).map((portal) => {
    const behind = maps.find((map) => map !== here && map.portals.includes(portal));
    // The one that no other map has leads home.
    return [portal, behind?.id ?? MAIN_MAP_ID];
  });
}

const effortOf = (portal: number, map: number, from: number): number =>
  map === MAIN_MAP_ID || from === MAIN_MAP_ID || GRecord.isIaOpen(portal) ? 1 : CLOSED_PORTAL;

/** The first portal on the way on foot from one map to the nearest of others. */
export function findPortal(from: number, goals: readonly number[]): number | undefined {
  const visited = new Set<number>();
  const ways: { map: number; effort: number; first?: number }[] = [{ map: from, effort: 0 }];
  while (ways.length > 0) {
    const { map, effort, first } = ways.sort((one, other) => one.effort - other.effort).shift()!;
    if (goals.includes(map)) return first;
    if (visited.has(map)) continue;
    visited.add(map);
    for (const [portal, next] of waysFrom(map)) {
      ways.push({ map: next, effort: effort + effortOf(portal, next, map), first: first ?? portal });
    }
  }
  return undefined;
}
