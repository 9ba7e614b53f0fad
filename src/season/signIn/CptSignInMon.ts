import { DictManager } from '../../base/data/DictManager.ts';
import type { SignInDataMon } from '../../base/tables/season.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { attendNumArray, currentDate, dayToSign, rewardAt } from '../rules/monthlySignIn.ts';
import type { CptRewardSlot } from '../tracks/CptRewardSlot.ts';

/** A day of the sign-in calendar, or one of its milestones. */
export class CptSignInMon extends Component {
  caption!: Label;
  slot!: CptRewardSlot;
  /** Marks what the next sign-in pays. */
  highlight!: Node;

  /** `index` is the day less 1, or the number of the milestone. */
  setCpt(index: number, row: SignInDataMon, isAttend = false): void {
    const { year, month } = currentDate();
    const signed = GRecord.getSignInNumYM(year, month);
    const next = dayToSign();
    const number = isAttend ? attendNumArray[index] : index + 1;
    const isNext = next !== null && number === (isAttend ? signed + 1 : next);
    this.node.name = `${isAttend ? 'milestone' : 'day'}${number}`;
    this.caption.text = DictManager.getFormatString(isAttend ? 'lb_attend_day' : 'lb_the_day', number);
    this.highlight.active = isNext;
    this.slot.show(rewardAt(isAttend ? row.attend : row.reward, index), {
      isClaimed: isAttend ? signed >= number : GRecord.isYMDSignIn(year, month, number),
      // Only a make-up sparkles.
      isClaimable: isNext && GRecord.isTodaySignInMon(),
    });
  }
}
