import type { Texts } from './kit/texts.ts';

/** The screens of limited packs, the VIP shop, first purchases and gift choices. */
export default {
  lb_h_m: ['%sh %sm', '%s小时%s分', '%s小時%s分'],
  lb_pack_off: ['OFF', '优惠', '優惠'],
  lb_pack_limit: ['Limit: %s', '限购%s次', '限購%s次'],

  title_vip_shop: ['VIP Lounge', '贵宾商店', '貴賓商店'],
  lb_vip_hello: ['Put aside for our dearest guests.', '专为最亲爱的客人留着。', '專為最親愛的客人留著。'],
  lb_vip_empty: [
    'The shelves are bare for now.\nThank you, dear guest!',
    '货架暂时空了。\n谢谢您的光临！',
    '貨架暫時空了。\n謝謝您的光臨！',
  ],

  title_first_discount: ['Special Delivery', '特惠快递', '特惠快遞'],
  title_first_dis_extra: ['Three Visitors', '三位访客', '三位訪客'],
  lb_first_discount_hint: ['Buy once, unwrap for three days!', '买一次，连拆三天礼物！', '買一次，連拆三天禮物！'],
  tab_first_dis_0: ['Morning', '清晨', '清晨'],
  tab_first_dis_1: ['Midnight', '午夜', '午夜'],
  tab_first_dis_2: ['Sunset', '黄昏', '黃昏'],
  lb_come_tomorrow: ['The next gift comes tomorrow.', '明天再来领下一份吧。', '明天再來領下一份吧。'],
  lb_offer_finished: ['All unwrapped. Enjoy!', '全部领完啦，好好享用！', '全部領完啦，好好享用！'],
  lb_gift_at_once: ['All at once', '一次领取', '一次領取'],
  lb_no_auto_open: ["Don't open automatically", '不再自动弹出', '不再自動彈出'],

  fpay_title_0: ['Starter Gift', '首充好礼', '首儲好禮'],
  fpay_title_1: ['Bigger Gift', '累充好礼', '累儲好禮'],
  fpay_title_2: ['Biggest Gift', '累充豪礼', '累儲豪禮'],
  fpay_tab_0: ['Starter', '首充', '首儲'],
  fpay_tab_1: ['Bigger', '好礼', '好禮'],
  fpay_tab_2: ['Biggest', '豪礼', '豪禮'],
  fpay_hint_0: [
    'Spend <color=#FFE691>%s</color> in all, and this gift is yours!',
    '累计充值<color=#FFE691>%s</color>，即可领取这份礼物！',
    '累計儲值<color=#FFE691>%s</color>，即可領取這份禮物！',
  ],
  fpay_hint_1: ['Worth %s', '价值%s', '價值%s'],
  fpay_charge: ['Spent: %s / %s', '已充值：%s / %s', '已儲值：%s / %s'],
  btn_go_charge: ['To the shop', '前往商店', '前往商店'],

  lb_optional_pick: ['Pick one', '任选一个', '任選一個'],
  btn_optional_use: ['Open', '打开', '打開'],
  optional_gift_tips: ['Take %s out of the box?', '确定选择%s吗？', '確定選擇%s嗎？'],
  lb_optional_title: ['In Your Basket', '你的篮子', '你的籃子'],
  lb_daily_optional: [
    'Pick one from each row. One basket a day.',
    '每行任选一个，每天限开一篮。',
    '每列任選一個，每天限開一籃。',
  ],
  toast_daily_optional: [
    'One basket a day. Come back tomorrow!',
    '今天已经开过了，明天再来吧！',
    '今天已經開過了，明天再來吧！',
  ],
} satisfies Texts;
