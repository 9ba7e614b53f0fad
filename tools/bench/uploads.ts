import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { startServerProcess } from '../../server/serverProcess.ts';
import { joinServer, type TestPlayer } from '../../server/testPlayer.ts';
import { ReplyCode, SESSION_HEADER } from '../../src/online/server/protocol.ts';
import { quantile } from './quantile.ts';
import { lateGameText } from './record.ts';

const PLAYERS = 200;
const ROUNDS = 5;

/** Rounds that are not counted. They mostly measure how this one process opens 200 connections. */
const WARM_UP = 3;

/** One process sends for all players, and with `fetch` it would be slower than the server that it measures. */
async function upload(address: string, { sessionid }: TestPlayer, body: Buffer): Promise<{ code: number }> {
  const sending = request(`${address}savedata/check_cheat`, {
    method: 'POST',
    headers: { [SESSION_HEADER]: sessionid },
  });
  const [response] = await once(sending.end(body), 'response');
  return JSON.parse(await text(response));
}

/** Everybody uploads at the same moment. Gives the milliseconds until each has his reply. */
function uploadTogether(address: string, players: readonly TestPlayer[], bodies: readonly Buffer[]): Promise<number[]> {
  const start = performance.now();
  return Promise.all(
    players.map(async (player, index) => {
      const { code } = await upload(address, player, bodies[index]);
      if (code !== ReplyCode.Ok) throw new Error(`The upload of player ${player.uid} was refused with ${code}.`);
      return performance.now() - start;
    }),
  );
}

/** Throws when a player gets another's record back. */
async function checkRecords(players: readonly TestPlayer[], texts: readonly string[]): Promise<void> {
  for (const [index, player] of players.entries()) {
    const { savedata } = await player.ask('savedata/download', {});
    if (savedata !== texts[index]) throw new Error(`Player ${player.uid} got a wrong record back.`);
  }
}

/** Starts a server that reads what it gets and does nothing with it, in a process of its own. */
async function startBareServer() {
  const child = fork('tools/bench/bareServer.mjs');
  const [address] = await once(child, 'message');
  return { address: address as string, kill: () => child.kill() };
}

/**
 * The 99th percentile, in milliseconds, of late-game uploads: to the real server, which has its own process, port and
 * file, and to one that does nothing with them. Rounds go from one to the other, so that a busy moment falls on both.
 */
export async function measureUploads(): Promise<{ real: number; bare: number }> {
  const record = await lateGameText();
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  const bare = await startBareServer();
  const { address, kill } = await startServerProcess(join(folder, 'game.db'));
  try {
    const tokens = Array.from({ length: PLAYERS }, (_, index) => `player ${index}`);
    const players = await Promise.all(tokens.map((token) => joinServer({ address, fetch }, token)));
    const times = { real: [] as number[], bare: [] as number[] };
    for (let round = 1; round <= WARM_UP + ROUNDS; round++) {
      const texts = players.map(({ uid }) => `{"owner":"${uid} ${round}",${record.slice(1)}`);
      const bodies = players.map((player, index) => Buffer.from(JSON.stringify(player.seal(texts[index], round))));
      times.real.push(...(await uploadTogether(address, players, bodies)));
      await checkRecords(players, texts);
      times.bare.push(...(await uploadTogether(bare.address, players, bodies)));
    }
    const slowest = (list: number[]) => quantile(list.slice(WARM_UP * PLAYERS), 0.99);
    return { real: slowest(times.real), bare: slowest(times.bare) };
  } finally {
    bare.kill();
    await kill();
    rmSync(folder, { recursive: true });
  }
}
