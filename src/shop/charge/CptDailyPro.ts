import type { DailyProChargeGift } from '../../base/tables/shop.ts';
import { GRecord } from '../../record/GRecord.ts';
import { buyProduct } from '../../screens/offers/buyProduct.ts';
import { OfferCell } from '../../screens/offers/OfferCell.ts';

/** How often a deal can still be bought today. */
export const dealsLeft = ({ id, limit }: DailyProChargeGift): number => limit - GRecord.getDailyChargeGift(id);

/** A deal of the day: a small pack below its usual price. */
export class CptDailyPro extends OfferCell {
  private deal!: DailyProChargeGift;

  init(deal: DailyProChargeGift): void {
    const { id, name, bgIndex, res, showRes, priceId, priceIdOld, limit } = deal;
    this.deal = deal;
    this.node.name = `deal${id}`;
    this.showOffer({
      name,
      colour: bgIndex,
      picture: `texture/ui/shop/${name}`,
      goods: [res[0], ...showRes],
      price: priceId,
      oldPrice: priceIdOld,
      stock: { left: dealsLeft(deal), limit },
    });
  }

  onClickBuy(): void {
    buyProduct(this, this.deal.prodId);
  }
}
