/*
 * Makes 30 levels with three rewards each, where coins and diamonds grow steadily.
 */
import { GD } from '../../src/base/define/GD.ts';
import { range } from './kit/range.ts';
import { coins, diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;
const LEVELS = 30;

/** The levels of the first month, which all later ones repeat. */
export default table('GiftData', (row) => {
  for (const level of range(1, LEVELS)) {
    // Level 10 gives 300 coins, 40 diamonds and, as a multiple of 5, one WhiteGold; level 12 gives
    // 3 RefineStoneEx instead.
    row({
      id: level - 1,
      version: 1,
      reward0: coins(100 + 20 * level),
      reward1: diamonds(20 + 2 * level),
      reward2: level % 5 === 0 ? item(ItemId.WhiteGold, 1) : item(ItemId.RefineStoneEx, 2 + Math.floor(level / 10)),
    });
  }
});
