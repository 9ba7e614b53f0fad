/** Words of one corner: x and y, its place on the texture, and its colour. */
export const MESH_WORDS = 5;

// Every sprite has a mesh and few use theirs, so the empty ones share their lists.
const NO_FLOATS = new Float32Array(0);
const NO_WORDS = new Int32Array(0);

const RECTANGLE = [0, 1, 2, 1, 3, 2];

/** Two triangles for every four corners. All meshes of rectangles share it; it is replaced when one needs more. */
let rectangles = new Uint16Array(0);

/** The corners and triangles of a picture that is more than one rectangle. Room in it only grows. */
export class Mesh {
  /** The corners: x and y with y upward, then the place on the texture, 0 to 1 from its left and from its top. */
  floats = NO_FLOATS;
  /** The same memory, for the last word of each corner: red in the lowest byte, then green, blue and alpha. */
  words = NO_WORDS;
  /** Three corners for each triangle. They are drawn up to the first one with a corner that is not in use. */
  triangles: Uint16Array = rectangles;
  /** How many corners are in use. */
  used = 0;

  /** Empties it and makes room for so many corners. Meshes may share their triangles. */
  begin(corners: number, triangles: Uint16Array): void {
    if (this.floats.length < corners * MESH_WORDS) {
      this.floats = new Float32Array(corners * MESH_WORDS);
      this.words = new Int32Array(this.floats.buffer);
    }
    this.triangles = triangles;
    this.used = 0;
  }

  /** The same for rectangles of four corners each: lower left, lower right, upper left, upper right. */
  beginRectangles(count: number): void {
    if (rectangles.length < count * 6) {
      rectangles = new Uint16Array(count * 6);
      for (let i = 0; i < rectangles.length; i++) rectangles[i] = Math.floor(i / 6) * 4 + RECTANGLE[i % 6];
    }
    this.begin(count * 4, rectangles);
  }

  /** Adds a corner behind the used ones; there has to be room for it. */
  add(x: number, y: number, left: number, top: number, color = 0xffffffff): void {
    const { floats } = this;
    const at = this.used++ * MESH_WORDS;
    floats[at] = x;
    floats[at + 1] = y;
    floats[at + 2] = left;
    floats[at + 3] = top;
    this.words[at + 4] = color;
  }
}
