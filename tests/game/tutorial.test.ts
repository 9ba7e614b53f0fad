import { expect, it, vi } from 'vitest';
import { DictManager } from '../../src/base/data/DictManager.ts';
import { CD } from '../../src/base/define/CD.ts';
import { GD } from '../../src/base/define/GD.ts';
import { stub } from '../../src/base/testStubs.ts';
import { SECOND_TUTORIAL_MAP } from '../../src/battle/director/tutorialMaps.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { FRAME } from '../../src/dev/startGame.ts';
import { assets, engine, toScreen } from '../../src/engine/index.ts';
import { silentPage } from '../../src/engine/platform/silentPage.ts';
import { isOver } from '../../src/engine/render/onScreen.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { ViewDialog } from '../../src/screens/script/ViewDialog.ts';
import { VeskScript } from '../../src/scripts/VeskScript.ts';
import { startFight } from '../../tools/fight.ts';
import { bootGame } from '../../tools/game.ts';
import { Bot } from './bot/Bot.ts';
import { findObject, payFor, use } from './bot/objects.ts';
import { findShown } from './bot/sight.ts';
import { Tactics } from './bot/Tactics.ts';
import { FEN, FIRST_JAR, HOME_GATE, LANTERN, playTutorial, SECOND_JAR } from './bot/tutorial.ts';

function expectHome(bot: Bot): void {
  expect(game.isTown).toBe(true);
  expect(GRecord.isIaOpen(HOME_GATE)).toBe(1);
  expect(GRecord.hasHero(FEN)).toBe(true);
  expect(heroMgr.aliveCount).toBe(2);
  expect(bot.canSteer).toBe(true);
  expect(game.isPause).toBe(false);
}

it('a new player comes home, also after closing the game at any step', { timeout: 240_000 }, async () => {
  const keepStorage = vi.fn();
  const run = await bootGame({}, { page: { ...silentPage, keepStorage } });
  /** What the device holds, by how far the player has come. A page saves when it closes, so each step is saved too. */
  const stops = new Map<string, Map<string, string>>();
  const play = async (seconds: number) => {
    await run.play(seconds);
    const objects = [LANTERN, FIRST_JAR, HOME_GATE].map((id) => {
      if (GRecord.isIaOpen(id)) return 'open';
      return GRecord.getIaPut(id) ? 'begun' : 'closed';
    });
    const step = [game.curMap.id, ...objects].join();
    if (stops.has(step)) return;
    GRecord.saveGameRecord();
    stops.set(step, new Map(run.platform.stored));
  };
  const bot = new Bot({ ...run, play });

  await playTutorial(bot);

  expectHome(bot);
  expect(bot.sees('main_task_panel/teach_finger')).toBe(true);
  expect(engine.frames * FRAME).toBeLessThan(180);
  expect([0, 1, 2, 3, 4, 5].filter((lesson) => !VeskScript.getEventTag(lesson))).toEqual([]);
  expect(stops.size).toBeGreaterThanOrEqual(9);
  // A browser may ask the player, which must not disturb these first minutes.
  expect(keepStorage).not.toHaveBeenCalled();

  for (const [step, stored] of stops) {
    const returned = new Bot(await bootGame({ stored }));
    await expect(playTutorial(returned), `closed at ${step}`).resolves.toBeUndefined();
    expectHome(returned);
  }
});

it('the first instruction can be followed while it is read, and then goes', async () => {
  const bot = new Bot(await bootGame());
  await bot.waitFor('ViewDialog');
  await bot.followLesson();
  const { x } = heroMgr.node;
  expect(bot.read('rt_content')).toEqual([DictManager.getString('tk_990_2')]);
  GViewTop.setLanguage(CD.Language.ZhCn);
  expect([bot.read('lb_name'), bot.read('rt_content')]).toEqual([['火柴奶奶'], [expect.stringContaining('拖动')]]);
  bot.steer(0);
  await bot.wait(0.5);
  expect([bot.sees('ViewDialog'), heroMgr.node.x > x]).toEqual([true, true]);
  await bot.wait(1);
  expect(bot.sees('ViewDialog')).toBe(false);
});

it.each([
  ['in the first seconds', (bot: Bot) => bot.wait(1), ['990_0', '990_1'], ['990_2']],
  ['at the lantern', (bot: Bot) => payFor(bot, LANTERN), [], []],
])('somebody who leaves %s is told on the next map only what he has missed', async (_, play, story, walking) => {
  const run = await bootGame();
  await play(new Bot(run));
  GRecord.saveGameRecord();
  const bot = new Bot(await bootGame({ stored: run.platform.stored }));
  const lines = vi.spyOn(ViewDialog, 'showDialog').mockClear();
  await playTutorial(bot);
  const keys = [...story, '991_1', '990_4', '991_2', ...walking, '1000_0'];
  expect(lines.mock.calls.map(([text]) => text)).toEqual(keys.map((key) => DictManager.getString(`tk_${key}`)));
});

it('somebody who falls on the first map goes on at the second one, with the tracker of his task', async () => {
  const bot = new Bot(await bootGame());
  await bot.wait(1);
  await bot.followLesson();
  for (const hero of heroMgr.heros) hero.reduceHp(hero.hp);
  await bot.tap('ViewRevive/btn_give_up');
  await bot.waitFor('ViewResultLose');
  await bot.close();
  await bot.until(() => game.mapId === SECOND_TUTORIAL_MAP);
  expect(bot.sees('ViewDialog')).toBe(false);
  await playTutorial(bot);
  expectHome(bot);
  expect(bot.sees('CptMainTask')).toBe(true);
});

it('whoever reads about the jar beside the start sees it', async () => {
  const bot = new Bot((await startFight({ map: 991 })).run);
  const aboutJar = DictManager.getString('tk_990_4');
  while (!bot.read('rt_content').includes(aboutJar)) {
    if (!(await bot.followLessonStep())) await bot.wait(0.1);
  }
  const jar = toScreen(findObject(SECOND_JAR)!.node, 0, 60);
  const speech = ['bubble', 'medallion'].flatMap((part) => findShown(`ViewDialog/${part}`));
  expect(speech.map((part) => isOver(part, jar.x, jar.y))).toEqual([false, false]);
});

it('Pip comes home without Fen, too', async () => {
  const bot = new Bot((await startFight({ map: 991 })).run);
  const tactics = new Tactics(bot);
  const gate = findObject(HOME_GATE)!;
  while (!game.isTown) {
    expect(heroMgr.aliveCount).toBeGreaterThan(0);
    if (!(await bot.followLessonStep())) await tactics.use(gate);
  }
  expect([GRecord.hasHero(FEN), heroMgr.allHeros.length]).toEqual([false, 1]);
});

it('the story burrow waits for a slow reader', async () => {
  const fight = await startFight();
  const bot = new Bot(fight.run);
  game.enterMazeMap(100);
  await bot.tap('ViewSupportHero/btn_join');
  await bot.waitFor('ViewDialog');
  const { mapCD } = game.curMap;
  await bot.wait(3);
  expect(game.curMap.mapCD).toBe(mapCD);
  await bot.followLesson();
  expect(game.curMap.mapCD).toBeLessThan(mapCD);
});

it('the Home Gate stays for another try when the town does not load', async () => {
  const bot = new Bot((await startFight({ map: 991, prepare: () => GRecord.setHeroLv(FEN, 1) })).run);
  const bundle = assets.bundle('game')!;
  const load = bundle.load.bind(bundle);
  let isCut = true;
  stub(bundle, { load: (path, type) => (isCut ? Promise.reject(new Error('offline')) : load(path, type)) });
  GRecord.addResItem(GD.ItemId.Meat, 4);
  await payFor(bot, HOME_GATE);
  await bot.until(() => !game.isTravelling);
  isCut = false;
  await use(bot, HOME_GATE);
  await bot.until(() => game.isTown);
});
