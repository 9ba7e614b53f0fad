// Two rankings pay for results that are sent at the end of a run, when there may be no connection.
import { expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { game } from '../../../src/battle/running.ts';
import { ReplyCode } from '../../../src/online/server/protocol.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { dive, settleIn, surface } from '../bot/abyss.ts';
import type { Bot } from '../bot/Bot.ts';
import { giveUp, startChallenge } from '../bot/challenges.ts';
import { leaveResult } from '../bot/travel.ts';
import { signIn } from './testKit.ts';

const DAY = 86_400_000;

const results = (server: TestServer) =>
  server.db.all("SELECT board, score FROM scores WHERE board IN ('abyss', 'boss') ORDER BY board");

async function fightBoss(bot: Bot, damage: number): Promise<void> {
  GViewTop.loadView('ViewChBoss');
  await startChallenge(bot, 'ViewChBoss');
  Enemy.bossDmg = damage;
  await giveUp(bot);
  await leaveResult(bot, 'ViewMazeWin');
  await bot.closeAll();
}

/** Lets five minutes pass at once. */
function passTime(bot: Bot, server: TestServer): Promise<void> {
  bot.run.platform.advance(300_000);
  return server.idle();
}

it.each([
  { player: 'plays on', boss: 5000 },
  { player: 'starts the game again', after: 0, boss: 5000 },
  { player: 'comes back when there is another boss', after: DAY, boss: 700 },
])('ranks the results that were lost with the connection when the player $player', async ({ after, boss }) => {
  const server = await startTestServer();
  let bot = await signIn(server, 1);
  GViewTop.loadView('ViewChAbyss');
  await settleIn(bot);
  await dive(bot);
  server.fail('rank/submit_score', 'down');
  game.curMap.win();
  await surface(bot);
  await bot.closeAll();
  server.fail('challenge/submit2', 'down', 1);
  await fightBoss(bot, 5000);
  await fightBoss(bot, 700);
  expect(await results(server)).toEqual([{ board: 'boss', score: 700 }]);

  server.fail('*', 'down');
  await passTime(bot, server);
  server.recover();
  if (after === undefined) {
    await passTime(bot, server);
  } else {
    server.time += after;
    const answer = server.hold('challenge/info');
    bot = await signIn(server, bot.run.platform.stored);
    // From here on the record is about the boss on screen.
    GViewTop.loadView('ViewChBoss');
    await bot.waitFor('ViewChBoss/lb_best');
    answer();
  }
  await server.idle();
  expect(await results(server)).toEqual([
    { board: 'abyss', score: 1 },
    { board: 'boss', score: boss },
  ]);
});

it('submits a result only once more that the server refuses', async () => {
  const server = await startTestServer();
  const bot = await signIn(server, 1);
  server.fail('challenge/submit2', { code: ReplyCode.BadRequest });
  await fightBoss(bot, 5000);
  for (let look = 0; look < 4; look++) await passTime(bot, server);
  expect(server.requests.filter(({ path }) => path === 'challenge/submit2')).toHaveLength(2);
});
