import type { Texts } from './kit/texts.ts';

export default {
  title_challenge: ['Challenges', '挑战大厅', '挑戰大廳'],
  tk_ch_0: [
    'Vault Keys and Watch Whistles are only used up when you win.',
    '宝库钥匙和守夜哨，赢了才会用掉。',
    '寶庫鑰匙和守夜哨，贏了才會用掉。',
  ],
  btn_ch_start: ['Go', '挑战', '挑戰'],
  lb_infinity: ['Unlimited tries', '不限次数', '不限次數'],
  lb_reward_count: ['Extra %s/%s', '额外奖励 %s/%s', '額外獎勵 %s/%s'],

  lb_title_ch_coin: ['Vault', '宝库', '寶庫'],
  lb_ch_coin_lv: ['Room %s', '第%s间', '第%s間'],
  lb_ch_coin_hint: [
    'Beat the guards and keep the coins. Only a win uses a key.',
    '打败守卫，带走铜币。获胜才消耗钥匙。',
    '打敗守衛，帶走銅幣。獲勝才消耗鑰匙。',
  ],
  lb_title_ch_guard: ['Night Watch', '守夜', '守夜'],
  lb_ch_guard_hint: [
    'Keep the light safe through all waves. Only a win uses a whistle.',
    '守住灯火到最后。获胜才消耗守夜哨。',
    '守住燈火到最後。獲勝才消耗守夜哨。',
  ],
  btn_sweep: ['Sweep', '扫荡', '掃蕩'],

  lb_title_ch_tower_type: ['Towers', '高塔', '高塔'],
  lb_title_ch_tower: ['The Climb', '登塔', '登塔'],
  lb_not_open: ['Closed today', '今日未开放', '今日未開放'],
  toast_not_open_today: ['This tower is closed today', '这座塔今天不开放', '這座塔今天不開放'],
  lb_ch_floor_to: ['Next: floor %s', '下一层：第%s层', '下一層：第%s層'],
  lb_ch_tower_top: ['Top reached', '已登顶', '已登頂'],
  lb_ch_tower_floor: ['Floor %s', '第%s层', '第%s層'],
  lb_ch_tower_next: ['Locked', '未解锁', '未解鎖'],
  lb_ch_tower_clear: ['Cleared', '已通关', '已通關'],

  lb_boss_info: ['Boss of the Day', '今日首领', '今日首領'],
  lb_ch_dmg_max: ['Best today: %s', '今日最高：%s', '今日最高：%s'],
  lb_ch_boss_use_horn: ['Blow the horn', '吹响号角', '吹響號角'],
  lb_ch_boss_no_ticket: [
    'No extra rewards left today. You can still fight for a better rank.',
    '今天的额外奖励领完了，仍然可以挑战更高的名次。',
    '今天的額外獎勵領完了，仍然可以挑戰更高的名次。',
  ],
  lb_exchange_boss: ['Exchange', '兑换', '兌換'],
  title_boss_shop: ['Trophy Stall', '战利品小摊', '戰利品小攤'],
  toast_boss_ch_no_time: ['The boss is not here right now', '首领现在不在', '首領現在不在'],
  title_ch_boss_tip: ['How It Works', '玩法说明', '玩法說明'],
  lb_ch_boss_tip: [
    'A different boss comes each day. Deal as much damage as you can before the time is up, as often as you like.\nBlow a horn, and every star that your damage reaches adds to the reward.\nYour best run is ranked. Rank rewards come by mail the next day.',
    '每天来一位不同的首领。在时间结束前尽量多造成伤害，挑战次数不限。\n吹响号角后，伤害每点亮一颗星，奖励就更丰厚。\n排行榜记录你的最高伤害，排名奖励次日通过邮件发放。',
    '每天來一位不同的首領。在時間結束前盡量多造成傷害，挑戰次數不限。\n吹響號角後，傷害每點亮一顆星，獎勵就更豐厚。\n排行榜記錄你的最高傷害，排名獎勵次日透過郵件發放。',
  ],
  lb_boss_rank: ["Today's best damage", '今日伤害排行', '今日傷害排行'],
  lb_boss_rank_empty: [
    'Nobody has faced the boss today. Be the first!',
    '今天还没有人挑战首领，快来抢第一！',
    '今天還沒有人挑戰首領，快來搶第一！',
  ],
  lb_ch_boss_rank_tip: ['Rewards', '排名奖励', '排名獎勵'],
  lb_boss_rank_tip: ['Rank Rewards', '排名奖励', '排名獎勵'],
  lb_boss_rank_tip_info: [
    'The ranking starts anew each day. Rewards come by mail the next day.',
    '排行榜每天重置，奖励次日通过邮件发放。',
    '排行榜每天重置，獎勵次日透過郵件發放。',
  ],
  lb_user_info: ['Player', '玩家信息', '玩家資訊'],
  lb_total_dmg: ['Total damage', '总伤害', '總傷害'],
} satisfies Texts;
