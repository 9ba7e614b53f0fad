import { describe, expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { Run } from '../../../src/battle/director/Run.ts';
import { DropManager } from '../../../src/battle/drops/DropManager.ts';
import { addStatistics } from '../../../src/battle/drops/statistics.ts';
import { Enemy } from '../../../src/battle/enemies/Enemy.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { Toggle } from '../../../src/engine/index.ts';
import { mazeDifficulty } from '../../../src/modes/maze/mapItems.ts';
import { settleVictory } from '../../../src/modes/settlement/settle.ts';
import { ServerTool } from '../../../src/online/server/ServerTool.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { livingFoes } from '../bot/objects.ts';
import { isInView } from '../bot/sight.ts';
import { arrive, closeReveals, enterBurrow, leaveResult } from '../bot/travel.ts';
import { failDownloads, killFoes, killTeam, loseConnection } from '../director/testKit.ts';
import { DAY, HOUR, shiftClock } from '../town/testKit.ts';
import { holdAds, startPlayer } from './testKit.ts';

const { ChallengeType, ItemId, ResType } = GD;
const COIN_BURROW = 10;

const count = (item: number) => GRecord.getResItemCount(item);
const giveMaps = (maps: number) => GRecord.addResMap(COIN_BURROW, maps, { save: false, toast: false });

async function startInBurrow() {
  const player = await startPlayer(() => giveMaps(2));
  GViewTop.loadView('ViewMaze');
  await enterBurrow(player.bot);
  await player.bot.tap('ViewSupportHero/btn_close');
  return player;
}

async function enterMode(bot: Bot, curChallenge: GD.ChallengeType, curChId: number, mazeId: number) {
  game.enterMazeMap(mazeId, { curChallenge, curChId });
  await arrive(bot, () => game.isMaze);
}

it.each([
  [3300, 3000, 0],
  [3299, 3000, 1],
  [3000, 3000, 1],
  [2700, 3000, 2],
  [2699, 3000, 3],
])('a power of %i against %i is difficulty %i', (power, recommended, difficulty) => {
  expect(mazeDifficulty(power, recommended)).toBe(difficulty);
});

describe('a burrow', () => {
  it('costs one map, is won stage by stage, and pays its bonus once, whenever the ads answer', async () => {
    const { bot, fight } = await startInBurrow();
    expect([GRecord.getResMapCount(COIN_BURROW), game.isPause]).toEqual([1, false]);
    addStatistics(ResType.Item, ItemId.Coin, 7);
    await bot.until(() => {
      killFoes(fight);
      return game.curMap.isWin;
    }, 30);
    const ads = holdAds();
    await bot.tap('ViewMazeWin/btn_bonus');
    await bot.tap('ViewMazeWin/btn_bonus');
    const coins = count(ItemId.Coin);
    const collected = DropManager.getDrops().find(({ type, id }) => type === ResType.Item && id === ItemId.Coin)!.count;
    for (const watch of ads) watch();
    await arrive(bot, () => !game.isMaze);
    await closeReveals(bot);
    expect(count(ItemId.Coin) - coins).toBe(Math.ceil(collected / 2));
    expect([ads.length, bot.sees('ViewMazeWin'), game.isPause]).toEqual([1, false, false]);
  });

  it('can be left without its bonus as soon as that costs an ad again', async () => {
    const { bot } = await startInBurrow();
    GRecord.addResTime(0, 0.01);
    addStatistics(ResType.Item, ItemId.Coin, 7);
    game.curMap.win();
    await bot.waitFor('ViewMazeWin/btn_bonus');
    const wasFree = !bot.sees('ViewMazeWin/btn_back');
    shiftClock(HOUR);
    await bot.waitFor('ViewMazeWin/btn_back');
    await leaveResult(bot, 'ViewMazeWin');
    expect([wasFree, game.isMaze]).toEqual([true, false]);
  });

  it.each<[string, (bot: Bot) => unknown]>([
    ['the team falls', killTeam],
    ['time runs out', () => Object.assign(game.curMap, { mapCD: 0.1 })],
    ['the player gives up', (bot) => bot.tap('btn_pause').then(() => bot.tap('ViewConfirm/btn_confirm'))],
  ])('is lost when %s, and counts as one run', async (_, end) => {
    const { bot } = await startInBurrow();
    const counted: unknown[] = [];
    stub(GRecord, { countTask: (kind, ...rest) => void (kind === GD.TaskId.CompleteRank && counted.push(rest)) });
    await end(bot);
    await leaveResult(bot, 'ViewMazeLose');
    expect([counted, GRecord.getResMapCount(COIN_BURROW), game.isTown, game.isPause]).toEqual([
      [[1, 0]],
      1,
      true,
      false,
    ]);
  });

  it('is played to its end without a connection, for one map', async () => {
    const { bot, fight } = await startInBurrow();
    loseConnection();
    killFoes(fight);
    await arrive(bot, () => game.mazeMap?.mazeIdx === 1);
    killFoes(fight);
    await leaveResult(bot, 'ViewMazeWin');
    expect(GRecord.getResMapCount(COIN_BURROW)).toBe(1);
  });

  it('gives no map back and ends the auto-fight when a later stage is broken', async () => {
    const { bot, fight } = await startInBurrow();
    heroMgr.autoMove = true;
    GRecord.campMazeChange(60);
    failDownloads();
    killFoes(fight);
    await arrive(bot, () => !game.isMaze);
    expect([GRecord.getResMapCount(COIN_BURROW), heroMgr.autoMove]).toEqual([1, false]);
  });

  it('offers ad-free time only while none is running, and continuous runs only during it', async () => {
    const { bot } = await startPlayer();
    GViewTop.loadView('ViewMaze');
    await bot.tap('ViewMaze/btn_ad_free');
    await bot.tap('ViewAdfreePop/btn_try');
    await bot.waitFor('ViewGetRes');
    while (bot.screens.length > 1) await bot.close();
    expect(bot.sees('ViewMaze/btn_ad_free')).toBe(false);
    await bot.tap('ViewMaze/continuous');
    const continuous = (await bot.waitFor('ViewMaze/continuous')).getComponent(Toggle);
    expect(continuous?.isChecked).toBe(true);
    shiftClock(HOUR);
    await bot.waitFor('ViewMaze/btn_ad_free');
    expect(continuous?.isChecked).toBe(false);
  });

  it('runs again by itself until the maps are used up, with the bonus of each run', async () => {
    const { bot } = await startPlayer(() => {
      giveMaps(2);
      GRecord.addResTime(0, 1, { save: false, toast: false });
    });
    GViewTop.loadView('ViewMaze');
    await bot.tap('ViewMaze/continuous');
    await enterBurrow(bot);
    const first = game.curMap;
    addStatistics(ResType.Item, ItemId.Coin, 7);
    first.win();
    await bot.waitFor('ViewMazeWin/continuous');
    const coins = count(ItemId.Coin);
    expect(bot.read('lb_countdown')).toEqual(['Next run in 3 s']);
    await arrive(bot, () => game.curMap !== first);
    expect([count(ItemId.Coin) - coins, GRecord.getResMapCount(COIN_BURROW), heroMgr.autoMove]).toEqual([4, 0, true]);
    game.curMap.win();
    await bot.waitFor('ViewMazeWin/continuous');
    await bot.until(() => !bot.sees('ViewMazeWin/continuous'));
    expect([bot.screens, GRecord.getResMapCount(COIN_BURROW)]).toEqual([['ViewMazeWin'], 0]);
  });

  it('goes on by itself only while its result is on top, and welcomes heroes when the team is back', async () => {
    const { bot } = await startInBurrow();
    GRecord.unlockHero(40);
    game.run!.continuousMaze = COIN_BURROW;
    game.curMap.win();
    await bot.waitFor('ViewMazeWin/continuous');
    GViewTop.loadView('ViewStatistics');
    await bot.wait(6);
    expect(bot.screens).toEqual(['ViewMazeWin', 'ViewStatistics']);
    await bot.close();
    await bot.close();
    await arrive(bot, () => !game.isMaze);
    await bot.waitFor('ViewGetNewHero');
  });

  it('ends a chain of runs when the victory is left', async () => {
    const { bot } = await startInBurrow();
    game.run!.continuousMaze = COIN_BURROW;
    game.curMap.win();
    await leaveResult(bot, 'ViewMazeWin');
    expect([game.run, GRecord.getResMapCount(COIN_BURROW)]).toEqual([null, 1]);
  });

  it('is taught by a lesson that ends inside it', async () => {
    const { bot } = await startPlayer(() => giveMaps(1));
    GViewTop.instance?.addTeachScript();
    GViewTop.loadView('ViewMaze');
    await bot.waitFor('ViewDialog');
    for (let steps = 0; steps < 3 && !game.isMaze; steps++) await bot.followLesson();
    await bot.waitFor('ViewSupportHero');
    expect(bot.sees('ViewTouchArea')).toBe(false);
  });

  it('lends a hero without an ad in the tutorial, and ends with the story', async () => {
    const { bot } = await startPlayer();
    stub(GRecord, { funcIsUnlock: () => false });
    await enterMode(bot, ChallengeType.Null, 0, 100);
    await bot.tap('ViewSupportHero/btn_join');
    expect([heroMgr.allHeros.length, game.isPause]).toEqual([3, false]);
    game.curMap.lose();
    await bot.waitFor('ViewMazeLose/btn_back');
    expect([bot.sees('ViewMazeLose/story'), bot.sees('ViewMazeLose/panel')]).toEqual([true, false]);
  });
});

describe('a challenge', () => {
  it.each([
    ['coin', ChallengeType.Coin, ItemId.ChCoinTicket, GRecord.getChCoinLv],
    ['guard', ChallengeType.Guard, ItemId.ChGuardTicket, GRecord.getChGuardLv],
  ])('of %s takes a ticket for each victory, pays none without, and climbs once', async (_, mode, ticket, level) => {
    const { bot } = await startPlayer(() => GRecord.setResItem(ticket, 2, false));
    for (const [left, pays] of [
      [1, true],
      [0, true],
      [0, false],
    ]) {
      const payment = { type: ResType.Item, id: ticket, isForVictory: true };
      const sweep = new Run(0, { curChallenge: mode, ticket: payment, isSweep: true });
      GViewTop.loadView('ViewMazeWin', null, (view) => view.initViewMazeWin(0, sweep));
      await bot.waitFor('ViewMazeWin/btn_back');
      await closeReveals(bot);
      expect([count(ticket), level(), bot.sees('ViewMazeWin/CptResBox')]).toEqual([left, 1, pays]);
      await bot.tap('ViewMazeWin/btn_back');
      expect(game.isPause).toBe(false);
    }
  });

  it('of the tower pays its floor and goes on to the next', async () => {
    const { bot } = await startPlayer();
    const [first, second] = [0, 1].map((id) => DBManager.getChTowerData(id)!);
    await enterMode(bot, ChallengeType.Tower, 0, first.mazeId);
    game.curMap.win();
    await bot.tap('ViewMazeWin/btn_next');
    await arrive(bot, () => game.curMap.mazeId === second.mazeId);
    const [{ id, count: award }] = first.awards;
    expect([count(id), GRecord.getChTowerLv(0), game.run?.curChId, game.curChallenge]).toEqual([
      award,
      1,
      1,
      ChallengeType.Tower,
    ]);
  });

  it('of a tower leads home when the tower has closed at midnight', async () => {
    const { bot } = await startPlayer();
    const { id, type, mazeId } = DBManager.getChTowerData(100)!;
    game.enterMazeMap(mazeId, { curChallenge: ChallengeType.Tower, curChTower: type, curChId: id });
    await arrive(bot, () => game.isMaze);
    game.curMap.win();
    await bot.waitFor('ViewMazeWin/btn_next');
    shiftClock(DAY);
    await bot.tap('ViewMazeWin/btn_next');
    await arrive(bot, () => game.run === null || game.run.curChId > id);
    expect([game.isMaze, GRecord.getChTowerLv(type)]).toEqual([false, 1]);
  });

  it.each([
    { floor: 2, seconds: 0.2, level: 3, scores: [[3, -1]] },
    { floor: 1, seconds: 20, level: 2, scores: [[2, -20]] },
    { floor: 1, seconds: 40, level: 2, scores: [] },
    { floor: 0, seconds: 5, level: 2, scores: [] },
    // A new week has set the player back during the run.
    { floor: 4, seconds: 5, level: 2, scores: [] },
  ])('of the abyss settles floor $floor in $seconds s', async ({ floor, seconds, level, scores }) => {
    const { bot } = await startPlayer(() => {
      GRecord.addChAbyssLv();
      GRecord.addChAbyssLv();
      GRecord.updateChAbyssTime(30);
    });
    const submitted: unknown[] = [];
    stub(ServerTool, { submitScore: (cleared, time) => void submitted.push([cleared, time]) });
    await enterMode(bot, ChallengeType.Abyss, floor, DBManager.getChAbyssData(floor)!.mazeId[0]);
    const before = count(ItemId.AbExchangeCoin);
    const first = floor === 2 ? DBManager.getChAbyssData(floor)!.first : [];
    addStatistics(ResType.Item, ItemId.AbExchangeCoin, 12.7);
    GameMap.mazeTime = seconds;
    game.curMap.win();
    await bot.waitFor('ViewMazeWin/btn_back');
    const firstCoins = first.find(({ id }) => id === ItemId.AbExchangeCoin)?.count ?? 0;
    expect([count(ItemId.AbExchangeCoin) - before, GRecord.getChAbyssLv(), submitted]).toEqual([
      12 + firstCoins,
      level,
      scores,
    ]);

    const next: string[] = [];
    stub(GViewTop, { loadView: (name) => void next.push(name) });
    await bot.tap('ViewMazeWin/btn_back');
    expect(next[0]).toBe(floor < level ? 'ViewChAbyssGacha' : 'ViewChangeMap');
  });

  it.each([
    [5000.9, false],
    [5001, true],
  ])('of the boss ends in victory even when given up; a damage of %d is a record: %s', async (damage, isRecord) => {
    const { bot } = await startPlayer(() => GRecord.trySetBossChDmgMax(5000));
    const submitted: unknown[] = [];
    stub(ServerTool, { submitChallengeScore2: (score, _power, _time, info) => void submitted.push([score, info]) });
    await enterMode(bot, ChallengeType.Boss, 0, 450);
    await bot.tap('btn_pause');
    Enemy.bossDmg = damage;
    await bot.tap('ViewConfirm/btn_confirm');
    await bot.waitFor('ViewMazeWin/btn_back');
    const whole = Math.floor(damage);
    expect([submitted, GRecord.getBossChDmgMax(), bot.sees('new_record')]).toEqual([
      [[whole, '{"heros":[10,20]}']],
      whole,
      isRecord,
    ]);
  });

  it('of the abyss leaves the coins of a defeat', async () => {
    const { bot } = await startPlayer();
    await enterMode(bot, ChallengeType.Abyss, 0, DBManager.getChAbyssData(0)!.mazeId[0]);
    addStatistics(ResType.Item, ItemId.AbExchangeCoin, 12.7);
    killTeam();
    await bot.waitFor('ViewMazeLose');
    expect(count(ItemId.AbExchangeCoin)).toBe(12);
  });

  it('of the boss pays more for a horn the more marks were reached', async () => {
    await startPlayer();
    const [few, many] = [1, 5].map((curChRate) => {
      const before = count(ItemId.ChBossExchangeCoin);
      settleVictory(new Run(-1, { curChallenge: ChallengeType.Boss, curChEx: true, curChRate }));
      return count(ItemId.ChBossExchangeCoin) - before;
    });
    expect(many).toBeGreaterThan(few);
  });

  it('of the story is marked as finished and pays its hero', async () => {
    const { bot } = await startPlayer();
    const { id, mazeId, awards } = DBManager.getChStoryData(0)!;
    await enterMode(bot, ChallengeType.Story, id, mazeId);
    game.curMap.win();
    await leaveResult(bot, 'ViewMazeWin');
    expect([GRecord.getChStory(id), GRecord.getHeroLv(awards[0].id)]).toEqual([1, 1]);
  });

  it('of the guard has foes in view within five seconds', async () => {
    const { bot } = await startPlayer();
    await enterMode(bot, ChallengeType.Guard, 0, DBManager.getChGuardData(0)!.mazeId);
    await bot.until(() => livingFoes().some(isInView), 5);
  });

  it('of the guard waits for a pick at each level, also when two come at once and without a connection', async () => {
    const { bot } = await startPlayer();
    await enterMode(bot, ChallengeType.Guard, 0, DBManager.getChGuardData(0)!.mazeId);
    loseConnection();
    for (const experience of [30, 35]) game.curMap.addGuardExp(experience);
    await bot.tap('ViewMazeHero/btn_pick');
    expect(game.isPause).toBe(true);
    await bot.tap('ViewMazeHero/btn_pick');
    const offersLeft = game.curMap.guardHeroCounts.reduce((sum, left) => sum + left);
    expect([heroMgr.allHeros.length, offersLeft, game.isPause]).toEqual([4, 2, false]);
  });
});
