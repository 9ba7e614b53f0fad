import { error } from '../../base/utils/log.ts';
import { engine } from '../../engine/index.ts';

export type Properties = Readonly<Record<string, unknown>>;

/** The publisher's analytics kit, which the host offers under the name `analytics`. */
export interface AnalyticsKit {
  init(options: { appId: string; serverUrl: string; autoTrack: { appShow: boolean; appHide: boolean } }): void;
  login(accountId: string): void;
  setSuperProperties(properties: Properties): void;
  userSet(user: { properties: Properties }): void;
  userSetOnce(user: { properties: Properties }): void;
  track(event: { eventName: string; properties: Properties }): void;
}

/** Uses the kit if the host has one. Its failures never reach the game. */
export function withAnalytics(use: (kit: AnalyticsKit) => void): void {
  const host: { analytics?: AnalyticsKit } = engine.platform.host ?? {};
  try {
    if (host.analytics) use(host.analytics);
  } catch (failure) {
    error('analytics failed', failure);
  }
}
