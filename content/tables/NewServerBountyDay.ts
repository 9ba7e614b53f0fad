import { FIRST_WEEK } from './kit/firstWeek.ts';
import { table } from './kit/table.ts';

export default table('NewServerBountyDay', (row) => {
  for (const [id, bounties] of FIRST_WEEK.entries()) {
    row({ id, bountyId: bounties.map((_, index) => bounties.length * id + index) });
  }
});
