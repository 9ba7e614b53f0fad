import { error } from '../log.ts';

/** Keeps the value between two bounds, each of which may be missing. */
export function setMinMax(value: number, min?: number | null, max?: number | null): number {
  const raised = typeof min === 'number' && value < min ? min : value;
  return typeof max === 'number' && raised > max ? max : raised;
}

/** The whole part of the value between two bounds; the upper one wins. */
export function clampInt(value: number, min: number, max = 0): number {
  return Math.min(Math.max(Math.floor(value), min), max);
}

/** Whole numbers often end a little below themselves: 90 × (1 − 0.3) is 62.999…, and 100 × 19.99 is not quite 1999. */
const ROUNDING_ERROR = 1e-6;

/** The whole part of a computed value, without losing one to floating point. */
export const wholePart = (value: number): number => Math.floor(value + ROUNDING_ERROR);

export function isInt(value: unknown): boolean {
  return Number.isInteger(value);
}

// A failed check is logged, so that a wrong call shows without stopping the game.
function checked(passed: boolean, value: unknown, log: boolean, complaint: string): boolean {
  if (!passed && log) error(`(${value})${complaint}`);
  return passed;
}

export function isInteger(value: unknown, log = true): boolean {
  return checked(isInt(value), value, log, ' is not integer!!!');
}

/** Whether it is a whole number from 0 on. */
export function isNatural(value: unknown, log = true): boolean {
  return checked(isInt(value) && Number(value) >= 0, value, log, ' is not natural number!!!');
}

/** Whether it is a whole number above 0. */
export function isPosInt(value: unknown, log = true): boolean {
  return checked(isInt(value) && Number(value) > 0, value, log, ' is not positive number!!!');
}

export function isNotNaN(value: unknown): boolean {
  return !Number.isNaN(value);
}

/** The value increased by a percentage. */
export function calcAddition(value: number, percent: number): number {
  return value * (100 + percent) * 0.01;
}

/** The value in the largest of the ascending units that it reaches, with one decimal that is cut, not rounded. */
export function getNumStr(value: number, units: readonly number[], suffixes: readonly string[]): string {
  const index = units.findLastIndex((unit) => value >= unit);
  if (index < 0) return String(Math.floor(value));
  // Multiplied before it is divided, so that no tenth is lost to rounding.
  const tenths = Math.floor((value * 10) / units[index]);
  return `${Math.floor(tenths / 10)}.${tenths % 10}${suffixes[index]}`;
}

/** The value in thousands (k), millions (m) or billions (b); below 1000 its whole part. */
export function numToKMB(value: number, digits = 2): string {
  let rest = Math.floor(value);
  let suffix = '';
  for (const next of ['k', 'm', 'b']) {
    if (rest < 1000) break;
    rest /= 1000;
    suffix = next;
  }
  return suffix ? rest.toFixed(digits) + suffix : String(rest);
}

const withComma = new Intl.NumberFormat('en-US');

/** The whole part with thousands separators; all languages of the game write a comma there. */
export function numWithComma(value: number): string {
  return withComma.format(Math.floor(value));
}
