import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isBountyRewardWaiting, isPaybackWaiting, isSignInWaiting } from '../../record/season/newServerRewards.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { OnMessage } = GD;

/** Some bounties have no counter. They ask for a level, or for today's points of the task board. */
export const UNCOUNTED_BOUNTY_EVENTS = [OnMessage.TeamLevelUp, OnMessage.CompleteDailyTask] as const;

/** The events after which a page of the event may have something to claim, or no longer. */
export const NEW_SERVER_EVENTS = [
  OnMessage.RefreshNewServerBountyBtn,
  OnMessage.RefreshNewServerSignInBtn,
  OnMessage.RefreshNewServerPaybackBtn,
  ...UNCOUNTED_BOUNTY_EVENTS,
] as const;

/** Opens the new-server event. Its first press starts the event's thirty days. */
export class BtnNewServerActivity extends CptButton {
  dot!: Node;

  protected override onEnable(): void {
    this.refresh();
  }

  protected override start(): void {
    for (const event of NEW_SERVER_EVENTS) this.subscribe(event, this.refreshRed);
    this.subscribe(OnMessage.DayChange, this.refresh);
  }

  private refresh(): void {
    this.node.active = !ChannelConfig.hidePayInfo && !GRecord.checkNewServerActivityFinished();
    this.refreshRed();
  }

  private refreshRed(): void {
    if (!this.node.active) return;
    this.dot.active =
      GRecord.getNewServerDay() < 0 || isSignInWaiting() || isPaybackWaiting() || isBountyRewardWaiting();
  }

  override onClick(): void {
    GRecord.checkNewServerDay();
    GViewTop.loadView(AD.CptName.ViewNewServerActivity);
  }
}
