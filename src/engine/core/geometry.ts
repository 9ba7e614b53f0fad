/** A place or a way, in units; y grows upward. */
export interface Point {
  x: number;
  y: number;
}

/** Width and height, in units. */
export interface Size {
  width: number;
  height: number;
}

/** A rectangle by its lower left corner; y grows upward. */
export interface Rect extends Point, Size {}

/** How far something reaches in from each side. */
export interface Edges {
  top: number;
  right: number;
  bottom: number;
  left: number;
}

/** x' = a x + c y + tx, y' = b x + d y + ty. */
export interface Matrix {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** The transform that changes nothing. */
export const identity = (): Matrix => ({ a: 1, b: 0, c: 0, d: 1, tx: 0, ty: 0 });

/** The transform that does `inner` first, then `outer`. */
export function combine(outer: Matrix, inner: Matrix): Matrix {
  return {
    a: outer.a * inner.a + outer.c * inner.b,
    b: outer.b * inner.a + outer.d * inner.b,
    c: outer.a * inner.c + outer.c * inner.d,
    d: outer.b * inner.c + outer.d * inner.d,
    tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
    ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
  };
}

/** The transform back; a flattened one has none and gives nothing but its own origin. */
export function invert({ a, b, c, d, tx, ty }: Matrix): Matrix {
  const determinant = a * d - b * c;
  if (determinant === 0) return { a: 0, b: 0, c: 0, d: 0, tx: 0, ty: 0 };
  return {
    a: d / determinant,
    b: -b / determinant,
    c: -c / determinant,
    d: a / determinant,
    tx: (c * ty - d * tx) / determinant,
    ty: (b * tx - a * ty) / determinant,
  };
}

/** The point to which `m` carries (x, y). */
export function apply(m: Matrix, x: number, y: number): Point {
  return { x: m.a * x + m.c * y + m.tx, y: m.b * x + m.d * y + m.ty };
}

/** The point that `m` carries to (x, y); a flattened node (scale 0) has none and gives its own origin. */
export function applyInverse(m: Matrix, x: number, y: number): Point {
  const determinant = m.a * m.d - m.b * m.c;
  if (determinant === 0) return { x: 0, y: 0 };
  const dx = x - m.tx;
  const dy = y - m.ty;
  return { x: (m.d * dx - m.c * dy) / determinant, y: (m.a * dy - m.b * dx) / determinant };
}

/** The upright rectangle around a rectangle's corners after a transform. */
export function boundsOf(m: Matrix, x: number, y: number, width: number, height: number): Rect {
  const corners = [apply(m, x, y), apply(m, x + width, y), apply(m, x, y + height), apply(m, x + width, y + height)];
  const xs = corners.map((corner) => corner.x);
  const ys = corners.map((corner) => corner.y);
  const left = Math.min(...xs);
  const bottom = Math.min(...ys);
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}

/** Whether two rectangles have a point in common; edges count. */
export const intersects = (a: Rect, b: Rect): boolean =>
  a.x <= b.x + b.width && b.x <= a.x + a.width && a.y <= b.y + b.height && b.y <= a.y + a.height;

/** Whether a point lies in a rectangle or on its edge. */
export const contains = (rect: Rect, { x, y }: Point): boolean =>
  x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;

/** Degrees as radians. */
export const radians = (degrees: number): number => (degrees * Math.PI) / 180;
/** Radians as degrees. */
export const degrees = (angle: number): number => (angle * 180) / Math.PI;
