import { GD } from '../../src/base/define/GD.ts';
import { WEAPON_OWNERS, weaponSkillId } from './kit/exclusiveWeapons.ts';
import { HERO_SKILLS } from './kit/heroSkills.ts';
import { replacesPlain } from './kit/patches.ts';
import { patchOf } from './kit/skillIds.ts';
import { table } from './kit/table.ts';

const { AtkRate, HpRate } = GD.Prop;
/** How the plain attack gets better, by class. */
const BETTER_PLAIN = ['ex_desc_0_hit', 'ex_desc_0_more', 'ex_desc_0_twice'];

/** One for each ten levels of the weapon: attributes in turn with better skills, the plain attack last. */
export default table('ExclusiveWeaponSkill', (row) => {
  for (const { id: hero, type: job, model } of WEAPON_OWNERS) {
    const raise = (place: number, prop: number, value: number, name: string, icon: string) =>
      row({ id: weaponSkillId(hero, place), type: 0, prop, value, name, icon });
    const patch = (place: number, slot: number, name: string, icon: string, desc: string, firedFrom = slot) =>
      row({ id: weaponSkillId(hero, place), type: 1, prop: firedFrom, value: patchOf(hero, slot), name, icon, desc });

    const [first, second] = HERO_SKILLS[model];
    raise(0, AtkRate, 8, 'ex_skill_attack', 'crossed-swords');
    patch(1, 1, `sk_name_${model}_1`, first.icon, 'ex_desc_1');
    raise(2, HpRate, 12, 'ex_skill_hp', 'red-heart');
    patch(3, 2, `sk_name_${model}_2`, second.icon, 'ex_desc_2');
    patch(4, 0, 'ex_skill_plain', 'star', BETTER_PLAIN[job], replacesPlain(model) ? 1 : 0);
  }
});
