import { expect, test, vi } from 'vitest';
import { instantiate, type Point, startEngine, TiledMap, TileMap } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { MapTerrain } from '../world/MapTerrain.ts';
import { distance, polar } from './geometry.ts';
import { type Mover, probeOf, steer, walkablePointNear } from './steering.ts';

const TILE = 128;
const PROBE = 50;

/** "#" is a wall; A and B mark two points. */
function mapOf(...rows: string[]) {
  startEngine(createTestPlatform());
  const letters = [...rows.join('')];
  const columns = rows[0].length;
  const tiles = new TileMap({
    columns,
    rows: rows.length,
    tileWidth: TILE,
    tileHeight: TILE,
    tiles: [0, 1].map((pass) => ({ frame: 'tile', properties: { pass } })),
    layers: [{ kind: 'tiles', name: 'ground', outside: 0, data: letters.map((letter) => (letter === '#' ? 2 : 1)) }],
  });
  const map = instantiate(
    <node>
      <TiledMap map={tiles} />
    </node>,
  ).addComponent(MapTerrain);
  map.init(1);
  const [a, b] = ['A', 'B'].map((mark): Point => {
    const index = letters.indexOf(mark);
    return { x: ((index % columns) + 0.5) * TILE, y: (rows.length - Math.floor(index / columns) - 0.5) * TILE };
  });
  return { map, a, b };
}

test.each([
  ['open ground', ['#####', '#A.B#', '#####']],
  ['a wall in between', ['#######', '#A.#.B#', '#..#..#', '#.....#', '#######']],
  ['a dead end that points at the goal', ['#######', '#.....#', '#.###.#', '#.A.#B#', '#######']],
])('a mover reaches its goal across %s without entering a wall', (_, rows) => {
  const { map, a, b } = mapOf(...rows);
  const mover: Mover = { path: null, moveAngle: 0 };
  let place = a;
  for (let step = 0; step < 400 && distance(place, b) > 5; step++) {
    expect(steer(mover, map, place, b, PROBE)).toBe(true);
    place = polar(place, mover.moveAngle, 4);
    expect(map.canTrough(place)).toBe(true);
  }
  expect(distance(place, b)).toBeLessThanOrEqual(5);
  expect(mover.path).toBeNull();
});

test.each([
  ['the smallest foe', 35],
  ['a boss', 62],
])('%s finds the way out of a corner where two walls stop it', (_, radius) => {
  const { map, a, b } = mapOf('######', '#...B#', '#.##.#', '#.A#.#', '#....#', '######');
  const mover: Mover = { path: null, moveAngle: 0 };
  const gap = TILE / 2 - radius;
  steer(mover, map, { x: a.x + gap, y: a.y + gap }, b, probeOf(radius));
  expect(mover.path).not.toBeNull();
});

test('where there is no way it says so, and searches only once', () => {
  const { map, a, b } = mapOf('#####', '#A#B#', '#####');
  const search = vi.spyOn(map, 'searchPathByPos');
  const mover: Mover = { path: null, moveAngle: 0 };
  const atWall = { x: a.x + 30, y: a.y };
  expect([1, 2, 3].map(() => steer(mover, map, atWall, b, PROBE))).toEqual([false, false, false]);
  expect(search).toHaveBeenCalledOnce();
});

test('nobody is placed in a wall or behind it', () => {
  const { map, a } = mapOf('#####', '#A#B#', '#####');
  const cells = Array.from({ length: 50 }, () => map.convertPosToGrid(walkablePointNear(map, a, 30, 300)));
  expect(cells).toEqual(cells.map(() => ({ x: 1, y: 1 })));
  expect(walkablePointNear(map, a, 200, 300)).toEqual(a);
});
