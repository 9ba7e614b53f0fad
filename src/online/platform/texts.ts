import { inLanguage } from '../../engine/index.ts';

/** What the stand-in for the app says by itself: before the dictionary is loaded, and in the device's language. */
export interface HostTexts {
  trial: string;
  pay: string;
  refuse: string;
  fail: string;
  adTitle: string;
  ad: string;
  close: string;
  left: string;
  again: string;
  newer: string;
  update: string;
  consent: string;
  allow: string;
}

const english: HostTexts = {
  trial: 'This is a trial purchase. No money is taken.',
  pay: 'Pay',
  refuse: 'Not now',
  fail: 'Let it fail',
  adTitle: 'A short break',
  ad: 'Stay to the end for your reward.',
  close: 'Close',
  left: 'The game is closed. See you soon!',
  again: 'Play again',
  newer: 'A newer version of the game is ready.',
  update: 'Update',
  consent: 'May the game show your name and picture?',
  allow: 'Allow',
};

const simplified: HostTexts = {
  trial: '这是试用购买，不会扣款。',
  pay: '支付',
  refuse: '以后再说',
  fail: '让支付失败',
  adTitle: '休息一下',
  ad: '看到最后即可领取奖励。',
  close: '关闭',
  left: '游戏已关闭，下次见！',
  again: '再玩一次',
  newer: '游戏有新版本了。',
  update: '更新',
  consent: '允许游戏显示你的昵称和头像吗？',
  allow: '允许',
};

const traditional: HostTexts = {
  trial: '這是試用購買，不會扣款。',
  pay: '付款',
  refuse: '以後再說',
  fail: '讓付款失敗',
  adTitle: '休息一下',
  ad: '看到最後即可領取獎勵。',
  close: '關閉',
  left: '遊戲已關閉，下次見！',
  again: '再玩一次',
  newer: '遊戲有新版本了。',
  update: '更新',
  consent: '允許遊戲顯示你的暱稱和頭像嗎？',
  allow: '允許',
};

/** The texts for a device language such as "zh-tw". */
export const hostTexts = (language: string): HostTexts => inLanguage(language, [english, simplified, traditional]);
