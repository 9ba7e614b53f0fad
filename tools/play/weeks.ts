import { startTestServer, type TestServer } from '../../server/testServer.ts';
import { engine } from '../../src/engine/index.ts';
import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { MainHeroManager } from '../../src/record/heroes/MainHeroManager.ts';
import { Bot } from '../../tests/game/bot/Bot.ts';
import { becomeLatePlayer, payingPage as page } from '../../tests/game/bot/latePlayer.ts';
import { describeSituation, now, progress } from '../../tests/game/bot/progress.ts';
import { ROUND } from '../../tests/game/bot/round.ts';
import { bootGame } from '../game.ts';
import { print, quietly } from './quietly.ts';

const DAYS = 14;
const LONGEST_VISIT = 40 * 60;
/** These two weeks hold two Mondays, the end of a festival and the end of a month. */
const morningOf = (day: number) => new Date(2026, 1, 18 + day, 9).getTime();

async function startVisit(server: TestServer, seed: number, day: number, before?: Bot): Promise<Bot> {
  const time = Math.max(morningOf(day), before?.run.platform.time ?? 0);
  const changes = { page, random: seeded(DAYS * seed + day), time };
  const run = await bootGame({ server, stored: before?.run.platform.stored }, changes);
  const play = async (seconds: number) => {
    if (now() > LONGEST_VISIT) throw new Error('The visit does not end');
    await run.play(seconds);
  };
  const bot = new Bot({ ...run, play });
  await bot.wait(1);
  return bot;
}

const describeStanding = (): string =>
  [
    `power ${MainHeroManager.getTeamPower()}`,
    `towers ${[0, 1, 2, 3].map((tower) => GRecord.getChTowerLv(tower)).join('/')}`,
    `vault ${GRecord.getChCoinLv()}`,
    `watch ${GRecord.getChGuardLv()}`,
    `deep ${GRecord.getChAbyssLv()}`,
  ].join(', ');

async function visitDaily(seed: number): Promise<void> {
  const server = await startTestServer({ now: () => engine.platform.now() });
  let bot = await startVisit(server, seed, -1);
  becomeLatePlayer();
  const stops = new Map(Object.entries(ROUND));
  const idleStops = new Set(stops.keys());
  for (let day = 0; day < DAYS; day++) {
    bot = await startVisit(server, seed, day, bot);
    for (const [name, stop] of stops) {
      try {
        await bot.dismissAll();
        const before = progress();
        await stop(bot, day);
        if (progress() !== before) idleStops.delete(name);
      } catch (error) {
        // The other stops are still worth trying.
        console.error(`Day ${day + 1}, ${name}:`, error, `\n${describeSituation(bot)}`);
        stops.delete(name);
        idleStops.delete(name);
        bot = await startVisit(server, seed, day, bot);
      }
    }
    await bot.dismissAll();
    print(`  day ${day + 1}: ${Math.round(now() / 60)} min, ${describeStanding()}`);
  }
  if (idleStops.size > 0) throw new Error(`Nothing was ever gained or spent at: ${[...idleStops].join(', ')}`);
}

/** Lets a late player visit every mode and shop on each day of two weeks. Resolves to whether nothing went wrong. */
export async function playWeeks(seed = 1): Promise<boolean> {
  const isSound = await quietly(() => visitDaily(seed));
  print(`${isSound ? '✓' : '✗'} ${DAYS} daily rounds of ${Object.keys(ROUND).length} stops, seed ${seed}`);
  return isSound;
}
