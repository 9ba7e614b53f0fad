import { Monkey, STAGES } from '../../tests/game/bot/Monkey.ts';

const STEPS_PER_GAME = 1500;

/** Lets the monkey loose on a new, a middle and a late player. Resolves to whether nothing broke. */
export async function playMonkey(steps = 200_000, firstSeed = 1): Promise<boolean> {
  const seen = new Set<string>();
  let isSound = true;
  for (let seed = firstSeed; (seed - firstSeed) * STEPS_PER_GAME < steps; seed++) {
    const stage = STAGES[seed % STAGES.length];
    const monkey = new Monkey(stage, seed);
    try {
      await monkey.play(STEPS_PER_GAME);
      console.log(`✓ ${stage} player, seed ${seed}: ${monkey.seen.size} screens`);
    } catch (failure) {
      const { message, cause } = failure as Error;
      const where = (cause as Error).stack?.split('\n').slice(1, 6).join('\n');
      console.log(`✗ ${message}\n${where}`);
      isSound = false;
    }
    for (const screen of monkey.seen) seen.add(screen);
  }
  console.log(`${seen.size} different screens were opened`);
  return isSound;
}
