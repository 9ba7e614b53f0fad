import type { Texts } from './kit/texts.ts';

/** Passes, funds and the events of new servers. */
export default {
  gift_title_0: ['Lantern Pass Plus', '进阶灯笼证', '進階燈籠證'],
  gift_title_1: ['Lantern Pass Grand', '豪华灯笼证', '豪華燈籠證'],
  fund_grow_title_0: ['Growth Fund Plus', '进阶成长基金', '進階成長基金'],
  fund_grow_title_1: ['Growth Fund Grand', '豪华成长基金', '豪華成長基金'],
  fund_pub_title_0: ['Taproom Fund Plus', '进阶酒馆基金', '進階酒館基金'],
  fund_pub_title_1: ['Taproom Fund Grand', '豪华酒馆基金', '豪華酒館基金'],
  lb_track_now: ['Right away', '立即获得', '立即獲得'],
  lb_track_all: ['With all levels', '全部等级奖励', '全部等級獎勵'],
  lb_track_both: ['Both together', '两份一起', '兩份一起'],

  ns_gift_name_0: ['Welcome Snack', '欢迎点心', '歡迎點心'],
  ns_gift_name_1: ['First Bricks', '第一批砖', '第一批磚'],
  ns_gift_name_2: ['First Lesson', '第一堂课', '第一堂課'],
  ns_gift_name_3: ['First Friend', '第一位朋友', '第一位朋友'],
  ns_gift_name_4: ['Good Company', '好伙伴', '好夥伴'],
  ns_gift_name_5: ['Second Helping', '再来一份', '再來一份'],
  ns_gift_name_6: ['Warm Forge', '热乎的炉子', '熱呼呼的爐子'],
  ns_gift_name_7: ['Rose Lesson', '玫瑰课', '玫瑰課'],
  ns_gift_name_8: ['Old Friend', '老朋友', '老朋友'],
  ns_gift_name_9: ['Best Company', '最好的伙伴', '最好的夥伴'],
} satisfies Texts;
