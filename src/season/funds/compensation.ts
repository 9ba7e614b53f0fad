import type { Reward } from '../../base/tables/columns.ts';
import { mergeRes, type ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { fundGrowRows, GROWTH_FUND, isTrackOpen, RewardTrack } from '../rules/rewardTracks.ts';

/** By how much each thing in `present` exceeds the same thing in `earlier`. */
export function surplusOf(present: readonly Reward[], earlier: readonly Reward[]): ResInfo[] {
  const before = mergeRes(earlier);
  return mergeRes(present).flatMap(({ type, id, count }) => {
    const raise = count - (before.find((entry) => entry.type === type && entry.id === id)?.count ?? 0);
    return raise > 0 ? [{ type, id, count: raise }] : [];
  });
}

const PAID_COLUMNS = [
  { track: RewardTrack.Advanced, present: 'reward1', earlier: 'rewardAdjust1' },
  { track: RewardTrack.Luxury, present: 'reward2', earlier: 'rewardAdjust2' },
] as const;

/** What the claimed paid rewards of the growth fund have been raised by; nothing once that is paid. */
export function owedByGrowthFund(): ResInfo[] {
  if (GRecord.getRewardAdjust() !== 0) return [];
  const owed = PAID_COLUMNS.filter(({ track }) => isTrackOpen(GROWTH_FUND, track)).flatMap(
    ({ track, present, earlier }) => {
      const claimed = fundGrowRows().filter(
        ({ id, level }) => level <= GRecord.getUserLv() && GRecord.isFundGrowGot(id, track),
      );
      return surplusOf(
        claimed.map((row) => row[present]),
        claimed.flatMap((row) => row[earlier] ?? []),
      );
    },
  );
  return mergeRes(owed);
}

/** Pays what is owed, once, and returns the gains. */
export function compensateGrowthFund(): ResInfo[] {
  const owed = owedByGrowthFund();
  return GRecord.savingOnce(() => {
    GRecord.setRewardAdjust(1);
    return GRecord.grant(owed, { toast: false });
  });
}
