import { DBManager } from '../../src/base/data/DBManager.ts';
import { CCD } from '../../src/base/define/CCD.ts';
import { startEngine } from '../../src/engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { lateGameRecord } from '../../src/record/lateGameRecord.ts';
import { GAME_KEY } from '../../src/record/saving/save.ts';
import { wire } from '../../src/wiring.ts';
import { readDesign } from '../build/tables/design.ts';
import { quantile } from './quantile.ts';

const ROUNDS = 100;

async function startGame(): Promise<TestPlatform> {
  const platform = createTestPlatform();
  startEngine(platform);
  DBManager.initDatabase(await readDesign());
  wire();
  ChannelConfig.channel = CCD.ChannelId.Bramor;
  ChannelConfig.initChannelConfig();
  return platform;
}

/** Milliseconds that all but the slowest tenth stay under. */
function timeOf(run: () => void): number {
  const times = Array.from({ length: ROUNDS }, () => {
    const start = performance.now();
    run();
    return performance.now() - start;
  });
  return quantile(times, 0.9);
}

/** Milliseconds of a save on the device, late in the game. */
export async function measureSave(): Promise<number> {
  await startGame();
  GRecord.loadRecordData({ ...lateGameRecord() });
  return timeOf(() => GRecord.saveGameRecord(false));
}

/** Milliseconds from the text of a late record of an old game to one that can be played. */
export async function measureLoad(): Promise<number> {
  const platform = await startGame();
  const text = JSON.stringify({ ...lateGameRecord(), version: 100 });
  return timeOf(() => {
    platform.stored.set(GAME_KEY, text);
    GRecord.loadLocalGameRecord();
  });
}

/** The text of a record late in the game. */
export async function lateGameText(): Promise<string> {
  await startGame();
  return JSON.stringify(lateGameRecord());
}
