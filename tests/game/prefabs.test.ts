import { prefabs } from 'virtual:prefabs';
import { beforeEach, expect, it } from 'vitest';
import { instantiate } from '../../src/engine/index.ts';
import { startGame } from '../../tools/game.ts';

beforeEach(() => void startGame());

it('builds every prefab', async () => {
  const faults: string[] = [];
  for (const [place, load] of Object.entries(prefabs)) {
    try {
      instantiate((await load()).default);
    } catch (error) {
      faults.push(`${place}: ${(error as Error).message}`);
    }
  }
  expect(faults).toEqual([]);
});
