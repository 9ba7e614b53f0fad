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
import { timeInTurn } from './timeInTurn.ts';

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

/** A save on the device, late in the game, beside the writing of the record's text. */
export async function measureSave() {
  await startGame();
  GRecord.loadRecordData({ ...lateGameRecord() });
  return timeInTurn(ROUNDS, { real: () => GRecord.saveGameRecord(false), bare: () => GRecord.getRecordString() });
}

/** From the text of a late record of an old game to one that can be played, beside the parsing of the text. */
export async function measureLoad() {
  const platform = await startGame();
  const text = JSON.stringify({ ...lateGameRecord(), version: 100 });
  return timeInTurn(ROUNDS, {
    real() {
      platform.stored.set(GAME_KEY, text);
      GRecord.loadLocalGameRecord();
    },
    bare: () => JSON.parse(text),
  });
}

/** The text of a record late in the game. */
export async function lateGameText(): Promise<string> {
  await startGame();
  return JSON.stringify(lateGameRecord());
}
