import type { Texts } from './kit/texts.ts';

/** The quantity dialog and the cells of the exchange shops. */
export default {
  lb_forge_quantity: ['How Many?', '选择数量', '選擇數量'],
  btn_quantity_max: ['Max', '最大', '最大'],

  title_shop_confirm: ['Buy This?', '确认购买', '確認購買'],
  lb_shop_confirm: ['%s: shall we wrap it up for you?', '确定要买下%s吗？', '確定要買下%s嗎？'],
  lb_buy_limit: ['%s/%s left', '剩余%s/%s', '剩餘%s/%s'],
  lb_sell_out: ['Sold out', '已售完', '已售完'],
  toast_sell_out: ['Sold out for now', '暂时卖完了', '暫時賣完了'],
  toast_lv_limit: ['Clear floor %s first', '通关第%s层后解锁', '通關第%s層後解鎖'],
  lb_refresh_time: ['New stock in %sd %sh', '%s天%s小时后上新', '%s天%s小時後補貨'],
} satisfies Texts;
