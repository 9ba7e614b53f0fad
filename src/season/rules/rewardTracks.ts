import { GD } from '../../base/define/GD.ts';
import type { Reward } from '../../base/tables/columns.ts';
import type { FundRecruitRewardData, GiftData } from '../../base/tables/season.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';

export const RewardTrack = { Free: 0, Advanced: 1, Luxury: 2 } as const;
export type RewardTrack = (typeof RewardTrack)[keyof typeof RewardTrack];
export const ALL_TRACKS = Object.values(RewardTrack);

export interface TrackLevel {
  /** The index of its claim bits. */
  readonly id: number;
  /** The progress that reaches it. */
  readonly level: number;
  /** One tap claims the levels of one group. */
  readonly group: number;
  /** By track. */
  readonly rewards: readonly Reward[];
}

/** A ladder of levels that pay on one free and two paid tracks: the gift pass or one of the funds. */
export interface RewardTracks {
  levels(): TrackLevel[];
  progress(): number;
  /** Counts only the paid tracks, from 0. */
  isBought(paidTrack: number): boolean;
  isClaimed(id: number, track: RewardTrack): boolean;
  setClaimed(id: number, track: RewardTrack): void;
}

/** The level rows of a season. A season without rows of its own repeats those of the latest one that has some. */
function levelRowsOf<Row extends { readonly version: number }>(rows: readonly Row[], season: number): Row[] {
  const latest = Math.max(...rows.map(({ version }) => version).filter((version) => version <= season));
  return rows.filter(({ version }) => version === latest);
}

const rewardsOf = ({ reward0, reward1, reward2 }: GiftData): Reward[] => [reward0, reward1, reward2];

const fundLevel = (row: FundRecruitRewardData & { readonly group?: number }): TrackLevel => ({
  id: row.id,
  level: row.level,
  group: row.group ?? 0,
  rewards: rewardsOf(row),
});

export const GIFT_PASS: RewardTracks = {
  levels: () =>
    levelRowsOf(rowsOf('GiftData'), GRecord.getGiftV()).map((row, index) => ({
      id: index,
      level: index + 1,
      group: 0,
      rewards: rewardsOf(row),
    })),
  progress: () => GRecord.getGiftLevel(),
  isBought: (paidTrack) => GRecord.isGiftROn(paidTrack),
  isClaimed: (id, track) => GRecord.isGiftRGotten(id, track),
  setClaimed: (id, track) => GRecord.setGiftRGotten(id, track),
};

export const fundGrowRows = () => levelRowsOf(rowsOf('FundGrowRewardData'), GRecord.getFundGrowData()?.version ?? 0);

export const GROWTH_FUND: RewardTracks = {
  levels: () => fundGrowRows().map(fundLevel),
  progress: () => GRecord.getUserLv(),
  isBought: (paidTrack) => GRecord.isFundGrowBuy(paidTrack),
  isClaimed: (id, track) => GRecord.isFundGrowGot(id, track),
  setClaimed: (id, track) => GRecord.setFundGrowGot(id, track),
};

export const RECRUIT_FUND: RewardTracks = {
  levels: () =>
    levelRowsOf(rowsOf('FundRecruitRewardData'), GRecord.getCurFundRecruitData()?.version ?? 0).map(fundLevel),
  progress: () => GRecord.getFundRecruitCount(),
  isBought: (paidTrack) => GRecord.isFundRecruitBuy(paidTrack),
  isClaimed: (id, track) => GRecord.isFundRecruitGot(id, track),
  setClaimed: (id, track) => GRecord.setFundRecruitGot(id, track),
};

export const isTrackOpen = (tracks: RewardTracks, track: RewardTrack): boolean =>
  track === RewardTrack.Free || tracks.isBought(track - 1);

export const isReached = (tracks: RewardTracks, { level }: TrackLevel): boolean => tracks.progress() >= level;

export const isClaimable = (tracks: RewardTracks, level: TrackLevel, track: RewardTrack): boolean =>
  isReached(tracks, level) && isTrackOpen(tracks, track) && !tracks.isClaimed(level.id, track);

export const hasClaimable = (tracks: RewardTracks, level: TrackLevel): boolean =>
  ALL_TRACKS.some((track) => isClaimable(tracks, level, track));

/** Whether a reward can be claimed now. */
export const canGet = (tracks: RewardTracks): boolean => tracks.levels().some((level) => hasClaimable(tracks, level));

/** The diamonds on all levels and tracks together. */
export const totalDiamonds = (tracks: RewardTracks): number =>
  tracks
    .levels()
    .flatMap(({ rewards }) => rewards)
    .filter(({ type, id }) => type === GD.ResType.Item && id === GD.ItemId.Diamond)
    .reduce((sum, { count }) => sum + count, 0);

/** Whether any reward is left, reached or not, bought or not. */
export const hasRewardsLeft = (tracks: RewardTracks): boolean =>
  tracks.levels().some(({ id }) => ALL_TRACKS.some((track) => !tracks.isClaimed(id, track)));

/** Claims every reward of a track that is due in a group of levels, saves, and returns the gains. */
export function sendAllCanGetRes(tracks: RewardTracks, track: RewardTrack, group: number): ResInfo[] {
  const due = tracks.levels().filter((level) => level.group === group && isClaimable(tracks, level, track));
  if (due.length === 0) return [];
  const gainPath = track === RewardTrack.Free ? GD.GainPath.Game : GD.GainPath.Recharge;
  return GRecord.savingOnce(() => {
    for (const { id } of due) tracks.setClaimed(id, track);
    const rewards = due.map((level) => level.rewards[track]);
    return GRecord.grant(rewards, { toast: false, gainPath });
  });
}
