import type { Path, ReplyOf, ServedPath } from './protocol.ts';

/** How the client treats one path. */
interface Endpoint {
  /** Whether the time of its replies sets the clock. */
  clock: boolean;
  /** Which failures show a toast: only the server's refusals, or also requests without a reply. */
  toasts?: 'refusal' | 'all';
  /** Whether code 2002 is an ordinary refusal here instead of ending the game. */
  ignoresSession?: boolean;
  /** A success whose `data` fails this test counts as no reply. */
  expects?: (data: unknown) => boolean;
  /** Milliseconds that the offline answer takes. */
  offlineDelay?: number;
  /** Whether it is sent offline too. */
  alwaysSent?: boolean;
  /** Whether the request should go on when the page closes. */
  outlivesPage?: boolean;
}

export const isObject = (data: unknown): data is Record<string, unknown> => typeof data === 'object' && data !== null;
const isList = Array.isArray;
const isText = (data: unknown): boolean => typeof data === 'string';
const isNumber = (data: unknown): boolean => typeof data === 'number';
const has =
  (field: string, test: (value: unknown) => boolean) =>
  (data: unknown): boolean =>
    isObject(data) && test(data[field]);

const isLogin = (data: unknown): boolean => has('uid', isNumber)(data) && has('sessionid', isText)(data);
const isOrder = has('order_id', Boolean);
/** A slot without a record may lack the text. */
const isSave = has('savedata', (text) => isText(text ?? ''));

const CHANNEL_LOGIN = { clock: false, toasts: 'all', expects: isLogin } as const;
const TOKEN_WALLET: Endpoint = { clock: false, toasts: 'refusal', offlineDelay: 3000 };

/** The others are asked for before the game has loaded (`keptLogin.ts`), or by a store. */
export type ClientPath = Exclude<Path, 'login/kept' | 'pay/result_pvr'>;

/** A reply that always has data needs a check of them. */
type EndpointOf<P extends ServedPath> = null extends ReplyOf<P> ? Endpoint : Endpoint & { expects: object };

export const ENDPOINTS: {
  readonly [P in ClientPath]: P extends ServedPath ? EndpointOf<P> : Endpoint;
} = {
  syncTime: { clock: true },
  cheat: { clock: false, toasts: 'refusal' },

  'login/pre': { clock: true, toasts: 'all', ignoresSession: true },
  login: { clock: true, toasts: 'all', ignoresSession: true, expects: isLogin },
  'login/wx150': CHANNEL_LOGIN,
  'login/tt150': CHANNEL_LOGIN,
  'login/tap211': CHANNEL_LOGIN,
  'login/hy211': CHANNEL_LOGIN,
  'login/user': CHANNEL_LOGIN,
  'login/bramor': CHANNEL_LOGIN,
  'login/pvr': CHANNEL_LOGIN,
  'login/clear': { clock: false, toasts: 'refusal' },
  'login/saveid': { clock: false, toasts: 'refusal' },
  'login/bind': { clock: false, ignoresSession: true },
  'userinfo/update': { clock: false, ignoresSession: true },
  'user/role/ban_self': { clock: false, toasts: 'refusal', offlineDelay: 3000 },
  'code/exchange_res': { clock: true, toasts: 'all', expects: has('res', isText) },

  'savedata/check_cheat': { clock: true, toasts: 'all', offlineDelay: 300, outlivesPage: true },
  'savedata/upload_auth2': { clock: true, toasts: 'all' },
  'savedata/upload': { clock: true, toasts: 'all' },
  'savedata/check_delta': { clock: true, toasts: 'all' },
  'savedata/cheat_flag': { clock: true },
  'savedata/download': { clock: true, toasts: 'all', expects: isSave },
  'savedata/download/saveid': { clock: false, toasts: 'all', expects: isSave },
  'savedata/download_other': { clock: false, toasts: 'all', expects: isSave },

  'pay/create_recharge': { clock: true, expects: isOrder },
  'pay/alipay_order': { clock: true, expects: isOrder },
  'pay/wechat_order': { clock: true, expects: isOrder },
  'pay/recharge_order': { clock: true, expects: isObject },
  'pay/recharge_orders': { clock: true, expects: isList },
  'pay/finish_recharge': { clock: true },
  'store/pay': { clock: false },
  'pay/finish': { clock: true },
  pay: { clock: true, offlineDelay: 3000 },
  'pay/orders': { clock: true },
  'pay/create': { clock: true, toasts: 'refusal', offlineDelay: 3000 },
  'pay/cancel': { clock: true },
  'pay/create_token': TOKEN_WALLET,
  'game-token/info': TOKEN_WALLET,
  'game-token/query_order': TOKEN_WALLET,
  'game-token/cost': TOKEN_WALLET,
  'game-token/buyed': TOKEN_WALLET,
  'game-token/charged_today': TOKEN_WALLET,

  'rank/submit_power': { clock: true },
  'rank/rank_power': { clock: true, expects: has('ranks', isList) },
  'rank/submit_level': { clock: true },
  'rank/rank_level': { clock: true, expects: has('ranks', isList) },
  'rank/like': { clock: true, toasts: 'refusal' },
  'rank/submit_score': { clock: true },
  'rank/user_rank': { clock: true, expects: isObject },
  'rank/rank_score': { clock: true, expects: isList },
  'rank/rank_last': { clock: true, expects: isList },
  'challenge/submit': { clock: false },
  'challenge/submit2': { clock: false },
  'challenge/user_rank': { clock: false, expects: isObject },
  'challenge/rank': { clock: false, expects: isList },
  'challenge/info': { clock: false, expects: has('awards', isList) },

  mail: { clock: true, expects: isList },
  'mail/update': { clock: true },
  'mail/del': { clock: true },
  'invite/add': { clock: true, toasts: 'refusal' },
  'invite/success': { clock: true },
  'invite/data': { clock: true, expects: has('uids', isList) },
  'invite/by': { clock: true, expects: has('uid', isNumber) },
  'share/add': { clock: true, toasts: 'all', alwaysSent: true },
  'share/data': { clock: true, toasts: 'refusal', alwaysSent: true },
  'share/get_award': { clock: true, toasts: 'refusal' },
  'shopdata/abyss': { clock: false, toasts: 'refusal', offlineDelay: 500, expects: isText },
  'shopdata/pub': { clock: false, toasts: 'refusal', offlineDelay: 1000, expects: isText },
  notice: { clock: true },
  subscribe: { clock: true },
};
