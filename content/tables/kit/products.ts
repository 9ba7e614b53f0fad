/** What it is called in stores, and the id of its price. */
type Sale = readonly [name: string, price: number];

/** Products of one kind, from 0 on. */
const numbered = (kind: string, name: string, prices: readonly number[]): Record<string, Sale> =>
  Object.fromEntries(prices.map((price, index) => [`${kind}_${index}`, [`${name} ${index + 1}`, price]]));

/** Everything that stores sell. The code knows those that start with "jf". */
export const PRODUCTS: Readonly<Record<string, Sale>> = {
  jf35_1: ['Quiet Time for Life', 2],
  jf70: ['Quiet Time for Life', 3],
  jf52: ['Quiet Time for 7 Days', 0],
  jf72: ['Quiet Time for 7 Days', 2],
  jf42: ['All Cards and Quiet Time', 9],
  jf71: ['All Cards and Quiet Time', 21],
  jf36: ['Season Pass', 3],
  jf37: ['Lantern Pass Plus', 3],
  jf38: ['Lantern Pass Grand', 5],
  jf41: ['Both Lantern Passes', 8],
  jf39: ['Growth Fund Plus', 3],
  jf40: ['Growth Fund Grand', 5],
  jf53: ['Both Growth Funds', 8],
  jf55: ['Taproom Fund Plus', 3],
  jf56: ['Taproom Fund Grand', 5],
  jf57: ['Both Taproom Funds', 8],
  jf49: ['Special Delivery', 0],
  jf68: ['Three Visitors: Morning', 0],
  jf73: ['Three Visitors: Midnight', 2],
  jf74: ['Three Visitors: Sunset', 3],

  ...numbered('card', 'Card', [3, 5, 6]),
  ...numbered('diamonds', 'Diamond Pack', [0, 3, 5, 7, 11, 12]),
  ...numbered('daily', 'Daily Gift', [0, 0, 1, 1, 2, 3]),
  ...numbered('deal', 'Deal of the Day', [0, 0, 0, 0, 0]),
  deals: ['All Deals of the Day', 2],
  ...numbered('weekly', 'Weekly Gift', [1, 2, 3, 3, 5, 6]),
  ...numbered('welcome', 'Party Gift', [0, 1, 2, 3, 1, 2, 3, 5]),
  // Limited packs of one price share a product; orders tell them apart by the id of the pack.
  ...numbered('pack', 'Limited Pack', [1, 3, 5]),
};

/** The columns of whatever sells the product. */
export function sold(prodId: string) {
  if (!PRODUCTS[prodId]) throw new Error(`No store sells "${prodId}"`);
  return { priceId: PRODUCTS[prodId][1], prodId };
}
