import type { Matrix } from '../core/geometry.ts';

/** Multiplies two colours byte by byte. */
export function multiplyColors(one: number, other: number): number {
  if (one === -1) return other;
  if (other === -1) return one;
  const red = ((one & 255) * (other & 255)) / 255;
  const green = (((one >>> 8) & 255) * ((other >>> 8) & 255)) / 255;
  const blue = (((one >>> 16) & 255) * ((other >>> 16) & 255)) / 255;
  const alpha = ((one >>> 24) * (other >>> 24)) / 255;
  return red | (green << 8) | (blue << 16) | (alpha << 24);
}

/** Turns a colour as people write it (0xff8800) into one as pictures keep it, and back. */
export const swapRedAndBlue = (color: number): number =>
  ((color & 255) << 16) | (color & 0xff00) | ((color >> 16) & 255);

/**
 * How a node is drawn, with all that the nodes above it add: its transform to the pixels of the target, its opacity
 * and its tint. One placement serves all nodes of the same depth in turn, so that a frame allocates none.
 */
export class Placement implements Matrix {
  a = 1;
  b = 0;
  c = 0;
  d = 1;
  tx = 0;
  ty = 0;
  /** 0 to 1. */
  alpha = 1;
  /** Blue in the highest byte. */
  tint = 0xffffff;

  private next: Placement | null = null;

  /** The placement of the next depth. */
  get below(): Placement {
    this.next ??= new Placement();
    return this.next;
  }

  /** Tint and opacity in one word, as a corner holds them. */
  get color(): number {
    return this.tint | ((Math.min(this.alpha, 1) * 255) << 24);
  }

  /** Moves everything that is drawn in it by a transform; answers the placement of the next depth. */
  through({ a, b, c, d, tx, ty }: Matrix): Placement {
    const { below } = this;
    below.a = this.a * a + this.c * b;
    below.b = this.b * a + this.d * b;
    below.c = this.a * c + this.c * d;
    below.d = this.b * c + this.d * d;
    below.tx = this.a * tx + this.c * ty + this.tx;
    below.ty = this.b * tx + this.d * ty + this.ty;
    below.alpha = this.alpha;
    below.tint = this.tint;
    return below;
  }
}
