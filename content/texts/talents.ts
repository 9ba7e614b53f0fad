import type { Texts } from './kit/texts.ts';

/** The talent screen and its lessons. */
export default {
  lb_tal: ['Talents', '天赋', '天賦'],
  lb_tal_adv: ['Dreams', '梦之树', '夢之樹'],
  lb_tal_team: ['Team', '队伍', '隊伍'],
  lb_can_update: ['Ready', '可学习', '可學習'],
  talent_btn_upgrade: ['Learn', '学习', '學習'],
  toast_user_lv_target: ['Opens at team level %s', '队伍%s级开启', '隊伍%s級開啟'],

  tk_tal_0: ['Crystals make everybody a little stronger.', '水晶能让每个人都变强一点。', '水晶能讓每個人都變強一點。'],
  tk_tal_1: ['Rosedrops teach tricks.', '玫瑰露能教会新本领。', '玫瑰露能教會新本領。'],
  tk_camp_0: ['Sit by a fire and let them practise.', '在火堆旁坐坐，让他们自己练。', '在火堆旁坐坐，讓他們自己練。'],
} satisfies Texts;
