import { GLOOBS } from '../../art/rigs.ts';
import { HERO_SKILLS, type HeroSkill } from './heroSkills.ts';
import { rounded } from './rounded.ts';
import { firstOfHero, heroSkillIds, sideSkill } from './skillIds.ts';
import { numberBullets, type Skill, skillRow } from './skills.ts';
import type { RowOf } from './table.ts';

/** What the first and the second skill of every hero wait for. */
const SLOTS = [
  { countCD: 3, cd: 5 },
  { countCD: 6, cd: 11 },
];
/** Where skills find those whom they fly to. It is measured from the leader, and a large team fights far from there. */
const SIGHT = 700;
/** The strength of a skill at its three levels. */
export const LEVELS = [1, 1.2, 1.4];

const isHelp = ({ bullets }: HeroSkill) => [1, 3, 7].includes(bullets?.[0]?.aimType ?? 0);

/** Damage and healing grow with the level; a skill that has neither is ready sooner instead. */
function strengthen(skill: Skill, strength: number): Skill {
  const { per = 0, cd, countCD = 0 } = skill;
  if (per > 0) return { ...skill, per: Math.round(per * strength) };
  return { ...skill, cd: rounded(cd / strength, 1), countCD: Math.round(countCD / strength) };
}

function levelsOf(model: string, slot: number, skill: HeroSkill): Skill[] {
  const { also, ...numbers } = skill;
  const gain = skill.per ? (isHelp(skill) ? 'heal' : 'hit') : 'soon';
  const name = `sk_name_${model}_${slot + 1}`;
  return LEVELS.map((strength, index) => ({
    ...strengthen({ range: SIGHT, ...SLOTS[slot], ...numbers }, strength),
    name,
    desc: index === 0 ? `sk_desc_${model}_${slot + 1}` : `sk_up_${gain}_${index + 1}`,
  }));
}

/** The skills and the bullets of every hero. */
export function heroSkillRows() {
  const skills: RowOf<'SkillData'>[] = [];
  const bullets: RowOf<'BulletData'>[] = [];
  for (const [model, slots] of Object.entries(HERO_SKILLS)) {
    const { id } = GLOOBS[model as keyof typeof HERO_SKILLS];
    const sides = slots.flatMap(({ also }) => also ?? []);
    const numbered = numberBullets(firstOfHero(id) + 1, [...slots, ...sides]);
    bullets.push(...numbered.rows);
    for (const [slot, skill] of slots.entries()) {
      const exSkill = skill.also ? sideSkill(id) : -1;
      for (const [index, level] of levelsOf(model, slot, skill).entries()) {
        skills.push(skillRow(heroSkillIds(id)[slot][index], { ...level, exSkill }, numbered.ids[slot]));
      }
    }
    for (const side of sides) {
      skills.push(skillRow(sideSkill(id), { cd: 0, range: SIGHT, ...side }, numbered.ids[slots.length]));
    }
  }
  return { skills, bullets };
}
