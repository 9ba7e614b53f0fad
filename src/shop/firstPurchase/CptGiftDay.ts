import { DictManager } from '../../base/data/DictManager.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { Component, type Label, type Node } from '../../engine/index.ts';
import { BRIGHT, WHITE } from '../../screens/kit/index.ts';
import { showGoods } from '../../screens/offers/showGoods.ts';
import { type GiftProgress, isWaiting } from '../buttons/offerProgress.ts';

/** A card with what one day of a first-purchase offer gives. */
export class CptGiftDay extends Component {
  caption!: Label;
  goods!: Node;
  /** Marks the day that can be claimed now. */
  highlight!: Node;

  /** `day` counts from 0. */
  show(day: number, goods: readonly ResInfo[], progress: GiftProgress): void {
    const isClaimed = day < progress.claimed;
    const title =
      progress.steps > 1
        ? DictManager.getFormatString('lb_the_day', day + 1)
        : DictManager.getString('lb_gift_at_once');
    this.caption.text = isClaimed ? DictManager.getString('lb_got') : title;
    this.caption.color = isClaimed ? BRIGHT : WHITE;
    this.highlight.active = day === progress.claimed && isWaiting(progress);
    for (const box of showGoods(this.goods, goods)) box.complete = isClaimed;
  }
}
