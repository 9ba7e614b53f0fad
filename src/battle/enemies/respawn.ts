// When each spawn slot of each map fills again. A stamp is 0 for a free slot, -1 while its enemy lives, and otherwise
// the second of server time from which it respawns.
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';

/** The tutorial is always played with all its enemies. */
const TUTORIAL_MAPS: readonly number[] = [990, 991];

const table = resetOnRestart({ stampsByMap: new Map<number, number[]>() });

export const getRefreshTime = (mapId: number, slot: number): number => table.stampsByMap.get(mapId)?.[slot] ?? 0;

/** Summoned enemies have no slot (-1) and leave no stamp. */
export function setRefreshTime(mapId: number, slot: number, stamp: number): void {
  if (slot < 0) return;
  const stamps = table.stampsByMap.get(mapId) ?? [];
  stamps[slot] = stamp;
  table.stampsByMap.set(mapId, stamps);
}

export function clearRefreshTime(mapId: number): void {
  table.stampsByMap.delete(mapId);
}

export function clearRefresh(): void {
  table.stampsByMap.clear();
}

/** Stores the maps on which an enemy is still to return, each as its id followed by its stamps. */
export function saveRefreshTime(): void {
  const now = ServerTool.secTimeStamp;
  const rows = [...table.stampsByMap]
    .filter(([mapId, stamps]) => !TUTORIAL_MAPS.includes(mapId) && stamps.some((stamp) => stamp > now))
    .map(([mapId, stamps]) => [mapId, ...stamps]);
  GRecord.setEnemyRefresh(rows);
  GRecord.saveLocalRecord();
}

export function loadRefreshTime(): void {
  table.stampsByMap = new Map(
    GRecord.getEnemyRefresh().map(([mapId, ...stamps]) => [mapId, stamps.map((stamp) => stamp ?? 0)]),
  );
}
