import { beforeEach, describe, expect, test } from 'vitest';
import { PROJECT } from '../../base/settings/project.ts';
import {
  CircleCollider,
  type Engine,
  instantiate,
  Node,
  physics,
  RigidBody,
  startEngine,
  TiledMap,
  TileMap,
} from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { AStar } from './AStar.ts';
import { MapTerrain } from './MapTerrain.ts';

// "." ground, "#" wall, "?" a tile that says something, but not how it can be walked on, " " nothing.
const TILES = '.#?';

const draw = (...layers: string[][]): TileMap =>
  new TileMap({
    columns: layers[0][0].length,
    rows: layers[0].length,
    tileWidth: 10,
    tileHeight: 10,
    tiles: [
      { frame: 'grass', properties: { pass: 0 } },
      { frame: 'wall', properties: { pass: 1 } },
      { frame: 'moss', properties: { sound: 'soft' } },
    ],
    layers: layers.map((rows, i) => ({
      kind: 'tiles',
      name: `layer${i}`,
      outside: 0,
      data: [...rows.join('')].map((letter) => TILES.indexOf(letter) + 1),
    })),
  });

let game: Engine;

beforeEach(() => {
  game = startEngine(createTestPlatform());
  physics().setGroups(PROJECT.groups, PROJECT.collisions);
});

function open(...layers: string[][]): MapTerrain {
  const node = instantiate(
    <node>
      <MapTerrain />
      <node>
        <TiledMap map={draw(...layers)} />
      </node>
      <node name="start_pos">
        <node name="1" x={5} y={25} />
        <node name="0" x={15} />
      </node>
    </node>,
  );
  const scene = new Node('scene');
  scene.addChild(node);
  game.runScene(scene);
  game.step(1 / 60);
  const map = node.getComponent(MapTerrain) as MapTerrain;
  map.init(7);
  return map;
}

describe('what can be walked on', () => {
  test('the last layer that says something decides, but any wall wins', () => {
    const map = open(['.#. ', '....'], [' .? ', '  # ']);
    const row = (y: number) => [5, 15, 25, 35].map((x) => map.canTrough({ x, y }));
    expect(row(15)).toEqual([true, false, false, false]);
    expect(row(5)).toEqual([true, true, false, true]);
    expect([map.canTrough({ x: -1, y: 5 }), map.canTrough({ x: 45, y: 25 })]).toEqual([false, true]);
    expect([map.startPos, map.startFace]).toEqual([
      [
        { x: 5, y: 25 },
        { x: 15, y: 0 },
      ],
      [true, false],
    ]);
  });

  test('coming back to a map lays its grid again without new walls', () => {
    const map = open(['.#', '..']);
    const walls = map.node.child('collider')?.children.length;
    AStar.initMap(5, 5);
    map.layGrid();
    expect(map.canTrough({ x: 15, y: 15 })).toBe(false);
    expect(map.node.child('collider')?.children.length).toBe(walls);
  });

  test('walls hold a body inside the map', () => {
    const map = open(['....', '..#.', '....']);
    const walker = instantiate(
      <node group="hero" x={5} y={15}>
        <RigidBody />
        <CircleCollider radius={3} />
      </node>,
    );
    map.addObj(walker);
    const push = (x: number, y: number) => {
      for (let i = 0; i < 60; i++) {
        walker.getComponent(RigidBody)?.setVelocity(x, y);
        game.step(1 / 60);
      }
      return [Math.round(walker.x), Math.round(walker.y)];
    };
    expect(push(60, 0)).toEqual([17, 15]);
    expect(push(0, -60)).toEqual([17, 3]);
    expect(push(60, 0)).toEqual([37, 3]);
  });
});

describe('ways', () => {
  const way = (rows: string[], from: [number, number], to: [number, number]) => {
    const map = open(rows);
    const at = ([x, y]: [number, number]) => ({ x: x * 10 + 5, y: y * 10 + 5 });
    return (
      map
        .searchPathByPos(at(from), at(to))
        ?.map(({ x, y }) => `${x},${y}`)
        .join(' ') ?? null
    );
  };

  test.each([
    ['straight on', ['....', '....'], [0, 0], [3, 0], '0,0 1,0 2,0 3,0'],
    ['never between two corners that touch', ['#.#', '.##', '..#'], [0, 0], [1, 2], null],
    ['around a corner, not across it', ['..#', '.#.', '...'], [0, 2], [2, 0], '0,2 0,1 0,0 1,0 2,0'],
    ['over the row beyond the upper edge', ['.#.', '.#.'], [0, 0], [2, 0], '0,0 0,1 0,2 1,2 2,2 2,1 2,0'],
    ['nowhere into a wall', ['.#', '..'], [0, 0], [1, 1], null],
    ['out of a wall only across a corner', ['...', '.#.', '...'], [1, 1], [2, 2], '1,1 2,2'],
    ['to where it stands', ['..', '..'], [1, 1], [1, 1], '1,1'],
  ] as [string, string[], [number, number], [number, number], string | null][])('%s', (_, rows, from, to, expected) => {
    expect(way(rows, from, to)).toBe(expected);
  });
});
