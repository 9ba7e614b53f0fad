import { expect, test, vi } from 'vitest';
import { stage, withoutInput } from '../../content/scripts/kit/index.ts';
import { game, heroMgr } from '../../src/battle/running.ts';
import { AreaScript } from '../../src/battle/scripting/AreaScript.ts';
import { BoxCollider, instantiate, RigidBody } from '../../src/engine/index.ts';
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
