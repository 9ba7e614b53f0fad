import type { Texts } from './kit/texts.ts';

/** Chests, and the screens that end a fight or a camp on a field map. */
export default {
  title_chest: ['A Chest!', '发现宝箱！', '發現寶箱！'],
  lb_chest_today: ['Chests opened today: %d', '今天已开宝箱：%d', '今天已開寶箱：%d'],
  lb_chest_limit: [
    'Chests opened today: %d. The main reward is %d% smaller until tomorrow.',
    '今天已开宝箱：%d。明天之前，主要奖励减少%d%。',
    '今天已開寶箱：%d。明天之前，主要獎勵減少%d%。',
  ],
  lb_chest_drop: ['Chests hold', '可能开出', '可能開出'],
  lb_res_max: ['You have no room for more %s.', '%s已经装不下了。', '%s已經裝不下了。'],
  toast_shop_res_full: ['No room for more of that', '已经装不下了', '已經裝不下了'],
  btn_chest_ad: ['Get', '可得', '可得'],

  title_revive: ['Out Cold', '全都倒下了', '全都倒下了'],
  lb_revive_tip: [
    'Wake the team right here, at full health?',
    '就地叫醒大家，并恢复全部生命？',
    '就地叫醒大家，並恢復全部生命？',
  ],
  btn_revive: ['Revive', '复活', '復活'],
  btn_revive_free: ['Free', '免费复活', '免費復活'],

  title_lose: ['Time for a Nap', '该歇歇了', '該歇歇了'],
  lb_lose_tip: ['Nothing is lost. Come back stronger!', '什么都没丢。变强了再来！', '什麼都沒丟。變強了再來！'],
  lb_lose_pub: ['Recruit', '招募伙伴', '招募夥伴'],
  lb_lose_heroes: ['Level up', '升级英雄', '升級英雄'],
  lb_lose_talents: ['Talents', '学习天赋', '學習天賦'],
  lb_lose_maze: ['Find gear', '寻找装备', '尋找裝備'],
  lb_lose_challenge: ['Challenges', '参加挑战', '參加挑戰'],
  btn_go_home: ['Go home', '回家', '回家'],

  title_camp_win: ['Camp Is Over', '露营结束', '露營結束'],
  btn_camp_bonus: ['Take 150%', '领取150%', '領取150%'],
} satisfies Texts;
