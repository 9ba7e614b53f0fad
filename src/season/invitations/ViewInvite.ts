import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type EditBox, type Label, type Node, withoutMarkup } from '../../engine/index.ts';
import { Channel } from '../../online/channel/Channel.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { INVITED_LEVEL, Invited } from '../../record/progress/level.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { List } from '../../screens/lists/List.tsx';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import type { CptInviteReward } from './CptInviteReward.ts';

const NOBODY = -1;

const isNewPlayer = (): boolean => GRecord.getUserLv() < INVITED_LEVEL;

function bindRewards(): ResInfo[] {
  const row = DBManager.getInviteExtraData(0);
  return row ? [row.reward] : [];
}

function showBindResult(key: string): void {
  ask((view) => {
    view.tips = DictManager.getString(key);
    view.showCancel = false;
    view.canClickBlank = false;
  });
}

/** Invitations: a new player names the inviter, and an inviter claims rewards for friends who reached level 10. */
export class ViewInvite extends GameScreen {
  protected override readonly view = GD.View.ViewInvite;

  ownNumber!: Label;
  /** Stands in for `content` until the server has answered. */
  waiting!: Node;
  waitingText!: Label;
  retryButton!: Node;
  content!: Node;
  bindReward!: Node;
  description!: Label;
  hint!: Label;
  inviterInput!: EditBox;
  bindButton!: Node;
  tooLateMark!: Node;
  rewardButton!: Node;
  claimedMark!: Node;
  list!: List<CptInviteReward>;

  private bindId = NOBODY;
  private curCount = 0;

  protected override start(): void {
    this.ownNumber.text = DictManager.getString('invite_hint_0') + ServerTool.uid;
    this.inviterInput.placeholder = DictManager.getString('invite_hint_1');
    void this.askServer();
  }

  private async askServer(): Promise<void> {
    this.showWaiting({ hasFailed: false });
    const [inviter, invited] = await Promise.all([
      new Promise<number | null>((resolve) => ServerTool.getInviteBy(resolve, () => resolve(null))),
      new Promise<number[] | null>((resolve) => ServerTool.getInvites(resolve)),
    ]);
    if (!this.isValid) return;
    if (inviter === null || invited === null) {
      this.showWaiting({ hasFailed: true });
      return;
    }
    this.setInviter(inviter);
    this.curCount = invited.length;
    this.waiting.active = false;
    this.content.active = true;
    showGoods(this.bindReward, bindRewards());
    this.refresh();
  }

  private showWaiting({ hasFailed }: { hasFailed: boolean }): void {
    this.waitingText.text = DictManager.getString(hasFailed ? 'invite_load_failed' : 'invite_loading');
    this.retryButton.active = hasFailed;
  }

  /** Takes over what the server says. */
  private setInviter(inviter: number): void {
    this.bindId = inviter;
    const unbound = isNewPlayer() ? Invited.No : Invited.Over;
    const state = inviter === NOBODY ? unbound : Invited.Yes;
    const known = GRecord.getInviteExtra();
    if (known !== Invited.Over && known !== state) GRecord.setInviteExtra(state);
  }

  private refresh(): void {
    const isBound = this.bindId !== NOBODY;
    const isClaimed = GRecord.getInviteExtra() === Invited.Over;
    const isLate = !isBound && !isNewPlayer();
    const canBind = !isBound && !isLate;

    this.description.text = DictManager.getString(isBound ? 'invite_reward_lv' : 'invite_desc_extra');
    this.description.node.active = !isClaimed && !isLate;
    this.hint.text = isBound
      ? DictManager.getFormatString('invite_has_bind', this.bindId)
      : DictManager.getString('invite_over_lv');
    this.hint.node.active = !canBind;
    this.inviterInput.node.active = canBind;
    this.bindButton.active = canBind;
    this.tooLateMark.active = isLate;
    this.rewardButton.active = !isLate && !isClaimed;
    this.claimedMark.active = !isLate && isClaimed;
    this.list.show(rowsOf('InviteRewardData'), (row, milestone) =>
      row.initInviteReward(milestone, this.curCount, () => this.onClickGetAll()),
    );
  }

  onClickRetry(): void {
    void this.askServer();
  }

  onClickBind(): void {
    const entered = this.inviterInput.text.trim();
    if (entered === '') GViewTop.showDictToast('invite_bind_no_invitor');
    else if (!isNewPlayer()) GViewTop.showDictToast('invite_not_new');
    else this.askToBind(entered);
  }

  private askToBind(entered: string): void {
    ask((view) => {
      view.title = DictManager.getString('invite_title');
      view.tips = DictManager.getFormatString('invite_caution_0', withoutMarkup(entered));
      view.confirmFunc = () => this.confirmBind(Number.parseInt(entered, 10));
    });
  }

  private confirmBind(inviter: number): void {
    if (this.bindId !== NOBODY || !(inviter > 0)) return;
    // Until the server denies it, since without this mark level 10 forfeits the reward.
    GRecord.setInviteExtra(Invited.Yes);
    const finish = (bound: number) => {
      showBindResult(bound === inviter ? 'invite_bind_success' : 'invite_bind_failure');
      this.setInviter(bound);
      if (this.isValid) this.refresh();
    };
    ServerTool.addInvite(inviter, (isBound) => {
      if (isBound) finish(inviter);
      // It may only have been the reply that was lost.
      else ServerTool.getInviteBy(finish, () => showBindResult('invite_bind_failure'));
    });
  }

  onClickGetExtra(): void {
    const state = GRecord.getInviteExtra();
    if (state === Invited.Over) GViewTop.showDictToast('invite_not_reward');
    else if (state === Invited.Yes && isNewPlayer()) GViewTop.showDictToast('invite_not_lv');
    else if (this.bindId === NOBODY) GViewTop.showDictToast('invite_reward_no_invitor');
    else this.claimBindReward();
  }

  private claimBindReward(): void {
    const grant = () => {
      GRecord.setInviteExtra(Invited.Over);
      return GRecord.grant(bindRewards(), { toast: false });
    };
    // The report at the level-up may have been lost, and after this claim there is no other.
    ServerTool.inviteSuccess((isCounted) => {
      if (!isCounted) GViewTop.showDictToast('toast_request_fail');
      else if (GRecord.getInviteExtra() !== Invited.Over) this.claim(grant);
    });
  }

  /** Claims every milestone that the number of friends has reached. */
  onClickGetAll(): void {
    const next = GRecord.getInviteProgress();
    const reached = rowsOf('InviteRewardData').filter(({ id, count }) => id >= next && this.curCount >= count);
    this.claim(() => {
      for (const { id } of reached) GRecord.setInviteProgress(id + 1);
      const rewards = reached.map(({ reward }) => reward);
      return GRecord.grant(rewards, { toast: false });
    });
  }

  private claim(grant: () => ResInfo[]): void {
    showGains(GRecord.savingOnce(grant));
    GConfig.emitEvent(GD.OnMessage.RefreshInvite);
    if (this.isValid) this.refresh();
  }

  onClickCopy(): void {
    Channel.instance.setClipboardData(String(ServerTool.uid), () => GViewTop.showDictToast('invite_copied'));
  }

  onClickTip(): void {
    GViewTop.loadView(AD.CptName.ViewInviteTip);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewInvite: ViewInvite;
  }
}
