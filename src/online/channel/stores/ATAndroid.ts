// The app's functions of the ad-mediation service.
import { VeskJsb } from '../../../base/host/VeskJsb.ts';

const call = VeskJsb.callFunction;

const LOG_TAG = 'AT-JS';

/** The service's general calls. */
export const ATAndroid = {
  printJsLog: (message: string | null) => void (message !== null && call('topon_i', LOG_TAG, message)),
  initSDK: (appId: string, appKey: string) => void call('topon_initSDK', appId, appKey),
  initCustomMap: (map: object) => void call('topon_initCustomMap', JSON.stringify(map)),
  setPlacementCustomMap: (placement: string, map: object) =>
    void call('topon_setPlacementCustomMap', placement, JSON.stringify(map)),
  setGDPRLevel: (level: number) => void call('topon_setGDPRLevel', level),
  getGDPRLevel: () => call('topon_getGDPRLevel'),
  getUserLocation: (callbackPath: string) => void call('topon_getUserLocation', callbackPath),
  showGDPRAuth: () => void call('topon_showGDPRAuth'),
  setLogDebug: (isOn: boolean) => void call('topon_setLogDebug', isOn),
  deniedUploadDeviceInfo: (keys: readonly string[]) => void call('topon_deniedUploadDeviceInfo', keys.join()),
};

type RewardedVideoEvent =
  | 'onReward'
  | `onRewardedVideoAd${'Loaded' | 'Failed' | 'PlayStart' | 'PlayEnd' | 'PlayFailed' | 'Closed' | 'PlayClicked'}`;

/** Where on the host object the app finds the listener. */
const LISTENER = 'rewardedVideoListener';

/** The service's rewarded videos. */
export const ATAndroidRewardedVideo = {
  loadRewardedVideo: (placement: string, extra: object) =>
    void call('tapon_reward_load', placement, JSON.stringify(extra)),

  /** The app gets the script path of each function, by which it calls it. */
  setAdListener(listener: Record<RewardedVideoEvent, (placement: string) => void>): void {
    VeskJsb.setCallbacks(
      Object.fromEntries(Object.entries(listener).map(([event, handler]) => [`${LISTENER}_${event}`, handler])),
    );
    const paths = Object.keys(listener).map((event) => [event, `${LISTENER}_${event}`]);
    call('tapon_reward_setAdListener', JSON.stringify(Object.fromEntries(paths)));
  },

  hasAdReady: (placement: string): boolean => call('tapon_reward_isAdReady', placement) === true,

  /** JSON text with at least `isLoading` and `isReady`. */
  checkAdStatus: (placement: string): string => String(call('tapon_reward_checkAdStatus', placement)),
  showAd: (placement: string) => void call('tapon_reward_show', placement),
  showAdInScenario: (placement: string, scenario: string) => void call('tapon_reward_show', placement, scenario),
};
