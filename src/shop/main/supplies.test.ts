import { expect, it } from 'vitest';
import { maxQuantity } from './supplies.ts';

it.each([
  { limitedBy: 'diamonds', room: 600, diamonds: 249, leftToday: 10, most: 4 },
  { limitedBy: 'capacity', room: 600, diamonds: 500, leftToday: 10, most: 6 },
  { limitedBy: 'capacity, which the last purchase may exceed', room: 601, diamonds: 500, leftToday: 10, most: 7 },
  { limitedBy: "the day's purchases", room: 600, diamonds: 500, leftToday: 3, most: 3 },
])('the quantity of a supply is limited by $limitedBy', ({ limitedBy: _, most, ...limits }) => {
  expect(maxQuantity({ ...limits, goodsEach: 100, cost: 50 })).toBe(most);
});
