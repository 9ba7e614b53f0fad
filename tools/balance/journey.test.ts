/*
 * Simulates one quick player on a fresh record and checks the hours at which bosses fall. The same
 * player and the global record carry on from world 0 into the later worlds, so the order of the
 * calls matters.
 */
import { expect, test, vi } from 'vitest';
import { range } from '../../content/tables/kit/range.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { savingOnce } from '../../src/record/saving/save.ts';
import { playHearthwold, playWorld } from './journey.ts';
import { startGame } from './startGame.ts';

test('the main tasks lead from the first step to world 1 in an evening or two, and no later world holds the player up', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const platform = await startGame();
  GRecord.loadStartRecord();
  const player = savingOnce(() => playHearthwold(platform, 1));
  // A moment that was never noted becomes NaN, which fails every comparison below instead of
  // passing as zero hours.
  const hours = (moment: string) => (player.moments.get(moment) ?? Number.NaN) / 3600;
  expect(hours('first recruit')).toBeLessThan(0.2);
  expect(hours('boss 21')).toBeLessThan(1.5);
  expect(hours('boss 22')).toBeGreaterThan(2);
  expect(hours('boss 22')).toBeLessThan(6);
  // Read before the later worlds are played, so it counts the defeats of world 0 alone.
  expect(player.defeats).toBeLessThan(5);

  savingOnce(() => {
    for (const world of range(1, 8)) playWorld(player, world);
  });
  // Still counted from the first start, world 0 included.
  expect(hours('boss 821')).toBeLessThan(33);
  // Rosedrops have paid for about all talents of this level, which make room for more heroes.
  expect(DBManager.getTalentBottomData(GRecord.getCurBomTal())?.level).toBeGreaterThan(player.level - 5);
});
