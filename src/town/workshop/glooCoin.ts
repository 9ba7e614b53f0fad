// Arithmetic on workshop coins, whose amounts outgrow an ordinary counter. Only `glooCoinCheck` changes its operand.
import { GD } from '../../base/define/GD.ts';
import type { WorkshopCoinAmount } from '../../record/shapes.ts';

/** An operand: an amount of the record or of a design row. */
export type Coins = Readonly<WorkshopCoinAmount>;

const BASE = 1000;

/** The mantissa that an amount has at another exponent. */
const mantissaAt = ([mantissa, exponent]: Coins, wanted: number): number => mantissa * BASE ** (exponent - wanted);

/** Normalises in place: above exponent 0 the mantissa lies in [1, 1000). Zero and debts sink to exponent 0. */
export function glooCoinCheck(amount: WorkshopCoinAmount): WorkshopCoinAmount {
  for (; amount[0] >= BASE; amount[1]++) amount[0] /= BASE;
  for (; amount[0] < 1 && amount[1] > 0; amount[1]--) amount[0] *= BASE;
  return amount;
}

export function glooCoinAdd(a: Coins, b: Coins): WorkshopCoinAmount {
  const exponent = Math.max(a[1], b[1]);
  return glooCoinCheck([mantissaAt(a, exponent) + mantissaAt(b, exponent), exponent]);
}

/** May be negative: callers compare first. */
export const glooCoinSub = (a: Coins, b: Coins): WorkshopCoinAmount =>
  glooCoinCheck([a[0] - mantissaAt(b, a[1]), a[1]]);

/** Multiplies by a count, which is rounded up; a count that is not above 0 gives zero. */
export const glooCoinMulti = ([mantissa, exponent]: Coins, count: number): WorkshopCoinAmount =>
  count > 0 ? glooCoinCheck([mantissa * Math.ceil(count), exponent]) : [0, 0];

export const glooCoinDiv = ([mantissa, exponent]: Coins, divisor: number): WorkshopCoinAmount =>
  glooCoinCheck([mantissa / divisor, exponent]);

/** Multiplies by a power of 1000. */
export const glooCoinPower = ([mantissa, exponent]: Coins, power: number): WorkshopCoinAmount =>
  glooCoinCheck([mantissa, exponent + power]);

/** Multiplies by a power of 10. */
export function glooCoinPower2(amount: Coins, power: number): WorkshopCoinAmount {
  let product: WorkshopCoinAmount = [...amount];
  for (let step = 0; step < power; step++) product = glooCoinMulti(product, 10);
  return product;
}

/** Whether `a` is at least `b`; neither has to be normalised. */
export const glooCoinCompare = (a: Coins, b: Coins): boolean => a[0] >= mantissaAt(b, a[1]);

/** Whole coins below 1000, and above that one decimal and a suffix: "7", "561.1K". Halves round away from zero. */
export function glooCointoString([mantissa, exponent]: Coins): string {
  return mantissa.toFixed(exponent === 0 ? 0 : 1) + (GD.GlooCoinUnit[exponent] ?? `e${3 * exponent}`);
}
