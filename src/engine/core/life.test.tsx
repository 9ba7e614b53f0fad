import { beforeEach, describe, expect, it } from 'vitest';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { at, instantiate } from '../prefab/Prefab.ts';
import { stopTweens, tween } from '../tween/Tween.ts';
import { Component } from './Component.ts';
import { type Engine, startEngine } from './Engine.ts';
import type { Node } from './Node.ts';
import { setErrorSink } from './report.ts';

let log: string[] = [];
let engine: Engine;

/** Tells every step of its life. */
class Witness extends Component {
  title = '';
  other: Node | null = null;
  others: Witness[] = [];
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
    log.push(`${this.title || this.node.name}.${step}`);
    this.act[step]?.();
  }
}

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
  log = [];
  setErrorSink((error) => {
    throw error;
  });
  engine = startEngine(createTestPlatform());
  engine.step(1 / 60);
});

describe('the life of a component', () => {
  it('loads and enables at once, starts in the next frame, ends with the frame', () => {
    const parent = engine.scene.addChild(family());
    expect(happened()).toBe('parent.load child.load parent.enable child.enable');
    log.push('creator');
    engine.step(1 / 60);
    expect(happened()).toBe('creator parent.start child.start parent.update child.update parent.late child.late');

    parent.active = false;
    parent.active = true;
    expect(happened()).toBe('parent.disable child.disable parent.enable child.enable');

    parent.destroy();
    expect(parent.isValid).toBe(false);
    expect(parent.child('child')?.worldPosition).toEqual({ x: 0, y: 0 });
    engine.step(1 / 60);
    expect(happened()).toBe(
      'parent.update child.update parent.late child.late parent.disable child.disable parent.destroy child.destroy',
    );
    expect(engine.scene.children).toHaveLength(0);
  });

  it('starts what is created during a frame in the next one, before its first update', () => {
    const parent = engine.scene.addChild(family());
    const witness = parent.getComponent(Witness)!;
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
    parent.getComponent(Witness)!.act[step] = () => {
      parent.active = false;
    };
    engine.scene.addChild(parent);
    engine.step(1 / 60);
    const first = happened();
    expect(first).not.toMatch(/update|child\.start/);
    expect(first.match(/parent\.load/g)).toHaveLength(1);

    delete parent.getComponent(Witness)!.act[step];
    parent.active = true;
    engine.step(1 / 60);
    const second = happened();
    expect(second).toContain('parent.enable');
    expect(second).toContain('child.start');
    expect(second).not.toContain('parent.load');
    expect(second).toContain('parent.update');
  });

  it('keeps state and children through a detour outside the tree', () => {
    const parent = engine.scene.addChild(family());
    engine.step(1 / 60);
    happened();
    parent.parent = null;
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
    scene.child('map')!.getComponent(Witness)!.act.load = () => {
      found = engine.scene.find('GViewTop/child');
    };
    engine.runScene(scene, () => log.push('launched'));
    expect(happened()).toBe('');
    engine.step(1 / 60);
    expect(happened()).toMatch(/^map\.load map\.enable old\.disable old\.destroy launched map\.start/);
    expect(found).not.toBeNull();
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
    witness.title = 'changed';
    const twin = instantiate(panel);
    const other = twin.getComponent('Witness') as Witness;
    expect([twin.width, other.title]).toEqual([100, 'changed']);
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

describe('game time', () => {
  it('stretches schedules and tweens, and both wait while their node is inactive', () => {
    const node = engine.scene.addChild(
      instantiate(
        <node name="clock">
          <Witness />
        </node>,
      ),
    );
    const witness = node.getComponent(Witness)!;
    let ticks = 0;
    witness.schedule(() => ticks++, 1);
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
    play(1);
    expect([ticks, Math.round(node.x)]).toEqual([4, 400]);
  });

  it('plays chains to the point', () => {
    const thing = { x: 0, y: 0 };
    const calls: string[] = [];
    const step = (seconds: number) => {
      engine.step(seconds);
      return [Number(thing.x.toFixed(3)), thing.y];
    };
    tween(thing)
      .to(0.05, { x: 1 })
      .call(() => calls.push('there'))
      .set({ y: 5 })
      .by(0.05, { x: -1 })
      .repeat(2)
      .start();
    expect(step(0.075)).toEqual([0.5, 5]);
    expect(step(0.05)).toEqual([0.5, 5]);
    expect(step(0.1)).toEqual([0, 5]);
    expect(calls).toEqual(['there', 'there']);

    tween(thing)
      .call(() => calls.push('again'))
      .repeatForever()
      .start();
    step(0.1);
    step(0.1);
    expect(calls).toHaveLength(4);
    stopTweens(thing);
    step(0.1);
    expect(calls).toHaveLength(4);
  });
});
