import { GD } from '../../src/base/define/GD.ts';
import { boxDrop, deepMapDrop, festivalDrop, mapDrop } from './kit/boxDrops.ts';
import { forgeDrop } from './kit/dropIds.ts';
import { heapOf } from './kit/dropItems.ts';
import { all, anyOf, boxOf, chances, type DropRow, oneOf, scatter } from './kit/dropRows.ts';
import { FOE_DROPS } from './kit/foeDrops.ts';
import { FORGE_TIERS } from './kit/forge.ts';
import { fruitId, GEAR_TIERS, gearId, leafId, relicGearId, TREE_TIERS } from './kit/gearIds.ts';
import { BERRY_BASKET, COIN_SACK, FRIEND_BOXES, TINKERS_BOX } from './kit/itemIds.ts';
import { BURROW_KINDS, BURROW_TIERS, burrowMap, CHALLENGE_LEVELS } from './kit/mazes.ts';
import { pubHeroes } from './kit/pubHeroes.ts';
import { range } from './kit/range.ts';
import {
  ANY_PACK,
  ANY_PIECE,
  BOSS_DROPS,
  bountyBerries,
  bountyCoins,
  bountyDrop,
  bountyExtra,
  CHEST_LEVELS,
  ChestDrop,
  ChestPart,
  chestDrop,
  chestWorld,
  deepDrop,
  FINE_GEAR,
  FRUITS,
  Harvest,
  heroPack,
  LEAVES,
  PLAIN_GEAR,
  PUB_HEROES,
  relicDrop,
  SHOP_MAPS,
  SupportHeroes,
  watchDrop,
} from './kit/rewardDrops.ts';
import { table } from './kit/table.ts';

const { ItemId, Rare, ResType } = GD;
const { White, Blue, Purple, Orange, Red, Rainbow } = Rare;
const [WEAPON, CHARM] = [0, 1];
const CLASSES = range(0, 2);
const SIR_CRUMB = 130;

const common = [White, Blue, Purple].flatMap(pubHeroes);
const weighed = (rare: number, weight: number) => pubHeroes(rare).map((id) => [id, weight] as const);

const heroDrops: readonly DropRow[] = [
  ...range(White, Red).map((rare) => oneOf(PUB_HEROES + rare, ResType.Hero, weighed(rare, 10))),
  oneOf(SupportHeroes.Upper, ResType.Hero, [...weighed(Blue, 10), ...weighed(Purple, 10)]),
  oneOf(SupportHeroes.Lower, ResType.Hero, [
    ...weighed(Blue, 2),
    ...weighed(Purple, 10),
    ...weighed(Orange, 10),
    ...weighed(Red, 4),
  ]),
  anyOf(SupportHeroes.FirstNight, ResType.Hero, [SIR_CRUMB]),
  ...common.map((hero) => all(heroPack(hero), ResType.Hero, [[hero, 3]])),
  anyOf(ANY_PACK, ResType.Drop, common.map(heroPack)),
  anyOf(ANY_PIECE, ResType.Hero, common),
];

/** How often gear has each rarity; red gear begins with tier 30. */
const PLAIN = [60, 30, 9, 1];
const FINE = [25, 40, 26, 8, 1];
const FORGED = [50, 35, 13, 2];
const FORGED_BETTER = [0, 60, 30, 10];

function gearOf(id: number, tier: number, slots: readonly number[], weights: readonly number[]): DropRow {
  const entries = weights.flatMap((weight, rare) =>
    weight === 0 || (rare === Red && tier < 30)
      ? []
      : CLASSES.flatMap((job) => slots.map((slot) => [gearId(tier, job, slot, rare), weight] as const)),
  );
  return oneOf(id, ResType.Equip, entries);
}

const gearDrops: readonly DropRow[] = [
  ...GEAR_TIERS.flatMap((tier, index) => [
    gearOf(PLAIN_GEAR + index, tier, [WEAPON, CHARM], PLAIN),
    gearOf(FINE_GEAR + index, tier, [WEAPON, CHARM], FINE),
  ]),
  ...FORGE_TIERS.flatMap((tier, index) => [
    gearOf(forgeDrop(index + 1, 0), tier, [WEAPON], FORGED),
    gearOf(forgeDrop(index + 1, 1), tier, [CHARM], FORGED),
    gearOf(forgeDrop(index + 1, 2), tier, [WEAPON, CHARM], FORGED_BETTER),
  ]),
  ...TREE_TIERS.map((tier, index) =>
    oneOf(
      LEAVES + index,
      ResType.TreeEquip,
      // The blossom, slot 6, is the rarest place.
      range(0, 6).flatMap((slot) =>
        [50, 32, 14, 4].map((weight, rare) => [leafId(tier, slot, rare), slot === 6 ? weight : 2 * weight] as const),
      ),
    ),
  ),
  ...range(White, Orange).map((rare) =>
    anyOf(
      FRUITS + rare,
      ResType.TreeEquip,
      // Those of rarer heroes are orange, too.
      (rare === Orange ? [Orange, Red, Rainbow] : [rare]).flatMap(pubHeroes).map(fruitId),
    ),
  ),
  ...range(0, 8).map((relic) =>
    oneOf(
      relicDrop(relic),
      ResType.RemainsEquip,
      range(0, 3).flatMap((slot) =>
        [55, 30, 12, 3].map((weight, rare) => [relicGearId(relic, slot, rare), weight] as const),
      ),
    ),
  ),
];

/** Each difficulty gives a tenth more. */
const harvest = [
  [Harvest.Wood, ItemId.Wood, 2],
  [Harvest.MuchWood, ItemId.Wood, 3],
  [Harvest.Ore, ItemId.Crystal, 1],
  [Harvest.MuchOre, ItemId.Crystal, 2],
].flatMap(([id, item, count]) =>
  range(0, 9).map((difficulty) => scatter(id + difficulty, [[heapOf(item, 1), count * (100 + 10 * difficulty)]])),
);

const anyMap = BURROW_KINDS.map((kind) => ItemId.RandomMaze0 + kind);
const boxes: readonly DropRow[] = [
  boxOf(boxDrop(COIN_SACK), ItemId.Coin, 400, 600),
  boxOf(boxDrop(BERRY_BASKET), ItemId.Meat, 500, 700),
  boxOf(boxDrop(TINKERS_BOX), ItemId.ForgeRes0, 40, 60),
  ...BURROW_KINDS.flatMap((kind) =>
    BURROW_TIERS.flatMap((tier) => [
      anyOf(mapDrop(kind) + tier, ResType.Map, [burrowMap(tier, kind)]),
      anyOf(deepMapDrop(kind) + tier, ResType.Map, [burrowMap(Math.min(9, tier + 1), kind)]),
    ]),
  ),
  ...BURROW_TIERS.map((tier) =>
    anyOf(
      SHOP_MAPS + tier,
      ResType.Map,
      BURROW_KINDS.map((kind) => burrowMap(tier, kind)),
    ),
  ),
  ...range(ItemId.ActItemBaoZhu, ItemId.ActItemZongZi).map((item) =>
    scatter(festivalDrop(item), [[heapOf(item, 1), 100]]),
  ),
];

const { Coins, Berries, CoinsOrBerries, Crystals, ManyCoins, Scrap, Finds, Treasure } = ChestPart;
/** A fixed number of one item. */
const some = (id: number, item: number, count: number) => all(id, ResType.Item, [[item, count]]);

const chests = CHEST_LEVELS.flatMap((level, step): DropRow[] => {
  const coins = Math.round(14 + 0.8 * level);
  const world = chestWorld(step);
  // There is one tier of gear more below level 10.
  const gear = PLAIN_GEAR + (step === 0 ? 0 : step + 1);
  return [
    some(chestDrop(Coins, step), ItemId.Coin, coins),
    some(chestDrop(Berries, step), ItemId.Meat, Math.round(14 + 1.2 * level)),
    anyOf(chestDrop(CoinsOrBerries, step), ResType.Drop, [chestDrop(Coins, step), chestDrop(Berries, step)]),
    some(chestDrop(Crystals, step), ItemId.Crystal, Math.round(6 + 0.4 * level)),
    some(chestDrop(ManyCoins, step), ItemId.Coin, 3 * coins),
    some(chestDrop(Scrap, step), ItemId.ForgeRes0, Math.round(4 + 0.2 * level)),
    oneOf(chestDrop(Finds, step), ResType.Drop, [
      [chestDrop(Scrap, step), 50],
      [ChestDrop.Rosedrop, 25],
      [gear, 20],
      [ChestDrop.Map, 5],
    ]),
    world === 0
      ? some(chestDrop(Treasure, step), ItemId.ForgeRes2, 3)
      : some(chestDrop(Treasure, step), ItemId.RelicRes + Math.min(8, world - 1), 2),
  ];
});

const rewards: readonly DropRow[] = [
  ...chests,
  some(ChestDrop.Rosedrop, ItemId.RedCrystal, 1),
  anyOf(ChestDrop.Map, ResType.Item, anyMap),
  some(ChestDrop.Diamonds, ItemId.Diamond, 5),
  some(ChestDrop.ManyDiamonds, ItemId.Diamond, 20),
  anyOf(ChestDrop.Box, ResType.Item, [COIN_SACK, BERRY_BASKET, TINKERS_BOX]),
  anyOf(ChestDrop.Token, ResType.Item, [ItemId.RefreshTicket, ItemId.RefreshTicket2]),

  ...[150, 250, 400, 700].flatMap((coins, rare) => [
    some(bountyCoins(rare), ItemId.Coin, coins),
    some(bountyBerries(rare), ItemId.Meat, 1.2 * coins),
    anyOf(bountyDrop(rare), ResType.Drop, [bountyCoins(rare), bountyBerries(rare)]),
  ]),
  anyOf(bountyExtra(White), ResType.Item, [ItemId.RefreshTicket2, ItemId.TransTicket]),
  anyOf(bountyExtra(Blue), ResType.Item, [ItemId.RefreshTicket, TINKERS_BOX]),
  anyOf(bountyExtra(Purple), ResType.Item, anyMap),
  anyOf(bountyExtra(Orange), ResType.Item, [ItemId.WhiteGold, FRIEND_BOXES[0]]),

  // Six pieces and one more with each level, in packs of three as far as they go.
  ...CHALLENGE_LEVELS.map((level) =>
    all(watchDrop(level), ResType.Drop, [
      [ANY_PACK, 2 + Math.floor(level / 3)],
      ...(level % 3 === 0 ? [] : [[ANY_PIECE, level % 3] as const]),
    ]),
  ),
  ...[0, 10, 20].map((floor, depth) =>
    chances(deepDrop(floor), [
      [FRUITS + depth, 25],
      [FRUITS + depth + 1, 10],
      [LEAVES + 2 + 3 * depth, 100],
    ]),
  ),
  ...range(0, 7).map((marks) =>
    all(BOSS_DROPS + marks, ResType.Item, [
      [ItemId.ChBossExchangeCoin, 10 + 10 * marks],
      [ItemId.RedCrystal, 2 + marks],
    ]),
  ),
];

export default table('DropData', (row) => {
  for (const drop of [...heroDrops, ...FOE_DROPS, ...gearDrops, ...harvest, ...boxes, ...rewards]) row(drop);
});
