import { numbers } from '../tables/DbConstNumber.ts';
import { range } from '../tables/kit/range.ts';
import { guard, script, together } from './kit/index.ts';

const WAVES = numbers.MAZE_GUARD_WAVE;
const WAVE_SECONDS = 18;
const SPAWN_POINTS = 6;
/** Places in a guard maze's list of enemies. */
const [ORDINARY_KINDS, ELITE] = [3, 3];

/** Waves grow from one small group to three large ones; every fifth brings an elite. */
function groupsOf(wave: number, stand: number) {
  const groups = range(0, Math.min(Math.floor(wave / 3), 2)).map((group) => ({
    enemy: (wave + group + stand) % ORDINARY_KINDS,
    count: wave <= WAVES / 2 ? 3 : 4,
    point: (wave * 5 + group * 2 + stand) % SPAWN_POINTS,
  }));
  return wave % 5 === 0 ? [...groups, { enemy: ELITE, count: 1, point: groups[0].point }] : groups;
}

/** One script for each guarded building. A wave's groups come in one frame, so the last cannot be won between two. */
export default range(1, 5).map((stand) =>
  script(`guard_${stand}`, {
    start: range(1, WAVES).flatMap((wave) => [
      guard.startWave(WAVE_SECONDS),
      together(...groupsOf(wave, stand).map(guard.spawn)),
      ...(wave < WAVES ? [guard.awaitNextWave()] : []),
    ]),
  }),
);
