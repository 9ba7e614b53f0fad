import { DBManager } from '../../base/data/DBManager.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { GD } from '../../base/define/GD.ts';
import { GRecord } from '../../record/GRecord.ts';
import type { GearRow } from '../../record/gear/kinds.ts';
import { raisedValue } from '../../record/heroes/attributes.ts';
import type { EquipEntry } from '../../record/shapes.ts';
import { enhancedValues } from './enhancing.ts';
import { countSS, subPropertiesOf } from './pieces.ts';

const { Prop, EqpIdx, ResType } = GD;

/** The main thing that a piece gives. */
export interface MainLine {
  /** A dictionary key; null for a skill that has not been rolled. */
  name: string | null;
  icon: string;
  value?: number;
  /** The share of the value that comes from SS sub-properties. */
  bonus?: number;
  /** The hero whose skill the piece raises. */
  hero?: number;
}

const SKILL_ICON = 'texture/ui/main/remains/remains_on';

/** A piece gives attack, or else hp. `percent` raises it. */
export function valueLine({ attack, hp }: { attack: number; hp: number }, percent = 0): MainLine | null {
  const [property, tag, base] = attack > 0 ? [Prop.Attack, 'attack', attack] : [Prop.Hp, 'hp', hp];
  if (base <= 0) return null;
  const value = raisedValue(base, percent);
  const name = DBManager.getProperty(property)?.name ?? null;
  return { name, icon: `texture/ui/main/hero/hero_tag_${tag}`, value, bonus: value - base };
}

export function mainLineOf(row: GearRow, piece: Readonly<EquipEntry>): MainLine | null {
  if ('skiDesc' in row) return { name: row.skiDesc[piece[EqpIdx.RemainsSkiKey]] ?? null, icon: SKILL_ICON };
  if ('job' in row) {
    const count = countSS(subPropertiesOf(ResType.Equip, piece));
    return valueLine(row, DbHelper.getConstArray('SS_EQUIP_ADDITION')[count - 1] ?? 0);
  }
  const line = valueLine(enhancedValues(row, GRecord.getEnhanceEqpLvE(ResType.TreeEquip, piece[EqpIdx.UUid])));
  if (line || row.heroId < 0 || row.skLv <= 0) return line;
  const name = `${DBManager.getProperty(Prop.Skill2ExLv)?.desc}_${row.heroId}_${row.skLv}`;
  return { name, icon: SKILL_ICON, hero: row.heroId };
}
