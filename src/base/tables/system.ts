import { PlatformType } from '../define/channel/platform.ts';
import { View } from '../define/game/screens.ts';
import { type Column, choice, flag, list, type Row, real, record, rowOf, sound, text, whole } from './columns.ts';

/** Where an ad or a button of the platform stands on the screen. */
export interface Placement {
  /** The ad's id at the platform; for a panel of games the number of its cells. */
  id?: string | number;
  /** Seconds until it changes; 0 for never. */
  interval?: number;
  width: number;
  height: number;
  /** The point on the screen, 0 to 1 from the left. */
  originX: number;
  /** The same from the bottom. */
  originY: number;
  /** The point of the ad that stands there, 0 to 1 from its left. */
  anchorX: number;
  /** The same from its bottom. */
  anchorY: number;
  /** How far it is moved from there, in design px. */
  offsetX: number;
  /** The same upwards. */
  offsetY: number;
}

/** The builds of the game: one row for each `ChannelId`. */
export const DbChannel = {
  /** A `ChannelId`. */
  id: whole,
  /** The platform that it runs on. */
  channel: choice(PlatformType),
  /** Shown to players. */
  version: text,
  /** Compared with that of saved games; above 2105, so that they are not taken for very old ones. */
  gameVer: whole,
  /** Starts the keys of texts that only this channel has. */
  dictKeyPrefix: text.or(''),
  /** What ads each screen shows. */
  getViewAdMode: rowOf('DbViewAdMode'),
  /** Where the game server is, ending in "/"; "null" plays offline. */
  serverAddress: text.or('null'),
  /** Where the list of server areas is. */
  serverArea: text.or('null'),
  /** Where the channel's remote settings are. */
  address: text.orMissing(),
  /** The column of prices: yuan 1, dollars 2. */
  priceId: whole,
  /** 1 sells for money. */
  isIAPOn: whole,
  /** Ids of rewarded ads. */
  reward: list(text).or([]),
  /** The icon ad and the rolling ad. */
  custom: list(record<Placement>()).or([]),
  /** The id of ads between screens. */
  inter: text.orMissing(),
  /** The banner ad. */
  banner: record<Placement>().orMissing(),
  /** The platform's panel of other games. */
  gamePortal: record<Placement>().orMissing(),
  /** The platform's button to the game's club. */
  gameClub: record<Placement>().orMissing(),
  /** The platform's button to customer service. */
  service: record<Placement>().orMissing(),
  /** The id for payments in a mini-game. */
  offerId: text.orMissing(),
  /** The id of the game at its ad provider or platform. */
  appId: text.orMissing(),
  /** The key that belongs to it. */
  appKey: text.orMissing(),
  /** What a shared recording is called. */
  record: record<{ title: string; topic: string | string[] }>().orMissing(),
  /** Nothing reads it. */
  coinPrice: whole.or(1),
  /** Nothing reads it. */
  payType: whole.or(0),
};
export interface DbChannel extends Row<typeof DbChannel> {}

/** A column for each view. */
const views = Object.fromEntries(Object.values(View).map((view) => [view, whole.orMissing()])) as Record<
  View,
  Column<number | undefined, number, true>
>;

/** What ads each view shows: the sum of its `CCD.Ad` bits. A view without them shows none; `ViewNoAd` never has any. */
export const DbViewAdMode = { id: whole, ...views };
export interface DbViewAdMode extends Row<typeof DbViewAdMode> {}

/** Single numbers; `constants.ts` tells what each of them is. */
export const DbConstNumber = {
  /** The name of the constant. */
  key: text,
  /** The number. */
  value: real,
};
export interface DbConstNumber extends Row<typeof DbConstNumber> {}

/** Lists of numbers; `constants.ts` tells what each of them is. */
export const DbConstArray = {
  /** The name of the constant. */
  key: text,
  /** The list. */
  value: list(real),
};
export interface DbConstArray extends Row<typeof DbConstArray> {}

/** The steps of the tutorial. */
export const BINoviceId = {
  /** The lesson's event tag. */
  id: whole,
  /** What analytics calls the step. */
  key: text,
};
export interface BINoviceId extends Row<typeof BINoviceId> {}

/** A text in one language. */
const dictionary = {
  /** What code and tables call the text. */
  key: text,
  /** May hold %s and %d, which are filled in. */
  value: text,
  /** Whether channels have their own texts, under their `dictKeyPrefix` and this key. */
  channel: flag.orMissing(),
};

/** English texts, which also stand in for languages without texts. */
export const dict_en_us = dictionary;
export interface dict_en_us extends Row<typeof dict_en_us> {}

/** Simplified Chinese texts. */
export const dict_zh_cn = dictionary;
export interface dict_zh_cn extends Row<typeof dict_zh_cn> {}

/** Traditional Chinese texts. */
export const dict_zh_hk = dictionary;
export interface dict_zh_hk extends Row<typeof dict_zh_hk> {}

/** Clips that differ by language. */
export const MultilingualSoundEffects = {
  /** What code calls the clip. */
  key: text,
  /** Chinese. */
  zh: sound,
  /** English. */
  en: sound,
};
export interface MultilingualSoundEffects extends Row<typeof MultilingualSoundEffects> {}

/** Nothing reads it. */
export const Dummy_for_Comparison1 = { id: whole };
export interface Dummy_for_Comparison1 extends Row<typeof Dummy_for_Comparison1> {}
