import { PRICES } from './prices.ts';
import { sold } from './products.ts';

/** How the two paid tracks of a pass or fund are offered, and both together. */
export function offerTracks(title: string, products: readonly [first: string, second: string, both: string]) {
  const sales = products.map(sold);
  const [first, second] = sales.map(({ priceId }) => PRICES[priceId][0]);
  const apart = Object.keys(PRICES).find((id) => PRICES[Number(id)][0] === first + second);
  if (!apart) throw new Error(`No price is that of ${products[0]} and ${products[1]} together`);
  return {
    priceId: sales.map(({ priceId }) => priceId),
    prodId: sales.map(({ prodId }) => prodId),
    priceIdAllDis: Number(apart),
    bg: ['shop_box_2', 'shop_box_3'],
    title: [`${title}_0`, `${title}_1`],
  };
}
