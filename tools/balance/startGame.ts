import { DBManager } from '../../src/base/data/DBManager.ts';
import { CCD } from '../../src/base/define/CCD.ts';
import { startEngine } from '../../src/engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { wire } from '../../src/wiring.ts';
import { readDesign } from '../build/tables/design.ts';

/** Starts the rules of the game with its real tables, on a platform whose clock runs as fast as one likes. */
export async function startGame(): Promise<TestPlatform> {
  DBManager.initDatabase(await readDesign());
  const platform = createTestPlatform();
  startEngine(platform);
  wire();
  ChannelConfig.channel = CCD.ChannelId.Null;
  MainHeroManager.initHeroProp();
  return platform;
}
