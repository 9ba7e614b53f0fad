import { DbHelper } from '../../base/data/DbHelper.ts';
import { gameRecord } from '../live.ts';
import { poolOf } from './pools.ts';

// In each pool, ads refresh the offers a few times a day.

export const getPubAdCount = (isUp: boolean): number => gameRecord[poolOf(isUp).adCount];

export const getPubWAdCount = (): number => gameRecord.pubWAdCount;

function reduce(field: 'pubAdCount' | 'pubUpAdCount' | 'pubWAdCount'): boolean {
  if (gameRecord[field] <= 0) return false;
  gameRecord[field]--;
  return true;
}

/** Uses up one of today's refreshes; false when none is left. */
export const reducePubAdCount = (isUp: boolean): boolean => reduce(poolOf(isUp).adCount);

export const reducePubWAdCount = (): boolean => reduce('pubWAdCount');

/** A new day: ads refresh the offers again. */
export function refreshPubDaily(): void {
  const count = DbHelper.getConstNumber('PUB_AD_COUNT');
  gameRecord.pubAdCount = count;
  gameRecord.pubUpAdCount = count;
  gameRecord.pubWAdCount = count;
}
