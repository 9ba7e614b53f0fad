import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { Component, type Label, type Node, type Sprite } from '../../engine/index.ts';
import { bountyGoal } from '../../modes/common/bountyGoal.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { ask } from '../../screens/top/systemDialogs.ts';
import { acceptBounty, claimBounty, giveUpBounty, rewardsOf } from './offers.ts';

/** One slot of the bounty board. */
export class CptBountyTask extends Component {
  offer!: Node;
  emptyNote!: Node;
  ribbon!: Sprite;
  /** By rarity. */
  ribbons: string[] = [];
  title!: Label;
  goal!: Label;
  rewards!: Node;
  acceptButton!: Node;
  claimButton!: Node;
  giveUpButton!: Node;
  /** Dims the slot and takes its touches. */
  mask!: Node;

  private slot = 0;

  initTask(slot: number): void {
    this.slot = slot;
    this.node.name = `bounty${slot}`;
    const bounty = DBManager.getBountyTaskData(GRecord.getBountyTask(slot));
    const kind = bounty && DBManager.getTaskData(bounty.taskId);
    this.offer.active = kind !== null;
    this.emptyNote.active = kind === null;
    if (!bounty || !kind) return;

    const isAccepted = GRecord.getBountyCur() === slot;
    const progress = isAccepted ? GRecord.getBountyProgress() : 0;
    this.ribbon.frame = this.ribbons[bounty.rare];
    this.title.text = DictManager.getString(bounty.name);
    this.goal.text = `${bountyGoal(bounty)} (${progress}/${bounty.count})`;
    this.rewards.destroyChildren();
    for (const reward of rewardsOf(slot)) addResBox(this.rewards, reward);

    this.mask.active = !isAccepted && !GRecord.canAcceptBounty();
    this.acceptButton.active = !isAccepted;
    this.claimButton.active = isAccepted && progress >= bounty.count;
    this.giveUpButton.active = isAccepted && progress < bounty.count;
  }

  onClickAccept(): void {
    acceptBounty(this.slot);
  }

  onClickClaim(): void {
    const gains = claimBounty();
    if (gains) showGains(gains);
  }

  onClickGiveUp(): void {
    ask((dialog) => {
      dialog.title = DictManager.getString('lb_title_give_up');
      dialog.tips = DictManager.getString('lb_sure_give_up');
      dialog.isLoss = true;
      dialog.confirmFunc = giveUpBounty;
    });
  }
}
