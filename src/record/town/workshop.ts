import { gameRecord } from '../live.ts';
import { ports } from '../ports.ts';
import type { WorkPlaceState, WorkshopCoinAmount } from '../shapes.ts';

// What the idle workshop keeps. Its scene has the rules, gets the lists themselves and saves.

/** When the player was last there; -1 for never. */
export const getTimeTag = (): number => gameRecord.timeTag;

export function setTimeTag(): void {
  gameRecord.timeTag = ports.ServerTool.timestamp;
}

export const getGlooCoin = (): WorkshopCoinAmount => gameRecord.glooCoin;

export function setGlooCoin(coins: WorkshopCoinAmount): void {
  gameRecord.glooCoin = coins;
}

/** What each workshop earns in a second. */
export const getCoinPerSec = (): WorkshopCoinAmount[] => gameRecord.coinPerSec;

export function setCoinPerSec(incomes: WorkshopCoinAmount[]): void {
  gameRecord.coinPerSec = incomes;
}

/** What waits in the courier's box. */
export const getBoxCoin = (): WorkshopCoinAmount => gameRecord.boxCoin;

export function setBoxCoin(coins: WorkshopCoinAmount): void {
  gameRecord.boxCoin = coins;
}

export const getWorkshopLv = (): number[] => gameRecord.workshopLv;

export function setWorkshopLv(levels: number[]): void {
  gameRecord.workshopLv = levels;
}

/** How many production lines each workshop has. */
export const getWorklineNumArr = (): number[] => gameRecord.worklineNumArr;

export function setWorklineNumArr(counts: number[]): void {
  gameRecord.worklineNumArr = counts;
}

/** How many places each workshop has. */
export const getWorkplaceNumArr = (): number[] => gameRecord.workplaceNumArr;

export function setWorkplaceNumArr(counts: number[]): void {
  gameRecord.workplaceNumArr = counts;
}

/** The places of all workshops. */
export const getWorkplaceDataArr = (): (WorkPlaceState | null)[] => gameRecord.workPlaceDataArr;

export function setWorkplaceDataArr(places: (WorkPlaceState | null)[]): void {
  gameRecord.workPlaceDataArr = places;
}
