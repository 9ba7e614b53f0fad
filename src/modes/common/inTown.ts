import { game, heroMgr } from '../../battle/running.ts';
import { pretend, type Samples } from '../../screens/samples.ts';

function stayInTown(): void {
  const stay = () => {};
  const firstHero = () => heroMgr.heros[0];
  pretend(game, {
    changeMap: stay,
    useGate: stay,
    enterMazeMap: stay,
    exitMazeMap: stay,
    addHero: firstHero,
    addSupportHero: firstHero,
  });
}

/** Samples whose buttons start no journey and add nobody to the team. */
export const inTown = (samples: Samples): Samples =>
  Object.fromEntries(
    Object.entries(samples).map(([name, open]) => [
      name,
      () => {
        stayInTown();
        return open();
      },
    ]),
  );
