import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../../record/GRecord.ts';
import { pauseForPlatform } from './pauseForPlatform.ts';

/** Shows a rewarded ad. During the ad-free time the reward is granted at once. */
export function showRewardAd(ad: number | string, reward?: () => void, fail?: () => void, showFail?: () => void): void {
  if (GRecord.checkAdFree()) {
    GConfig.emitEvent(GD.OnMessage.WatchRewardAdSuccess);
    reward?.();
    return;
  }
  const watched = () => {
    GRecord.addAdCount();
    reward?.();
  };
  const thenGoOn = pauseForPlatform();
  ChannelConfig.showRewardAd(ad, thenGoOn(watched), thenGoOn(fail), thenGoOn(showFail));
}
