import { GD } from '../../base/define/GD.ts';
import { game, heroMgr } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CampOffer } from './CampOffer.ts';

const SECONDS_PER_AD = 900;

/** Offers a quarter of an hour in which the team walks through mazes by itself. */
export class ViewMazeCamp extends CampOffer {
  protected override readonly view = GD.View.ViewMazeCamp;

  protected addTime(): void {
    GRecord.campMazeChange(SECONDS_PER_AD);
  }

  protected switchOn(): void {
    heroMgr.autoMove = game.isMaze;
  }
}
