import { GD } from '../define/GD.ts';
import type { Reward } from '../tables/columns.ts';
import type { ConstArrays, ConstNumbers } from '../tables/constants.ts';
import type { DropData, Tables } from '../tables/index.ts';
import type { TableName } from '../tables/names.ts';
import { type ResourceTables, resourceTables } from '../tables/resources.ts';
import { JSTools } from '../utils/JSTools.ts';
import { error } from '../utils/log.ts';
import { isAvailable } from './availability.ts';
import { DBManager } from './DBManager.ts';

/** The row that describes a resource of this kind. */
export type ResourceRow<Type extends GD.ResType = GD.ResType> = Type extends keyof ResourceTables
  ? Tables[ResourceTables[Type]]
  : never;

/** Drops that hold heroes, and those that hold the fruits of heroes: only heroes of this build come out of them. */
const HERO_DROPS = [100, 101, 102, 103, 104, 122, 123];
const FRUIT_DROPS = [710, 711, 712, 713];

const DECOMPOSED: { readonly [kind: number]: readonly [ids: keyof ConstArrays, counts: keyof ConstArrays] } = {
  [GD.ResType.Equip]: ['EQP_DEC_ID', 'EQP_DEC_COUNT'],
  [GD.ResType.TreeEquip]: ['TREE_EQP_DEC_ID', 'TREE_EQP_DEC_COUNT'],
  [GD.ResType.RemainsEquip]: ['REMAINS_EQP_DEC_ID', 'REMAINS_EQP_DEC_COUNT'],
};
const decomposed = (kind: GD.ResType) => DECOMPOSED[kind] ?? DECOMPOSED[GD.ResType.RemainsEquip];

const table =
  <Name extends TableName>(name: Name) =>
  () =>
    DBManager.getDb(name);

/** Lookups derived from the design tables, and shortcuts to whole tables. */
export class DbHelper {
  static readonly getDbResItem = table('CurrencyData');
  static readonly getDbResTime = table('TimeItemData');
  static readonly getDbHero = table('HeroData');
  static readonly getDbRemains = table('RemainsData');
  static readonly getDbEquipProp = table('EquipPropData');
  static readonly getDbResMap = table('MazeData');
  static readonly getDbBattlePass = table('BattlePassData');
  static readonly getDbBattleRewardPass = table('BattlePassRewardData');
  static readonly getDbDailyTask = table('DailyTaskData');
  static readonly getDbWeeklyTask = table('WeeklyTaskData');
  static readonly getDbMainTask = table('MainTaskData');
  static readonly getDbDailyTaskReward = table('DailyTaskRewardData');
  static readonly getDbWeeklyTaskReward = table('WeeklyTaskRewardData');
  static readonly getDbTopTal = table('TalentTopData');
  static readonly getDbBomTal = table('TalentBottomData');
  static readonly getProperty = table('Property');
  static readonly getDbAfk = table('BuildingAFKData');
  static readonly getDbCard = table('CardData');
  static readonly getDbCardReward = table('CardRewardData');
  static readonly getDbShopRes = table('ShopResData');
  static readonly getDbDailyGift = table('DailyChargeGift');
  static readonly getDbDailyProGift = table('DailyProChargeGift');
  static readonly getDbWeeklyGift = table('WeeklyChargeGift');
  static readonly getDbLimitGift = table('LimitChargeGift');
  static readonly getDbNewServerBountyReward = table('NewServerBountyReward');
  static readonly getDbNewServerBountyDay = table('NewServerBountyDay');
  static readonly getDbNewServerBountyData = table('NewServerBountyData');
  static readonly getDbNewServerGift = table('NewServerGift');
  static readonly getDbResPath = table('ResPathData');
  static readonly getDbInviteRewardData = table('InviteRewardData');
  static readonly getDbExplorationMapData = table('ExplorationMapData');
  static readonly getDbExplorationEntryData = table('ExplorationEntryData');
  static readonly getDbFundGrowRewardData = table('FundGrowRewardData');
  static readonly getDbForgeActivityData = table('ForgeActivityData');

  static getConstNumber(key: keyof ConstNumbers): number {
    return DBManager.getDbConstNumber(key)?.value ?? 0;
  }

  /** Keys of lists by rarity or index may be put together: `PUB_EXP_${rare}`. */
  static getConstArray(
    key: keyof ConstArrays | `PUB_${'EXP' | 'WEAPON' | 'STONE' | 'LUCK'}_${string}`,
  ): readonly number[] {
    return DBManager.getDbConstArray(key)?.value ?? [];
  }

  /** The items that gear of this kind is taken apart into, by rarity; for relics by 4 x relic + rarity. */
  static getEquipDecompose(kind: GD.ResType): readonly number[] {
    return DbHelper.getConstArray(decomposed(kind)[0]);
  }

  /** How many of them a piece gives, in the same order. */
  static getEquipDecomposeCount(kind: GD.ResType): readonly number[] {
    return DbHelper.getConstArray(decomposed(kind)[1]);
  }

  /** A level of one of the buildings that produce. */
  static getAfkData(building: number, level: number): Tables['BuildingAFKData'] | null {
    for (const row of DbHelper.getDbAfk()?.values() ?? []) if (row.bdType === building && row.lv === level) return row;
    return null;
  }

  /** The row that describes a resource; drops have none. */
  static getResDb<Type extends GD.ResType>(type: Type, id: number): ResourceRow<Type> | null {
    const name: TableName | undefined = resourceTables[type as keyof ResourceTables];
    return name ? ((DBManager.getDb(name)?.get(id as never) as ResourceRow<Type> | undefined) ?? null) : null;
  }

  /** The drop of this id, or the one that it redirects to. Only one redirection is allowed. */
  static getDropData(id: number, redirected = false): DropData | null {
    const row = DBManager.getDropData(id);
    if (row?.resType !== GD.ResType.GameDrop) return row;
    if (redirected) {
      error('double tran drop!!!');
      return null;
    }
    return DbHelper.getDropData(JSTools.getRandomItemByWeight(row.resId, row.per), true);
  }

  /** Rolls a drop; null when it yields nothing. */
  static getDrop(id: number): Reward | null {
    return DbHelper.getDropByData(DbHelper.getDropData(id));
  }

  static getDropByData(row: DropData | null): Reward | null {
    if (!row || row.resType === GD.ResType.GameDrop) return null;
    const { ids, values } = offeredEntries(row);
    if (row.type === GD.DropType.Weight) {
      const id = ids[JSTools.randomByWeight(values)];
      return JSTools.isNatural(id) ? { type: row.resType, id, count: 1 } : null;
    }
    const [min, max] = [values.at(0), values.at(-1)];
    if (min === undefined || max === undefined) return null;
    return { type: row.resType, id: ids[0], count: JSTools.randomInt(min, max) };
  }

  /** A row's name in analytics; "null" when it has none. */
  static getStatistStr(name: string, key: number | string): string {
    const row = DBManager.getDb(name as TableName)?.get(key as never) as { key?: string } | undefined;
    return row?.key ?? 'null';
  }
}

/** The entries of a drop, without those of heroes that the build does not offer. */
export function offeredEntries({ id: drop, resId: ids, per: values }: DropData) {
  const areFruits = FRUIT_DROPS.includes(drop);
  if (!areFruits && !HERO_DROPS.includes(drop)) return { ids, values };
  const isOffered = (id: number) => {
    const hero = DBManager.getHeroData(areFruits ? (DBManager.getTreeEquipData(id)?.heroId ?? -1) : id);
    return hero !== null && isAvailable(hero);
  };
  return { ids: ids.filter(isOffered), values: values.filter((_, index) => isOffered(ids[index])) };
}
