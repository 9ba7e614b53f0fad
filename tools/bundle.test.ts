import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';
import { bundleForLocalServer, PREPARED } from './bundle.ts';

/** Stands in for Vite: makes a page that shows a setting. */
const VITE = `const folder = process.argv[process.argv.indexOf('--outDir') + 1];
  require('fs').writeFileSync(folder + '/index.html', process.env.VITE_CHANNEL ?? 'no channel');`;

test('a start serves what a build has prepared with the same settings, also where nothing can be written', async () => {
  const [project, folder] = [mkdtempSync(join(tmpdir(), 'gloobs-')), process.cwd()];
  process.chdir(project);
  onTestFinished(() => {
    process.chdir(folder);
    rmSync(project, { recursive: true });
    vi.unstubAllEnvs();
  });
  const installPackages = () => {
    mkdirSync('node_modules/vite/bin', { recursive: true });
    writeFileSync('node_modules/vite/bin/vite.js', VITE);
  };
  installPackages();
  // The content is built already.
  mkdirSync('tools');
  writeFileSync('tools/run.mjs', '');
  // npm 10 removes the C library from the list when it prunes.
  const listPackages = (entry: object) =>
    writeFileSync('package-lock.json', JSON.stringify({ packages: { 'node_modules/sharp': entry } }));
  listPackages({ version: '1.0.0', libc: ['glibc'] });
  const pageOf = async (game: Promise<string>) => readFileSync(`${await game}/index.html`, 'utf8');
  await bundleForLocalServer(PREPARED);

  // The packages are installed again, without the caches beside them.
  const removePackages = () => rmSync('node_modules', { recursive: true, force: true });
  removePackages();
  listPackages({ version: '1.0.0' });
  vi.stubEnv('VITE_CHANNEL', '');
  // No folder can be made in a file.
  writeFileSync('prepared/served', '');
  expect(await bundleForLocalServer()).toBe(PREPARED);
  rmSync('prepared/served');
  const copy = await bundleForLocalServer();
  expect(copy).not.toBe(PREPARED);

  // New packages and a build for a store leave the running server's game as it is.
  removePackages();
  installPackages();
  vi.stubEnv('VITE_CHANNEL', '7');
  expect(await pageOf(bundleForLocalServer(PREPARED))).toBe('7');
  expect(readFileSync(`${copy}/index.html`, 'utf8')).toBe('no channel');
  expect(await pageOf(bundleForLocalServer())).toBe('7');
});
