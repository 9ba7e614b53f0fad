import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { type Animation, Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { claimSignIn } from '../../record/season/newServerRewards.ts';
import type { CptRewardSlot } from '../tracks/CptRewardSlot.ts';

/** One day of the event's sign-in. */
export class CptNewServerSignIn extends Component {
  m_iDay = 0;
  label!: Label;
  slot!: CptRewardSlot;
  breathing!: Animation;
  /** The backgrounds of today's present and of one that was claimed. */
  todayFace!: Node;
  claimedFace!: Node;

  refresh(): void {
    const day = this.m_iDay;
    const row = DBManager.getNewServerSignInReward(day);
    if (!row) return;
    const counter = GRecord.getNewServerSignInDay();
    const [isClaimable, isClaimed] = [counter === day, counter > day];
    this.label.text = DictManager.getFormatString('lb_the_day', day + 1);
    this.slot.show(row.reward, { isClaimable, isClaimed, onTap: isClaimable ? () => this.onClick() : undefined });
    this.todayFace.active = isClaimable;
    this.claimedFace.active = isClaimed;
    if (isClaimable) this.breathing.play('breathe', true);
    else this.breathing.stop();
  }

  onClick(): void {
    GMusic.playClick();
    showGains(claimSignIn(this.m_iDay));
  }
}
