import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { log } from '../../base/utils/log.ts';
import { getTimeDateIntTag } from '../../base/utils/tools/dates.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { gameRecord } from '../live.ts';
import { resetChAbyssLv } from '../modes/challenges.ts';
import { refreshPubDaily } from '../pub/state.ts';
import { refreshCard } from '../resources/cards.ts';
import { refreshCurrency } from '../resources/dailyItems.ts';
import { passTime } from '../saving/play.ts';
import { saveGameRecord, savingOnce } from '../saving/save.ts';
import { refreshActivity } from '../season/activity.ts';
import { refreshBattlePass } from '../season/battlePass.ts';
import { initFundRecruitData } from '../season/funds.ts';
import { initGiftData } from '../season/giftPass.ts';
import {
  refreshNewServerDay,
  refreshNewServerGiftWave,
  refreshNewServerPaybackDay,
  refreshNewServerSignIn,
} from '../season/newServer.ts';
import { refreshSignIn } from '../season/signIn.ts';
import {
  refreshFirstChargeGiftMax,
  refreshFirstDiscountGiftMax,
  refreshFirstPayGiftMax,
} from '../shop/firstPurchases.ts';
import { refreshShop } from '../shop/supplies.ts';
import { countTask } from '../tasks/counting.ts';
import { refreshChestSeed } from '../world/chests.ts';
import { clearFields } from './clearFields.ts';
import { countDays } from './countDays.ts';
import { checkDayChange, checkWeekChange } from './days.ts';
import { returnToPresent } from './wrongClock.ts';

/**
 * The daily reset. It runs once, however many days have passed. After the clock was set back by up to a day it does
 * nothing until the clock has caught up; a record from further ahead returns to today without a reset.
 */
export function refreshRecordDaily(): void {
  const last = gameRecord.dateTag;
  passTime(returnToPresent);
  const today = getTimeDateIntTag(ServerTool.timestamp);
  // False for an invalid time (NaN), too.
  const isNewDay = today > gameRecord.dateTag;
  savingOnce(() =>
    passTime(() => {
      if (isNewDay) beginDay(today);
      // Seasons are taken up here only, by the new day: a later start would wipe what the player did on the first one.
      if (gameRecord.dateTag !== last) refreshBattlePass();
      initGiftData();
      initFundRecruitData();
    }),
  );
  const { lDay, lcDay } = gameRecord;
  if (isNewDay) TDUtils.userSet({ total_login_day: lDay, continuous_login_day: lcDay });
}

/**
 * Begins a new day while the game runs, if it is time, and returns whether it was. At midnight the game waits for the
 * server's time. What is bought meanwhile for a season or a week that is over would be lost, so such a sale calls this.
 */
export function changeDay(): boolean {
  if (!checkDayChange()) return false;
  refreshRecordDaily();
  GConfig.emitEvent(GD.OnMessage.DayChange);
  return true;
}

function beginDay(today: number): void {
  const daysPassed = countDays(gameRecord.dateTag, today);
  log('~~~ record : is new day. pass:::', daysPassed);
  const isNewWeek = checkWeekChange();
  gameRecord.dateTag = today;
  gameRecord.lDay++;
  gameRecord.lcDay = daysPassed > 1 ? 1 : gameRecord.lcDay + 1;
  clearFields('day');
  if (isNewWeek) {
    clearFields('week');
    resetChAbyssLv();
  }
  countTask(GD.TaskId.Login, 1, -1, false);
  refreshSignIn();
  refreshCurrency();
  refreshShop();
  refreshPubDaily();
  refreshCard();
  refreshFirstChargeGiftMax();
  refreshFirstDiscountGiftMax();
  refreshFirstPayGiftMax();
  refreshChestSeed();
  refreshActivity();
  refreshNewServerSignIn();
  refreshNewServerPaybackDay();
  refreshNewServerDay();
  refreshNewServerGiftWave();
  saveGameRecord();
}
