import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { resetOnRestart } from '../../engine/index.ts';

type Totals = Map<number, number>;

function add(totals: Totals, id: number, amount: number): void {
  totals.set(id, (totals.get(id) ?? 0) + amount);
}

function print(heading: string, totals: Totals, nameOf: (id: number) => string | undefined): void {
  console.log(heading);
  for (const [id, amount] of totals) console.log(id, nameOf(id), JSTools.numToKMB(amount));
}

const translatedName = (row: { name: string } | null): string | undefined =>
  row ? DictManager.getString(row.name) : undefined;

/** Who dealt how much damage in a maze run. It is printed to the console, for balancing. */
export class DmgStatics {
  static heroMap: Totals = new Map();
  static relicMap: Totals = new Map();
  static hbMap: Totals = new Map();
  /** Dealt by damage-over-time buffs. */
  static hurtDmg = 0;

  static clear(): void {
    DmgStatics.heroMap.clear();
    DmgStatics.relicMap.clear();
    DmgStatics.hbMap.clear();
    DmgStatics.hurtDmg = 0;
  }

  static addHeroDmg(heroId: number, amount: number): void {
    add(DmgStatics.heroMap, heroId, amount);
  }

  static addRelicDmg(relicId: number, amount: number): void {
    add(DmgStatics.relicMap, relicId, amount);
  }

  static addHBDmg(buildingId: number, amount: number): void {
    add(DmgStatics.hbMap, buildingId, amount);
  }

  static addBuffDmg(amount: number): void {
    DmgStatics.hurtDmg += amount;
  }

  static showLog(): void {
    print('英雄伤害:', DmgStatics.heroMap, (id) => translatedName(DBManager.getHeroData(id)));
    print('遗物伤害:', DmgStatics.relicMap, (id) => translatedName(DBManager.getRemainsData(id)));
    print('建筑伤害:', DmgStatics.hbMap, (id) => DBManager.getHeroBuildingData(id)?.model);
    console.log('buff伤害:', JSTools.numToKMB(DmgStatics.hurtDmg));
  }

  static {
    resetOnRestart(this);
  }
}
