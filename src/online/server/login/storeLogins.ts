// The logins of builds whose launch scene has stored a login record.

import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { VeskJsb } from '../../../base/host/VeskJsb.ts';
import { CCTools } from '../../../base/utils/CCTools.ts';
import { engine } from '../../../engine/index.ts';
import { AFUtils } from '../../AFUtils.ts';
import { updateUserInfo } from '../account.ts';
import { type LoginRecord, LoginRecordKey } from '../loginRecord.ts';
import { type LoginData, VISITOR_MARK } from '../protocol.ts';
import { request } from '../request.ts';
import { session } from '../session.ts';
import { recordDigest } from '../signing.ts';
import { visibleName } from '../visibleName.ts';
import {
  type ChannelLoginPath,
  destination,
  openSession,
  type PlatformLogin,
  reportLogin,
  sendLogin,
} from './sendLogin.ts';

/**
 * Every field is optional because a missing record reads as an empty object, so callers must
 * expect even the token to be undefined.
 */
type StoredLogin = Partial<LoginRecord>;

const readRecord = (key: LoginRecordKey): StoredLogin => CCTools.loadRecord<LoginRecord>(key) ?? {};

/** The test platform's token: nine digits, made at the first start. */
function testToken(): string {
  // The saved token is reused, so later starts log in with the same code. Removing the record
  // makes the next call create a new one.
  const stored = readRecord(LoginRecordKey.Test).token;
  if (stored) return stored;
  // The offset keeps the length fixed for any random value from 0 up to but excluding 1: 0 gives
  // 100000000 and 0.5 gives 550000000.
  const token = String(100_000_000 + Math.floor(engine.platform.random() * 900_000_000));
  CCTools.saveRecord({ token }, LoginRecordKey.Test);
  return token;
}

/**
 * It calls `request` itself instead of `sendLogin`, so the share query is not set and no platform
 * report follows.
 */
export const testLogin: PlatformLogin = {
  channel: 10,
  identify: (done) => done(testToken()),
  login(done, toast) {
    const success = (data: LoginData) => {
      openSession(data);
      // Only a GM's permission is copied here. For others `GConfig.permission` keeps its earlier
      // value, whereas `sendLogin` copies whatever the server sends.
      if (session.isGM) GConfig.permission = GD.Permission.GM;
      done?.(true);
    };
    // Being offline counts as success for the caller, but `openSession` does not run then, so the
    // session stays as it was.
    request(
      'login',
      { code: testToken(), channel: testLogin.channel, ...destination() },
      { success, failure: (code) => done?.(false, code), offline: () => done?.(true), toast },
    );
  },
};

/**
 * The whole record is spread into the saved one so that the token, which the next login needs, is
 * written back along with the flag.
 */
function uploadName(key: LoginRecordKey, name: string): void {
  const record = readRecord(key);
  updateUserInfo(name, record.avatar);
  CCTools.saveRecord({ ...record, upload: true }, key);
}

/** Gives a player who has no name on the server the platform's. Returns the name that holds. */
function ensureName(data: LoginData, key: LoginRecordKey): string {
  // `visibleName` only decides whether the server's name counts; the name returned is the server's
  // text unchanged.
  if (visibleName(data.nickname)) return data.nickname;
  const name = VeskJsb.decodeName(readRecord(key).nickName ?? '');
  uploadName(key, name);
  return name;
}

/** On TapTap the platform's name and avatar always win. */
function afterTapLogin(data: LoginData, key: LoginRecordKey): void {
  // The defaults match how the server states a missing avatar. Without them an absent one would be
  // undefined, differ from the server's null and cause an upload at every login.
  const { nickName = '', avatar = null } = readRecord(key);
  if (data.nickname !== nickName || data.avatar !== avatar) uploadName(key, nickName);
  VeskJsb.tdLogin(String(data.uid));
  VeskJsb.callFunction('jsTapSetUser', String(data.uid));
  VeskJsb.callFunction('jsTapSetServer', `${session.areaId + 1}区`);
  VeskJsb.callFunction('jsTapSetName', session.nickname ?? '');
}

/**
 * The record is read inside each call and not when the login is built, so a token stored after
 * this module has loaded is still found.
 */
function tokenLogin(
  path: ChannelLoginPath,
  channel: number,
  key: LoginRecordKey,
  after: (data: LoginData, key: LoginRecordKey) => void,
): PlatformLogin {
  return {
    channel,
    identify: (done) => done(readRecord(key).token),
    login(done, toast) {
      const body = { code: readRecord(key).token, channel, ...destination() };
      sendLogin(path, body, { done, toast, after: (data) => after(data, key) });
    },
  };
}

export const tapLogin = tokenLogin('login/tap211', 10, LoginRecordKey.TapTap, afterTapLogin);
/**
 * Google and Qoo share one path, so the server can tell them apart only by the channel, 11 or 13.
 */
export const googleLogin = tokenLogin('login/user', 11, LoginRecordKey.Google, ensureName);
export const hykbLogin = tokenLogin('login/hy211', 12, LoginRecordKey.Hykb, ensureName);
export const qooLogin = tokenLogin('login/user', 13, LoginRecordKey.Qoo, ensureName);

function afterBramorLogin(data: LoginData, serverTime: number): void {
  // This comes before the report, which needs the name that holds, possibly the platform's own.
  const name = ensureName(data, LoginRecordKey.Bramor);
  // A visitor's token opens his game, so nobody else may learn it.
  const openId = data.openid.startsWith(VISITOR_MARK) ? recordDigest(data.openid) : data.openid;
  reportLogin(data, serverTime, { channel: 'google', openId, name });
  if (data.is_new) AFUtils.createCharacter(data.uid);
}

export const bramorLogin: PlatformLogin = {
  channel: 14,
  identify(done) {
    const { uid, token } = readRecord(LoginRecordKey.Bramor);
    // Without the token, a visitor would have to choose an area at every start, and play another game in each.
    done(uid ?? token);
  },
  login(done, toast) {
    const { uid, token } = readRecord(LoginRecordKey.Bramor);
    // A visitor's record has no uid, so `code` is undefined and the token in `sign` alone says who
    // logs in.
    const body = { code: uid, sign: token, channel: bramorLogin.channel, ...destination() };
    sendLogin('login/bramor', body, { done, toast, after: afterBramorLogin });
  },
};
