import { TakeDataKey } from '../../base/host/TakeDataKey.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { VeskScript } from '../../scripts/VeskScript.ts';

/** Writes an event tag and reports it to analytics and the native host. It does not save. */
export function writeEventTag(tag: number, value: number): void {
  VeskScript.setEventTag(tag, value);
  // The analytics backend knows the property by this spelling.
  TDUtils.track('vesk_event', { vesk_evnet_id: tag });
  VeskJsb.takeDataStr(TakeDataKey.script_event2, String(tag));
  VeskJsb.callFunction('jsTapTrackEvent', 'script', 'id', tag);
}
