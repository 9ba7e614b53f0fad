// What the local game server hands out. Texts are [English, 简体, 繁體].

import { GD } from '../src/base/define/GD.ts';
import type { Reward } from '../src/base/tables/columns.ts';
import { berries, coins, diamonds, item, wood } from './tables/kit/rewards.ts';

const { ItemId } = GD;

export type Translated = readonly [english: string, simplified: string, traditional: string];

export interface MailTexts {
  title: Translated;
  text: Translated;
}

export interface Area {
  id: number;
  name: Translated;
  /** How many accounts may play in it; without it, any number. */
  capacity?: number;
}

export const AREAS: readonly Area[] = [
  { id: 1, name: ['Lantern Lane', '灯笼巷', '燈籠巷'] },
  { id: 2, name: ['Firefly Field', '萤火田', '螢火田'] },
];

export const NOTICE: Translated = [
  'Welcome to Wickhaven!\n\nYour mailbox opens together with the map, and a present is waiting in it. The gift code WICKHAVEN brings another.\n\nThe ranking of the Boss of the Day closes every midnight, that of the Deep every Sunday night. Rewards arrive by mail.',
  '欢迎来到灯芯镇！\n\n邮箱会和地图一起开放，里面有一份礼物在等你。输入礼包码 WICKHAVEN 还能再领一份。\n\n今日首领排行每天午夜结算，深洞排行每周日午夜结算，奖励通过邮件发放。',
  '歡迎來到燈芯鎮！\n\n信箱會和地圖一起開放，裡面有一份禮物在等你。輸入禮包碼 WICKHAVEN 還能再領一份。\n\n今日首領排行每天午夜結算，深洞排行每週日午夜結算，獎勵透過郵件發放。',
];

export const WELCOME_MAIL: MailTexts = {
  title: ['Welcome to Wickhaven', '欢迎来到灯芯镇', '歡迎來到燈芯鎮'],
  text: [
    'The whole town chipped in to get you started. Keep the lanterns lit!\n\nTilly, your postgirl',
    '全镇一起凑了点东西给你。别让灯火熄灭哦！\n\n你的小邮差',
    '全鎮一起湊了點東西給你。別讓燈火熄滅喔！\n\n你的小郵差',
  ],
};

export const WELCOME_REWARDS: readonly Reward[] = [diamonds(100), coins(500), berries(50)];

/** Each player can use each code once. Letter case does not matter. */
export const GIFT_CODES: Readonly<Record<string, readonly Reward[]>> = {
  WICKHAVEN: [diamonds(50), wood(50)],
  PICNIC: [berries(100), coins(1000)],
  RINGRING: [item(ItemId.WhiteGold, 1), item(ItemId.RefreshTicket, 2)],
};

/** The rewards for the ranking of the Deep are in the table `AbyssRankReward`, which the game shows too. */
export const abyssMail = (place: number): MailTexts => ({
  title: ['Weekly ranking: The Deep', '深洞排行奖励', '深洞排行獎勵'],
  text: [
    `You finished the week in place ${place}. Here is your reward.`,
    `你在周排行中获得第${place}名，请收下奖励。`,
    `你在週排行中獲得第${place}名，請收下獎勵。`,
  ],
});

export const bossMail = (place: number): MailTexts => ({
  title: ['Ranking: Boss of the Day', '今日首领排行奖励', '今日首領排行獎勵'],
  text: [
    `Your damage earned you place ${place}. Here is your reward.`,
    `你的伤害排在第${place}名，请收下奖励。`,
    `你的傷害排在第${place}名，請收下獎勵。`,
  ],
});

/** The rewards of the daily boss ranking: [first place, last place, Boss Trophies, diamonds]. */
export const BOSS_AWARDS = [
  [1, 1, 100, 50],
  [2, 3, 80, 40],
  [4, 10, 60, 30],
  [11, 50, 40, 20],
  [51, 100, 20, 10],
].map(([min, max, trophies, gems]) => ({
  min,
  max,
  rewards: [item(ItemId.ChBossExchangeCoin, trophies), diamonds(gems)],
}));
