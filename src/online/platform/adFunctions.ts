import type { HostTools } from './createBrowserHost.ts';
import { showAdSheet } from './sheets.ts';

/** Settings of the ad service. They hold the key of the app, so they are not logged either. */
const SETTINGS = [
  'topon_i',
  'topon_initSDK',
  'topon_initCustomMap',
  'topon_setPlacementCustomMap',
  'topon_setGDPRLevel',
  'topon_getUserLocation',
  'topon_showGDPRAuth',
  'topon_setLogDebug',
  'topon_deniedUploadDeviceInfo',
] as const;

const AdResult = { Watched: 0, Closed: 1 } as const;

/** Rewarded advertisements: a few seconds that the player can sit out or cut short. */
export function adFunctions({ platform, answer }: HostTools) {
  const ready = new Set<string>();
  let listeners: Record<string, string> = {};
  const tell = (event: string, placement: string) => {
    if (listeners[event]) answer(listeners[event], placement);
  };
  const watch = () => showAdSheet(platform);
  return {
    ...Object.fromEntries(SETTINGS.map((name) => [name, () => {}])),
    topon_getGDPRLevel: () => 0,
    async showRewardedAd() {
      answer('showRewardedAdResult', (await watch()) ? AdResult.Watched : AdResult.Closed);
    },
    /** Takes, as JSON, where on the host the game has put the function for each event. */
    tapon_reward_setAdListener(paths: string) {
      listeners = JSON.parse(paths);
    },
    tapon_reward_load(placement: string) {
      ready.add(placement);
      tell('onRewardedVideoAdLoaded', placement);
    },
    tapon_reward_isAdReady: (placement: string) => ready.has(placement),
    tapon_reward_checkAdStatus: (placement: string) =>
      JSON.stringify({ isLoading: false, isReady: ready.has(placement) }),
    async tapon_reward_show(placement: string) {
      ready.delete(placement);
      tell('onRewardedVideoAdPlayStart', placement);
      if (await watch()) {
        tell('onRewardedVideoAdPlayEnd', placement);
        tell('onReward', placement);
      }
      tell('onRewardedVideoAdClosed', placement);
    },
  };
}
