/*
 * Runs the engine frame by frame on a test platform and checks in which order components, scenes
 * and events act. A component that logs each of its callbacks hangs on small trees; a test changes
 * something, calls `engine.step`, and compares the joined log with a string. Engine and log are
 * module state that is set anew before each test. Reading the log also empties it, so each
 * expectation covers only what came after the previous reading. The later groups check copies of
 * prefabs, event handlers and node geometry, mostly on returned values instead of the log.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { at, instantiate } from '../prefab/Prefab.ts';
import { tween } from '../tween/Tween.ts';
import { Component } from './Component.ts';
import { type Engine, startEngine } from './Engine.ts';
import { Node } from './Node.ts';
import { setErrorSink } from './report.ts';
import { NodeEvent } from './Transform.ts';

let log: string[] = [];
let engine: Engine;

/** Tells every step of its life. */
class Witness extends Component {
  /**
   * Replaces the node's name in the log, which tells two witnesses on one node apart.
   */
  title = '';
  other: Node | null = null;
  others: Witness[] = [];
  /**
   * What to do inside a callback, keyed by the word that it logs, such as 'load' or 'late'. Tests
   * set and delete entries while the component lives.
   */
  act: Partial<Record<string, () => void>> = {};
  protected override onLoad() {
    this.tell('load');
  }
  protected override onEnable() {
    this.tell('enable');
  }
  protected override start() {
    this.tell('start');
  }
  protected override update() {
    this.tell('update');
  }
  protected override lateUpdate() {
    this.tell('late');
  }
  protected override onDisable() {
    this.tell('disable');
  }
  protected override onDestroy() {
    this.tell('destroy');
  }
  private tell(step: string) {
    // The record comes before the action, so whatever the action causes stands behind its cause in
    // the log.
    log.push(`${this.title || this.node.name}.${step}`);
    this.act[step]?.();
  }
}

/**
 * Two levels with a witness on each, the least that shows whether a callback goes through the
 * whole tree before the next kind begins. It stays outside the scene, so nothing is logged until a
 * test adds it.
 */
const family = () =>
  instantiate(
    <node name="parent">
      <Witness />
      <node name="child">
        <Witness />
      </node>
    </node>,
  );

/** What happened since the last look. */
const happened = () => log.splice(0).join(' ');

beforeEach(() => {
  // An error in a callback is thrown on and not just noted. A test that expects errors sets its
  // own sink, and this line replaces that again before the next test.
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  engine.step(1 / 60);
  log = [];
});

describe('the life of a component', () => {
  it('loads and enables at once, starts in the next frame, ends with the frame', () => {
    const parent = engine.scene.addChild(family());
    expect(happened()).toBe('parent.load child.load parent.enable child.enable');
    // A mark between adding and stepping: `start` has to appear behind it, so it cannot have run
    // inside `addChild`.
    log.push('creator');
    engine.step(1 / 60);
    expect(happened()).toBe('creator parent.start child.start parent.update child.update parent.late child.late');

    // Off and on without a step between: both passes run inside the setter, and neither `load` nor
    // `start` comes a second time.
    parent.active = false;
    parent.active = true;
    expect(happened()).toBe('parent.disable child.disable parent.enable child.enable');

    // Only marks the node. It can still be read, and its components still get `update` and `late`
    // in the next step. Then the whole tree is disabled before anything in it gets `destroy`.
    parent.destroy();
    expect(parent.isValid).toBe(false);
    expect(parent.child('child')?.worldPosition).toEqual({ x: 0, y: 0 });
    engine.step(1 / 60);
    expect(happened()).toBe(
      'parent.update child.update parent.late child.late parent.disable child.disable parent.destroy child.destroy',
    );
    expect(engine.scene.children).toHaveLength(0);
  });

  it('takes along what it destroys at its own end, and late callers do no harm', () => {
    const actor = engine.scene.addChild(family());
    const shadow = engine.scene.addChild(new Node('shadow'));
    // The shadow joins the doomed while the actor is already being buried, and must still go in
    // the same step.
    actor.getComponent(Witness)!.act.destroy = () => shadow.destroy();
    actor.destroy();
    engine.step(1 / 60);
    expect(engine.scene.children).toEqual([]);
    shadow.setPosition(1, 2);
    shadow.scale = 2;
    actor.child('child')!.x = 3;
    // Destruction is complete here, so `addChild` hands the node back without inserting it.
    engine.scene.addChild(shadow);
    expect(engine.scene.children).toEqual([]);
  });

  it('starts what is created during a frame in the next one, before its first update', () => {
    const parent = engine.scene.addChild(family());
    const witness = parent.getComponent(Witness)!;
    // Adds a node from within an update, and only once, since the scene then has two children. Its
    // `load` and `enable` fall between the updates of parent and child; its `start` waits for the
    // next step.
    witness.act.update = () => {
      if (engine.scene.children.length === 1)
        engine.scene.addChild(
          instantiate(
            <node name="late">
              <Witness />
            </node>,
          ),
        );
    };
    engine.step(1 / 60);
    expect(happened()).toMatch(/late\.load late\.enable child\.update/);
    engine.step(1 / 60);
    expect(happened()).toBe('late.start parent.update child.update late.update parent.late child.late late.late');
  });

  it.each(['load', 'enable', 'start'])('may switch its own node off in %s', (step) => {
    const parent = family();
    // Switching off in `load` or `enable` makes the activation stop at its next look at `awake`,
    // so the child is never enabled. In `start` the child is already enabled, but must not start
    // any more.
    parent.getComponent(Witness)!.act[step] = () => {
      parent.active = false;
    };
    engine.scene.addChild(parent);
    engine.step(1 / 60);
    const first = happened();
    expect(first).not.toMatch(/update|child\.start/);
    expect(first.match(/parent\.load/g)).toHaveLength(1);

    // Without this the callback could switch the node off again as soon as it is back.
    delete parent.getComponent(Witness)!.act[step];
    parent.active = true;
    engine.step(1 / 60);
    const second = happened();
    expect(second).toContain('parent.enable');
    expect(second).toContain('child.start');
    expect(second).not.toContain('parent.load');
    expect(second).toContain('parent.update');
  });

  it('may bring its node back, or a sibling away, while they are switched off', () => {
    const parent = engine.scene.addChild(family());
    parent.addChild(new Node('second')).addComponent(Witness);
    const [own, child, second] = parent.getComponentsInChildren(Witness);
    engine.step(1 / 60);
    // The parent wakes again while its own component is going to sleep. `deactivate` then sees
    // `awake` set and returns before it reaches the children, so all three run on.
    own.act.disable = () => {
      parent.active = true;
    };
    parent.active = false;
    expect([own, child, second].map(({ isRunning }) => isRunning)).toEqual([true, true, true]);

    delete own.act.disable;
    // The child's callback moves the second node to the scene before its turn comes. Both places
    // are awake, so it moves without being disabled, and the loop in `deactivate` passes it over
    // because its parent has changed.
    child.act.disable = () => engine.scene.addChild(second.node);
    parent.active = false;
    expect([own, child, second].map(({ isRunning }) => isRunning)).toEqual([false, false, true]);
  });

  it('begins when its node is first active, also if it is added late, and can go alone', () => {
    class Runner extends Witness {
      override title = 'runner';
    }
    const parent = family();
    const child = parent.child('child')!;
    // Switched off before the tree is added, so activation skips it: no `load` until it is first
    // switched on.
    child.active = false;
    engine.scene.addChild(parent);
    engine.step(1 / 60);
    expect(happened()).toBe('parent.load parent.enable parent.start parent.update parent.late');
    child.active = true;
    const runner = parent.addComponent(Runner);
    expect(happened()).toBe('child.load child.enable runner.load runner.enable');
    engine.step(1 / 60);
    expect(happened()).toMatch(/^child\.start runner\.start parent\.update child\.update runner\.update/);
    // A component alone is invalid at once too, but still gets `update` and `late` before it is
    // disabled and destroyed at the end of the step.
    runner.destroy();
    expect([runner.isValid, parent.isValid]).toEqual([false, true]);
    engine.step(1 / 60);
    expect(happened()).toMatch(/child\.late runner\.late runner\.disable runner\.destroy$/);
    expect(parent.getComponent(Runner)).toBeNull();

    // Destroyed before its node ever became active, the component gets no callback at all; the
    // child below is not affected.
    const bare = family();
    bare.getComponent(Witness)!.destroy();
    engine.scene.addChild(bare);
    expect(happened()).toBe('child.load child.enable');
  });

  it('keeps state and children through a detour outside the tree', () => {
    const parent = engine.scene.addChild(family());
    engine.step(1 / 60);
    happened();
    parent.parent = null;
    // A step while the tree is outside shows that nothing in it is updated. Back inside it is
    // enabled again, without a second `load` or `start`.
    engine.step(1 / 60);
    expect(happened()).toBe('parent.disable child.disable');
    engine.scene.addChild(parent);
    engine.step(1 / 60);
    expect(happened()).toBe('parent.enable child.enable parent.update child.update parent.late child.late');
  });

  it('goes on after a callback that throws', () => {
    const errors: unknown[] = [];
    setErrorSink((error) => errors.push(error));
    const parent = engine.scene.addChild(family());
    parent.getComponent(Witness)!.act.update = () => {
      throw new Error('broken');
    };
    engine.step(1 / 60);
    expect(happened()).toContain('child.update');
    expect(errors).toHaveLength(1);
  });
});

describe('a frame', () => {
  const watchSystems = () =>
    engine.addSystem({
      step: () => log.push('physics'),
      arrange: () => log.push('layouts'),
      draw: () => log.push('picture'),
      stop: () => log.push('end'),
    });

  it('updates, moves, updates late, buries and draws, in this order', () => {
    watchSystems();
    const parent = engine.scene.addChild(family());
    // Gets `load`, `enable` and `start` out of the way, so that the next step shows an ordinary
    // frame.
    engine.step(1 / 60);
    happened();
    parent.getComponent(Witness)!.schedule(() => log.push('schedule'));
    tween(parent)
      .call(() => log.push('tween'))
      .start();
    // Doomed before the step, the child still updates, and goes after the late updates but before
    // layouts and drawing, which no longer meet it.
    parent.child('child')!.destroy();
    engine.step(1 / 60);
    expect(happened()).toBe(
      'parent.update child.update schedule tween physics parent.late child.late child.disable child.destroy ' +
        'layouts picture',
    );
  });

  it('ends at once when the game is left in the middle of it', () => {
    watchSystems();
    const parent = engine.scene.addChild(family());
    // Stops the engine from inside the first update. The child's update, physics and drawing must
    // all be missing: the log goes straight to the end of the components and then of the system.
    parent.getComponent(Witness)!.act.update = () => engine.stop();
    engine.step(1 / 60);
    expect(happened()).toMatch(/parent\.update parent\.disable child\.disable parent\.destroy child\.destroy end$/);
  });
});

describe('scenes', () => {
  it('carries kept nodes over untouched, above the new scene, and destroys the rest', () => {
    const root = engine.scene.addChild(family());
    root.name = 'GViewTop';
    engine.scene.addChild(
      instantiate(
        <node name="old">
          <Witness />
        </node>,
      ),
    );
    engine.keep(root);
    engine.step(1 / 60);
    happened();
    let found: Node | null = null;
    const scene = instantiate(
      <node name="game">
        <node name="map">
          <Witness />
        </node>
      </node>,
    );
    // Looks for the kept node during the new scene's `load`, so it must have been moved over
    // before anything there loads.
    scene.child('map')!.getComponent(Witness)!.act.load = () => {
      found = engine.scene.find('GViewTop/child');
    };
    engine.runScene(scene, () => log.push('launched'));
    // `runScene` only takes note of the scene; the change comes with the next step.
    expect(happened()).toBe('');
    engine.step(1 / 60);
    expect(happened()).toMatch(/^old\.disable old\.destroy map\.load map\.enable launched map\.start/);
    expect(found).not.toBeNull();
    // Kept nodes come behind the scene's own children, and later siblings are drawn on top.
    expect(scene.children.map((node) => node.name)).toEqual(['map', 'GViewTop']);
  });
});

describe('prefabs', () => {
  it('binds fields by name, copies nodes with their own references, names what is missing', () => {
    const tree = (
      <node name="panel" width={100}>
        <Witness title="root" other={at('button')} others={[at('button', Witness)]} />
        <node name="button">
          <Witness title="button" />
        </node>
      </node>
    );
    const panel = instantiate(tree);
    const witness = panel.getComponent(Witness)!;
    expect(witness.other).toBe(panel.child('button'));
    // Changed on the living node, not in the tree, so the copy can only have this title if it is
    // made from the current state.
    witness.title = 'changed';
    const twin = instantiate(panel);
    const other = twin.getComponent('Witness') as Witness;
    expect([twin.width, other.title]).toEqual([100, 'changed']);
    // The reference inside the array leads to the twin's own button, not to that of the panel it
    // was copied from.
    expect(other.others[0].node).toBe(twin.child('button'));
    expect(() =>
      instantiate(
        <node name="broken">
          <Witness other={at('nowhere')} />
        </node>,
      ),
    ).toThrow('Prefab "broken": Witness.other: no node "nowhere"');
  });
});

describe('events', () => {
  it('reach handlers in the order of subscription, also on inactive nodes', () => {
    const { events } = engine;
    const parent = engine.scene.addChild(family());
    const [one, other] = parent.getComponentsInChildren(Witness);
    const hear = (name: string) => (value: number) => log.push(name + value);
    // The child's handler subscribes first and is called first, although its node lies deeper in
    // the tree.
    events.on('hit', hear('a'), other);
    events.on('hit', hear('b'), one);
    events.once('hit', hear('c'));
    parent.active = false;
    happened();
    events.emit('hit', 1);
    events.emit('hit', 2);
    expect(happened()).toBe('a1 b1 c1 a2 b2');
    events.clearTarget(other);
    events.emit('hit', 3);
    expect(happened()).toBe('b3');
  });

  it('may be dropped, subscribed to and emitted again by their handlers', () => {
    const { events } = engine;
    // This handler has to be dropped before it is called, or the nested `emit` would run it again.
    // That inner round logs 'second' and clears the event, so 'never' stays silent in both rounds.
    // 'new' subscribes after the clearing and survives, but the outer round, already under way,
    // does not call it.
    events.once('hit', () => {
      log.push('first');
      events.emit('hit');
      events.on('hit', () => log.push('new'));
    });
    events.on('hit', () => {
      log.push('second');
      events.clear('hit');
    });
    events.on('hit', () => log.push('never'));
    events.emit('hit');
    expect(happened()).toBe('first second');
    events.emit('hit');
    expect(happened()).toBe('new');
  });
});

describe('nodes', () => {
  it('carry points and boxes through turned, scaled and mirrored parents', () => {
    const card = engine.scene
      .addChild(
        instantiate(
          <node x={100} y={50} angle={90} scaleX={-2} scaleY={2}>
            <node name="card" x={10} y={20} width={30} height={10} anchorX={0} anchorY={0} />
          </node>,
        ),
      )
      .child('card')!;
    // Rounding removes the tiny remainder that the cosine of 90 degrees leaves, and adding 0 turns
    // -0 into 0, which `toEqual` tells apart.
    const round = (thing: object) => Object.values(thing).map((value) => Math.round(value) + 0);
    // With angle 90 and scales -2 and 2 the parent takes (x, y) to (100 - 2y, 50 - 2x), so the
    // card at (10, 20) lies at (60, 30) in the world.
    expect([round(card.worldPosition), round(card.toLocal(60, 30))]).toEqual([
      [60, 30],
      [0, 0],
    ]);
    expect([round(card.boundingBox), round(card.worldBoundingBox)]).toEqual([
      [10, 20, 30, 10],
      [40, -30, 20, 60],
    ]);
    // Solved backwards: 100 - 2y = 0 and 50 - 2x = 0 give the local position (25, 50).
    card.worldPosition = { x: 0, y: 0 };
    expect(round(card.position)).toEqual([25, 50]);
  });

  it('are drawn by their order, in which equal ones stay as they came, and tell every move', () => {
    const parent = engine.scene.addChild(new Node());
    // Children are sorted at the end of a frame, so the order is read after a step.
    const order = () => {
      engine.step(1 / 60);
      return parent.children.map(({ name }) => name).join('');
    };
    for (const name of 'abcd') parent.addChild(new Node(name));
    const [a, b, c] = parent.children;
    c.zIndex = -0.5;
    b.zIndex = 0.25;
    expect(order()).toBe('cadb');
    // Between d and b the orders still rise (-0.5, 0, 0, 0.25), so the new place holds. Moving c
    // to the end breaks them, and the next sort brings it back to the front.
    a.setSiblingIndex(2);
    expect(order()).toBe('cdab');
    c.setSiblingIndex(3);
    expect(order()).toBe('cdab');
    a.on(NodeEvent.Moved, () => log.push(`${a.x},${a.y}`));
    a.setPosition(1, 2);
    // The same value again is still reported, unlike a size or anchor that did not change.
    a.x = 1;
    expect(happened()).toBe('1,2 1,2');
  });

  it('find components by class, by the name of a class below it, and nearest first', () => {
    class Boss extends Witness {}
    const parent = family();
    parent.child('child')!.addComponent(Boss);
    // Subclasses count, so the boss is found as a `Witness` too, after the plain one that was
    // added to its node earlier.
    const [own, inner, boss] = parent.getComponentsInChildren(Witness);
    expect([parent.getComponentInChildren('Witness'), parent.getComponentInChildren(Boss)]).toEqual([own, boss]);
    expect([boss.node.getComponent('Witness'), boss.node.getComponentAbove(Witness)]).toEqual([inner, inner]);
    // `getComponent` does not look below its own node, and a search by name ends before the base
    // class, so 'Component' finds nothing.
    expect([parent.getComponent('Boss'), boss.node.getComponent('Component')]).toEqual([null, null]);
  });
});
