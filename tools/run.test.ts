import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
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

test('packages are replaced after the project was copied from another system, and only then', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  cpSync('tools/run.mjs', join(project, 'tools/run.mjs'));
  writeFileSync(join(project, 'npm.cjs'), NPM);
  vi.stubEnv('npm_execpath', join(project, 'npm.cjs'));
  onTestFinished(() => void vi.unstubAllEnvs());
  mkdirSync(join(project, 'node_modules/there'), { recursive: true });
  const isReplaced = (name: string, entry: object) => {
    const list = (entries: object) => JSON.stringify({ packages: entries });
    writeFileSync(join(project, 'package-lock.json'), list({ [`node_modules/${name}`]: entry }));
    writeFileSync(join(project, 'node_modules/.package-lock.json'), list({ 'node_modules/there': {} }));
    const { stdout } = spawnSync(process.execPath, [join(project, 'tools/run.mjs')], { encoding: 'utf8' });
    return stdout.includes('npm install');
  };
  const { platform, arch } = process;
  const native = { optional: true, os: [platform], cpu: [arch] };
  expect(isReplaced('missing', native)).toBe(true);
  expect(isReplaced('missing', { ...native, os: ['another'] })).toBe(false);
  expect(isReplaced('missing', { ...native, cpu: ['another'] })).toBe(false);
  expect(isReplaced('missing', { optional: true })).toBe(false);
  // Some versions of npm install those for both C libraries of Linux.
  expect(isReplaced('there', { ...native, libc: ['another'] })).toBe(false);
  const libraries = ['glibc', 'musl'].filter((library) => isReplaced('missing', { ...native, libc: [library] }));
  expect(libraries).toHaveLength(1);

  expect(isReplaced('there', { os: ['another'] })).toBe(true);
  expect(isReplaced('there', { os: [`!${platform}`] })).toBe(true);
  expect(isReplaced('there', { os: ['!another', '!other'], cpu: ['any'] })).toBe(false);
});

test('the packages of the tools are installed on a server that is set for production, too', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  cpSync('tools/run.mjs', join(project, 'tools/run.mjs'));
  const write = (file: string, content: object) => writeFileSync(join(project, file), JSON.stringify(content));
  const root = { devDependencies: { vite: 'file:vite' } };
  const vite = { version: '1.0.0', dev: true };
  const packages = { '': root, vite, 'node_modules/vite': { resolved: 'vite', link: true } };
  mkdirSync(join(project, 'vite'));
  write('vite/package.json', { name: 'vite', version: '1.0.0' });
  write('package.json', root);
  write('package-lock.json', { lockfileVersion: 3, packages });
  vi.stubEnv('NODE_ENV', 'production');
  // npm hands its settings on to what it runs.
  vi.stubEnv('npm_config_include', undefined);
  onTestFinished(() => void vi.unstubAllEnvs());
  spawnSync(process.execPath, [join(project, 'tools/run.mjs')]);
  expect(readdirSync(join(project, 'node_modules'))).toContain('vite');

  // Later, the server's user may not be able to install anything.
  cpSync('.npmrc', join(project, '.npmrc'));
  const { status } = spawnSync('npm prune --omit=dev', { cwd: project, shell: true });
  expect([status, readdirSync(join(project, 'node_modules'))]).toEqual([0, expect.arrayContaining(['vite'])]);
});

test('npm has a place for its downloads where the user has no home', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  for (const file of ['tools/run.mjs', 'package-lock.json']) cpSync(file, join(project, file));
  const npm = `const { values } = require('util').parseArgs({ strict: false });
    require('fs').mkdirSync(values.cache ?? process.env.npm_config_cache, { recursive: true });
    console.log('npm works');`;
  writeFileSync(join(project, 'npm.cjs'), npm);
  vi.stubEnv('npm_execpath', join(project, 'npm.cjs'));
  // Nobody can make a folder in a file.
  vi.stubEnv('npm_config_cache', join(project, 'npm.cjs/cache'));
  onTestFinished(() => void vi.unstubAllEnvs());
  const { stdout } = spawnSync(process.execPath, [join(project, 'tools/run.mjs')], { encoding: 'utf8' });
  expect(stdout).toContain('npm works');
});

test('tools and the local server have the settings of a build', () => {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  for (const file of ['tools/run.mjs', 'package-lock.json']) cpSync(file, join(project, file));
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'), 'junction');
  writeFileSync(join(project, 'vite.config.ts'), 'export default {}');
  writeFileSync(join(project, '.env.production'), 'VITE_CIPHER_KEY=key');
  writeFileSync(join(project, 'tool.ts'), 'console.log(import.meta.env.VITE_CIPHER_KEY)');
  const { stdout } = spawnSync(process.execPath, [join(project, 'tools/run.mjs'), 'tool.ts'], { encoding: 'utf8' });
  expect(stdout).toBe('key\n');
});

// Windows never tells that a parent is gone.
test.skipIf(process.platform === 'win32')('a tool ends with the shell in which npm has started it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const tool = join(folder, 'tool.ts');
  writeFileSync(tool, "console.log('runs'); setTimeout(() => {}, 200_000)");
  const start = `require('child_process').spawn(process.execPath, ['tools/run.mjs', ${JSON.stringify(tool)}], { stdio: 'inherit' })`;
  const env = { ...process.env, npm_lifecycle_event: 'start' };
  const shell = spawn(process.execPath, ['-e', start], { stdio: ['ignore', 'pipe', 'inherit'], env });
  await once(shell.stdout, 'data');
  shell.kill();
  // The tool has the other end.
  await once(shell.stdout, 'end');
});
