import { ResType } from '../define/game/items.ts';

/** The table that describes each kind of resource; drops have none, since they turn into others. */
export const resourceTables = {
  [ResType.Item]: 'CurrencyData',
  [ResType.Hero]: 'HeroData',
  [ResType.Equip]: 'EquipData',
  [ResType.TreeEquip]: 'TreeEquipData',
  [ResType.Map]: 'MazeData',
  [ResType.TimeItem]: 'TimeItemData',
  [ResType.Card]: 'CardData',
  [ResType.RemainsEquip]: 'RemainsEquipData',
  [ResType.ExWeapon]: 'ExclusiveWeaponData',
} as const;
export type ResourceTables = typeof resourceTables;
