// Whatever interrupts a run, in every mode its ticket is taken and its reward is paid exactly once.
import { describe, expect, it } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { EngineEvent, engine } from '../../../src/engine/index.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GAME_KEY } from '../../../src/record/saving/save.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import { dive, settleIn } from '../bot/abyss.ts';
import type { Bot } from '../bot/Bot.ts';
import { openMode, startChallenge } from '../bot/challenges.ts';
import { arrive, enterBurrow } from '../bot/travel.ts';
import { recordEvents } from '../director/testKit.ts';
import { signIn } from './testKit.ts';

const { ChallengeType, ItemId } = GD;
const BURROW = 10;
const BURROW_LESSON_TAGS = [27, 28];

interface Mode {
  name: string;
  enter(bot: Bot): Promise<void>;
  /** Left out where entering is free. */
  ticket?: { count(): number; takenBy: 'entry' | 'win'; dailyRefill?: number };
  /** What a win changes besides the ticket, and by how much. */
  gains(): number[];
  win: number[];
}

const count = (item: number) => GRecord.getResItemCount(item);
const daily = (item: number, takenBy: 'entry' | 'win') => ({ count: () => count(item), takenBy, dailyRefill: 2 });
const heroPieces = () => rowsOf('HeroData').reduce((sum, { id }) => sum + GRecord.getHeroExp(id), 0);

const fromHall = (mode: GD.ChallengeType, start: (bot: Bot) => Promise<void>) => async (bot: Bot) => {
  GViewTop.loadView('ViewChallenge');
  await openMode(bot, mode);
  await start(bot);
};

const MODES: Mode[] = [
  {
    name: 'a burrow',
    async enter(bot) {
      GViewTop.loadView('ViewMaze');
      await enterBurrow(bot);
      await bot.tap('ViewSupportHero/btn_close');
    },
    ticket: { count: () => GRecord.getResMapCount(BURROW), takenBy: 'entry' },
    // A burrow pays only what is picked up in it.
    gains: () => [],
    win: [],
  },
  {
    name: 'a tower',
    enter: fromHall(ChallengeType.Tower, async (bot) => {
      await bot.tap('ViewChTowerType/tower0');
      await startChallenge(bot, 'ViewChTower');
    }),
    gains: () => [GRecord.getChTowerLv(0), count(ItemId.MagicRes0)],
    win: [1, 12],
  },
  {
    name: 'the vault',
    enter: fromHall(ChallengeType.Coin, (bot) => startChallenge(bot, 'ViewChCoin')),
    ticket: daily(ItemId.ChCoinTicket, 'win'),
    gains: () => [GRecord.getChCoinLv(), count(ItemId.Coin)],
    win: [1, 200],
  },
  {
    name: 'the watch',
    enter: fromHall(ChallengeType.Guard, (bot) => startChallenge(bot, 'ViewChGuard')),
    ticket: daily(ItemId.ChGuardTicket, 'win'),
    gains: () => [GRecord.getChGuardLv(), heroPieces()],
    win: [1, 6],
  },
  {
    name: 'the Deep',
    enter: fromHall(ChallengeType.Abyss, async (bot) => {
      await settleIn(bot);
      await dive(bot);
    }),
    ticket: daily(ItemId.AbExTicket, 'entry'),
    gains: () => [GRecord.getChAbyssLv(), count(ItemId.AbExchangeCoin)],
    win: [1, 10],
  },
  {
    name: 'the boss of the day',
    enter: fromHall(ChallengeType.Boss, (bot) => startChallenge(bot, 'ViewChBoss')),
    ticket: daily(ItemId.ChBossTicket, 'entry'),
    gains: () => [count(ItemId.ChBossExchangeCoin)],
    win: [10],
  },
  {
    name: 'the story',
    enter: fromHall(ChallengeType.Story, (bot) => arrive(bot, () => game.isMaze)),
    gains: () => [GRecord.getChStory(0), heroPieces()],
    win: [1, 1],
  },
];

/** A new account that may enter every mode, with two of each ticket. */
async function startAt(time: Date) {
  const server = await startTestServer();
  server.time = time.getTime();
  const bot = await signIn(server, 1);
  for (const tag of BURROW_LESSON_TAGS) VeskScript.setEventTag(tag, 1);
  GRecord.addResMap(BURROW, 2, { toast: false });
  return { server, bot };
}

async function win(bot: Bot): Promise<void> {
  game.curMap.win();
  await bot.waitFor('ViewMazeWin');
}

describe.each(MODES)('$name', ({ enter, ticket, gains, win: paid }) => {
  const since = (before: number[]) => gains().map((now, index) => now - before[index]);

  it('pays only its finds if the game is closed in the run, and once if it is closed at the result without a connection', async () => {
    let { server, bot } = await startAt(new Date(2026, 0, 6, 12));
    const before = gains();
    await enter(bot);
    const found = GRecord.addResItem(ItemId.RedCrystal, 7, { save: false, toast: false });
    const crystals = count(ItemId.RedCrystal);
    engine.events.emit(EngineEvent.Hidden);
    await server.idle();

    bot = await signIn(server, bot.run.platform.stored);
    expect([found.length, count(ItemId.RedCrystal)]).toEqual([1, crystals]);
    const left = ticket?.takenBy === 'entry' ? 1 : 2;
    expect([game.isMaze, ticket?.count(), since(before)]).toEqual([false, ticket && left, paid.map(() => 0)]);
    await enter(bot);
    server.fail('*', 'down');
    await win(bot);
    server.recover();

    await signIn(server, bot.run.platform.stored);
    expect([game.isMaze, ticket?.count(), since(before)]).toEqual([false, ticket && left - 1, paid]);
  });

  it.runIf(ticket?.takenBy === 'entry')('gives its ticket back, once, if it has never begun', async () => {
    const { server, bot } = await startAt(new Date(2026, 0, 6, 12));
    // The server has the record, but its answer does not arrive.
    server.fail('savedata/check_cheat', 'lostReply');
    await expect(enter(bot)).rejects.toThrow('Not within');
    expect([game.run, ticket?.count()]).toEqual([null, 1]);
    server.recover();

    const { stored } = bot.run.platform;
    const otherDevice = new Map([...stored].filter(([key]) => !key.startsWith(GAME_KEY)));
    for (const device of [otherDevice, stored]) {
      const { run } = await signIn(server, device);
      expect(ticket?.count()).toBe(2);
      await signIn(server, run.platform.stored);
      expect(ticket?.count()).toBe(2);
    }
  });

  it.each([
    ['Wednesday', 6],
    ['Monday', 11],
  ])('takes one ticket and pays once for a run that crosses into %s', async (_, dayBefore) => {
    const { server, bot } = await startAt(new Date(2026, 0, dayBefore, 23, 55));
    const before = gains();
    await enter(bot);
    for (const hero of heroMgr.heros) hero.invincibleCD = 100;
    const days = recordEvents(GD.OnMessage.DayChange);
    server.time += 600_000;
    ServerTool.syncTime();
    await bot.until(() => days.length > 0);
    await win(bot);

    // A ticket that was taken before midnight is refilled; one that the win takes belongs to the new day.
    const left = ticket?.takenBy === 'entry' ? (ticket.dailyRefill ?? 1) : 1;
    expect([ticket?.count(), since(before)]).toEqual([ticket && left, paid]);
  });
});
