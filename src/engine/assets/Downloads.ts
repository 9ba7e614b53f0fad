import type { AssetSource, EncodedImage } from '../platform/Platform.ts';
import { AtlasPage } from './AtlasPage.ts';
import type { PageEntry } from './manifest.ts';

/** The files of all bundles: each is fetched once, and again only after it failed. */
export class Downloads {
  private readonly files = new Map<string, Promise<unknown>>();
  private readonly drawable = new Map<string, AtlasPage>();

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

  image(page: string): Promise<EncodedImage | null> {
    return this.once(page, () => this.source.image(page));
  }

  /** Lets go of a file that has been made into an asset. */
  forget(file: string): void {
    this.files.delete(file);
  }

  /** A page that was loaded. */
  page(name: string): AtlasPage | undefined {
    return this.drawable.get(name);
  }

  loadPage(name: string): Promise<void> {
    return this.once(`${name} decoded`, () => this.decodePage(name));
  }

  private async decodePage(name: string): Promise<void> {
    const image = await this.image(name);
    const page = new AtlasPage(image, this.pages[name]);
    await page.restore();
    this.drawable.set(name, page);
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
