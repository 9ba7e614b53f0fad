import { range } from './range.ts';

// Ids of `MazeData`, and how long the ladders of the challenges are.

/** Kinds of mazes, as tasks count them. A watch defends a building. */
export const MazeKind = { Burrow: 0, Watch: 1, Tower: 2, Vault: 3, Deep: 4, DailyBoss: 5, Story: 6 } as const;

/** The maps that mazes are played on, in their order. */
export const Stages = {
  /** Foes stand in groups in the first two; the third is an arena. */
  Burrow: [401, 402, 403],
  /** These differ in the building that is guarded. */
  Watch: range(404, 408),
  Tower: [411],
  Vault: [412],
  DailyBoss: [413],
  Deep: [421, 422, 423],
  Street: [431, 432, 433],
} as const;

/** What the burrows that players own as maps are rich in: coins 0, gear 1, glitter 2, friends 3. */
export const BURROW_KINDS = range(0, 3);
/** One for each ten levels of the player. */
export const BURROW_TIERS = range(0, 9);
export const burrowMap = (tier: number, kind: number) => 10 + 4 * tier + kind;
/** Behind the burrow door of a world. */
export const sideBurrow = (world: number) => 60 + world;

/** Where Pip holds out in the first night. */
export const STORY_BURROW = 100;
/** The way to Aurora. */
export const UNLIT_STREET = 460;

export const TOWERS = range(0, 3);
export const TOWER_FLOORS = range(1, 40);
export const towerMaze = (tower: number, floor: number) => 200 + 40 * tower + floor - 1;
export const towerLevel = (floor: number) => 14 + 2 * floor;

/** Levels of the vault and of the night watch. */
export const CHALLENGE_LEVELS = range(0, 19);
export const vaultMaze = (level: number) => 400 + level;
export const vaultLevel = (level: number) => 20 + 4 * level;
export const watchMaze = (level: number) => 420 + level;
export const watchLevel = (level: number) => 32 + 4 * level;

export const DEEP_FLOORS = range(0, 29);
export const DEEP_ARENAS = range(0, 4);
export const deepMaze = (arena: number) => 440 + arena;
/** Floors share the arenas; the power in an arena's row is that of this floor. */
export const ratedFloor = (arena: number) => [0, 6, 15, 23, 29][arena];
export const deepLevel = (floor: number) => 35 + Math.round(2.75 * floor);

export const WEEK = range(0, 6);
export const bossMaze = (day: number) => 450 + day;
/** Foes of `EnemyModuleData`. */
export const dailyBoss = (day: number) => 50 + day;
