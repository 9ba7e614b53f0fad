import { afterAll, beforeAll, expect, test } from 'vitest';
import { createTestPlatform, type TestPlatform } from '../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { RecordGame, setRealTables } from '../../src/record/testKit.ts';
import { deeds } from './year/deeds.ts';
import { Player } from './year/Player.ts';

const DAYS = 366;
const DEEDS = 12;

const zoneBefore = process.env.TZ;
beforeAll(setRealTables);
afterAll(() => {
  if (zoneBefore === undefined) delete process.env.TZ;
  else process.env.TZ = zoneBefore;
});

/** Plays for a while; what was saved at the end comes back with the next start. */
function visit(game: RecordGame<TestPlatform>, player: Player): void {
  game.restart();
  player.lookAtClock();
  for (let done = 0; done < DEEDS; done++) player.pick(deeds)(player);
  // Screens work the heroes out anew when they close.
  MainHeroManager.calcAllProp();
  GRecord.saveGameRecord();
  const record = structuredClone(GRecord.gameRecord);
  game.restart();
  const moment = new Date(player.now).toString();
  expect(GRecord.gameRecord, moment).toEqual(record);
  expect(player.findFaults(), moment).toEqual([]);
  game.events.length = 0;
  game.calls.length = 0;
}

test.each(['UTC', 'Europe/Berlin'])('in a year of play in %s nothing is lost, doubled or forgotten', (zone) => {
  process.env.TZ = zone;
  const platform = createTestPlatform();
  const game = new RecordGame(platform);
  const player = new Player(platform);
  for (let day = 1; day <= DAYS; day++) {
    const midnight = new Date(2026, 0, 5 + day);
    // Nobody misses the beginning of a week; on other days some come late or not at all.
    const isMonday = midnight.getDay() === 1;
    const visits = isMonday || player.happens(90) ? 1 + player.upTo(2) : 0;
    for (let count = 0; count < visits; count++) {
      platform.time = Math.max(platform.time, midnight.getTime());
      if (count > 0 || (!isMonday && player.happens(50))) player.wait(player.upTo(600));
      visit(game, player);
    }
  }
  expect(GRecord.getPassDay()).toBeGreaterThanOrEqual(DAYS - 2);
});
