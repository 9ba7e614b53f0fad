import { CCD } from '../../../base/define/CCD.ts';
import { CD } from '../../../base/define/CD.ts';
import { ChannelConfig } from '../../channel/ChannelConfig.ts';
import { isObject } from '../endpoints.ts';
import { type PreloginData, ReplyCode } from '../protocol.ts';
import { request, showErrorToast } from '../request.ts';
import { session } from '../session.ts';
import { byteLogin, pelvarLogin, weChatLogin } from './miniGameLogins.ts';
import type { LoginAnswer, PlatformLogin } from './sendLogin.ts';
import { bramorLogin, googleLogin, hykbLogin, qooLogin, tapLogin, testLogin } from './storeLogins.ts';

const PRELOGIN_SENDS = 4;

const LOGINS: Partial<Record<CD.PlatformType, PlatformLogin>> = {
  [CD.PlatformType.Null]: testLogin,
  [CD.PlatformType.WeChat]: weChatLogin,
  [CD.PlatformType.Byte]: byteLogin,
  [CD.PlatformType.TapTap]: tapLogin,
  [CD.PlatformType.Hykb]: hykbLogin,
  [CD.PlatformType.Google]: googleLogin,
  [CD.PlatformType.Qoo]: qooLogin,
  [CD.PlatformType.Bramor]: bramorLogin,
  [CD.PlatformType.Pelvar]: pelvarLogin,
};

const platformLogin = (): PlatformLogin | undefined => LOGINS[ChannelConfig.platform];

/** Asks in which area and save slot the account last played. The data is null for an account that is new. */
export function prelogin(done?: ((succeeded: boolean, data: PreloginData | null) => void) | null): void {
  const platform = platformLogin();
  const failed = () => done?.(false, null);
  const send = (body: { channel: number; code?: string }, sendsLeft: number) =>
    request('login/pre', body, {
      success: (data) => done?.(true, isObject(data) && 'area' in data ? data : null),
      failure(code) {
        if (code === CCD.ErrorCode.RequestFail && sendsLeft > 1) send(body, sendsLeft - 1);
        else failed();
      },
    });

  if (session.offline) done?.(true, null);
  else if (platform) platform.identify((code) => send({ channel: platform.channel, code }, PRELOGIN_SENDS), failed);
  else failed();
}

/** Logs in the way the build's platform does. Offline it succeeds and changes nothing. */
export function login(done?: LoginAnswer): void {
  const platform = platformLogin();
  if (session.offline) done?.(true);
  else if (platform) platform.login(done);
  else done?.(false);
}

/** Shows a refusal. For an ended session it logs in again, calls `retry` after that and returns true. */
export function errorProcess(code: number, retry?: () => void): boolean {
  showErrorToast(code);
  if (code !== ReplyCode.SessionEnded) return false;
  login((succeeded) => succeeded && retry?.());
  return true;
}

export const loginTest = testLogin.login;
export const loginWx = weChatLogin.login;
export const loginByte = byteLogin.login;
export const loginTap = tapLogin.login;
export const loginHykb = hykbLogin.login;
export const loginGoogle = googleLogin.login;
export const loginQoo = qooLogin.login;
export const loginBramor = bramorLogin.login;
export const loginPelvar = pelvarLogin.login;
