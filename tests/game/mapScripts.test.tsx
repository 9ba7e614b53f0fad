import { expect, test, vi } from 'vitest';
import { stage, wait, withoutInput } from '../../content/scripts/kit/index.ts';
import { GD } from '../../src/base/define/GD.ts';
import { GConfig } from '../../src/base/events/GConfig.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { AreaScript } from '../../src/battle/scripting/AreaScript.ts';
import { BoxCollider, instantiate, RigidBody } from '../../src/engine/index.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { startRunner } from '../../src/scripts/testScripts.ts';
import { startFight } from '../../tools/fight.ts';

const NAN_EMBER = 180;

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
  const runner = startRunner({ start: withoutInput(wait(2)) });
  game.curMap.node.addChild(runner.node);
  runner.callEvent('start');
  const blocks: boolean[] = [];
  for (const event of [GD.OnMessage.GamePause, GD.OnMessage.GameResume]) {
    await fight.play(0.5);
    GConfig.emitEvent(event);
    blocks.push(GViewTop.instance!.m_ndBlock.active);
  }
  await fight.play(2);
  expect([...blocks, GViewTop.instance!.m_ndBlock.active]).toEqual([false, true, false]);
});
