/** Kinds of task. Most are counted as things happen; a comment marks those that are read from the record instead. */
export const TaskId = {
  Login: 0,
  KillMonByType: 10,
  KillMonById: 11,
  CompleteRank: 20,
  Recruit: 30,
  RefreshPub: 31,
  LvUpHero: 32,
  CollectRes: 33,
  OpenChest: 34,
  AutoTime: 35,
  /** Read from the record. */
  OwnRes: 36,
  /** Read from the record. */
  CompleteIa: 37,
  /** Read from the record. */
  AdvLv: 38,
  Talent: 39,
  WatchRewardAd: 50,
  Share: 51,
  ShareRecord: 52,
  Charge: 53,
  /** Read from the record: the activity points of the day. */
  DailyTaskProgress: 60,
  /** Read from the record: the activity points of the week. */
  WeeklyTaskProgress: 61,
  OwnHeroPiece: 62,
  BountyTask: 63,
  Decompose: 64,
  Forge: 65,
  Magic: 66,
  ShopBuy: 67,
} as const;
export type TaskId = (typeof TaskId)[keyof typeof TaskId];

/** The counter of a task whose reward was claimed. */
export const TaskComplete = -1;

export const TaskType = {
  Count: 0,
  Life: 1,
} as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

export const TaskWeight = {
  Normal: 1000,
  Complete: 0,
  Get: 2000,
} as const;
export type TaskWeight = (typeof TaskWeight)[keyof typeof TaskWeight];

/** The reward chests of task activity, bounties and similar tracks. */
export const ChestState = {
  Close: 0,
  CanOpen: 1,
  Open: 2,
} as const;
export type ChestState = (typeof ChestState)[keyof typeof ChestState];
