import type { EncodedImage } from '../platform/Platform.ts';
import { ImageSource, TextureSource } from '../render/pixi.ts';
import type { PageEntry } from './manifest.ts';

/** The pages whose pixels are in memory, by their texture. `PageEviction` keeps them few. */
export const residentPages = new Map<TextureSource, AtlasPage>();

/** Every page by its texture, to find one that is drawn again after it was evicted. */
const pages = new WeakMap<TextureSource, AtlasPage>();

/**
 * One page of pictures. Its texture stays valid for good, but its pixels can be evicted: what remains is the
 * compressed file, a fiftieth of their size. `restore` decodes it in the background. A page that is drawn without that
 * is decoded on the spot, which costs a slow frame but leaves no gap.
 */
export class AtlasPage {
  /** Sized in units; without a screen there are no pixels in it. */
  readonly texture: TextureSource;
  /** Checks of `PageEviction` in a row that found the page unused. */
  idleChecks = 0;
  private bitmap: ImageBitmap | null = null;
  private decoding: Promise<void> | null = null;

  constructor(
    private readonly image: EncodedImage | null,
    private readonly entry: PageEntry,
  ) {
    const { width, height, scale: resolution } = entry;
    this.texture = image
      ? // Mipmaps keep drawings calm where the screen has fewer pixels than the page.
        new ImageSource({ resource: image.element, resolution, autoGenerateMipmaps: true })
      : new TextureSource({ width: width / resolution, height: height / resolution, resolution });
    this.texture.autoGarbageCollect = false;
    pages.set(this.texture, this);
  }

  static of(texture: TextureSource): AtlasPage | undefined {
    return pages.get(texture);
  }

  /** The size of the decoded pixels. */
  get bytes(): number {
    return this.entry.width * this.entry.height * 4;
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
        this.texture.resource = bitmap;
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
    this.texture.resource = this.image.element;
    this.bitmap.close();
    this.bitmap = null;
  }
}
