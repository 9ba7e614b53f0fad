import { describe, expect, it } from 'vitest';
import { challengeNewsTag } from '../../../content/scripts/teach/unlocks.ts';
import { BOSS_AWARDS } from '../../../content/server.ts';
import { startTestServer } from '../../../server/testServer.ts';
import { writeRewards } from '../../../server/wire.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { stub } from '../../../src/base/testStubs.ts';
import type { ResInfo } from '../../../src/base/utils/rewardLists.ts';
import { DropManager } from '../../../src/battle/drops/DropManager.ts';
import { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { AssetType, assets, engine } from '../../../src/engine/index.ts';
import { teamIn } from '../../../src/modes/dailyBoss/ViewChBossRankInfo.ts';
import { CptChallengeItem } from '../../../src/modes/hall/CptChallengeItem.ts';
import { entryFloor, floorsAround } from '../../../src/modes/towers/floors.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { FirstScene } from '../../../src/online/FirstScene.ts';
import { sampleBossDay } from '../../../src/online/server/offlineSamples.ts';
import type { MailEntry } from '../../../src/online/server/protocol.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { MainHeroManager } from '../../../src/record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { ViewUnlockFunc } from '../../../src/screens/unlock/ViewUnlockFunc.ts';
import { VeskScript } from '../../../src/scripts/VeskScript.ts';
import type { Fight } from '../../../tools/fight.ts';
import type { Bot } from '../bot/Bot.ts';
import { giveUp, openMode, startChallenge, sweep } from '../bot/challenges.ts';
import { use } from '../bot/objects.ts';
import { findShown } from '../bot/sight.ts';
import { arrive, leaveResult } from '../bot/travel.ts';
import { killFoes, killTeam } from '../director/testKit.ts';
import { watchToasts } from '../player/testKit.ts';
import { signIn, startPlayer } from './testKit.ts';

const { Abyss, Boss, Coin, Guard, Null, Story, Tower } = GD.ChallengeType;
const { ChBossExchangeCoin, ChBossTicket, ChCoinTicket, ChGuardTicket } = GD.ItemId;
const DAY = 86_400_000;
const BENEFITS_TAG = 31;

const count = (item: number) => GRecord.getResItemCount(item);

function setCount(item: number, wanted: number): void {
  GRecord.reduceResItem(item, count(item), false);
  GRecord.addResItem(item, wanted, { save: false, toast: false });
}

async function inHall(level: number, prepare = () => {}) {
  const player = await startPlayer(() => {
    GRecord.setUserLv(level, false);
    prepare();
  });
  GViewTop.loadView('ViewChallenge');
  await player.bot.followLesson();
  return player;
}

async function enter(bot: Bot, mode: GD.ChallengeType, screen: string): Promise<void> {
  if (!bot.sees('ViewChallenge')) GViewTop.loadView('ViewChallenge');
  await openMode(bot, mode);
  await startChallenge(bot, screen);
}

async function win({ bot, fight }: { bot: Bot; fight: Fight }): Promise<void> {
  while (!game.curMap.isOver) {
    killFoes(fight);
    if (bot.sees('ViewMazeHero')) await bot.tap('ViewMazeHero/btn_pick');
    else await bot.wait(0.5);
  }
  while (bot.sees('ViewMazeHero')) await bot.tap('ViewMazeHero/btn_pick');
}

describe('the hall', () => {
  const cards = () => findShown('ViewChallenge/cards')[0].children.map(({ name }) => Number(name.at(-1)));

  it('locks modes above the level, and asks a visitor who can bind an account to do so before a ranked one', async () => {
    const { bot } = await inHall(14);
    expect(cards()).toEqual([Tower, Coin, Boss, Guard, Abyss]);
    expect(cards().filter((mode) => bot.sees(`challenge${mode}/btn_start`))).toEqual([Tower]);
    await bot.close();

    GRecord.setUserLv(25, false);
    stub(FirstScene, { isVisitor: true });
    for (const [platform, screen] of [
      [CD.PlatformType.Bramor, 'ViewChBoss'],
      [CD.PlatformType.TapTap, 'ViewConfirm'],
    ] as const) {
      stub(ChannelConfig, { platform });
      GViewTop.loadView('ViewChallenge');
      await openMode(bot, Boss);
      await bot.wait(0.3);
      expect(bot.screens).toEqual([screen]);
      await bot.closeAll();
    }
  });

  it('starts the story from its card, and drops the card only once it is won', async () => {
    const player = await inHall(15);
    const { bot } = player;
    for (const end of [killTeam, giveUp]) {
      await openMode(bot, Story);
      await arrive(bot, () => game.isMaze);
      await end(bot);
      await leaveResult(bot, 'ViewMazeLose');
      GViewTop.loadView('ViewChallenge');
      await bot.waitFor('ViewChallenge');
      expect([cards()[0], GRecord.getHeroLv(830)]).toEqual([Story, 0]);
    }
    await openMode(bot, Story);
    await arrive(bot, () => game.isMaze);
    await win(player);
    await leaveResult(bot, 'ViewMazeWin');
    expect(GRecord.getHeroLv(830)).toBeGreaterThan(0);
    GViewTop.loadView('ViewChallenge');
    await bot.waitFor('ViewChallenge');
    expect(cards()).not.toContain(Story);
  });
});

it.each([
  { level: 14, mode: Tower, name: 'Towers' },
  { level: 35, mode: Abyss, name: 'The Deep' },
])('the town announces "$name" at level $level with its picture, on a card that cannot be pressed', async (news) => {
  const { bot } = await startPlayer(() => {
    GRecord.setUserLv(news.level, false);
    GRecord.unlockFunc(GD.FuncId.HeroList, false, false);
    GRecord.setIaOpen(ObjectId.ChallengeHall, 1);
    VeskScript.setEventTag(challengeNewsTag(news.mode), 0);
  });
  await bot.waitFor(`ViewUnlockFunc/challenge${news.mode}`);
  await bot.wait(0.5);
  const [card] = findShown(`ViewUnlockFunc/challenge${news.mode}`);
  const screen = engine.scene.getComponentInChildren(ViewUnlockFunc)!;
  const picture = AD.Path.Interact + DBManager.getChallengeData(news.mode)!.icon;
  const frame = await assets.bundle('game')!.load(picture, AssetType.Frame);
  expect(card.getComponent(CptChallengeItem)!.icon.frame).toBe(frame);
  expect(screen.icon.frame).toBe(frame);
  expect([screen.nameLabel.text, bot.sees('ViewUnlockFunc/btn_start')]).toEqual([news.name, false]);
  await bot.closeAll();
  expect([bot.screens, bot.canSteer]).toEqual([[], true]);
});

it.each([
  ['a mode before the hall is built', challengeNewsTag(Tower), () => {}],
  ['benefits whose button is hidden', BENEFITS_TAG, () => stub(ChannelConfig, { hidePayInfo: true })],
])('the town does not announce %s', async (_, tag, prepare) => {
  const { bot } = await startPlayer(() => {
    GRecord.setUserLv(14, false);
    for (const func of [GD.FuncId.HeroList, GD.FuncId.Benifit]) GRecord.unlockFunc(func, false, false);
    VeskScript.setEventTag(tag, 0);
    prepare();
  });
  await bot.wait(2);
  expect(bot.screens).toEqual([]);
});

describe.each([
  { screen: 'ViewChCoin', mode: Coin, ticket: ChCoinTicket, cleared: GRecord.getChCoinLv },
  { screen: 'ViewChGuard', mode: Guard, ticket: ChGuardTicket, cleared: GRecord.getChGuardLv },
] as const)('$screen', ({ screen, mode, ticket, cleared }) => {
  const controls = (bot: Bot) => ['left', 'right', 'sweep'].filter((name) => bot.sees(`${screen}/btn_${name}`));

  it('takes a ticket for a win and for a sweep, but none for a defeat or for giving up', async () => {
    const player = await inHall(40, () => setCount(ticket, 2));
    const { bot } = player;
    for (const end of [killTeam, giveUp]) {
      await enter(bot, mode, screen);
      await end(bot);
      await leaveResult(bot, 'ViewMazeLose');
    }
    expect([count(ticket), cleared()]).toEqual([2, 0]);

    await enter(bot, mode, screen);
    expect(bot.sees('guard_hp')).toBe(mode === Guard);
    if (mode === Guard) game.curMap.win();
    else await win(player);
    await leaveResult(bot, 'ViewMazeWin');
    expect([count(ticket), cleared()]).toEqual([1, 1]);
    await bot.closeAll();

    GViewTop.loadView('ViewChallenge');
    await openMode(bot, mode);
    expect(controls(bot)).toEqual(['left']);
    await bot.tap(`${screen}/btn_left`);
    expect(controls(bot)).toEqual(['right', 'sweep']);
    await sweep(bot, screen);
    expect([count(ticket), cleared(), game.curChallenge, game.isPause]).toEqual([0, 1, Null, false]);
    expect(bot.read(`${screen}/lb_tickets`)).toEqual(['0/2']);

    for (const button of ['btn_sweep', 'btn_start']) await bot.tap(`${screen}/${button}`);
    expect(bot.screens).toEqual([screen]);
    await bot.tap(`${screen}/btn_close`);
    await openMode(bot, mode);
    expect(bot.screens).toEqual(['ViewChallenge']);
  });
});

it('the hall opens from its building, and the town goes on when it is closed', async () => {
  const hall = ObjectId.ChallengeHall;
  const { bot } = await startPlayer(() => {
    GRecord.setUserLv(20, false);
    GRecord.setMainTask(DBManager.getInteractData(hall)?.taskId ?? 0, 0);
    GRecord.setIaOpen(hall, 1);
  });
  await use(bot, hall);
  await bot.waitFor('ViewChallenge');
  await bot.followLesson();
  await bot.closeAll();
  expect([bot.screens, game.isPause]).toEqual([[], false]);
});

it('the vault opens on its last room once all are cleared, and a sweep pays that room', async () => {
  const { bot } = await inHall(40, () => {
    for (let room = 0; room < 20; room++) GRecord.addChCoinLv();
  });
  await openMode(bot, Coin);
  const coins = count(GD.ItemId.Coin);
  await sweep(bot, 'ViewChCoin');
  expect(count(GD.ItemId.Coin) - coins).toBe(DBManager.getChCoinData(19)?.awards[0].count);
  expect(bot.sees('ViewChCoin/btn_right')).toBe(false);
});

it('each level of the Night Watch pays as many pieces as it shows', async () => {
  await startPlayer();
  const total = (rewards: readonly ResInfo[]) => rewards.reduce((sum, reward) => sum + reward.count, 0);
  const levels = rowsOf('ChGuardData');
  expect(levels.map(({ drop }) => total(DropManager.genDrop(drop)))).toEqual(levels.map(({ awards }) => total(awards)));
});

describe('the towers', () => {
  it('show four floors around the next one', async () => {
    await startPlayer();
    const shown = [0, 1, 2, 38, 40].map((cleared) => {
      while (GRecord.getChTowerLv(1) < cleared) GRecord.addChTowerLv(1);
      return floorsAround(DBManager.getChTowerData(entryFloor(1))!).map(({ id }) => id);
    });
    expect(shown).toEqual([
      [103, 102, 101, 100],
      [103, 102, 101, 100],
      [104, 103, 102, 101],
      [139, 138, 137, 136],
      [139, 138, 137, 136],
    ]);
  });

  it('offer only the first tower below level 30, where a lost floor stays the next', async () => {
    const { bot } = await inHall(29);
    for (const end of [killTeam, giveUp]) {
      await enter(bot, Tower, 'ViewChTower');
      await end(bot);
      await leaveResult(bot, 'ViewMazeLose');
    }
    GViewTop.loadView('ViewChallenge');
    await openMode(bot, Tower);
    await bot.waitFor('ViewChTower/floor1/btn_start');
    await bot.tap('ViewChTower/btn_close');
    expect(bot.screens).toEqual(['ViewChallenge']);
  });

  it('open on their weekdays, and a camp tower is climbed by the team of that camp', async () => {
    const player = await inHall(30, () => {
      GRecord.unlockFunc(GD.FuncId.SelectHero, false);
      GRecord.selectHero(1, 10, 0, false, false);
    });
    const { bot } = player;
    expect(new Date(ServerTool.timestamp).getDay()).toBe(1);
    await openMode(bot, Tower);
    await bot.tap('ViewChTowerType/tower2');
    expect(bot.screens).toEqual(['ViewChTowerType']);
    await bot.tap('ViewChTowerType/tower1');
    await startChallenge(bot, 'ViewChTower');
    expect(heroMgr.heros.map(({ id }) => id)).toEqual([10]);
    await win(player);
    await leaveResult(bot, 'ViewMazeWin');
    expect([0, 1].map(GRecord.getChTowerLv)).toEqual([0, 1]);
    expect([MainHeroManager.curTeam, heroMgr.heros.length]).toEqual([0, 2]);
    expect(bot.read('BtnSelectHero/lb_count')).toEqual(['2/4']);
  });
});

describe('the boss of the day', () => {
  it('spends a horn only when asked to, and pays tokens only for a horn', async () => {
    const { bot, fight } = await inHall(25, () => setCount(ChBossTicket, 1));
    await openMode(bot, Boss);
    await bot.tap('ViewChBoss/extra');
    await startChallenge(bot, 'ViewChBoss');
    await giveUp(bot);
    await leaveResult(bot, 'ViewMazeWin');
    expect([count(ChBossTicket), count(ChBossExchangeCoin)]).toEqual([1, 0]);

    await enter(bot, Boss, 'ViewChBoss');
    expect([count(ChBossTicket), game.run?.curChEx]).toEqual([0, true]);
    await bot.walkTo(fight.foes[0].node, { near: 220 });
    await bot.until(() => Enemy.bossDmg > 0 && bot.sees('boss_reward'));
    killTeam();
    await leaveResult(bot, 'ViewMazeWin');
    expect(GRecord.getBossChDmgMax()).toBeGreaterThan(0);
    expect(count(ChBossExchangeCoin)).toBeGreaterThan(0);

    await enter(bot, Boss, 'ViewChBoss');
    expect(game.run?.curChEx).toBe(false);
  });

  it('costs no horn when the arena does not download', async () => {
    const { bot } = await inHall(25, () => setCount(ChBossTicket, 1));
    await openMode(bot, Boss);
    const bundle = assets.bundle('game')!;
    const load = bundle.load.bind(bundle);
    stub(bundle, {
      load: (path, type) => (path.includes('/map/') ? Promise.reject(new Error('offline')) : load(path, type)),
    });
    const toasts = watchToasts();
    await bot.tap('ViewChBoss/btn_start');
    await bot.followLesson();
    await bot.tap('ViewSelectHero/btn_enter');
    await bot.until(() => !game.isPause);
    expect([toasts, game.run, count(ChBossTicket)]).toEqual([['toast_request_fail'], null, 1]);
  });

  it('refuses a run once the day is over, and opens only when the server answers', async () => {
    const { bot } = await inHall(25);
    const endTime = ServerTool.timestamp;
    stub(ServerTool, { getChallengeInfo: (done) => done?.({ day: 9, startTime: 0, endTime, awards: [] }) });
    await openMode(bot, Boss);
    await bot.tap('ViewChBoss/btn_start');
    expect([bot.screens, bot.read('ViewChBoss/lb_title'), bot.read('lb_time')]).toEqual([
      ['ViewChBoss'],
      ['The Cold Spoon'],
      ['0h 0m'],
    ]);
    stub(ServerTool, { getChallengeInfo: (done) => done?.(null) });
    GConfig.emitEvent(GD.OnMessage.DayChange);
    await bot.tap('ViewChBoss/btn_close');
    const toasts = watchToasts();
    await openMode(bot, Boss);
    expect([bot.screens, bot.canSteer, toasts]).toEqual([[], true, ['toast_request_fail']]);
  });

  it.each([0, 9])('gives way to the next one at midnight of a server %i hours ahead', async (hours) => {
    const { bot, fight } = await inHall(25);
    const { platform } = fight.run;
    const ahead = hours * 3_600_000;
    stub(ServerTool, {
      getChallengeInfo(done) {
        const day = sampleBossDay(ServerTool.timestamp + ahead);
        done?.({ ...day, startTime: day.startTime - ahead, endTime: day.endTime - ahead });
      },
    });
    platform.time = new Date(platform.time).setHours(23, 58, 30, 0) - ahead;
    await openMode(bot, Boss);
    const shown = () => [bot.read('ViewChBoss/lb_title')[0], bot.read('ViewChBoss/lb_time')[0]];
    const [first, timeLeft] = shown();
    expect(timeLeft).toBe('0h 1m');
    platform.time += 120_000;
    await bot.wait(2);
    expect(shown()).toEqual([expect.not.stringMatching(first), '23h 59m']);
    await bot.tap('ViewChBoss/btn_start');
    expect(bot.sees('ViewSelectHero/btn_enter')).toBe(true);
  });

  it('takes nothing on trust from other players', async () => {
    const { bot } = await startPlayer();
    const teams = ['{"heros":[10,7777,"20",null,20]}', '{"heros":5}', 'null', '{', ''];
    expect(teams.map((info) => teamIn(info).map(({ id }) => id))).toEqual([[10, 20], [], [], [], []]);

    const loaded: unknown[] = [];
    const entries = ['https://a.test/1.png', 'data:image/png;base64,AA', 'null'].map((avatar, uid) => {
      return { uid, avatar, nickname: uid ? '' : '<b>Al</b>', rankScore: [4, 0, -1][uid], score: 1000, info: '' };
    });
    stub(Channel.instance, { loadRemoteSprite: (_sprite, address) => void loaded.push(address) });
    stub(ServerTool, { getChallengeRank: (done) => done?.(entries), getUserChallengeRank: (done) => done?.(null) });
    GViewTop.loadView('ViewRank', null, (view) => view.init(GD.RankType.Boss));
    await bot.wait(0.5);
    expect(bot.read('ViewChBossRank/list').join(' ')).toBe('4 <b>Al</b> 1,000 0 1 1,000 100+ 2 1,000');
    expect(loaded).toEqual(['https://a.test/1.png']);
  });
});

describe('with a server', () => {
  it('ranks three accounts by their best damage, and mails the rewards on the next day', async () => {
    const server = await startTestServer();
    const devices: ReadonlyMap<string, string>[] = [];
    let bot!: Bot;
    for (const [account, damage] of [50_000, 90_000, 70_000].entries()) {
      bot = await signIn(server, account + 1);
      await enter(bot, Boss, 'ViewChBoss');
      await bot.tap('btn_pause');
      Enemy.bossDmg = damage;
      await bot.tap('ViewConfirm/btn_confirm');
      await leaveResult(bot, 'ViewMazeWin');
      devices.push(bot.run.platform.stored);
    }
    GViewTop.loadView('ViewChBoss');
    await bot.tap('ViewChBoss/btn_rank');
    await bot.wait(1);
    expect(bot.read('ViewChBossRank/list').filter((text) => text.includes(','))).toEqual([
      '90,000',
      '70,000',
      '50,000',
    ]);
    expect(bot.read('ViewChBossRank/own').at(-1)).toBe('70,000');
    await bot.tap('ViewChBossRank/list/CptChBossRank');
    expect(findShown('ViewChBossRankInfo/CptHeroBoxRank')).toHaveLength(1);

    server.time += DAY;
    bot = await signIn(server, devices[1]);
    const mails = await new Promise<MailEntry[]>((done) => ServerTool.getMail((list) => done(list ?? [])));
    expect(mails.filter(({ res }) => res === writeRewards(BOSS_AWARDS[0].rewards))).toHaveLength(1);
    GViewTop.loadView('ViewChBoss');
    await bot.waitFor('ViewChBoss/lb_best');
    expect(bot.read('ViewChBoss/lb_best')).toEqual(['Best today: 0']);
  });

  it('pays a boss run that midnight interrupts, but ranks it for neither day, and starts none after it', async () => {
    const server = await startTestServer();
    server.time = new Date(2026, 0, 6, 23, 58).getTime();
    const passMidnight = (bot: Bot) => {
      server.time += DAY;
      ServerTool.syncTime();
      return bot.wait(1.5);
    };
    const bot = await signIn(server, 1);
    await enter(bot, Boss, 'ViewChBoss');
    for (const hero of heroMgr.heros) hero.invincibleCD = 100;
    await passMidnight(bot);
    Enemy.bossDmg = 50_000;
    await giveUp(bot);
    await leaveResult(bot, 'ViewMazeWin');
    expect(count(ChBossExchangeCoin)).toBeGreaterThan(0);
    expect(server.requests.map(({ path }) => path)).not.toContain('challenge/submit2');

    GViewTop.loadView('ViewChBoss');
    await bot.waitFor('ViewChBoss/lb_best');
    expect(bot.read('ViewChBoss/lb_best')).toEqual(['Best today: 0']);
    await bot.tap('ViewChBoss/btn_start');
    await bot.waitFor('ViewSelectHero/btn_enter');
    await passMidnight(bot);
    await bot.tap('ViewSelectHero/btn_enter');
    await bot.wait(3);
    expect([game.run, count(ChBossTicket)]).toEqual([null, 2]);
  });
});
