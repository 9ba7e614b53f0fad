import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';

/** Stands in for npm: tells what it is asked to do, and is killed or fails. */
const NPM = `console.log('npm', process.argv[2]);
  if (process.env.KILLED) process.kill(process.pid, 'SIGKILL');
  process.exitCode = 1;`;

const packages = (version: number) => JSON.stringify({ packages: { 'node_modules/vite': { version } } });

test('packages are all installed anew after npm was killed, and otherwise only those that have changed', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  const modules = join(project, 'node_modules');
  cpSync('tools/run.mjs', join(project, 'tools/run.mjs'));
  writeFileSync(join(project, 'package-lock.json'), packages(2));
  writeFileSync(join(project, 'npm.cjs'), NPM);
  // A copy of the variables would keep the real one on Windows, in capitals.
  vi.stubEnv('npm_execpath', join(project, 'npm.cjs'));
  onTestFinished(() => void vi.unstubAllEnvs());
  const start = (killed = '') => {
    vi.stubEnv('KILLED', killed);
    const { stdout } = spawnSync(process.execPath, [join(project, 'tools/run.mjs')], { encoding: 'utf8' });
    return stdout.match(/npm \w+/)?.[0];
  };
  expect(start()).toBe('npm ci');

  mkdirSync(modules);
  writeFileSync(join(modules, '.package-lock.json'), packages(1));
  // Windows does not tell that a process was killed.
  const afterKill = process.platform === 'win32' ? 'npm install' : 'npm ci';
  expect([start(), start('yes'), start()]).toEqual(['npm install', 'npm install', afterKill]);

  // Another project's folder, which "npm ci" would empty.
  const linked = join(project, 'linked');
  renameSync(modules, linked);
  writeFileSync(join(linked, '.package-lock.json'), packages(1));
  symlinkSync(linked, modules, 'junction');
  expect([start(), readdirSync(linked)]).toEqual(['npm ci', ['.package-lock.json']]);
  expect(readdirSync(project)).not.toContain('node_modules');
});

test('tools and the local server have the settings of a build', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  for (const file of ['tools/run.mjs', 'package-lock.json']) cpSync(file, join(project, file));
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'), 'junction');
  writeFileSync(join(project, '.env.production'), 'VITE_CIPHER_KEY=key');
  writeFileSync(join(project, 'tool.ts'), 'console.log(import.meta.env.VITE_CIPHER_KEY)');
  const { stdout } = spawnSync(process.execPath, [join(project, 'tools/run.mjs'), 'tool.ts'], { encoding: 'utf8' });
  expect(stdout).toBe('key\n');
});
