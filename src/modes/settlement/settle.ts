// What the end of a run pays and records in each mode.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Run } from '../../battle/director/Run.ts';
import { DropManager } from '../../battle/drops/DropManager.ts';
import { Enemy } from '../../battle/enemies/Enemy.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { abyssScreen } from '../common/abyssScreen.ts';
import { submitBossDamage, submitFloor } from '../common/rankedResults.ts';

const { ChallengeType, ItemId, ResType } = GD;

export interface ShownReward extends ResInfo {
  /** Paid for the first clear. */
  first?: boolean;
}

interface Victory {
  /** The mode's awards, then the run's drops. The record has all of them. */
  rewards: readonly ShownReward[];
  /** The coins that the bonus would add. */
  bonusCoins?: number;
  boss?: { damage: number; isRecord: boolean };
}

type Drops = readonly ResInfo[];

const isItem = (reward: ResInfo, ...items: number[]): boolean =>
  reward.type === ResType.Item && items.includes(reward.id);

const halfOfCoins = (rewards: Drops): number =>
  Math.ceil((rewards.find((reward) => isItem(reward, ItemId.Coin))?.count ?? 0) / 2);

/** At least 1, because a best time of 0 means none. */
const runSeconds = (): number => Math.max(1, GameMap.mazeTime);

/** Credits the awards and lists what the record took before the drops. */
function pay(awards: Drops, drops: Drops): Victory {
  return { rewards: [...GRecord.grant(awards, { save: false }), ...drops] };
}

/** An abyss run only counts its two coins, with fractions. This credits the whole ones. */
function payAbyssCoins(drops: Drops): Drops {
  return drops.flatMap((drop) => {
    if (!isItem(drop, ItemId.AbGachaCoin, ItemId.AbExchangeCoin)) return drop;
    const whole = { ...drop, count: Math.floor(drop.count) };
    if (whole.count === 0) return [];
    GRecord.grant([whole], { save: false, toast: false });
    return whole;
  });
}

function winMaze(drops: Drops, { mazeId }: Run): Victory {
  TDUtils.mazeWin(mazeId, drops);
  return { rewards: drops, bonusCoins: halfOfCoins(drops) };
}

function winTower(drops: Drops, { curChId: floor, curChTower: tower }: Run): Victory {
  const victory = pay(DBManager.getChTowerData(floor)?.awards ?? [], drops);
  GRecord.addChTowerLv(tower);
  TDUtils.chTowerWin(tower, floor);
  return victory;
}

function winCoin(drops: Drops, { curChId: level }: Run): Victory {
  const awards = DBManager.getChCoinData(level)?.awards ?? [];
  const victory = pay(awards, drops);
  if (level === GRecord.getChCoinLv()) GRecord.addChCoinLv();
  TDUtils.chGoldWin(level);
  return { ...victory, bonusCoins: halfOfCoins(awards) };
}

function winGuard(drops: Drops, { curChId: level }: Run): Victory {
  const row = DBManager.getChGuardData(level);
  const victory = pay(row ? DropManager.genDrop(row.drop) : [], drops);
  if (level === GRecord.getChGuardLv()) GRecord.addChGuardLv();
  TDUtils.chTreeWin(level);
  return victory;
}

function clearAbyssFloor(floor: number): ShownReward[] {
  const awards = DBManager.getChAbyssData(floor)?.first ?? [];
  GRecord.addChAbyssLv();
  abyssScreen.curLv++;
  const gains = GRecord.grant(awards, { save: false, toast: false });
  return gains.map((gain) => ({ ...gain, first: true })).reverse();
}

function winAbyss(drops: Drops, { curChId: floor }: Run): Victory {
  const collected = payAbyssCoins(drops);
  const rewards = [...(floor === GRecord.getChAbyssLv() ? clearAbyssFloor(floor) : []), ...collected];
  // Only the highest cleared floor is timed.
  const level = GRecord.getChAbyssLv();
  const seconds = Math.round(runSeconds());
  if (floor === level - 1 && GRecord.updateChAbyssTime(seconds)) submitFloor(level, seconds);
  TDUtils.chAbyssWin(floor, rewards);
  return { rewards };
}

/** Keeps and ranks the damage of a boss run, and returns whether it is the best of the day. */
function recordBossDamage(damage: number): boolean {
  const isRecord = damage > GRecord.getBossChDmgMax();
  GRecord.trySetBossChDmgMax(damage);
  submitBossDamage(damage, runSeconds());
  return isRecord;
}

/** Once the boss's time is over, its run still pays, but the damage would be ranked as done to the next boss. */
function winBoss(drops: Drops, { curChId: bossId, curChEx, curChRate, endTime }: Run): Victory {
  const extra = curChEx ? DropManager.genDrop(DbHelper.getConstNumber('CH_BOSS_DROP') + curChRate) : [];
  const { rewards } = pay(extra, drops);
  const damage = Math.floor(Enemy.bossDmg);
  const isRecord = ServerTool.timestamp <= endTime && recordBossDamage(damage);
  TDUtils.chBossResult(bossId, damage, rewards);
  return { rewards, boss: { damage, isRecord } };
}

function winStory(drops: Drops, { curChId: story }: Run): Victory {
  GRecord.setChStory(story, 1);
  return pay(DBManager.getChStoryData(story)?.awards ?? [], drops);
}

const WINS: Readonly<Record<GD.ChallengeType, (drops: Drops, run: Run) => Victory>> = {
  [ChallengeType.Null]: winMaze,
  [ChallengeType.Tower]: winTower,
  [ChallengeType.Coin]: winCoin,
  [ChallengeType.Guard]: winGuard,
  [ChallengeType.Abyss]: winAbyss,
  [ChallengeType.Boss]: winBoss,
  [ChallengeType.Story]: winStory,
};

/** Pays, counts the run for tasks and saves, all in one write. A sweep has no drops and counts for no task. */
function endRun<Result>({ mazeId, isSweep }: Run, settle: (drops: Drops) => Result): Result {
  const maze = isSweep ? null : DBManager.getMazeData(mazeId);
  if (maze) DropManager.stopStatistics();
  return GRecord.savingOnce(() => {
    const result = settle(maze ? DropManager.getDrops() : []);
    if (maze) GRecord.countTask(GD.TaskId.CompleteRank, 1, maze.type);
    GRecord.saveGameRecord();
    return result;
  });
}

/** Where a victory costs a ticket, it pays its awards only if there is one. */
export const settleVictory = (run: Run): Victory =>
  endRun(run, (drops) => {
    const isPaidFor = !run.ticket?.isForVictory || run.takeTicket();
    return isPaidFor ? WINS[run.curChallenge](drops, run) : { rewards: drops };
  });

/** Returns what the player keeps. A ticket that only a victory costs is not taken. */
export const settleDefeat = (run: Run): Drops =>
  endRun(run, (drops) => (run.curChallenge === ChallengeType.Abyss ? payAbyssCoins(drops) : drops));

export function reportDefeat({ mazeId, curChallenge, curChTower, curChId }: Run, drops: Drops): void {
  if (curChallenge === ChallengeType.Null) TDUtils.mazeFail(mazeId, drops);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerFail(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldFail(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeFail(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssFail(curChId, drops);
}
