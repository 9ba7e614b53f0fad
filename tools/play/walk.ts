import { seeded } from '../../src/engine/platform/testPlatform.ts';
import { STARTS } from '../../tests/game/bot/starts.ts';
import { Walker } from '../../tests/game/bot/Walker.ts';

const STEPS = 12;

/** Walks for so many minutes from all starts in turn, or repeats one path. Resolves to whether no fault was found. */
export async function playWalk(minutesOrPath = '60', seed = '1'): Promise<boolean> {
  const walker = new Walker(seeded(Number(seed)));
  const end = Date.now() + Number(minutesOrPath) * 60_000;
  let [walks, faults] = [0, 0];
  const tryOut = async (walk: Promise<void>) => {
    walks++;
    await walk.catch(({ message }: Error) => {
      faults++;
      console.log(`✗ ${message}`);
    });
  };
  if (Number.isNaN(end)) await tryOut(walker.follow(minutesOrPath));
  while (Date.now() < end) await tryOut(walker.explore(STARTS[(walks + Number(seed)) % STARTS.length], STEPS));
  console.log(`${faults === 0 ? '✓' : '✗'} ${walks} walks with ${walker.taps} taps, ${faults} with a fault`);
  return faults === 0;
}
