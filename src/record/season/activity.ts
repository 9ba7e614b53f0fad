import { clearFields } from '../calendar/clearFields.ts';
import { getter, setter } from '../fields.ts';
import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';
import { passTime } from '../saving/play.ts';
import { takeUpSeason } from './seasons.ts';

// The state of the running festival and its bingo game. The caller saves.

/** The festival to which these fields belong. */
export const getActId = getter('actId');
export const setActId = setter('actId');

/** The number of bingo draws. */
export const getActProgress = getter('actPro');
export const setActProgress = setter('actPro');

/** Board resets today. */
export const getActResetCount = getter('actResetCount');
export const setActResetCount = setter('actResetCount');

/** Games played today. */
export const getActGameCount = getter('actGameCount');
export const setActGameCount = setter('actGameCount');

/** Festival items dropped today. */
export const getActDropCount = getter('actDropCount');
export const setActDropCount = setter('actDropCount');

/** The 25 cards, row by row: coins from 100 on, diamonds below, negative once turned. */
export const getActBingoGrid = getter('actBgGrid');
export const setActBingoGrid = setter('actBgGrid');

/** The 12 lines: rows, columns, diagonals. Each names its reward; once claimed it is negative, -99 for reward 0. */
export const getActBingoReward = getter('actBgReward');
export const setActBingoReward = setter('actBgReward');

/** How often each gift was taken. */
export const getActGift = getter('actGiftCount');
export const setActGift = setter('actGiftCount');

export const getActGiftCount = (gift: number): number => gameRecord.actGiftCount[gift] ?? 0;

export function setActGiftCount(gift: number, count: number): number {
  _setArray(gameRecord.actGiftCount, gift, count);
  return count;
}

/** Daily reset: renews the first gift. */
export function refreshActivity(): void {
  if (gameRecord.actGiftCount.length > 0) gameRecord.actGiftCount[0] = 0;
}

/** Takes up a festival. The running one begins anew. */
export const resetActivity = (id: number): void =>
  passTime(() => {
    if (id === gameRecord.actId) clearFields('festival');
    else takeUpSeason('festival', id, { save: false });
  });
