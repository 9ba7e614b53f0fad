import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import { discountGifts, discountProgress, isFinished, isWaiting } from '../buttons/offerProgress.ts';
import { DiscountScreen } from './DiscountScreen.ts';

/** The discount gifts of builds that have three, one on each page. */
export class ViewFirstDisExtraGift extends DiscountScreen {
  protected override readonly view = GD.View.ViewFirstDisExtra;

  tabs!: TabBar;
  /** Its children are the pictures of the pages. */
  scenes!: Node;

  /** Starts on the first page that has something left to buy or claim. */
  override initViewFirstDiscountGift(): void {
    const unfinished = discountGifts().findIndex((_, page) => !isFinished(discountProgress(page)));
    this.tabs.onSelect = (page) => this.onClickChangePage(page);
    this.tabs.selected = Math.max(0, unfinished);
    this.onClickChangePage(this.tabs.selected);
  }

  override refresh(): void {
    super.refresh();
    for (const [page, scene] of this.scenes.children.entries()) {
      scene.active = page === this.page;
      this.tabs.setDot(page, isWaiting(discountProgress(page)));
    }
  }

  onClickChangePage(page: number): void {
    this.page = page;
    this.refresh();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFirstDisExtraGift: ViewFirstDisExtraGift;
  }
}
