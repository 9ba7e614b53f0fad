import { CD } from '../../base/define/CD.ts';
import type { MailEntry } from '../../online/server/protocol.ts';

const DAY = 86_400_000;

/** The order of a mail's translations. Other languages get the first. */
const LANGUAGES: readonly string[] = [CD.Language.ZhCn, CD.Language.ZhHk, CD.Language.EnUs];

function translate(json: string, language: string): string | null {
  try {
    const texts: unknown = JSON.parse(json);
    return Array.isArray(texts) ? String(texts[LANGUAGES.indexOf(language)] || (texts[0] ?? '')) : null;
  } catch {
    return null;
  }
}

/** A mail's title in a language. One that is no list of translations stays as it came. */
export function mailTitle({ title }: Pick<MailEntry, 'title'>, language: string): string {
  return translate(title, language) ?? String(title ?? '');
}

/** Title and body in a language. Unless both are lists of translations, both stay as they came. */
export function mailTexts({ title, txt }: Pick<MailEntry, 'title' | 'txt'>, language: string): [string, string] {
  const [ownTitle, ownBody] = [translate(title, language), translate(txt, language)];
  return ownTitle !== null && ownBody !== null ? [ownTitle, ownBody] : [String(title ?? ''), String(txt ?? '')];
}

export const daysLeft = (expiry: number, now: number): number => Math.max(0, Math.ceil((expiry - now) / DAY) || 0);

export function expiryDate(expiry: number): string {
  const date = new Date(expiry);
  return date.getTime() ? [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('.') : '-';
}
