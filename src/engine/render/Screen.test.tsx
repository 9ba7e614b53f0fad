import { beforeEach, expect, it } from 'vitest';
import { type Engine, startEngine } from '../core/Engine.ts';
import { createTestPlatform } from '../platform/testPlatform.ts';
import { instantiate } from '../prefab/Prefab.ts';
import { Camera } from './Camera.ts';
import { fitScreen } from './fitScreen.ts';
import { openScreen } from './Screen.ts';
import { Snapshot } from './Snapshot.ts';

let engine: Engine;

beforeEach(() => {
  engine = startEngine(createTestPlatform());
});

it.each([
  ['a phone of the design’s shape', 360, 640, { width: 720, height: 1280 }, [0, 0, 360, 640]],
  ['a long phone', 390, 844, { width: 720, height: 1558 }, [0, 0, 390, 844]],
  ['a longer one than there is', 400, 1000, { width: 720, height: 1680 }, [0, 33, 400, 933]],
  ['a tablet', 768, 1024, { width: 960, height: 1280 }, [0, 0, 768, 1024]],
  ['a wide window', 1920, 960, { width: 960, height: 1280 }, [600, 0, 720, 960]],
  ['a phone on its side', 800, 360, { width: 960, height: 1280 }, [265, 0, 270, 360]],
])('shows the whole design canvas on %s', (_, width, height, visible, place) => {
  const fit = fitScreen({ width, height });
  expect(fit.visible).toEqual(visible);
  expect([fit.x, fit.y, fit.width, fit.height].map(Math.round)).toEqual(place);
});

it('runs without a screen, where pictures of nodes keep their size', async () => {
  expect(await openScreen()).toBe(true);
  const node = engine.scene.addChild(instantiate(<node width={300} height={200} />));
  const snapshot = Snapshot.take(node);
  expect([snapshot.width, snapshot.height]).toEqual([300, 200]);
  snapshot.release();
});

it('looks from where a camera stands', () => {
  const world = engine.scene.addChild(
    instantiate(
      <node>
        <node name="eye" x={1000} y={500} children={<Camera />} />
        <node name="tower" x={1100} y={500} />
      </node>,
    ),
  );
  const eye = world.child('eye')!;
  const tower = world.child('tower')!;
  const camera = eye.getComponent(Camera)!;
  const round = ({ x, y }: { x: number; y: number }) => [Math.round(x), Math.round(y)];
  expect(round(camera.toScreen(tower.worldPosition))).toEqual([460, 640]);
  camera.zoom = 2;
  eye.angle = 90; // tilted to the left, so that the world leans to the right
  expect(round(camera.toScreen(tower.worldPosition))).toEqual([360, 440]);
  expect(round(camera.toWorld({ x: 360, y: 440 }))).toEqual([1100, 500]);
  expect(camera.view).toMatchObject({ width: 640, height: 360 });
  expect(tower.worldPosition).toEqual({ x: 1100, y: 500 });
});
