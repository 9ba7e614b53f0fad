import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { GRecord } from '../../record/GRecord.ts';
import { keyOfVictory } from '../../record/progress/difficulty.ts';
import { NEXT_WORLDS } from '../../record/tasks/counting.ts';
import type { ViewConfirm } from '../../screens/confirm/ViewConfirm.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { heroMgr, isBattleRunning } from '../running.ts';

const { FuncId, OnMessage } = GD;

const LEVEL_UNLOCKS = [
  [3, FuncId.Ranking],
  [4, FuncId.Benifit],
  [6, FuncId.ChargeShop],
  [6, FuncId.LimitPack],
  [8, FuncId.Gift],
] as const;

/** Unlocks everything that comes with this team level or a lower one. */
export function unlockByLevel(level: number): void {
  GRecord.savingOnce(() => {
    for (const [needed, id] of LEVEL_UNLOCKS) {
      const isNew = level >= needed && GRecord.unlockFunc(id, true, false);
      if (isNew && id === FuncId.Ranking) GConfig.emitEvent(OnMessage.RefreshBtnGroupRedTag);
    }
  });
}

export function onTeamLevelUp(level: number): void {
  unlockByLevel(level);
  GConfig.emitEvent(OnMessage.RefreshMainTask);
  Channel.instance.reportRoleUp(level);
  AFUtils.level(level);
  for (const hero of isBattleRunning() ? heroMgr.heros : []) {
    if (hero.isAlive()) GConfig.emitEvent(OnMessage.AddGameEffect, 'eft_level_up', hero.node);
  }
}

export function unlockReachedWorlds(): void {
  GRecord.savingOnce(() => {
    for (const [world, id] of NEXT_WORLDS.entries()) if (GRecord.getDiffMax(world) > 0) GRecord.unlockFunc(id);
  });
}

/** Tells the player what the victory that the record has just counted has opened. */
export function announceWorldClear(): void {
  const world = GRecord.getWorld();
  const text = keyOfVictory('lb_wl_unlock', world, GRecord.getDiffMax(world) - 1);
  const prepare = (view: ViewConfirm) => {
    view.title = DictManager.getString('title_wl_unlock');
    view.tips = DictManager.getString(text);
    view.showCancel = false;
  };
  // It waits for a team that has fallen together with the boss.
  GViewTop.loadPausingView(AD.CptName.ViewConfirm, prepare, true);
}
