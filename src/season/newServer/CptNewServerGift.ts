import type { NewServerGift } from '../../base/tables/season.ts';
import { showGains } from '../../record/resources/showGains.ts';
import { claimAdGift, giftsLeft } from '../../record/season/newServerRewards.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import { OfferCell } from '../../screens/offers/OfferCell.ts';

/** The shop boxes of a wave's gifts, from the free one to the largest. */
const COLOURS = [5, 1, 1, 2, 4];

/** A starter gift, sold for money or given for an ad. */
export class CptNewServerGift extends OfferCell {
  private gift: NewServerGift | null = null;

  initGift(gift: NewServerGift): void {
    this.gift = gift;
    this.node.name = `gift${gift.id}`;
    this.refresh();
  }

  private refresh(): void {
    const { gift } = this;
    if (!gift) return;
    this.showOffer({
      name: gift.name,
      colour: COLOURS[gift.id % COLOURS.length],
      picture: `texture/ui/welcome/gift_${gift.id}`,
      goods: gift.reward,
      price: gift.priceId < 0 ? 'ad' : gift.priceId,
      stock: { left: giftsLeft(gift), limit: gift.limit },
    });
  }

  override onClickBuy(): void {
    const { gift } = this;
    if (!gift) return;
    // The last one may have arrived meanwhile, from an earlier ad or order.
    if (giftsLeft(gift) < 1) this.refresh();
    else if (gift.priceId >= 0) buyProduct(this, gift.prodId);
    else GViewTop.showRewardAd(0, () => this.onAdWatched(gift));
  }

  private onAdWatched(gift: NewServerGift): void {
    showGains(claimAdGift(gift));
    if (this.isValid) this.refresh();
  }
}
