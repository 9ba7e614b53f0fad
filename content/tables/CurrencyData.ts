import { GD } from '../../src/base/define/GD.ts';
import { ITEM_ICONS } from '../art/names.ts';
import fields from './DailyFieldData.ts';
import { boxDrop, deepMapDrop, mapDrop } from './kit/boxDrops.ts';
import { BERRY_BASKET, COIN_SACK, FRIEND_BOXES, PICNIC_BASKET, TINKERS_BOX } from './kit/itemIds.ts';
import { BURROW_KINDS } from './kit/mazes.ts';
import { pubHeroes } from './kit/pubHeroes.ts';
import { range } from './kit/range.ts';
import { hero } from './kit/rewards.ts';
import { type RowOf, table } from './kit/table.ts';
import paths from './ResPathData.ts';

const { ItemId, Rare } = GD;
const { White, Blue, Purple, Orange, Red } = Rare;
type Item = RowOf<'CurrencyData'>;

/** All others are blue. */
const RARITIES: readonly (readonly [rare: GD.Rare, items: readonly number[]])[] = [
  [White, [ItemId.Coin, ItemId.Meat, ItemId.Wood, ItemId.ForgeRes0, ItemId.glooCoin, ItemId.Token]],
  [
    Purple,
    [
      ...[ItemId.Diamond, ItemId.RedCrystal, ItemId.ExWeaponLuck, ItemId.ForgeRes2, ItemId.MagicRes1],
      ...[ItemId.AbExchangeCoin, ItemId.AbGachaTicket, ItemId.RefineStoneEx, ItemId.LockStone],
      ...[ItemId.ChBossExchangeCoin, ItemId.FundGrowAdv, ItemId.Fund2Adv, ItemId.FundRecruitAdv],
      ...range(ItemId.RelicUpRes, ItemId.RelicUpRes10),
      ...[FRIEND_BOXES[1], PICNIC_BASKET],
      ...range(ItemId.RandomRankMaze0, ItemId.RandomRankMaze3),
    ],
  ],
  [
    Orange,
    [
      ...[ItemId.ExWeaponCoin, ItemId.MagicRes2, ItemId.VipBattlePass, ItemId.giftReward1, ItemId.BlessStone],
      ...[ItemId.WhiteGold, ItemId.FundGrowLux, ItemId.Fund2Lux, ItemId.FundRecruitLux],
      ...range(ItemId.RelicRes, ItemId.RelicRes10),
      FRIEND_BOXES[2],
    ],
  ],
  [Red, [ItemId.giftReward2]],
];

/** The most that one can hold. The pantry adds to the first three. */
const ROOM: readonly (readonly [max: number, items: readonly number[]])[] = [
  [500, [ItemId.Meat, ItemId.Wood, ItemId.Crystal]],
  [9, [ItemId.Magic0, ItemId.Magic1, ItemId.Magic2]],
  [4, [ItemId.ChCoinTicket, ItemId.ChGuardTicket, ItemId.AbExTicket, ItemId.ChBossTicket]],
];

/** A lack of an item lists its sources only if it has a rate, so every item with sources has one. */
const WITH_SOURCES = paths.rows.flatMap(({ resType, resId }) => (resType === GD.ResType.Item ? resId : []));

/** How many of an item a diamond is worth. */
const RATES: readonly (readonly [rate: number, items: readonly number[]])[] = [
  [6, [ItemId.Meat]],
  [5, [ItemId.Coin]],
  [4, [ItemId.Wood]],
  [3, [ItemId.ForgeRes0]],
  [2, [ItemId.Crystal, ItemId.MagicRes0]],
  [1, WITH_SOURCES],
];

/** What the bag leaves out: marks of purchases, what nobody owns any more, and experience, which turns into levels. */
const HIDDEN: readonly number[] = [
  ...[ItemId.Exp, ItemId.glooCoin, ItemId.Token, ItemId.VipBattlePass, ItemId.giftReward1, ItemId.giftReward2],
  ...range(ItemId.FundGrowAdv, ItemId.Fund2Lux),
  ...[ItemId.FundRecruitAdv, ItemId.FundRecruitLux],
];

const BOXES: Readonly<Record<number, Partial<Item>>> = {
  ...Object.fromEntries(
    [COIN_SACK, BERRY_BASKET, TINKERS_BOX].map((box) => [box, { dropId: boxDrop(box), dropOnce: true }]),
  ),
  ...Object.fromEntries(
    BURROW_KINDS.flatMap((kind) => [
      [ItemId.RandomMaze0 + kind, { dropId: mapDrop(kind) }],
      [ItemId.RandomRankMaze0 + kind, { dropId: deepMapDrop(kind) }],
    ]),
  ),
  [FRIEND_BOXES[0]]: { gift: pubHeroes(Blue).map((id) => hero(id, 10)) },
  [FRIEND_BOXES[1]]: { gift: pubHeroes(Purple).map((id) => hero(id, 8)) },
  [FRIEND_BOXES[2]]: { gift: pubHeroes(Orange).map((id) => hero(id, 5)) },
  [PICNIC_BASKET]: { field: fields.rows.map(({ id }) => id) },
};

/** The value of the first list that holds the item. */
const valueFor = <Value>(lists: readonly (readonly [Value, readonly number[]])[], item: number) =>
  lists.find(([, items]) => items.includes(item))?.[0];

export default table('CurrencyData', (row) => {
  for (const [key, icon] of Object.entries(ITEM_ICONS)) {
    const id = Number(key);
    row({
      id,
      name: `item_name_${id}`,
      desc: `item_desc_${id}`,
      icon,
      rare: valueFor(RARITIES, id) ?? Blue,
      max: valueFor(ROOM, id),
      visible: !HIDDEN.includes(id),
      rate: valueFor(RATES, id),
      ...BOXES[id],
    });
  }
});
