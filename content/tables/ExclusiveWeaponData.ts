import { GD } from '../../src/base/define/GD.ts';
import properties from './ExclusiveWeaponProp.ts';
import { WEAPON_OWNERS, weaponSkillId } from './kit/exclusiveWeapons.ts';
import { range } from './kit/range.ts';
import { table } from './kit/table.ts';

const { AtkRate, HpRate, CritRate, CritDmg, SkillSpd, BossDmg, DmgReduction, AbsorbRate } = GD.Prop;
/** What grows with the weapons of each class. */
const CLASSES: readonly (readonly number[])[] = [
  [AtkRate, HpRate, BossDmg, DmgReduction, AbsorbRate],
  [AtkRate, CritRate, CritDmg, SkillSpd, BossDmg],
  [AtkRate, HpRate, CritRate, SkillSpd, BossDmg],
];

export default table('ExclusiveWeaponData', (row) => {
  for (const { id, type, rare, weapon } of WEAPON_OWNERS) {
    row({
      id,
      name: `ex_name_${weapon}`,
      icon: weapon,
      weapon,
      rare,
      props: properties.rows.filter(({ prop }) => CLASSES[type].includes(prop)).map((property) => property.id),
      skills: range(0, 4).map((place) => weaponSkillId(id, place)),
    });
  }
});
