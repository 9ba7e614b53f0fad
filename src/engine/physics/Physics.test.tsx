/*
 * Runs the physics world inside a whole engine and checks where nodes end up and which contacts
 * their components hear of. Before each test a new engine gets an empty `world` node and the same
 * group pairs; a test then places fighters and bullets with `put`, gives them speeds and lets time
 * pass with `steps`. What was touched is read from the `Log` on each node. Most numbers follow
 * from steps of 1/60 second: a speed of 600 is 10 units a step.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { Component } from '../core/Component.ts';
import { type Engine, startEngine } from '../core/Engine.ts';
import { Node } from '../core/Node.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { BoxCollider, CircleCollider, Collider } from './Collider.ts';
import { physics } from './Physics.ts';
import { RigidBody } from './RigidBody.ts';

class Log extends Component {
  readonly begun: string[] = [];
  readonly ended: string[] = [];
  react: (other: Collider) => void = () => {};

  onBeginContact(other: Collider): void {
    // The name is kept before `react` runs, since that may destroy either node.
    this.begun.push(other.node.name);
    this.react(other);
  }

  onEndContact(other: Collider): void {
    this.ended.push(other.node.name);
  }
}

let game: Engine;
let world: Node;

const steps = (count: number) => {
  for (let i = 0; i < count; i++) game.step(1 / 60);
};

const put = (element: Parameters<typeof instantiate>[0], x = 0, y = 0): Node => {
  const node = instantiate(element);
  // Placed before it joins the world, so that it is never found at the origin on its way to its
  // place.
  node.setPosition(x, y);
  return world.addChild(node);
};

/**
 * With its radius of 30 and the bullet's 10, the two touch while their centres are at most 40
 * apart.
 */
const fighter = (type: RigidBody['type'] = 'dynamic') => (
  <node name="fighter" group="enemy">
    <RigidBody type={type} />
    <CircleCollider radius={30} />
    <Log />
  </node>
);

/**
 * Kinematic, so that it also meets static fighters: a sensor needs one body of the two that is not
 * static.
 */
const bullet = () => (
  <node name="bullet" group="bullet">
    <RigidBody type="kinematic" />
    <CircleCollider radius={10} sensor />
    <Log />
  </node>
);

const logOf = (node: Node): Log => node.getComponent(Log) as Log;
const bodyOf = (node: Node): RigidBody => node.getComponent(RigidBody) as RigidBody;

beforeEach(() => {
  game = startEngine(createTestPlatform());
  world = new Node('world');
  const scene = new Node('scene');
  scene.addChild(world);
  game.runScene(scene);
  // No pair joins enemies with enemies or bullets with the map, so these pass through each other
  // unless a test sets other pairs.
  physics().setGroups(['map', 'enemy', 'ghost', 'bullet'], { map: ['enemy'], bullet: ['enemy', 'ghost'] });
  steps(1);
});

describe('movement', () => {
  test('a wall stops a body, which slides along it; what another group does not touch passes', () => {
    put(
      <node name="wall" group="map">
        <RigidBody type="static" />
        <BoxCollider width={100} height={1000} />
      </node>,
      200,
    );
    const walker = put(fighter());
    const shot = put(bullet());
    for (let i = 0; i < 60; i++) {
      // Set anew in every step, so that the walker keeps pressing against the wall for the whole
      // second.
      bodyOf(walker).setVelocity(300, 100);
      bodyOf(shot).setVelocity(300, 0);
      steps(1);
    }
    // The wall's left side is at 200 - 50 = 150, and a radius of 30 holds the centre at 120.
    // Upwards it still makes its full 100.
    expect(walker.x).toBeGreaterThan(119);
    expect(walker.x).toBeLessThan(121);
    expect(walker.y).toBeCloseTo(100, 0);
    expect(shot.x).toBeCloseTo(300, 3);
  });

  test('damping, game speed and a moved map change the way as told', () => {
    const walker = put(fighter());
    bodyOf(walker).linearDamping = 10;
    bodyOf(walker).setVelocity(600, 0);
    steps(1);
    // An undamped step would be 600 / 60 = 10; damping divides it by 1 + 10 / 60, which leaves
    // about 8.57.
    expect(walker.x).toBeCloseTo(10 / (1 + 10 / 60), 5);

    world.setPosition(1000, 50);
    game.timeScale = 2;
    const other = put(fighter(), 5, 300);
    bodyOf(other).setVelocity(0, 60);
    steps(30);
    // Positions are relative to the moved parent, so its shift does not show. Thirty steps at
    // double speed are one second, and 60 units.
    expect(other.x).toBeCloseTo(5, 3);
    expect(other.y).toBeCloseTo(360, 3);
  });

  test('a heavy body stands firm against light ones, and a wall lets nobody stay in it', () => {
    physics().setGroups(['map', 'enemy'], { enemy: ['enemy', 'map'] });
    const boss = put(fighter(), 100);
    (boss.getComponent(CircleCollider) as CircleCollider).density = 1000;
    bodyOf(boss).linearDamping = 10;
    const light = put(fighter());
    put(
      <node group="map">
        <RigidBody type="static" />
        <BoxCollider width={200} height={200} />
      </node>,
      0,
      1000,
    );
    const stuck = put(fighter(), 110, 1000);
    for (let i = 0; i < 60; i++) {
      bodyOf(light).setVelocity(300, 0);
      steps(1);
    }
    // The two circles touch at a distance of 60, so the light one comes to rest near 40 while the
    // boss hardly gives way.
    expect(boss.x - 100).toBeLessThan(3);
    expect(light.x).toBeGreaterThan(39);
    // The wall ends at 100, so the centre is clear of it at 130. It began 20 too deep, and a rest
    // of less than 2 is let pass.
    expect(stuck.x).toBeGreaterThan(128);
  });

  test('a team leaves the world for a while, and comes back as it was', () => {
    put(fighter('static'));
    const shot = put(bullet(), -100);
    bodyOf(shot).setVelocity(600, 0);
    steps(1);
    shot.parent = null;
    steps(30);
    // One step took it to -90. Outside the world it stays there, though its speed is still set.
    expect([Math.round(shot.x), logOf(shot).begun]).toEqual([-90, []]);
    world.addChild(shot);
    steps(7);
    // Seven more steps of 10 lead to -20. The sweep runs before bodies travel, so the touch at
    // -40, reached in the fifth of them, is reported a step later at the earliest.
    expect([Math.round(shot.x), logOf(shot).begun]).toEqual([-20, ['fighter']]);
  });

  test('placing a node moves its body at once, without touching what lies between', () => {
    const standing = put(fighter('static'), 100);
    const shot = put(bullet());
    steps(1);
    // The jump from 0 to 200 passes over the fighter at 100; only the places at which a step finds
    // the bullet count.
    shot.x = 200;
    steps(2);
    expect(logOf(standing).begun).toEqual([]);
    shot.x = 100;
    steps(1);
    expect(logOf(standing).begun).toEqual(['bullet']);
  });

  test('what is scaled to nothing, or has no number for a speed, leaves all others alone', () => {
    physics().setGroups(['enemy'], { enemy: ['enemy'] });
    const walker = put(fighter());
    const box = put(
      <node group="enemy" scale={0}>
        <RigidBody />
        <BoxCollider />
      </node>,
      500,
    );
    const camp = put(<node scale={0} />, 0, 500);
    const guard = camp.addChild(put(fighter(), 30, 40));
    const lost = put(fighter(), 900);
    // 0 / 0 is NaN, which would spread to whatever is calculated with it.
    bodyOf(lost).setVelocity(0 / 0, 0);
    const places = () => [walker, box, guard, lost].map(({ x, y }) => [Math.round(x), Math.round(y)]);
    bodyOf(walker).setVelocity(60, 0);
    steps(10);
    expect(places()).toEqual([
      [10, 0],
      [500, 0],
      [30, 40],
      [900, 0],
    ]);
    // Back at full size, the box and the guard must take part again. The guard is then at (30,
    // 540) in the world, just where the next fighter is put.
    box.scale = 1;
    camp.scale = 1;
    const shot = put(fighter(), 30, 540);
    steps(10);
    // Only the first two are compared, since the guard and the new fighter lie on each other and
    // are pushed apart.
    expect(places().slice(0, 2)).toEqual([
      [20, 0],
      [500, 0],
    ]);
    expect(logOf(shot).begun).toEqual(['fighter']);
  });

  test('things move alike in every frame of a screen whose frames are not exactly as long as a step', () => {
    const walker = put(fighter());
    bodyOf(walker).setVelocity(60, 0);
    const ways = new Map<number, number>();
    for (let frame = 0; frame < 1200; frame++) {
      const { x } = walker;
      // Frames are in turn 0.0001 seconds too short, exact and too long, like those of a real
      // screen.
      game.step(1 / 59.94 + (frame % 3) / 10_000 - 1 / 10_000);
      const way = Math.round(walker.x - x);
      ways.set(way, (ways.get(way) ?? 0) + 1);
    }
    // Once a step was missing.
    expect(Object.fromEntries(ways)).toEqual({ 1: 1199, 2: 1 });
    for (let frame = 0; frame < 144; frame++) game.step(1 / 144);
    // 1261.2 steps have passed, and the last one is under way.
    expect(walker.x).toBeCloseTo(1262, 0);
  });
});

describe('contacts', () => {
  test.each(['static', 'kinematic', 'dynamic'] as const)('a bullet meets a %s fighter once', (type) => {
    const target = put(fighter(type), 50);
    const shot = put(bullet());
    bodyOf(shot).setVelocity(600, 0);
    // The bullet goes from 0 to 120 and overlaps the fighter at 50 between 10 and 90, so it both
    // enters and leaves.
    steps(12);
    expect([logOf(shot).begun, logOf(target).begun]).toEqual([['fighter'], ['bullet']]);
    expect(logOf(shot).ended).toEqual(['fighter']);
    expect(target.x).toBe(50);
  });

  test('a boss that starts to walk, grows, changes its group or stands in a pause is not hit again', () => {
    const boss = put(fighter('static'));
    const shot = put(bullet());
    steps(2);
    bodyOf(boss).type = 'dynamic';
    steps(2);
    boss.scale = 1.5;
    steps(2);
    // Bullets are paired with ghosts as well, so the contact may go on through the change of
    // group.
    boss.group = 'ghost';
    steps(2);
    // With no body running, a step returns before the sweep, so the contact is neither ended nor
    // begun anew afterwards.
    world.active = false;
    steps(5);
    world.active = true;
    steps(2);
    expect(logOf(shot).begun).toEqual(['fighter']);
    expect(logOf(shot).ended).toEqual([]);
    bodyOf(boss).type = 'static';
    shot.x = 500;
    steps(1);
    expect(logOf(shot).ended).toEqual(['fighter']);
  });

  test('switching a collider on touches everything it overlaps already', () => {
    const target = put(fighter('static'));
    const shot = put(bullet());
    const collider = shot.getComponent(CircleCollider) as CircleCollider;
    collider.enabled = false;
    steps(3);
    expect(logOf(target).begun).toEqual([]);
    // Each round off and on again counts as a new touch, though nothing has moved.
    for (let i = 0; i < 2; i++) {
      collider.enabled = true;
      steps(1);
      collider.enabled = false;
      steps(1);
    }
    expect(logOf(target).begun).toEqual(['bullet', 'bullet']);
  });

  test('a callback may destroy its own node, make new bodies and switch colliders', () => {
    const target = put(fighter('static'));
    const shot = put(bullet());
    const log = logOf(shot);
    log.react = () => {
      shot.destroy();
      put(fighter(), 500);
      (target.getComponent(CircleCollider) as CircleCollider).enabled = false;
    };
    steps(3);
    expect(shot.isValid).toBe(false);
    expect(log.begun).toEqual(['fighter']);
    put(bullet());
    steps(3);
    // The one entry is from the first bullet; the second finds the fighter's collider switched
    // off.
    expect(logOf(target).begun).toEqual(['bullet']);
  });

  test('nobody is hit any more who goes with a node above', () => {
    const camp = put(<node />);
    camp.addChild(put(fighter('static')));
    const shots = [put(bullet()), put(bullet())].map(logOf);
    for (const shot of shots) shot.react = () => camp.destroy();
    steps(1);
    // Both touches come from the same sweep. The first report destroys the camp and the fighter in
    // it, so the second is dropped.
    expect(shots.flatMap(({ begun }) => begun)).toEqual(['fighter']);
  });

  test('a bullet that goes into a pool hits nobody else, and when it is shot again whomever it meets', () => {
    const targets = [put(fighter('static')), put(fighter('static'))];
    const shot = put(bullet());
    const hits = () => targets.map((target) => logOf(target).begun.length);
    logOf(shot).react = () => {
      shot.parent = null;
    };
    steps(1);
    // Sorted, since it does not matter which of the two is hit first. The other touch is dropped
    // because the bullet no longer runs.
    expect(hits().sort()).toEqual([0, 1]);
    world.addChild(shot);
    steps(1);
    // Shot again, it hits one target and leaves at once, which makes two hits in all, whichever
    // target it was.
    expect(hits()[0] + hits()[1]).toBe(2);
  });

  test('a part that is taken off before its body was made touches nothing', () => {
    const target = put(fighter('static'));
    const show = put(bullet());
    // Both parts are taken off before the first step, when the world has not yet built any shape
    // for them.
    bodyOf(show).destroy();
    const plain = put(bullet());
    plain.getComponent(CircleCollider)?.destroy();
    steps(3);
    expect([logOf(target).begun, show.getComponent(RigidBody)]).toEqual([[], null]);
  });

  test('one body has several shapes, told apart by their tags, which a callback may change', () => {
    const target = put(
      <node name="fighter" group="enemy">
        <RigidBody type="static" />
        <CircleCollider radius={30} />
        <CircleCollider radius={100} sensor tag={1} />
      </node>,
    );
    const shot = put(bullet(), -200);
    const tags: number[] = [];
    logOf(shot).react = (other) => {
      tags.push(other.tag);
      // The large circle is touched at 100 + 10 = 110. Shrunk to 10, it lies within the small one,
      // which the bullet then meets first, at 40.
      if (other instanceof CircleCollider && other.tag === 1) other.radius = 10;
    };
    bodyOf(shot).setVelocity(600, 0);
    steps(12);
    expect([tags, Math.round(shot.x)]).toEqual([[1], -80]);
    steps(6);
    expect([tags, target.getComponent(Collider)?.tag]).toEqual([[1, 0], 0]);
  });

  test('a long sensor touches by its shape as it is turned, not by the rectangle around it', () => {
    const onItsLine = put(fighter('static'), 100, 100);
    const inItsCorner = put(fighter('static'), 100, -100);
    const beam = put(
      <node name="beam" group="bullet" angle={45}>
        <RigidBody type="kinematic" />
        <BoxCollider width={400} height={20} sensor />
      </node>,
    );
    steps(2);
    // The beam runs through (100, 100). The rectangle around it reaches about 148 each way and so
    // covers (100, -100) too, but that fighter is 141 from the beam's middle line and would touch
    // at 40.
    expect([logOf(onItsLine).begun, logOf(inItsCorner).begun]).toEqual([['beam'], []]);
    beam.angle = -45;
    steps(1);
    expect([logOf(onItsLine).ended, logOf(inItsCorner).begun]).toEqual([['beam'], ['beam']]);
  });

  test('in a crowd, sensors report exactly the pairs that overlap', () => {
    // Spreads things over 0 to 400 in a way that looks random but is the same in every run.
    const scatter = (i: number, step: number) => (i * step) % 401;
    const targets = Array.from({ length: 20 }, (_, i) => put(fighter('static'), scatter(i, 149), scatter(i, 67)));
    const shots = Array.from({ length: 60 }, (_, i) => put(bullet(), scatter(i, 211), scatter(i, 97)));
    for (const [i, shot] of shots.entries()) bodyOf(shot).setVelocity(i % 2 ? 300 : -300, 0);
    steps(20);
    for (const shot of shots) bodyOf(shot).setVelocity(0, 0);
    // A sweep sees the places from before its step's travel. One step at rest lets it see the
    // final ones, which the distances below are measured from.
    steps(1);
    const touching = shots.map((shot) => logOf(shot).begun.length - logOf(shot).ended.length);
    const near = shots.map(({ x, y }) => targets.filter((one) => Math.hypot(one.x - x, one.y - y) <= 40).length);
    expect(touching).toEqual(near);
    // Without an overlap anywhere, the comparison above would prove nothing.
    expect(Math.max(...near)).toBeGreaterThan(0);
  });

  test('somebody placed inside an area triggers it', () => {
    const area = put(
      <node name="area" group="enemy">
        <RigidBody type="static" />
        <BoxCollider width={4000} height={4000} sensor />
        <Log />
      </node>,
    );
    physics().setGroups(['enemy', 'leader'], { leader: ['enemy'] });
    // It stands 2000 from the nearest side, so being inside has to count without crossing an edge.
    const leader = put(fighter());
    leader.group = 'leader';
    steps(2);
    expect(logOf(area).begun).toEqual(['fighter']);
  });
});
