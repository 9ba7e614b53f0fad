import { CD } from '../../../base/define/CD.ts';
import type { DbChannel } from '../../../base/tables/system.ts';
import { JSTools } from '../../../base/utils/JSTools.ts';
import { error, log } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import { Channel } from '../Channel.ts';
import { ATAndroid, ATAndroidRewardedVideo } from './ATAndroid.ts';

/** Milliseconds between two looks at whether an ad is loaded. */
const POLL_INTERVAL = 5000;

/** Base class of the store adapters whose rewarded ads come from the ad-mediation service, which is kept loaded. */
export abstract class ChannelTopOn extends Channel {
  protected override m_sSystem = CD.System.Android;
  private m_rewardId = '';
  private m_isVideoComplete = false;

  override initAdConfig(config: DbChannel): void {
    super.initAdConfig(config);
    ATAndroid.setLogDebug(true);
    if (config.appId && config.appKey) ATAndroid.initSDK(config.appId, config.appKey);
    this.initRewardAd();
  }

  private initRewardAd(): void {
    const [placement] = this.adConfig.reward;
    if (JSTools.isNullStr(placement)) {
      error('rewardId is null!');
      return;
    }
    this.m_rewardId = placement;
    const complete = () => {
      this.m_isVideoComplete = true;
    };
    ATAndroidRewardedVideo.setAdListener({
      onRewardedVideoAdLoaded: () => log('rewarded video loaded'),
      onRewardedVideoAdFailed: () => log('rewarded video not loaded'),
      onRewardedVideoAdPlayStart: () => log('rewarded video started'),
      onRewardedVideoAdPlayClicked: () => log('rewarded video clicked'),
      onRewardedVideoAdPlayEnd: complete,
      onReward: complete,
      onRewardedVideoAdPlayFailed: () => {
        this.loadRewardedAd();
        this.rewardShowFail();
      },
      onRewardedVideoAdClosed: () => this.onAdClosed(),
    });
    this.loadRewardedAd();
    const poll = () => {
      this.autoReloadRewardAd();
      engine.platform.setTimer(poll, POLL_INTERVAL);
    };
    engine.platform.setTimer(poll, POLL_INTERVAL);
  }

  private loadRewardedAd(): void {
    ATAndroidRewardedVideo.loadRewardedVideo(this.m_rewardId, { userID: 'test_user_id', media_ext: 'test_user_data' });
  }

  private autoReloadRewardAd(): void {
    if (this.m_bHasRewardAd) return;
    try {
      const { isLoading, isReady } = JSON.parse(ATAndroidRewardedVideo.checkAdStatus(this.m_rewardId));
      if (isLoading) return;
      if (isReady) this.m_bHasRewardAd = true;
      else this.loadRewardedAd();
    } catch (failure) {
      error('The status of the rewarded video cannot be read', failure);
    }
  }

  override showRewardedAd(): void {
    this.m_isVideoComplete = false;
    if (ATAndroidRewardedVideo.hasAdReady(this.m_rewardId)) {
      ATAndroidRewardedVideo.showAd(this.m_rewardId);
      return;
    }
    // An ad that was ready has expired; the next poll loads another.
    this.m_bHasRewardAd = false;
    this.rewardShowFail();
  }

  private onAdClosed(): void {
    if (this.m_isVideoComplete) this.rewardSuccess();
    else this.rewardFail();
    this.rewardComplete();
    this.m_bHasRewardAd = false;
  }
}
