/** The kind of platform that a build runs on; it decides which channel adapter the game talks to. */
export const PlatformType = {
  Null: 0,
  WeChat: 1,
  Oppo: 2,
  Vivo: 3,
  QQ: 4,
  Byte: 5,
  UC: 6,
  KuaiShou: 7,
  TapTap: 10,
  Google: 11,
  Hykb: 12,
  Qoo: 13,
  Bramor: 14,
  Pelvar: 15,
} as const;
export type PlatformType = (typeof PlatformType)[keyof typeof PlatformType];

/** The device system that an adapter reports. */
export const System = {
  Null: 'null',
  Web: 'web',
  Devtools: 'devtools',
  Android: 'android',
  Ios: 'ios',
  Windows: 'window',
  Mac: 'mac',
} as const;
export type System = (typeof System)[keyof typeof System];

export const Language = {
  ZhCn: 'zh-cn',
  ZhHk: 'zh-hk',
  EnUs: 'en-us',
  Jp: 'jp',
  Ko: 'ko',
} as const;
export type Language = (typeof Language)[keyof typeof Language];

/** What a channel adapter announces. Every "Complete" follows its success or failure, whichever came. */
export const MessageKey = {
  /** Carries the host's show record with its `query`. */
  OnShow: 'chMsgOnShow',
  OnHide: 'chMsgOnHide',
  LoadRewardAdSuccess: 'chMsgLoadRewardAdSuccess',
  ShowRewardAdSuccess: 'chMsgShowRewardAdSuccess',
  ShowRewardAdFail: 'chMsgShowRewardAdFail',
  /** The player saw the ad to its end. */
  WatchRewardAdSuccess: 'chMsgWatchRewardAdSuccess',
  /** The player closed the ad early. */
  WatchRewardAdFail: 'chMsgWatchRewardAdFail',
  ShowRewardAdComplete: 'chMsgShowRewardAdComplete',
  ShareSuccess: 'chMsgShareSuccess',
  ShareFail: 'chMsgShareFail',
  ShareComplete: 'chMsgShareComplete',
  ShowInterAdSuccess: 'chMsgShowInterAdSuccess',
  ShowInterAdComplete: 'chMsgShowInterAdComplete',
  ShowGamePortalComplete: 'chMsgShowGamePortalComplete',
  CreateShortcutSuccess: 'chMsgCreateShortcutSuccess',
  CreateShortcutComplete: 'chMsgCreateShortcutComplete',
  /** Carries the ad item. */
  LoadNativeAdSuccess: 'chMsgLoadNativeAdSuccess',
  /** Carries the message's data. */
  OnSocketMessage: 'chOnSocketMessage',
} as const;
export type MessageKey = (typeof MessageKey)[keyof typeof MessageKey];

/** The state of the screen recorder. */
export const RecordState = { Stop: 0, Run: 1, Pause: 2 } as const;
export type RecordState = (typeof RecordState)[keyof typeof RecordState];

/** Why a screen recording could not be shared. */
export const GameRecordShareErrorCode = { Null: 0, NoRecord: 1, TooShort: 2 } as const;
export type GameRecordShareErrorCode = (typeof GameRecordShareErrorCode)[keyof typeof GameRecordShareErrorCode];

export const CurrencyType = { COIN: 'COIN', CNY: 'CNY' } as const;
export type CurrencyType = (typeof CurrencyType)[keyof typeof CurrencyType];

/** `Ios`: the device system may not pay in a mini-game. */
export const PayError = { Ios: 100000 } as const;
export type PayError = (typeof PayError)[keyof typeof PayError];

/** A mini-game host never tells whether the player shared: being away for longer than this (ms) counts as done. */
export const shareSuccessTime = 3000;
