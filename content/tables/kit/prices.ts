/** [Yuan, dollars] by the id of the price. Code names 0, 2, 3, 5, 8, 9, 20 and 21. */
export const PRICES: Readonly<Record<number, readonly [yuan: number, dollars: number]>> = {
  0: [6, 0.99],
  1: [12, 1.99],
  2: [18, 2.99],
  3: [30, 4.99],
  4: [45, 7.49],
  5: [68, 9.99],
  6: [98, 14.99],
  7: [128, 19.99],
  8: [88, 12.99],
  9: [138, 19.99],
  10: [198, 29.99],
  11: [328, 49.99],
  12: [648, 99.99],
  20: [6, 0.99],
  21: [138, 19.99],
};

/** What a yuan buys in the smallest pack. */
export const DIAMONDS_PER_YUAN = 10;

/**
 * Sums that several purchases may reach, not prices. They lie below the next full dollar, because each purchase is a
 * cent short of one.
 */
export const TOTALS: typeof PRICES = { 30: [30, 4.94], 31: [68, 9.89] };

const byValue = Object.entries(PRICES)
  .map(([id, [yuan]]) => ({ id: Number(id), yuan }))
  .sort((one, other) => one.yuan - other.yuan);

/** The next higher price: what a pack costs outside its offer. */
export function priceAbove(price: number): number {
  const [yuan] = PRICES[price];
  return byValue.find((other) => other.yuan > yuan)?.id ?? price;
}
