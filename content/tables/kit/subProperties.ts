import { GD } from '../../../src/base/define/GD.ts';

const { Prop } = GD;

/** Groups of `EquipPropData`: a piece of gear has at most one sub-property of each. */
export const Group = {
  AtkRate: 1,
  HpRate: 2,
  CritRate: 3,
  CritDmg: 4,
  SkillSpd: 5,
  Dodge: 6,
  DmgReduction: 7,
  RecoverRate: 8,
  AbsorbRate: 9,
  BossDmg: 10,
  /** 11 to 13 for gear up to tier 30, 70 and 100. */
  Attack: 11,
  /** 14 to 16 likewise. */
  Hp: 14,
} as const;

/** The smallest value in each group. */
export const GROUPS: readonly { group: number; propId: number; base: number }[] = [
  { group: Group.AtkRate, propId: Prop.AtkRate, base: 1.5 },
  { group: Group.HpRate, propId: Prop.HpRate, base: 1.5 },
  { group: Group.CritRate, propId: Prop.CritRate, base: 1 },
  { group: Group.CritDmg, propId: Prop.CritDmg, base: 3 },
  { group: Group.SkillSpd, propId: Prop.SkillSpd, base: 1 },
  { group: Group.Dodge, propId: Prop.Dodge, base: 0.8 },
  { group: Group.DmgReduction, propId: Prop.DmgReduction, base: 0.8 },
  { group: Group.RecoverRate, propId: Prop.RecoverRate, base: 3 },
  { group: Group.AbsorbRate, propId: Prop.AbsorbRate, base: 0.4 },
  { group: Group.BossDmg, propId: Prop.BossDmg, base: 2 },
  ...[3, 8, 18].map((base, size) => ({ group: Group.Attack + size, propId: Prop.Attack, base })),
  ...[24, 64, 144].map((base, size) => ({ group: Group.Hp + size, propId: Prop.Hp, base })),
];

const sizeOf = (tier: number) => (tier <= 30 ? 0 : tier <= 70 ? 1 : 2);
/** Plain attack and hp, as large as the tier of the gear allows. */
export const plainGroups = (tier: number) => [Group.Attack + sizeOf(tier), Group.Hp + sizeOf(tier)];
