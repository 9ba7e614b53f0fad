import type { Manifest } from '../assets/manifest.ts';
import type { AssetSource, EncodedImage, PrefabModules } from './Platform.ts';

/** Milliseconds between the attempts to fetch a file. */
const PAUSES = [300, 1500];
const LONGEST_ATTEMPT = 60_000;

/** Built assets below a web address. If the page knows their version, the browser may keep the manifest too. */
export function browserAssets(folder: string, prefabs: PrefabModules, knownVersion = ''): AssetSource {
  let version = knownVersion;
  // The version in the address lets browsers keep a file for good and still never use an old one.
  const addressOf = (file: string) => (/^https?:/.test(file) ? file : `${folder}${file}?v=${version}`);
  return {
    prefabs,
    async manifest() {
      const address = knownVersion ? addressOf('manifest.json') : `${folder}manifest.json`;
      const read: Manifest = await download(address, (answer) => answer.json(), knownVersion ? 'default' : 'no-cache');
      version = read.version;
      return read;
    },
    text: (file) => download(addressOf(file), (answer) => answer.text()),
    data: (file) => download(addressOf(file), (answer) => answer.arrayBuffer()),
    image: (file) => download(addressOf(file), async (answer) => readImage(await answer.blob())),
  };
}

async function readImage(file: Blob): Promise<EncodedImage> {
  const element = new Image();
  await new Promise((resolve, reject) => {
    element.onload = resolve;
    element.onerror = () => reject(new Error('this is no picture'));
    element.src = URL.createObjectURL(file);
  });
  return { element, decode: () => createImageBitmap(file) };
}

const scripts = new Map<string, Promise<unknown>>();

/**
 * Fetches script files beside the one at `from` before they are imported. A browser never asks again for a module that
 * did not arrive: whatever needs it would be lost until the page is loaded anew.
 */
export function fetchScripts(files: readonly string[], from: string): Promise<unknown> {
  const fetchOne = (file: string) => {
    const address = new URL(file, from).href;
    const known = scripts.get(address);
    if (known) return known;
    const fetched = download(address, (answer) => answer.arrayBuffer(), 'force-cache');
    scripts.set(address, fetched);
    fetched.catch(() => scripts.delete(address));
    return fetched;
  };
  return Promise.all(files.map(fetchOne));
}

async function download<T>(
  address: string,
  read: (answer: Response) => Promise<T>,
  cache: RequestCache = 'default',
): Promise<T> {
  for (let failures = 0; ; failures++) {
    try {
      const answer = await fetch(address, { cache, signal: AbortSignal.timeout(LONGEST_ATTEMPT) });
      if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
      return await read(answer);
    } catch (error) {
      if (failures === PAUSES.length) throw new Error(`${address}: ${(error as Error).message}`, { cause: error });
      await new Promise((resolve) => setTimeout(resolve, PAUSES[failures]));
    }
  }
}
