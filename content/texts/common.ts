import type { Texts } from './kit/texts.ts';

/** Words that stand on many screens. */
export default {
  lb_minute: ['min', '分钟', '分鐘'],
  lb_hour: ['h', '小时', '小時'],
  lb_day: ['d', '天', '天'],
  lb_hour_min: ['%sh %sm', '%s小时%s分', '%s小時%s分'],
  lb_last_time: ['%s left', '剩余%s', '剩餘%s'],
  lb_the_day: ['Day %s', '第%s天', '第%s天'],
  lb_refresh_daily: ['New every day', '每天更新', '每天更新'],
  lb_refresh_weekly: ['New every week', '每周更新', '每週更新'],
  lb_refresh_monthly: ['New every month', '每月更新', '每月更新'],

  hit_miss: ['Miss', '闪避', '閃避'],

  btn_ok: ['OK', '确定', '確定'],
  btn_cancel: ['Cancel', '取消', '取消'],
  lb_cm_tip: ['On our way…', '正在赶路……', '正在趕路……'],
  lb_title_tip: ['Notice', '提示', '提示'],
  fdg_hint_4: ['Tap anywhere to close', '点击空白区域关闭', '點擊空白區域關閉'],
  title_get_res: ['You Got', '获得', '獲得'],

  lb_level: ['Level', '等级', '等級'],
  lb_user_lv: ['Team level %s', '队伍等级%s', '隊伍等級%s'],
  lb_require_lv: ['Needs team level %s', '需要队伍等级%s', '需要隊伍等級%s'],
  lb_lv_max: ['Top level', '已满级', '已滿級'],
  // How many are there, and the most there can be.
  lb_ch_count: ['%s/%s', '%s/%s', '%s/%s'],
  lb_sale_out: ['Sold out', '已售完', '已售完'],
  item_supply_tips: [
    'Not enough %s. Trade diamonds for %s?',
    '%s不足，用露钻换一些%s吗？',
    '%s不足，用露鑽換一些%s嗎？',
  ],

  lb_rare_0: ['White', '白色', '白色'],
  lb_rare_1: ['Blue', '蓝色', '藍色'],
  lb_rare_2: ['Purple', '紫色', '紫色'],
  lb_rare_3: ['Orange', '橙色', '橙色'],
  lb_rare_4: ['Red', '红色', '紅色'],
  lb_rare_10: ['Rainbow', '彩虹', '彩虹'],

  camp_0: ['Hearth', '炉火', '爐火'],
  camp_1: ['Wild', '野地', '野地'],
  camp_2: ['Spark', '火花', '火花'],
  hero_type_0: ['Melee', '近战', '近戰'],
  hero_type_1: ['Ranged', '远程', '遠程'],
  hero_type_2: ['Mage', '法师', '法師'],
  eqp_type_0: ['Weapon', '武器', '武器'],
  eqp_type_1: ['Charm', '饰品', '飾品'],

  confirm_tips_auto_decompose_0: [
    'Take weak hero gear apart automatically?',
    '自动分解较弱的英雄装备吗？',
    '自動分解較弱的英雄裝備嗎？',
  ],
  confirm_tips_auto_decompose_1: [
    'Take weak leaves apart automatically?',
    '自动分解较弱的叶片吗？',
    '自動分解較弱的葉片嗎？',
  ],
  confirm_tips_auto_decompose_2: [
    'Take weak relic parts apart automatically?',
    '自动分解较弱的遗物配件吗？',
    '自動分解較弱的遺物配件嗎？',
  ],

  toast_res_not_enough: ['Not enough: %s', '%s不足', '%s不足'],
  toast_item_get_limit: ['Limit reached for today: %s', '今天拿不到更多%s了', '今天拿不到更多%s了'],
  toast_user_lv_not_enough: ['Your team level is too low', '队伍等级不够', '隊伍等級不夠'],
  toast_hero_lv_not_enough: ["This hero's level is too low", '这位英雄等级不够', '這位英雄等級不夠'],
  toast_hero_exp_not_enough: ['Not enough pieces of this hero', '这位英雄的碎光不足', '這位英雄的碎光不足'],
  toast_hero_select_max: ['The team is full', '队伍已满', '隊伍已滿'],
  toast_hero_select_zero: ['Take at least one hero', '至少要带一位英雄', '至少要帶一位英雄'],
  toast_buy_battle_pass: ['This needs the Season Pass', '需要先购买季票', '需要先購買季票'],
  toast_decompose_null: ['Nothing to take apart', '没有可分解的装备', '沒有可分解的裝備'],
  toast_remains_active: ['It needs parts in all four slots', '四个位置都要装上配件', '四個位置都要裝上配件'],
  toast_ashram_add_lv: ['One more place at the pond', '池边多了一个位置', '池邊多了一個位置'],
  toast_no_time: ['None left today', '今天的次数用完了', '今天的次數用完了'],
  toast_no_slot: ['No free place', '没有空位了', '沒有空位了'],
  toast_show_ad_fail: ['No ad to show. Try again later', '暂时没有广告，请稍后再试', '暫時沒有廣告，請稍後再試'],
} satisfies Texts;
