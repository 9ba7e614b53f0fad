import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { wholePart } from '../../base/utils/tools/numbers.ts';
import { AFUtils } from '../../online/AFUtils.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { countTask } from '../tasks/counting.ts';
import { addFirstPayGiftMax, getFirstPayGiftMax } from './firstPurchases.ts';

// The money that a player has paid, in the currency of the channel. Nothing here saves: a payment is saved together
// with the goods, so that one that was interrupted is booked when its order is delivered again.

const { OnMessage, TaskId } = GD;

export const getTotalCharge = getter('totalCharge');

/** Paid in this season of the gift pass. */
export const getCurCharge = getter('curCharge');

/** Paid today. */
export const getDayCharge = getter('dayCharge');

/** How many payments there were. */
export const getChargeCount = getter('chargeCount');

/** Books a payment. Totals end at the cent; what is below is cut, not rounded. */
export function addTotalCharge(amount: number): void {
  if (!Number.isFinite(amount)) return;
  const before = gameRecord.totalCharge;
  for (const field of ['totalCharge', 'curCharge', 'dayCharge'] as const) {
    gameRecord[field] = wholePart(100 * (gameRecord[field] + amount)) / 100;
  }
  gameRecord.chargeCount++;
  countTask(TaskId.Charge);
  GConfig.emitEvent(OnMessage.RefreshBtnVIPShop);
  GConfig.emitEvent(OnMessage.RefreshNewServerPaybackBtn);
  GConfig.emitEvent(OnMessage.RefreshFirstPay);
  TDUtils.userSet({ total_pay_num: gameRecord.chargeCount, total_pay_amount: gameRecord.totalCharge });
  AFUtils.sum(before, before + amount);
}

/** Whether the total paid reaches a product's price. The first time it does, the first-pay offer unlocks. */
export function checkTotalCharge(product: string | number): boolean {
  if (gameRecord.totalCharge < ChannelConfig.getPrice(product)) return false;
  if (getFirstPayGiftMax() === 0) addFirstPayGiftMax();
  return true;
}

/** The last step of `TotalChargeAward` that was taken in this season. */
export const getTotalChargeLv = getter('tcLv');
export const setTotalChargeLv = setter('tcLv');

export function clearTotalCharge(): void {
  gameRecord.totalCharge = 0;
  gameRecord.tcLv = 0;
}
