import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { beforeEach, expect, test, vi } from 'vitest';
import { bundleForLocalServer, PREPARED } from './bundle.ts';

/** Stands in for Vite: makes a page that shows a setting, while somebody saves a file. */
const VITE = `const folder = process.argv[process.argv.indexOf('--outDir') + 1];
  const { SAVED, VITE_CHANNEL = 'no channel' } = process.env;
  if (SAVED) require('fs').writeFileSync(SAVED, '');
  require('fs').writeFileSync(folder + '/index.html', SAVED || VITE_CHANNEL);`;

const installPackages = () => {
  rmSync('node_modules', { recursive: true, force: true });
  mkdirSync('node_modules/vite/bin', { recursive: true });
  writeFileSync('node_modules/vite/bin/vite.js', VITE);
};

const pageOf = async (game: Promise<string>) => readFileSync(`${await game}/index.html`, 'utf8');

beforeEach(() => {
  const [project, folder] = [mkdtempSync(join(tmpdir(), 'gloobs-')), process.cwd()];
  process.chdir(project);
  installPackages();
  // The content is built already.
  mkdirSync('tools');
  writeFileSync('tools/run.mjs', '');
  return () => {
    process.chdir(folder);
    rmSync(project, { recursive: true });
    vi.unstubAllEnvs();
  };
});

test('a start serves what a build has prepared with the same settings, also where nothing can be written', async () => {
  const listPackages = (entry: object) =>
    writeFileSync('package-lock.json', JSON.stringify({ packages: { 'node_modules/sharp': entry } }));
  listPackages({ version: '1.0.0', libc: ['glibc'] });
  await bundleForLocalServer(PREPARED);

  // npm 10 removes the C library from the list when it prunes.
  listPackages({ version: '1.0.0' });
  vi.stubEnv('VITE_CHANNEL', '');
  // No folder can be made in a file.
  writeFileSync('prepared/served', '');
  expect(await bundleForLocalServer()).toBe(PREPARED);
  rmSync('prepared/served');
  const copy = await bundleForLocalServer();
  expect(copy).not.toBe(PREPARED);

  // New packages and a build for a store leave the running server's game as it is.
  installPackages();
  vi.stubEnv('VITE_CHANNEL', '7');
  expect(await pageOf(bundleForLocalServer(PREPARED))).toBe('7');
  expect(readFileSync(`${copy}/index.html`, 'utf8')).toBe('no channel');
  expect(await pageOf(bundleForLocalServer())).toBe('7');
});

test.each(['src/main.ts', 'build/assets/manifest.json'])(
  'a start bundles again if %s was saved during the last one',
  async (file) => {
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, '');
    vi.stubEnv('SAVED', file);
    expect(await pageOf(bundleForLocalServer())).toBe(file);
    vi.stubEnv('SAVED', '');
    expect(await pageOf(bundleForLocalServer())).toBe('no channel');
  },
);

test('a start bundles again if the last one ended while it copied the game', async () => {
  const folder = 'prepared/served/game';
  mkdirSync(dirname(folder), { recursive: true });
  // Nothing can be copied into a file.
  writeFileSync(folder, '');
  await expect(bundleForLocalServer()).rejects.toThrow('EEXIST');
  rmSync(folder);
  mkdirSync(folder);
  expect(await pageOf(bundleForLocalServer())).toBe('no channel');
});
