import type { Manifest } from '../assets/manifest.ts';
import { counted, partsArrived } from './arrivals.ts';
import { offerNewBuild } from './newBuild.ts';
import type { AssetSource, EncodedImage, PrefabModules } from './Platform.ts';

/** Milliseconds between the attempts to fetch a file. */
const PAUSES = [300, 1500];
/** A download is given up when so many looks in a row find that nothing has arrived, which takes a minute. */
const SILENT_LOOKS = 6;
/** Milliseconds between two looks. */
const LOOK_PAUSE = 10_000;

/** Built assets below a web address. The page of a build knows the name of its own `manifest`, which never changes. */
export function browserAssets(folder: string, prefabs: PrefabModules, manifest?: string): AssetSource {
  const get = <T>(file: string, read: (answer: Response) => Promise<T>) =>
    /^https?:/.test(file) ? download(file, read) : inTurn(() => downloadOfBuild(folder + file, read));
  return {
    prefabs,
    manifest: () =>
      downloadOfBuild(
        folder + (manifest ?? 'manifest.json'),
        (answer): Promise<Manifest> => answer.json(),
        manifest ? 'default' : 'no-cache',
      ),
    text: (file) => get(file, (answer) => answer.text()),
    // Most of these files are small sounds, which take no turns.
    data: (file) => downloadOfBuild(folder + file, (answer) => answer.arrayBuffer()),
    image: (file) => get(file, async (answer) => readImage(await answer.blob())),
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

const scripts = new Map<string, Promise<void>>();

function fetchScript(address: string): Promise<void> {
  const known = scripts.get(address);
  if (known) return known;
  // The browser keeps it for the import; here it would only take memory.
  const fetched = downloadOfBuild(address, async (answer) => void (await answer.arrayBuffer()), 'force-cache');
  scripts.set(address, fetched);
  fetched.catch(() => scripts.delete(address));
  return fetched;
}

/**
 * Stands around each `import()` of a build: fetches the script `files` that it needs before. A browser never asks again
 * for a module that did not arrive, so whatever needs it would be lost until the page is loaded anew.
 */
export async function importLater<T>(load: () => Promise<T>, files: readonly string[], from: string): Promise<T> {
  await Promise.all(files.map((file) => fetchScript(new URL(file, from).href)));
  return load();
}

/** Fetches a file of this page's build. If it is gone, the host may have a newer one. */
async function downloadOfBuild<T>(...request: Parameters<typeof download<T>>): Promise<T> {
  try {
    return await download(...request);
  } catch (error) {
    void offerNewBuild();
    throw error;
  }
}

/**
 * How many pictures and tables may arrive at once. On a slow line, more would keep the login waiting for minutes: over
 * HTTP/1.1, browsers open only six connections to a host, and over HTTP/2, all requests share the line. Scripts and sounds
 * are small, and taking turns would only delay them on a good line.
 */
function mostAtOnce(): number {
  const [page] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return /^h[23]/.test(page?.nextHopProtocol) ? 20 : 5;
}

let arriving = 0;
const waiting: (() => void)[] = [];

/** Fetches a file as soon as few enough others are arriving. */
async function inTurn<T>(fetchFile: () => Promise<T>): Promise<T> {
  if (arriving < mostAtOnce()) arriving++;
  else await new Promise<void>((start) => waiting.push(start));
  try {
    return await fetchFile();
  } finally {
    const startNext = waiting.shift();
    if (startNext) startNext();
    else arriving--;
  }
}

/** On a dead line, the files that wait have to fail together with the others, not after them. */
function startAll(): void {
  arriving += waiting.length;
  for (const start of waiting.splice(0)) start();
}

async function attempt<T>(address: string, read: (answer: Response) => Promise<T>, cache: RequestCache): Promise<T> {
  const line = new AbortController();
  let known = partsArrived();
  let silentLooks = 0;
  // On a slow line, a file takes minutes, and nothing of it may arrive while others do. No clock is asked, because time
  // also passes while the device sleeps.
  const timer = setInterval(() => {
    silentLooks = partsArrived() === known ? silentLooks + 1 : 0;
    known = partsArrived();
    if (silentLooks !== SILENT_LOOKS) return;
    line.abort(new Error('nothing arrives'));
    startAll();
  }, LOOK_PAUSE);
  try {
    const answer = await fetch(address, { cache, signal: line.signal });
    if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
    // Some hosts say so instead of "not found".
    if (answer.headers.get('Content-Type')?.startsWith('text/html')) throw new Error('the server answered with a page');
    return await read(counted(answer));
  } finally {
    clearInterval(timer);
  }
}

async function download<T>(
  address: string,
  read: (answer: Response) => Promise<T>,
  cache: RequestCache = 'default',
): Promise<T> {
  for (let failures = 0; ; failures++) {
    try {
      // The browser may have kept the answer that failed.
      return await attempt(address, read, failures > 0 ? 'reload' : cache);
    } catch (error) {
      if (failures === PAUSES.length) throw new Error(`${address}: ${(error as Error).message}`, { cause: error });
      await new Promise((resolve) => setTimeout(resolve, PAUSES[failures]));
    }
  }
}
