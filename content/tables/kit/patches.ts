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

/** Whether the first skill of a hero is his plain attack, too. He then fires it from slot 1. */
export const replacesPlain = (model: WeaponOwner['model']): boolean => HERO_SKILLS[model][0].type === 1;

/** By class. Heavy mages hit foes at any distance, so a second bullet would often land far away. */
const BETTER_PLAIN: readonly Partial<SkillRow>[] = [
  { per: 130 },
  { bltNum: 1, bltAngle: 8 },
  { shot: 1, shotCD: 0.15 },
];

/** The exclusive weapon of a hero improves the plain attack 0 and the two skills. */
export function patchRows({ id, type: job, model }: WeaponOwner): SkillRow[] {
  const [first, second] = HERO_SKILLS[model].map(({ bltType = 0, shootH = 1, aimType = 0 }) => ({
    bltType,
    shootH,
    aimType,
  }));
  // In slot 1 it replaces the patch of the first skill, so it includes that.
  const plain = replacesPlain(model) ? { ...first, per: 160 } : { bltType: 0, shootH: FROM_HAND, ...BETTER_PLAIN[job] };
  return [
    { ...NEUTRAL, id: patchOf(id, 0), ...plain },
    { ...NEUTRAL, id: patchOf(id, 1), ...first, per: 125 },
    { ...NEUTRAL, id: patchOf(id, 2), ...second, per: 120, cd: -3, countCD: -2 },
  ];
}
