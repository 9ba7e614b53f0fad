import type { Rect } from '../core/geometry.ts';
import type { Picture } from './Picture.ts';
import { Texture } from './Texture.ts';

/** The width and height of the mark where the node has no size. */
const MARK = 32;

const told = new Set<string>();

/** Says, once for each picture, that it was asked for and is not there. */
export function tellMissing(path: string): void {
  if (told.has(path)) return;
  told.add(path);
  console.warn(`Picture "${path}" does not exist or is not loaded`);
}

/** Marks the place of a missing picture for those who work on the game; players see nothing. */
export function paintMissing(picture: Picture, { x, y, width, height }: Rect): void {
  if (!import.meta.env.DEV) return;
  const left = width ? x : -MARK / 2;
  const bottom = height ? y : -MARK / 2;
  picture.setRectangle(Texture.WHITE.whole, left, bottom, left + (width || MARK), bottom + (height || MARK));
  picture.color = 0xff00ff;
}
