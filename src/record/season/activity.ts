import { gameRecord } from '../live.ts';
import { _setArray } from '../saving/elements.ts';

// The running festival with its game of bingo. Nothing here saves: callers do, once they have granted what is due.

type Counter = 'actId' | 'actPro' | 'actResetCount' | 'actGameCount' | 'actDropCount';

const read = (field: Counter) => (): number => gameRecord[field];
const write =
  (field: Counter) =>
  (value: number): number => {
    gameRecord[field] = value;
    return value;
  };

/** The festival that all of this belongs to. */
export const getActId = read('actId');
export const setActId = write('actId');

/** Cards turned. */
export const getActProgress = read('actPro');
export const setActProgress = write('actPro');

/** New cards of today. */
export const getActResetCount = read('actResetCount');
export const setActResetCount = write('actResetCount');

/** Games of today. */
export const getActGameCount = read('actGameCount');
export const setActGameCount = write('actGameCount');

/** What foes have dropped for it today. */
export const getActDropCount = read('actDropCount');
export const setActDropCount = write('actDropCount');

/** The 25 cards, row by row: coins from 100 on, diamonds below, negative once turned. */
export const getActBingoGrid = (): number[] => gameRecord.actBgGrid;

export function setActBingoGrid(cards: number[]): void {
  gameRecord.actBgGrid = cards;
}

/** The 12 lines: rows, columns, diagonals. Each names its reward; once claimed it is negative, -99 for reward 0. */
export const getActBingoReward = (): number[] => gameRecord.actBgReward;

export function setActBingoReward(lines: number[]): void {
  gameRecord.actBgReward = lines;
}

/** How often each gift was taken. */
export const getActGift = (): number[] => gameRecord.actGiftCount;

export function setActGift(counts: number[]): void {
  gameRecord.actGiftCount = counts;
}

export const getActGiftCount = (gift: number): number => gameRecord.actGiftCount[gift] ?? 0;

export function setActGiftCount(gift: number, count: number): number {
  _setArray(gameRecord.actGiftCount, gift, count);
  return count;
}

function clearDay(): void {
  gameRecord.actResetCount = 0;
  gameRecord.actGameCount = 0;
  gameRecord.actDropCount = 0;
}

/** A new day of a festival: its first gift is back. */
export function refreshActivity(): void {
  clearDay();
  if (gameRecord.actGiftCount.length > 0) gameRecord.actGiftCount[0] = 0;
}

/** Begins another festival. */
export function resetActivity(id: number): void {
  clearDay();
  gameRecord.actBgGrid = [];
  gameRecord.actBgReward = [];
  gameRecord.actPro = 0;
  gameRecord.actGiftCount = [];
  gameRecord.actId = id;
}
