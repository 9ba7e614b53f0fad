import { expect, test, vi } from 'vitest';
import { filesBelow } from '../files.ts';
import { keepAssets } from './content.ts';
import { noticeOf } from './notices.ts';

test.each([
  ['@iconify-json/fluent-emoji-flat', 'Copyright (c) Microsoft Corporation'],
  ['@fontsource/fredoka', 'SIL OPEN FONT LICENSE'],
  ['@noble/hashes', 'Permission is hereby granted'],
])('the notice of %s holds its licence', (name, text) => {
  expect(noticeOf(name)).toContain(text);
});

test.each([
  [filesBelow('build/assets/tables')[0].replace('build', ''), true],
  ['/assets/manifest.json', false],
  ['/assets/tables/gone.json', false],
])('whether browsers may keep %s: %s', (url, isKept) => {
  const [setHeader, next] = [vi.fn(), vi.fn()];
  keepAssets({ url } as Parameters<typeof keepAssets>[0], { setHeader } as never, next);
  expect([setHeader.mock.calls.length === 1, next.mock.calls.length]).toEqual([isKept, 1]);
});
