/*
 * Feeds short pieces of code to missingTexts and compares the keys it returns, which are those
 * that no text in KEYS fits.
 */
import { expect, test } from 'vitest';
import { missingTexts } from './codeTexts.ts';

/**
 * The two greetings fit the beginning "lb_greeting_", and rank_power_title fits a template with
 * one open place in the middle.
 */
const KEYS = ['btn_ok', 'lb_greeting_0', 'lb_greeting_1', 'ia_name_7', 'rank_power_title'];

test.each([
  ["a call's key", "DictManager.getString('ia_name_8')", ['ia_name_8']],
  ['both ends of a choice', "showDictToast(isLate ? 'ia_name_7' : 'ia_late')", ['ia_late']],
  [
    'a key with open places',
    `getString(\`rank_\${kind}_title\`) + getString(\`rank_\${kind}_text\`)`,
    [`rank_\${kind}_text`],
  ],
  ['the beginning of a key', "getString('lb_greeting_' + day) + getString('lb_farewell_' + day)", ['lb_farewell_']],
  [
    'a key that reaches its text later',
    "const TITLES = { [Kind.Power]: 'title_power', [Kind.Ok]: 'btn_ok' };",
    ['title_power'],
  ],
  ['nothing in comments, names and words', "// 'lb_old'\nplay('eft_smoke', getString(name), 'OK');", []],
])('finds %s', (_, code, missing) => {
  expect(missingTexts(code, false, KEYS)).toEqual(missing);
});

test('a prefab names texts in the properties of its widgets, and nodes everywhere else', () => {
  // Both name attributes begin like texts and are not in KEYS, so they would be reported if the
  // prefab were read as ordinary code.
  const prefab = `<Action name="btn_go" text="btn_ok" /><Heading name="lb_name" text="lb_nobody" />`;
  expect(missingTexts(prefab, true, KEYS)).toEqual(['lb_nobody']);
});
