import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import { canGetTaskReward } from './giftTasks.ts';
import { dayToSign } from './monthlySignIn.ts';
import { canGet, GIFT_PASS, GROWTH_FUND, hasRewardsLeft, RECRUIT_FUND } from './rewardTracks.ts';

export const checkFundGrowActive = (): boolean => hasRewardsLeft(GROWTH_FUND);

export const checkFundRecruitActive = (): boolean =>
  GRecord.funcIsUnlock(GD.FuncId.Benifit) && hasRewardsLeft(RECRUIT_FUND);

export const isGiftActive = (): boolean => GRecord.getCurGiftDate() !== null;

interface Benefit {
  isOffered(): boolean;
  /** Whether something can be claimed. */
  hasRed(): boolean;
}

/** The tabs of the benefit hub, by `GD.BenefitType`. */
export const BENEFITS: readonly Benefit[] = [
  { isOffered: checkFundGrowActive, hasRed: () => canGet(GROWTH_FUND) },
  { isOffered: checkFundRecruitActive, hasRed: () => canGet(RECRUIT_FUND) },
  {
    isOffered: () => GRecord.funcIsUnlock(GD.FuncId.Gift) && isGiftActive(),
    hasRed: () => canGet(GIFT_PASS) || canGetTaskReward(),
  },
  { isOffered: () => true, hasRed: () => dayToSign() !== null },
];

export const hasBenefitWaiting = (): boolean => BENEFITS.some(({ isOffered, hasRed }) => isOffered() && hasRed());
