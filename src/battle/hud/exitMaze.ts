/*
 * Offers to give up the current run and, once the player agrees, ends its stage and reports the
 * break by the kind of challenge. The run is kept from the moment of asking, since the answer
 * comes later through confirmFunc.
 */
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Run } from '../director/Run.ts';
import { game } from '../running.ts';
import { giveUpStage } from '../world/mazeStage.ts';

const { ChallengeType } = GD;

/** Pauses the run and asks whether to give it up. */
export function askToExitMaze(): void {
  const { run } = game;
  // The result screen is on its way, or the team.
  if (!run || game.curMap.isOver) return;
  GViewTop.loadPausingView(AD.CptName.ViewConfirm, (view) => {
    view.title = DictManager.getString('lb_title_exit_maze');
    view.tips = DictManager.getString('lb_sure_exit');
    view.isLoss = true;
    view.confirmFunc = () => {
      // By the time of the answer this run may be over or replaced, and then the present stage
      // must not be given up.
      if (game.run !== run) return;
      giveUpStage(game.curMap);
      reportBreak(run);
    };
  });
}

function reportBreak({ mazeId, curChallenge, curChTower, curChId }: Run): void {
  // A challenge without a branch here is not reported.
  if (curChallenge === ChallengeType.Null) TDUtils.mazeBreak(mazeId);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerBreak(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldBreak(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeBreak(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssBreak(curChId);
}
