import { describe, expect, test } from 'vitest';
import { DBManager } from '../../../src/base/data/DBManager.ts';
import { GD } from '../../../src/base/define/GD.ts';
import { GConfig } from '../../../src/base/events/GConfig.ts';
import { pauseWorld } from '../../../src/base/events/worldPause.ts';
import type { RunContext } from '../../../src/battle/director/Run.ts';
import { EnemyManager } from '../../../src/battle/enemies/EnemyManager.ts';
import { Hero } from '../../../src/battle/heroes/Hero.ts';
import { game, heroMgr } from '../../../src/battle/running.ts';
import { ViewChangeMap } from '../../../src/battle/transition/ViewChangeMap.ts';
import { AStar } from '../../../src/battle/world/AStar.ts';
import { GameMap } from '../../../src/battle/world/GameMap.ts';
import { giveUpStage } from '../../../src/battle/world/mazeStage.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';
import { type Fight, startFight } from '../../../tools/fight.ts';
import { failDownloads, interceptScreens, isInputBlocked, killFoes, killTeam, recordEvents } from './testKit.ts';

const { ChallengeType, OnMessage } = GD;
// Rows of `MazeData`.
const [TWO_STAGES, THREE_STAGES, STORY, GUARD, ABYSS, DAILY_BOSS] = [10, 22, 100, 420, 440, 450];

/** Enters a maze from the meadow; `screens` lists what opens after its first stage has begun. */
async function enter(
  mazeId: number,
  curChallenge: GD.ChallengeType = ChallengeType.Null,
  context?: RunContext,
  prepare?: () => void,
) {
  const fight = await startFight({ map: 0, heroes: [10, 20], prepare });
  const screens = interceptScreens();
  game.enterMazeMap(mazeId, { curChallenge, ...context });
  await fight.transition();
  const offers = screens.splice(0);
  return { fight, screens, offers };
}

async function clearStage(fight: Fight): Promise<void> {
  killFoes(fight);
  await fight.transition();
}

test('a run plays every stage, the last one last, is won once and returns to the field as it was', async () => {
  const { fight, screens, offers } = await enter(THREE_STAGES);
  const { maps, time } = DBManager.getMazeData(THREE_STAGES)!;
  expect(offers).toEqual(['ViewSupportHero']);
  game.addSupportHero(0, 5);
  const played = [game.curMap.id];
  for (let stage = 1; stage < maps.length; stage++) {
    await clearStage(fight);
    played.push(game.curMap.id);
    expect(game.curMap.mapCD).toBeGreaterThan(time - 1);
  }
  expect([played.toSorted(), played.at(-1), game.mapId]).toEqual([maps, maps.at(-1), 0]);

  killFoes(fight);
  await fight.until(() => game.curMap.isWin);
  const { mazeTime } = GameMap;
  killTeam();
  await fight.play(3);
  expect([screens, GameMap.mazeTime]).toEqual([['ViewMazeWin'], mazeTime]);

  game.exitMazeMap();
  await fight.transition();
  expect([game.isMaze, heroMgr.aliveCount, heroMgr.tempHeros]).toEqual([false, fight.heroes.length, []]);
  expect(heroMgr.node.position).toEqual(game.map.startPos[0]);
  expect(fight.foes.length).toBe(game.map.enemyIds.length);
  expect(AStar.mapW).toBe(game.map.tiled.map.data.columns);
});

test('the toast that sends the team to the next stage does not lie over the loading screen', async () => {
  const { fight } = await enter(TWO_STAGES);
  const { m_ndToast: toasts, m_ndEffect: covers } = GViewTop.instance!;
  killFoes(fight);
  await fight.until(() => toasts.children.length > 0);
  await fight.until(() => covers.getComponentInChildren(ViewChangeMap)?.ndBlack.active === true);
  await fight.play(0.05);
  expect(toasts.children).toEqual([]);
});

const timeOut = async (fight: Fight) => {
  game.curMap.mapCD = 0.1;
  await fight.play(0.2);
};

test.each([
  ['time is short', timeOut],
  ['the team falls', killTeam],
  ['the player gives up', () => giveUpStage(game.curMap)],
])('what is cleared is won, even when %s in the same second', async (_, end) => {
  const { fight, screens } = await enter(TWO_STAGES);
  killFoes(fight);
  await timeOut(fight);
  await fight.transition();
  expect(game.curMap.mazeIdx).toBe(1);
  killFoes(fight);
  await end(fight);
  await fight.play(2);
  expect(screens).toEqual(['ViewMazeWin']);
});

describe('a run that is not finished', () => {
  test.each([
    ['is lost by time', TWO_STAGES, ChallengeType.Null, timeOut, 'ViewMazeLose'],
    ['is lost with the team', TWO_STAGES, ChallengeType.Null, killTeam, 'ViewMazeLose'],
    ['against the boss is settled by time', DAILY_BOSS, ChallengeType.Boss, timeOut, 'ViewMazeWin'],
    ['against the boss is settled with the team', DAILY_BOSS, ChallengeType.Boss, killTeam, 'ViewMazeWin'],
  ])('%s, once', async (_, mazeId, challenge, end, expected) => {
    const { fight, screens } = await enter(mazeId, challenge);
    await end(fight);
    expect(screens).toEqual([expected]);
    killTeam();
    await timeOut(fight);
    killFoes(fight);
    await fight.play(3);
    expect([screens, game.curMap.mazeIdx]).toEqual([[expected], 0]);
  });

  test('stays lost when the team falls on the way to the next stage, and its screen can be used', async () => {
    const { fight, screens } = await enter(TWO_STAGES);
    killFoes(fight);
    await fight.until(isInputBlocked);
    killTeam();
    const resume = pauseWorld();
    expect(isInputBlocked()).toBe(false);
    resume();
    await fight.play(4);
    expect([screens, game.curMap.mazeIdx]).toEqual([['ViewMazeLose'], 0]);
  });

  test('ends on the field when a stage does not download', async () => {
    const { fight } = await enter(TWO_STAGES, ChallengeType.Coin);
    const events = recordEvents(OnMessage.ExitMaze);
    failDownloads();
    await clearStage(fight);
    expect([game.isMaze, game.curChallenge, game.isPause, events.length]).toEqual([
      false,
      ChallengeType.Null,
      false,
      1,
    ]);
  });
});

test('an abyss stage holds the drawn boss at the level of its floor, and reopens the abyss screen', async () => {
  const { fight, screens } = await enter(ABYSS, ChallengeType.Abyss, { boss1: 21 });
  await clearStage(fight);
  await clearStage(fight);
  const bosses = fight.foes.filter(({ isBoss }) => isBoss).map(({ id, lv }) => [id, lv]);
  expect(bosses).toEqual([[21, DBManager.getChAbyssData(0)?.bossLv]]);
  killFoes(fight);
  await fight.until(() => game.curMap.isWin);
  game.exitMazeMap();
  await fight.transition();
  expect(screens).toEqual(['ViewMazeWin', 'ViewChAbyss']);
});

test.each([
  { curChEx: false, rates: [0, 0, 0, 0] },
  { curChEx: true, rates: [0, 1, 1, 2] },
])('the extra ticket counts the damage thresholds that a boss run passes: $curChEx', async ({ curChEx, rates }) => {
  await enter(DAILY_BOSS, ChallengeType.Boss, { curChEx, curChRate: 0, chDmgs: [100, 500] });
  const reached = [99, 100, 499, 9000].map((total) => {
    GConfig.emitEvent(OnMessage.BossDmgChange, total);
    return game.run?.curChRate;
  });
  expect(reached).toEqual(rates);
});

describe('a guard stage', () => {
  test('is won after its last wave, whatever lives on the hidden field map', async () => {
    const { fight, screens } = await enter(GUARD, ChallengeType.Guard);
    const map = game.curMap;
    Hero.isInvincible = true;
    expect(game.camera.zoom).toBe(0.8);
    const wavesWithFoes = new Set<number>();
    await fight.until(() => {
      if (fight.foes.length > 0) wavesWithFoes.add(map.curWave);
      killFoes(fight);
      // A late blow at the building changes nothing.
      Hero.isInvincible = map.curWave < map.maxWave || !map.waveInited;
      map.guardBuilding?.reduceHp(1e12);
      return map.isOver;
    }, 300);
    expect([wavesWithFoes.size, screens.filter((name) => name !== 'ViewMazeHero')]).toEqual([10, ['ViewMazeWin']]);
    game.exitMazeMap();
    await fight.transition();
    expect(game.camera.zoom).toBe(1);
  });

  test('is lost with its building', async () => {
    const { screens } = await enter(GUARD, ChallengeType.Guard);
    game.curMap.guardBuilding?.reduceHp(1e12);
    expect(screens).toEqual(['ViewMazeLose']);
  });

  test('offers allies one level at a time, team heroes twice and others three times', async () => {
    const { screens } = await enter(GUARD, ChallengeType.Guard, {}, () => GRecord.setHeroLv(0, 1));
    const map = game.curMap;
    map.addGuardExp(29);
    expect(screens).toEqual([]);
    map.addGuardExp(100);
    expect([screens, map.guardLv, map.guardExp, map.guardExpNext]).toEqual([['ViewMazeHero'], 2, 99, 35]);
    for (const hero of [0, 0, 10, 10, 20]) map.reduceGuardHero(hero);
    expect([map.guardHeros, map.guardHeroCounts]).toEqual([
      [0, 20],
      [1, 1],
    ]);
  });
});

test('the story burrow leads from the first tutorial map to the second', async () => {
  const fight = await startFight({ map: 990 });
  interceptScreens();
  game.enterMazeMap(STORY);
  await fight.transition();
  game.exitMazeMap();
  await fight.transition();
  expect([game.mapId, heroMgr.node.position]).toEqual([991, game.map.startPos[0]]);
  expect(new Set(EnemyManager.enemys.map(({ mapId }) => mapId))).toEqual(new Set([991]));
});
