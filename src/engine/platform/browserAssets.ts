import type { Manifest } from '../assets/manifest.ts';
import { offerNewBuild } from './newBuild.ts';
import type { AssetSource, EncodedImage, PrefabModules } from './Platform.ts';

/** Milliseconds between the attempts to fetch a file. */
const PAUSES = [300, 1500];
/** Milliseconds without a byte of any file, after which the line counts as dead. On a slow one, a file takes minutes. */
const LONGEST_SILENCE = 60_000;

/** Over HTTP/1.1, browsers open six connections to a host. One of them stays free for the game server. */
const isOneFileAConnection = () =>
  performance
    .getEntriesByType('navigation')
    .some((page) => (page as PerformanceNavigationTiming).nextHopProtocol === 'http/1.1');
const MOST_CONNECTIONS = 5;

/** Built assets below a web address. The page of a build knows the name of its own `manifest`, which never changes. */
export function browserAssets(folder: string, prefabs: PrefabModules, manifest?: string): AssetSource {
  const get = <T>(file: string, read: (answer: Response) => Promise<T>) =>
    /^https?:/.test(file) ? download(file, read) : downloadOfBuild(folder + file, read);
  return {
    prefabs,
    manifest: () =>
      downloadOfBuild(
        folder + (manifest ?? 'manifest.json'),
        (answer): Promise<Manifest> => answer.json(),
        manifest ? 'default' : 'no-cache',
      ),
    text: (file) => get(file, (answer) => answer.text()),
    data: (file) => get(file, (answer) => answer.arrayBuffer()),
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

let connections = 0;
const waiting: (() => void)[] = [];

/** Waits for a connection, if they are few, and gives it back when the work is done. */
async function inTurn<T>(work: () => Promise<T>): Promise<T> {
  if (connections >= MOST_CONNECTIONS && isOneFileAConnection()) await new Promise<void>((go) => waiting.push(go));
  connections++;
  try {
    return await work();
  } finally {
    connections--;
    waiting.shift()?.();
  }
}

let lastHeard = 0;

/** Aborts when nothing has arrived for long, neither for this file nor for another one. */
function watchLine() {
  const dead = new AbortController();
  lastHeard = performance.now();
  const timer = setInterval(() => performance.now() - lastHeard > LONGEST_SILENCE && dead.abort(), 1000);
  return { signal: dead.signal, stop: () => clearInterval(timer) };
}

/** The same answer, whose every part shows that the line is alive. */
const heard = (answer: Response): Response =>
  new Response(
    answer.body?.pipeThrough(
      new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
        transform(part, stream) {
          lastHeard = performance.now();
          stream.enqueue(part);
        },
      }),
    ),
    answer,
  );

async function download<T>(
  address: string,
  read: (answer: Response) => Promise<T>,
  cache: RequestCache = 'default',
): Promise<T> {
  for (let failures = 0; ; failures++) {
    try {
      return await inTurn(async () => {
        const line = watchLine();
        try {
          // The browser may have kept the answer that failed.
          const answer = await fetch(address, { cache: failures > 0 ? 'reload' : cache, signal: line.signal });
          if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
          // Some hosts say so instead of "not found".
          if (answer.headers.get('Content-Type')?.startsWith('text/html'))
            throw new Error('the server answered with a page');
          return await read(heard(answer));
        } finally {
          line.stop();
        }
      });
    } catch (error) {
      if (failures === PAUSES.length) throw new Error(`${address}: ${(error as Error).message}`, { cause: error });
      await new Promise((resolve) => setTimeout(resolve, PAUSES[failures]));
    }
  }
}
