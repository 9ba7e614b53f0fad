import { GD } from '../../src/base/define/GD.ts';
import type { Reward } from '../../src/base/tables/columns.ts';
import { ObjectId } from '../../src/battle/objects/ids.ts';
import { coinPack, diamondPack } from '../art/names.ts';
import { WITH_PURCHASES } from './kit/builds.ts';
import { BURROW_KINDS, burrowMap } from './kit/mazes.ts';
import { PRICES } from './kit/prices.ts';
import { sold } from './kit/products.ts';
import { berries, coins, crystals, diamonds, item, rosedrops, scrap, wood } from './kit/rewards.ts';
import { type RowOf, table } from './kit/table.ts';

const { ItemId, Rare, ResType } = GD;
const { BountyBoard, Forge, MazeHouse, Tree } = ObjectId;
const { Blue, Purple, Orange, Red, Rainbow } = Rare;
/** The one colour of cells that no rarity has. */
const TEAL = 5;
const Section = { Coins: 2, Tickets: 3, Maps: 4, Things: 5, Diamonds: 6 } as const;

/** The larger a pack, the more diamonds for the money. */
const PACKS = [60, 305, 695, 1400, 3700, 7800];
const PACK_COLOURS = [Blue, TEAL, Purple, Rainbow, Red, Orange];
const SECTION_COLOURS = { 2: Orange, 3: Blue, 4: Purple, 5: TEAL };

/** Percent of what the same money buys in the smallest pack, in the currency where that is least. */
const worthOf = (count: number, price: number) =>
  Math.floor(
    Math.min(...PRICES[price].map((money, currency) => (100 * count * PRICES[0][currency]) / (PACKS[0] * money))),
  );

/** What the player must have before a supply is sold. */
type Need = Pick<RowOf<'ShopResData'>, 'level' | 'house' | 'weapon'>;
/** [Goods, diamonds, how often a day, what the player needs]. */
type Supply = readonly [res: Reward, cost: number, count: number, need?: Need];

/** A diamond is worth five coins, six berries, four wood or two crystals. */
const SUPPLIES: readonly (readonly [pos: 2 | 3 | 4 | 5, supplies: readonly Supply[]])[] = [
  [
    Section.Coins,
    [
      [coins(250), 50, 5],
      [coins(500), 100, 10],
      [coins(2500), 500, 3, { level: 15 }],
    ],
  ],
  [
    Section.Tickets,
    [
      [item(ItemId.RefreshTicket, 1), 20, 5],
      [item(ItemId.RefreshTicket2, 1), 20, 3, { house: BountyBoard }],
      [item(ItemId.TransTicket, 1), 20, 5, { level: 3 }],
      [item(ItemId.ExWeaponCoin, 1), 60, 3, { level: 15 }],
      [item(ItemId.AbGachaTicket, 1), 60, 3, { level: 35 }],
    ],
  ],
  [
    Section.Maps,
    // Which tier of a map is sold depends on the player's level; all of them cost the same.
    BURROW_KINDS.map((kind) => [{ type: ResType.Map, id: burrowMap(0, kind), count: 1 }, 80, 3, { house: MazeHouse }]),
  ],
  [
    Section.Things,
    [
      [berries(300), 50, 5],
      [wood(200), 50, 5],
      [crystals(100), 50, 5],
      [rosedrops(5), 50, 4, { level: 8 }],
      [scrap(150), 50, 5, { house: Forge }],
      [item(ItemId.ForgeRes1, 50), 50, 5, { house: Forge }],
      [item(ItemId.ForgeRes2, 10), 50, 5, { house: Forge }],
      [item(ItemId.MagicRes0, 100), 50, 5, { house: Tree }],
      [item(ItemId.MagicRes1, 50), 50, 5, { house: Tree }],
      [item(ItemId.MagicRes2, 15), 50, 5, { house: Tree }],
      ...[ItemId.ExWeaponStone0, ItemId.ExWeaponStone1, ItemId.ExWeaponStone2].map(
        (stone, weapon): Supply => [item(stone, 10), 40, 5, { weapon }],
      ),
      [item(ItemId.RefineStone, 10), 50, 4, { level: 30 }],
      [item(ItemId.RefineStoneEx, 5), 60, 4, { level: 30 }],
      [item(ItemId.LockStone, 2), 50, 4, { level: 30 }],
    ],
  ],
];

export default table('ShopResData', (row) => {
  for (const [index, count] of PACKS.entries()) {
    const sale = sold(`diamonds_${index}`);
    const worth = worthOf(count, sale.priceId);
    row({
      id: index,
      channel: WITH_PURCHASES,
      pos: Section.Diamonds,
      posId: index,
      res: diamonds(count),
      ...sale,
      icon: diamondPack(index + 1),
      color: String(PACK_COLOURS[index]),
      // The first purchase gives twice as much.
      proportion: 2 * worth,
      discount: worth - 100,
    });
  }

  let id = PACKS.length;
  for (const [pos, supplies] of SUPPLIES) {
    for (const [place, [res, cost, count, need]] of supplies.entries()) {
      const isMap = pos === Section.Maps;
      row({
        id: id++,
        pos,
        posId: isMap ? place : 0,
        ...need,
        res,
        cost,
        count,
        // Once a day an ad pays for the first thing of a section.
        adCount: place === 0 && !isMap ? 1 : 0,
        icon: pos === Section.Coins ? coinPack(place + 1) : undefined,
        color: String(SECTION_COLOURS[pos]),
      });
    }
  }
});
