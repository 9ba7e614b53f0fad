import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// Regions of the exploration screen, and the entries that can be found in them. Whoever marks something saves.

const valuesOf = (entry: number): number[] | undefined => gameRecord.exploredEntry.find(([id]) => id === entry)?.[1];

/** How much was found for an entry. */
export const getExploredEntry = (entry: number): number => valuesOf(entry)?.length ?? 0;

/** Whether something was found for an entry, such as one of its bosses. */
export const checkExploredEntry = (entry: number, value: number): boolean => valuesOf(entry)?.includes(value) ?? false;

/** Marks something as found. */
export function addExploredEntry(entry: number, value: number): void {
  const values = valuesOf(entry);
  if (values) values.push(value);
  else gameRecord.exploredEntry.push([entry, [value]]);
}

/** Whether everything in a region was found. */
export const checkExploredMap = (region: number): boolean => gameRecord.exploredMap.includes(region);

export function addExploredMap(region: number): void {
  gameRecord.exploredMap.push(region);
}

/** Whether the player has taken the reward for that. */
export const getExploredReward = (region: number): boolean => gameRecord.exploredReward[region] ?? false;

export function setExploredReward(region: number, isTaken: boolean): void {
  _setArray(gameRecord.exploredReward, region, isTaken, false);
}
