import { GD } from '../../src/base/define/GD.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId } = GD;

/** What is in a picnic basket: something to eat, something to build with, something to use up. */
const FIELDS = [
  [item(ItemId.Meat, 600), item(ItemId.Coin, 500), item(ItemId.RedCrystal, 10)],
  [item(ItemId.Wood, 400), item(ItemId.Crystal, 200), item(ItemId.ForgeRes0, 60)],
  [item(ItemId.RefreshTicket, 3), item(ItemId.RefreshTicket2, 3), item(ItemId.TransTicket, 3)],
];

export default table('DailyFieldData', (row) => {
  for (const [id, rewardArray] of FIELDS.entries()) row({ id, name: `daily_field_${id}`, rewardArray });
});
