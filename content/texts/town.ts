import type { Texts } from './kit/texts.ts';

/** What the buildings of the town tell about themselves. */
export default {
  title_warehouse: ['Pantry Lv.%s', '储藏室 %s级', '儲藏室 %s級'],
  building_warehouse_tip: [
    'The more shelves, the more berries, wood and crystals fit in.',
    '架子越多，能放的浆果、木头和水晶就越多。',
    '架子越多，能放的漿果、木頭和水晶就越多。',
  ],
  building_warehouse_limit: ['Extra room', '额外空间', '額外空間'],

  title_afk_0: ['Woodcutter Lv.%s', '伐木屋 %s级', '伐木屋 %s級'],
  title_afk_1: ['Crystal Cave Lv.%s', '水晶洞 %s级', '水晶洞 %s級'],
  title_afk_2: ['Mint Lv.%s', '铸币坊 %s级', '鑄幣坊 %s級'],
  building_afk_tip_0: [
    'Chops day and night. Come by and pick up the wood.',
    '白天晚上都在砍，路过时把木头带走。',
    '白天晚上都在砍，路過時把木頭帶走。',
  ],
  building_afk_tip_1: [
    'Crystals grow here when nobody looks. Come by and pick them.',
    '没人看的时候水晶就会长，路过时摘走。',
    '沒人看的時候水晶就會長，路過時摘走。',
  ],
  building_afk_tip_2: [
    'Makes coins and a lot of noise. Come by and pick them up.',
    '一边造铜币一边吵，路过时把铜币带走。',
    '一邊造銅幣一邊吵，路過時把銅幣帶走。',
  ],
  building_afk_count: ['Per batch', '每次产量', '每次產量'],
  building_afk_time: ['Time per batch', '所需时间', '所需時間'],
  building_afk_limit: ['Holds up to', '最多存放', '最多存放'],
  building_lv_max: ['This is as good as it gets', '已经好得不能再好了', '已經好得不能再好了'],

  building_ashram_wait: ['Free place', '空位', '空位'],
  building_ashram_full: ['Ready', '可领取', '可領取'],
  pub_ad_count: ['Left today: %s', '今天还剩%s次', '今天還剩%s次'],

  talent_not_upgrade: ['Not yet', '还不能学', '還不能學'],
  talent_has_upgrade: ['Learned', '已学会', '已學會'],
} satisfies Texts;
