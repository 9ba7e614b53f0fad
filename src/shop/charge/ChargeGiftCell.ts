import { showGains } from '../../record/resources/showGains.ts';
import {
  type ChargeGift,
  type GiftTable,
  isFreeByAd,
  takeGiftForAd,
  timesBought,
} from '../../record/shop/chargeShop.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import { OfferCell } from '../../screens/offers/OfferCell.ts';

/** A gift that is sold again each day or week. An ad may pay for the first one. */
abstract class ChargeGiftCell extends OfferCell {
  protected abstract readonly table: GiftTable;

  private gift!: ChargeGift;

  init(gift: ChargeGift): void {
    const { id, name, bgIndex, res, priceId, limit, act } = gift;
    this.gift = gift;
    this.node.name = `gift${id}`;
    this.showOffer({
      name,
      colour: bgIndex,
      picture: `texture/ui/shop/${name}`,
      goods: res,
      price: isFreeByAd(this.table, gift) ? 'ad' : priceId,
      stock: { left: limit - timesBought(this.table, gift), limit },
      tag: act > 0 ? 'lb_activity' : undefined,
    });
  }

  onClickBuy(): void {
    const { table, gift } = this;
    if (!isFreeByAd(table, gift)) {
      buyProduct(this, gift.prodId);
      return;
    }
    GViewTop.showRewardAd(0, () => {
      showGains(takeGiftForAd(gift));
    });
  }
}

export class CptDailyGift extends ChargeGiftCell {
  protected readonly table = 'DailyChargeGift';
}

export class CptWeeklyGift extends ChargeGiftCell {
  protected readonly table = 'WeeklyChargeGift';
}
