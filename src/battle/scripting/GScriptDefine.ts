import { GD } from '../../base/define/GD.ts';

/** The keys under which scripts wait for the game. */
export const SuspendTag = {
  /** Released by the player's tap on a dialogue. */
  ViewDialog: 'ViewDialog',
  /** Released by screens when the player does what a lesson asks for. */
  TeachStep: 'TeachStep',
  /** Released by the map when a guard wave's countdown ends and waves remain. */
  RankClear: 'RankClear',
} as const;
export type SuspendTag = (typeof SuspendTag)[keyof typeof SuspendTag];

/** It is in `GD` because layers below the battle call the tutorial, too. */
export const { ScriptCallTag } = GD;

export const DefIntKey = {
  Null: 0,
  Choice: 1,
  Random: 2,
  CurView: 3,
  CurScene: 4,
  HeroSkillIdx: 5,
  EnemySkillIdx: 6,
  TopTal: 7,
  BomTal: 8,
  HasGift: 9,
  PlayerLv: 10,
  IsIap: 11,
  HidePayInfo: 12,
  IsTown: 13,
  CurMap: 14,
  IsWalking: 15,
  IsAlone: 16,
  LeafSlot: 17,
} as const;
export type DefIntKey = (typeof DefIntKey)[keyof typeof DefIntKey];

export const DefStringKey = { Null: 0, UserName: 1 } as const;
export type DefStringKey = (typeof DefStringKey)[keyof typeof DefStringKey];

export const DefIntAryKey = { Null: 0, Event: 1, Fun: 2, NewWeapon: 3, Open: 4 } as const;
export type DefIntAryKey = (typeof DefIntAryKey)[keyof typeof DefIntAryKey];
