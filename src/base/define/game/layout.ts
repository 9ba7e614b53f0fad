import type { Point } from '../../../engine/index.ts';

/** The canvas that every screen is designed for. */
export const DesignSize = { width: 720, height: 1280 } as const;

/** A horizontal part (right 1, left 2) plus a vertical part (up 10, down 20). */
export const Dir = {
  Mid: 0,
  Right: 1,
  Left: 2,
  Up: 10,
  Down: 20,
  RightUp: 11,
  RightDown: 21,
  LeftUp: 12,
  LeftDown: 22,
} as const;
export type Dir = (typeof Dir)[keyof typeof Dir];

/** Scratch points for a single computation. */
export const Vec2: Readonly<Record<'Zero' | 'Temp' | 'Temp2', Point>> = {
  Zero: { x: 0, y: 0 },
  Temp: { x: 0, y: 0 },
  Temp2: { x: 0, y: 0 },
};

export const Vec3 = { Mid: { x: 0, y: 0, z: 0 } };
