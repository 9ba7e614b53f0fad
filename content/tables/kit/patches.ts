import type { WeaponOwner } from './exclusiveWeapons.ts';
import { HERO_SKILLS } from './heroSkills.ts';
import { patchOf } from './skillIds.ts';
import { FROM_HAND } from './skills.ts';
import type { RowOf } from './table.ts';

type SkillRow = RowOf<'SkillData'>;

/** Changes nothing. -2 keeps what the skill has; how it fires must be said again. */
const NEUTRAL = {
  range: 0,
  cd: 0,
  clearCD: -2,
  per: 100,
  shot: 0,
  bltNum: 0,
  bulletId: [],
  sId: -2,
  exSkill: -2,
} satisfies Partial<SkillRow>;

/** The exclusive weapon of a hero improves the plain attack 0 and the two skills. */
export function patchRows({ id, type: job, model }: WeaponOwner): SkillRow[] {
  const [first, second] = HERO_SKILLS[model].map(({ bltType = 0, shootH = 1, aimType = 0 }) => ({
    bltType,
    shootH,
    aimType,
  }));
  const isMelee = job === 0;
  return [
    {
      ...NEUTRAL,
      id: patchOf(id, 0),
      bltType: 0,
      shootH: FROM_HAND,
      ...(isMelee ? { per: 130 } : { bltNum: 1, bltAngle: 8 }),
    },
    { ...NEUTRAL, id: patchOf(id, 1), ...first, per: 125 },
    { ...NEUTRAL, id: patchOf(id, 2), ...second, per: 120, cd: -3 },
  ];
}
