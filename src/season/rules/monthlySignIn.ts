import { GD } from '../../base/define/GD.ts';
import type { Reward } from '../../base/tables/columns.ts';
import type { SignInDataMon } from '../../base/tables/season.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

/** The numbers of sign-ins in a month that pay a milestone reward. */
export const attendNumArray: readonly number[] = [7, 14, 21, 28];

/** Signing missed days after today's sign-in: whether it is offered, how often for free, and for how many diamonds. */
export const makeUp = resetOnRestart({ isExtraOn: false, freeExtraNum: 3, extraCost: 30 });

/** Today on the server's clock, with months from 1. */
export function currentDate(): { year: number; month: number; day: number } {
  const now = new Date(ServerTool.timestamp);
  return { year: now.getFullYear(), month: now.getMonth() + 1, day: now.getDate() };
}

export const signInRowOf = (month: number): SignInDataMon | undefined =>
  rowsOf('SignInDataMon').find((row) => row.month === month);

/** Lists of rewards start again when they run out. */
export const rewardAt = (rewards: readonly Reward[], index: number): Reward => rewards[index % rewards.length];

/** The day of this month that a sign-in would mark now; null when the player cannot sign in. */
export function dayToSign(): number | null {
  if (GRecord.isTodaySignInMon() && !makeUp.isExtraOn) return null;
  const { year, month, day } = currentDate();
  return GRecord.getSignInExtraDateYMD(year, month, day)?.[2] ?? null;
}

export function freeMakeUpsLeft(): number {
  const { year, month } = currentDate();
  return makeUp.freeExtraNum - GRecord.getSignInExtraNumYM(year, month);
}

/** Signs the earliest unmarked day and returns its rewards; null when that is not possible now. */
export function signIn(): ResInfo[] | null {
  const { year, month } = currentDate();
  const row = signInRowOf(month);
  const day = dayToSign();
  if (!row || day === null) return null;
  return GRecord.savingOnce(() => {
    const isMakeUp = GRecord.isTodaySignInMon();
    const cost = isMakeUp && freeMakeUpsLeft() <= 0 ? makeUp.extraCost : 0;
    if (!GRecord.reduceResItem(GD.ItemId.Diamond, cost)) return null;
    GRecord.signInYMD(year, month, day, isMakeUp);
    const rewards = [rewardAt(row.reward, day - 1)];
    const milestone = attendNumArray.indexOf(GRecord.getSignInNumYM(year, month));
    if (milestone >= 0) rewards.push(rewardAt(row.attend, milestone));
    return GRecord.grant(rewards, { toast: false });
  });
}
