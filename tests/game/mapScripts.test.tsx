import { expect, test, vi } from 'vitest';
import { nan, stage, talk, wait, withoutInput } from '../../content/scripts/kit/index.ts';
import { DBManager } from '../../src/base/data/DBManager.ts';
import { DictManager } from '../../src/base/data/DictManager.ts';
import { pauseWorld } from '../../src/base/events/worldPause.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { AreaScript } from '../../src/battle/scripting/AreaScript.ts';
import { BoxCollider, instantiate, RigidBody } from '../../src/engine/index.ts';
import { showNewHero } from '../../src/record/heroes/roster.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { CptVeskScript } from '../../src/scripts/CptVeskScript.ts';
import { startRunner } from '../../src/scripts/testScripts.ts';
import { startFight } from '../../tools/fight.ts';
import { Bot } from './bot/Bot.ts';

const NAN_EMBER = 180;
const STUMPJAW = 21;
const GROVE = 0;

/** Runs the steps as a script of the map itself. */
function startOnMap(steps: ReturnType<typeof withoutInput>): CptVeskScript {
  const runner = game.curMap.node.addComponent(CptVeskScript);
  runner.initCptVeskScript(startRunner({ start: steps }).data);
  runner.setStartRun(true);
  runner.callEvent('start');
  return runner;
}

test('the leader starts the event of a trigger that it walks into, and its orders reach the map', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const fight = await startFight();
  const goal = { x: heroMgr.node.x + 300, y: heroMgr.node.y };
  const sight = { x: goal.x, y: goal.y + 400 };
  const trigger = instantiate(
    <node name="area_899_0" group="script" x={goal.x} y={goal.y}>
      <RigidBody type="static" />
      <BoxCollider width={100} height={100} sensor />
      <AreaScript />
    </node>,
  );
  game.curMap.node.addChild(trigger);
  const steps = withoutInput(stage.addTempHero(NAN_EMBER, 5), stage.cameraTo(0.2, sight.x, sight.y));
  trigger.getComponent(AreaScript)?.initScript(startRunner({ area_899_0: steps }));
  await fight.play(1);
  expect(heroMgr.allHeros).toHaveLength(1);
  await fight.walkTo(goal);
  await fight.play(2);
  expect(heroMgr.allHeros).toHaveLength(2);
  expect(game.camera.node.y).toBeCloseTo(sight.y, -1);
});

test('a script of the map does not block the screen that has paused it', async () => {
  const fight = await startFight();
  startOnMap(withoutInput(wait(2)));
  const states: boolean[][] = [];
  const noteState = () => states.push([GViewTop.instance!.m_ndBlock.active, game.isPause]);
  await fight.play(0.5);
  const resume = pauseWorld();
  noteState();
  await fight.play(0.5);
  resume();
  noteState();
  await fight.play(2);
  noteState();
  expect(states).toEqual([
    [false, true],
    [true, true],
    [false, false],
  ]);
});

test('a hero who is freed while the map speaks can be welcomed, and then the map goes on', async () => {
  const bot = new Bot((await startFight()).run);
  startOnMap(talk(nan('tk_990_0'), nan('tk_990_1')));
  await bot.waitFor('ViewDialog');
  showNewHero(DBManager.getHeroData(40)!);
  await bot.waitFor('ViewGetNewHero');
  await bot.followLesson();
  expect(bot.sees('ViewDialog/bubble')).toBe(false);
  await bot.close();
  await bot.until(() => bot.read('rt_content').includes(DictManager.getString('tk_990_1')));
  await bot.followLesson();
  expect([bot.sees('ViewDialog'), bot.canSteer]).toEqual([false, true]);
});

test('a lesson halts the fight, and trees grow no faster for it', async () => {
  const fight = await startFight({ map: GROVE });
  const [tree] = game.curMap.collections;
  tree.reduceHp(tree.hp);
  const lesson = startRunner({ start: withoutInput(wait(2)) });
  lesson.callEvent('start');
  await fight.play(0.5);
  const { curCD } = tree;
  await fight.play(1);
  expect([game.isPause, tree.curCD]).toEqual([true, curCD]);
  await fight.play(1);
  expect([game.isPause, tree.curCD < curCD]).toEqual([false, true]);
});

test('while a script of the map holds the input, nobody moves and a warned attack waits', async () => {
  const fight = await startFight({ heroes: [10, 20] });
  const boss = await fight.addFoe(STUMPJAW, { offset: { x: 200, y: 0 }, hp: 1e9, level: 1 });
  boss.skCounts[1] = 99;
  await fight.until(() => boss.curAreas.length > 0);
  fight.steer(180);
  const runner = startOnMap(withoutInput(wait(9)));
  await fight.play(0.3);
  const state = () => ({
    places: [heroMgr, ...heroMgr.heros].map(({ node }) => [Math.round(node.x), Math.round(node.y)]),
    warnings: boss.curAreas.filter((area) => area.isValid).length,
    cooldowns: [...boss.skCDs],
  });
  const atFirst = state();
  await fight.play(4);
  expect(state()).toEqual(atFirst);

  // A script that is broken off must not leave the fight halted.
  runner.breakAllEvent();
  await fight.until(() => boss.skCDs[1] > 0, 3);
  expect(state().places).not.toEqual(atFirst.places);
});
