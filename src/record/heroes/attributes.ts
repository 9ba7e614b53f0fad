import { GD } from '../../base/define/GD.ts';
import { wholePart } from '../../base/utils/tools/numbers.ts';

const { Prop } = GD;

/** Attribute values by id (`GD.Prop`); a missing id counts as 0. */
export type Attributes = Map<number, number>;

/** Adds a value to an attribute. */
export type AddValue = (id: number, value: number) => void;

/** What a value has become at a level. */
export const grownValue = (base: number, grow: number, level: number): number => base + (level - 1) * grow;

/** A gear value with a bonus in percent, rounded down. */
export const raisedValue = (value: number, percent: number): number => value + wholePart((value * percent) / 100);

/** The displayed attack or hp. */
export const shownValue = (value: number, rate: number): number => wholePart(value * (1 + 0.01 * rate));

export const getPowerByMainProp = (attack: number, hp: number): number => 4 * attack + hp;

/** By attribute, the bonuses that add to it: for all heroes, and for one camp (the id of camp 0's bonus). */
type Shares = Readonly<Record<number, readonly [forAll: readonly number[], forCamp?: readonly number[]]>>;

const common: Shares = {
  [Prop.SkillSpd]: [[Prop.SkillSpd, Prop.AllSkillSpd]],
  [Prop.CritRate]: [[Prop.CritRate, Prop.AllCritRate]],
  [Prop.CritDmg]: [[Prop.CritDmg, Prop.AllCritDmg]],
  [Prop.AbsorbRate]: [[Prop.AbsorbRate, Prop.AllAbsorbRate]],
  [Prop.Dodge]: [[Prop.Dodge, Prop.AllDodge]],
  [Prop.DmgReduction]: [[Prop.DmgReduction, Prop.AllDmgReduction]],
};

/** The permanent bonuses. */
export const PERMANENT_SHARES: Shares = {
  ...common,
  [Prop.Attack]: [[Prop.Attack, Prop.AllAtk], [Prop.Camp0Atk]],
  [Prop.AtkRate]: [
    [Prop.AtkRate, Prop.AllAtkRate],
    [Prop.Camp0AtkRate, Prop.Camp0AtkHp],
  ],
  [Prop.Hp]: [[Prop.Hp, Prop.AllHp], [Prop.Camp0Hp]],
  [Prop.HpRate]: [
    [Prop.HpRate, Prop.AllHpRate],
    [Prop.Camp0HpRate, Prop.Camp0AtkHp],
  ],
  [Prop.RecoverRate]: [[Prop.RecoverRate, Prop.AllRecover]],
};

/** The bonuses of one challenge run. */
export const RUN_SHARES: Shares = {
  ...common,
  [Prop.Attack]: [[Prop.AllAtk], [Prop.Camp0Atk]],
  [Prop.AtkRate]: [[Prop.AllAtkRate], [Prop.Camp0AtkRate]],
  [Prop.Hp]: [[Prop.AllHp], [Prop.Camp0Hp]],
  [Prop.HpRate]: [[Prop.AllHpRate], [Prop.Camp0HpRate]],
};

/** Sums the roster-wide bonuses to an attribute. Without a camp, camp bonuses are left out. */
export function sharedValue(bonuses: Attributes, shares: Shares, id: number, camp?: number): number {
  const share = shares[id];
  if (!share) return bonuses.get(id) ?? 0;
  const [forAll, forCamp = []] = share;
  let sum = 0;
  for (const bonus of forAll) sum += bonuses.get(bonus) ?? 0;
  if (camp !== undefined) for (const first of forCamp) sum += bonuses.get(first + camp) ?? 0;
  return sum;
}
