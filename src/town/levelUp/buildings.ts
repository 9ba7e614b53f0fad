import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { BuildingNeeds } from '../../record/town/buildings.ts';

const { View } = GD;

interface BuildingLevel extends BuildingNeeds {
  /** What the building does at this level, by the keys of the values' names. */
  readonly values: Readonly<Record<string, string | number>>;
}

/** The warehouse or a producer. */
interface Building {
  readonly titleKey: string;
  readonly tipKey: string;
  /** Its picture among the interactive objects, and that of the goods in its yard. */
  readonly picture: string;
  readonly goods: string;
  getLevel(): number;
  setLevel(level: number): void;
  /** Null above the highest level. */
  at(level: number): BuildingLevel | null;
}

const warehouse: Building = {
  titleKey: 'title_warehouse',
  tipKey: 'building_warehouse_tip',
  picture: 'build5',
  goods: 'goods_berries',
  getLevel: () => GRecord.getWareHouseLv(),
  setLevel: (level) => GRecord.setWareHouseLv(level),
  at(level) {
    const row = DBManager.getWarehouseData(level);
    if (!row) return null;
    return {
      ...GRecord.wareHouseNeeds(row),
      values: { lb_level: level, building_warehouse_limit: row.limit },
    };
  },
};

const producer = (index: number, goods: string): Building => ({
  titleKey: `title_afk_${index}`,
  tipKey: `building_afk_tip_${index}`,
  picture: `build${11 + index}`,
  goods,
  getLevel: () => GRecord.getAfkBuildingLv(index),
  setLevel: (level) => GRecord.setAfkBuildingLv(index, level),
  at(level) {
    const row = DbHelper.getAfkData(index, level);
    if (!row) return null;
    return {
      ...GRecord.afkBuildingNeeds(row),
      values: {
        lb_level: level,
        building_afk_count: row.count,
        building_afk_time: JSTools.secondToMC(row.time),
        building_afk_limit: row.limit,
      },
    };
  },
});

/** By the id of their screen. */
export const BUILDINGS: Readonly<Record<number, Building | undefined>> = {
  [View.Warehouse]: warehouse,
  [View.Afk0]: producer(0, 'goods_wood'),
  [View.Afk1]: producer(1, 'goods_crystal'),
  [View.Afk2]: producer(2, 'goods_coins'),
};
