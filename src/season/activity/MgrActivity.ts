import { isAvailable } from '../../base/data/availability.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import type { ActivityData } from '../../base/tables/season.ts';
import { randomPer } from '../../base/utils/tools/random.ts';
import { resetOnRestart } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { nextCost } from '../../record/season/bingo.ts';

const NO_DROP = -1;

/** Knows which festival runs. It is part of the start-up download, so it must not import screens. */
export class MgrActivity {
  private static curActivity: ActivityData | null = null;

  /** Decides which festival runs. It then stays, even past its last day, until this is called again. */
  static checkActActive(): void {
    const today = GRecord.getDateTag();
    const runs = (row: ActivityData) => row.startDay <= today && today <= row.endDay && isAvailable(row);
    const activity = rowsOf('ActivityData').find(runs) ?? null;
    MgrActivity.curActivity = activity;
    if (!activity || activity.id === GRecord.getActId()) return;
    GRecord.resetActivity(activity.id);
    GRecord.saveGameRecord();
  }

  static getCurActivity(): ActivityData | null {
    return MgrActivity.curActivity;
  }

  /** Rolls for a beaten enemy's festival drop: an id of `DropData`, or -1. */
  static getActDrop(): number {
    const activity = MgrActivity.curActivity;
    const dropped = GRecord.getActDropCount();
    if (!activity || dropped >= activity.dropCount || !randomPer(activity.dropPer)) return NO_DROP;
    GRecord.setActDropCount(dropped + 1);
    return activity.dropId;
  }

  /** Whether today's gift can still be claimed. */
  static checkActFreeGift(): boolean {
    return GRecord.getActGiftCount(0) < (MgrActivity.curActivity?.gift()[0]?.limit ?? 0);
  }

  /** Whether the player has enough festival items for the next draw. */
  static checkActGameCost(): boolean {
    const activity = MgrActivity.curActivity;
    const game = activity && DBManager.getActBingoData(activity.gameId);
    return activity && game ? GRecord.checkResItem(activity.itemId, nextCost(game.costItem)) : false;
  }

  /** Whether the reward for many draws waits, which ends with the festival. */
  static isDrawRewardDue(): boolean {
    const game = DBManager.getActBingoData(MgrActivity.curActivity?.gameId ?? -1);
    return game !== null && GRecord.getActProgress() >= game.progress;
  }

  static {
    resetOnRestart(this);
  }
}
