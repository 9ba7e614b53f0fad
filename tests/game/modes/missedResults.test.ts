// Two rankings pay for results that are sent at the end of a run, when there may be no connection.
import { expect, it } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { game } from '../../../src/battle/running.ts';
import { submitFloor } from '../../../src/modes/common/rankedResults.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { dive, settleIn, surface } from '../bot/abyss.ts';
import type { Bot } from '../bot/Bot.ts';
import { giveUp, startChallenge } from '../bot/challenges.ts';
import { leaveResult } from '../bot/travel.ts';
import { signIn } from './testKit.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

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

/** What a cleared floor of the Deep leaves in the record. */
function clearFloor(): void {
  GRecord.addChAbyssLv();
  GRecord.updateChAbyssTime(30);
}

/** Lets time pass in steps that leave the server time to answer. */
async function passTime(bot: Bot, server: TestServer, seconds = 60): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 5) {
    bot.run.platform.advance(5000);
    await server.idle();
  }
}

it.each([
  { player: 'plays on for a minute', boss: 5000 },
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
  await passTime(bot, server, 600);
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

it.each([
  { board: 'boss', score: 5000, submission: 'challenge/submit2', questions: ['challenge/user_rank', 'challenge/info'] },
  { board: 'abyss', score: 1, submission: 'rank/submit_score', questions: ['rank/user_rank'] },
])('submits a $board result until the server has it, then no more', async ({ board, score, submission, questions }) => {
  const server = await startTestServer();
  const bot = await signIn(server, 1);
  server.fail(submission, 'silence', 2);
  if (board === 'boss') {
    await fightBoss(bot, score);
  } else {
    clearFloor();
    submitFloor(score, 30);
  }
  for (const question of questions) server.fail(question, 'silence', 2);
  await passTime(bot, server, 600);
  expect(await results(server)).toEqual([{ board, score }]);
  expect(server.requests.filter(({ path }) => path === submission)).toHaveLength(3);
});

it('ranks no result of yesterday or of last week', async () => {
  const server = await startTestServer();
  server.time = new Date(2026, 0, 11, 23, 30).getTime(); // a Sunday
  const bot = await signIn(server, 1);
  clearFloor();
  server.fail('challenge/submit2', 'down', 1);
  await fightBoss(bot, 5000);

  server.fail('rank/user_rank', 'down', 1);
  const answer = server.hold('challenge/info');
  await passTime(bot, server, 30);
  // Midnight comes between the question and the answer, and before the next question.
  server.time += HOUR;
  ServerTool.syncTime();
  await server.idle();
  answer();
  await server.idle();
  await passTime(bot, server);
  expect(await results(server)).toEqual([]);
});
