import { describe, expect, test, vi } from 'vitest';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { pauseWorld } from '../../../src/base/events/worldPause.ts';
import { stub } from '../../../src/base/testStubs.ts';
import { firstMapId } from '../../../src/battle/director/tutorialMaps.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { distance } from '../../../src/battle/fighters/geometry.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { engine, type Node } from '../../../src/engine/index.ts';
import { ChannelConfig } from '../../../src/online/channel/ChannelConfig.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';
import {
  failDownloads,
  interceptScreens,
  isInputBlocked,
  killFoes,
  killTeam,
  PlainObject,
  recordEvents,
  usePlainObjects,
} from './testKit.ts';

const { OnMessage, FuncId, ItemId } = GD;
const [MEADOW, TEST_MAP, TOWN] = [0, 899, 1000];
const ELITE = 11;

async function goTo(fight: Fight, mapId: number): Promise<void> {
  game.changeMap(mapId);
  await fight.transition();
}

const objectsWithId = (id: number) =>
  game.curMap.objNode.getComponentsInChildren(PlainObject).filter((object) => object.id === id && object.isValid);

describe('game start', () => {
  test.each([
    ['a new player', () => {}, 990],
    ['one who has started before', () => GRecord.unlockFunc(FuncId.MainTask), 991],
    ['one who has opened the home gate', () => GRecord.setIaOpen(2303, 1), TOWN],
    ['one past main task 6', () => GRecord.setMainTask(7, 0, 0, 0), TOWN],
  ])('the first map of %s', async (_, progress, expected) => {
    let chosen = -1;
    const prepare = () => {
      progress();
      chosen = firstMapId();
    };
    await startFight({ prepare });
    expect(chosen).toBe(expected);
    expect(GRecord.funcIsUnlock(FuncId.MainTask)).toBe(true);
  });

  test('falls back to the town when the first map does not exist', async () => {
    await startFight({ map: 12345 });
    expect([game.mapId, game.isPause, isInputBlocked()]).toEqual([TOWN, false, false]);
  });
});

test('a few fights and the way home count less than what else the player does', async () => {
  const fight = await startFight({ map: MEADOW, prepare: () => GRecord.setUserLv(50, false) });
  GRecord.gameRecord.lineage = [[1, 0]];
  await fight.addFoe(ELITE);
  killFoes(fight);
  await fight.play(1);
  await goTo(fight, TOWN);
  const [[, saves]] = GRecord.gameRecord.lineage;
  expect([saves > 0.001, saves < 1]).toEqual([true, true]);
});

describe('a map change', () => {
  test('has the camera in place before the next frame, which may be long enough to pause the world', async () => {
    const fight = await startFight({ map: MEADOW });
    let atOnce = game.camera.node.position;
    GConfig.onEvent(OnMessage.MapChange, () => (atOnce = game.camera.node.position), fight);
    await goTo(fight, TOWN);
    expect(distance(atOnce, game.camera.node)).toBeLessThan(1);
  });

  test('swaps the map between two pauses and puts the team on the start point', async () => {
    const fight = await startFight({ heroes: [10, 20] });
    await fight.addFoe(1, { offset: { x: 900, y: 0 } });
    const events = recordEvents(OnMessage.GamePause, OnMessage.GameResume, OnMessage.MapChange, OnMessage.RefreshItem);
    game.changeMap(MEADOW, 1, { arrived: () => events.push(['arrived']) });
    await fight.transition();
    expect(events).toEqual([
      ['game_pause'],
      ['game_resume'],
      ['onMapChange', MEADOW],
      ...[ItemId.Coin, ItemId.Meat, ItemId.Wood, ItemId.Crystal].map((item) => ['onMsgRefreshItem', item]),
      ['game_pause'],
      ['game_resume'],
      ['arrived'],
    ]);
    expect(heroMgr.node.position).toEqual(game.map.startPos[1]);
    expect(fight.heroes.map(({ node }) => node.parent)).toEqual([game.map.objNode, game.map.objNode]);
    expect(EnemyManager.enemys.map(({ mapId }) => mapId)).toEqual(game.map.enemyIds.map(() => MEADOW));
  });

  test.each([
    ['has no row', 12345],
    ['does not download', MEADOW],
  ])('leaves the team where it is when the map %s', async (_, mapId) => {
    const fight = await startFight();
    failDownloads();
    const arrived = vi.fn();
    GRecord.setIaGate(mapId, { x: 500, y: 500 });
    game.changeMap(mapId, 0, { arrived });
    await fight.transition();
    game.useGate();
    await fight.transition();
    expect([game.mapId, game.isPause, isInputBlocked(), GRecord.getIaGateMap()]).toEqual([
      TEST_MAP,
      false,
      false,
      mapId,
    ]);
    expect(arrived).not.toHaveBeenCalled();
  });

  test('leaves nothing behind', async () => {
    const fight = await startFight({ heroes: [10, 20] });
    const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
    const tour = async () => {
      for (const mapId of [MEADOW, TOWN, TEST_MAP]) await goTo(fight, mapId);
      await fight.play(5);
      return count(engine.scene);
    };
    const first = await tour();
    await tour();
    expect(await tour()).toBe(first);
  });

  test('only the town restores the team and its revive, and sends helpers home', async () => {
    const fight = await startFight();
    const screens = interceptScreens();
    game.addSupportHero(20, 5);
    killTeam();
    game.reviveHero();
    await goTo(fight, MEADOW);
    expect([game.reviveCount, heroMgr.tempHeros.length]).toEqual([0, 1]);
    killTeam();
    game.checkLose();
    expect(screens).toEqual(['ViewRevive', 'ViewResultLose']);
    await goTo(fight, TOWN);
    expect([game.reviveCount, heroMgr.tempHeros.length, heroMgr.aliveCount]).toEqual([1, 0, 1]);
  });

  test('the notice opens on the town entries that the channel lists, once the shop is unlocked', async () => {
    await startFight();
    const screens = interceptScreens();
    stub(ChannelConfig, { chMode: { ...ChannelConfig.chMode, gga: [2, 2, 4] } });
    game.tryShowNotice();
    GRecord.unlockFunc(FuncId.Shop);
    const opened = [1, 2, 3, 4].map(() => {
      game.tryShowNotice();
      return screens.splice(0).length;
    });
    expect(opened).toEqual([0, 2, 0, 1]);
  });
});

test('the world stands still until its last pause is released', async () => {
  const fight = await startFight();
  const foe = await fight.addFoe(1);
  const [first, second] = [pauseWorld(), pauseWorld()];
  first();
  first();
  const { x } = foe.node;
  await fight.play(1);
  expect([foe.node.x, game.ndScreenshot.node.active]).toEqual([x, true]);
  second();
  await fight.play(0.5);
  expect(foe.node.x).toBeLessThan(x);
  expect(game.ndScreenshot.node.active).toBe(false);
});

test('a paused world fills a window that gets another size', async () => {
  const fight = await startFight();
  const resume = pauseWorld();
  const seen = () => [game.ndScreenshot.frame?.width, game.camera.view.width];
  expect(seen()).toEqual([720, 720]);
  engine.visibleSize = { width: 960, height: 1280 };
  expect([...seen(), game.node.active]).toEqual([960, 960, false]);
  await fight.play(0.1);
  resume();
  await fight.play(0.1);
  expect(game.node.active).toBe(true);
});

test('enemies come back after their time, also across map changes; those left alive come back at once', async () => {
  const fight = await startFight({ map: MEADOW });
  const slots = game.map.enemyIds.length;
  const [fallen] = fight.foes;
  fallen.reduceHp(1e9);
  await goTo(fight, TOWN);
  await goTo(fight, MEADOW);
  expect(fight.foes.length).toBe(slots - 1);
  killFoes(fight);
  await fight.play(30);
  expect(fight.foes.length).toBe(0);
  await fight.play(35);
  expect(fight.foes.length).toBe(slots);
});

test('the portable gate stands at both ends and is used up by the way back', async () => {
  usePlainObjects();
  const fight = await startFight();
  await fight.walkTo({ x: 1500, y: 1400 });
  game.putGate();
  game.putGate();
  const place = GRecord.getIaGatePos();
  expect(objectsWithId(2500).map(({ node }) => node.position)).toEqual([place]);
  await goTo(fight, TOWN);
  game.putGate();
  expect(objectsWithId(2501).map(({ node }) => node.position)).toEqual([game.map.startPos[1]]);
  game.useGate();
  await fight.transition();
  expect([game.mapId, heroMgr.node.position, GRecord.getIaGateMap()]).toEqual([TEST_MAP, place, -1]);
  expect(objectsWithId(2500)).toEqual([]);
});

test('the world chest waits on another reachable map, and none appear past the daily limit', async () => {
  usePlainObjects();
  const fight = await startFight({ map: MEADOW });
  const flags = recordEvents(OnMessage.ChestFlag);
  GRecord.setIaOpen(990, 1);
  await fight.play(2);
  expect(GameMap.chestMap).toBe(-1);
  await goTo(fight, TOWN);
  await fight.play(2);
  expect(GameMap.chestMap).toBe(MEADOW);
  await goTo(fight, MEADOW);
  game.map.addBossChest({ x: 1, y: 1 });
  game.map.addBossChest({ x: 2, y: 2 });
  expect(objectsWithId(2200).length).toBe(2);
  await goTo(fight, TOWN);
  expect(flags.map((flag) => flag.at(-1))).toEqual([true, false]);

  GameMap.chestMap = -1;
  while (GRecord.getChestToday() < GameMap.CHEST_DAILY_MAX) GRecord.addChestToday();
  game.map.addBossChest({ x: 1, y: 1 });
  await fight.play(2);
  expect([GameMap.chestMap, objectsWithId(2200)]).toEqual([-1, []]);
});

test('two levels at once skip no unlock', async () => {
  await startFight();
  GConfig.emitEvent(OnMessage.TeamLevelUp, 7);
  const { Ranking, Benifit, ChargeShop, LimitPack, Gift } = FuncId;
  const unlocked = [Ranking, Benifit, ChargeShop, LimitPack, Gift].map(GRecord.funcIsUnlock);
  expect(unlocked).toEqual([true, true, true, true, false]);
});
