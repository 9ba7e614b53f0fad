import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { getEnhanceEqpLvE } from '../gear/improving.ts';
import { getAllTreeEquip } from '../gear/slots.ts';
import { rowsOf } from '../rowsOf.ts';
import type { AddValue } from './attributes.ts';
import { addEquipSubProp, addLevelGains } from './ownSources.ts';
import { getHeroLv } from './roster.ts';
import { getCurBomTal, getCurTopTal } from './talents.ts';

// The sources of roster-wide attributes.

const { Prop, EqpIdx, ResType } = GD;

/** Adds the initial value of each attribute. */
export function addInitialProp(add: AddValue): void {
  for (const { id, init } of rowsOf('Property')) if (init > 0) add(id, init);
}

/** The talents that are learnt; both tracks are learnt in their order. */
export function addTalentProp(add: AddValue): void {
  const tracks = [
    { talents: DbHelper.getDbTopTal(), learnt: getCurTopTal() },
    { talents: DbHelper.getDbBomTal(), learnt: getCurBomTal() },
  ];
  for (const { talents, learnt } of tracks) {
    for (const { id, proId, proValue } of talents?.values() ?? []) {
      if (id >= learnt) break;
      add(proId, proValue);
    }
  }
}

/** Adds the worn tree gear with its enhancements. */
export function addTreeEquipProp(add: AddValue): void {
  for (const piece of getAllTreeEquip()) {
    const row = DBManager.getTreeEquipData(piece[EqpIdx.Id]);
    if (row) {
      const level = getEnhanceEqpLvE(ResType.TreeEquip, piece[EqpIdx.UUid]);
      add(Prop.AllAtk, row.attack + Math.floor(row.attackGrow * level));
      add(Prop.AllHp, row.hp + Math.floor(row.hpGrow * level));
    }
    addEquipSubProp(piece, EqpIdx.Prop, add);
  }
}

/** Adds the level bonuses that apply to all heroes, whether their owner is in the team or not. */
export function addSharedLevelGains(isForAll: (id: number) => boolean, add: AddValue): void {
  for (const hero of rowsOf('HeroData')) {
    addLevelGains(hero, getHeroLv(hero.id), (id, value) => {
      if (isForAll(id)) add(id, value);
    });
  }
}

/** By hero, the levels that the gear in the tree adds to the second skill. */
export function treeSkillLevels(): Map<number, number> {
  const levels = new Map<number, number>();
  for (const piece of getAllTreeEquip()) {
    const { heroId = -1, skLv = 0 } = DBManager.getTreeEquipData(piece[EqpIdx.Id]) ?? {};
    if (heroId >= 0 && skLv > 0) levels.set(heroId, (levels.get(heroId) ?? 0) + skLv);
  }
  return levels;
}
