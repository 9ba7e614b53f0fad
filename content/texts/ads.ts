import type { Texts } from './kit/texts.ts';

/** Time without ads, where it is offered beside a reward. */
export default {
  btn_ad_try: ['Try it free', '免费试试', '免費試試'],
  // Minutes and seconds.
  lb_try_cd: ['Ends in %s', '还剩%s', '還剩%s'],
} satisfies Texts;
