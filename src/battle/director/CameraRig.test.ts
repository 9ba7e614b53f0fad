import { beforeEach, expect, test } from 'vitest';
import { Camera, Node, type Point, startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { CameraRig, type Fight } from './CameraRig.ts';

const FRAME = 1 / 60;
const MAP = { mapWidth: 3000, mapHeight: 3000, cameraBorder: 50, cameraHeadroom: 300 };
const LEADER = { x: 1500, y: 1400 };
const ON_LEADER = { x: 1500, y: 1500 };
const SPOT = { x: 500, y: 900 };
/** At the left edge of the map, and where the camera stands for it. */
const LEFT = { x: 0, y: 1400 };
const ON_LEFT = { x: 310, y: 1500 };

let camera: Camera;
let rig: CameraRig;

beforeEach(() => {
  startEngine(createTestPlatform());
  camera = new Node().addComponent(Camera);
  rig = new CameraRig(camera);
});

function play(frames: number, leader: Point = LEADER, map = MAP, fight: Fight | null = null): Point {
  for (let frame = 0; frame < frames; frame++) rig.update(FRAME, leader, map, fight);
  return { x: Math.round(camera.node.x), y: Math.round(camera.node.y) };
}

test.each([
  ['the lower left corner', { x: 0, y: 0 }, 1, 3000, { x: 310, y: 590 }],
  ['the upper right corner, with headroom', { x: 3000, y: 3000 }, 1, 3000, { x: 2690, y: 2710 }],
  ['a corner, zoomed out', { x: 0, y: 0 }, 0.5, 3000, { x: 670, y: 1230 }],
  ['a map narrower than the view', { x: 0, y: 1400 }, 0.5, 1000, { x: 500, y: 1500 }],
])('the view stays inside the border: %s', (_, leader, zoom, mapWidth, expected) => {
  rig.zoomTo(zoom, 0);
  expect(play(1, leader, { ...MAP, mapWidth })).toEqual(expected);
});

test('it snaps to the leader, waits nine frames, then follows with a lag', () => {
  const moved = { x: 1600, y: 1400 };
  expect(play(1)).toEqual(ON_LEADER);
  expect(play(9, moved)).toEqual(ON_LEADER);
  expect(play(1, moved).x).toBe(1590);
  expect(play(1, moved).x).toBe(1600);
});

/** What the foes at these places need of the picture, whose left and upper edges the display covers. */
const fightAt = (...places: (readonly [x: number, y: number])[]): Fight => ({
  heroes: [],
  foes: places.map(([x, y]) => ({ x, y, radius: 30 })),
  covered: { left: 120, right: 0, bottom: 0, top: 400 },
});

const heroAndFoe: Fight = { ...fightAt([2000, 1400]), heroes: [{ x: 1200, y: 1400, radius: 30 }] };

test.each([
  ['in the middle', fightAt([1400, 1500]), 1, ON_LEADER],
  ['under the buttons at the left', fightAt([1200, 1400]), 1, { x: 1380, y: 1500 }],
  ['under the main task', fightAt([1500, 1800]), 1, { x: 1500, y: 1620 }],
  ['beyond the right edge', fightAt([2000, 900]), 1, { x: 1700, y: 1500 }],
  ['under the buttons, zoomed out', fightAt([1000, 1400]), 0.5, { x: 1420, y: 1500 }],
  ['beyond both sides', fightAt([1000, 1400], [2000, 1400]), 1, ON_LEADER],
  ['beyond the right edge and, with a hero, under the buttons', heroAndFoe, 1, { x: 1410, y: 1500 }],
])('it moves as a fight %s needs, and stays there until the leader walks', (_, fight, zoom, place) => {
  rig.zoomTo(zoom, 0);
  const stops = [fight, fightAt(), null].map((seen) => play(900, LEADER, MAP, seen));
  expect(stops).toEqual([place, place, ON_LEADER]);
});

test.each([
  ['the picture is not centred on him', 200, fightAt(), 760, 355],
  ['it could not uncover the last fight', 300, fightAt([60, 1400]), 860, 395],
])('a leader at the edge of the map sees a fight as soon as elsewhere: %s', (_, x, before, foe, place) => {
  const leader = { x, y: 1400 };
  expect(play(300, leader, MAP, before)).toEqual(ON_LEFT);
  expect(play(60, leader, MAP, fightAt([foe, 1400])).x).toBeGreaterThan(place);
});

test('it comes back to the leader only while he walks, without a jump', () => {
  play(900, LEADER, MAP, fightAt([1200, 1400]));
  const steps = [null, fightAt(), null].map((fight) =>
    Array.from({ length: 60 }, () => {
      const before = camera.node.x;
      rig.update(FRAME, LEADER, MAP, fight);
      return camera.node.x - before;
    }),
  );
  expect(Math.max(...steps.flat())).toBeLessThan(3);
  expect(steps.map((path) => path[59] > 0.1)).toEqual([true, false, true]);
});

test('it stays on an aim point through a change of zoom, until it glides back', () => {
  rig.aimAt(SPOT, 0.5, false);
  expect(play(60)).toEqual(SPOT);
  rig.zoomTo(2, 1);
  expect(play(30)).toEqual(SPOT);
  expect(camera.zoom).toBeCloseTo(1.5);
  rig.aimAt(SPOT, 0.5, true);
  expect(play(15).x).toBeLessThan(1100);
  expect(play(30)).toEqual(ON_LEADER);
});

test('a glance returns by itself, and at once when the leader sets off', () => {
  play(1);
  rig.glanceAt(LEFT, LEADER, MAP);
  expect(play(60)).toEqual(ON_LEFT);
  expect(play(100)).toEqual(ON_LEADER);
  rig.glanceAt(LEFT, LEADER, MAP);
  play(30);
  const ahead = { x: LEADER.x, y: LEADER.y + 100 };
  play(50, ahead);
  expect(play(1, ahead)).toEqual({ x: 1500, y: 1600 });
});

test('a second glance does not throw the camera back to the leader', () => {
  play(1);
  rig.glanceAt(LEFT, LEADER, MAP);
  play(60);
  rig.glanceAt(SPOT, LEADER, MAP);
  expect(play(1)).toEqual(ON_LEFT);
});

test('a new map drops the aim point and keeps the zoom', () => {
  rig.zoomTo(1.5, 0);
  rig.aimAt(SPOT, 0, false);
  play(20);
  rig.reset();
  expect([play(1), camera.zoom]).toEqual([ON_LEADER, 1.5]);
});
