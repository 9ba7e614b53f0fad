import { gameRecord } from '../live.ts';

/** The team preset in use. */
export const getPresetIndex = (): number => gameRecord.preTeam;

/** Does not save; the screen does when it closes. */
export function setPresetIndex(index: number): void {
  gameRecord.preTeam = index;
}
