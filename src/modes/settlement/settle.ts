// What the end of a run pays and records in each mode. The run context is the director's.
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { DropManager } from '../../battle/drops/DropManager.ts';
import { Enemy } from '../../battle/enemies/Enemy.ts';
import { game } from '../../battle/running.ts';
import { GameMap } from '../../battle/world/GameMap.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import type { BossTeamInfo } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { abyssScreen } from '../common/abyssScreen.ts';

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

/** Credits the awards and lists them before the drops. */
function pay(awards: Drops, drops: Drops): Victory {
  GRecord.addResList(awards, false, true);
  return { rewards: [...awards, ...drops] };
}

/** An abyss run only counts its two coins, with fractions. This credits the whole ones. */
function payAbyssCoins(drops: Drops): Drops {
  return drops.flatMap((drop) => {
    if (!isItem(drop, ItemId.AbGachaCoin, ItemId.AbExchangeCoin)) return drop;
    const whole = { ...drop, count: Math.floor(drop.count) };
    if (whole.count === 0) return [];
    GRecord.addRes(whole, false, false);
    return whole;
  });
}

function winMaze(drops: Drops): Victory {
  TDUtils.mazeWin(game.curMap.mazeId, drops);
  return { rewards: drops, bonusCoins: halfOfCoins(drops) };
}

function winTower(drops: Drops, floor: number): Victory {
  const victory = pay(DBManager.getChTowerData(floor)?.awards ?? [], drops);
  GRecord.addChTowerLv(game.curChTower);
  TDUtils.chTowerWin(game.curChTower, floor);
  return victory;
}

function winCoin(drops: Drops, level: number): Victory {
  const awards = DBManager.getChCoinData(level)?.awards ?? [];
  GRecord.reduceResItem(ItemId.ChCoinTicket, 1, false);
  const victory = pay(awards, drops);
  if (level === GRecord.getChCoinLv()) GRecord.addChCoinLv();
  TDUtils.chGoldWin(level);
  return { ...victory, bonusCoins: halfOfCoins(awards) };
}

function winGuard(drops: Drops, level: number): Victory {
  const row = DBManager.getChGuardData(level);
  const victory = pay(row ? DropManager.genDrop(row.drop) : [], drops);
  if (level === GRecord.getChGuardLv()) GRecord.addChGuardLv();
  GRecord.reduceResItem(ItemId.ChGuardTicket, 1, false);
  TDUtils.chTreeWin(level);
  return victory;
}

function clearAbyssFloor(floor: number): ShownReward[] {
  const awards = DBManager.getChAbyssData(floor)?.first ?? [];
  GRecord.addChAbyssLv();
  GRecord.addResList(awards, false, false);
  abyssScreen.curLv++;
  return awards.map((award) => ({ ...award, first: true })).reverse();
}

function winAbyss(drops: Drops, floor: number): Victory {
  const collected = payAbyssCoins(drops);
  const rewards = [...(floor === GRecord.getChAbyssLv() ? clearAbyssFloor(floor) : []), ...collected];
  // Only the highest cleared floor is timed.
  const level = GRecord.getChAbyssLv();
  const seconds = Math.round(runSeconds());
  if (floor === level - 1 && GRecord.updateChAbyssTime(seconds)) ServerTool.submitScore(level, -seconds, '');
  TDUtils.chAbyssWin(floor, rewards);
  return { rewards };
}

function winBoss(drops: Drops, bossId: number): Victory {
  const extra = game.curChEx ? DropManager.genDrop(DbHelper.getConstNumber('CH_BOSS_DROP') + game.curChRate) : [];
  const { rewards } = pay(extra, drops);
  const damage = Math.floor(Enemy.bossDmg);
  const isRecord = damage > GRecord.getBossChDmgMax();
  GRecord.trySetBossChDmgMax(damage);
  const team: BossTeamInfo = { heros: MainHeroManager.getSelectedHero() };
  ServerTool.submitChallengeScore2(damage, MainHeroManager.getTeamPower(), runSeconds(), JSON.stringify(team));
  TDUtils.chBossResult(bossId, damage, rewards);
  return { rewards, boss: { damage, isRecord } };
}

function winStory(drops: Drops, story: number): Victory {
  GRecord.setChStory(story, 1);
  return pay(DBManager.getChStoryData(story)?.awards ?? [], drops);
}

const WINS: Readonly<Record<GD.ChallengeType, (drops: Drops, rowId: number) => Victory>> = {
  [ChallengeType.Null]: winMaze,
  [ChallengeType.Tower]: winTower,
  [ChallengeType.Coin]: winCoin,
  [ChallengeType.Guard]: winGuard,
  [ChallengeType.Abyss]: winAbyss,
  [ChallengeType.Boss]: winBoss,
  [ChallengeType.Story]: winStory,
};

/** Pays, counts the run for tasks and saves, all in one write. A sweep is no run and has no drops. */
function endRun<Result>(settle: (drops: Drops) => Result): Result {
  const maze = game.mazeMap?.maze;
  if (maze) DropManager.stopStatistics();
  return GRecord.savingOnce(() => {
    const result = settle(maze ? DropManager.getDrops() : []);
    if (maze) GRecord.countTask(GD.TaskId.CompleteRank, 1, maze.type);
    GRecord.saveGameRecord();
    return result;
  });
}

export const settleVictory = (): Victory => endRun((drops) => WINS[game.curChallenge](drops, game.curChId));

/** A defeat costs no ticket. Returns what the player keeps. */
export const settleDefeat = (): Drops =>
  endRun((drops) => (game.curChallenge === ChallengeType.Abyss ? payAbyssCoins(drops) : drops));

export function reportDefeat(drops: Drops): void {
  const { curChallenge, curChTower, curChId } = game;
  if (curChallenge === ChallengeType.Null) TDUtils.mazeFail(game.curMap.mazeId, drops);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerFail(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldFail(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeFail(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssFail(curChId, drops);
}
