import type { ExplorationEntryData } from '../../base/tables/world.ts';
import { gameRecord } from '../live.ts';
import { rowsOf } from '../rowsOf.ts';
import { _setArray } from '../saving/elements.ts';

// The regions of the exploration screen and their entries. The caller saves.

const valuesOf = (entry: number): number[] | undefined => gameRecord.exploredEntry.find(([id]) => id === entry)?.[1];

/** The number of values recorded for an entry. */
export const getExploredEntry = (entry: number): number => valuesOf(entry)?.length ?? 0;

/** Whether a value, such as a defeated boss, is recorded for an entry. */
export const checkExploredEntry = (entry: number, value: number): boolean => valuesOf(entry)?.includes(value) ?? false;

/** Records a value for an entry. */
export function addExploredEntry(entry: number, value: number): void {
  const values = valuesOf(entry);
  if (values) values.push(value);
  else gameRecord.exploredEntry.push([entry, [value]]);
}

export const EntryKind = { Map: 1, Boss: 2 } as const;

/** The entries that list a boss. */
export const entriesOfBoss = (enemy: number): ExplorationEntryData[] =>
  rowsOf('ExplorationEntryData').filter(({ type, params }) => type === EntryKind.Boss && params.includes(enemy));

/** Whether the player has ever beaten a boss whom an entry lists. */
export const hasBeaten = (enemy: number): boolean =>
  entriesOfBoss(enemy).some(({ id }) => checkExploredEntry(id, enemy));

/** Whether a region is fully explored. */
export const checkExploredMap = (region: number): boolean => gameRecord.exploredMap.includes(region);

export function addExploredMap(region: number): void {
  gameRecord.exploredMap.push(region);
}

/** Whether a region's reward is claimed. */
export const getExploredReward = (region: number): boolean => gameRecord.exploredReward[region] ?? false;

export function setExploredReward(region: number, isTaken: boolean): void {
  _setArray(gameRecord.exploredReward, region, isTaken, false);
}
