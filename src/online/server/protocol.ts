// What travels between the game and its server. Both sides import this file, so it depends on nothing that runs.

import type { CCD } from '../../base/define/CCD.ts';

/** The `code` of a reply. A refusal is explained to the player by the text "toast_err_code_" + code. */
export const ReplyCode = {
  Ok: 200,
  BadRequest: 1001,
  TooLarge: 1002,
  UnknownArea: 1003,
  AreaFull: 1004,
  SessionEnded: 2002,
  Banned: 2003,
  Forbidden: 2004,
  AlreadyBound: 2005,
  UnknownPlayer: 2006,
  BadDigest: 3001,
  UnknownOrder: 4001,
  OrderNotPaid: 4002,
  UnknownGiftCode: 5001,
  GiftCodeUsed: 5002,
  AlreadyLiked: 6001,
  OwnAccount: 6002,
  AlreadyInvited: 6003,
  UnknownMail: 7001,
} as const;
export type ReplyCode = (typeof ReplyCode)[keyof typeof ReplyCode];

/** The header that carries the session after a login. */
export const SESSION_HEADER = 'sessionid';

/** The envelope of every reply. */
export interface ServerReply<Data = unknown> {
  code: number;
  data: Data;
  /** The server's time in milliseconds. */
  timestamp: number;
}

/** The account's last area and save slot. */
export interface PreloginData {
  area: number;
  saveid: number;
}

export interface LoginRequest {
  channel: number;
  /** Who logs in. A Bramor visitor has only a `sign`. */
  code?: string;
  sign?: string;
  area?: number;
  saveid: number;
  invite_uid?: number | null;
  appid?: string;
  anonymous_code?: string;
}

/** Logins that a browser keeps in cookies of the server, for the day when it has cleared what the game stored. */
export interface KeptLogin {
  account?: string;
  /** A visitor's token. */
  visitor?: string;
}

/** What a visitor's token begins with. */
export const VISITOR_MARK = 'temp';

export interface LoginData {
  uid: number;
  openid: string;
  /** A `GD.Permission`; negative for a banned player. */
  permission: number;
  nickname: string;
  avatar: string | null;
  sessionid: string;
  /** Milliseconds. */
  first_login: number;
  is_new: boolean;
}

/** A record on its way to the server. */
export interface UploadBody {
  /** The record's text, enciphered. */
  savedata: string;
  /** The device's clock. The initialisation vector derives from it, and it orders the uploads of a session. */
  timestamp: number;
  /** Proves that this player sends it. */
  auth: string;
  /** Ties the text to the player and tells whether the record is flagged as tampered with. */
  key: string;
  ver: number;
}

export interface OrderRequest {
  prod_id: string;
  sub_id: string;
}

export interface RechargeOrder {
  order_id: string;
}

export interface AliPayOrder extends RechargeOrder {
  order_str: string;
}

export interface WeChatOrder extends RechargeOrder {
  prepay_id: string;
  ts: number;
  nonce: string;
  sign: string;
}

/** An order that is paid and not yet delivered. */
export interface PaidOrder {
  orderId: string;
  prodId: string;
  subId: string;
}

export interface PayInfo {
  payId: number;
  tokenId?: number;
  orderId: string;
  status: CCD.OrderStatus;
  price: number;
}

export interface TokenInfo {
  uid: number;
  tokenCharge: number;
  totalCharge: number;
  activityCharge: number;
  token: number;
  totalToken: number;
  tokenLv: number;
}

export interface TokenOrder {
  uid: number;
  tokenId: number;
  tokenAdd: number;
  tokenEx: number;
  curToken: number;
}

export interface RankedPlayer {
  uid: number;
  nickname: string;
  avatar: string | null;
}

/** A row of the power or the level ranking. */
export type RankEntry<Value extends 'power' | 'level'> = RankedPlayer &
  Record<Value, number> & {
    /** The place from 1; negative when unranked. */
    rank: number;
    likes: number;
  };

export interface RankList<Value extends 'power' | 'level'> {
  ranks: RankEntry<Value>[];
  my: RankEntry<Value> | null;
}

/** A row of the abyss or the boss ranking. */
export interface ChallengeRankEntry extends RankedPlayer {
  /** The place from 1; negative when unranked. */
  rankScore: number;
  /** The highest abyss floor, or the best boss damage. */
  score: number;
  /** Abyss: minus the seconds that the floor took. */
  score2?: number;
  /** Boss: the JSON text of a `BossTeamInfo`. */
  info: string;
  /** Abyss, the player's own row: the Monday of the server's week, such as 20260105. Older servers lack it. */
  monday?: number;
}

export interface BossTeamInfo {
  heros: number[];
}

export interface BossScore {
  /** The damage, enciphered. */
  score: string;
  attack: number;
  /** The run's duration in seconds. */
  time: number;
  /** The device's clock, from which the initialisation vector derives. */
  ts: number;
  info: string;
  auth: string;
}

export interface RankAward {
  id: number;
  rankMin: number;
  rankMax: number;
  /** Read it with `previewRewards`. */
  res: string;
}

export interface BossChallengeInfo {
  day: number;
  startTime: number;
  endTime: number;
  awards: RankAward[];
}

export interface MailEntry {
  id: number;
  /** Plain text, or the JSON text of [simplified Chinese, traditional Chinese, English]. */
  title: string;
  txt: string;
  /** The attachments, empty for none. Read it with `parseRewards`. */
  res: string;
  status: CCD.MailStatus;
  /** Whether the mail is deleted once it is read. */
  del: boolean;
  /** When it expires, in milliseconds. */
  time: number;
}

type Empty = Record<string, never>;
type Login = [LoginRequest, LoginData];
type Download<Request> = [Request, { savedata: string }];
type OrderId = { order_id: string };

/** Every path of the game server: [request body, `data` of a successful reply]. */
interface Api {
  syncTime: [Empty, null];
  cheat: [{ type: number; info?: string }, null];

  'login/pre': [{ channel: number; code?: string }, PreloginData | null];
  login: Login;
  'login/wx150': Login;
  'login/tt150': Login;
  'login/tap211': Login;
  'login/hy211': Login;
  'login/user': Login;
  'login/bramor': Login;
  'login/pvr': Login;
  /** Only a page on the server's own origin gets the browser to send its cookies. */
  'login/kept': [Empty, KeptLogin];
  'login/clear': [Empty, null];
  'login/saveid': [{ saveid: number }, null];
  'login/bind': [{ openid: string }, null];
  'userinfo/update': [{ nickname: string; avatar?: string | null }, null];
  'user/role/ban_self': [{ reason: string }, null];
  'code/exchange_res': [{ code: string }, { res: string }];

  'savedata/check_cheat': [UploadBody, null];
  'savedata/upload_auth2': [{ savedata: string; timestamp: number; auth: string }, null];
  'savedata/upload': [{ savedata: string; cheat: 0 | 1; zip: true }, null];
  'savedata/check_delta': [{ datas: unknown }, null];
  'savedata/cheat_flag': [Empty, null];
  'savedata/download': Download<Empty>;
  'savedata/download/saveid': Download<{ saveid: number }>;
  'savedata/download_other': Download<{ uid: number }>;

  'pay/create_recharge': [OrderRequest, RechargeOrder];
  'pay/alipay_order': [OrderRequest, AliPayOrder];
  'pay/wechat_order': [OrderRequest, WeChatOrder];
  'pay/recharge_order': [OrderId, { status: CCD.OrderStatus }];
  'pay/recharge_orders': [Empty, PaidOrder[]];
  'pay/finish_recharge': [OrderId, null];
  'pay/finish': [OrderId, null];
  pay: [{ pay_id: number; price: number; order_id?: string }, PayInfo];
  'pay/orders': [Empty, PayInfo[]];
  'pay/create': [{ pay_id: number; price: number; repeat: boolean }, PayInfo];
  'pay/cancel': [OrderId, null];
  'pay/create_token': [{ token_id: number }, PayInfo];
  'game-token/info': [Empty, TokenInfo];
  'game-token/query_order': [OrderId, TokenOrder];
  'game-token/cost': [{ id: number }, number];
  'game-token/buyed': [Empty, number[]];
  'game-token/charged_today': [Empty, boolean];
  /** A store's notice that an order is paid. The game itself never sends it. */
  'pay/result_pvr': [OrderId, null];
  /** The same notice from the pay sheet that stands in for a store in the browser. */
  'store/pay': [OrderId, null];

  'rank/submit_power': [{ power: number }, null];
  'rank/rank_power': [Empty, RankList<'power'>];
  'rank/submit_level': [{ level: number }, null];
  'rank/rank_level': [Empty, RankList<'level'>];
  'rank/like': [{ uid: number }, null];
  'rank/submit_score': [{ score: number; score2: number; info: string }, null];
  'rank/user_rank': [Empty, ChallengeRankEntry];
  'rank/rank_score': [Empty, ChallengeRankEntry[]];
  'rank/rank_last': [Empty, ChallengeRankEntry[]];
  'challenge/submit': [{ score: number }, null];
  'challenge/submit2': [BossScore, null];
  'challenge/user_rank': [Empty, ChallengeRankEntry];
  'challenge/rank': [Empty, ChallengeRankEntry[]];
  'challenge/info': [Empty, BossChallengeInfo];

  mail: [{ ver: number }, MailEntry[]];
  'mail/update': [{ id: number; status: CCD.MailStatus }, null];
  'mail/del': [{ id: number }, null];
  'invite/add': [{ uid: number }, null];
  'invite/success': [Empty, null];
  'invite/data': [Empty, { uids: number[] }];
  'invite/by': [Empty, { uid: number }];
  'share/add': [{ share_uid: number }, null];
  'share/data': [Empty, unknown];
  'share/get_award': [{ id: number }, unknown];
  /** The JSON text of the ids of this week's goods. */
  'shopdata/abyss': [Empty, string];
  'shopdata/pub': [Empty, string];
  notice: [{ version: number | string }, unknown];
  subscribe: [{ template_id: string; time: number }, null];
}

export type Path = keyof Api;

/** Paths of older uploads, wallets and offers, which no screen uses. The local server lacks them. */
type UnusedPath =
  | `savedata/${'upload_auth2' | 'upload' | 'check_delta' | 'cheat_flag'}`
  | `pay${'' | '/orders' | '/create' | '/cancel' | '/create_token'}`
  | `game-token/${'info' | 'query_order' | 'cost' | 'buyed' | 'charged_today'}`
  | `share/${'data' | 'get_award'}`
  | 'challenge/submit'
  | 'notice'
  | 'subscribe';

/** Every path that the local server must answer. */
export type ServedPath = Exclude<Path, UnusedPath>;
export type RequestOf<P extends Path> = Api[P][0];
export type ReplyOf<P extends Path> = Api[P][1];
