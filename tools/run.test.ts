import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';

/** Stands in for npm: tells what it finds installed, and fails. */
const NPM = "console.log('found', require('node:fs').readdirSync('node_modules').join()); process.exitCode = 1;";

test('what a killed npm has left is deleted before the next one runs, unless it is still at work', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  const run = join(project, 'tools/run.mjs');
  cpSync('tools/run.mjs', run);
  writeFileSync(join(project, 'package-lock.json'), '{ "packages": { "node_modules/vite": {} } }');
  writeFileSync(join(project, 'npm.cjs'), NPM);
  const start = (installer: number | undefined) => {
    mkdirSync(join(project, 'node_modules/half'), { recursive: true });
    writeFileSync(join(project, 'node_modules/.installing'), String(installer));
    const env = { ...process.env, npm_execpath: join(project, 'npm.cjs') };
    return spawnSync(process.execPath, [run], { env, encoding: 'utf8' }).stdout;
  };
  expect(start(process.pid)).toContain('found .installing,half\n');
  expect(start(spawnSync(process.execPath, ['--version']).pid)).toContain('found .installing\n');
});
