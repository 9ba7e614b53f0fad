import { setImmediate } from 'node:timers/promises';
import { AREAS } from '../content/server.ts';
import { createApp } from './app.ts';
import { Database } from './Database.ts';
import type { Services } from './route.ts';

const ADDRESS = 'https://server.test/';

/** What goes wrong with a request. */
export type Fault =
  /** No connection; the server never sees the request. */
  | 'down'
  /** The server acts on the request, and the connection breaks before the reply. */
  | 'lostReply'
  /** No reply until the caller gives up. */
  | 'silence'
  | 'http500'
  | 'notJson'
  /** This JSON comes back instead of the server's reply, such as `{ code: 2002 }`. */
  | object;

interface SeenRequest {
  path: string;
  body: unknown;
}

interface Trap {
  path: string;
  times: number;
  run(send: () => Promise<Response>): Promise<Response>;
}

const noConnection = (): Promise<never> => Promise.reject(new TypeError('fetch failed'));

function faulty(fault: Fault, send: () => Promise<Response>): Promise<Response> {
  if (fault === 'down') return noConnection();
  if (fault === 'lostReply') return send().then(noConnection);
  if (fault === 'silence') return new Promise(() => {});
  if (fault === 'http500') return Promise.resolve(new Response('Internal Server Error', { status: 500 }));
  return Promise.resolve(
    fault === 'notJson' ? new Response('<html>Sign in to the Wi-Fi</html>') : Response.json(fault),
  );
}

/** Most tests leave theirs open, and what is open must not be collected as garbage, for the reason at `closeClient`. */
const databases: Database[] = [];

const whenAborted = (signal: AbortSignal): Promise<never> =>
  new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason)));

/**
 * The real server with an empty database in memory, reached without a port:
 *
 *     const server = await startTestServer();
 *     startEngine(createTestPlatform({ fetch: server.fetch }));
 *     ServerTool.init(server.address);
 *
 * It outlives restarts of the game. In `fail` and `hold`, the path "*" stands for every path.
 */
export async function startTestServer(changes: Partial<Omit<Services, 'db'>> = {}) {
  const db = await Database.open(':memory:');
  databases.push(db);
  const app = createApp({ db, now: () => server.time, areas: AREAS, developers: [], ...changes });
  let traps: Trap[] = [];
  let running = 0;

  async function handle(request: Request): Promise<Response> {
    const path = request.url.slice(ADDRESS.length);
    const json = request.clone().json();
    server.requests.push({ path, body: await json.catch(() => undefined) });
    const send = async () => {
      running++;
      try {
        return await app.fetch(request);
      } finally {
        running--;
      }
    };
    const trap = traps.find((entry) => entry.times > 0 && (entry.path === path || entry.path === '*'));
    if (!trap) return send();
    trap.times--;
    return trap.run(send);
  }

  const server = {
    address: ADDRESS,
    db,
    /** The server's clock, unless `now` replaces it. It starts where a test platform's does, and stands still. */
    time: Date.UTC(2026, 0, 5, 12),
    /** Everything that was sent, oldest first. */
    requests: [] as SeenRequest[],

    fetch(input: RequestInfo | URL, init?: RequestInit): Promise<Response> {
      if (!String(input).startsWith(ADDRESS)) return noConnection();
      const reply = handle(new Request(input, init));
      return init?.signal ? Promise.race([reply, whenAborted(init.signal)]) : reply;
    },

    /** Spoils the next requests to a path; without `times`, all of them until `recover`. */
    fail(path: string, fault: Fault, times = Infinity): void {
      traps.push({ path, times, run: (send) => faulty(fault, send) });
    },

    /** Holds up the next request to a path, or only its reply, until the returned function is called. */
    hold(path: string, what: 'request' | 'reply' = 'reply'): () => void {
      let release = (): void => {};
      const released = new Promise<void>((resolve) => {
        release = resolve;
      });
      const run: Trap['run'] = async (send) => {
        const reply = what === 'reply' ? await send() : undefined;
        await released;
        return reply ?? send();
      };
      traps.push({ path, times: 1, run });
      return release;
    },

    recover(): void {
      traps = [];
    },

    /** Waits until all replies that are not held have reached their callers, and the requests they caused too. */
    async idle(): Promise<void> {
      let seen: number;
      do {
        seen = server.requests.length;
        await setImmediate();
        await setImmediate();
      } while (running > 0 || server.requests.length !== seen);
    },
  };
  return server;
}

export type TestServer = Awaited<ReturnType<typeof startTestServer>>;
