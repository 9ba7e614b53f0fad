// @ts-expect-error: Node cannot load the package's own entry, and the types stand beside that one.
import * as packing from 'maxrects-packer/dist/maxrects-packer.mjs';
import type { Rendered } from './render.ts';

const { MaxRectsPacker } = packing as typeof import('maxrects-packer');

const PAGE_SIZE = 2048;
/** Empty pixels between pictures. With fewer, one that is drawn smaller shows the edge of its neighbour as a line. */
const GAP = 4;
/** Pictures that fill their box repeat their edge so many times, so that tiles join also when they are drawn smaller. */
const EDGE = 4;
const edgeOf = ({ full }: Rendered) => (full ? EDGE : 0);

interface Placed<T extends Rendered> {
  picture: T;
  x: number;
  y: number;
}

interface Page<T extends Rendered> {
  width: number;
  height: number;
  places: Placed<T>[];
}

/** Ways to look for a place; which one wastes least depends on the pictures. */
const WAYS = [
  { logic: 0, smart: true },
  { logic: 1, smart: true },
  { logic: 0, smart: false },
  { logic: 1, smart: false },
];

/** Lays pictures on as few pages as hold them, and on as little of these as can be. */
export function pack<T extends Rendered>(pictures: T[]): Page<T>[] {
  const rects = pictures.map((picture) => {
    const around = 2 * edgeOf(picture);
    return { x: 0, y: 0, width: picture.width + around, height: picture.height + around, picture };
  });
  const tries = WAYS.map((way): Page<T>[] => {
    const packer = new MaxRectsPacker(PAGE_SIZE, PAGE_SIZE, GAP, { ...way, pot: false, square: false, border: GAP });
    packer.addArray(rects.map((rect) => ({ ...rect })) as never[]);
    return packer.bins.map((bin) => {
      const places = bin.rects as unknown as (Placed<T> & { width: number; height: number })[];
      const end = (side: 'x' | 'y', size: 'width' | 'height') =>
        Math.max(...places.map((place) => place[side] + place[size])) + GAP;
      return {
        width: end('x', 'width'),
        height: end('y', 'height'),
        places: places.map(({ picture, x, y }) => ({ picture, x: x + edgeOf(picture), y: y + edgeOf(picture) })),
      };
    });
  });
  const costOf = (pages: Page<T>[]) =>
    pages.reduce((sum, { width, height }) => sum + width * height, pages.length * PAGE_SIZE ** 2);
  return tries.reduce((best, one) => (costOf(one) < costOf(best) ? one : best));
}

/** Copies the pictures of a page to their places. */
export function pixelsOf<T extends Rendered>({ width, height, places }: Page<T>): Buffer {
  const page = Buffer.alloc(width * height * 4);
  for (const { picture, x, y } of places) {
    const row = picture.width * 4;
    const edge = edgeOf(picture);
    for (let line = -edge; line < picture.height + edge; line++) {
      const from = Math.min(Math.max(line, 0), picture.height - 1) * row;
      const to = ((y + line) * width + x) * 4;
      picture.pixels.copy(page, to, from, from + row);
      for (let i = 1; i <= edge; i++) {
        picture.pixels.copy(page, to - i * 4, from, from + 4);
        picture.pixels.copy(page, to + row + (i - 1) * 4, from + row - 4, from + row);
      }
    }
  }
  return page;
}
