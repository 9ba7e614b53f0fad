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

/** Everybody uploads at the same moment. Throws when an upload is refused or a player gets another's record back. */
async function uploadTogether(address: string, players: readonly TestPlayer[], record: string, round: number) {
  const texts = players.map(({ uid }) => `{"owner":"${uid} ${round}",${record.slice(1)}`);
  const bodies = players.map((player, index) => Buffer.from(JSON.stringify(player.seal(texts[index], round))));
  const start = performance.now();
  const times = await Promise.all(
    players.map(async (player, index) => {
      const { code } = await upload(address, player, bodies[index]);
      if (code !== ReplyCode.Ok) throw new Error(`The upload of player ${player.uid} was refused with ${code}.`);
      return performance.now() - start;
    }),
  );
  for (const [index, player] of players.entries()) {
    const { savedata } = await player.ask('savedata/download', {});
    if (savedata !== texts[index]) throw new Error(`Player ${player.uid} got a wrong record back.`);
  }
  return times;
}

/** The 99th percentile, in milliseconds, of late-game uploads to the real server: its own process, port and file. */
export async function measureUploads(): Promise<number> {
  const record = await lateGameText();
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  const { address, kill } = await startServerProcess(join(folder, 'game.db'));
  try {
    const tokens = Array.from({ length: PLAYERS }, (_, index) => `player ${index}`);
    const players = await Promise.all(tokens.map((token) => joinServer({ address, fetch }, token)));
    const times: number[] = [];
    for (let round = 1; round <= WARM_UP + ROUNDS; round++)
      times.push(...(await uploadTogether(address, players, record, round)));
    return quantile(times.slice(WARM_UP * PLAYERS), 0.99);
  } finally {
    await kill();
    rmSync(folder, { recursive: true });
  }
}
