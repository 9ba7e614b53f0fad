import { GD } from '../../src/base/define/GD.ts';
import { ANY_MAP } from './kit/itemIds.ts';
import { range } from './kit/range.ts';
import { type Source, sourceId } from './kit/sources.ts';
import { table } from './kit/table.ts';

const { ItemId, ResType } = GD;

/** Items that are found in the same places, the best place first. */
const ITEMS: readonly (readonly [items: readonly number[], ...sources: Source[]])[] = [
  [[ItemId.Coin], 'foes', 'vault', 'burrows', 'chests', 'town', 'supplies'],
  [[ItemId.Diamond], 'tasks', 'chests', 'tower', 'diamonds'],
  [[ItemId.Exp], 'foes', 'elites', 'bosses'],
  [[ItemId.RefreshTicket], 'tasks', 'dispatch', 'benefits'],
  [[ItemId.RefreshTicket2], 'tasks', 'dispatch', 'benefits'],
  [[ItemId.RedCrystal], 'elites', 'bosses', 'far_foes', 'chests', 'daily_boss'],
  [[ItemId.PassPoint], 'tasks'],
  [[ItemId.Meat], 'foes', 'burrows', 'chests', 'dispatch', 'supplies'],
  [[ItemId.Wood], 'trees', 'town', 'supplies'],
  [[ItemId.Crystal], 'ore', 'town', 'chests', 'far_foes', 'supplies'],
  [range(ItemId.ExWeaponStone0, ItemId.ExWeaponStone2), 'cellar', 'deep'],
  [[ItemId.ExWeaponLuck], 'cellar'],
  [[ItemId.ExWeaponCoin], 'tasks', 'daily_boss'],
  [[ItemId.ForgeRes0], 'foes', 'burrows', 'chests', 'decompose'],
  [[ItemId.ForgeRes1, ItemId.ForgeRes2], 'foes', 'burrows', 'daily_boss'],
  [range(ItemId.MagicRes0, ItemId.MagicRes2), 'foes', 'tower', 'burrows', 'decompose'],
  [range(ItemId.Magic0, ItemId.Magic2), 'workshop'],
  [[ItemId.ChCoinTicket, ItemId.ChGuardTicket], 'new_day'],
  [[ItemId.AbGachaCoin, ItemId.AbExchangeCoin], 'deep'],
  [[ItemId.AbGachaTicket], 'tower', 'deep'],
  [range(ItemId.RelicRes, ItemId.RelicRes9), 'bosses', 'chests'],
  [range(ItemId.RelicUpRes, ItemId.RelicUpRes10), 'foes', 'expedition', 'decompose'],
  [[ItemId.RefineStone, ItemId.RefineStoneEx], 'decompose', 'daily_boss'],
  [[ItemId.LockStone], 'daily_boss', 'deep'],
  [[ItemId.BlessStone], 'deep'],
  [[ItemId.ChBossExchangeCoin], 'daily_boss'],
  [[ItemId.WhiteGold], 'tasks', 'daily_boss', 'weekly_gifts'],
  [[ItemId.PubScore], 'taproom'],
  [[ItemId.TransTicket], 'benefits', 'supplies'],
  [[ItemId.EquipHeroShow], 'forge', 'burrows', 'foes', 'chests'],
  [[ItemId.EquipTree1Show, ItemId.EquipTree2Show], 'elites', 'bosses', 'burrows'],
  [[ItemId.EquipTree3Show], 'deep', 'burrows'],
  [[ItemId.EquipRelicShow], 'bosses', 'forge', 'burrows', 'deep'],
  [[ANY_MAP], 'tasks', 'chests', 'supplies', 'daily_gifts'],
];

/** For heroes 0 stands for all but rainbow ones, 1 for these. */
const HEROES: readonly (readonly Source[])[] = [
  ['taproom', 'pond', 'watch', 'friend_burrows'],
  ['deep', 'hardest_bosses'],
];

export default table('ResPathData', (row) => {
  for (const [id, [resId, ...sources]] of ITEMS.entries()) {
    row({ id, resType: ResType.Item, resId, path: sources.map(sourceId) });
  }
  for (const [kind, sources] of HEROES.entries()) {
    row({ id: ITEMS.length + kind, resType: ResType.Hero, resId: [kind], path: sources.map(sourceId) });
  }
  row({ id: ITEMS.length + HEROES.length, resType: ResType.ExWeapon, resId: [], path: [sourceId('cellar')] });
});
