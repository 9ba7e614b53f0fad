import type { EncodedImage } from '../platform/Platform.ts';
import { Texture } from '../render/Texture.ts';
import type { PageEntry } from './manifest.ts';

/** The pages whose pixels are in memory, by their texture. `PageEviction` keeps them few. */
export const residentPages = new Map<Texture, AtlasPage>();

/** Every page by its texture, to find one that is drawn again after it was evicted. */
const pages = new WeakMap<Texture, AtlasPage>();

/**
 * One page of pictures. Its texture stays valid for good, but its pixels can be evicted: what remains is the
 * compressed file, a fiftieth of their size. `restore` decodes it in the background. A page that is drawn without that
 * is decoded on the spot, which costs a slow frame but leaves no gap.
 */
export class AtlasPage {
  /** Without a screen there are no pixels in it. */
  readonly texture: Texture;
  /** Pixels for each unit. */
  readonly scale: number;
  /** Checks of `PageEviction` in a row that found the page unused. */
  idleChecks = 0;
  private bitmap: ImageBitmap | null = null;
  private decoding: Promise<void> | null = null;

  constructor(
    private readonly image: EncodedImage | null,
    entry: PageEntry,
  ) {
    // Mipmaps keep drawings calm where the screen has fewer pixels than the page.
    this.texture = new Texture(entry.width, entry.height, image?.element, { mipmaps: true });
    this.scale = entry.scale;
    pages.set(this.texture, this);
  }

  static of(texture: Texture): AtlasPage | undefined {
    return pages.get(texture);
  }

  /** What its pixels take on the graphics device. The mipmaps add a third. */
  get bytes(): number {
    return (this.texture.width * this.texture.height * 4 * 4) / 3;
  }

  /** Decodes the pixels; returns null if they are there already. */
  restore(): Promise<void> | null {
    this.idleChecks = 0;
    if (!this.image || residentPages.has(this.texture)) return null;
    this.decoding ??= this.image
      .decode()
      .then((bitmap) => {
        this.dropBitmap();
        this.bitmap = bitmap;
        this.texture.pixels = bitmap;
        residentPages.set(this.texture, this);
      })
      .finally(() => {
        this.decoding = null;
      });
    return this.decoding;
  }

  /** The page has been drawn, so the graphics device has its pixels and the decoded copy can go. */
  markDrawn(): void {
    this.idleChecks = 0;
    residentPages.set(this.texture, this);
    this.dropBitmap();
  }

  evict(): void {
    residentPages.delete(this.texture);
    this.dropBitmap();
    this.texture.unload();
  }

  private dropBitmap(): void {
    if (!this.bitmap || !this.image) return;
    this.texture.pixels = this.image.element;
    this.bitmap.close();
    this.bitmap = null;
  }
}
