import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { relicGearId } from './kit/gearIds.ts';
import { hero, item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare, ResType } = GD;
const { White, Blue, Purple, Orange, Rainbow } = Rare;
const AURORA = 830;

/** What a part of a relic costs, by rarity. The shards of the worlds make none for these two. */
const PART_PRICES = [150, 300, 600, 1200];
const RELICS = [9, 10];
const part = (relic: number, slot: number, rare: number): Reward => ({
  type: ResType.RemainsEquip,
  id: relicGearId(relic, slot, rare),
  count: 1,
});

type Offer = readonly [res: Reward, price: number, max: number, rare: number, floor: number];

const ALWAYS: readonly Offer[] = [
  [item(ItemId.AbGachaTicket, 1), 40, 5, Blue, 0],
  [item(ItemId.BlessStone, 1), 60, 5, Purple, 5],
  ...[ItemId.ExWeaponStone0, ItemId.ExWeaponStone1, ItemId.ExWeaponStone2].map(
    (stone): Offer => [item(stone, 10), 40, 10, Blue, 0],
  ),
  [item(ItemId.LockStone, 2), 50, 5, Blue, 0],
  [item(ItemId.RandomMaze2, 1), 60, 3, Blue, 0],
  [hero(AURORA, 2), 200, 5, Rainbow, 3],
  // Each place of a relic has another rarity on sale.
  ...RELICS.flatMap((relic) =>
    PART_PRICES.map((price, rare): Offer => [part(relic, rare, rare), price, 2, rare, 3 * rare]),
  ),
];

/** On sale in some weeks only; without a server in every one. */
const FIRST_OF_WEEK = 50;
const SOMETIMES: readonly Offer[] = [
  ...RELICS.map((relic): Offer => [part(relic, 0, Orange), PART_PRICES[Orange], 1, Orange, 9]),
  [item(ItemId.WhiteGold, 1), 250, 2, Purple, 0],
  [item(ItemId.AbGachaTicket, 5), 150, 1, White, 0],
];

export default table('ChAbyssShop', (row) => {
  for (const [id, [res, price, max, rare, unlock]] of ALWAYS.entries()) {
    row({ id, sort: 10 + id, res, price, max, rare, unlock });
  }
  for (const [sort, [res, price, max, rare, unlock]] of SOMETIMES.entries()) {
    row({ id: FIRST_OF_WEEK + sort, week: 0, sort, res, price, max, rare, unlock });
  }
});
