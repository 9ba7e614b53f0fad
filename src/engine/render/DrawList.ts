import { invert, type Matrix } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import type { NodeMask } from '../core/Transform.ts';
import { MESH_WORDS, type Mesh } from './Mesh.ts';
import type { Picture } from './Picture.ts';
import { multiplyColors, Placement } from './Placement.ts';
import type { Texture } from './Texture.ts';

/** Words of one corner: place, place on the texture, colour, and texture with effects. */
export const CORNER_WORDS = 6;

const OPAQUE = 0xff << 24;

/** A run of triangles that the graphics device draws at once. */
export interface DrawCall {
  /** Its first index; it ends where the next call begins. */
  start: number;
  textures: Texture[];
  /** It draws on the pixels that lie inside so many masks. */
  masks: number;
  /** What it adds to the count of these pixels instead of colouring them; 0 for a call that is seen. */
  maskStep: -1 | 0 | 1;
}

/**
 * The triangles of a tree of nodes, in drawing order. It is filled anew in each frame by one walk through the tree: in
 * a fight nearly everything moves or changes its depth, and a walk costs less than keeping track of that.
 */
export class DrawList {
  floats = new Float32Array(4096 * CORNER_WORDS);
  words = new Int32Array(this.floats.buffer);
  indices = new Uint32Array(8192);
  cornerCount = 0;
  indexCount = 0;
  calls: DrawCall[] = [];

  private readonly root = new Placement();
  private call!: DrawCall;

  /** A call may use so many textures. */
  constructor(private readonly maxTextures: number) {}

  /** Replaces the content by a node, active or not, and all below it. `toPixels` starts in the space of its parent. */
  fill(node: Node, toPixels: Matrix): void {
    this.cornerCount = 0;
    this.indexCount = 0;
    this.calls = [];
    this.beginCall(0);
    this.addNode(node, this.root.through(toPixels));
  }

  private addNode(node: Node, above: Placement): void {
    const { lens, mask } = node;
    const placement = node.placeIn(lens ? above.through(lens) : above);
    if (!(placement.alpha > 0)) return;
    if (mask) this.addMasked(node, mask, placement);
    else this.addContent(node, placement);
  }

  private addContent({ picture, children }: Node, placement: Placement): void {
    if (picture) this.addPicture(picture, placement, placement.color);
    for (let i = 0; i < children.length; i++) if (children[i].active) this.addNode(children[i], placement);
  }

  // The stencil counts the masks that a pixel lies in. An inverted mask draws on the pixels whose count it has not raised.
  private addMasked(node: Node, { picture, inverted }: NodeMask, placement: Placement): void {
    const { call, cornerCount, indexCount } = this;
    const { masks } = call;
    this.beginCall(masks, 1);
    this.addPicture(picture, placement, -1);
    this.beginCall(inverted ? masks : masks + 1);
    const contentStart = this.indexCount;
    this.addContent(node, placement);
    if (this.indexCount === contentStart) {
      // A mask around nothing is taken back, with its draw calls.
      this.calls.length = this.calls.lastIndexOf(call) + 1;
      this.call = call;
      this.cornerCount = cornerCount;
      this.indexCount = indexCount;
      return;
    }
    this.beginCall(masks + 1, -1);
    this.addPicture(picture, placement, -1);
    this.beginCall(masks);
  }

  private beginCall(masks: number, maskStep: DrawCall['maskStep'] = 0): void {
    this.call = { start: this.indexCount, textures: [], masks, maskStep };
    this.calls.push(this.call);
  }

  private addPicture(picture: Picture, placement: Placement, inherited: number): void {
    const texture = picture.refresh();
    if (!texture) return;
    const { mesh, traveller } = picture;
    const color = multiplyColors(inherited, picture.color | OPAQUE);
    const last = (this.slotOf(texture) << 16) | picture.effects;
    if (!mesh) this.addRectangle(picture, placement, color, last);
    else this.addMesh(mesh, traveller ? placement.through(invert(traveller.worldMatrix())) : placement, color, last);
  }

  /** The position of a texture among those of the current call; begins another call when that has no room for it. */
  private slotOf(texture: Texture): number {
    const { textures, masks, maskStep } = this.call;
    for (let slot = textures.length - 1; slot >= 0; slot--) if (textures[slot] === texture) return slot;
    if (textures.length === this.maxTextures) this.beginCall(masks, maskStep);
    return this.call.textures.push(texture) - 1;
  }

  private addRectangle(picture: Picture, { a, b, c, d, tx, ty }: Placement, color: number, last: number): void {
    this.reserve(4, 6);
    const { floats, words, indices, cornerCount, indexCount } = this;
    const { left, right, top, bottom } = picture;
    const { u0, v0, u1, v1 } = picture.region;
    for (let corner = 0, at = cornerCount * CORNER_WORDS; corner < 4; corner++, at += CORNER_WORDS) {
      const x = corner & 1 ? right : left;
      const y = corner & 2 ? top : bottom;
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = corner & 1 ? u1 : u0;
      floats[at + 3] = corner & 2 ? v0 : v1;
      words[at + 4] = color;
      words[at + 5] = last;
    }
    indices[indexCount] = cornerCount;
    indices[indexCount + 1] = indices[indexCount + 3] = cornerCount + 1;
    indices[indexCount + 2] = indices[indexCount + 5] = cornerCount + 2;
    indices[indexCount + 4] = cornerCount + 3;
    this.cornerCount += 4;
    this.indexCount += 6;
  }

  private addMesh(mesh: Mesh, { a, b, c, d, tx, ty }: Placement, color: number, last: number): void {
    const { floats: given, words: givenWords, triangles, used } = mesh;
    this.reserve(used, triangles.length);
    const { floats, words, indices, cornerCount } = this;
    for (let corner = 0, at = cornerCount * CORNER_WORDS; corner < used; corner++, at += CORNER_WORDS) {
      const from = corner * MESH_WORDS;
      const x = given[from];
      const y = given[from + 1];
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = given[from + 2];
      floats[at + 3] = given[from + 3];
      words[at + 4] = multiplyColors(givenWords[from + 4], color);
      words[at + 5] = last;
    }
    let at = this.indexCount;
    for (let i = 0; i < triangles.length; i += 3) {
      const first = triangles[i];
      const second = triangles[i + 1];
      const third = triangles[i + 2];
      if (first >= used || second >= used || third >= used) break;
      indices[at++] = cornerCount + first;
      indices[at++] = cornerCount + second;
      indices[at++] = cornerCount + third;
    }
    this.cornerCount += used;
    this.indexCount = at;
  }

  private reserve(corners: number, indices: number): void {
    const words = (this.cornerCount + corners) * CORNER_WORDS;
    if (words > this.words.length) {
      const larger = new Int32Array(words * 2);
      larger.set(this.words);
      this.words = larger;
      this.floats = new Float32Array(larger.buffer);
    }
    if (this.indexCount + indices > this.indices.length) {
      const larger = new Uint32Array((this.indexCount + indices) * 2);
      larger.set(this.indices);
      this.indices = larger;
    }
  }
}

/** A copy of what a list held when it was drawn last, to tell whether drawing it again would change anything. */
export class DrawnList {
  private words = new Int32Array(0);
  private wordCount = 0;
  private calls: DrawCall[] = [];

  /** Remembers the content of the list; answers whether it differs from the one before. */
  update({ words, cornerCount, calls }: DrawList): boolean {
    const wordCount = cornerCount * CORNER_WORDS;
    if (wordCount === this.wordCount && this.hasCalls(calls) && this.hasWords(words)) return false;
    if (this.words.length < wordCount) this.words = new Int32Array(words.length);
    this.words.set(words.subarray(0, wordCount));
    this.wordCount = wordCount;
    this.calls = calls;
    return true;
  }

  private hasCalls(calls: readonly DrawCall[]): boolean {
    const isSame = (one: DrawCall, other: DrawCall) =>
      one.start === other.start &&
      one.masks === other.masks &&
      one.maskStep === other.maskStep &&
      one.textures.length === other.textures.length &&
      one.textures.every((texture, slot) => texture === other.textures[slot]);
    return calls.length === this.calls.length && calls.every((call, i) => isSame(call, this.calls[i]));
  }

  private hasWords(others: Int32Array): boolean {
    const { words, wordCount } = this;
    for (let i = 0; i < wordCount; i++) if (words[i] !== others[i]) return false;
    return true;
  }
}
