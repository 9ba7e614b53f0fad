import { JSTools } from '../../../base/utils/JSTools.ts';
import { error } from '../../../base/utils/log.ts';
import { engine } from '../../../engine/index.ts';
import type { Channel } from '../Channel.ts';
import { type Overlay, promised } from './runtime.ts';

/** Milliseconds within which an ad must be on screen, and before the next unit is tried after an error. */
const SHOW_TIMEOUT = 10_000;
const RETRY_PAUSE = 3000;

interface RewardedVideoSetup {
  units: readonly string[];
  /** Whether the rotation may begin at any unit, which spreads the players over them. */
  startsAnywhere: boolean;
  create(unit: string): Overlay | undefined;
  /** The Byte runtime has one ad at a time: it loads only when asked, and only after the last one is destroyed. */
  isSingleton: boolean;
}

/** The rewarded ads of a mini-game runtime. Each request creates an ad object; the ad units are used in rotation. */
export class RewardedVideo {
  private ad: Overlay | undefined;
  private unitIndex = 0;
  /** Tells the open request from older ones. */
  private request: object | null = null;
  private showTimer = 0;
  private retryTimer = 0;

  constructor(
    private readonly channel: Channel,
    private readonly setup: RewardedVideoSetup,
  ) {
    const { units, startsAnywhere } = setup;
    if (startsAnywhere && units.length > 0) this.unitIndex = JSTools.randomInt(0, units.length - 1);
  }

  show(): void {
    this.request = {};
    this.showTimer = engine.platform.setTimer(() => this.channel.rewardShowFail(), SHOW_TIMEOUT);
    this.tryNextUnit();
  }

  /** Ends the request, whatever became of it. */
  reset(): void {
    this.request = null;
    engine.platform.clearTimer(this.showTimer);
    engine.platform.clearTimer(this.retryTimer);
    this.discard().catch(error);
  }

  private tryNextUnit(pause = 0): void {
    const { request } = this;
    const next = () => {
      if (this.request !== request) return;
      if (pause > 0) this.retryTimer = engine.platform.setTimer(() => this.load(), pause);
      else this.load();
    };
    // After a failed destruction nothing can be created; the time-out then ends the request.
    if (this.setup.isSingleton && this.ad) this.discard().then(next, error);
    else {
      this.discard().catch(error);
      next();
    }
  }

  private load(): void {
    const { units, create, isSingleton } = this.setup;
    const unit = units[this.unitIndex++ % units.length];
    const ad = JSTools.isNullStr(unit) ? undefined : create(unit);
    if (!ad) {
      error('no rewarded ad for the unit', unit);
      this.tryNextUnit(RETRY_PAUSE);
      return;
    }
    this.ad = ad;
    let isLoading = true;
    const whileLoading = (step: () => void) => () => {
      if (ad !== this.ad || !isLoading) return;
      isLoading = false;
      step();
    };
    ad.onLoad(whileLoading(() => this.present(ad)));
    ad.onError(whileLoading(() => this.tryNextUnit(RETRY_PAUSE)));
    ad.onClose((result) => {
      if (ad !== this.ad) return;
      if (result?.isEnded) this.channel.rewardSuccess();
      else this.channel.rewardFail();
      this.channel.rewardComplete();
    });
    if (isSingleton) ad.load();
  }

  private present(ad: Overlay): void {
    this.channel.rewardLoadSuccess();
    const onShown = () => {
      if (ad !== this.ad) return;
      engine.platform.clearTimer(this.showTimer);
      this.channel.rewardShowSuccess();
    };
    // A runtime that refuses at once would otherwise be asked in a loop that no timer can end.
    const onRefused = () => ad === this.ad && this.tryNextUnit(1);
    promised(ad.show()).then(onShown, onRefused);
  }

  private async discard(): Promise<void> {
    const { ad } = this;
    if (!ad) return;
    this.ad = undefined;
    ad.offLoad();
    ad.offError();
    ad.offClose();
    await ad.destroy();
  }
}
