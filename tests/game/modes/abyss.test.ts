import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { startTestServer } from '../../../server/testServer.ts';
import { writeRewards } from '../../../server/wire.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { DbHelper } from '../../../src/base/data/DbHelper.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { rateWithoutTicket, rollSweepCoins } from '../../../src/modes/abyss/floors.ts';
import type { MailEntry } from '../../../src/online/server/protocol.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { dive, redraw, settleIn, surface } from '../bot/abyss.ts';
import type { Bot } from '../bot/Bot.ts';
import { giveUp, openMode } from '../bot/challenges.ts';
import { leaveResult } from '../bot/travel.ts';
import { killFoes, killTeam } from '../director/testKit.ts';
import { signIn, startPlayer } from './testKit.ts';

const { AbExchangeCoin: PEARL, AbExTicket: LAMP, AbGachaCoin: ECHO, AbGachaTicket: ECHO_TICKET } = GD.ItemId;
const WEEK = 7 * 86_400_000;
/** Abilities: health +80, and the orange attack +40. */
const [PLAIN, RAREST] = [3, 14];

const count = GRecord.getResItemCount;
const abilities = () => Array.from({ length: GRecord.getChAbilityMax() }, (_, floor) => GRecord.getChAbility(floor));
const controls = (bot: Bot) => ['left', 'right', 'sweep'].filter((name) => bot.sees(`ViewChAbyss/btn_${name}`));

/** The pearls for the first clears of so many floors. */
const firstPearls = (floors: number) => floors * 10 + floors * (floors - 1);

function clearFloors(floors: number): void {
  for (let floor = 0; floor < floors; floor++) {
    GRecord.addChAbyssLv();
    GRecord.setChAbility(floor, PLAIN);
  }
  GRecord.clearChAbyssAward();
}

async function openDeep(bot: Bot): Promise<void> {
  GViewTop.loadView('ViewChAbyss');
  await settleIn(bot);
}

async function startDiver(floors: number, prepare = () => {}) {
  const player = await startPlayer(() => {
    GRecord.setUserLv(40, false);
    GRecord.setResItem(LAMP, 2, false);
    clearFloors(floors);
    prepare();
  });
  await openDeep(player.bot);
  return player;
}

const NEW_WEEKS: readonly [string, (bot: Bot) => void][] = [
  ['has taken', () => GRecord.resetChAbyssLv()],
  [
    'takes at this moment',
    (bot) => {
      stub(ServerTool, { syncTime: () => {} });
      bot.run.platform.time += WEEK;
    },
  ],
];

describe('a run', () => {
  it('is entered from the hall, meets the drawn boss, pays the floor and gives the first ability', async () => {
    const { bot, fight } = await startDiver(0);
    await bot.close();
    await openMode(bot, GD.ChallengeType.Abyss);
    await settleIn(bot);
    expect(controls(bot)).toEqual([]);
    await dive(bot);
    expect([count(LAMP), game.run?.curChRate, game.run?.boss2]).toEqual([1, 1, -1]);

    const { boss1 } = game.run!;
    const met = new Set<number>();
    while (!game.curMap.isOver || !bot.sees('ViewMazeWin')) {
      for (const foe of fight.foes) met.add(foe.id);
      killFoes(fight);
      await bot.wait(0.5);
    }
    await surface(bot);
    await settleIn(bot);
    expect(DBManager.getChAbyssData(0)!.boss1.filter((boss) => met.has(boss))).toEqual([boss1]);
    expect([GRecord.getChAbyssLv(), abilities(), count(LAMP)]).toEqual([1, [0], 1]);
    expect(count(PEARL)).toBeGreaterThan(firstPearls(1));
    expect([bot.read('ViewChAbyss/lb_level'), controls(bot)]).toEqual([['Floor 2'], ['left']]);
  });

  it.each([
    { name: 'a defeat', end: killTeam, usesLamp: true, lamps: 1, rate: 1 },
    { name: 'giving up', end: giveUp, usesLamp: false, lamps: 2, rate: 1 / 4 },
  ])('has the abilities only while it lasts, and clears nothing by $name', async ({ end, usesLamp, lamps, rate }) => {
    const { bot } = await startDiver(2);
    const plainHealth = heroMgr.heros[0].hpMax;
    if (!usesLamp) await bot.tap('ViewChAbyss/extra');
    await dive(bot);
    expect(game.run?.curChRate).toBe(rate);
    expect(heroMgr.heros[0].hpMax).toBeGreaterThanOrEqual(plainHealth + 160);
    await end(bot);
    await leaveResult(bot, 'ViewMazeLose');
    await settleIn(bot);
    await bot.close();
    expect([GRecord.getChAbyssLv(), count(LAMP), bot.screens]).toEqual([2, lamps, ['ViewChallenge']]);
    expect([heroMgr.heros[0].hpMax, MainHeroManager.getTempAllProp(GD.Prop.Hp)]).toEqual([plainHealth, 0]);
  });

  it('has its draw before the way back, which nothing skips, and the team waits until the player is back', async () => {
    const { bot } = await startPlayer(() => GRecord.setResItem(LAMP, 1, false), 0);
    await openDeep(bot);
    await dive(bot);
    game.curMap.win();
    await bot.tap('ViewMazeWin/btn_back');
    await bot.waitFor('ViewChAbyssGacha/btn_close');
    expect([GViewTop.clearTheWay(), game.isPause]).toEqual([false, true]);
    GViewTop.removeAllGameUI();
    await bot.until(() => !game.isMaze);
    await settleIn(bot);
    await bot.close();
    expect([bot.screens, game.isPause]).toEqual([['ViewChallenge'], true]);
    await bot.close();
    expect([bot.screens, game.isPause]).toEqual([[], false]);
  });

  it.each(NEW_WEEKS)(
    'is refused for a floor that the new week %s while the player chose his team',
    async (_, beginWeek) => {
      const { bot } = await startDiver(10);
      await bot.tap('ViewChAbyss/btn_enter');
      await bot.waitFor('ViewSelectHero');
      beginWeek(bot);
      await bot.tap('ViewSelectHero/btn_enter');
      await bot.wait(3);
      expect([game.isMaze, count(LAMP)]).toEqual([false, 2]);
    },
  );

  it('costs nothing if the player leaves the team selection', async () => {
    const { bot } = await startDiver(2);
    await bot.tap('ViewChAbyss/btn_enter');
    await bot.followLesson();
    await bot.closeAll();
    expect([count(LAMP), game.isMaze, MainHeroManager.getTempAllProp(GD.Prop.Hp)]).toEqual([2, false, 0]);
  });
});

describe('the floors', () => {
  it('end with the table, and a missing rate counts as 2', async () => {
    const { bot } = await startDiver(33);
    expect([bot.read('ViewChAbyss/lb_level'), controls(bot)]).toEqual([['Floor 30'], ['left', 'sweep']]);

    const row = { ...DBManager.getChAbyssData(0)!, emyCoin0: [2, 2], bsCoin0: [7, 7] } as const;
    expect(rollSweepCoins({ ...row, emyCoin1: 200, bsCoin1: 300 }).map(({ count }) => count)).toEqual([67, 63]);
    stub(DbHelper, { getConstNumber: () => 0 });
    expect(rateWithoutTicket()).toBe(0.5);
  });

  it('are swept for a lamp each, once cleared', async () => {
    const { bot } = await startDiver(2, () => GRecord.setResItem(LAMP, 1, false));
    expect(controls(bot)).toEqual(['left']);
    await bot.tap('ViewChAbyss/btn_left');
    await bot.tap('ViewChAbyss/btn_sweep');
    await bot.waitFor('ViewGetRes');
    expect(bot.screens).toEqual(['ViewChAbyss', 'ViewChAbyssGacha', 'ViewGetRes']);
    while (bot.screens.length > 1) await bot.close();
    await bot.tap('ViewChAbyss/extra');
    expect([count(LAMP), GRecord.getChAbyssLv(), abilities()]).toEqual([0, 2, [PLAIN, PLAIN]]);
    expect(count(ECHO)).toBeGreaterThanOrEqual(35);
    expect([controls(bot), bot.sees('ViewChAbyss/lb_extra')]).toEqual([['left', 'right'], false]);
  });

  it('that were cleared before the first visit pay once', async () => {
    const { bot } = await startDiver(7, () => GRecord.setChAbyssAward(-2));
    await bot.close();
    await openDeep(bot);
    expect([count(PEARL), GRecord.getChAbyssAward()]).toEqual([firstPearls(7), -1]);
  });
});

describe('a new draw', () => {
  it('doubles its price until the screen is closed, and shows what it has stored', async () => {
    const { bot } = await startDiver(1, () => GRecord.setResItem(ECHO, 160, false));
    const openDraw = () => GViewTop.loadView('ViewChAbyssGacha', null, (view) => view.init(0));
    openDraw();
    for (const left of [140, 100, 20]) {
      await redraw(bot);
      expect(count(ECHO)).toBe(left);
      expect(bot.read('ViewChAbyss/totals')).toEqual(bot.read('ViewChAbyssGacha/totals'));
    }
    await bot.tap('ViewChAbyssGacha/btn_draw');
    expect([count(ECHO), bot.sees('ViewChAbyssGacha/btn_close')]).toEqual([20, true]);
    while (bot.screens.length > 1) await bot.close();
    openDraw();
    await redraw(bot);
    expect(count(ECHO)).toBe(0);
  });

  it('costs one ticket from the list, and asks before it replaces the rarest kind', async () => {
    const { bot } = await startDiver(2, () => {
      GRecord.setChAbility(1, RAREST);
      GRecord.setResItem(ECHO_TICKET, 3, false);
    });
    await bot.tap('ViewChAbyss/btn_detail');
    await bot.tap('ViewChAbyssAbility/floor1');
    await bot.tap('ViewChAbyssGacha/btn_draw');
    await bot.tap('ViewConfirm/btn_cancel');
    expect([count(ECHO_TICKET), abilities()]).toEqual([3, [PLAIN, RAREST]]);
    await redraw(bot);
    await redraw(bot);
    expect([count(ECHO_TICKET), GRecord.getChAbility(0)]).toEqual([1, PLAIN]);
  });

  it.each(NEW_WEEKS)('is refused for a floor that the new week %s', async (_, beginWeek) => {
    const { bot } = await startDiver(10, () => GRecord.setResItem(ECHO_TICKET, 1, false));
    await bot.tap('ViewChAbyss/btn_detail');
    await bot.tap('ViewChAbyssAbility/floor5');
    beginWeek(bot);
    await bot.tap('ViewChAbyssGacha/btn_draw');
    expect([count(ECHO_TICKET), abilities().length, bot.sees('ViewChAbyssGacha')]).toEqual([1, 5, false]);
  });
});

it('offline, sells the fixed goods for pearls and has an empty ranking', async () => {
  const { bot } = await startDiver(30, () => GRecord.setResItem(PEARL, 5000, false));
  const { id, price } = rowsOf('ChAbyssShop').find(({ week, max }) => week >= 0 && max === 1)!;
  await bot.tap('ViewChAbyss/btn_exchange');
  await bot.wait(1);
  await bot.tap(`ViewChAbyssShop/goods${id}/buy`);
  await bot.tap('ViewConfirm/btn_confirm');
  expect([count(PEARL), GRecord.getChAbyssBuy(id)]).toEqual([5000 - price, 1]);
  while (bot.screens.length > 1) await bot.close();

  GViewTop.loadView('ViewChAbyssRank');
  await bot.wait(1);
  expect([bot.sees('ViewChAbyssRank/empty'), bot.read('ViewChAbyssRank/own').join('')]).toEqual([
    true,
    'Not ranked yet',
  ]);
});

it('sells nothing of last week once a new one has begun', async () => {
  const { bot } = await startDiver(30, () => GRecord.setResItem(PEARL, 5000, false));
  const [old, fresh] = rowsOf('ChAbyssShop').filter(({ week, max }) => week >= 0 && max === 1);
  const firstWeek = GRecord.getChShopWeek();
  const listed = () => [GRecord.getChShopWeek() === firstWeek ? old.id : fresh.id];
  stub(ServerTool, { getAbyssShopData: (done) => done?.(JSON.stringify(listed())) });
  await bot.tap('ViewChAbyss/btn_exchange');
  await bot.wait(1);
  await bot.tap(`ViewChAbyssShop/goods${old.id}/buy`);
  bot.run.platform.time += 7 * 86_400_000;
  await bot.tap('ViewChAbyssAward/btn_get');
  await bot.wait(1);
  while (bot.sees('ViewGetRes')) await bot.close();
  const held = count(PEARL);
  await bot.tap('ViewConfirm/btn_confirm');
  expect([count(PEARL), GRecord.getChAbyssBuy(old.id)]).toEqual([held, 0]);
  const isOnShelf = ({ id }: { id: number }) => bot.sees(`ViewChAbyssShop/goods${id}`);
  expect([isOnShelf(old), isOnShelf(fresh)]).toEqual([false, true]);
});

it('offers the award of a week once, also when it waits over another midnight', async () => {
  const { bot } = await startDiver(5);
  bot.run.platform.time += WEEK;
  await bot.waitFor('ViewChAbyssAward');
  bot.run.platform.time += WEEK / 7;
  await bot.wait(2);
  expect(bot.screens).toEqual(['ViewChAbyss', 'ViewChAbyssAward']);
});

it('submits the own result from the ranking only if it beats the one on the server', async () => {
  const { bot } = await startPlayer(() => clearFloors(5));
  const cases = [
    { score: 4, seconds: 90, sent: [[5, -90]] },
    { score: 5, seconds: 59, sent: [[5, -59]] },
    { score: 5, seconds: 60, sent: [] },
    { score: 6, seconds: 10, sent: [] },
    { score: 5, seconds: 0, sent: [] },
    { score: 0, seconds: 0, sent: [] },
  ];
  for (const { score, seconds, sent } of cases) {
    const submitted: unknown[] = [];
    stub(GRecord, { getChAbyssTime: () => seconds });
    stub(ServerTool, {
      getUserRank: (done) => done?.({ uid: 7, nickname: '', avatar: '', info: '', rankScore: -1, score, score2: -60 }),
      submitScore: (floor, time) => void submitted.push([floor, time]),
    });
    GViewTop.loadView('ViewChAbyssRank');
    await bot.wait(0.2);
    expect(submitted, `floor ${score} on the server, ${seconds} s here`).toEqual(sent);
  }
});

describe('with a server', () => {
  async function win(bot: Bot, seconds = 30): Promise<void> {
    GameMap.mazeTime = seconds;
    game.curMap.win();
    await bot.waitFor('ViewMazeWin');
  }

  it('ranks three accounts by floor, then by time, and mails the rewards on Monday', async () => {
    const server = await startTestServer();
    const devices: ReadonlyMap<string, string>[] = [];
    let bot!: Bot;
    for (const [account, [floors, seconds]] of [
      [2, 75],
      [4, 130],
      [2, 40],
    ].entries()) {
      bot = await signIn(server, account + 1);
      clearFloors(floors);
      await openDeep(bot);
      await dive(bot);
      await win(bot, seconds);
      await surface(bot);
      devices.push(bot.run.platform.stored);
    }
    const results = (target: string) => bot.read(target).filter((text) => /^Floor|:/.test(text));
    const week = ['Floor 5', '02:10', 'Floor 3', '00:40', 'Floor 3', '01:15'];
    await bot.tap('ViewChAbyss/btn_rank');
    await bot.wait(1);
    expect([results('ViewChAbyssRank/list'), results('ViewChAbyssRank/own')]).toEqual([week, ['Floor 3', '00:40']]);

    server.time += WEEK;
    bot = await signIn(server, devices[1]);
    const mails = await new Promise<MailEntry[] | null>((done) => ServerTool.getMail((list) => done(list ?? [])));
    const prize = writeRewards(rowsOf('AbyssRankReward')[0].resIResArray);
    expect(mails?.filter(({ res }) => res === prize)).toHaveLength(1);
    GViewTop.loadView('ViewChAbyssRank');
    await bot.wait(1);
    expect(results('ViewChAbyssRank/list')).toEqual([]);
    await bot.tap('ViewChAbyssRank/tab1');
    expect(results('ViewChAbyssRank/list')).toEqual(week);
  });

  it('does not rank a result again when the week of the server begins before that of the player', async () => {
    const server = await startTestServer();
    onTestFinished(() => void vi.unstubAllEnvs());
    vi.stubEnv('TZ', 'UTC');
    let running = 0;
    // The game stands still while the server works.
    const fetch: typeof server.fetch = async (...request) => {
      running++;
      vi.stubEnv('TZ', 'Pacific/Kiritimati');
      const reply = await server.fetch(...request);
      if (--running === 0) vi.stubEnv('TZ', 'UTC');
      return reply;
    };
    const farAway = { ...server, fetch };
    let bot = await signIn(farAway, 1);
    await openDeep(bot);
    await dive(bot);
    await win(bot);
    for (const time of [Date.UTC(2026, 0, 11, 9, 59), Date.UTC(2026, 0, 11, 10), Date.UTC(2026, 0, 12, 12)]) {
      server.time = time;
      bot = await signIn(farAway, bot.run.platform.stored);
      GViewTop.loadView('ViewChAbyssRank');
      await bot.wait(1);
      const ranked = await server.db.all("SELECT period FROM scores WHERE board = 'abyss'");
      expect(ranked, new Date(time).toISOString()).toHaveLength(1);
    }
  });

  it('takes one lamp however often the upload fails, and pays once if the game is closed at the result', async () => {
    const server = await startTestServer();
    let bot = await signIn(server, 1);
    const state = () => [count(LAMP), GRecord.getChAbyssLv(), count(PEARL), abilities()];
    await openDeep(bot);
    await bot.tap('ViewChAbyss/btn_enter');
    await bot.followLesson();
    server.fail('*', 'down');
    await bot.tap('ViewSelectHero/btn_enter');
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewConfirm');
    expect(game.isMaze).toBe(false);
    server.recover();
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.until(() => game.isMaze);

    bot = await signIn(server, bot.run.platform.stored);
    expect(state()).toEqual([1, 0, 0, []]);
    await openDeep(bot);
    await dive(bot);
    await win(bot);

    bot = await signIn(server, bot.run.platform.stored);
    await openDeep(bot);
    expect(state()).toEqual([0, 1, firstPearls(1), [0]]);
  });

  it('falls back when Monday comes during a run, draws nothing and pays the kept floors once', async () => {
    const server = await startTestServer();
    let bot = await signIn(server, 1);
    clearFloors(10);
    await openDeep(bot);
    await dive(bot);
    for (const hero of heroMgr.heros) hero.invincibleCD = 100;
    server.time += WEEK;
    ServerTool.syncTime();
    await bot.until(() => GRecord.getChAbyssLv() === 5);
    await win(bot);
    await surface(bot);
    await settleIn(bot);
    expect(bot.read('ViewChAbyss/lb_level')).toEqual(['Floor 6']);
    const settled = [5, Array(5).fill(PLAIN), firstPearls(5), 2];
    expect([GRecord.getChAbyssLv(), abilities(), count(PEARL), count(LAMP)]).toEqual(settled);

    bot = await signIn(server, bot.run.platform.stored);
    await openDeep(bot);
    expect([GRecord.getChAbyssLv(), abilities(), count(PEARL), count(LAMP)]).toEqual(settled);
  });
});
