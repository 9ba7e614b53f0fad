import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import type { Rect } from '../core/geometry.ts';
import type { Mesh } from './Mesh.ts';
import type { Picture } from './Picture.ts';

/** Tiles beyond this number are left out, so that a wrong size cannot stop the game. */
const MOST_TILES = 4000;

const TURN = Math.PI * 2;

/** The part of a frame that lies on its page, from the lower left corner of the whole frame, in units. */
export function inkOf(frame: SpriteFrame): Rect {
  const { trim } = frame.texture;
  if (!trim) return { x: 0, y: 0, width: frame.width, height: frame.height };
  return { x: trim.x, y: frame.height - trim.y - trim.height, width: trim.width, height: trim.height };
}

/** Shows a whole frame in a rectangle, transparent edges included. */
export function stretch(picture: Picture, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  const ink = inkOf(frame);
  const wide = width / frame.width;
  const high = height / frame.height;
  const left = x + ink.x * wide;
  const bottom = y + ink.y * high;
  picture.setRectangle(frame.texture, left, bottom, left + ink.width * wide, bottom + ink.height * high);
}

/** Draws parts of a frame at parts of a rectangle. */
class Stamp {
  private readonly ink: Rect;

  constructor(
    private readonly mesh: Mesh,
    private readonly frame: SpriteFrame,
  ) {
    this.ink = inkOf(frame);
  }

  /** Shows the frame's units from (left, bottom) to (right, top) at the given place; transparent edges are left out. */
  add(left: number, bottom: number, right: number, top: number, x: number, y: number, endX: number, endY: number) {
    const { ink } = this;
    const fromX = Math.max(left, ink.x);
    const toX = Math.min(right, ink.x + ink.width);
    const fromY = Math.max(bottom, ink.y);
    const toY = Math.min(top, ink.y + ink.height);
    if (fromX >= toX || fromY >= toY) return;
    const wide = (endX - x) / (right - left);
    const high = (endY - y) / (top - bottom);
    this.corner(x + (fromX - left) * wide, y + (fromY - bottom) * high, fromX, fromY);
    this.corner(x + (toX - left) * wide, y + (fromY - bottom) * high, toX, fromY);
    this.corner(x + (fromX - left) * wide, y + (toY - bottom) * high, fromX, toY);
    this.corner(x + (toX - left) * wide, y + (toY - bottom) * high, toX, toY);
  }

  /** Puts a corner at (x, y) that shows the frame's point (left, bottom). */
  corner(x: number, y: number, left: number, bottom: number): void {
    const { ink, mesh } = this;
    const { x0, y0, x2, y2 } = this.frame.texture.uvs;
    const across = (left - ink.x) / ink.width;
    const down = 1 - (bottom - ink.y) / ink.height;
    mesh.add(x, y, x0 + (x2 - x0) * across, y0 + (y2 - y0) * down);
  }
}

/** A span of a frame along one axis, and the span of the place that shows it. */
type Strip = [from: number, to: number, start: number, end: number];

/** The two borders of a frame and its middle, along one axis. The borders are drawn at the scale `tight`. */
function stripsOf(size: number, first: number, last: number, start: number, length: number, tight: number): Strip[] {
  const middleStart = start + first * tight;
  const middleEnd = start + length - last * tight;
  const [middle, shown] = [size - first - last, middleEnd - middleStart];
  // A middle that is squeezed this much would be read from a coarse mipmap and show as a seam, so it is cropped.
  const crop = shown < middle / 2 ? (middle - shown) / 2 : 0;
  return [
    [0, first, start, middleStart],
    [first + crop, size - last - crop, middleStart, middleEnd],
    [size - last, size, middleEnd, start + length],
  ];
}

/** Stretches the middle of a frame and keeps its border; a place smaller than the border squeezes it. */
export function slice(mesh: Mesh, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  mesh.reserveRectangles(9);
  mesh.used = 0;
  const stamp = new Stamp(mesh, frame);
  const [left, top, right, bottom] = frame.border;
  const tight = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const columns = stripsOf(frame.width, left, right, x, width, tight);
  for (const [fromY, toY, startY, endY] of stripsOf(frame.height, bottom, top, y, height, tight)) {
    for (const [fromX, toX, startX, endX] of columns) stamp.add(fromX, fromY, toX, toY, startX, startY, endX, endY);
  }
}

/** Repeats a frame from the lower left corner on; the last ones are cut. */
export function tile(mesh: Mesh, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  const columns = Math.ceil(width / frame.width);
  const rows = Math.min(Math.ceil(height / frame.height), Math.floor(MOST_TILES / columns));
  mesh.reserveRectangles(columns * rows);
  mesh.used = 0;
  const stamp = new Stamp(mesh, frame);
  for (let row = 0; row < rows; row++) {
    const bottom = row * frame.height;
    const high = Math.min(frame.height, height - bottom);
    for (let column = 0; column < columns; column++) {
      const left = column * frame.width;
      const wide = Math.min(frame.width, width - left);
      stamp.add(0, 0, wide, high, x + left, y + bottom, x + left + wide, y + bottom + high);
    }
  }
}

/** What a bar shows that is filled from `start` on by `range`; a negative range fills backwards. */
function fillSpan(start: number, range: number): [from: number, to: number] {
  const cut = (value: number) => Math.min(1, Math.max(0, value));
  return range < 0 ? [cut(start + range), cut(start)] : [cut(start), cut(start + range)];
}

/** Shows a part of a frame, from left to right or from bottom to top. */
export function fill(mesh: Mesh, frame: SpriteFrame, at: Rect, upward: boolean, start: number, range: number): void {
  mesh.reserveRectangles(1);
  mesh.used = 0;
  const [from, to] = fillSpan(start, range);
  const [left, right, bottom, top] = upward ? [0, 1, from, to] : [from, to, 0, 1];
  new Stamp(mesh, frame).add(
    left * frame.width,
    bottom * frame.height,
    right * frame.width,
    top * frame.height,
    at.x + left * at.width,
    at.y + bottom * at.height,
    at.x + right * at.width,
    at.y + top * at.height,
  );
}

/**
 * Shows a sector of a frame around its middle. `start` and `range` count in turns, counter-clockwise from the right;
 * a negative range goes the other way round.
 */
export function fillSector(mesh: Mesh, frame: SpriteFrame, at: Rect, start: number, range: number): void {
  mesh.reserve(7, 5);
  mesh.triangles.set([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6]);
  mesh.used = 0;
  if (range === 0) return;
  const stamp = new Stamp(mesh, frame);
  const ink = inkOf(frame);
  const wide = at.width / frame.width;
  const high = at.height / frame.height;
  // The sides of what is there to see, from the middle of the frame.
  const left = (ink.x - frame.width / 2) * wide;
  const right = left + ink.width * wide;
  const bottom = (ink.y - frame.height / 2) * high;
  const top = bottom + ink.height * high;
  const add = (x: number, y: number) =>
    stamp.corner(
      at.x + at.width / 2 + x,
      at.y + at.height / 2 + y,
      frame.width / 2 + x / wide,
      frame.height / 2 + y / high,
    );
  const addEdge = (turn: number) => {
    const x = Math.cos(turn * TURN);
    const y = Math.sin(turn * TURN);
    const reach = Math.min(
      x > 1e-9 ? right / x : x < -1e-9 ? left / x : Number.POSITIVE_INFINITY,
      y > 1e-9 ? top / y : y < -1e-9 ? bottom / y : Number.POSITIVE_INFINITY,
    );
    add(x * reach, y * reach);
  };
  const from = range < 0 ? start + range : start;
  const span = Math.abs(range);
  const corners = [
    [right, top],
    [left, top],
    [left, bottom],
    [right, bottom],
  ]
    .map(([x, y]) => ({ x, y, after: (((Math.atan2(y, x) / TURN - from) % 1) + 1) % 1 }))
    .filter(({ after }) => after > 0 && after < span)
    .sort((one, other) => one.after - other.after);
  add(0, 0);
  addEdge(from);
  for (const { x, y } of corners) add(x, y);
  addEdge(from + span);
}
