import { expect, test } from 'vitest';
import { visibleName } from './visibleName.ts';

test.each([
  ['blanks', ' \t\n\u00a0\u1680\u3000'],
  ['zero-width characters', '\u200b\u200c\u200d\u2060\ufeff\u00ad\u180e'],
  ['control characters', '\0\u0007\u0085'],
  ['marks of direction', '\u200e\u200f\u061c\u202e\u2066\u2069'],
  ['combining marks alone', '\u0301\u0489\u034f\ufe0f'],
  ['letters without a picture', '\u115f\u1160\u3164\uffa0\u17b4'],
  ['signs without a picture', '\u2800\u{1d159}\u{e0041}'],
])('%s are no name', (_, name) => {
  for (const text of [...name, name]) expect(visibleName(text)).toBe('');
});

test.each([
  ...'Zoë Zoe\u0308 O’Neil 7 _ . 李 𠮷 ひな 민준 ᄀ Ольга Ελένη דוד محمد می\u200cخواهم'.split(' '),
  ...'प्रिया க்ஷ ស្រី สมชาย မောင် ሰላም ᏣᎳᎩ 𞤀𞤣𞤤𞤢𞤥 ★ \uf8ff \u200bAnn \u202eAnn'.split(' '),
  ...'👩‍👩‍👧 ❤️ 1️⃣ 👍🏽 🇫🇷 🏴\u{e0067}\u{e0062}\u{e007f}'.split(' '),
])('"%s" is a name', (name) => {
  expect(visibleName(name)).toBe(name);
});
