import { CD } from '../../base/define/CD.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { Channel } from './Channel.ts';

const AdResult = { Watched: 0, ClosedEarly: 1 } as const;

/** Base class of the adapters whose app shows a rewarded ad in one call. */
export abstract class ChannelWithHostAds extends Channel {
  protected override m_sSystem = CD.System.Android;

  override showRewardedAd(): void {
    VeskJsb.showRewardedAd((result) => {
      if (result === AdResult.Watched) this.rewardSuccess();
      else if (result === AdResult.ClosedEarly) this.rewardFail();
      else return this.rewardShowFail();
      this.rewardComplete();
    });
  }

  override setClipboardData(text: string, done?: () => void, fail?: () => void): void {
    void VeskJsb.setClipboardData(text).then((isCopied) => (isCopied ? done?.() : fail?.()));
  }
}
