import { GD } from '../../src/base/define/GD.ts';
import { priceAbove } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { berries, coins, item, rosedrops, scrap } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** [The main thing, what comes with it]. */
const DEALS = [
  [coins(300), item(ItemId.TransTicket, 1)],
  [berries(400), item(ItemId.RefreshTicket, 1)],
  [rosedrops(8), item(ItemId.RefreshTicket2, 1)],
  [scrap(150), item(ItemId.ForgeRes1, 30)],
  [item(ItemId.RefreshTicket, 3), item(ItemId.TransTicket, 1)],
];
/** The ids below belong to the gifts of the day, which share their counters. This one sells all deals together. */
const FIRST = 6;

export default table('DailyProChargeGift', (row) => {
  const all = sold('deals');
  for (const [index, [main, extra]] of DEALS.entries()) {
    const id = FIRST + index;
    const sale = sold(`deal_${index}`);
    row({
      id,
      name: `daily_deal_${id}`,
      ...sale,
      priceIdOld: priceAbove(sale.priceId),
      res: [main, extra],
      showRes: [extra],
      limit: 1,
      bgIndex: index + 1,
      ...(id === FIRST && {
        buyAllProdId: all.prodId,
        buyAllPriceId: all.priceId,
        buyAllIdOld: priceAbove(all.priceId),
      }),
    });
  }
});
