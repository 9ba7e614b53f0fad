import { game as battle, isBattleRunning, MAIN_MAP_ID } from '../battle/running.ts';
import { rollBack } from '../record/saving/checkpoint.ts';
import { getRecordString } from '../record/saving/save.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { closeScreens, staysBlocked } from './closeScreens.ts';
import { sampleFiles, screens } from './screens.ts';
import type { Game } from './startGame.ts';

/** Opens one sample after another over the same town, because starting a game takes ten times as long as a screen. */
export class SampleTour {
  /** The names of the samples in each file. */
  readonly files = Object.entries(sampleFiles).map(([path, samples]) => ({ path, names: Object.keys(samples) }));
  private readonly record = getRecordString();

  constructor(private readonly game: Game) {}

  /** False after a sample has left the town; the tour then needs a new game. */
  get isInTown(): boolean {
    return isBattleRunning() && battle.curMap.id === MAIN_MAP_ID;
  }

  /** Replaces what is open with a sample. As in the all-screens test, those of one file share their record. */
  async open(name: string): Promise<void> {
    await staysBlocked(this.game);
    await closeScreens(this.game);
    GViewTop.instance?.clearToast();
    if (this.files.some(({ names }) => names[0] === name)) {
      rollBack(this.record);
    }
    screens[name]();
  }
}
