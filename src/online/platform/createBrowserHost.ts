import { JSTools } from '../../base/utils/JSTools.ts';
import type { Platform } from '../../engine/index.ts';
import { adFunctions } from './adFunctions.ts';
import { deviceFunctions } from './deviceFunctions.ts';
import { loginFunctions } from './loginFunctions.ts';
import { payFunctions } from './payFunctions.ts';
import { type HostTexts, hostTexts } from './texts.ts';

/** What the functions of the host need. */
export interface HostTools {
  platform: Platform;
  texts: HostTexts;
  /** Calls what the game has stored under this name by then; never inside the call that asked for it. */
  answer(name: string, ...values: unknown[]): void;
}

/**
 * The browser's stand-in for the native app of a store build, with the same functions and callbacks. The player
 * decides how a payment or an ad ends.
 */
export function createBrowserHost(platform: Platform): object {
  const host: Record<string, unknown> = {};
  const tools: HostTools = {
    platform,
    texts: hostTexts(platform.language),
    answer(name, ...values) {
      platform.setTimer(() => {
        const callback = name
          .split('.')
          .reduce((owner: unknown, part) => (owner as Record<string, unknown>)?.[part], host);
        JSTools.checkAndCallFunc(callback as (...values: unknown[]) => void, ...values);
      }, 0);
    },
  };
  Object.assign(host, loginFunctions(tools), payFunctions(tools), adFunctions(tools), deviceFunctions(tools));
  // The app reports when it is ready to log in; the stand-in does so as soon as the callback is set.
  let ready: unknown;
  return Object.defineProperty(host, 'jsSdkInitFinish', {
    get: () => ready,
    set(callback) {
      ready = callback;
      tools.answer('jsSdkInitFinish');
    },
  });
}
