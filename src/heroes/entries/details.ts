import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { HeroData } from '../../base/tables/heroes.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { addEquipSubProp } from '../../record/heroes/ownSources.ts';
import type { EquipEntry } from '../../record/shapes.ts';

const { Prop, EqpIdx } = GD;

/** One row of the list: the dictionary key of a name, and a value. */
export type Line = readonly [nameKey: string, value: string];

const PERCENTAGES = [
  Prop.SkillSpd,
  Prop.CritRate,
  Prop.CritDmg,
  Prop.AbsorbRate,
  Prop.Dodge,
  Prop.DmgReduction,
  Prop.RecoverRate,
];

/** Keeps the decimals of a sum without the noise of floating point. */
const decimal = (value: number): number => Number(value.toFixed(6));

/** An amount of an attribute, with "%" if it is a percentage. */
export const attributeText = (id: number, value: number): string =>
  `${decimal(value)}${DBManager.getProperty(id)?.isPer ? '%' : ''}`;

/** Who a hero is, and the attributes that it fights with. */
export function heroLines(hero: HeroData): Line[] {
  const attribute = (id: number) => {
    const limit = id === Prop.DmgReduction ? DbHelper.getConstNumber('DMG_REDUCE_MAX') : Number.POSITIVE_INFINITY;
    return Math.max(0, Math.min(MainHeroManager.getHeroPropById(hero.id, id), limit));
  };
  return [
    ['lb_name', DictManager.getString(hero.name)],
    ['lb_quality', DictManager.getString(`lb_rare_${hero.rare}`)],
    ['lb_camp', DictManager.getString(`camp_${hero.camp}`)],
    ['lb_level', String(GRecord.getHeroLv(hero.id))],
    ['lb_power', String(MainHeroManager.getPower(hero.id))],
    ...[Prop.Attack, Prop.Hp].map((id): Line => [`pro_name_${id}`, String(Math.floor(attribute(id)))]),
    ...PERCENTAGES.map((id): Line => [`pro_name_${id}`, `${decimal(attribute(id))}%`]),
  ];
}

/** The sub-properties of the pieces, summed by attribute, in the order of the attributes' ids. */
function summedLines(pieces: readonly EquipEntry[], firstSubProperty: number): Line[] {
  const sums = new Map<number, number>();
  for (const piece of pieces) {
    addEquipSubProp(piece, firstSubProperty, (id, value) => sums.set(id, (sums.get(id) ?? 0) + value));
  }
  return [...sums]
    .sort(([id], [otherId]) => id - otherId)
    .flatMap(([id, sum]): Line[] => {
      const property = DBManager.getProperty(id);
      return property ? [[property.name, attributeText(id, Math.max(0, sum))]] : [];
    });
}

export const treeLines = (pieces: readonly EquipEntry[]): Line[] => summedLines(pieces, EqpIdx.Prop);

export const relicLines = (relicId: number): Line[] =>
  summedLines(GRecord.getRemainsAllActiveEquip(relicId), EqpIdx.RemainsSubProp);
