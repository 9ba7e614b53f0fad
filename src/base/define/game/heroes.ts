/** Attributes of heroes, and bonuses that the whole team or one camp adds to them. */
export const Prop = {
  Attack: 0,
  AtkRate: 1,
  Hp: 2,
  HpRate: 3,
  SkillSpd: 4,
  CritRate: 5,
  CritDmg: 6,
  AbsorbRate: 7,
  Dodge: 8,
  DmgReduction: 9,
  RecoverRate: 10,
  MoveRate: 11,
  Skill1Lv: 12,
  Skill2Lv: 13,
  Hurt: 14,
  Freeze: 15,
  ClearDebuff: 16,
  Skill2ExLv: 17,
  Invincible: 18,
  CureHp: 19,
  BossDmg: 20,
  BossDmgReduction: 21,
  ShieldHp: 22,
  ClearSk2CD: 23,
  BigNode: 24,
  ExLv: 25,
  /** 100 to 111 add to the attribute of the same name of every hero. */
  AllAtk: 100,
  AllAtkRate: 101,
  AllHp: 102,
  AllHpRate: 103,
  AllSkillSpd: 104,
  AllCritRate: 105,
  AllCritDmg: 106,
  AllAbsorbRate: 107,
  AllDodge: 108,
  AllDmgReduction: 109,
  /** Shares its id with `AllMoveRate`: a bonus of 111 counts for both. */
  AllRecover: 111,
  AllMoveRate: 111,
  /** How many heroes a team may hold. */
  SelectHeroMax: 120,
  /** 130 to 162 count only for the heroes of their camp. */
  Camp0Atk: 130,
  Camp1Atk: 131,
  Camp2Atk: 132,
  Camp0AtkRate: 140,
  Camp1AtkRate: 141,
  Camp2AtkRate: 142,
  /** Adds to the rates of both attack and hp. */
  Camp0AtkHp: 143,
  Camp1AtkHp: 144,
  Camp2AtkHp: 145,
  Camp0Hp: 150,
  Camp1Hp: 151,
  Camp2Hp: 152,
  Camp0HpRate: 160,
  Camp1HpRate: 161,
  Camp2HpRate: 162,
} as const;
export type Prop = (typeof Prop)[keyof typeof Prop];

export const BuffType = {
  Hurt: 0,
  Poison: 1,
  Burn: 2,
  Freeze: 10,
  Stun: 11,
  Fly: 12,
  Cure: 20,
  Shield: 30,
  Frostbite: 40,
  AttSpdDown: 41,
  Vulnerability: 42,
  AttDown: 43,
  SpdDown: 44,
} as const;
export type BuffType = (typeof BuffType)[keyof typeof BuffType];

export const TeamId = {
  All: 0,
  One: 1,
  Two: 2,
  Three: 3,
} as const;
export type TeamId = (typeof TeamId)[keyof typeof TeamId];

/** Animations that every hero and enemy has. */
export const RoleAnimName = {
  Idle: 'idle',
  Move: 'move',
  Attack: 'attack',
} as const;
export type RoleAnimName = (typeof RoleAnimName)[keyof typeof RoleAnimName];
