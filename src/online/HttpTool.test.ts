import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { inspect } from 'node:util';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { startEngine } from '../engine/index.ts';
import { counted } from '../engine/platform/arrivals.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { HttpTool } from './HttpTool.ts';

let requests: string[] = [];
let headers: IncomingMessage['headers'][] = [];
let answer: (response: ServerResponse) => void;

const server = createServer(async (request, response) => {
  requests.push(`${request.method} ${request.url} ${await text(request)}`.trim());
  headers.push(request.headers);
  answer(response);
});
const platform = createTestPlatform({ fetch: (input, init) => fetch(input, init) });
const addressOf = (host: string) => `http://${host}:${(server.address() as AddressInfo).port}/`;

beforeAll(() => new Promise<void>((resolve) => server.listen(0, resolve)));
afterAll(() => {
  server.closeAllConnections();
  server.close();
});

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  requests = [];
  headers = [];
  answer = (response) => response.end('{"code":200}');
  startEngine(platform);
  HttpTool.init(`${addressOf('localhost')}api/`);
});

type Request = 'requestGet' | 'requestPost' | 'requestPut' | 'requestDelete' | 'requestPatch';

/** What the callbacks were told: the body, or the failure as text. */
async function call(request: Request, path: string, content: { [key: string]: string | number } | null = null) {
  const ok = vi.fn();
  const fail = vi.fn();
  HttpTool[request](path, content, ok, fail);
  await vi.waitFor(() => expect(ok.mock.calls.length + fail.mock.calls.length).toBeGreaterThan(0), 5000);
  expect(ok.mock.calls.length + fail.mock.calls.length).toBe(1);
  return ok.mock.calls.length ? ok.mock.calls[0][0] : String(fail.mock.calls[0][0]);
}

test('each method sends its content and hands on what the reply holds', async () => {
  expect(await call('requestGet', 'time', { zone: 'a&b', id: 1 })).toEqual({ code: 200 });
  await call('requestGet', '/time?v=1', { id: 2 });
  await call('requestPost', 'login', { id: 1 });
  await call('requestPut', 'a', { id: 2 });
  await call('requestDelete', 'a', { id: 3 });
  await call('requestPatch', 'a', { id: 4 });
  expect(requests).toEqual([
    'GET /api/time?zone=a%26b&id=1',
    'GET /api/time?v=1&id=2',
    'POST /api/login {"id":1}',
    'PUT /api/a {"id":2}',
    'DELETE /api/a {"id":3}',
    'PATCH /api/a {"id":4}',
  ]);
  expect(new Set(headers.map((sent) => sent['content-type']))).toEqual(new Set(['application/json;charset=UTF-8']));

  answer = (response) => response.end('not {json}');
  expect(await call('requestGet', 'file')).toBe('not {json}');
});

test('headers go with every later call to the server, and to no other host', async () => {
  await call('requestPost', 'login');
  HttpTool.setHeader('sessionid', 's1');
  await call('requestPost', 'save');
  await call('requestGet', `${addressOf('localhost')}api/own`);
  await call('requestGet', `${addressOf('127.0.0.1')}areas.json`);
  expect(requests.map((request) => request.split(' ')[1])).toEqual([
    '/api/login',
    '/api/save',
    '/api/own',
    '/areas.json',
  ]);
  expect(headers.map((sent) => sent.sessionid)).toEqual([undefined, 's1', 's1', undefined]);
});

test.each([
  ['requestPost', 'no answer', /fetch failed/],
  ['requestGet', 'an error', /503/],
] as const)('%s with %s is not repeated', async (request, trouble, failure) => {
  answer = (response) => void (trouble === 'an error' ? response.writeHead(503).end() : response.destroy());
  expect(await call(request, 'a')).toMatch(failure);
  expect(requests).toHaveLength(1);
});

test.each([
  [2, {}],
  [4, expect.stringMatching(/fetch failed/)],
])(
  'a GET without an answer is repeated after growing pauses on the platform clock: %i tries',
  async (tries, result) => {
    answer = (response) => void (tries === 2 && requests.length === 2 ? response.end('{}') : response.destroy());
    const outcome = call('requestGet', 'a');
    for (const [index, pause] of [300, 600, 1200].slice(0, tries - 1).entries()) {
      // The time-out and the pause.
      await vi.waitFor(() => expect(platform.timers.size).toBe(2));
      platform.advance(pause - 1);
      expect([platform.timers.size, requests.length]).toEqual([2, index + 1]);
      platform.advance(1);
    }
    expect(await outcome).toEqual(result);
    expect(requests).toHaveLength(tries);
  },
);

test.each([
  ['says nothing', () => {}],
  ['stops in the middle', (response: ServerResponse) => void response.write('{"code":')],
])('a server that %s fails once after 15 seconds', async (_, silence) => {
  answer = silence;
  const result = call('requestGet', 'slow');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  platform.advance(14_999);
  await new Promise((resolve) => setTimeout(resolve, 50));
  platform.advance(1);
  expect(await result).toMatch(/No answer in time/);
  expect(requests).toHaveLength(1);
});

test('a large request has the time that a slow line takes to send it', async () => {
  answer = (response) => void platform.setTimer(() => response.end('"kept"'), 25_000);
  const result = call('requestPost', 'save', { savedata: 'x'.repeat(150_000) });
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  platform.advance(25_000);
  expect(await result).toBe('kept');
});

test('a repeated request gets the first reply, also after a repetition was lost, and tells whose it is', async () => {
  const replies: ServerResponse[] = [];
  const answered: number[] = [];
  answer = (response) => void replies.push(response);
  const result = call('requestPost', 'save', { savedata: 'x'.repeat(50_000) });
  for (const count of [1, 2, 3]) {
    await vi.waitFor(() => expect(replies).toHaveLength(count));
    platform.advance(10_000);
    HttpTool.repeat('save', 10_000, () => answered.push(count));
  }
  await vi.waitFor(() => expect(replies).toHaveLength(4));
  replies[3].end('"kept"');
  expect([await result, answered]).toEqual(['kept', [3]]);
  expect(new Set(requests)).toHaveLength(1);
  HttpTool.repeat('save', 10_000, () => {});
  expect(replies).toHaveLength(4);
});

test.each([
  ['that tells its length', true],
  ['that a proxy has compressed', false],
])('a large reply %s has the time that a slow line takes to bring it', async (_, tellsLength) => {
  const reply = JSON.stringify('x'.repeat(80_000));
  answer = (response) => {
    response.writeHead(200, tellsLength ? { 'Content-Length': reply.length } : {}).write(reply.slice(0, 9));
    platform.setTimer(() => response.end(reply.slice(9)), 50_000);
  };
  const result = call('requestPost', 'download');
  const [usualTimer] = platform.timers.keys();
  await vi.waitFor(() => expect(platform.timers.has(usualTimer)).toBe(false));
  platform.advance(50_000);
  expect(await result).toHaveLength(80_000);
});

test('a reply may come as late as files keep a slow line busy', async () => {
  const replies: ServerResponse[] = [];
  answer = (response) => void replies.push(response);
  const result = call('requestPost', 'login');
  await vi.waitFor(() => expect(requests).toHaveLength(1));
  for (const part of ['a', 'b']) {
    await counted(new Response(part)).text();
    platform.advance(15_000);
  }
  replies[0].end('"welcome"');
  expect(await result).toBe('welcome');
});

test('the log never shows what identifies the player', async () => {
  HttpTool.setHeader('sessionid', 'secret');
  answer = (response) => response.writeHead(500).end();
  await call('requestPost', 'save');
  const written = inspect(vi.mocked(console.error).mock.calls, { depth: 9 });
  expect(written).toMatch(/500/);
  expect(written).not.toMatch(/secret/);
});
