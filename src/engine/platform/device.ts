import type { Platform } from './Platform.ts';

/** A language code with its country in lower case, such as "zh-tw" for "zh-Hant" and "en-us" for "en". */
export function languageOf(code: string): string {
  try {
    const { language, region } = new Intl.Locale(code.replaceAll('_', '-')).maximize();
    return `${language}-${region}`.toLowerCase();
  } catch {
    return 'en-us';
  }
}

/** The system that a browser names. Tablets that pose as desktop computers are told by their touch screen. */
export function systemOf(userAgent: string, touchPoints: number): Platform['system'] {
  if (/iPhone|iPad|iPod/.test(userAgent) || (/Macintosh/.test(userAgent) && touchPoints > 1)) return 'ios';
  if (/Android/.test(userAgent)) return 'android';
  if (/Windows/.test(userAgent)) return 'windows';
  if (/Macintosh/.test(userAgent)) return 'mac';
  return /Linux|CrOS/.test(userAgent) ? 'linux' : 'unknown';
}
