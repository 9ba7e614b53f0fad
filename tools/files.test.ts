import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { removeLeftovers } from './files.ts';

it('removes what only a process that is gone could have finished', () => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-leftovers-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const { pid } = spawnSync(process.execPath, ['--version']);
  const kept = ['art.json', `art.${process.pid}`];
  for (const name of [...kept, `art.${pid}`]) mkdirSync(join(folder, name, 'pages'), { recursive: true });
  removeLeftovers(folder);
  expect(readdirSync(folder).sort()).toEqual(kept.sort());
});
