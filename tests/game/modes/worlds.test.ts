import { describe, expect, it, vi } from 'vitest';
import { bossOf } from '../../../content/tables/kit/mainTasks.ts';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { AssetType, assets } from '../../../src/engine/index.ts';
import { type Destination, travelOffer } from '../../../src/modes/miniMap/travelOffer.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { gameRecord } from '../../../src/record/live.ts';
import { rowsOf } from '../../../src/record/rowsOf.ts';
import { calculateProgress, entriesOf, regionsOf } from '../../../src/record/world/regions.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import type { Bot } from '../bot/Bot.ts';
import { claimMainTask, currentMainTask } from '../bot/mainTask.ts';
import { arrive, enterWorld, travelByMap } from '../bot/travel.ts';
import { failDownloads } from '../director/testKit.ts';
import { holdAds, startPlayer } from './testKit.ts';

const { Diamond, TransTicket } = GD.ItemId;
const WORLD_PORTAL = 990;

const count = (item: number) => GRecord.getResItemCount(item);
const open = (...objects: number[]) => {
  for (const id of objects) GRecord.setIaOpen(id, 1);
};

describe('the mini map', () => {
  it.each<[Partial<Destination>, boolean, unknown]>([
    [{ portal: 'open' }, true, 'portal'],
    [{ portal: 'open' }, false, 'ticket'],
    [{ portal: 'open', isHere: true }, true, null],
    [{ hasGate: true }, true, 'gate'],
    [{ hasGate: true }, false, 'ticket'],
    [{ hasGate: true, portal: 'closed' }, true, 'ticket'],
    [{ isUnlocked: false, portal: 'closed' }, true, null],
  ])('offers for %j, safe %s: %s', (map, isSafe, offer) => {
    expect(travelOffer({ isHere: false, isUnlocked: true, portal: 'none', hasGate: false, ...map }, isSafe)).toBe(
      offer,
    );
  });

  it('travels through open portals for free, and elsewhere for one ticket', async () => {
    // The shortcut to map 2 is open, its own portal is not.
    const { bot } = await startPlayer(() => open(WORLD_PORTAL, 13, 12));
    await travelByMap(bot, 10);
    await bot.tap('BtnMiniMap');
    await bot.tap('ViewMiniMap/map2');
    await bot.tap('btn_ticket');
    expect([game.mapId, bot.sees('ticket_panel')]).toEqual([10, true]);
    while (bot.screens.at(-1) !== 'ViewMiniMap') await bot.close();
    GRecord.addResItem(TransTicket, 2);
    await bot.tap('btn_ticket');
    await arrive(bot, () => game.mapId === 2);
    expect([count(TransTicket), bot.screens, game.isPause]).toEqual([1, [], false]);
  });
});

it.each([
  { world: 1, difficulty: 0, start: 210 },
  { world: 0, difficulty: 1, start: 12 },
])('the mini map leads home from map $start, where world $world begins, and back for free', async (journey) => {
  const { world, difficulty, start } = journey;
  const { bot } = await startPlayer(() => {
    gameRecord.diffMaxs = [1];
    GRecord.setDifficulty(difficulty, world, false);
    open(WORLD_PORTAL);
  });
  GViewTop.loadView('ViewWorldLevel');
  const hasIslands = vi.fn(() => assets.get(`texture/ui/map/${start}`, AssetType.Frame) !== null);
  GConfig.onEvent(GD.OnMessage.MapChange, hasIslands);
  await enterWorld(bot, world);
  expect(hasIslands.mock.results[0].value, 'only the islands of later worlds come with the journey').toBe(world > 0);
  for (const map of [1000, start]) await travelByMap(bot, map);
  expect(game.mapId).toBe(start);
});

describe('exploration', () => {
  it('pays a finished region once, and keeps the world paused behind the mini map', async () => {
    const { bot } = await startPlayer(() => open(WORLD_PORTAL));
    const [region] = regionsOf(0);
    const [maps, boss, ...objects] = entriesOf(region);
    expect(calculateProgress(region.id)).toBe(Math.floor(maps.progress / maps.params.length));
    open(...objects.flatMap(({ params }) => params));
    expect(calculateProgress(region.id)).toBe(100 - boss.progress);
    GRecord.setWorldStatus(0, 0);
    GRecord.countTask(GD.TaskId.KillMonById, 1, boss.params[0]);
    expect(bot.sees('BtnMiniMap/red')).toBe(true);

    const diamonds = count(Diamond);
    await bot.tap('BtnMiniMap');
    await bot.tap('btn_exploration');
    await bot.tap('ViewExploration/btn_claim');
    await bot.close();
    await bot.tap('ViewExploration/btn_taken');
    await bot.close();
    expect([count(Diamond) - diamonds, game.isPause]).toEqual([region.reward[0].count, true]);
    await bot.close();
    expect([bot.sees('BtnMiniMap/red'), game.isPause]).toEqual([false, false]);
  });

  it('still pays a region whose portal a change of difficulty has closed', async () => {
    const { bot } = await startPlayer(() => {
      gameRecord.diffMaxs = [1];
      GRecord.addExploredMap(regionsOf(0)[1].id);
      for (const difficulty of [1, 0]) GRecord.setDifficulty(difficulty, 0, false);
    });
    const mosswood = regionsOf(0)[1];
    const diamonds = count(Diamond);
    await bot.tap('BtnMiniMap');
    await bot.tap('btn_exploration');
    await bot.tap(`ViewExploration/region${mosswood.id}`);
    await bot.tap('ViewExploration/btn_claim');
    expect(count(Diamond) - diamonds).toBe(mosswood.reward[0].count);
  });
});

describe('the world screen', () => {
  const clearFirstWorld = () => {
    gameRecord.diffMaxs = [1];
    open(WORLD_PORTAL, 0);
  };

  it('pays a first clear once, and a higher difficulty closes the portals', async () => {
    const { bot } = await startPlayer(clearFirstWorld);
    const diamonds = count(Diamond);
    GViewTop.loadView('ViewWorldLevel');
    await bot.tap('ViewWorldLevel/reward/CptResBox');
    await bot.close();
    await bot.tap('ViewWorldLevel/btn_right');
    await bot.tap('ViewWorldLevel/btn_left');
    expect([count(Diamond) - diamonds, bot.sees('reward/ResBoxComplete')]).toEqual([
      DBManager.getWorldLevelData(0)!.res.count,
      true,
    ]);
    await bot.tap('ViewWorldLevel/btn_right');
    expect([bot.sees('btn_right'), bot.sees('ViewWorldLevel/btn_enter')]).toEqual([false, false]);
    await bot.tap('ViewWorldLevel/btn_change');
    await bot.tap('ViewConfirm/btn_confirm');
    await arrive(bot, () => game.mapId === 12);
    expect([GRecord.getDifficulty(), GRecord.isIaOpen(0), Hero.diffExpRate]).toEqual([1, 0, 1.1]);
  });

  it('leaves the first main tasks the reward for a portal that another difficulty has closed', async () => {
    const { bot } = await startPlayer(() => {
      clearFirstWorld();
      const goals = rowsOf('MainTaskDetailData');
      GRecord.setMainTask(goals.find(({ taskId, param }) => taskId === GD.TaskId.CompleteIa && param === 0)!.id, 0);
    });
    for (const [arrow, start] of [
      ['btn_right', 12],
      ['btn_left', 0],
    ] as const) {
      GViewTop.loadView('ViewWorldLevel');
      await bot.tap(`ViewWorldLevel/${arrow}`);
      await bot.tap('ViewWorldLevel/btn_change');
      await bot.tap('ViewConfirm/btn_confirm');
      await arrive(bot, () => game.mapId === start);
    }
    const task = currentMainTask();
    await claimMainTask(bot);
    expect([GRecord.getDifficulty(), GRecord.isIaOpen(0), currentMainTask()]).toEqual([0, 0, task + 1]);
  });

  it.each([
    { world: 0, difficulty: 0, promise: 'opens the way to', news: /^The way to .*Saltwhistle.* next difficulty/m },
    { world: 0, difficulty: 1, promise: 'opens the next difficulty', news: /^Its next difficulty is open/m },
    { world: 9, difficulty: 9, promise: 'the highest difficulty', news: /^You have beaten its highest difficulty/m },
    { world: 10, difficulty: 0, promise: 'opens the next difficulty', news: /^Its next difficulty is open/m },
  ])('tells truly what beating the boss of world $world opens, difficulty $difficulty', async (stage) => {
    const { world, difficulty, promise, news } = stage;
    const { bot } = await startPlayer(() => {
      gameRecord.diffMaxs = Array.from({ length: world + 1 }, (_, each) => (each < world ? 1 : difficulty));
      GRecord.setWorld(world, false);
      GRecord.setDifficulty(difficulty, world, false);
    });
    GViewTop.loadView('ViewWorldLevel');
    await bot.wait(0.1);
    expect(bot.read('ViewWorldLevel/lb_condition').join('')).toContain(promise);
    await bot.close();
    GRecord.countTask(GD.TaskId.KillMonById, 1, bossOf(world));
    await bot.wait(0.1);
    expect(bot.read('ViewConfirm').join('\n')).toMatch(news);
  });

  it('enters only open worlds, at their own experience rate and without the gate', async () => {
    const { bot } = await startPlayer(() => {
      clearFirstWorld();
      GRecord.setDifficulty(1, 0, false);
      GRecord.setIaGate(12);
    });
    GViewTop.loadView('ViewWorldLevel');
    await bot.tap('ViewWorldLevel/world2');
    expect(bot.read('ViewWorldLevel/lb_title')).toEqual(['Hearthwold']);
    await enterWorld(bot, 1);
    expect([GRecord.getWorld(), game.mapId, Hero.diffExpRate, GRecord.getIaGateMap()]).toEqual([1, 210, 1, -1]);
  });
});

it.each<[string, (bot: Bot) => Promise<void>, string]>([
  [
    'a ticket',
    async (bot) => {
      await bot.tap('BtnMiniMap');
      await bot.tap('ViewMiniMap/map2');
    },
    'btn_ticket',
  ],
  [
    'the world',
    async (bot) => {
      GViewTop.loadView('ViewWorldLevel');
      await bot.tap('ViewWorldLevel/world1');
    },
    'ViewWorldLevel/btn_enter',
  ],
  [
    'its difficulty',
    async (bot) => {
      GViewTop.loadView('ViewWorldLevel');
      await bot.tap('ViewWorldLevel/btn_right');
      await bot.tap('ViewWorldLevel/btn_change');
    },
    'ViewConfirm/btn_confirm',
  ],
])('a journey whose map does not download leaves %s as it was', async (_, choose, button) => {
  const { bot } = await startPlayer(() => {
    gameRecord.diffMaxs = [1];
    open(WORLD_PORTAL, 13, 12);
    GRecord.setResItem(TransTicket, 1, false);
    GRecord.setIaGate(12);
  });
  const state = () => [
    count(TransTicket),
    GRecord.getWorld(),
    GRecord.getDifficulty(),
    GRecord.isIaOpen(12),
    GRecord.getIaGateMap(),
    game.mapId,
  ];
  const before = state();
  await choose(bot);
  failDownloads();
  await bot.tap(button);
  await bot.until(() => !game.isPause);
  expect(state()).toEqual(before);
});

describe('an ad', () => {
  it('makes the running camp efficient', async () => {
    const { bot } = await startPlayer(undefined, 0);
    const ads = holdAds();
    game.startCamp();
    await bot.tap('btn_efficient');
    await bot.tap('ViewEfficientCamp/btn_active');
    expect([game.isPause, game.isEfficientCamp]).toEqual([true, false]);
    ads[0]();
    expect([GRecord.getCampEfficient(), game.isEfficientCamp]).toEqual([1800, true]);
    await bot.until(() => !game.isPause);
  });

  it('buys auto-move, which the button switches off together with a chain of runs', async () => {
    const { bot } = await startPlayer();
    const ads = holdAds();
    game.enterMazeMap(60, { continuousMaze: 60 });
    await bot.tap('BtnMazeCamp');
    await bot.tap('ViewMazeCamp/btn_active');
    ads[0]();
    await bot.wait(0.2);
    expect([heroMgr.autoMove, bot.read('BtnMazeCamp')]).toEqual([true, ['15:00']]);
    await bot.tap('BtnMazeCamp');
    expect([heroMgr.autoMove, game.run?.continuousMaze, bot.read('BtnMazeCamp')]).toEqual([false, -1, ['Auto']]);
  });
});
