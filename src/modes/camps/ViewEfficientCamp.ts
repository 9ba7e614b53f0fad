import { GD } from '../../base/define/GD.ts';
import { game } from '../../battle/running.ts';
import { GRecord } from '../../record/GRecord.ts';
import { EFFICIENT_CAMP_TIME } from '../../record/modes/camp.ts';
import { CampOffer } from './CampOffer.ts';

/** Offers half an hour of faster, richer camping. */
export class ViewEfficientCamp extends CampOffer {
  protected override readonly view = GD.View.ViewEfficientCamp;

  protected addTime(): void {
    GRecord.campEfficientChange(EFFICIENT_CAMP_TIME);
  }

  protected switchOn(): void {
    // Only the end of a camp takes the double speed back.
    if (game.isCamp) game.startEfficientCamp();
  }
}
