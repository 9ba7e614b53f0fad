import { error } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import type { Channel } from '../Channel.ts';
import { REWARD_AD_TIMEOUT } from '../rewardAds.ts';
import { type Overlay, promised, type RuntimeError } from './runtime.ts';

/** Milliseconds before an ad that failed is loaded again. */
const RETRY_PAUSE = 3000;

/** The full-screen ad between two screens of a mini-game. It is kept loaded. */
export class Interstitial {
  isReady = false;
  /** Runs while the ad is on screen, in case the runtime never reports its end. */
  private endTimer: number | null = null;

  constructor(
    private readonly channel: Channel,
    private readonly ad: Overlay,
    /** The error codes by which the runtime says that ads were asked for too often. */
    private readonly limits: { onShow: readonly number[]; onLoad: readonly number[] },
  ) {
    ad.onError((failure) => {
      error('interstitial', failure);
      if (!limits.onLoad.includes(failure.errCode ?? 0)) this.loadLater();
    });
    ad.onLoad(() => {
      this.isReady = true;
    });
    ad.onClose(() => {
      this.isReady = false;
      ad.load();
      this.end();
    });
    ad.load();
  }

  show(): void {
    this.isReady = false;
    this.endTimer = engine.platform.setTimer(() => this.end(), REWARD_AD_TIMEOUT);
    const onRefused = ({ errCode = 0 }: RuntimeError) => {
      if (this.limits.onShow.includes(errCode)) this.isReady = true;
      else this.loadLater();
      this.end();
    };
    promised(this.ad.show()).then(() => this.channel.interShowSuccess(), onRefused);
  }

  private end(): void {
    if (this.endTimer === null) return;
    engine.platform.clearTimer(this.endTimer);
    this.endTimer = null;
    this.channel.interComplete();
  }

  private loadLater(): void {
    engine.platform.setTimer(() => this.ad.load(), RETRY_PAUSE);
  }
}
