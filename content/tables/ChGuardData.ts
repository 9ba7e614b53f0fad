import { CHALLENGE_LEVELS, watchMaze } from './kit/mazes.ts';
import { watchDrop } from './kit/rewardDrops.ts';
import { hero } from './kit/rewards.ts';
import { table } from './kit/table.ts';

/** Whose pieces stand for all those that can come: a white, a blue and a purple hero. */
const SHOWN = [10, 70, 0];

export default table('ChGuardData', (row) => {
  // Developers always defend the first level.
  for (const id of [-1, ...CHALLENGE_LEVELS]) {
    const level = Math.max(0, id);
    // Together they are as many as `watchDrop` pays.
    const awards = SHOWN.map((shown, index) => hero(shown, Math.ceil((6 + level - index) / SHOWN.length)));
    row({ id, mazeId: watchMaze(level), awards, drop: watchDrop(level) });
  }
});
