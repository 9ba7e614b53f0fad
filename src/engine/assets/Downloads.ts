import type { AssetSource } from '../platform/Platform.ts';
import { ImageSource, TextureSource } from '../render/pixi.ts';
import type { PageEntry } from './manifest.ts';

/** The files of all bundles: each is fetched once, and again only after it failed. */
export class Downloads {
  private readonly files = new Map<string, Promise<unknown>>();
  private readonly drawable = new Map<string, TextureSource>();

  constructor(
    private readonly source: AssetSource,
    private readonly pages: Readonly<Record<string, PageEntry>>,
  ) {}

  text(file: string): Promise<string> {
    return this.once(file, () => this.source.text(file));
  }

  data(file: string): Promise<ArrayBuffer> {
    return this.once(file, () => this.source.data(file));
  }

  image(page: string): Promise<ImageBitmap | null> {
    return this.once(page, () => this.source.image(page));
  }

  /** Lets go of a file that has been made into an asset. */
  forget(file: string): void {
    this.files.delete(file);
  }

  /** A page that was loaded. */
  page(name: string): TextureSource | undefined {
    return this.drawable.get(name);
  }

  async loadPage(name: string): Promise<void> {
    const image = await this.image(name);
    if (!this.drawable.has(name)) this.drawable.set(name, textureOf(image, this.pages[name]));
  }

  private once<T>(file: string, fetch: () => Promise<T>): Promise<T> {
    const known = this.files.get(file);
    if (known) return known as Promise<T>;
    const fetched = fetch();
    this.files.set(file, fetched);
    fetched.catch(() => this.forget(file));
    return fetched;
  }
}

/** Sized in units; without a screen there is no picture in it. */
function textureOf(resource: ImageBitmap | null, { width, height, scale }: PageEntry): TextureSource {
  if (!resource) return new TextureSource({ width: width / scale, height: height / scale, resolution: scale });
  // Smaller copies keep drawings calm where the screen has fewer pixels than the page.
  return new ImageSource({ resource, resolution: scale, autoGenerateMipmaps: true });
}
