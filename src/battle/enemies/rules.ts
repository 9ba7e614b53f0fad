// The rules of enemies that are only numbers.
import { GD } from '../../base/define/GD.ts';
import type { SkillData } from '../../base/tables/battle.ts';
import type { Point } from '../../engine/index.ts';
import { isDamageOverTime } from '../combat/damage.ts';

const { BuffType } = GD;

/** The values of `type` in `EnemyModuleData` that differ from an ordinary enemy. */
export const EnemyType = { Elite: 2, Boss: 3, Hero: 4 } as const;

/** The middle of the solid circle above the feet. Paths are searched for this point. */
export const FOOT_HEIGHT = 20;
export const LINEAR_DAMPING = 10;

/** During the idle camp enemies notice heroes, and follow them, this many times as far. */
export const CAMP_FACTOR = 2.5;

/** Where a fight takes place. In a siege (guard stages and the abyss) every enemy comes at once. */
interface Setting {
  isCamp: boolean;
  isMaze: boolean;
  isSiege: boolean;
}

/** How far an enemy notices heroes. */
export function aggroRadius(base: number, skillRange: number, { isCamp, isMaze, isSiege }: Setting): number {
  const mazeFactor = isSiege ? 200 : 2;
  return base * (isCamp ? CAMP_FACTOR : 1) * (isMaze ? mazeFactor : 1) + skillRange;
}

/** An enemy that stands this near below a hero would cover it. */
const COVERING = { x: 90, y: 90 };

/**
 * The drawing order of an enemy. Lower on the screen is in front, but one that presses against its target goes behind
 * it, so that the player never loses sight of a hero.
 */
export function depthBeside({ x, y }: Point, target?: Point | null): number {
  const covers = target && y < target.y && target.y - y < COVERING.y && Math.abs(target.x - x) < COVERING.x;
  // Those behind one hero keep their order among themselves.
  return covers ? -target.y - 1 + (target.y - y) / COVERING.y : -y;
}

export const NO_SKILL = -1;

/**
 * The first special skill that is ready and reaches, else the basic attack if that reaches.
 * `gap` is the distance to the rim of the target's hit circle.
 */
export function getAvailableSkill(
  skills: readonly Pick<SkillData, 'range' | 'countCD'>[],
  cooldowns: readonly number[],
  counts: readonly number[],
  gap: number,
): number {
  for (let index = 1; index < skills.length; index++) {
    const { range, countCD } = skills[index];
    if (gap < range && cooldowns[index] <= 0 && counts[index] >= countCD) return index;
  }
  return skills.length > 0 && gap < skills[0].range ? 0 : NO_SKILL;
}

/** Stands for every buff type that a `resist` list does not name. */
const OTHER_TYPES = -1;

const SHORTENED: readonly number[] = [BuffType.Freeze, BuffType.Stun, BuffType.Fly, BuffType.Frostbite];

function resistPercent(resist: readonly number[], buffType: number): number {
  let others = 0;
  for (let i = 0; i < resist.length; i += 2) {
    if (resist[i] === buffType) return resist[i + 1];
    if (resist[i] === OTHER_TYPES) others = resist[i + 1];
  }
  return others;
}

/** The factors for a buff's values and duration that a `resist` list leaves; null when the enemy is immune. */
export function resistFactors(resist: readonly number[], buffType: number): { rate: number; duration: number } | null {
  const left = 1 - resistPercent(resist, buffType) / 100;
  if (left <= 0) return null;
  return { rate: isDamageOverTime(buffType) ? left : 1, duration: SHORTENED.includes(buffType) ? left : 1 };
}

/** The index of the first bound that the level does not exceed; 0 above every bound. */
export const levelBand = (bounds: readonly number[], level: number): number =>
  Math.max(
    0,
    bounds.findIndex((bound) => bound >= level),
  );
