import { expect, it } from 'vitest';
import { Monkey, STAGES } from './bot/Monkey.ts';

// `npm run play -- monkey` is the long run.
it.each(STAGES)(
  'random taps, reloads and network faults do a %s player no harm',
  { timeout: 180_000 },
  async (stage) => {
    const monkey = new Monkey(stage, 1);
    await monkey.play(600);
    expect(monkey.seen.size).toBeGreaterThan(3);
  },
);
