import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { FirstPayGift } from '../../base/tables/shop.ts';
import type { Label, Node, ProgressBar, RichText } from '../../engine/index.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { TabBar } from '../../screens/kit/index.ts';
import { checkFirstPay, FIRST_PAY_PAGES, firstPayProgress, isWaiting } from '../buttons/offerProgress.ts';
import type { CptGiftDay } from './CptGiftDay.ts';
import { GiftScreen } from './GiftScreen.ts';

/** The gifts that payments earn: one over three days for any purchase, and two for larger totals. */
export class ViewFirstPayGift extends GiftScreen {
  protected override readonly view = GD.View.ViewFirstPay;

  title!: Label;
  tabs!: TabBar;
  /** Its children are the pictures of the pages. */
  scenes!: Node;
  days: readonly CptGiftDay[] = [];
  /** The card of the pages that give everything at once. */
  wholeGift!: CptGiftDay;
  condition!: RichText;
  worth!: Label;
  spent!: Label;
  spentBar!: ProgressBar;
  shopButton!: Node;

  private page = 0;

  private get rows(): FirstPayGift[] {
    return FIRST_PAY_PAGES[this.page].flatMap((id) => DBManager.getFirstPayGift(id) ?? []);
  }

  protected override start(): void {
    this.noAutoOpen.isChecked = !GRecord.getFpayAutoOpen();
    this.tabs.onSelect = (page) => this.refresh(page);
    for (const event of [GD.OnMessage.DayChange, GD.OnMessage.RefreshFirstPay]) {
      this.subscribe(event, () => this.refresh(this.page));
    }
    this.refresh(0);
  }

  refresh(page: number): void {
    this.page = page;
    // Unlocks the first day when enough was paid.
    checkFirstPay(0);
    for (const [index, scene] of this.scenes.children.entries()) {
      scene.active = index === page;
      this.tabs.setDot(index, isWaiting(firstPayProgress(index)));
    }
    this.title.text = DictManager.getString(`fpay_title_${page}`);
    this.changeHints();

    const progress = firstPayProgress(page);
    const cards = page === 0 ? this.days : [this.wholeGift];
    for (const card of [...this.days, this.wholeGift]) card.node.active = cards.includes(card);
    const rewards = this.rows.map(({ reward }) => reward);
    this.showGift(cards, rewards, progress);
    this.shopButton.active = progress.unlocked === 0;
  }

  changeHints(): void {
    const [{ charge, worth }] = this.rows;
    const threshold = ChannelConfig.getPrice(charge);
    const spent = Math.min(GRecord.getTotalCharge(), threshold);
    this.condition.text = DictManager.getFormatString('fpay_hint_0', ChannelConfig.getPriceString(charge));
    this.worth.text = DictManager.getFormatString('fpay_hint_1', ChannelConfig.getPriceString(worth));
    this.spent.text = DictManager.getFormatString('fpay_charge', ...[spent, threshold].map(ChannelConfig.formatMoney));
    this.spentBar.progress = spent / threshold;
  }

  onClickGet(): void {
    this.node.destroy();
    const progress = firstPayProgress(this.page);
    if (!isWaiting(progress)) return;
    const gains = GRecord.savingOnce(() => {
      if (this.page === 0) GRecord.addCurFirstPayGift();
      else GRecord.addFirstPayBetterGift(this.page - 1);
      return GRecord.grant(this.rows[progress.claimed].reward, { toast: false });
    });
    showGains(gains);
    GConfig.emitEvent(GD.OnMessage.RefreshFirstPay);
  }

  onClickGoCharge(): void {
    this.node.destroy();
    GViewTop.loadView(AD.CptName.ViewShop);
  }

  ChangeAutoOpen(): void {
    GRecord.setFpayAutoOpen(!this.noAutoOpen.isChecked);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewFirstPayGift: ViewFirstPayGift;
  }
}
