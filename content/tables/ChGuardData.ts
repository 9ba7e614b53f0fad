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
    const each = Math.ceil((6 + level) / SHOWN.length);
    row({ id, mazeId: watchMaze(level), awards: SHOWN.map((shown) => hero(shown, each)), drop: watchDrop(level) });
  }
});
