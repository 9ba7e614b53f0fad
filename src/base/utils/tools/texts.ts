import { engine } from '../../../engine/index.ts';

/** Whether a text is missing, empty or the "null" that design data writes for an empty one. */
export function isNullStr(text: string | null | undefined): text is '' | null | undefined {
  return !text || text.toLowerCase() === 'null';
}

/** Appends the parts of the text to `out` as numbers. */
export function splitToNumber(text: string | null | undefined, separator: string, out: number[]): void {
  if (text) out.push(...text.split(separator).map(Number));
}

/** Appends the parts of the text to `out`. */
export function splitToString(text: string | null | undefined, separator: string, out: string[]): void {
  if (text) out.push(...text.split(separator));
}

/** Cuts a text that is wider than `max`; Latin characters count 1, all others 2. */
export function getShortStr<T extends string | null | undefined>(text: T, max = 8): T | string {
  const whole: string = text ?? '';
  const maxWidth = max || 8;
  let width = 0;
  let short = '';
  for (const character of whole) {
    width += character.charCodeAt(0) <= 128 ? 1 : 2;
    if (width > maxWidth) return `${short}...`;
    short += character;
  }
  return text;
}

const VERSION = /^v?\d+(\.\d+)*$/i;

/**
 * 1 when version `a` is at least `b`, -1 when it is lower. A version that ends where the other goes on is lower, even
 * when only zeros follow. An invalid `b` gives 1; otherwise an invalid `a` gives -1.
 */
export function compareVersion(a: string, b: string): 1 | -1 {
  if (!VERSION.test(b)) return 1;
  if (!VERSION.test(a)) return -1;
  const parts = (version: string) => version.replace(/^v/i, '').split('.').map(Number);
  const own = parts(a);
  for (const [i, other] of parts(b).entries()) {
    if (i >= own.length || own[i] < other) return -1;
    if (own[i] > other) return 1;
  }
  return 1;
}

/** A new random identifier of 36 characters. */
export function generateUUID(): string {
  let time = engine.platform.now();
  return 'xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx'.replace(/[xy]/g, (place) => {
    const digit = Math.floor((time + engine.platform.random() * 16) % 16);
    time = Math.floor(time / 16);
    return (place === 'x' ? digit : (digit & 3) | 8).toString(16);
  });
}
