import { GMusic } from '../../base/audio/GMusic.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { engine, resetOnRestart } from '../../engine/index.ts';
import { Channel } from './Channel.ts';

const { MessageKey, PlatformType } = CD;

/** Hosts that may never report a closed ad get the wait block lifted after this many milliseconds. */
const BLOCK_TIME: Partial<Record<CD.PlatformType, number>> = {
  [PlatformType.Byte]: 10_200,
  [PlatformType.TapTap]: 1000,
  [PlatformType.Hykb]: 1000,
};

/** After this many milliseconds without an answer the game goes on. */
export const REWARD_AD_TIMEOUT = 90_000;

const state = resetOnRestart<{ latest: AdRequest | null }>({ latest: null });

/** One request for a rewarded ad. While it is pending it holds the wait block and keeps the music paused. */
class AdRequest {
  isPending = true;
  private isBlocking = true;
  private readonly timers: number[] = [];

  constructor() {
    GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, true);
    GMusic.pauseBGM();
    const { platform } = engine;
    const blockTime = BLOCK_TIME[Channel.PlatformType];
    if (blockTime) this.timers.push(platform.setTimer(() => this.unblock(), blockTime));
    this.timers.push(platform.setTimer(() => this.finish(), REWARD_AD_TIMEOUT));
  }

  /** Only the first outcome counts. One that comes after the time-out still does, until the next request begins. */
  onOutcome(outcome: CD.MessageKey, handler: () => void): void {
    const handleFirst = () => {
      this.ignoreOutcomes();
      handler();
    };
    Channel.registerOnceMessage(outcome, handleFirst, this);
  }

  ignoreOutcomes(): void {
    engine.events.clearTarget(this);
  }

  finish(): void {
    if (!this.isPending) return;
    this.isPending = false;
    for (const timer of this.timers) engine.platform.clearTimer(timer);
    this.unblock();
    GMusic.resumeBGM();
  }

  private unblock(): void {
    if (!this.isBlocking) return;
    this.isBlocking = false;
    GConfig.emitEvent(GD.OnMessage.ShowWaitBlock, false);
  }
}

/** Whether the last ad was neither answered nor timed out. */
export const isRewardAdPending = (): boolean => state.latest?.isPending ?? false;

/**
 * Shows a rewarded ad and calls one of the callbacks. A request made while another is pending counts as not shown. Only
 * this decides which answer counts: adapters pass on all of them, and whoever watched is paid. Check the stock before.
 */
export function showRewardAd(
  _placement: number | string,
  watched?: () => void,
  closedEarly?: () => void,
  notShown?: () => void,
): void {
  if (isRewardAdPending()) {
    notShown?.();
    return;
  }
  state.latest?.ignoreOutcomes();
  const request = new AdRequest();
  state.latest = request;
  request.onOutcome(MessageKey.WatchRewardAdSuccess, () => {
    GConfig.emitEvent(GD.OnMessage.WatchRewardAdSuccess);
    watched?.();
  });
  request.onOutcome(MessageKey.WatchRewardAdFail, () => closedEarly?.());
  request.onOutcome(MessageKey.ShowRewardAdFail, () => {
    notShown?.();
    GConfig.emitEvent(GD.OnMessage.ShowToast, DictManager.getString('toast_show_ad_fail'));
  });
  Channel.instance.showRewardedAd();
}

export function onRewardAdComplete(): void {
  state.latest?.finish();
}
