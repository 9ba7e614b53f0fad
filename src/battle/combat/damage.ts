import { GD } from '../../base/define/GD.ts';
import { wholePart } from '../../base/utils/tools/numbers.ts';

/** What raises a hit of the heroes' side. All but the rate are percentages. */
interface HitBonuses {
  /** The developer panel's multiplier; 1 in play. */
  rate: number;
  /** For a buff that the enemy carries. */
  extra: number;
  /** The damage of a critical hit, or 100 for a normal one. */
  critical: number;
  /** Against bosses and elites. */
  boss: number;
}

/** The damage of a hit on an enemy, before the enemy's own reduction. */
export const damageToEnemy = (amount: number, { rate, extra, critical, boss }: HitBonuses): number =>
  amount * rate * (1 + extra / 100) * (critical / 100) * (1 + boss / 100);

export const reducedBy = (amount: number, percent: number): number => amount * (1 - percent / 100);

/** The number that floats up for an amount of damage or healing. */
export const shownAmount = (amount: number): string => String(Math.max(1, wholePart(amount)));

/** From pairs of buff type and percent, the percent of the first type that the target carries. */
export function extraPercent(pairs: readonly number[], target: { hasBuffType(type: number): boolean }): number {
  for (let i = 0; i < pairs.length; i += 2) if (target.hasBuffType(pairs[i])) return pairs[i + 1];
  return 0;
}

export const isDamageOverTime = (buffType: number): boolean =>
  buffType === GD.BuffType.Hurt || buffType === GD.BuffType.Poison || buffType === GD.BuffType.Burn;

/** The values of damage-over-time buffs are percentages of the damage that their bullet carries. */
export const harmfulBuffRate = (buffType: number, damage: number): number =>
  isDamageOverTime(buffType) ? damage / 100 : 1;

/** The values of healing and shield buffs are percentages of the giver's attack. */
export const helpfulBuffRate = (buffType: number, attack: number): number =>
  buffType === GD.BuffType.Cure || buffType === GD.BuffType.Shield ? attack / 100 : 1;
