import type { SpriteFrame } from '../assets/SpriteFrame.ts';
import type { Rect } from '../core/geometry.ts';
import type { Mesh } from './Mesh.ts';
import type { Picture } from './Picture.ts';

/** Tiles beyond this number are left out, so that a wrong size cannot stop the game. */
const MOST_TILES = 4000;

const TURN = Math.PI * 2;

/** The triangles of a sector: its middle, its two edges, and up to four corners of the frame between them. */
const FAN = Uint16Array.of(0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6);

/** Shows a whole frame in a rectangle, transparent edges included. */
export function stretch(picture: Picture, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  const { ink } = frame;
  const wide = width / frame.width;
  const high = height / frame.height;
  const left = x + ink.x * wide;
  const bottom = y + ink.y * high;
  picture.setRectangle(frame.region, left, bottom, left + ink.width * wide, bottom + ink.height * high);
}

/** Draws parts of a frame at parts of a rectangle. */
class Stamp {
  constructor(
    private readonly mesh: Mesh,
    private readonly frame: SpriteFrame,
  ) {}

  /** Shows the frame's units from (left, bottom) to (right, top) at the given place; transparent edges are left out. */
  add(left: number, bottom: number, right: number, top: number, x: number, y: number, endX: number, endY: number) {
    const { ink } = this.frame;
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
    const { ink } = this.frame;
    const { u0, v0, u1, v1 } = this.frame.region;
    const across = (left - ink.x) / ink.width;
    const down = 1 - (bottom - ink.y) / ink.height;
    this.mesh.add(x, y, u0 + (u1 - u0) * across, v0 + (v1 - v0) * down);
  }
}

/** A span of a frame along one axis, and the span of the place that shows it. */
type Strip = { from: number; to: number; start: number; end: number };

/** The two borders of a frame and its middle, along one axis. The borders are drawn at the scale `tight`. */
function stripsOf(size: number, first: number, last: number, start: number, length: number, tight: number): Strip[] {
  if (length === size && tight === 1) return [{ from: 0, to: size, start, end: start + length }];
  const middleStart = start + first * tight;
  const middleEnd = start + length - last * tight;
  const middle = size - first - last;
  const shown = middleEnd - middleStart;
  // A middle that is squeezed this much would be read from a coarse mipmap and show as a seam, so it is cropped.
  const crop = shown < middle / 2 ? (middle - shown) / 2 : 0;
  return [
    { from: 0, to: first, start, end: middleStart },
    { from: first + crop, to: size - last - crop, start: middleStart, end: middleEnd },
    { from: size - last, to: size, start: middleEnd, end: start + length },
  ];
}

/** Stretches the middle of a frame and keeps its border; a place smaller than the border squeezes it. */
export function slice(mesh: Mesh, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  const stamp = new Stamp(mesh, frame);
  const [left, top, right, bottom] = frame.border;
  const tight = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const columns = stripsOf(frame.width, left, right, x, width, tight);
  const rows = stripsOf(frame.height, bottom, top, y, height, tight);
  mesh.beginRectangles(columns.length * rows.length);
  for (const row of rows) {
    for (const { from, to, start, end } of columns)
      stamp.add(from, row.from, to, row.to, start, row.start, end, row.end);
  }
}

/** Repeats a frame from the lower left corner on; the last ones are cut. */
export function tile(mesh: Mesh, frame: SpriteFrame, { x, y, width, height }: Rect): void {
  const columns = Math.ceil(width / frame.width);
  const rows = Math.min(Math.ceil(height / frame.height), Math.floor(MOST_TILES / columns));
  mesh.beginRectangles(columns * rows);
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
  mesh.beginRectangles(1);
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
  mesh.begin(7, FAN);
  if (range === 0) return;
  const stamp = new Stamp(mesh, frame);
  const { ink } = frame;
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
