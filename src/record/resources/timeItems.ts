import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { gameRecord } from '../live.ts';

/** When a perk ends, by the server's clock; 0 when there was none. */
export const getResTime = (id: number): number => gameRecord.resTime[id] ?? 0;

/** Extends a perk. Not built yet. */
export const addResTime = (_id: number, _days: number, _save = true, _toast = true, out: ResInfo[] = []): ResInfo[] =>
  out;
