import { DBManager } from '../../src/base/data/DBManager.ts';
import { startEngine } from '../../src/engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { readDesign } from '../build/tables/design.ts';

/** Starts the rules of the game with its real tables, on a platform whose clock runs as fast as one likes. */
export async function startGame(): Promise<TestPlatform> {
  DBManager.initDatabase(await readDesign());
  MainHeroManager.initHeroProp();
  const platform = createTestPlatform();
  startEngine(platform);
  return platform;
}
