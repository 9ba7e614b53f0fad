import { AD } from '../../base/define/AD.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { game, heroMgr } from '../running.ts';
import { giveUpStage } from '../world/mazeStage.ts';
import { openResult } from '../world/openResult.ts';

/** Ends the fight if no hero is alive. During a camp heroes get up by themselves. */
export function checkLose(): void {
  const map = game.curMap;
  if (heroMgr.aliveCount > 0 || game.isCamp || map.isLose) return;
  if (game.isMaze) {
    giveUpStage(map);
    return;
  }
  map.isLose = true;
  GViewTop.removeAllGameUI();
  if (game.reviveCount > 0) openResult(map, AD.CptName.ViewRevive, (view) => view.initViewRevive());
  else openResult(map, AD.CptName.ViewResultLose, (view) => view.initViewResultLose());
}

/** Spends one revive. The caller clears the map's `isLose`. */
export function reviveHero(): void {
  if (game.mazeMap) game.mazeMap.reviveCount--;
  else game._reviveCount--;
  heroMgr.reviveAll();
}
