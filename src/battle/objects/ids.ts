/** Rows of `InteractData` that the code knows. */
export const ObjectId = {
  FirstPost: 991,
  LastPost: 999,
  Chest: 2200,
  FirstTutorial: 2290,
  LastTutorial: 2304,
  SkyGate: 2400,
  TalentHall: 2401,
  Pub: 2402,
  TaskBoard: 2403,
  MazeHouse: 2404,
  Warehouse: 2405,
  Forge: 2406,
  ChallengeHall: 2407,
  Tree: 2408,
  MagicWorkshop: 2409,
  BountyBoard: 2410,
  Ashram: 2415,
  Dispatch: 2416,
  PortableGate: 2500,
  PortableGateAtHome: 2501,
} as const;

/** The objects that produce wood, crystals and coins, by producer index. */
export const PRODUCERS: readonly number[] = [2411, 2412, 2413];

/** Values of `iaId`: what using an object does. */
export const ObjectAction = { Portal: 0, Screen: 1, Maze: 2, Gate: 3, MiniMap: 4, WorldPortal: 5 } as const;

/** Values of `iaStatus`: what becomes of an object once it is open. */
export const AfterOpening = { Stays: 0, Vanishes: 1, Rests: 2 } as const;
