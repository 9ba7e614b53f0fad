import { range } from '../../../content/tables/kit/range.ts';
import type { WrittenTableName } from '../../../content/tables/kit/table.ts';
import { GD } from '../../../src/base/define/GD.ts';
import type { Content } from '../../../src/base/tables/columns.ts';
import type { TableName } from '../../../src/base/tables/names.ts';
import { type ResourceTables, resourceTables } from '../../../src/base/tables/resources.ts';
import type { Checker, FullRow } from './Checker.ts';
import { type AnyRow, columnsOf } from './tableAsset.ts';

const { ItemId, ResType, TaskId } = GD;

/** What a row names: rows of other tables, by their keys. */
type Mention = readonly [table: TableName, keys: readonly unknown[]];

const DIFFICULTIES = 10;
const ofResource = (type: number, ids: readonly number[]): Mention[] => {
  const table: TableName | undefined = resourceTables[type as keyof ResourceTables];
  return table ? [[table, ids]] : [];
};

/** What exactly a task is about. */
function aim({ taskId, param }: { taskId: number; param: number }): Mention[] {
  if (param < 0) return [];
  if (taskId === TaskId.KillMonById) return [['EnemyModuleData', [param]]];
  if (taskId === TaskId.CompleteIa) return [['InteractData', [param]]];
  if (taskId === TaskId.OwnRes) return [['CurrencyData', [param]]];
  return [];
}

/** Gear names groups of sub-properties. */
function subProperties(row: { prop: readonly number[]; staticProp?: readonly number[] }, checker: Checker): Mention[] {
  const groups = new Set([...row.prop, ...(row.staticProp ?? [])]);
  return [['EquipPropData', checker.rows('EquipPropData').flatMap(({ id, group }) => (groups.has(group) ? [id] : []))]];
}

type Mentions = {
  [Name in WrittenTableName]?: (row: FullRow<Name>, checker: Checker) => Mention[];
};

/** What the columns alone do not tell: keys that the game puts together, and numbers whose table another column picks. */
const HIDDEN: Mentions = {
  SkillData: ({ sId, bulletId }) => [[sId >= 0 ? 'SummonData' : 'BulletData', bulletId]],
  BulletData: ({ func: [kind, buff] }) => (kind === undefined ? [] : [['BuffData', [buff]]]),
  BuffData: ({ switchType, switchValue }) => (switchType === 1 ? [['BuffData', [switchValue]]] : []),
  TeamMagic: ({ type, value }) => (type === 1 ? [['BuffData', [value]]] : []),
  SummonData: ({ id, type, mId }) => [
    [type === 1 ? 'HeroBuildingData' : id < 10 ? 'HeroData' : 'EnemyModuleData', [mId]],
  ],
  EnemyModuleData: ({ drop1, drop2 }, checker) => [
    ['DropData', drop1 < 0 ? [] : range(drop1, drop1 + DIFFICULTIES - 1)],
    ['DropData', drop2 < 0 ? [] : checker.list('EMY_LV').map((_, band) => drop2 + band)],
  ],

  DropData: ({ resType, resId }) => {
    const ids = resId.filter((id) => id >= 0);
    if (resType === ResType.GameDrop) return [['DropItemData', ids]];
    return resType === ResType.Drop ? [['DropData', ids]] : ofResource(resType, ids);
  },
  // Heaps of items are their own; everything else leads to another drop.
  DropItemData: ({ resType, resId }) =>
    resType === 0 ? [['CurrencyData', [resId]]] : [['DropData', resId < 0 ? [] : [resId]]],
  // The level of the player decides which map a box becomes.
  CurrencyData: ({ id, dropId }, checker) =>
    id >= ItemId.RandomMaze0
      ? [['DropData', [...new Set(checker.rows('LevelData').map(({ dropMap }) => dropId + dropMap))]]]
      : [],
  CollectionData: ({ dropId }) => [['DropData', range(dropId, dropId + DIFFICULTIES - 1)]],
  BossChData: ({ chestDmgs }, checker) => {
    const first = checker.number('CH_BOSS_DROP');
    return [['DropData', range(first, first + chestDmgs.length)]];
  },

  EquipData: subProperties,
  TreeEquipData: subProperties,
  RemainsEquipData: subProperties,
  ExclusiveWeaponSkill: ({ type, prop, value }) => [type === 0 ? ['Property', [prop]] : ['SkillData', [value]]],

  MainTaskDetailData: (row) => [...aim(row), ['RankData', row.stage.filter((map) => map >= 0)]],
  BountyTaskData: aim,
  WorldLevelData: aim,
  MazeData: ({ enemies }) => [['EnemyModuleData', enemies.filter((enemy) => enemy >= 0)]],
  ExplorationMapData: ({ iaUnlock }) => [['InteractData', iaUnlock.filter((object) => object >= 0)]],
  ExplorationEntryData: ({ type, params }) => [
    [(['RankData', 'EnemyModuleData', 'InteractData'] as const)[type - 1], params],
  ],
  InteractData: ({ iaId, iaParams }) => {
    if (iaId === 0) return [['RankData', iaParams.filter((_, index) => index % 2 === 0)]];
    return iaId === 2 ? [['MazeData', iaParams]] : [];
  },

  DbConstArray: ({ key, value }) => {
    if (/_DEC_ID$|^CHEST_DROP$/.test(key)) return [['CurrencyData', value]];
    if (key === 'PUB_DROP') return [['DropData', value]];
    if (key === 'PUB_LIST') return [['HeroData', value]];
    return key === 'PUB_UP_WEAPON' ? [['ExclusiveWeaponData', value]] : [];
  },
  DbConstNumber: ({ key, value }) => {
    if (/^DEFAULT_\w+_WEAPON$/.test(key)) return [['EquipData', [value]]];
    return key === 'VIP_SHOP_LV' ? [['TotalChargeAward', [value]]] : [];
  },
};

function inColumn(value: unknown, content: Content): Mention[] {
  if (value === undefined || value === 'null') return [];
  switch (content.is) {
    case 'row':
      return content.orNone && Number(value) < 0 ? [] : [[content.table, [value]]];
    case 'reward': {
      const { type, id } = value as { type: number; id: number };
      return ofResource(type, [id]);
    }
    case 'list':
      return (value as readonly unknown[]).flatMap((entry) => inColumn(entry, content.of));
    default:
      return [];
  }
}

/** Everything that a row names, by its columns and beyond them. */
export function mentionsOf<Name extends WrittenTableName>(
  table: Name,
  row: FullRow<Name>,
  checker: Checker,
): Mention[] {
  const columns = Object.entries(columnsOf(table)).flatMap(([name, { content, fallback }]) => {
    const value = (row as AnyRow)[name];
    return value === fallback ? [] : inColumn(value, content);
  });
  const hidden = HIDDEN[table] as Mentions[Name];
  return [...columns, ...(hidden?.(row, checker) ?? [])];
}
