/*
 * Makes one offer for each month, ending the day before the next month's offer starts.
 */
import { GD } from '../../src/base/define/GD.ts';
import { addDays, firstOfMonth, LAST_DAY, MONTHS } from './kit/days.ts';
import { FRIEND_BOXES } from './kit/itemIds.ts';
import { range } from './kit/range.ts';
import { diamonds, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';
import { offerTracks } from './kit/tracks.ts';

/**
 * The first list becomes reward1 and the second reward2, the same in each month.
 */
const AT_ONCE = [
  [diamonds(100), item(GD.ItemId.WhiteGold, 1)],
  [item(GD.ItemId.WhiteGold, 2), item(FRIEND_BOXES[0], 1)],
];

/** One for each month; the last one stays. */
export default table('GiftDateData', (row) => {
  for (const month of range(1, MONTHS)) {
    // The last month has no successor to take a day from, so it ends on LAST_DAY. Versions count
    // from 1 like the months, ids from 0.
    row({
      id: month - 1,
      startDay: firstOfMonth(month),
      endDay: month === MONTHS ? LAST_DAY : addDays(firstOfMonth(month + 1), -1),
      version: month,
      ...offerTracks('gift_title', ['jf37', 'jf38', 'jf41']),
      reward1: AT_ONCE[0],
      reward2: AT_ONCE[1],
      tip1: ['lb_track_now', 'lb_track_now', 'lb_track_both'],
      tip2: ['lb_track_all', 'lb_track_all'],
    });
  }
});
