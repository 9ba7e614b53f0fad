import { chmodSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { createClient } from '@libsql/client';
import { expect, onTestFinished, test, vi } from 'vitest';
import { closeClient, Database } from './Database.ts';
import { leaders } from './scores.ts';

function remove(folder: string): void {
  // Windows keeps the files of a closed database in use until its client is collected as garbage.
  if (process.platform !== 'win32') rmSync(folder, { recursive: true });
}

test("an older build's database keeps its rankings, also while that build goes on writing", async () => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  const url = `file:${join(folder, 'game.db')}`;
  const old = createClient({ url });
  await old.executeMultiple(`
    CREATE TABLE players (uid INTEGER PRIMARY KEY, account, area, slot, created, nickname, avatar, banned DEFAULT 0);
    CREATE TABLE scores (board, period, uid, score, score2, info, time, PRIMARY KEY (board, period, uid));
    CREATE TABLE likes (uid, sender, day, PRIMARY KEY (uid, sender, day));
    INSERT INTO players (uid, area) VALUES (1, 1), (2, 2), (3, 2);
    INSERT INTO scores VALUES ('power', 0, 1, 70, 0, '', 5), ('power', 0, 2, 60, 0, '', 5), ('power', 0, 3, 50, 0, '', 5);
    INSERT INTO scores VALUES ('power', 0, 4, 90, 0, 'of a player who is gone', 5);
    INSERT INTO likes VALUES (2, 1, 7), (2, 1, 8);
  `);
  const db = await Database.open(url);
  const ranking = async () =>
    (await leaders(db, { board: 'power', period: 0 }, 2)).map(({ uid, score, likes }) => [uid, score, likes]);
  expect(await ranking()).toEqual([
    [2, 60, 2],
    [3, 50, 0],
  ]);

  await old.executeMultiple(`
    INSERT INTO scores VALUES ('power', 0, 3, 80, 0, '', 6) ON CONFLICT DO UPDATE SET score = 80, time = 6;
    INSERT OR IGNORE INTO likes VALUES (2, 1, 8), (2, 1, 9), (3, 1, 9);
  `);
  expect(await ranking()).toEqual([
    [3, 80, 1],
    [2, 60, 3],
  ]);
  await db.close();
  await closeClient(old);
  remove(folder);
});

test.each(['file:', 'file://', 'file://localhost'])('%s makes the folder of a new database', async (start) => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  const path = start === 'file:' ? folder : pathToFileURL(folder).pathname;
  await (await Database.open(`${start}${path}/new%20folder/game.db`)).close();
  expect(readdirSync(join(folder, 'new folder'))).toContain('game.db');
  remove(folder);
});

test.skipIf(process.platform === 'win32').each([
  ['file', 0o444, 0o777],
  ['folder', 0o666, 0o555],
])('a backup in a %s that the server may not write is refused', async (_, fileMode, folderMode) => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  const file = join(folder, 'game.db');
  const live = await Database.open(':memory:');
  await live.change(`VACUUM INTO '${file}'`, {});
  await live.close();
  chmodSync(file, fileMode);
  chmodSync(folder, folderMode);
  // Root may write everything.
  const isRoot = process.getuid!() === 0;
  if (isRoot) process.seteuid!('nobody');
  onTestFinished(() => {
    if (isRoot) process.seteuid!(0);
    chmodSync(folder, 0o777);
    remove(folder);
  });
  await expect(Database.open(`file:${file}`)).rejects.toThrow(/readonly|permission denied/);
});

test('a hosted database is asked for no settings of a file, and for nothing when it is closed', async () => {
  const sent: string[] = [];
  onTestFinished(() => void vi.unstubAllGlobals());
  vi.stubGlobal('fetch', async (request: Request) => {
    const { requests }: { requests: { type: string }[] } = await request.json();
    sent.push(JSON.stringify(requests));
    const nothing = { cols: [], rows: [], affected_row_count: 0 };
    const result = { ...nothing, step_results: [nothing, nothing], step_errors: [] };
    return Response.json({ results: requests.map(({ type }) => ({ type: 'ok', response: { type, result } })) });
  });
  const db = await Database.open('libsql://server.test');
  expect(sent.join()).toMatch(/^(?!.*PRAGMA).*CREATE TABLE/);
  sent.length = 0;
  await db.close();
  expect(sent).toEqual([]);
});

test.each([
  ['http://127.0.0.1:1?authToken=secret', '127.0.0.1:1 cannot be reached'],
  ['server.test?authToken=secret', "The URL 'server.test' is not in a valid format"],
])('%s fails with a message that shows no token', async (url, message) => {
  await expect(Database.open(url)).rejects.toThrow(message);
});
