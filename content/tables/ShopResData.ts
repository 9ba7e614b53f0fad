import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { diamondPack } from '../art/names.ts';
import { WITH_PURCHASES } from './kit/builds.ts';
import { BURROW_KINDS, burrowMap } from './kit/mazes.ts';
import { DIAMONDS_PER_YUAN, PRICES } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { berries, coins, crystals, diamonds, item, rosedrops, scrap, wood } from './kit/rewards.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare, ResType } = GD;
const { White, Blue, Purple, Orange, Red, Rainbow } = Rare;
const Section = { Coins: 2, Tickets: 3, Maps: 4, Things: 5, Diamonds: 6 } as const;

/** The larger a pack, the more diamonds for the money. */
const PACKS = [60, 300, 680, 1340, 3700, 7800];
const PACK_COLOURS = [White, Blue, Purple, Orange, Red, Rainbow];

/** [Goods, diamonds, how often a day, colour, the player's level from which it is sold]. */
type Supply = readonly [res: Reward, cost: number, count: number, colour: number, level?: number];

/** A diamond is worth five coins, six berries, four wood or two crystals. */
const SUPPLIES: readonly (readonly [pos: 2 | 3 | 4 | 5, supplies: readonly Supply[]])[] = [
  [
    Section.Coins,
    [
      [coins(250), 50, 5, White],
      [coins(500), 100, 10, Blue],
      [coins(2500), 500, 3, Purple, 15],
    ],
  ],
  [
    Section.Tickets,
    [
      [item(ItemId.RefreshTicket, 1), 20, 5, Blue],
      [item(ItemId.RefreshTicket2, 1), 20, 3, Blue, 9],
      [item(ItemId.TransTicket, 1), 20, 5, Blue, 6],
      [item(ItemId.ExWeaponCoin, 1), 60, 3, Orange, 15],
      [item(ItemId.AbGachaTicket, 1), 60, 3, Purple, 35],
    ],
  ],
  [
    Section.Maps,
    // Which tier of a map is sold depends on the player's level; all of them cost the same.
    BURROW_KINDS.map((kind) => [{ type: ResType.Map, id: burrowMap(0, kind), count: 1 }, 80, 3, Purple]),
  ],
  [
    Section.Things,
    [
      [berries(300), 50, 5, White],
      [wood(200), 50, 5, White],
      [crystals(100), 50, 5, Blue],
      [rosedrops(5), 50, 4, Purple, 8],
      [scrap(150), 50, 5, White, 8],
      [item(ItemId.ForgeRes1, 50), 50, 5, Blue, 8],
      [item(ItemId.ForgeRes2, 10), 50, 5, Purple, 10],
      [item(ItemId.MagicRes0, 100), 50, 5, White, 15],
      [item(ItemId.MagicRes1, 50), 50, 5, Blue, 15],
      [item(ItemId.MagicRes2, 15), 50, 5, Purple, 15],
      ...[ItemId.ExWeaponStone0, ItemId.ExWeaponStone1, ItemId.ExWeaponStone2].map(
        (stone): Supply => [item(stone, 10), 40, 5, Blue, 20],
      ),
      [item(ItemId.RefineStone, 10), 50, 4, Blue, 30],
      [item(ItemId.RefineStoneEx, 5), 60, 4, Purple, 30],
      [item(ItemId.LockStone, 2), 50, 4, Blue, 30],
    ],
  ],
];

export default table('ShopResData', (row) => {
  for (const [index, count] of PACKS.entries()) {
    const sale = sold(`diamonds_${index}`);
    const usual = DIAMONDS_PER_YUAN * PRICES[sale.priceId][0];
    row({
      id: index,
      channel: WITH_PURCHASES,
      pos: Section.Diamonds,
      posId: index,
      res: diamonds(count),
      ...sale,
      icon: diamondPack(index + 1),
      color: String(PACK_COLOURS[index]),
      // In percent of what the money usually buys; the first purchase gives twice as much.
      proportion: Math.round((200 * count) / usual),
      discount: Math.round((100 * count) / usual) - 100,
    });
  }

  let id = PACKS.length;
  for (const [pos, supplies] of SUPPLIES) {
    for (const [place, [res, cost, count, colour, level]] of supplies.entries()) {
      const isMap = pos === Section.Maps;
      row({
        id: id++,
        pos,
        posId: isMap ? place : 0,
        level,
        res,
        cost,
        count,
        // Once a day an ad pays for the first thing of a section.
        adCount: place === 0 && !isMap ? 1 : 0,
        color: String(colour),
      });
    }
  }
});
