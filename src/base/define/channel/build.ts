import type { DbChannel } from '../../tables/index.ts';
import { PlatformType } from './platform.ts';

/** The identity of a build; test and token builds of a platform have their own. */
export const ChannelId = {
  Unknown: -1,
  Null: 0,
  WeChat: 1,
  WeChatTest: 2,
  WeChatToken: 3,
  Byte: 10,
  ByteTest: 11,
  Tap: 20,
  TapTest: 21,
  LocalTest: 22,
  Google: 30,
  Hykb: 31,
  Qoo: 32,
  Bramor: 40,
  BramorTest: 41,
  Pelvar: 50,
  PelvarTest: 51,
} as const;
export type ChannelId = (typeof ChannelId)[keyof typeof ChannelId];

const { WeChat, WeChatTest, WeChatToken, Byte, ByteTest, Pelvar, PelvarTest } = ChannelId;
/** The builds that run inside another app, in its mini-game runtime. */
export const MINI_GAMES: readonly number[] = [WeChat, WeChatTest, WeChatToken, Byte, ByteTest, Pelvar, PelvarTest];

/** Bits of a view's ad mode: what may show while that view is on top. */
export const Ad = {
  Banner: 1,
  /** An interstitial may show when the view opens. */
  Inter: 2,
  Icon: 4,
  Roll: 8,
  /** The host's game-club button. */
  Club: 16,
  /** The host's customer-service button. */
  Service: 32,
} as const;
export type Ad = (typeof Ad)[keyof typeof Ad];

/** The placement of a rewarded ad. */
export const AdId = { Null: -1 } as const;

/** The state of a recharge order on the game server. */
export const OrderStatus = { UNPAY: 0, PAYED: 1, FINISHED: 2, CANCELED: 3 } as const;
export type OrderStatus = (typeof OrderStatus)[keyof typeof OrderStatus];

/** The state of a mail on the game server. */
export const MailStatus = { UNREAD: 0, READ: 1, RECIVED: 2, DELETED: 3 } as const;
export type MailStatus = (typeof MailStatus)[keyof typeof MailStatus];

/** Codes of a server call that failed; `RequestFail` means that no answer came at all. */
export const ErrorCode = { RequestFail: -1, TokenNotEnough: 8003 } as const;
export type ErrorCode = (typeof ErrorCode)[keyof typeof ErrorCode];

/** Stands in for the channel's design row when the build's channel has none: offline, without ads or purchases. */
export const NullConfig: DbChannel = {
  id: -1,
  channel: PlatformType.Null,
  gameVer: 0,
  version: '0.0.0',
  reward: [],
  custom: [],
  coinPrice: 1,
  payType: 0,
  priceId: 1,
  dictKeyPrefix: '',
  serverAddress: 'null',
  serverArea: 'null',
  getViewAdMode: () => ({ id: -1 }),
  isIAPOn: 0,
};

/** The channel's remote mode record until the real one is fetched. */
export const DefaultCloseMode = { v: '0.0.0', gg: '' } as const;
