import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { filesBelow, removeLeftovers, replaceFiles } from './files.ts';

it('removes what only a process that is gone could have finished', () => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-leftovers-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const { pid } = spawnSync(process.execPath, ['--version']);
  const kept = ['art.json', `art.${process.pid}`];
  for (const name of [...kept, `art.${pid}`]) mkdirSync(join(folder, name, 'pages'), { recursive: true });
  removeLeftovers(folder);
  expect(readdirSync(folder).sort()).toEqual(kept.sort());
});

it('lays new files beside those to be kept, and waits while something is in their way', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const site = join(folder, 'site');
  const names = ['next/index.html', 'next/code/new.js', 'site/index.html', 'site/code/old.js', 'site/code/gone.js'];
  for (const name of names) {
    const file = join(folder, name);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, name);
  }
  const obstacle = join(site, 'code/new.js');
  mkdirSync(obstacle);
  setTimeout(() => rmdirSync(obstacle), 50);
  await replaceFiles(join(folder, 'next'), site, ['/code/old.js']);
  const files = filesBelow(site).map((file) => readFileSync(file, 'utf8'));
  expect(files).toEqual(['next/code/new.js', 'site/code/old.js', 'next/index.html']);
});
