import { emberEye } from '../draw/materials.ts';
import { type Svg, shape } from '../draw/svg.ts';
import { EMBER } from '../palette.ts';

/** Drawings of a foe's parts, the farthest first, each where it sits in the whole figure. The feet are the origin. */
export type FoeParts = Record<string, Svg>;

/** A dark hollow with ember eyes, the sign of all foes. Eyes are given as x, y and size. */
export const hollow = (
  path: string,
  left: readonly [number, number, number],
  right: readonly [number, number, number] | null,
): Svg => shape(path, EMBER.hollow) + emberEye(...left) + (right ? emberEye(...right, -1) : '');

/** A mask-shaped hollow around its middle, for faces that need nothing special. */
export const mask = (x: number, y: number, width: number, size = width / 58): Svg => {
  const half = width / 2;
  const height = width * 0.42;
  return hollow(
    `M${x - half},${y - height * 0.42}C${x - half * 0.4},${y - height * 0.78} ${x + half * 0.4},${y - height * 0.78} ${x + half},${y - height * 0.42}C${x + half},${y + height * 0.2} ${x + half * 0.5},${y + height * 0.58} ${x},${y + height * 0.58}C${x - half * 0.5},${y + height * 0.58} ${x - half},${y + height * 0.2} ${x - half},${y - height * 0.42}Z`,
    [x - width * 0.21, y - height * 0.02, size],
    [x + width * 0.23, y - height * 0.02, size * 0.96],
  );
};
