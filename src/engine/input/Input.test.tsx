import { beforeEach, describe, expect, it } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import type { Node } from '../core/Node.ts';
import { setErrorSink } from '../core/report.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { Camera } from '../render/Camera.ts';
import { Align } from '../ui/Align.ts';
import { Input, input, KeyPhase } from './Input.ts';
import { type Touch, type TouchFollower, TouchPhase } from './Touch.ts';

let engine: Engine;
let log: string[] = [];

/** What happened since the last look. */
const happened = () => log.splice(0).join(' ');

/** Writes down the touches of a node; `keep` holds them back from the nodes above. */
function hear(node: Node, keep = false): Node {
  for (const phase of Object.values(TouchPhase)) {
    node.on(phase, (touch: Touch) => {
      log.push(`${node.name}.${phase.slice(6)}`);
      if (keep) touch.stop();
    });
  }
  return node;
}

beforeEach(() => {
  log = [];
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  engine.step(1 / 60);
});

/** A card with a small button in its middle, at the middle of the screen, and a wall behind both. */
function card() {
  const wall = hear(engine.scene.addChild(instantiate(<node name="wall" x={360} y={640} width={720} height={1280} />)));
  const made = engine.scene.addChild(
    instantiate(
      <node name="card" x={360} y={640} width={300} height={300}>
        <node name="button" width={100} height={100} />
      </node>,
    ),
  );
  return { wall, card: hear(made), button: hear(made.child('button') as Node) };
}

describe('a touch', () => {
  it('belongs to the front-most node under it and goes up, not to what lies behind', () => {
    const { button } = card();
    input().down(1, 360, 640);
    input().move(1, 370, 640);
    input().up(1, 370, 640);
    expect(happened()).toBe('button.start card.start button.move card.move button.end card.end');
    input().down(1, 360, 500);
    input().up(1, 360, 500);
    expect(happened()).toBe('card.start card.end');
    button.active = false;
    input().down(1, 360, 640);
    expect(happened()).toBe('card.start');
  });

  it('ends only over its node; who heard the start hears an end or a cancel', () => {
    const { button } = card();
    input().down(1, 360, 640);
    input().up(1, 360, 720);
    expect(happened()).toBe('button.start card.start button.cancel card.cancel');

    button.once(TouchPhase.End, (touch: Touch) => touch.stop());
    input().down(1, 360, 640);
    input().up(1, 360, 640);
    expect(happened()).toBe('button.start card.start button.end card.cancel');

    // A press on the very edge is still a tap when the node shrinks away from under the finger.
    input().down(1, 409, 640);
    button.scale = 0.9;
    input().up(1, 411, 641);
    expect(happened()).toContain('button.end');
  });

  it('never reaches a component before its start', () => {
    class Late extends Component {
      protected override start(): void {
        log.push('started');
      }
    }
    card().card.addComponent(Late);
    input().down(1, 360, 500);
    expect(happened()).toBe('started card.start');
  });

  it('does not go through a screen that has come since the last picture', () => {
    card();
    const screen = instantiate(
      <node name="screen">
        <Align left={0} right={0} top={0} bottom={0} />
      </node>,
    );
    hear(engine.scene.addChild(screen));
    input().down(1, 360, 640);
    input().up(1, 360, 640);
    expect(happened()).toBe('screen.start screen.end');
  });

  it('is held back by a handler that stops it', () => {
    const { card: above, button } = card();
    button.once(TouchPhase.Start, (touch: Touch) => touch.stop());
    input().down(1, 360, 640);
    input().up(1, 360, 640);
    expect(happened()).toBe('button.start button.end');
    expect(above.hasListener(TouchPhase.Start)).toBe(true);
  });

  it('can be cancelled by who answers it', () => {
    const { button } = card();
    button.on(TouchPhase.Start, () => input().cancelTouches());
    input().down(1, 360, 640);
    input().up(1, 360, 640);
    expect(happened()).toBe('button.start button.cancel');
  });

  it('follows each finger by itself', () => {
    card();
    input().down(1, 360, 640);
    input().down(2, 360, 500);
    input().up(1, 10, 10);
    expect(happened()).toBe('button.start card.start card.start button.cancel card.cancel');
    input().up(2, 360, 500);
    expect(happened()).toBe('card.end');
  });

  it('is not heard any more by a node that was destroyed, and ends as a cancel on one switched off', () => {
    const { button, card: above } = card();
    button.opacity = 0; // what cannot be seen can still be touched
    button.once(TouchPhase.Start, () => button.destroy());
    input().down(1, 360, 640);
    input().up(1, 360, 640);
    expect(happened()).toBe('button.start card.start card.cancel');
    // The same frame: the node still stands there, but a second press goes past it.
    input().down(1, 360, 640);
    expect(happened()).toBe('card.start');
    above.active = false;
    input().move(1, 365, 640);
    input().up(1, 365, 640);
    expect(happened()).toBe('card.cancel');
  });

  it('is seen by watchers first, without being taken from the nodes', () => {
    card();
    const watcher = {};
    for (const phase of Object.values(TouchPhase)) {
      input().events.on(phase, (touch: Touch) => log.push(`any.${phase.slice(6)}@${touch.x}`), watcher);
    }
    input().down(1, 360, 640);
    input().up(1, 365, 640);
    expect(happened()).toBe('any.start@360 button.start card.start any.end@365 button.end card.end');
    input().events.clearTarget(watcher);
    input().down(1, 360, 640);
    expect(happened()).toBe('button.start card.start');
  });

  it('finds turned and scaled nodes, and what a camera shows elsewhere and larger', () => {
    const world = engine.scene.addChild(
      instantiate(
        <node name="world" x={100} y={100}>
          <node name="tower" x={200} y={50} width={100} height={20} angle={90} scale={2} />
        </node>,
      ),
    );
    const tower = hear(world.child('tower') as Node);
    const at = (x: number, y: number) => {
      input().down(1, x, y);
      input().up(1, x, y);
      return happened();
    };
    expect(at(300, 240)).toBe('tower.start tower.end');
    expect(at(330, 150)).toBe('');

    const camera = world.addChild(instantiate(<node x={200} y={50} />)).addComponent(Camera);
    camera.zoom = 2;
    engine.step(1 / 60);
    expect(at(300, 150)).toBe('');
    expect(at(360, 640 + 190)).toBe('tower.start tower.end');
    let point = { x: 0, y: 0 };
    tower.once(TouchPhase.Start, (touch: Touch) => {
      point = touch.pointIn(tower);
    });
    at(360, 640 + 40);
    expect(point.x).toBeCloseTo(10);
    expect(point.y).toBeCloseTo(0);

    tower.scale = 0;
    expect(at(200, 200)).toBe('');
  });

  it('can be taken over by a node above, which cancels it for all others', () => {
    const { card: above } = card();
    const follower: TouchFollower = {
      touchStarted: () => log.push('follower.start'),
      touchMoved: (touch) => {
        log.push('follower.move');
        if (touch.x > 400) touch.takeOver(follower);
      },
      touchEnded: () => log.push('follower.end'),
      wheelTurned: () => false,
    };
    input().follow(above, follower);
    input().down(1, 360, 640);
    input().move(1, 390, 640);
    expect(happened()).toBe('follower.start button.start card.start follower.move button.move card.move');
    input().move(1, 410, 640);
    input().move(1, 411, 640);
    input().up(1, 411, 640);
    expect(happened()).toBe('follower.move button.cancel card.cancel follower.move follower.end');
  });
});

describe('keys', () => {
  it('tell press and release once, and are let go with all touches when the page loses them', () => {
    card();
    const { events } = input();
    events.on(KeyPhase.Down, (code: string) => log.push(`+${code}`));
    events.on(KeyPhase.Up, (code: string) => log.push(`-${code}`));
    input().keyDown('KeyA');
    input().keyDown('KeyA');
    input().keyDown('ArrowUp');
    input().keyUp('KeyA');
    input().keyUp('KeyA');
    expect(happened()).toBe('+KeyA +ArrowUp -KeyA');
    input().down(1, 360, 640);
    input().release();
    input().up(1, 360, 640);
    expect(happened()).toBe('button.start card.start button.cancel card.cancel -ArrowUp');
  });

  it('belong to the engine that runs', () => {
    const before = input();
    startEngine(createTestPlatform());
    expect(input()).toBeInstanceOf(Input);
    expect(input()).not.toBe(before);
  });
});
