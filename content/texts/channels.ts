import type { Texts } from './kit/texts.ts';

export default {
  title_pay_select: ['How to Pay', '选择支付方式', '選擇付款方式'],
  lb_alipay: ['AliPay', '支付宝', '支付寶'],
  lb_wechat: ['WeChat Pay', '微信支付', '微信支付'],
  lb_pay_help: [
    'Trouble with a payment? We are glad to help.',
    '支付遇到问题？请联系客服。',
    '付款遇到問題？請聯絡客服。',
  ],
  toast_pay_arrives_later: [
    'Your payment is on its way. The goods arrive soon, or at the next start.',
    '支付处理中，商品将稍后或在下次启动时到账。',
    '付款處理中，商品將稍後或在下次啟動時送達。',
  ],
  toast_pay_open: [
    'Your last payment has no answer yet. If that takes long, start the game again.',
    '上一笔支付还没有结果。如果等待过久，请重新启动游戏。',
    '上一筆付款還沒有結果。如果等待過久，請重新啟動遊戲。',
  ],
} satisfies Texts;
