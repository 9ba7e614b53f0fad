import { GD } from '../../base/define/GD.ts';
import { game, heroMgr } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MAZE_MOVE_TIME } from '../../record/modes/camp.ts';
import { CampOffer } from './CampOffer.ts';

/** Offers a quarter of an hour in which the team walks through mazes by itself. */
export class ViewMazeCamp extends CampOffer {
  protected override readonly view = GD.View.ViewMazeCamp;

  protected addTime(): void {
    GRecord.campMazeChange(MAZE_MOVE_TIME);
  }

  protected switchOn(): void {
    heroMgr.autoMove = game.isMaze;
  }
}
