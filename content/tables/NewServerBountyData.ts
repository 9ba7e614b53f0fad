import { GD } from '../../src/base/define/GD.ts';
import { FIRST_WEEK } from './kit/firstWeek.ts';
import { berries, coins, crystals, item, rosedrops } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** A week has 770 points, so the last chest forgives one missed bounty. */
const POINTS = [20, 20, 20, 20, 30];

/** The five of each day. */
const rewardsOf = (day: number) => [
  coins(100 + 50 * day),
  berries(100 + 50 * day),
  rosedrops(3 + day),
  crystals(30 + 10 * day),
  item(GD.ItemId.RefreshTicket, 1),
];

export default table('NewServerBountyData', (row) => {
  for (const [day, bounties] of FIRST_WEEK.entries()) {
    const rewards = rewardsOf(day);
    for (const [index, bounty] of bounties.entries()) {
      row({ id: bounties.length * day + index, ...bounty, progress: POINTS[index], reward: rewards[index] });
    }
  }
});
