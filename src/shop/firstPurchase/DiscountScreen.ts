import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { FirstDiscountGift } from '../../base/tables/shop.ts';
import { GRecord } from '../../record/GRecord.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import type { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { discountGifts, discountProgress, isWaiting } from '../buttons/offerProgress.ts';
import type { CptGiftDay } from './CptGiftDay.ts';
import { GiftScreen } from './GiftScreen.ts';

const { OnMessage } = GD;

/** Base class of the two screens that sell a discounted gift, of which one part arrives on each of three days. */
export abstract class DiscountScreen extends GiftScreen {
  days: readonly CptGiftDay[] = [];
  buyButton!: CptPriceButton;

  /** Also the index of the gift's counters in the record. */
  protected page = 0;

  protected get gift(): FirstDiscountGift {
    return discountGifts()[this.page];
  }

  protected override start(): void {
    if (discountGifts().length === 0) {
      this.node.destroy();
      return;
    }
    this.noAutoOpen.isChecked = !GRecord.getFdgAutoOpen();
    for (const event of [OnMessage.DayChange, OnMessage.RefreshFirstDiscount]) this.subscribe(event, this.refresh);
    this.initViewFirstDiscountGift();
  }

  initViewFirstDiscountGift(): void {
    this.refresh();
  }

  refresh(): void {
    const { priceId, priceIdOri, reward_1, reward_2, reward_3, rewardShow_1 } = this.gift;
    const progress = discountProgress(this.page);
    const firstDay = [...reward_1.slice(0, 1), ...rewardShow_1.slice(1, 2)];
    this.showGift(this.days, [firstDay, reward_2.slice(0, 2), reward_3.slice(0, 2)], progress);
    if (progress.unlocked > 0) this.buyButton.hide();
    else this.buyButton.showPrice(priceId, priceIdOri);
  }

  onClickBuy(): void {
    buyProduct(this, this.gift.prodId, { onDelivered: () => this.node.destroy() });
  }

  onClickGet(): void {
    this.node.destroy();
    const progress = discountProgress(this.page);
    if (!isWaiting(progress)) return;
    const { reward_1, reward_2, reward_3 } = this.gift;
    const reward = [reward_1, reward_2, reward_3][progress.claimed];
    const gains = GRecord.savingOnce(() => {
      GRecord.addCurFirstDiscountGift(this.page);
      return GRecord.grant(reward, { toast: false, gainPath: GD.GainPath.Recharge });
    });
    showGains(gains);
    GConfig.emitEvent(OnMessage.RefreshFirstDiscount);
    GConfig.emitEvent(OnMessage.RefreshFirstDisExtra);
  }

  ChangeAutoOpen(): void {
    GRecord.setFdgAutoOpen(!this.noAutoOpen.isChecked);
  }
}
