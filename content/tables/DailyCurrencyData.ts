import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** The tickets of the challenges: two a day, never more than two. */
export default table('DailyCurrencyData', (row) => {
  for (const id of [ItemId.ChCoinTicket, ItemId.ChGuardTicket, ItemId.AbExTicket, ItemId.ChBossTicket]) {
    row({ id, limit: 2, recover: 2 });
  }
});
