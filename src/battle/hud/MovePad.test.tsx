/*
 * Drives a MovePad with simulated fingers and keys and compares what it emits with short strings.
 * Two listeners turn each UserRun message into run or stand and each UserAngle message into a
 * rounded number, and put them into one shared list. Calling told reads that list and empties it,
 * so an expectation covers only what happened since the last call. Every test gets a new engine
 * and a new pad.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { pauseWorld } from '../../base/events/worldPause.ts';
import { at, type Engine, input, instantiate, type Node, setErrorSink, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { MovePad } from './MovePad.ts';

const { UserAngle, UserRun } = GD.OnMessage;
let engine: Engine;
let area: Node;
/**
 * Outlives the single tests, so the setup ends by draining it.
 */
const said: unknown[] = [];

/** What the pad has told the battle since the last look. */
const told = () => said.splice(0).join(' ');

beforeEach(() => {
  // An error that reaches the sink is thrown on, so that it fails the test.
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  area = engine.scene.addChild(
    instantiate(
      <node name="touch_area" x={360} y={640} width={720} height={1280}>
        <MovePad virtualPad={at('pad')} ctrlNode={at('knob')} arrow={at('arrow')} />
        <node name="pad">
          <node name="knob" />
          <node name="arrow" />
        </node>
      </node>,
    ),
  );
  // The pad hides itself and subscribes to input in its start, which needs a frame before the
  // first finger or key.
  engine.step(1 / 60);
  GConfig.onEvent(UserRun, (runs: boolean) => said.push(runs ? 'run' : 'stand'));
  GConfig.onEvent(UserAngle, (angle: number) => said.push(Math.round(angle)));
  told();
});

const node = (name: string) => area.find(name) as Node;

describe('the joystick', () => {
  it('appears under the finger and steers once the finger has left the dead zone', () => {
    expect(node('pad').active).toBe(false);
    input().down(1, 100, 200);
    expect([node('pad').active, node('arrow').active]).toEqual([true, false]);
    expect(node('pad').worldPosition).toEqual({ x: 100, y: 200 });
    input().move(1, 100, 204);
    // Four units are less than minDis, so the knob and the arrow follow while nothing is told.
    expect([told(), node('knob').position, node('arrow').angle]).toEqual(['', { x: 0, y: 4 }, 90]);
    // Five units down are just enough to set off. The next move is back within the dead zone, but
    // that counts only before the start, so 270 is told again.
    input().move(1, 100, 195);
    input().move(1, 100, 198);
    expect(told()).toBe('run 270 270');
    // The offset is (-160, -120), 200 long. With a radius of 50 the knob gets a quarter of it,
    // (-40, -30), and the angle is 216.87 degrees.
    input().move(1, -60, 80);
    expect(told()).toBe('217');
    expect(node('knob').x).toBeCloseTo(-40);
    expect(node('knob').y).toBeCloseTo(-30);
    input().up(1, -60, 80);
    expect([told(), node('pad').active]).toEqual(['stand', false]);
  });

  it('obeys one finger at a time', () => {
    input().down(1, 100, 200);
    input().move(1, 200, 200);
    input().down(2, 500, 500);
    input().move(2, 500, 900);
    input().up(2, 500, 900);
    expect(told()).toBe('run 0');
    input().up(1, 200, 200);
    expect(told()).toBe('stand');
  });

  it('sets off again after a key that was pressed meanwhile', () => {
    input().down(1, 100, 200);
    input().move(1, 200, 200);
    // Space steers nothing, yet any key change reports the angle anew. Without a direction that
    // means stand, and the finger's next move has to start the run again.
    input().keyDown('Space');
    input().move(1, 300, 200);
    expect(told()).toBe('run 0 stand run 0');
  });

  it('lets go when the game pauses, when the page loses the touch or the keys, and when it is destroyed', () => {
    input().down(1, 100, 200);
    input().move(1, 200, 200);
    // Pauses and resumes at once. The pause drops the finger, so its later moves count for nothing
    // until it goes down anew.
    pauseWorld()();
    input().move(1, 300, 200);
    expect([told(), node('pad').active]).toEqual(['run 0 stand', false]);
    input().up(1, 300, 200);

    input().down(1, 100, 200);
    input().move(1, 200, 200);
    input().keyDown('KeyW');
    told();
    // The finger and the key each end with a stand of their own.
    input().release();
    expect(told()).toBe('stand stand');

    area.destroy();
    engine.step(1 / 60);
    input().keyDown('KeyA');
    pauseWorld()();
    expect(told()).toBe('');
  });
});

it('goes on by a key that was held through a pause, if it still is', () => {
  input().keyDown('KeyD');
  const resume = pauseWorld();
  // The pause tells stand even though no finger is down.
  expect(told()).toBe('run 0 stand');
  resume();
  expect(told()).toBe('run 0');
  const end = pauseWorld();
  input().keyUp('KeyD');
  told();
  end();
  expect(told()).toBe('');
});

it('steers in eight directions by keys', () => {
  const answers = (change: string) => {
    if (change[0] === '+') input().keyDown(change.slice(1));
    else input().keyUp(change.slice(1));
    return told();
  };
  // The rows build on each other, because keys stay held from one to the next. Opposite keys
  // cancel out, KeyP merely repeats the current direction, and ArrowLeft can go up without effect
  // while KeyA is held.
  for (const [change, answer] of [
    ['+KeyA', 'run 180'],
    ['+KeyD', 'stand'],
    ['+KeyW', 'run 90'],
    ['-KeyA', 'run 45'],
    ['-KeyW', 'run 0'],
    ['+ArrowDown', 'run 315'],
    ['+KeyP', 'run 315'],
    ['-KeyP', 'run 315'],
    ['-KeyD', 'run 270'],
    ['+ArrowLeft', 'run 225'],
    ['-ArrowDown', 'run 180'],
    ['+ArrowUp', 'run 135'],
    ['-ArrowUp', 'run 180'],
    ['+KeyA', 'run 180'],
    ['-ArrowLeft', 'run 180'],
    ['-KeyA', 'stand'],
  ]) {
    expect(`${change}: ${answers(change)}`).toBe(`${change}: ${answer}`);
  }
});
