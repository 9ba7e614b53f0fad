/*
 * Rates pieces of gear and lists what a hero, a tree slot or a relic slot could wear. A score
 * comes from the table row of the piece, its enhancement level and its sub-properties. The three
 * lists differ just in the test that a row must pass; `choices` does the rest for them, leaving
 * out what is worn elsewhere.
 */
import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper, type ResourceRow } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { getRemainsCost, getRemainsHero, hasRemains } from '../heroes/relics.ts';
import { checkResItem } from '../resources/items.ts';
import { rowsOf } from '../rowsOf.ts';
import type { EquipEntry } from '../shapes.ts';
import { getEnhanceEqpLvE } from './improving.ts';
import { type GearKind, isGear, wornEquips } from './kinds.ts';
import { checkSomeRemainsEquipRed } from './marks.ts';
import { getResEquip } from './pieces.ts';
import { getHeroEquip0, getHeroEquip1, getRemainsEquip, getTreeEquip } from './slots.ts';

const { ResType } = GD;
const { UUid, Id, Prop, RemainsSubProp } = GD.EqpIdx;

/** Gear scores, and the candidate pieces for each slot. */
export class EquipManager {
  static getEquipScore(piece: Readonly<EquipEntry>, kind: GD.ResType): number {
    return EquipManager.getEquipScoreByEnhanceLv(piece, kind, getEnhanceEqpLvE(kind, piece[UUid]));
  }

  static getEquipScoreByEnhanceLv(piece: Readonly<EquipEntry>, kind: GD.ResType, level: number): number {
    const row = isGear(kind) ? DbHelper.getResDb(kind, piece[Id]) : null;
    if (!row) return 0;
    // Gear whose row has no `scoreGrow` gains nothing by its level. With a growth of 1.5, level 2
    // adds 3 and level 3 adds 4, as 4.5 is rounded down.
    const grown = 'scoreGrow' in row ? Math.floor(row.scoreGrow * level) : 0;
    // The rest of a piece is a run of property ids, which starts at another index in relic gear.
    // An id without a row adds 0.
    return piece
      .slice(kind === ResType.RemainsEquip ? RemainsSubProp : Prop)
      .reduce((score, id) => score + (DBManager.getEquipPropData(id)?.score ?? 0), row.score + grown);
  }

  /** Pieces that fit every class are not listed. */
  static getAllEquipByHero(hero: number, slot: number): EquipEntry[] {
    const row = DBManager.getHeroData(hero);
    if (!row) return [];
    // A slot other than 0 is read as the second one.
    const worn = slot === 0 ? getHeroEquip0(hero) : getHeroEquip1(hero);
    return choices(ResType.Equip, worn, ({ typeId, job }) => typeId === slot && job === row.type);
  }

  static getAllTreeEquipByType(slot: number): EquipEntry[] {
    return choices(ResType.TreeEquip, getTreeEquip(slot), ({ typeId }) => typeId === slot);
  }

  static getAllRemainsEquip(relic: number, slot: number): EquipEntry[] {
    const worn = getRemainsEquip(relic, slot);
    return choices(ResType.RemainsEquip, worn, ({ remains, typeId }) => remains === relic && typeId === slot);
  }

  /** Whether a relic has new gear, has no wearer, or can be levelled up. */
  static checkRemainsRed(): boolean {
    if (checkSomeRemainsEquipRed()) return true;
    return rowsOf('RemainsData').some(({ id, costResId }) => {
      if (!hasRemains(id)) return false;
      const cost = getRemainsCost(id);
      // The cost must be above 0, or a relic without a price would count as one that can be
      // levelled up.
      return getRemainsHero(id) === -1 || (cost > 0 && checkResItem(costResId, cost));
    });
  }
}

/** The worn piece, if any, followed by all unworn pieces that fit. */
function choices<Kind extends GearKind>(
  kind: Kind,
  worn: EquipEntry,
  fits: (row: ResourceRow<Kind>) => boolean,
): EquipEntry[] {
  // Holds the worn piece of this slot too, so it cannot be listed twice.
  const taken = wornEquips(kind);
  const free = getResEquip(kind).filter((piece) => {
    const row = DbHelper.getResDb(kind, piece[Id]);
    return row && fits(row) && !taken.has(piece[UUid]);
  });
  // An empty slot has a negative id. The worn piece is not put to the `fits` test, so a hero's
  // piece for every class still leads the list.
  return worn[Id] >= 0 ? [worn, ...free] : free;
}
