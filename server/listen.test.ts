import { once } from 'node:events';
import { closeSync, constants, mkdirSync, mkdtempSync, openSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { connect, type Socket } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { gzipSync } from 'node:zlib';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { ReplyCode, SESSION_HEADER } from '../src/online/server/protocol.ts';
import { Database } from './Database.ts';
import { listen } from './listen.ts';
import { run } from './run.ts';
import { startServerProcess } from './serverProcess.ts';
import { createSite } from './site.ts';
import { joinServer, post } from './testPlayer.ts';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  return () => rmSync(folder, { recursive: true });
});

async function startProcess(log?: number) {
  const { address, kill } = await startServerProcess(join(folder, 'game.db'), log);
  onTestFinished(kill);
  return { address, kill, fetch };
}

test('accepted uploads and sessions survive kill -9 in the middle of more uploads', async () => {
  const first = await startProcess();
  const players = await Promise.all(['a', 'b', 'c', 'd'].map((token) => joinServer(first, token)));
  const padding = 'x'.repeat(70_000);
  const huge = await post(first, 'savedata/check_cheat', padding.repeat(150), players[0].sessionid);
  expect(huge.code).toBe(ReplyCode.TooLarge);

  const accepted = players.map(() => 0);
  await Promise.allSettled(
    players.map(async (player, index) => {
      for (let round = 1; ; round++) {
        await player.ask('savedata/check_cheat', player.seal(JSON.stringify({ index, round, padding }), round));
        accepted[index] = round;
        if (Math.min(...accepted) >= 5) await first.kill();
      }
    }),
  );
  expect(Math.min(...accepted)).toBeGreaterThanOrEqual(5);

  const second = await startProcess();
  for (const [index, { sessionid }] of players.entries()) {
    const record = JSON.parse((await post(second, 'savedata/download', '{}', sessionid)).data.savedata);
    expect(record).toMatchObject({ index, padding });
    expect(record.round).toBeGreaterThanOrEqual(accepted[index]);
  }
  await second.kill();
});

test('a log that cannot be written, as on a full disk, does not end the server', async () => {
  // Open for reading alone, so that every write fails.
  const log = openSync(join(folder, 'log'), constants.O_RDONLY | constants.O_CREAT);
  const server = await startProcess(log);
  closeSync(log);
  const player = await joinServer(server, 'a');
  for (let report = 0; report < 3; report++) expect(await player.attempt('cheat', { type: 1 })).toBe(ReplyCode.Ok);
  await server.kill();
});

test('two processes on one database log players in at the same time', async () => {
  const processes = await Promise.all([startProcess(), startProcess()]);
  const logins = processes.flatMap((server, index) =>
    Array.from({ length: 100 }, (_, player) => joinServer(server, `${index}/${player}`)),
  );
  const uids = new Set((await Promise.all(logins)).map(({ uid }) => uid));
  expect(uids.size).toBe(200);
  await Promise.all(processes.map(({ kill }) => kill()));
});

test('a server waits for the port that the last one is about to leave', async () => {
  const settings = { port: 0, databaseUrl: ':memory:', developers: [] };
  const last = await listen(settings);
  const next = listen({ ...settings, port: last.port });
  await setTimeout(300);
  await last.close();
  await (await next).close();
});

describe('a request', () => {
  let port: number;
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  beforeEach(async () => {
    errors.mockClear();
    const server = await listen({ port: 0, databaseUrl: ':memory:', developers: [] });
    ({ port } = server);
    return server.close;
  });

  /** Begins a request whose length is not told, as a client that reads nothing before it has sent everything. */
  function send(...chunks: string[]): Socket {
    const socket = connect(port, 'localhost').pause();
    socket.write('POST /api/login/pre HTTP/1.1\r\nHost: localhost\r\nTransfer-Encoding: chunked\r\n\r\n');
    for (const chunk of chunks) socket.write(`${chunk.length.toString(16)}\r\n${chunk}\r\n`);
    return socket;
  }

  test.each(['GET /api/syncTime', 'OPTIONS /'])('without a host is answered: %s', async (check) => {
    const socket = connect(port, 'localhost');
    socket.write(`${check} HTTP/1.0\r\n\r\n`);
    const [reply] = await once(socket, 'data');
    expect(String(reply)).toMatch(/^HTTP\/1\.1 20/);
    socket.destroy();
  });

  test('with 10 MB is refused, also if its length is not told', async () => {
    const socket = send(...Array(160).fill('x'.repeat(65_536)));
    await new Promise((sent) => socket.write('0\r\n\r\n', sent));
    const [reply] = await once(socket.resume(), 'data');
    expect(String(reply)).toContain(`"code":${ReplyCode.TooLarge}`);
    socket.destroy();
  });

  test('is read whole, also if each byte comes by itself', async () => {
    const socket = send(...`{"channel":${' '.repeat(2500)}10}`);
    socket.write('0\r\n\r\n');
    const [reply] = await once(socket.resume(), 'data');
    expect(String(reply)).toContain(`"code":${ReplyCode.Ok}`);
    socket.destroy();
  });

  test.each([
    ['waits for its turn', 'GET /file HTTP/1.1\r\nHost: localhost', 50, 50],
    ['ends its connection if hundreds do so', 'GET /file HTTP/1.1\r\nHost: localhost', 300, 0],
    ['is dropped if that reply ends the connection', 'GET / HTTP/1.1', 1, 0],
  ])('that comes before the last reply has left %s', async (_, first, sent, handled) => {
    writeFileSync(join(folder, 'file'), '');
    truncateSync(join(folder, 'file'), 50_000_000);
    const site = await listen({ port: 0, databaseUrl: ':memory:', developers: [] }, folder);
    onTestFinished(site.close);
    const findSession = vi.spyOn(Database.prototype, 'first');
    onTestFinished(() => findSession.mockRestore());

    const ahead = `GET /api/syncTime HTTP/1.1\r\nHost: localhost\r\n${SESSION_HEADER}: none\r\n\r\n`.repeat(sent);
    const last = 'GET / HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\n\r\n';
    const socket = connect(site.port, 'localhost').pause();
    const closed = new Promise((resolve) => socket.on('error', resolve).on('close', resolve));
    socket.write(`${first}\r\n\r\n${ahead}${last}`);
    await setTimeout(200);
    expect(findSession).not.toHaveBeenCalled();
    socket.resume();
    await closed;
    expect(findSession).toHaveBeenCalledTimes(handled);
  });

  test('goes to the server that has the port, and no other one builds a game for it', async () => {
    vi.stubEnv('PORT', String(port));
    vi.stubEnv('DATABASE_URL', ':memory:');
    const buildGame = vi.fn();
    await run(buildGame);
    expect([buildGame.mock.calls, errors.mock.lastCall]).toEqual([[], [expect.stringContaining('in use')]]);
    process.exitCode = undefined;
  });

  test('that is broken off leaves no error in the log', async () => {
    const socket = send('half');
    await setTimeout(50);
    socket.destroy();
    await setTimeout(50);
    expect(errors).not.toHaveBeenCalled();
  });
});

const FOR_GOOD = 'public, max-age=31536000, immutable';

test.each([
  ['/', 200, 'no-cache', null],
  ['/code/main-1a2b.js', 200, FOR_GOOD, 'gzip'],
  ['/assets/manifest-1a2b.json', 200, FOR_GOOD, null],
  ['/code/gone-1a2b.js', 404, 'no-cache', null],
  ['/..%2fsecret.txt', 404, 'no-cache', null],
])('the site answers %s with %i, %s', async (path, ...expected) => {
  for (const name of ['code', 'assets']) mkdirSync(join(folder, 'game', name), { recursive: true });
  for (const file of ['index.html', 'code/main-1a2b.js', 'assets/manifest-1a2b.json', '../secret.txt']) {
    writeFileSync(join(folder, 'game', file), file);
  }
  writeFileSync(join(folder, 'game/code/main-1a2b.js.gz'), gzipSync('code'));
  const response = await createSite(join(folder, 'game')).request(path, { headers: { 'Accept-Encoding': 'gzip' } });
  await response.arrayBuffer();
  const { status, headers } = response;
  expect([status, headers.get('Cache-Control'), headers.get('Content-Encoding')]).toEqual(expected);
});
