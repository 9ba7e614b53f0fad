// Every sprite has a mesh and few use theirs, so the empty ones share their lists.
const NO_POINTS = new Float32Array(0);
const NO_COLORS = new Uint32Array(0);
const NO_TRIANGLES = new Uint16Array(0);

/**
 * The corners and triangles of a picture that is more than one rectangle. Room in it only grows; the triangles are
 * drawn up to the first one with a corner that is not in use.
 */
export class Mesh {
  /** x and y of each corner, y upward. */
  positions = NO_POINTS;
  /** Where on the texture each corner lies: 0 to 1 from its left and from its top. */
  places = NO_POINTS;
  /** The colour of each corner: red in the lowest byte, then green, blue and alpha. */
  colors = NO_COLORS;
  /** Three corners for each triangle. */
  triangles = NO_TRIANGLES;
  /** How many corners are in use. */
  used = 0;

  /** Makes room for so many corners and triangles; answers whether it grew. What was there stays, new corners are white. */
  reserve(corners: number, triangles: number): boolean {
    const { positions, places, colors } = this;
    const grows = colors.length < corners || this.triangles.length < triangles * 3;
    if (colors.length < corners) {
      this.positions = new Float32Array(corners * 2);
      this.places = new Float32Array(corners * 2);
      this.colors = new Uint32Array(corners).fill(0xffffffff);
      this.positions.set(positions);
      this.places.set(places);
      this.colors.set(colors);
    }
    if (this.triangles.length < triangles * 3) {
      const old = this.triangles;
      this.triangles = new Uint16Array(triangles * 3);
      this.triangles.set(old);
    }
    return grows;
  }

  /** Makes room for rectangles of four corners each: lower left, lower right, upper left, upper right. */
  reserveRectangles(count: number): boolean {
    const had = this.triangles.length / 6;
    if (!this.reserve(count * 4, count * 2)) return false;
    for (let i = had; i < count; i++) {
      const corner = i * 4;
      this.triangles.set([corner, corner + 1, corner + 2, corner + 1, corner + 3, corner + 2], i * 6);
    }
    return true;
  }

  /** Adds a corner behind the used ones; there has to be room for it. */
  add(x: number, y: number, left: number, top: number, color = 0xffffffff): void {
    const corner = this.used++;
    this.positions[corner * 2] = x;
    this.positions[corner * 2 + 1] = y;
    this.places[corner * 2] = left;
    this.places[corner * 2 + 1] = top;
    this.colors[corner] = color;
  }
}
