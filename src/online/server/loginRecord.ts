import { CCTools } from '../../base/utils/CCTools.ts';
import { VISITOR_MARK } from './protocol.ts';

/** The result of a platform's login, which the launch scene keeps in local storage. */
export interface LoginRecord {
  /** The platform's token. A visitor's begins with "temp_". */
  token: string;
  /** The publisher's user id; only on Bramor, and not for visitors. */
  uid?: string;
  /** URI-encoded on some platforms. */
  nickName?: string;
  avatar?: string | null;
  plat?: number | string;
  /** Whether the name was sent to the server. */
  upload?: boolean;
}

/** Where each platform's record is stored. */
export const LoginRecordKey = {
  Test: 'js_save_test_login',
  TapTap: 'js_save_tap_login',
  Hykb: 'js_save_hy_login',
  Google: 'js_save_gg_login',
  Qoo: 'js_save_qoo_login',
  Bramor: 'js_save_brm_login',
} as const;
export type LoginRecordKey = (typeof LoginRecordKey)[keyof typeof LoginRecordKey];

export const isVisitor = (login: LoginRecord | null): login is LoginRecord =>
  login?.token.startsWith(VISITOR_MARK) === true;

export function readLogin(key: string): LoginRecord | null {
  const { token, ...rest } = CCTools.loadRecord<LoginRecord>(key) ?? {};
  return token && typeof token === 'string' ? { ...rest, token } : null;
}

const asideKey = (key: LoginRecordKey): string => `${key}_visitor`;

/** The visitor who has played on this device, also if an account has signed in since. */
export const readVisitor = (key: LoginRecordKey): LoginRecord | null =>
  [readLogin(key), readLogin(asideKey(key))].find(isVisitor) ?? null;

/** Makes room for another login. A visitor's token is the only way to that visitor's game, so it is set aside. */
export function clearLogin(key: LoginRecordKey): void {
  const login = readLogin(key);
  if (isVisitor(login)) CCTools.saveRecord(login, asideKey(key));
  CCTools.removeRecord(key);
}

/** Call it when the visitor's game has become that of an account. */
export const forgetVisitor = (key: LoginRecordKey): void => CCTools.removeRecord(asideKey(key));

/** Where the chosen server area is stored. */
export const STORED_AREA_KEY = 'js_server_area';
