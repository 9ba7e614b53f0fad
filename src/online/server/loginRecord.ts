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

/** Where the chosen server area is stored. */
export const STORED_AREA_KEY = 'js_server_area';
