/** The colliders of a hero. Exactly one of the first three is switched on. */
export const BodyTag = {
  Fallen: 0,
  /** Fighting or harvesting. */
  Working: 1,
  /** Following or waiting. */
  Following: 2,
  /** The sensor that bullets hit. */
  HitSurface: 3,
} as const;
export type BodyTag = (typeof BodyTag)[keyof typeof BodyTag];
