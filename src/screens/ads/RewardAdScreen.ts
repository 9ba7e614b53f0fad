import { isRewardAdPending } from '../../online/channel/rewardAds.ts';
import { GameScreen } from '../GameScreen.ts';
import { GViewTop } from '../GViewTop.ts';

const AD_KEY = 0;

/** A screen that offers a reward for an ad. Its buttons ask `takesTaps`, so that nothing is paid twice. */
export abstract class RewardAdScreen extends GameScreen {
  /** False while an ad is pending, and once the screen is closing. */
  protected get takesTaps(): boolean {
    return this.isValid && !isRewardAdPending();
  }

  /** While an ad is on its way, whoever left would watch it for nothing. */
  protected override get canClose(): boolean {
    return this.takesTaps;
  }

  /** Shows an ad, and calls `reward` if it was watched and the screen is still open. */
  protected watchAd(reward: () => void): void {
    if (this.takesTaps) GViewTop.showRewardAd(AD_KEY, () => this.isValid && reward());
  }
}
