import { expect, it } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { CCD } from '../../../src/base/define/CCD.ts';
import { CD } from '../../../src/base/define/CD.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { pauseWorld } from '../../../src/base/events/worldPause.ts';
import { placeTeam } from '../../../src/battle/director/maps.ts';
import { unlockByLevel } from '../../../src/battle/director/unlocks.ts';
import { distance, polar } from '../../../src/battle/fighters/geometry.ts';
import { ButtonSlot } from '../../../src/battle/hud/ButtonSlot.ts';
import { boxOnScreen, coveredEdges, displayParts } from '../../../src/battle/hud/clearView.ts';
import { FlagType } from '../../../src/battle/hud/FlagType.ts';
import { MainUI } from '../../../src/battle/hud/MainUI.ts';
import { ObjectId } from '../../../src/battle/objects/ids.ts';
import { game, heroMgr, MAIN_MAP_ID, TEST_MAP_ID } from '../../../src/battle/running.ts';
import { ViewStatistics } from '../../../src/battle/statistics/ViewStatistics.ts';
import type { Fight } from '../../../src/dev/Fight.ts';
import { findLayoutFaults } from '../../../src/dev/layoutFaults.ts';
import { showAllOffers } from '../../../src/dev/openFight.ts';
import { FRAME } from '../../../src/dev/startGame.ts';
import { engine, input, instantiate, intersects, Node, toScreen } from '../../../src/engine/index.ts';
import { Channel } from '../../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { mailbox } from '../../../src/player/mailbox.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { CptFunc } from '../../../src/screens/unlock/CptFunc.ts';
import { startFight } from '../../../tools/fight.ts';
import { Bot } from '../bot/Bot.ts';
import { findObject } from '../bot/objects.ts';
import { middleOf } from '../bot/sight.ts';
import { interceptScreens } from '../director/testKit.ts';

const { ChannelId } = CCD;
const { ChallengeType, FuncId, OnMessage } = GD;
const THUNDER_JAR = 40;
const STUMPJAW = 21;
const MAZES = { plain: 10, guard: 420, boss: 450 };

const PARTS = ['res', 'left_top', 'right_top', 'left_bottom', 'right_bottom', 'right_bottom2', 'gray', 'magics'];
const RUN_PARTS = ['btn_pause', 'maze_time', 'guard', 'boss', 'camp_panel'];

const display = () => engine.scene.getComponentInChildren(MainUI)!.node;
const shownParts = () => [...PARTS, ...RUN_PARTS].filter((name) => display().find(name)?.activeInHierarchy).join(' ');

async function startLate(map: number) {
  const prepare = () => {
    for (const func of Object.values(FuncId)) GRecord.unlockFunc(func, false);
    GRecord.setMainTask(23, 0);
    GRecord.setResItem(THUNDER_JAR, 2);
  };
  const fight = await startFight({ map, level: 80, prepare });
  return { fight, bot: new Bot(fight.run) };
}

async function enterRun(fight: Fight, maze: number, kind: GD.ChallengeType): Promise<void> {
  if (game.run) game.curMap.isWin = true;
  game.enterMazeMap(maze, { curChallenge: kind, continuousMaze: maze });
  await fight.transition();
}

it('shows the parts of each place, without layout faults in any language', async () => {
  const { fight, bot } = await startLate(MAIN_MAP_ID);
  const expectParts = async (parts: string) => {
    for (const language of [CD.Language.ZhHk, CD.Language.EnUs]) {
      GViewTop.setLanguage(language, false);
      await fight.play(0.1);
      display().find('map_name')?.destroy();
      expect([shownParts(), findLayoutFaults(display())]).toEqual([parts, []]);
    }
  };
  const field = 'res left_top right_top right_bottom magics';
  await expectParts('res left_top right_top left_bottom right_bottom gray magics');
  game.changeMap(0);
  await fight.transition();
  await expectParts(field);

  await bot.tap('right_bottom/camp');
  await expectParts('res camp_panel');
  expect([bot.canSteer, bot.read('lb_camp')]).toEqual([false, ['Camping']]);
  interceptScreens();
  await bot.tap('btn_camp_end');
  await expectParts(field);

  for (const [maze, kind, parts] of [
    [MAZES.plain, ChallengeType.Null, 'right_bottom2 magics btn_pause maze_time'],
    [MAZES.plain, ChallengeType.Story, 'magics btn_pause maze_time'],
    [MAZES.guard, ChallengeType.Guard, 'right_bottom2 magics btn_pause guard'],
    [MAZES.boss, ChallengeType.Boss, 'right_bottom2 magics btn_pause boss'],
  ] as const) {
    await enterRun(fight, maze, kind);
    await expectParts(parts);
  }
  game.exitMazeMap();
  await fight.transition();
  await expectParts(field);

  game.changeMap(TEST_MAP_ID);
  await fight.transition();
  expect(shownParts()).toBe('');
});

it('shows the display of a run only when the iris has closed over the field', async () => {
  const { fight } = await startLate(MAIN_MAP_ID);
  const ofTown = shownParts();
  game.enterMazeMap(MAZES.boss, { curChallenge: ChallengeType.Boss });
  expect(shownParts()).toBe(ofTown);
  await fight.transition();
  expect(shownParts()).toContain('boss');
});

it.each([
  ['plain', ChallengeType.Null, 'ViewMazeLose'],
  ['boss', ChallengeType.Boss, 'ViewMazeWin'],
] as const)('leaving a %s run asks first, then settles it', async (maze, kind, result) => {
  const { fight, bot } = await startLate(0);
  await enterRun(fight, MAZES[maze], kind);
  await bot.tap('btn_pause');
  expect(game.isPause).toBe(true);
  await bot.tap('btn_cancel');
  expect([game.isPause, game.curMap.isOver]).toEqual([false, false]);
  await bot.tap('btn_pause');
  await bot.waitFor('btn_confirm');
  const asked = interceptScreens();
  await bot.tap('btn_confirm');
  expect(asked).toEqual([result]);
});

it('the question whether to leave a run does nothing after that run', async () => {
  const { fight, bot } = await startLate(0);
  await enterRun(fight, MAZES.plain, ChallengeType.Null);
  await bot.tap('btn_pause');
  await bot.waitFor('btn_confirm');
  game.run = null;
  const asked = interceptScreens();
  await bot.tap('btn_confirm');
  expect([asked, game.curMap.isOver]).toEqual([[], false]);
});

it('a team magic costs one item, only outside the town, and cools down only while the world runs', async () => {
  const { fight, bot } = await startLate(MAIN_MAP_ID);
  const cast = async () => {
    await bot.tap('magic0');
    return GRecord.getResItemCount(THUNDER_JAR);
  };
  expect(await cast()).toBe(2);
  game.changeMap(0);
  await fight.transition();
  expect([await cast(), await cast()]).toEqual([1, 1]);
  const resume = pauseWorld();
  await fight.run.play(46);
  resume();
  expect(await cast()).toBe(1);

  game.changeMap(MAIN_MAP_ID);
  await fight.transition();
  await enterRun(fight, MAZES.plain, ChallengeType.Null);
  await fight.play(46);
  expect(await cast()).toBe(0);
});

it('the gate button puts a gate down in the field, at most once a second, and none in the town', async () => {
  const { fight, bot } = await startLate(MAIN_MAP_ID);
  await bot.tap('btn_gate/gate');
  expect(GRecord.getIaGateMap()).toBe(-1);
  game.changeMap(0);
  await fight.transition();
  await bot.wait(1);
  const gateAfterTap = async () => {
    GRecord.setIaGate(-1);
    await bot.tap('btn_gate/gate');
    return GRecord.getIaGateMap();
  };
  expect([await gateAfterTap(), await gateAfterTap()]).toEqual([0, -1]);
  await bot.wait(1);
  expect(await gateAfterTap()).toBe(0);
});

it.each(['WeChat', 'Byte'] as const)("%s's own button covers none of the display's", async (build) => {
  const { fight } = await startLate(0);
  ChannelConfig.channel = ChannelId[build];
  await fight.addFoe(STUMPJAW, { level: 1, hp: 1e9 });
  showAllOffers();
  await fight.play(0.5);
  const { gameClub, service } = DBManager.getDbChannel(ChannelId[build])!;
  const button = (gameClub ?? service)!;
  const { width, height } = engine.visibleSize;
  const { left, top } = Channel.instance.getStyle(button, width, height);
  const box = { ...button, x: left, y: height - top - button.height };
  const covered = displayParts(display()).filter((part) => intersects(boxOnScreen(part), box));
  expect(covered.map(({ name }) => name)).toEqual([]);
});

it('keeps the arrows to far objects clear of every button', async () => {
  const { fight } = await startLate(MAIN_MAP_ID);
  const target = new Node();
  const layer = display().find('chest_flag')!;
  GConfig.emitEvent(OnMessage.ChestFlag, target, FlagType.TREASURE_CHEST, true);
  const covered: string[] = [];
  for (let angle = 0; angle < 360; angle += 10) {
    target.position = polar(heroMgr.node, angle, 2000);
    await fight.play(0.3);
    const middle = layer.children[0].worldPosition;
    const rim = [0, 90, 180, 270].map((side) => polar(middle, side, 28));
    for (const { x, y } of [...rim, polar(middle, angle, 70)]) {
      const front = input().find(x, y)?.name;
      if (front !== 'joystick') covered.push(`${front} at ${angle}`);
    }
  }
  expect(covered).toEqual([]);
});

it('no arrow covers the button of an object', async () => {
  const { fight, bot } = await startLate(MAIN_MAP_ID);
  const { node } = findObject(ObjectId.Pub)!;
  placeTeam({ x: node.x - 200, y: node.y - 80 });
  const target = new Node();
  GConfig.emitEvent(OnMessage.ChestFlag, target, FlagType.TREASURE_CHEST, true);
  const button = middleOf(await bot.waitFor('btn_put'));
  const distances: number[] = [];
  for (let angle = 0; angle < 90; angle += 5) {
    target.position = polar(heroMgr.node, angle, 2000);
    await fight.play(0.6);
    const [arrow] = display().find('chest_flag')!.children;
    if (arrow.active) distances.push(distance(arrow.worldPosition, button));
  }
  expect(distances.length).toBeLessThan(18);
  expect(Math.min(...distances)).toBeGreaterThan(75);
});

it('keeps the price of a house at the edge of the screen off the column of buttons', async () => {
  const { fight } = await startLate(MAIN_MAP_ID);
  const { node, info } = findObject(ObjectId.Warehouse)!;
  placeTeam({ x: node.x + 200, y: node.y - 80 });
  await fight.play(0.5);
  const { nRes } = info!;
  expect(nRes.children).toHaveLength(2);
  expect(toScreen(nRes, nRes.rect.x, 0).x).toBeGreaterThan(125);
});

it('keeps the price of a house off the main task, around which it glides', async () => {
  const { fight } = await startLate(MAIN_MAP_ID);
  const { node, info } = findObject(ObjectId.TalentHall)!;
  const task = display().find('main_task_panel')!;
  const corner = toScreen(task, task.rect.x + task.rect.width, task.rect.y);
  const { nRes, nOk } = info!;
  const places: { left: number; top: number }[] = [];
  for (let below = -120; below <= 160; below += 8) {
    placeTeam({ x: node.x + 180, y: node.y - below });
    await fight.play(0.3);
    places.push({ left: toScreen(nOk, nOk.rect.x, 0).x, top: toScreen(nRes, 0, nRes.height / 2).y });
  }
  const [first, last] = [places[0], places[places.length - 1]];
  expect([first.top < corner.y, last.top > corner.y, first.left < corner.x]).toEqual([true, true, true]);
  expect(places.filter(({ left, top }) => left < corner.x && top > corner.y)).toEqual([]);
  const jumps = places.filter(({ left, top }, index) => {
    const before = places[Math.max(0, index - 1)];
    return Math.abs(left - before.left) > 1 + 3 * Math.abs(top - before.top);
  });
  expect(jumps).toEqual([]);
});

it('no arrow points at what is in view, also where the camera stops at the edge of the map', async () => {
  const { fight } = await startLate(0);
  placeTeam({ x: 200, y: heroMgr.node.y });
  const target = new Node();
  target.position = { x: 560, y: heroMgr.node.y };
  GConfig.emitEvent(OnMessage.ChestFlag, target, FlagType.TREASURE_CHEST, true);
  const isPointedAt = async () => {
    await fight.play(0.5);
    return display()
      .find('chest_flag')!
      .children.some(({ active }) => active);
  };
  expect(await isPointedAt()).toBe(false);
  target.x = 900;
  expect(await isPointedAt()).toBe(true);
});

it('arrows make way for each other, and none stands behind its target', async () => {
  const { fight } = await startLate(0);
  const target = new Node();
  target.position = polar(heroMgr.node, 270, 2000);
  GConfig.emitEvent(OnMessage.ChestFlag, target, FlagType.BUILDABLE, true);
  GConfig.emitEvent(OnMessage.ChestFlag, target, FlagType.TREASURE_CHEST, true);
  await fight.play(0.5);
  const [chest, house] = ['chest_flag', 'buildable_flag'].map((layer) => display().find(layer)!.children.at(-1)!);
  expect(distance(chest, house)).toBeGreaterThan(100);

  target.position = polar(heroMgr.node, 270, 300);
  await fight.play(0.1);
  expect([chest.active, house.active]).toEqual([false, false]);
});

it('a button shows only when its gate and its own rule agree', async () => {
  const fight = await startFight({ map: 0 });
  const node = display().addChild(
    instantiate(
      <node>
        <CptFunc m_iFunc={FuncId.Shop} />
        <ButtonSlot prefabName="CptResBox" width={120} />
      </node>,
    ),
  );
  const isShown = async () => {
    await fight.play(0.05);
    return node.activeInHierarchy && node.width > 0;
  };
  GRecord.unlockFunc(FuncId.Shop, false, false);
  expect(await isShown()).toBe(false);
  GConfig.emitEvent(OnMessage.RefreshFunc);
  expect(await isShown()).toBe(true);
  node.children[0].active = false;
  GConfig.emitEvent(OnMessage.RefreshFunc);
  expect(await isShown()).toBe(false);
});

it('shows the buttons of the levels that an older record has reached, from the start', async () => {
  const prepare = () => {
    GRecord.setUserLv(4, false);
    GRecord.unlockFunc(FuncId.BtnMore, false);
  };
  const bot = new Bot((await startFight({ map: 0, prepare })).run);
  expect(bot.sees('benifit')).toBe(true);
});

it('catches up on unlocks at the start, and opens the statistics from "More"', async () => {
  const prepare = () => {
    GRecord.setUserLv(6, false);
    GRecord.unlockFunc(FuncId.Map, false);
  };
  const bot = new Bot((await startFight({ map: 0, prepare })).run);
  const due = [FuncId.Ranking, FuncId.LimitPack, FuncId.Mail, FuncId.Gift, FuncId.DiscountGift];
  expect(due.map((func) => GRecord.funcIsUnlock(func))).toEqual([true, true, true, false, false]);
  expect([bot.sees('btn_statistics'), bot.sees('more_red')]).toEqual([false, true]);
  await bot.tap('btn_more');
  await bot.tap('btn_statistics');
  const shown = await bot.waitFor('ViewStatistics');
  const lines = shown.getComponent(ViewStatistics)?.getSortedStr().split('\n');
  expect(lines).toHaveLength(28);
  expect(lines).toContain('Team level:6');
  expect(bot.read('ViewStatistics')).toContain('Playing offline');
});

it('celebrates a new level with its number', async () => {
  const bot = new Bot((await startFight({ map: 0 })).run);
  GRecord.setUserLv(7, false);
  GConfig.emitEvent(OnMessage.TeamLevelUp, 7);
  await bot.wait(0.5);
  expect(bot.read('team_lv_up/lb_level')).toEqual(['7']);
});

it('folds "More" when the team sets off', async () => {
  const bot = new Bot((await startFight({ map: 0 })).run);
  await bot.tap('btn_more');
  expect(bot.sees('more_row')).toBe(true);
  bot.steer(90);
  await bot.wait(0.5);
  bot.steer(null);
  expect(bot.sees('more_row')).toBe(false);
});

it('marks "More" as soon as the mailbox opens with a mail in it', async () => {
  const bot = new Bot((await startFight({ map: 0 })).run);
  mailbox.mails = [{ id: 1, title: 'Welcome', txt: '', res: '', status: CCD.MailStatus.UNREAD, del: false, time: 0 }];
  expect(bot.sees('more_red')).toBe(false);
  GRecord.unlockFunc(FuncId.Mail);
  await bot.wait(0.1);
  expect([bot.sees('more_red'), bot.sees('more_row')]).toEqual([true, false]);
});

it('marks "More" for the rankings only when their button has been announced', async () => {
  const bot = new Bot((await startFight({ map: 0 })).run);
  unlockByLevel(3);
  await bot.wait(0.1);
  expect(bot.sees('more_red')).toBe(false);
  GConfig.emitEvent(OnMessage.RefreshFunc);
  await bot.wait(0.1);
  expect(bot.sees('more_red')).toBe(true);
});

it('walks by keys only while a finger could steer, too', async () => {
  const fight = await startFight({ map: 1 });
  const walks = async () => {
    const { x } = heroMgr.node;
    await fight.play(0.3);
    return heroMgr.node.x > x + 20;
  };
  input().keyDown('KeyD');
  expect(await walks()).toBe(true);
  GViewTop.loadView('ViewHeroList');
  await fight.play(0.5);
  expect(await walks()).toBe(false);
  input().keyUp('KeyD');
  input().keyDown('KeyD');
  expect(await walks()).toBe(false);
  GViewTop.removeAllGameUI();
  await fight.play(0.1);
  expect(await walks()).toBe(true);
});

it.each([
  ['at the left edge', { x: 10, y: 500 }],
  ['at the right edge', { x: 710, y: 700 }],
  ['below the main task', { x: 120, y: 800 }],
  ['at the upper edge', { x: 500, y: 1200 }],
  ["under the boss's bar", { x: 500, y: 740 }, STUMPJAW],
])('what a hero %s says is in the picture and beside the buttons', async (_, place, boss = 0) => {
  const { fight } = await startLate(0);
  if (boss) await fight.addFoe(boss, { level: 1, hp: 1e9 });
  const [hero] = fight.heroes;
  hero.node.position = game.camera.toWorld(place);
  hero.speak('Everybody out of the red, quickly!', true);
  await fight.play(FRAME);
  const { x, y, width, height } = boxOnScreen(hero.balloon!.find('bg')!);
  const inside = { x: x + 1, y: y + 1, width: width - 2, height: height - 2 };
  const covers = displayParts(display()).filter((part) => intersects(boxOnScreen(part), inside));
  expect(covers.map(({ name }) => name)).toEqual([]);
  expect([x > 0, x + width < engine.visibleSize.width]).toEqual([true, true]);
});

it('counts the bars of a run among what covers a fight', async () => {
  const { fight } = await startLate(0);
  await enterRun(fight, MAZES.guard, ChallengeType.Guard);
  const lowest = boxOnScreen(display().find('guard_exp')!).y;
  expect(engine.visibleSize.height - coveredEdges(display()).top).toBeLessThanOrEqual(lowest);
});

it('leaves what a hero far outside the picture says out there', async () => {
  const { fight } = await startLate(0);
  const [hero] = fight.heroes;
  hero.node.position = game.camera.toWorld({ x: -700, y: 500 });
  hero.speak('Wait for me!');
  await fight.play(FRAME);
  const { x, width } = boxOnScreen(hero.balloon!.find('bg')!);
  expect(x + width).toBeLessThan(0);
});
