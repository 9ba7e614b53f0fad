import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import type { ViewConfirm } from '../../screens/confirm/ViewConfirm.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { Run } from '../director/Run.ts';
import { game } from '../running.ts';
import { giveUpStage } from '../world/mazeStage.ts';

const { ChallengeType, OnMessage } = GD;

/** Pauses the run and asks whether to give it up. */
export function askToExitMaze(): void {
  const resume = () => GConfig.emitEvent(OnMessage.GameResume);
  // The result screen is on its way. If its download failed, the map tries again only while the world runs.
  if (game.curMap.isOver) {
    resume();
    return;
  }
  const ask = (view: ViewConfirm) => {
    view.title = DictManager.getString('lb_title_exit_maze');
    view.tips = DictManager.getString('lb_sure_exit');
    view.cancelFunc = resume;
    view.confirmFunc = () => {
      giveUpStage(game.curMap);
      if (game.run) reportBreak(game.run);
    };
  };
  GConfig.emitEvent(OnMessage.GamePause);
  GViewTop.loadView(AD.CptName.ViewConfirm, null, ask, resume);
}

function reportBreak({ mazeId, curChallenge, curChTower, curChId }: Run): void {
  if (curChallenge === ChallengeType.Null) TDUtils.mazeBreak(mazeId);
  else if (curChallenge === ChallengeType.Tower) TDUtils.chTowerBreak(curChTower, curChId);
  else if (curChallenge === ChallengeType.Coin) TDUtils.chGoldBreak(curChId);
  else if (curChallenge === ChallengeType.Guard) TDUtils.chTreeBreak(curChId);
  else if (curChallenge === ChallengeType.Abyss) TDUtils.chAbyssBreak(curChId);
}
