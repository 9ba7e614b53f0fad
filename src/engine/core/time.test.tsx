/*
 * Plays a game on a test platform by hand-sized frames and checks what time does to it: which
 * steps a frame plays, when scheduled calls come, how tweens run and what the easing curves
 * return. Before each test a new engine replaces the shared `engine`, and errors from game
 * callbacks are thrown on so that they fail the test. The tests then hang work on a `Counter` or a
 * plain object, call `engine.step` with seconds, and compare counts and positions after known
 * numbers of sixtieths.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { type EasingName, easings } from '../tween/easings.ts';
import { pauseTweens, resumeTweens, stopTweens, tween } from '../tween/Tween.ts';
import { Component } from './Component.ts';
import { type Engine, startEngine } from './Engine.ts';
import { Node } from './Node.ts';
import { setErrorSink } from './report.ts';

/** A frame of one step. */
const STEP = 1 / 60;

let engine: Engine;

/** A component with a number to move. */
class Counter extends Component {
  count = 0;
  /**
   * Runs in every update of the component, so a test can put code inside a step and swap or clear
   * it between frames.
   */
  act?: () => void;
  protected override update() {
    this.act?.();
  }
}

/**
 * The default parent is read at the call, so a test that starts its own engine must assign
 * `engine` before it adds a counter.
 */
const addCounter = (parent: Node = engine.scene): Counter => parent.addChild(new Node()).addComponent(Counter);

beforeEach(() => {
  // `reportError` calls the sink from inside the catch block, so an error thrown here leaves the
  // step and reaches the test instead of ending in the console.
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  engine.step(0.1);
});

describe('a frame', () => {
  it('plays no more steps when they take too long, and leaves out the rest', () => {
    const platform = createTestPlatform();
    engine = startEngine(platform);
    const counter = addCounter();
    const playFrame = (milliseconds: number) => {
      let steps = 0;
      // Moving the platform's clock inside the update makes the step seem to take that long. A
      // frame of 0.1 s holds six steps: at 5 ms all six are played, at 30 ms the frame stops after
      // two, with 60 ms gone. The third frame plays six again, so the four dropped steps are not
      // made up for.
      counter.act = () => {
        steps++;
        platform.time += milliseconds;
      };
      engine.step(0.1);
      return steps;
    };
    expect([playFrame(5), playFrame(30), playFrame(5)]).toEqual([6, 2, 6]);
  });

  it('without a step starts what has come since the last one', () => {
    engine.step(1 / 240);
    class Late extends Component {
      log = '';
      protected override start() {
        this.log += 'started';
      }
      protected override update() {
        this.log += ', updated';
      }
    }
    const late = engine.scene.addChild(new Node()).addComponent(Late);
    // Two quarters of a step have passed since the setup, too few for an update, yet `start` has
    // run. The four frames below bring the sum to six quarters, which holds one whole step and so
    // one update.
    engine.step(1 / 240);
    expect(late.log).toBe('started');
    for (let frame = 0; frame < 4; frame++) engine.step(1 / 240);
    expect(late.log).toBe('started, updated');
  });

  it('that ends the engine plays no further step', () => {
    const counter = addCounter();
    counter.act = () => {
      counter.count++;
      // The new engine's counter adds to the same count, so a result of 1 shows both that the old
      // engine drops its other five steps and that the new one plays none within this frame.
      startEngine(createTestPlatform()).scene.addChild(new Node()).addComponent(Counter).act = () => counter.count++;
    };
    engine.step(0.1);
    expect(counter.count).toBe(1);
  });
});

describe('schedules', () => {
  /** The steps, counted from 1, in which a call comes. */
  const stepsOf = (begin: (counter: Counter, call: () => void) => void): string => {
    const steps: number[] = [];
    // Stays 0 while `begin` runs, so a call made at once would show up as step 0.
    let at = 0;
    begin(addCounter(), () => steps.push(at));
    for (at = 1; at <= 8; at++) engine.step(STEP);
    return steps.join(' ');
  };

  // The waits follow from `Schedules.step`. With 2.5 steps between calls, the wait is -0.5 after
  // step 3 and becomes 2, so the next call comes in step 5 and the one after in step 8. With a
  // fifth of a step, the lateness is cut to 0, so there is one call in a step, not five.
  it.each<[string, Parameters<typeof stepsOf>[0], string]>([
    ['in every step', (counter, call) => counter.schedule(call), '1 2 3 4 5 6 7 8'],
    ['in every third', (counter, call) => counter.schedule(call, 3 * STEP), '3 6'],
    ['a number of times after a delay', (counter, call) => counter.schedule(call, STEP, 3, 4 * STEP), '4 5 6'],
    ['once a step at most', (counter, call) => counter.schedule(call, STEP / 5, 3), '1 2 3'],
    ['without losing the rest of a step', (counter, call) => counter.schedule(call, 2.5 * STEP), '3 5 8'],
    ['once', (counter, call) => counter.scheduleOnce(call, 2.5 * STEP), '3'],
    [
      'in the next step, not in this one',
      (counter, call) => {
        // The entry is added during step 1, past the number of entries that was due when the step
        // began, so it waits for step 2. Clearing `act` keeps later updates from adding more.
        counter.act = () => {
          counter.scheduleOnce(call);
          counter.act = undefined;
        };
      },
      '2',
    ],
    [
      'until they are ended from inside',
      (counter, call) => {
        // The function needs a name because `unschedule` finds the entry by the identity of its
        // callback.
        const twice = () => {
          call();
          if (++counter.count === 2) counter.unschedule(twice);
        };
        counter.schedule(twice);
      },
      '1 2',
    ],
    [
      'never once their screen is closed',
      (counter, call) => {
        // All three fall due in step 3 and run in the order they were made. The closing has to
        // come first: made later, it would leave the other calls time to happen.
        counter.scheduleOnce(() => counter.node.destroy(), 3 * STEP);
        counter.scheduleOnce(call, 3 * STEP);
        addCounter(counter.node).scheduleOnce(call, 3 * STEP);
      },
      '',
    ],
    [
      'never while the game stands still',
      (counter, call) => {
        engine.timeScale = 0;
        counter.schedule(call);
      },
      '',
    ],
  ])('call %s', (_, begin, steps) => expect(stepsOf(begin)).toBe(steps));
});

it('stretches schedules and tweens, and both wait while their node is inactive', () => {
  const counter = addCounter();
  const { node } = counter;
  let ticks = 0;
  counter.schedule(() => ticks++, 1);
  tween(node).to(4, { x: 400 }).start();
  const play = (seconds: number) => {
    for (let i = 0; i < seconds * 60; i++) engine.step(1 / 60);
  };
  play(2);
  expect([ticks, Math.round(node.x)]).toEqual([2, 200]);
  node.active = false;
  play(5);
  expect([ticks, Math.round(node.x)]).toEqual([2, 200]);
  node.active = true;
  engine.timeScale = 2;
  // One second at double speed counts as two: two more ticks, and the remaining 200 of the way.
  play(1);
  expect([ticks, Math.round(node.x)]).toEqual([4, 400]);
});

describe('tweens', () => {
  // Sums of sixtieths are not exact in floating point, so values are compared to three decimals.
  const rounded = (...values: number[]) => values.map((value) => Number(value.toFixed(3)));

  it('play chains to the point', () => {
    const thing = { x: 0, y: 0 };
    const calls: string[] = [];
    const step = (seconds: number) => {
      engine.step(seconds);
      return rounded(thing.x, thing.y);
    };
    tween(thing)
      .to(0.5 * STEP, { x: 1 })
      .call(() => calls.push('there'))
      .set({ y: 5 })
      .by(STEP, { x: -1 })
      .repeat(2)
      .start();
    // A round lasts 1.5 steps. Half of the first step takes x to 1, and the other half is passed
    // on to `by`, giving 0.5. The second step ends round one at 0 and takes round two up to 1; the
    // third brings it back to 0.
    expect(step(STEP)).toEqual([0.5, 5]);
    expect(step(STEP)).toEqual([1, 5]);
    expect(step(STEP)).toEqual([0, 5]);
    expect(calls).toEqual(['there', 'there']);

    // This chain takes no time, so an endless repeat must yield after one round in each step or
    // the step would never end.
    tween(thing)
      .call(() => calls.push('again'))
      .repeatForever()
      .start();
    step(STEP);
    step(STEP);
    expect(calls).toHaveLength(4);
    stopTweens(thing);
    step(STEP);
    expect(calls).toHaveLength(4);
  });

  it('may start themselves again, one round after the other', () => {
    const thing = { x: 0 };
    const chain = tween(thing)
      .by(0.1, { x: 1 })
      .call(() => chain.start());
    chain.start();
    for (let i = 0; i < 3; i++) engine.step(0.1);
    expect(thing.x).toBe(3);
  });

  it('of a node and of its component stop, pause and end apart', () => {
    const counter = addCounter();
    const { node } = counter;
    const both = () => {
      tween(node).by(1, { angle: -360 }).start();
      tween(counter).to(1, { count: 100 }).start();
    };
    both();
    engine.step(0.1);
    pauseTweens(node);
    engine.step(0.1);
    expect(rounded(node.angle, counter.count)).toEqual([-36, 20]);
    resumeTweens(node);
    stopTweens(counter);
    engine.step(0.1);
    expect(rounded(node.angle, counter.count)).toEqual([-72, 20]);

    both();
    counter.destroy();
    engine.step(0.1);
    engine.step(0.1);
    expect(rounded(counter.count)).toEqual([20]);
    // Two turns of the node overlap by now, since the first was resumed and never stopped, so the
    // angle is compared with its value just before the panel is destroyed.
    const turned = node.angle;
    const panel = engine.scene.addChild(new Node());
    panel.addChild(node);
    panel.destroy();
    engine.step(0.1);
    expect(node.angle).toBe(turned);
  });

  it('run side by side and along curves, and tell how far they are', () => {
    const [drop, shade] = [{ x: 0, y: 0 }, { opacity: 255 }];
    const shares: number[] = [];
    tween({})
      .parallel(
        tween(drop).along(2 * STEP, { x: 0, y: 80 }, { x: 100, y: 80 }, { x: 100, y: 0 }),
        tween(shade)
          .delay(STEP)
          .to(2 * STEP, { opacity: 0 }, { onUpdate: (share) => shares.push(...rounded(share)) }),
      )
      .set({})
      .call(() => shares.push(9))
      .start();
    engine.step(STEP);
    // Halfway along the cubic curve x is (3 · 100 + 100) / 8 = 50 and y is (3 · 80 + 3 · 80) / 8 =
    // 60. The shade has just used up its delay, which already reports a share of 0.
    expect(rounded(drop.x, drop.y, shade.opacity)).toEqual([50, 60, 255]);
    engine.step(STEP);
    expect(rounded(drop.x, drop.y, shade.opacity)).toEqual([100, 0, 127.5]);
    engine.step(STEP);
    expect(shares).toEqual([0, 0.5, 1, 9]);
  });

  it('that run side by side stop, pause and end like any other', () => {
    const [a, b, c] = [addCounter(), addCounter(), addCounter()];
    let done = false;
    tween({})
      .parallel(...[a, b, c].map((counter) => tween(counter).to(0.3, { count: 30 })))
      .call(() => {
        done = true;
      })
      .start();
    engine.step(0.1);
    stopTweens(a);
    pauseTweens(b);
    c.node.destroy();
    engine.step(0.1);
    engine.step(0.1);
    // After 0.3 s all three would have finished, but the paused one holds back the call. The
    // stopped and the destroyed one do not: once `b` gets its missing 0.2 s, the chain goes on.
    expect([rounded(a.count, b.count, c.count), done]).toEqual([[10, 10, 10], false]);
    resumeTweens(b);
    engine.step(0.1);
    engine.step(0.1);
    expect([b.count, done]).toEqual([30, true]);
  });
});

it('knows all ways to move: they begin at 0, end at 1, and in-out ones pass the middle', () => {
  const families = ['quad', 'cubic', 'quart', 'quint', 'sine', 'expo', 'circ', 'elastic', 'back', 'bounce'];
  const names = families.flatMap((family) => ['In', 'Out', 'InOut'].map((way) => `${family}${way}`));
  expect(Object.keys(easings).sort()).toEqual([...names, 'linear', 'smooth', 'fade'].sort());
  // A tiny negative result is rounded to -0, which `toEqual` tells apart from 0; adding 0 turns it
  // into 0.
  const at = (name: string, time: number) => Number(easings[name as EasingName](time).toFixed(3)) + 0;
  for (const name of Object.keys(easings)) expect([name, at(name, 0), at(name, 1)]).toEqual([name, 0, 1]);
  for (const name of names.filter((one) => one.endsWith('InOut'))) expect([name, at(name, 0.5)]).toEqual([name, 0.5]);
  const quarter = ['quadIn', 'cubicOut', 'sineInOut', 'backOut', 'bounceOut', 'smooth'].map((name) => at(name, 0.25));
  expect(quarter).toEqual([0.063, 0.578, 0.146, 0.817, 0.473, 0.156]);
});
