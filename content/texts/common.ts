import type { Texts } from './kit/texts.ts';

/** Words that stand on many screens. */
export default {
  lb_minute: ['min', '分钟', '分鐘'],
  lb_hour: ['h', '小时', '小時'],
  lb_day: ['d', '天', '天'],
  lb_last_time: ['%s left', '剩余%s', '剩餘%s'],

  btn_ok: ['OK', '确定', '確定'],
  btn_cancel: ['Cancel', '取消', '取消'],
  lb_title_tip: ['Notice', '提示', '提示'],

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

  toast_res_not_enough: ['Not enough %s', '%s不足', '%s不足'],
} satisfies Texts;
