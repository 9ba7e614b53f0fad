import { AD } from '../../base/define/AD.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import { Component, type Node } from '../../engine/index.ts';

const { CptName } = AD;

/** These come by themselves. They wait until the team is back, so that nobody fights or decides behind them. */
export const PATIENT_SCREENS: ReadonlySet<AD.CptName> = new Set([
  CptName.ViewGetNewHero,
  CptName.ViewGetRes,
  CptName.ViewLimitPack,
  CptName.ViewUnlockFunc,
]);

/**
 * The screens that pause the world from the moment they are asked for until they are gone. Among them are all that open
 * by themselves, and all that list tasks.
 */
export const PAUSING_SCREENS: ReadonlySet<AD.CptName> = new Set([
  ...PATIENT_SCREENS,
  ...[CptName.ViewBag, CptName.ViewBountyTask, CptName.ViewCommunity, CptName.ViewGM, CptName.ViewInvite],
  ...[CptName.ViewLanguage, CptName.ViewMail, CptName.ViewNotice, CptName.ViewSetting, CptName.ViewTask],
  ...[CptName.ViewBenifit, CptName.ViewNewServerBounty],
  ...[CptName.ViewEfficientCamp, CptName.ViewExploration, CptName.ViewMazeCamp, CptName.ViewMiniMap],
  ...[CptName.ViewChAbyssGacha, CptName.ViewMazeHero, CptName.ViewSupportHero],
  ...[CptName.ViewCampWin, CptName.ViewChest, CptName.ViewResultLose, CptName.ViewRevive],
  ...[CptName.ViewFirstDisExtraGift, CptName.ViewFirstDiscountGift, CptName.ViewFirstPayGift],
  CptName.ViewEntranceGift,
  'ViewAdCardTips',
]);

/** Keeps the world paused as long as its node exists. */
class WorldHold extends Component {
  release = (): void => {};

  protected override afterDestroy(): void {
    this.release();
  }
}

/** Pauses the world until a node is gone, however that happens. `release` hands over a hold that was taken before. */
export function pauseWorldWith(node: Node, release = pauseWorld()): void {
  node.addComponent(WorldHold).release = release;
}
