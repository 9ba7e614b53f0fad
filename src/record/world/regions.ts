// How far the regions of the exploration screen are explored. It is read from the state of maps, objects and kills.

import { DBManager } from '../../base/data/DBManager.ts';
import type { ExplorationEntryData, ExplorationMapData } from '../../base/tables/world.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { wholePart } from '../../base/utils/tools/numbers.ts';
import { getDifficulty, getDiffMax, getWorld } from '../progress/difficulty.ts';
import { grant } from '../resources/gains.ts';
import { rowsOf } from '../rowsOf.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { NEXT_WORLDS } from '../tasks/counting.ts';
import { funcIsUnlock } from '../tasks/functions.ts';
import {
  addExploredEntry,
  addExploredMap,
  checkExploredEntry,
  checkExploredMap,
  EntryKind,
  getExploredReward,
  setExploredReward,
} from './exploration.ts';
import { isIaOpen } from './objects.ts';

export const FULLY_EXPLORED = 100;

/** The world that an unlock value names: -(w + 1) is world w, and objects belong to world 0. */
const worldOf = (unlock: number): number => Math.max(0, -unlock - 1);

export const regionsOf = (world: number): ExplorationMapData[] =>
  rowsOf('ExplorationMapData').filter(({ iaUnlock }) => iaUnlock.length > 0 && worldOf(iaUnlock[0]) === world);

export const entriesOf = (region: ExplorationMapData): ExplorationEntryData[] =>
  region.entryId.flatMap((id) => DBManager.getExplorationEntryData(id) ?? []);

export const isRegionOpen = (region: ExplorationMapData): boolean =>
  region.iaUnlock.some((unlock) => {
    // A change of difficulty closes its portal again, but whoever has won one has been there.
    if (unlock >= 0) return isIaOpen(unlock) === 1 || getDiffMax(0) > 0;
    return unlock === -1 || funcIsUnlock(NEXT_WORLDS[worldOf(unlock) - 1]);
  });

/** The map to which the town's World Portal leads. A higher difficulty can begin elsewhere in the world. */
export const startOfWorld = (world = getWorld()): number =>
  DBManager.getWorldLevelData(10 * world + getDifficulty(world))?.rank ?? -1;

/** Whether a way to the map is open. A map without locks is always reachable, and so is the start of a world. */
export function isMapUnlocked(mapId: number): boolean {
  const map = DBManager.getRankData(mapId);
  if (!map) return false;
  return map.iaLock.length === 0 || map.iaLock.some(isIaOpen) || mapId === startOfWorld(map.world);
}

/** Whether a map, or an object, is reached now. Bosses are recorded when they are beaten. */
export function checkParam(param: number, kind: number): boolean {
  if (kind === EntryKind.Map) return isMapUnlocked(param);
  return kind !== EntryKind.Boss && isIaOpen(param) === 1;
}

/** A region's progress from 0 to 100. Findings are recorded and saved, so it never falls. */
export function calculateProgress(regionId: number): number {
  if (checkExploredMap(regionId)) return FULLY_EXPLORED;
  const region = DBManager.getExplorationMapData(regionId);
  let sum = 0;
  let hasChanged = false;
  for (const { id, type, params, progress } of region ? entriesOf(region) : []) {
    for (const param of params) {
      if (!checkExploredEntry(id, param)) {
        if (!checkParam(param, type)) continue;
        addExploredEntry(id, param);
        hasChanged = true;
      }
      sum += progress / params.length;
    }
  }
  const degree = wholePart(sum);
  if (degree === FULLY_EXPLORED) addExploredMap(regionId);
  if (hasChanged || degree === FULLY_EXPLORED) saveGameRecord();
  return degree;
}

export const isRegionRewardDue = (regionId: number): boolean =>
  calculateProgress(regionId) >= FULLY_EXPLORED && !getExploredReward(regionId);

/** Whether a region of the current world has a reward to claim. It updates the progress of all of them. */
export const hasExplorationReward = (): boolean =>
  regionsOf(getWorld()).filter(({ id }) => isRegionRewardDue(id)).length > 0;

/** Pays a fully explored region once and returns the gains; null when there is nothing to claim. */
export function claimRegion({ id, reward }: ExplorationMapData): ResInfo[] | null {
  if (!isRegionRewardDue(id) || reward.length === 0) return null;
  return savingOnce(() => {
    setExploredReward(id, true);
    return grant(reward, { toast: false });
  });
}
