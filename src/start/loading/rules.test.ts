import { expect, it } from 'vitest';
import { visitorToken } from '../launch/LaunchScene.ts';
import { readAreas } from './areas.ts';
import { advanceProgress } from './progress.ts';

it.each([
  ['moves at its full speed when a step begins', 0, 0, 0.1, 0.6],
  ['slows down towards the end of the step', 25, 2, 1, 28],
  ['hurries on without a jump when steps end early', 20, 7, 0.1, 22.4],
  ['never passes the end of the step', 4, 0, 60, 5],
])('the percentage %s', (_name, shown, step, seconds, expected) => {
  expect(advanceProgress(shown, step, seconds)).toBeCloseTo(expected);
});

const LIST = { ids: [1, 7], names: ['一区', '七区'], names_en: ['One'] };

it.each([
  ['in English, with the id for a missing name', LIST, 'en-us', ['One', '7']],
  ['by their plain names where a language has none', LIST, 'zh-hk', ['一区', '七区']],
  ['not at all from a page of HTML', '<html>', 'en-us', undefined],
  ['not at all from an empty list', { ids: [] }, 'en-us', undefined],
])('areas are read %s', (_name, body, language, names) => {
  expect(readAreas(body, language)?.map(({ name }) => name)).toEqual(names);
});

it('a visitor token holds the local time', () => {
  expect(visitorToken(new Date(2026, 2, 4, 5, 6, 7), '12345')).toBe('temp_26030405060712345');
});
