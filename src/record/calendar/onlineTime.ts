import { DictManager } from '../../base/data/DictManager.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { getter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { checkAdFree } from '../resources/timeItems.ts';

/** Counts a second of play, and turns ads back on when the ad-free time has ended. */
export function addOnlineSec(): void {
  gameRecord.onlineSec++;
  ChannelConfig.skipAd = checkAdFree();
}

export const getOnlineSec = getter('onlineSec');

export function getOnlineSecStr(): string {
  const minutes = Math.floor(gameRecord.onlineSec / 60);
  return DictManager.getFormatString('lb_hour_min', Math.floor(minutes / 60), minutes % 60);
}
