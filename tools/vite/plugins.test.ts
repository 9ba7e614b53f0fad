import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { filesBelow } from '../files.ts';
import { keepAssets } from './content.ts';
import { noticeOf } from './notices.ts';
import { shell } from './shell.ts';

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

/** Builds two empty pages with the settings of a `.env` file, and returns the update information. */
async function buildWith(env: string): Promise<unknown> {
  const root = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  for (const [file, text] of Object.entries({ '.env': env, 'index.html': '', 'shell.html': '' })) {
    writeFileSync(join(root, file), text);
  }
  const built = await build({
    root,
    configFile: false,
    logLevel: 'silent',
    plugins: [shell()],
    build: { write: false },
  });
  const files = 'output' in built ? built.output : [];
  const info = files.find(({ fileName }) => fileName === 'static/update_info.json');
  return info?.type === 'asset' && JSON.parse(String(info.source));
}

test.each([
  ['VITE_BUILD_NUMBER=7', 7],
  ['VITE_BUILD_NUMBER=', 1],
])('the setting %s makes build %i', async (env, ver) => {
  expect(await buildWith(env)).toEqual({ ver, url: './' });
});
