import { JSTools } from '../base/utils/JSTools.ts';
import { error, log } from '../base/utils/log.ts';
import { addressOn, type QueryValues, withQuery } from '../base/utils/webAddress.ts';
import { afterSilence, engine, resetOnRestart } from '../engine/index.ts';

/**
 * Milliseconds from the call to its last chance of a reply, retries included. They begin anew while the game's files arrive:
 * on a slow line, the reply waits behind those.
 */
const TIME_OUT = 15_000;

/**
 * Bytes that the slowest lines carry in a millisecond: half of the 16 kbit/s that phones keep once their data is used up.
 * Packets and other requests take the rest.
 */
const SLOWEST_LINE = 1;

/** Milliseconds that so many bytes may take. */
const timeFor = (bytes: number): number => Math.max(TIME_OUT, bytes / SLOWEST_LINE);

/** The replies that hold a record, and the bytes of the longest. A proxy that compresses a reply leaves out its length. */
const RECORD_PATH = /download/;
const LONGEST_RECORD = 80_000;

/** Milliseconds to wait before each retry of a request that did not get through. */
const RETRY_PAUSES = [300, 600, 1200];

/** Only these may safely arrive twice. */
const REPEATABLE = ['GET', 'PUT', 'DELETE'];

/** Browsers let 64 KiB of requests outlive their page, and refuse to send what exceeds that. */
const KEEPALIVE_BYTES = 60_000;

/** Receives the content of the reply: what its JSON holds, or its text. */
type Done = ((body: unknown) => void) | null;
type Fail = ((failure: unknown) => void) | null;
type Params = QueryValues | null;

interface Call {
  method: string;
  path: string;
  body?: unknown;
  /** Asks the browser to finish the request even if the page closes. The body must be ASCII. */
  outlivesPage?: boolean;
  /** Milliseconds until it is given up. By default, its size tells. */
  timeLimit?: number;
}

interface Server {
  /** Its full address, up to the "/" that every path follows. */
  base: string;
  headers: Record<string, string>;
}

/** What sends a request again that waits for its reply, by its path. */
const repeats = resetOnRestart(new Map<string, (timeLimit: number, answered: () => void) => void>());

/** The HTTP client, for the game server and for full addresses of other hosts. It answers only through callbacks. */
export class HttpTool {
  private static server: Server | null = null;

  /** Sets the server's address, which may be relative to the page, and drops the headers set before. */
  static init(baseAddress: string): void {
    log('baseUrl', baseAddress);
    HttpTool.server = {
      base: addressOn(baseAddress, ''),
      headers: { 'Content-Type': 'application/json;charset=UTF-8' },
    };
  }

  /** Sends the header with every later call to the server. */
  static setHeader(name: string, value: string): void {
    if (HttpTool.server) HttpTool.server.headers[name] = value;
  }

  static requestGet(path: string, params?: Params, ok?: Done, fail?: Fail): void {
    HttpTool.request({ method: 'GET', path: withQuery(path, params ?? {}) }, ok, fail);
  }

  static requestPost(path: string, body?: unknown, ok?: Done, fail?: Fail, options?: Pick<Call, 'outlivesPage'>): void {
    HttpTool.request({ method: 'POST', path, body, ...options }, ok, fail);
  }

  static requestPut(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request({ method: 'PUT', path, body }, ok, fail);
  }

  static requestDelete(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request({ method: 'DELETE', path, body }, ok, fail);
  }

  static requestPatch(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request({ method: 'PATCH', path, body }, ok, fail);
  }

  /**
   * Sends a request that waits for its reply once more, for so many milliseconds. The first one goes on beside it, and the
   * first reply counts; `answered` is called if that is the reply to this one. Only for what may safely arrive twice.
   */
  static repeat(path: string, timeLimit: number, answered: () => void): void {
    repeats.get(path)?.(timeLimit, answered);
  }

  private static request(call: Call, ok?: Done, fail?: Fail): void {
    const { platform } = engine;
    const ended = new AbortController();
    const finish = (answer: () => void) => {
      // A reply belongs to the game that asked; tests start many games in one process.
      if (ended.signal.aborted || engine.platform !== platform) return;
      ended.abort();
      repeats.delete(call.path);
      answer();
    };
    const start = (attempt: Call, failed: (failure: unknown) => void, answered = () => {}) => {
      const succeed = (body: unknown) => {
        answered();
        JSTools.checkAndCallFunc(ok, body);
      };
      send(HttpTool.server, attempt, ended.signal).then((body) => finish(() => succeed(body)), failed);
    };
    repeats.set(call.path, (timeLimit, answered) => {
      // Together they could exceed what may outlive the page.
      start({ ...call, outlivesPage: false, timeLimit }, () => {}, answered);
    });
    start(call, (failure) =>
      finish(() => {
        error(String(failure));
        JSTools.checkAndCallFunc(fail, failure);
      }),
    );
  }

  static {
    resetOnRestart(this);
  }
}

async function send(
  server: Server | null,
  { method, path, body, outlivesPage = false, timeLimit }: Call,
  ended: AbortSignal,
): Promise<unknown> {
  if (!server) throw new Error(`No server is set for "${path}"`);
  const address = addressOn(server.base, path);
  // Other hosts never learn what identifies the player to the server.
  const headers = address.startsWith(server.base) ? { ...server.headers } : {};
  const json = JSON.stringify(body) as string | undefined;
  const keepalive = outlivesPage && json !== undefined && json.length <= KEEPALIVE_BYTES;

  const deadline = new AbortController();
  ended.addEventListener('abort', () => deadline.abort());
  const giveUp = () => deadline.abort(new Error(`No answer in time: ${address}`));
  let stopTimer = afterSilence(giveUp, timeLimit ?? timeFor(json?.length ?? 0));
  try {
    const reply = await fetchWithRetries(address, {
      method,
      headers,
      body: json,
      keepalive,
      // A browser's cache holds a GET back while the same one is on its way, and that may be lost. For all else, "no-store"
      // would only make browsers ask a server on another origin each time whether they may send it.
      cache: method === 'GET' ? 'no-store' : 'default',
      signal: deadline.signal,
    });
    if (!reply.ok) throw new Error(`${method} ${address} failed with status ${reply.status}`);
    const length = reply.headers.get('Content-Length') ?? (RECORD_PATH.test(path) ? LONGEST_RECORD : 0);
    const timeOfReply = timeFor(Number(length));
    if (timeOfReply > TIME_OUT) {
      stopTimer();
      stopTimer = afterSilence(giveUp, timeOfReply);
    }
    return contentOf(await reply.text());
  } finally {
    stopTimer();
  }
}

/** Retries only when no reply came at all, and pauses on the platform's clock. */
async function fetchWithRetries(address: string, init: RequestInit & { method: string }): Promise<Response> {
  const { platform } = engine;
  for (const pause of REPEATABLE.includes(init.method) ? RETRY_PAUSES : []) {
    try {
      return await platform.fetch(address, init);
    } catch {
      init.signal?.throwIfAborted();
    }
    await new Promise<void>((resolve) => platform.setTimer(resolve, pause));
    init.signal?.throwIfAborted();
  }
  return platform.fetch(address, init);
}

function contentOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
