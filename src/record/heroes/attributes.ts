import { GD } from '../../base/define/GD.ts';

const { Prop } = GD;

/** Values of attributes by their id, a `Prop`; what is missing is 0. */
export type Attributes = Map<number, number>;

/** Takes one value after the other and adds it up. */
export type AddValue = (id: number, value: number) => void;

/** What a value has become at a level. */
export const grownValue = (base: number, grow: number, level: number): number => base + (level - 1) * grow;

/** The main value of a piece of gear whose sub-properties are worth so many percent more. */
export const raisedValue = (value: number, percent: number): number => value + Math.floor((value * percent) / 100);

/** Attack or hp as players see it. */
export const shownValue = (value: number, rate: number): number => Math.floor(value * (1 + 0.01 * rate));

export const getPowerByMainProp = (attack: number, hp: number): number => 4 * attack + hp;

/** The bonuses that count into an attribute: for all heroes, and for those of one camp by the id of the first camp. */
type Shares = Readonly<Record<number, readonly [forAll: readonly number[], forCamp?: readonly number[]]>>;

const common: Shares = {
  [Prop.SkillSpd]: [[Prop.SkillSpd, Prop.AllSkillSpd]],
  [Prop.CritRate]: [[Prop.CritRate, Prop.AllCritRate]],
  [Prop.CritDmg]: [[Prop.CritDmg, Prop.AllCritDmg]],
  [Prop.AbsorbRate]: [[Prop.AbsorbRate, Prop.AllAbsorbRate]],
  [Prop.Dodge]: [[Prop.Dodge, Prop.AllDodge]],
  [Prop.DmgReduction]: [[Prop.DmgReduction, Prop.AllDmgReduction]],
};

/** What players have for good. */
export const lasting: Shares = {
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

/** What they have for one run of a challenge. */
export const passing: Shares = {
  ...common,
  [Prop.Attack]: [[Prop.AllAtk], [Prop.Camp0Atk]],
  [Prop.AtkRate]: [[Prop.AllAtkRate], [Prop.Camp0AtkRate]],
  [Prop.Hp]: [[Prop.AllHp], [Prop.Camp0Hp]],
  [Prop.HpRate]: [[Prop.AllHpRate], [Prop.Camp0HpRate]],
};

/** What the bonuses of the whole roster add to an attribute of a hero; without a camp only what is for everybody. */
export function sharedValue(bonuses: Attributes, shares: Shares, id: number, camp?: number): number {
  const share = shares[id];
  if (!share) return bonuses.get(id) ?? 0;
  const [forAll, forCamp = []] = share;
  let sum = 0;
  for (const bonus of forAll) sum += bonuses.get(bonus) ?? 0;
  if (camp !== undefined) for (const first of forCamp) sum += bonuses.get(first + camp) ?? 0;
  return sum;
}
