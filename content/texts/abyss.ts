import type { Texts } from './kit/texts.ts';

/** The Deep: its floors, abilities, ranking and shop. */
export default {
  title_ch_abyss: ['The Deep', '深洞', '深洞'],
  lb_ch_abyss_expire: ['Ends in', '剩余时间', '剩餘時間'],
  lb_day_hour: ['%sd %sh', '%s天%s小时', '%s天%s小時'],
  lb_ch_ab_floor: ['Floor %s', '第%s层', '第%s層'],
  lb_extra_award: ['Extra rewards %s/%s', '额外奖励 %s/%s', '額外獎勵 %s/%s'],
  lb_abyss_bouns: ['(Extra)', '（额外）', '（額外）'],
  btn_show_detail: ['Abilities', '能力', '能力'],
  btn_abyss_exchange: ['Exchange', '兑换', '兌換'],
  tk_deep_0: [
    'Every floor teaches a trick. On Monday the water rises.',
    '每下一层学一招。到了周一，水就涨上来啦。',
    '每下一層學一招。到了週一，水就漲上來囉。',
  ],

  lb_abyss_award: ['A New Week', '新的一周', '新的一週'],
  lb_abyss_reset: [
    'The water has lifted you a few floors. The floors that you keep pay their treasure again!',
    '涨起的水把你托高了几层。保留的楼层再次送上首通奖励！',
    '漲起的水把你托高了幾層。保留的樓層再次送上首通獎勵！',
  ],
  lb_abyss_award_ex: ['Washed Ashore', '漂来的宝贝', '漂來的寶貝'],
  lb_abyss_reset_ex: [
    'The floors that you have already cleared left this for you.',
    '这是你已通关的楼层留给你的奖励。',
    '這是你已通關的樓層留給你的獎勵。',
  ],
  btn_get: ['Take it', '收下', '收下'],

  lb_abyss_ability: ['Abilities', '深洞能力', '深洞能力'],
  lb_abyss_floor: ['Floor %s', '第%s层', '第%s層'],
  lb_ch_abyss_tip: [
    'Abilities work only in the Deep. Tap one to draw it again for an Echo Ticket. Each Monday the water takes your deepest floors with their abilities.',
    '能力只在深洞中生效。点击能力，可用回声券重新抽取。每周一，水会淹没最深的几层，那里的能力也会消失。',
    '能力只在深洞中生效。點擊能力，可用回聲券重新抽取。每週一，水會淹沒最深的幾層，那裡的能力也會消失。',
  ],
  lb_abyss_no_ability: [
    'Clear a floor to draw your first ability.',
    '通关一层，抽取第一个能力吧。',
    '通關一層，抽取第一個能力吧。',
  ],
  title_ch_ability_gacha: ['Echo Shell', '回声海螺', '回聲海螺'],
  lb_cur_ability: ['Current ability', '当前能力', '目前能力'],
  lb_new_ability: ['New ability', '新能力', '新能力'],
  btn_start_gacha: ['Draw again', '重新抽取', '重新抽取'],
  btn_skip: ['Skip', '跳过', '跳過'],
  lb_refresh_sure: [
    'This ability is of the rarest kind, and a new draw replaces it. Draw anyway?',
    '这是最稀有的能力，重新抽取会替换它。确定要抽吗？',
    '這是最稀有的能力，重新抽取會取代它。確定要抽嗎？',
  ],
  toast_abyss_new_week: [
    'A new week has begun. Clear this floor again.',
    '新的一周开始了，请重新通关这一层',
    '新的一週開始了，請重新通關這一層',
  ],

  lb_abyss_rank: ['Deepest divers', '深洞排行', '深洞排行'],
  tab_new: ['This week', '本周', '本週'],
  tab_last_week: ['Last week', '上周', '上週'],
  lb_abyss_rank_wait: ['Listening down the well…', '正在倾听井底的回声……', '正在傾聽井底的回聲……'],
  lb_abyss_rank_empty: [
    'All quiet down here. No divers yet.',
    '井底静悄悄，还没有人上榜。',
    '井底靜悄悄，還沒有人上榜。',
  ],
  btn_abyss_rank_tip: ['Rewards', '奖励', '獎勵'],
  lb_abyss_rank_tip: ['Rank Rewards', '排名奖励', '排名獎勵'],
  lb_abyss_rank_tip_info: [
    'The deeper floor ranks first, then the faster time. Rewards come by mail on Monday.',
    '层数越深排名越高，同层比通关时间。奖励每周一通过邮件发放。',
    '層數越深排名越高，同層比通關時間。獎勵每週一透過郵件發放。',
  ],
  lb_the_rank: ['Rank %s', '第%s名', '第%s名'],

  title_abyss_shop: ['Pearl Exchange', '珍珠兑换处', '珍珠兌換處'],
  lb_abyss_shop_hello: ["Got pearls? Let's talk.", '有珍珠？那好商量。', '有珍珠？那好商量。'],
  lb_abyss_shop_wait: ['The clam is waking up…', '大贝壳正在醒来……', '大貝殼正在醒來……'],
  lb_abyss_shop_empty: [
    'The clam stays shut. Come back later.',
    '大贝壳不肯开口，晚点再来吧。',
    '大貝殼不肯開口，晚點再來吧。',
  ],
} satisfies Texts;
