import { GD } from '../base/define/GD.ts';
import type { PlayerReport } from '../online/analytics/ports.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { getContinuousLoginDay, getLoginDay } from './calendar/days.ts';
import { MainHeroManager } from './heroes/MainHeroManager.ts';
import { getHeroLv } from './heroes/roster.ts';
import { getUserLv } from './progress/level.ts';
import { getAdCount } from './progress/totals.ts';
import { getCardDay } from './resources/cards.ts';
import { getResItemCount } from './resources/items.ts';
import { checkAdLifelong } from './resources/timeItems.ts';
import { getExpPercent } from './saving/save.ts';
import { isFundGrowBuy, isFundRecruitBuy } from './season/funds.ts';
import { isGiftROn } from './season/giftPass.ts';
import { getChargeCount, getTotalCharge } from './shop/charges.ts';
import { getMainTask } from './tasks/mainQuest.ts';

const Card = { Month: 0, Forever: 1, SuperMonth: 2 } as const;
const LIFELONG = -1;

const mainTask = () => getMainTask(0, 0)[0];

/** The player's state for analytics events. */
export const playerReport: PlayerReport = {
  mainTask,

  team: () => ({
    power: MainHeroManager.getTeamPower(),
    team: MainHeroManager.getSelectedHero().map((id) => ({ id, lv: getHeroLv(id) })),
    level: getUserLv(),
  }),

  state() {
    const { isLogin, uid, nickname } = ServerTool;
    if (!isLogin) return null;
    return {
      level: getUserLv(),
      exp: getExpPercent(),
      role_id: String(uid),
      role_name: nickname || `uid:${uid}`,
      power: MainHeroManager.getTeamPower(),
      coin: getResItemCount(GD.ItemId.Coin),
      diamond: getResItemCount(GD.ItemId.Diamond),
      continuous_login_day: getContinuousLoginDay(),
      total_login_day: getLoginDay(),
      total_pay_amount: getTotalCharge(),
      total_pay_num: getChargeCount(),
      total_ad_num: getAdCount(),
      card_noad: Number(checkAdLifelong()),
      card_forever: Number(getCardDay(Card.Forever) === LIFELONG),
      card_month: getCardDay(Card.Month),
      card_month_super: getCardDay(Card.SuperMonth),
      fund_growth_0: Number(isFundGrowBuy(0)),
      fund_growth_1: Number(isFundGrowBuy(1)),
      fund_recruit_0: Number(isFundRecruitBuy(0)),
      fund_recruit_1: Number(isFundRecruitBuy(1)),
      fund_princess_0: Number(isGiftROn(0)),
      fund_princess_1: Number(isGiftROn(1)),
      main_task: mainTask(),
    };
  },
};
