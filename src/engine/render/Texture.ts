/** Draws the pixels of a texture, whenever they are uploaded: a canvas can lose what was drawn on it. */
export type Drawing = (pen: CanvasRenderingContext2D) => void;

/** An image, a drawing, or four bytes for each pixel with the colours already multiplied by their opacity. */
export type Pixels = TexImageSource | Drawing | Uint8Array;

/** The copy of a texture on a graphics device. */
export interface Upload {
  readonly handle: WebGLTexture;
  readonly painter: { free(texture: Texture, handle: WebGLTexture): void };
}

/** A part of a texture: 0 to 1 from its left edge (u) and from its top (v). */
export interface TextureRegion {
  readonly texture: Texture;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
}

/** An image that can be drawn with. It is uploaded when it is first needed, and again after an `unload`. */
export class Texture {
  static readonly WHITE = new Texture(1, 1, Uint8Array.of(255, 255, 255, 255));

  /** @internal */
  upload: Upload | null = null;

  readonly hasMipmaps: boolean;
  readonly whole: TextureRegion = { texture: this, u0: 0, v0: 0, u1: 1, v1: 1 };

  /** The size is in pixels. One without pixels is transparent until something is drawn on it. */
  constructor(
    readonly width: number,
    readonly height: number,
    public pixels: Pixels | null = null,
    { mipmaps = false } = {},
  ) {
    this.hasMipmaps = mipmaps;
  }

  /** The region of a rectangle of pixels, counted from the upper left corner. */
  region(x: number, y: number, width: number, height: number): TextureRegion {
    return {
      texture: this,
      u0: x / this.width,
      v0: y / this.height,
      u1: (x + width) / this.width,
      v1: (y + height) / this.height,
    };
  }

  /** Frees its memory on the graphics device. */
  unload(): void {
    this.upload?.painter.free(this, this.upload.handle);
    this.upload = null;
  }
}
