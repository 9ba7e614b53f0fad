import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';

const AD_KEY = 0;

/** A screen that offers a reward for an ad. Its buttons ask `takesTaps`, so that nothing is paid twice. */
export abstract class RewardAdScreen extends GameScreen {
  private isAdPending = false;

  /** False while an ad is pending, and once the screen is closing. */
  protected get takesTaps(): boolean {
    return this.isValid && !this.isAdPending;
  }

  /** Shows an ad, and calls `reward` if it was watched and the screen is still open. */
  protected watchAd(reward: () => void): void {
    if (!this.takesTaps) return;
    this.isAdPending = true;
    const unlock = () => {
      this.isAdPending = false;
    };
    const watched = () => {
      unlock();
      if (this.isValid) reward();
    };
    GViewTop.showRewardAd(AD_KEY, watched, unlock, unlock);
  }
}
