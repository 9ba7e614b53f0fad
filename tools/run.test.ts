import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, mkdirSync, mkdtempSync, readdirSync, renameSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';

/** Makes a project with the tool, and with code that stands in for npm. */
function createProject(npm = '') {
  const project = mkdtempSync(join(tmpdir(), 'gloobs-'));
  onTestFinished(() => rmSync(project, { recursive: true }));
  cpSync('tools/run.mjs', join(project, 'tools/run.mjs'));
  writeFileSync(join(project, 'npm.cjs'), npm);
  // A copy of the variables would keep the real one on Windows, in capitals.
  vi.stubEnv('npm_execpath', join(project, 'npm.cjs'));
  onTestFinished(() => void vi.unstubAllEnvs());
  const start = () => spawnSync(process.execPath, [join(project, 'tools/run.mjs')], { encoding: 'utf8' });
  const write = (file: string, content: object) => writeFileSync(join(project, file), JSON.stringify(content));
  return { project, modules: join(project, 'node_modules'), start, write };
}

/** Tells what npm is asked to do, and is killed or fails. */
const FAILING = `console.log('npm', process.argv[2]);
  if (process.env.KILLED) process.kill(process.pid, 'SIGKILL');
  process.exitCode = 1;`;

test('packages are all installed anew after npm was killed, and otherwise only those that have changed', () => {
  const { project, modules, start, write } = createProject(FAILING);
  const packages = (version: number) => ({ packages: { 'node_modules/vite': { version } } });
  const command = (killed = '') => {
    vi.stubEnv('KILLED', killed);
    return start().stdout.match(/npm \w+/)?.[0];
  };
  write('package-lock.json', packages(2));
  expect(command()).toBe('npm ci');

  mkdirSync(modules);
  write('node_modules/.package-lock.json', packages(1));
  // Windows does not tell that a process was killed.
  const afterKill = process.platform === 'win32' ? 'npm install' : 'npm ci';
  expect([command(), command('yes'), command()]).toEqual(['npm install', 'npm install', afterKill]);

  // Another project's folder, which "npm ci" would empty.
  const linked = join(project, 'linked');
  renameSync(modules, linked);
  write('linked/.package-lock.json', packages(1));
  symlinkSync(linked, modules, 'junction');
  expect([command(), readdirSync(linked)]).toEqual(['npm ci', ['.package-lock.json']]);
  expect(readdirSync(project)).not.toContain('node_modules');
});

test('packages are replaced after the project was copied from another system, and only then', () => {
  const { modules, start, write } = createProject(FAILING);
  mkdirSync(join(modules, 'there'), { recursive: true });
  const isReplaced = (name: string, entry: object) => {
    write('package-lock.json', { packages: { [`node_modules/${name}`]: entry } });
    write('node_modules/.package-lock.json', { packages: { 'node_modules/there': {} } });
    return start().stdout.includes('npm install');
  };
  const { platform, arch } = process;
  const native = { optional: true, os: [platform], cpu: [arch] };
  expect(isReplaced('missing', native)).toBe(true);
  expect(isReplaced('missing', { ...native, os: ['another'] })).toBe(false);
  expect(isReplaced('missing', { ...native, cpu: ['another'] })).toBe(false);
  expect(isReplaced('missing', { optional: true })).toBe(false);
  // Linux has two C libraries.
  expect(isReplaced('missing-musl', native)).toBe(!isReplaced('missing-gnu', native));

  expect(isReplaced('there', { os: ['another'] })).toBe(true);
  expect(isReplaced('there', { os: [`!${platform}`] })).toBe(true);
  expect(isReplaced('there', { os: ['!another', '!other'], cpu: ['any'] })).toBe(false);
});

test('the packages of the tools are installed on a server that is set for production, too', () => {
  const { project, modules, start, write } = createProject();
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
  // "yarn start" works, too.
  vi.stubEnv('npm_execpath', join(project, 'yarn.js'));
  start();
  expect(readdirSync(modules)).toContain('vite');

  // Later, the server's user may not be able to install anything.
  cpSync('.npmrc', join(project, '.npmrc'));
  const { status } = spawnSync('npm prune --omit=dev', { cwd: project, shell: true });
  expect([status, readdirSync(modules)]).toEqual([0, expect.arrayContaining(['vite'])]);
});

test('npm has a place for its downloads where the user has no home', () => {
  const { project, start } = createProject(`const { values } = require('util').parseArgs({ strict: false });
    const home = require('os').homedir();
    require('fs').mkdirSync(values.cache ?? process.env.npm_config_cache ?? home + '/.npm', { recursive: true });
    console.log('npm works');`);
  // Nobody can make a folder in a file.
  const missing = join(project, 'npm.cjs/home');
  vi.stubEnv('npm_config_cache', missing);
  expect(start().stdout).toContain('npm works');
  // Node.js was started without npm.
  vi.stubEnv('npm_config_cache', undefined);
  vi.stubEnv(process.platform === 'win32' ? 'USERPROFILE' : 'HOME', missing);
  expect(start().stdout).toContain('npm works');
});

test('a start ends when npm has installed nothing but reports success', () => {
  expect(createProject().start().stderr).toContain('could not be installed');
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
