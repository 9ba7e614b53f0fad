import { engine } from '../../engine/index.ts';
import { error } from '../utils/log.ts';
import type { TakeDataKey } from './TakeDataKey.ts';

/** Names arrive URI-encoded; `VeskJsb.decodeName` reads them. */
type LoginDone = (token: string, encodedName?: string, avatar?: string) => void;
type Done = () => void;
type Fail = (code: string | number) => void;

/**
 * The bridge to the native app. The game calls its functions by name, and it answers later through callbacks that the
 * game has stored on it; a newer callback replaces the older one. Without an app every call does nothing.
 */
export class VeskJsb {
  /** Calls a function of the app; null when there is no app or no such function. */
  static callFunction(name: string, ...args: unknown[]): unknown {
    const { host } = engine.platform;
    const call: unknown = host && Reflect.get(host, name);
    if (typeof call !== 'function') return null;
    try {
      return call.apply(host, args);
    } catch (failure) {
      error(`${name} failed`, failure);
      return null;
    }
  }

  /** Stores the functions that the app calls, by their names. */
  static setCallbacks(callbacks: Readonly<Record<string, ((...values: never[]) => void) | undefined>>): void {
    const { host } = engine.platform;
    if (host) Object.assign(host, callbacks);
  }

  /** A player's name as the app sends it: one that is badly encoded stays as it came, some logins have none. */
  static decodeName(name = ''): string {
    try {
      return decodeURIComponent(name);
    } catch {
      return name;
    }
  }

  static waitLoginTap(ok: LoginDone, fail: Done): void {
    VeskJsb.setCallbacks({ jsCbLoginTap: ok, jsCbFailLoginTap: fail });
    VeskJsb.callFunction('jsWaitLoginTap');
  }

  static waitLoginHykb(ok: LoginDone, fail: Done): void {
    // Apps differ in the name by which they report the failure.
    VeskJsb.setCallbacks({ jsCbLoginHykb: ok, jsFailLoginHykb: fail, jsCbFailLoginHykb: fail });
    VeskJsb.callFunction('jsWaitLoginHykb');
  }

  static waitLoginGoogle(ok: LoginDone): void {
    VeskJsb.setCallbacks({ jsCbLoginGoogle: ok });
    VeskJsb.callFunction('jsWaitLoginGoogle');
  }

  static waitLoginBramor(ok: (uid: string, token: string, encodedName: string, avatar: string) => void): void {
    VeskJsb.setCallbacks({ jsCbLoginBramor: ok });
    VeskJsb.callFunction('jsWaitLoginBramor');
  }

  static waitLoginQoo(ok: LoginDone, fail: Done): void {
    VeskJsb.setCallbacks({ jsCbLoginQoo: ok, jsFailLoginQoo: fail });
    VeskJsb.callFunction('jsWaitLoginQoo');
  }

  static logoutTap(): void {
    VeskJsb.callFunction('jsLogoutTap');
  }

  static logoutGoogle(): void {
    VeskJsb.callFunction('jsLogoutGoogle');
  }

  /** The app has one logout for both. */
  static logoutBramor(): void {
    VeskJsb.callFunction('jsLogoutGoogle');
  }

  static logoutQoo(): void {
    VeskJsb.callFunction('jsLogoutQoo');
  }

  /** Opens the store page of a newer version. */
  static updateTap(): void {
    VeskJsb.callFunction('jsUpdateGame');
  }

  static payGoogle(productId: string, ok: (id: string) => void, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbPayGoogle: ok, jsFailPayGoogle: fail });
    VeskJsb.callFunction('jsPayGoogle', productId);
  }

  /** The order is the JSON text of everything that the publisher wants to know. */
  static payBramor(order: string, ok: Done, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbPayBramor: ok, jsFailPayBramor: fail });
    VeskJsb.callFunction('jsPayBramor', order);
  }

  static payQoo(
    productId: string,
    orderId: string,
    giftId: number | string,
    ok: (id: string, purchaseId: string, token: string) => void,
    fail: Fail,
  ): void {
    VeskJsb.setCallbacks({ jsCbPayQoo: ok, jsFailPayQoo: fail });
    VeskJsb.callFunction('jsPayQoo', productId, orderId, String(giftId));
  }

  /** Tells the store that the purchase was delivered. */
  static consumeQoo(purchaseId: string, token: string, ok: Done, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbConsumeQoo: ok, jsFailConsumeQoo: fail });
    VeskJsb.callFunction('jsConsumeQoo', purchaseId, token);
  }

  /** Asks for the purchases that were not delivered yet; they come as the JSON text of a list. */
  static restoreQoo(ok: (purchases: string) => void, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbRestoreQoo: ok, jsFailRestoreQoo: fail });
    VeskJsb.callFunction('jsRestoreQoo');
  }

  static payAlipay(order: string, ok: Done, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbPayAliPay: ok, jsFailPayAliPay: fail });
    VeskJsb.callFunction('jsPayAliPay', order);
  }

  static payWechat(prepayId: string, timestamp: string, nonce: string, sign: string, ok: Done, fail: Fail): void {
    VeskJsb.setCallbacks({ jsCbPayWeChat: ok, jsFailPayWeChat: fail });
    VeskJsb.callFunction('jsPayWeChat', prepayId, timestamp, nonce, sign);
  }

  /** `done` gets 0 when the player saw all of it, 1 when it was closed early, anything else when it was not shown. */
  static showRewardedAd(done: (result: number) => void): void {
    VeskJsb.setCallbacks({ showRewardedAdResult: done });
    VeskJsb.callFunction('showRewardedAd');
  }

  static takeData(key: TakeDataKey): void {
    VeskJsb.callFunction('takeData', key);
  }

  static takeDataInt(key: TakeDataKey, value: number): void {
    VeskJsb.callFunction('takeDataInt', key, value);
  }

  static takeDataStr(key: TakeDataKey, text: string): void {
    VeskJsb.callFunction('takeDataStr', key, text);
  }

  static tdLogin(uid: string): void {
    VeskJsb.callFunction('tdLogin', uid);
  }

  static tdPageBegin(page: string): void {
    VeskJsb.callFunction('tdPageBegin', page);
  }

  static tdPageEnd(page: string): void {
    VeskJsb.callFunction('tdPageEnd', page);
  }

  static tdEvent(name: string, key: string, value: string): void {
    VeskJsb.callFunction('tdEvent', name, key, value);
  }

  static share(title: string, description: string, imageAddress: string, linkAddress: string): void {
    VeskJsb.callFunction('jsShare', title, description, imageAddress, linkAddress);
  }

  /** Resolves to whether the text was copied. An app copies at once and answers nothing. */
  static async setClipboardData(text: string): Promise<boolean> {
    const answer = await VeskJsb.callFunction('jsSetClipboardData', text);
    return answer === undefined || answer === true;
  }
}
