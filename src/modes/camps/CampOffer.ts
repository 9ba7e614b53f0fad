import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** Offers a timed comfort for an ad. */
export abstract class CampOffer extends GameScreen {
  /** Adds the time to the record. */
  protected abstract addTime(): void;
  protected abstract switchOn(): void;

  onClickAd(): void {
    if (!this.isValid) return;
    GViewTop.showRewardAd(0, () => {
      this.addTime();
      GRecord.saveGameRecord();
      // After a late answer the time waits for the next camp or maze.
      if (!this.isValid) return;
      this.switchOn();
      this.node.destroy();
    });
  }
}
