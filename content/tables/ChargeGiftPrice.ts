import { PRICES, TOTALS } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { table } from './kit/table.ts';

/** What the parts of the super bundle cost alone. Nothing is sold for it: it stands struck out beside the price. */
function bundleInParts(adFree: string) {
  const parts = [adFree, 'card_0', 'card_1', 'card_2'].map((product) => PRICES[sold(product).priceId]);
  const sum = (currency: 0 | 1) => Number(parts.reduce((total, price) => total + price[currency], 0).toFixed(2));
  return { price_1: sum(0), price_2: sum(1) };
}

export default table('ChargeGiftPrice', (row) => {
  for (const [id, [yuan, dollars]] of Object.entries({ ...PRICES, ...TOTALS })) {
    row({ id: Number(id), price_1: yuan, price_2: dollars });
  }
  row({ id: 18, ...bundleInParts('jf35_1') });
  // The Bramor builds sell ad-free time at another price.
  row({ id: 22, ...bundleInParts('jf70') });
});
