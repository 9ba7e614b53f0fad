/** The mode of a maze run. */
export const ChallengeType = {
  /** An ordinary run, outside the challenge hall. */
  Null: -1,
  Tower: 0,
  Coin: 1,
  Guard: 2,
  Abyss: 3,
  Boss: 4,
  Story: 5,
} as const;
export type ChallengeType = (typeof ChallengeType)[keyof typeof ChallengeType];

export const StageType = {
  Main: 0,
  Daily: 1,
  DailyChallenge: 2,
} as const;
export type StageType = (typeof StageType)[keyof typeof StageType];
