import ky, { type KyInstance, type Options } from 'ky';
import { JSTools } from '../base/utils/JSTools.ts';
import { error, log } from '../base/utils/log.ts';
import { engine } from '../engine/index.ts';

/** Milliseconds from the call to its last chance of an answer, repetitions included. */
const TIME_OUT = 15_000;

/** Extra attempts when a call did not get through. */
const RETRY_TIMES = 3;

/** Receives the content of the reply: what its JSON holds, or its text. */
type Done = ((body: unknown) => void) | null;
type Fail = ((failure: unknown) => void) | null;
type Params = Record<string, string | number | boolean> | null;

interface Client {
  /** The server's address, up to the "/" that every path follows. */
  base: string;
  headers: Record<string, string>;
  call: KyInstance;
}

/** Speaks HTTP with the game server, and with others by their full address. Answers come only through the callbacks. */
export class HttpTool {
  private static client: Client | null = null;

  /** Sets the server's address; headers set before are gone. */
  static init(baseAddress: string): void {
    log('baseUrl', baseAddress);
    const { platform } = engine;
    HttpTool.client = {
      base: baseAddress.endsWith('/') ? baseAddress : `${baseAddress}/`,
      headers: { 'Content-Type': 'application/json;charset=UTF-8' },
      call: ky.create({
        fetch: (request, init) => platform.fetch(request, init),
        timeout: false,
        // Only what may arrive twice (GET, PUT, DELETE) is repeated, and only when no answer came, not even an error.
        retry: { limit: RETRY_TIMES, statusCodes: [] },
      }),
    };
  }

  /** Sends the header with every later call to the server. */
  static setHeader(name: string, value: string): void {
    if (HttpTool.client) HttpTool.client.headers[name] = value;
  }

  static requestGet(path: string, params?: Params, ok?: Done, fail?: Fail): void {
    HttpTool.request(withParams(path, params), { method: 'get' }, ok, fail);
  }

  static requestPost(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request(path, { method: 'post', json: body }, ok, fail);
  }

  static requestPut(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request(path, { method: 'put', json: body }, ok, fail);
  }

  static requestDelete(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request(path, { method: 'delete', json: body }, ok, fail);
  }

  static requestPatch(path: string, body?: unknown, ok?: Done, fail?: Fail): void {
    HttpTool.request(path, { method: 'patch', json: body }, ok, fail);
  }

  private static async request(path: string, options: Options, ok?: Done, fail?: Fail): Promise<void> {
    let body: unknown;
    try {
      body = await HttpTool.send(path, options);
    } catch (failure) {
      // Only its words: the failure also holds the headers, and with them the player's session.
      error(String(failure));
      JSTools.checkAndCallFunc(fail, failure);
      return;
    }
    JSTools.checkAndCallFunc(ok, body);
  }

  private static async send(path: string, options: Options): Promise<unknown> {
    const { client } = HttpTool;
    if (!client) throw new Error(`No server is set for "${path}"`);
    const address = /^[a-z][a-z\d+.-]*:\/\//i.test(path) ? path : client.base + path.replace(/^\/+/, '');
    // Other hosts never learn what identifies the player to the server.
    const headers = address.startsWith(client.base) ? client.headers : {};

    const { platform } = engine;
    const late = new AbortController();
    const timer = platform.setTimer(() => late.abort(new Error(`No answer in time: ${address}`)), TIME_OUT);
    try {
      const reply = await client.call(address, { ...options, headers, signal: late.signal });
      return contentOf(await reply.text());
    } finally {
      platform.clearTimer(timer);
    }
  }
}

/** The address may have parameters of its own, which stay. */
function withParams(address: string, params: Params = null): string {
  const pairs = Object.entries(params ?? {}).map(([name, value]) => [name, String(value)]);
  if (pairs.length === 0) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${new URLSearchParams(pairs)}`;
}

function contentOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
