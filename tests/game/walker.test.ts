import { expect, it } from 'vitest';
import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { Walker } from './bot/Walker.ts';

// `npm run play -- walk` is the long run, from all starts.
const STARTS = ['rich town', 'rich field', 'rich burrow', 'rich won tower'];

it('wherever the player taps, the game goes on and he finds home', { timeout: 180_000 }, async () => {
  const walker = new Walker(seeded(1));
  for (const start of STARTS) await walker.explore(start, 8);
  expect(walker.taps).toBeGreaterThanOrEqual(STARTS.length * 8);
});
