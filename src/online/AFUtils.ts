import { CD } from '../base/define/CD.ts';
import { VeskJsb } from '../base/host/VeskJsb.ts';
import { ChannelConfig } from './channel/ChannelConfig.ts';

/** Spending totals that are reported when they are first reached, as tiers 1 to 12. */
const TIERS = [0.99, 1.99, 2.99, 4.99, 9.99, 29.99, 49.99, 99.99, 200, 300, 500, 1000];

/** Levels up to this one are all reported, later ones only when they end in 0 or 5. */
const LAST_REPORTED_LEVEL = 40;

/** Install-attribution events. Only the Bramor build sends them. */
export class AFUtils {
  static track(event: string, parameters: object): void {
    if (ChannelConfig.platform !== CD.PlatformType.Bramor) return;
    VeskJsb.callFunction('jsAppFlyerEvent', event, JSON.stringify(parameters));
  }

  static loadingStart(): void {
    AFUtils.track('loading_start', { value: 0 });
  }

  static loadingComplete(): void {
    AFUtils.track('loading_complete', { value: 0 });
  }

  static enterGame(): void {
    AFUtils.track('enter_game', { value: 0 });
  }

  static createCharacter(uid: number | string): void {
    AFUtils.track('create_character', { value: String(uid) });
  }

  static tutorialCompletion(): void {
    AFUtils.track('tutorial_completion', { value: 0 });
  }

  static firstCharge(): void {
    AFUtils.track('first_charge', { value: 0 });
  }

  /** Reports the highest tier that a purchase has crossed. */
  static sum(oldTotal: number, newTotal: number): void {
    const tier = TIERS.findLastIndex((total) => oldTotal < total && total <= newTotal);
    if (tier >= 0) AFUtils.track(`sum_${tier + 1}`, { value: newTotal });
  }

  static level(level: number): void {
    if (level <= LAST_REPORTED_LEVEL || level % 5 === 0) AFUtils.track(`level_${level}`, { value: 0 });
  }
}
