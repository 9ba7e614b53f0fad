import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { RemainsData, RemainsEquipData } from '../../base/tables/gear.ts';
import { addMapValue } from '../../base/utils/rewardLists.ts';
import { pushObjElement } from '../../base/utils/tools/lists.ts';
import { checkRemainsEquipFull, getRemainsAllActiveEquip } from '../gear/slots.ts';
import { ports } from '../ports.ts';
import { reduceResItem } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import { savingOnce } from '../saving/save.ts';
import { addRemainsLv, getHeroRemains, getRemainsCost, getRemainsLv, hasRemains, setRemainsHero } from './relics.ts';
import { hasHero } from './roster.ts';

const { Id, RemainsSkiKey } = GD.EqpIdx;
const NOBODY = -1;

/** A column of `SkillData` that relic gear can raise. */
type SkillColumn = RemainsEquipData['skiKey'][number];

/** The rules of relics: skill values, activation, levels and wearers. */
export class MainRemainsManager {
  /** By relic, how much its gear adds to the columns of its skill. */
  static readonly m_arrSkillUpgradeMap: Map<SkillColumn, number>[] = [];

  /** Rebuilds the skill upgrades of all relics from the record. */
  static refreshAll(): void {
    this.m_arrSkillUpgradeMap.length = 0;
    for (const { id } of rowsOf('RemainsData')) this.refreshRemains(id);
  }

  static refreshRemains(relic: number): void {
    const upgrades = this.getSkillUpgradeMap(relic);
    upgrades.clear();
    for (const piece of getRemainsAllActiveEquip(relic)) {
      const row = DBManager.getRemainsEquipData(piece[Id]);
      const index = piece[RemainsSkiKey];
      if (row?.skiKey[index]) addMapValue(upgrades, row.skiKey[index], row.skiVal[index]);
    }
  }

  static getSkillUpgradeMap(relic: number): Map<SkillColumn, number> {
    pushObjElement(this.m_arrSkillUpgradeMap, relic + 1, () => new Map());
    return this.m_arrSkillUpgradeMap[relic];
  }

  /** A column of the relic's skill with what its gear adds. */
  static getSkillValue(relic: number, column: SkillColumn): number | undefined {
    const row = DBManager.getRemainsData(relic);
    if (!row) return undefined;
    const value = DBManager.getSkillData(row.skill)?.[column] ?? 0;
    return value + (this.getSkillUpgradeMap(relic).get(column) ?? 0);
  }

  /** Activates a relic whose slots are all filled, or buys its next level. Shows a hint if something is missing. */
  static levelUp({ id, costResId }: Pick<RemainsData, 'id' | 'costResId'>): boolean {
    const level = getRemainsLv(id);
    if (level < 0) return false;
    if (level === 0) return this.activate(id);
    const cost = getRemainsCost(id);
    if (cost <= 0) return false;
    return savingOnce(() => {
      if (!reduceResItem(costResId, cost, false)) {
        ports.GViewTop.itemNotEnough(costResId, cost);
        return false;
      }
      addRemainsLv(id);
      return true;
    });
  }

  private static activate(relic: number): boolean {
    if (!checkRemainsEquipFull(relic)) {
      ports.GViewTop.showDictToast('toast_remains_active');
      return false;
    }
    addRemainsLv(relic);
    return true;
  }

  /** Gives an active relic to a hero without one, or takes it back with -1. */
  static changeHero(relic: number, hero: number): boolean {
    if (!hasRemains(relic)) return false;
    if (hero !== NOBODY && (!hasHero(hero) || getHeroRemains(hero) !== NOBODY)) return false;
    return setRemainsHero(relic, hero);
  }
}
