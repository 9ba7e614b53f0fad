import type { Texts } from './kit/texts.ts';

/** Settings, names and invitations. */
export default {
  setting_sound: ['Music', '音乐', '音樂'],
  setting_se: ['Sounds', '音效', '音效'],
  setting_effect: ['Effects', '特效', '特效'],
  setting_hitnum: ['Damage numbers', '伤害数字', '傷害數字'],
  setting_uid: ['Player %s', '玩家 %s', '玩家 %s'],
  setting_ver: ['Version %s', '版本 %s', '版本 %s'],

  title_language: ['Language', '语言', '語言'],

  code_place_holder: ['Enter the code', '输入礼包码', '輸入禮包碼'],
  lb_change_name_placeholder: ['Enter a new name', '输入新名字', '輸入新名字'],

  invite_bind_no_invitor: ["Enter your friend's number first", '请先输入好友的编号', '請先輸入好友的編號'],
  invite_reward_no_invitor: ['Tell us first who invited you', '先告诉我们是谁邀请你的', '先告訴我們是誰邀請你的'],
  invite_not_new: ['Only for players who are new here', '只有新来的玩家可以填写', '只有新來的玩家可以填寫'],
  invite_not_lv: ['Your team is still too young for this', '队伍再长大一点就能领', '隊伍再長大一點就能領'],
  invite_not_reward: ['There is nothing to pick up', '没有可以领取的奖励', '沒有可以領取的獎勵'],
} satisfies Texts;
