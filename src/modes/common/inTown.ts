import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { game, heroMgr } from '../../battle/running.ts';
import { pretend, type Samples } from '../../screens/samples.ts';

function stayInTown(): void {
  const resume = () => GConfig.emitEvent(GD.OnMessage.GameResume);
  const firstHero = () => heroMgr.heros[0];
  pretend(game, {
    changeMap: resume,
    useGate: resume,
    enterMazeMap: resume,
    exitMazeMap: resume,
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
