import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build } from 'vite';
import { expect, onTestFinished, test, vi } from 'vitest';
import { ChannelId } from '../../src/base/define/channel/build.ts';
import { filesBelow } from '../files.ts';
import { keepAssets } from './content.ts';
import { noticeOf } from './notices.ts';
import { prefabs } from './prefabs.ts';
import { settings } from './settings.ts';
import { share } from './share.ts';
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

test.each([true, false])("prefabs are found in a folder such as O'Neill, by file: %s", async (byFile) => {
  const root = mkdtempSync(join(tmpdir(), "gloobs-O'Neill-"));
  onTestFinished(() => rmSync(root, { recursive: true }));
  mkdirSync(join(root, 'src'));
  writeFileSync(join(root, 'src/made.prefabs.ts'), 'export default () => ({});');
  writeFileSync(
    join(root, 'src/ViewForge.prefab.tsx'),
    `const prefab = (...names) => names; export default prefab('game', 'prefab/ui/view/ViewForge', 'forge');`,
  );
  writeFileSync(join(root, 'main.ts'), `import { prefabs } from 'virtual:prefabs'; console.log(prefabs);`);
  const built = await build({
    root,
    configFile: false,
    logLevel: 'silent',
    plugins: [prefabs({ byFile })],
    build: { write: false, rolldownOptions: { input: join(root, 'main.ts') } },
  });
  expect(JSON.stringify(built)).toContain('forge');
});

/** Builds empty pages with the settings of a `.env` file. Returns the text of all files by their names. */
async function buildWith(env: string, plugin = shell()): Promise<Record<string, string>> {
  const root = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(root, { recursive: true }));
  for (const [file, text] of Object.entries({ '.env': env, 'index.html': '', 'shell.html': '' })) {
    writeFileSync(join(root, file), text);
  }
  const plugins = [settings(), plugin];
  const built = await build({ root, configFile: false, logLevel: 'silent', plugins, build: { write: false } });
  const files = 'output' in built ? built.output : [];
  return Object.fromEntries(files.map((file) => [file.fileName, file.type === 'asset' ? String(file.source) : '']));
}

test.each([
  ['VITE_BUILD_NUMBER=7\nVITE_CHANNEL=50\nVITE_CIPHER_KEY=0123456789abcdef', 7],
  ['VITE_SERVER=api\nVITE_FILE_SERVER=../files.v2/\nVITE_UPDATE_HOST=http://localhost:80', 1],
  ['VITE_BUILD_NUMBER=\nVITE_CHANNEL=\nVITE_CIPHER_KEY=', 1],
])('the settings %j make build %i', async (env, ver) => {
  const files = await buildWith(env);
  expect(JSON.parse(files['static/update_info.json'])).toEqual({ ver, url: './' });
});

test.each([
  ['VITE_CHANNEL=99', 'one of 0, 1, 2'],
  ['VITE_CHANNEL=-1', 'one of 0, 1, 2'],
  ['VITE_CIPHER_KEY=0123456789', '16 characters'],
  ['VITE_CIPHER_VECTOR=0123456789abcdé', '16 characters'],
  ['VITE_SERVER=game.test/api/', 'a full address'],
  ['VITE_SERVER=localhost:8080/api/', 'a full address'],
  ['VITE_FILING_SITE=filing.test', 'a full address'],
  ['VITE_UPDATE_HOST=http://updates.test/', 'a full address'],
  ['VITE_BUILD_NUMBER=v7', 'a whole number'],
])('%s stops the build', async (env, message) => {
  await expect(buildWith(env)).rejects.toThrow(`The setting ${env.split('=')[0]} must be ${message}`);
});

test('only builds for mini-games have the pictures that these name to their hosts', async () => {
  const code = filesBelow('src/online/channel/miniGame').map((file) => readFileSync(file, 'utf8'));
  const named = new Set(code.join().match(/(?<=')image\/[^']+/g));
  const picturesOf = async (channel: ChannelId) => {
    const files = Object.keys(await buildWith(`VITE_CHANNEL=${channel}`, share()));
    return new Set(files.filter((file) => file.startsWith('image/')));
  };
  expect(await picturesOf(ChannelId.Pelvar)).toEqual(named);
  expect(await picturesOf(ChannelId.Bramor)).toEqual(new Set());
});
