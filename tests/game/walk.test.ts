import { prefabs } from 'virtual:prefabs';
import { expect, it, vi } from 'vitest';
import { startGame as startOn } from '../../src/dev/startGame.ts';
import { Animation, type Engine, input } from '../../src/engine/index.ts';
import { nodeAssets } from '../../src/engine/platform/nodeAssets.ts';
import { openTown } from '../../src/town/walk.tsx';
import { startGame } from '../../tools/game.ts';

const STEPS = 10 * 60 * 60;
const KEYS = ['KeyD', 'KeyW', 'KeyA', 'KeyS', 'ArrowRight', 'ArrowUp'];

const walkerOf = ({ scene }: Engine) => scene.find('walker')!;

/** Walks about in the town, another way every second, and tells where that led. */
async function walk(): Promise<string[]> {
  const { engine, platform, play } = startGame();
  const opening = openTown();
  await play(0.2);
  await opening;
  const places: string[] = [];
  for (let step = 0; step < STEPS; step++) {
    if (step % 60 === 0) {
      const key = KEYS[Math.floor(platform.random() * KEYS.length)];
      if (platform.random() < 0.6) input().keyDown(key);
      else input().keyUp(key);
    }
    platform.advance(1000 / 60);
    engine.step(1 / 60);
    if (step % 600 === 599) places.push(`${walkerOf(engine).x} ${walkerOf(engine).y}`);
  }
  expect(walkerOf(engine).getComponentInChildren(Animation)?.isPlaying).toBe(true);
  return places;
}

it('plays ten minutes of the town in seconds, twice alike to the last place', async () => {
  const start = process.cpuUsage();
  const places = await walk();
  // What it cost the processor: on a busy machine the clock tells about the others, too.
  const { user, system } = process.cpuUsage(start);
  expect((user + system) / 1_000_000).toBeLessThan(10);
  expect(new Set(places).size).toBeGreaterThan(places.length / 3);
  expect(await walk()).toEqual(places);
});

it('opens the town also when its sounds do not arrive', async () => {
  const assets = nodeAssets(prefabs);
  const data = async (file: string) => {
    if (file.startsWith('sound/')) throw new Error('offline');
    return assets.data(file);
  };
  const told = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { engine, play } = startOn({ ...assets, data });
  const opening = openTown();
  await play(0.2);
  await opening;
  expect(walkerOf(engine).activeInHierarchy).toBe(true);
  expect(told).toHaveBeenCalledOnce();
  told.mockRestore();
});
