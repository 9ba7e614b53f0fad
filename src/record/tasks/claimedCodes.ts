import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { gameRecord } from '../live.ts';
import { grant } from '../resources/gains.ts';
import { savingOnce } from '../saving/save.ts';

/** Grants a gift code's rewards. Returns the gains, or null if the code has paid before. */
export function claimGiftCode(code: string, rewards: readonly ResInfo[]): ResInfo[] | null {
  const key = code.toUpperCase();
  if (gameRecord.claimedCodes.includes(key)) return null;
  return savingOnce(() => {
    gameRecord.claimedCodes = [...gameRecord.claimedCodes, key];
    return grant(rewards, { toast: false, gainPath: GD.GainPath.ExchangeCode });
  });
}
