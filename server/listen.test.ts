import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { ReplyCode } from '../src/online/server/protocol.ts';
import { startServerProcess } from './serverProcess.ts';
import { createSite } from './site.ts';
import { joinServer, post } from './testPlayer.ts';

let folder: string;

beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  return () => rmSync(folder, { recursive: true });
});

async function startProcess() {
  const { address, kill } = await startServerProcess(join(folder, 'game.db'));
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

const FOR_GOOD = 'public, max-age=31536000, immutable';

test.each([
  ['/', 200, 'no-cache', null],
  ['/code/main-1a2b.js', 200, FOR_GOOD, 'gzip'],
  ['/assets/manifest.json?v=1a2b', 200, FOR_GOOD, null],
  ['/assets/manifest.json', 200, 'no-cache', null],
  ['/code/gone-1a2b.js', 404, 'no-cache', null],
  ['/..%2fsecret.txt', 404, 'no-cache', null],
])('the site answers %s with %i, %s', async (path, ...expected) => {
  for (const name of ['code', 'assets']) mkdirSync(join(folder, 'game', name), { recursive: true });
  for (const file of ['index.html', 'code/main-1a2b.js', 'assets/manifest.json', '../secret.txt']) {
    writeFileSync(join(folder, 'game', file), file);
  }
  writeFileSync(join(folder, 'game/code/main-1a2b.js.gz'), gzipSync('code'));
  const response = await createSite(join(folder, 'game')).request(path, { headers: { 'Accept-Encoding': 'gzip' } });
  await response.arrayBuffer();
  const { status, headers } = response;
  expect([status, headers.get('Cache-Control'), headers.get('Content-Encoding')]).toEqual(expected);
});
