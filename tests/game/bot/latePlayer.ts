import { SKY_GATE } from '../../../content/tables/kit/fieldMaps.ts';
import { CHAIN_END } from '../../../content/tables/kit/mainTasks.ts';
import type { Page } from '../../../src/engine/platform/Platform.ts';
import { silentPage } from '../../../src/engine/platform/silentPage.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { advancePlayer } from './Monkey.ts';

const HERO_LEVEL = 50;

/** Watches each ad to its end, and pays for whatever is bought. */
export const payingPage: Page = { ...silentPage, ask: async ({ seconds }) => (seconds ? -1 : 0) };

/** A player who has won the first world, and has a team for the modes. */
export function becomeLatePlayer(): void {
  advancePlayer('late');
  for (const hero of GRecord.getAllOwnHeroId()) GRecord.setHeroLv(hero, HERO_LEVEL);
  gameRecord.diffMaxs = [1];
  GRecord.setIaOpen(SKY_GATE, 1);
  GRecord.setMainTask(CHAIN_END, 0);
  GRecord.saveGameRecord();
}
