/** How a bullet moves: `moveType` of `BulletData`. */
export const MoveType = {
  Straight: 0,
  Arc: 1,
  AtAim: 2,
  Bounce: 3,
  OnOwner: 4,
  Boomerang: 5,
  OnTarget: 6,
  Homing: 7,
  Line: 8,
  Orbit: 9,
} as const;

/** Whom a bullet is meant for: `aimType` of `BulletData`. */
export const AimType = {
  Opponents: 0,
  HurtHeroes: 1,
  NearestMates: 2,
  FallenHeroes: 3,
  FarthestOpponent: 4,
  WeakestOpponent: 5,
  RandomMates: 6,
  RandomMatesAndOwner: 7,
  Owner: 8,
} as const;

/** Which of a skill's bullets a volley fires: `bltType` of `SkillData`. */
export const VolleyType = { All: 0, Random: 1, InTurn: 2 } as const;

/** Whether such a bullet flies to a point with its collider off, and hits only there. */
export const isPointToPoint = (moveType: number): boolean =>
  moveType === MoveType.Arc || moveType === MoveType.Bounce || moveType === MoveType.Line;

/** Bullets that are not meant for opponents heal. */
export const isHealing = (aimType: number): boolean =>
  aimType !== AimType.Opponents && aimType !== AimType.FarthestOpponent && aimType !== AimType.WeakestOpponent;
