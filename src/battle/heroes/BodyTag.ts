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

/** Half the distance that heroes keep from each other. It is wider than they look, so that every face stays in view. */
export const BODY_RADIUS = 44;
