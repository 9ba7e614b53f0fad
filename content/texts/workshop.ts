import type { Texts } from './kit/texts.ts';

/** The idle workshop. */
export default {
  title_workshop_0: ['Smithy', '锻造车间', '鍛造車間'],
  title_workshop_1: ['Studio', '绘图车间', '繪圖車間'],
  title_workshop_2: ['Alchemy', '炼金车间', '煉金車間'],
  lb_workshop_level: ['Lv %s', 'Lv %s', 'Lv %s'],
  lb_workshop_income: ['%s/sec', '%s/秒', '%s/秒'],
  lb_workshop_seconds: ['%ss', '%s秒', '%s秒'],
  lb_workshop_box: ['In the chest', '钱箱', '錢箱'],
  lb_workshop_new_line: ['New line', '新生产线', '新生產線'],
  title_workshop_upgrade: ['Factory Upgrade', '车间升级', '車間升級'],
  lb_workshop_upgrade: [
    'Start over with prices and earnings ×1,000.',
    '从头再来，价格与收入都变为1000倍。',
    '從頭再來，價格與收入都變為1000倍。',
  ],
  btn_workshop_free: ['Free', '免费', '免費'],
  btn_workshop_advance: ['Advance', '进阶', '進階'],
  btn_workshop_max: ['MAX', 'MAX', 'MAX'],
  toast_workshop_coins: ['Not enough Gloo Coins.', '圆圆币不足。', '圓圓幣不足。'],
} satisfies Texts;
