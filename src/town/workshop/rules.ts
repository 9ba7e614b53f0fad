// Prices, times and sizes of the idle workshop.
import { DBManager } from '../../base/data/DBManager.ts';
import type { WorklineData, WorkPlaceData } from '../../base/tables/town.ts';
import type { WorkPlaceState, WorkshopCoinAmount } from '../../record/shapes.ts';
import { type Coins, glooCoinAdd, glooCoinDiv, glooCoinMulti, glooCoinPower, glooCoinPower2 } from './glooCoin.ts';

export const WORKSHOPS = [0, 1, 2] as const;
/** Lines and places of one workshop. */
export const LINE_COUNT = 6;
export const PLACE_COUNT = 12;
export const TOP_FACTORY_LEVEL = 10;
/** A place gets faster every so many levels. */
export const LEVELS_PER_SPEED = 10;

/** What the wallet holds on every entry, whatever was saved. */
export const ENTRY_WALLET: Coins = [100, 22];

/** The first factory upgrade of each workshop. */
const UPFACTORY_COST: readonly Coins[] = [
  [1, 10],
  [1, 20],
  [1, 30],
];

export function placeRow(place: number): WorkPlaceData {
  const row = DBManager.getWorkPlaceData(place);
  if (!row) throw new Error(`There is no work place ${place}`);
  return row;
}

export function lineRow(workshop: number, line: number): WorklineData {
  const row = DBManager.getWorklineData(LINE_COUNT * workshop + line);
  if (!row) throw new Error(`Workshop ${workshop} has no line ${line}`);
  return row;
}

/** The line of a place within its workshop. */
export const lineOf = ({ line }: WorkPlaceData): number => line % LINE_COUNT;

export const strikesPerUnit = (row: WorkPlaceData): number => lineOf(row) + 3;

/** Every level of a workshop multiplies all its prices by 1000. */
export const atFactoryLevel = (price: Coins, factoryLevel: number): WorkshopCoinAmount =>
  glooCoinPower(price, factoryLevel - 1);

export const factoryPrice = (workshop: number, factoryLevel: number): WorkshopCoinAmount =>
  atFactoryLevel(UPFACTORY_COST[workshop], factoryLevel);

export type Rank = Pick<WorkPlaceState, 'level' | 'grade'>;

export const upgradePriceOf = (row: WorkPlaceData, { level, grade }: Rank, factoryLevel: number): WorkshopCoinAmount =>
  atFactoryLevel(glooCoinMulti(glooCoinMulti(row.upCost, level), 2 ** grade), factoryLevel);

/** The state of a place of that level and grade. */
export function placeState(row: WorkPlaceData, { level, grade }: Rank, factoryLevel: number): WorkPlaceState {
  const plainPrice = glooCoinAdd(row.pdPrice, glooCoinMulti(glooCoinPower2([11, 0], row.id), level));
  return {
    index: row.id,
    level,
    grade,
    unitPrice: atFactoryLevel(glooCoinMulti(plainPrice, 2 ** grade), factoryLevel),
    unitTime: row.PdTime[Math.floor(level / LEVELS_PER_SPEED)],
  };
}

export const sumOf = (amounts: readonly Coins[]): WorkshopCoinAmount =>
  amounts.reduce<WorkshopCoinAmount>(glooCoinAdd, [0, 0]);

/** What places earn together in a second. */
export const incomeOf = (places: readonly WorkPlaceState[]): WorkshopCoinAmount =>
  sumOf(places.map(({ unitPrice, unitTime }) => glooCoinDiv(unitPrice, unitTime)));

/** Time away counts half. */
export const incomeAway = (rate: Coins, milliseconds: number): WorkshopCoinAmount =>
  glooCoinMulti(rate, milliseconds / 1000 / 2);

/** Where a line runs on the floor. The factory panel stands where a seventh would. */
export const lineY = (line: number): number => 400 + 250 * line;

export const floorHeight = (lines: number): number => Math.max(910, lineY(lines + 1));
