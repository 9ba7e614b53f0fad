import type { Bullet } from './bullets.ts';
import type { RowOf } from './table.ts';

type SkillRow = RowOf<'SkillData'>;

/** A skill with what it fires; what most skills have in common may be left out. */
export type Skill = Partial<Omit<SkillRow, 'id' | 'bulletId'>> &
  Pick<SkillRow, 'cd'> & {
    readonly bullets?: readonly Bullet[];
    /** Rows of `SummonData`. */
    readonly summons?: readonly number[];
  };

/** Above the waist, where most things are thrown from. */
const SHOOT_HEIGHT = 1;
/** From the thing in the hero's hand. */
export const FROM_HAND = -1;

const COMMON = {
  range: 100,
  clearCD: -1,
  shot: 1,
  bltNum: 1,
  bltType: 0,
  shootH: SHOOT_HEIGHT,
  sId: -1,
  exSkill: -1,
} satisfies Partial<SkillRow>;

/** The bullets of a fighter: each of its skills in turn, what a bullet drops right after it. */
export function numberBullets(firstId: number, skills: readonly Pick<Skill, 'bullets'>[]) {
  const rows: RowOf<'BulletData'>[] = [];
  const add = ({ drops, ...bullet }: Bullet): number => {
    const id = firstId + rows.length;
    const row = { id, subId: -1, ...bullet };
    rows.push(row);
    if (drops) row.subId = add(drops);
    return id;
  };
  const ids = skills.map(({ bullets = [] }) => bullets.map(add));
  return { rows, ids };
}

export const skillRow = (
  id: number,
  { bullets, summons, ...skill }: Skill,
  bulletIds: readonly number[],
): SkillRow => ({
  ...COMMON,
  id,
  ...skill,
  bulletId: summons ?? bulletIds,
  sId: summons ? 0 : -1,
});

/** The rows of a fighter whose skills have no levels; bullets and skills are counted from the same id. */
export function skillRows(firstId: number, skills: readonly Skill[]): SkillRow[] {
  const { ids } = numberBullets(firstId, skills);
  return skills.map((skill, index) => skillRow(firstId + index, skill, ids[index]));
}
