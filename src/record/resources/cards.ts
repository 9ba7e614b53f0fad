import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** Credits the purchase of a privilege card. Not built yet. */
export const addResCard = (_id: number, _save = true, _toast = true, out: ResInfo[] = []): ResInfo[] => out;
