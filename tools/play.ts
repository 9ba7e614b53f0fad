// npm run play -- [STEPS] [FIRST_SEED]: lets the monkey loose on a new, a middle and a late player.
import { Monkey, STAGES } from '../tests/game/bot/Monkey.ts';

const STEPS_PER_GAME = 1500;
const [steps = 200_000, firstSeed = 1] = process.argv.slice(2).map(Number);

const seen = new Set<string>();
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
    process.exitCode = 1;
  }
  for (const screen of monkey.seen) seen.add(screen);
}
console.log(`${seen.size} different screens were opened`);
process.exit();
