// node tools/run.mjs TOOL [ARGUMENTS]: installs the packages that are missing, then runs a tool written in TypeScript.
// Tools can import the game itself, prefabs included, as the page does.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, lstatSync, readFileSync, rmSync, unlinkSync, writeFileSync } from 'node:fs';
import { resolve } from 'node:path';

const root = resolve(import.meta.dirname, '..');
process.chdir(root);

/** npm writes this list of the packages last. */
const INSTALLED = 'node_modules/.package-lock.json';

/** Linux has two C libraries, and its packages with native code are made for one of them. */
const libc =
  process.platform === 'linux' && process.report.getReport().sharedObjects.some((file) => file.includes('ld-musl'))
    ? 'musl'
    : 'glibc';

/** npm's rule for the lists of systems in packages. They can also name those that are left out, such as "!win32". */
const covers = (system, list = ['any']) =>
  list.some((name) => name === system || name === 'any') ||
  list.every((name) => name.startsWith('!') && name !== `!${system}`);

/** Whether a package is made for this system. */
const fits = (entry) =>
  covers(process.platform, entry.os) && covers(process.arch, entry.cpu) && covers(libc, entry.libc);

const packagesOf = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

function packagesMissing() {
  const wanted = packagesOf('package-lock.json');
  let installed;
  try {
    installed = packagesOf(INSTALLED);
  } catch {
    return true;
  }
  // The project can have been copied together with the packages of another system.
  return Object.entries(wanted).some(([path, entry]) =>
    path in installed && fits(entry)
      ? installed[path].version !== entry.version || !existsSync(path)
      : // Of the optional packages, only those with native code for this system must be there.
        path !== '' && (!entry.optional || (entry.cpu && fits(entry))),
  );
}

if (packagesMissing()) {
  // Whoever else uses the folder that a link leads to keeps it as it is.
  if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) unlinkSync('node_modules');
  // An npm that was killed leaves some packages in part, which "npm install" takes for whole. "npm ci" replaces them all.
  // So the list is away while npm works, and comes back if npm fails by itself, since it undoes its work then.
  const list = existsSync(INSTALLED) && readFileSync(INSTALLED);
  rmSync(INSTALLED, { force: true });
  // After Ctrl-C, npm still tidies up. This process waits for it, since a new start must not meet it doing so.
  const stop = () => process.exit(1);
  process.on('SIGINT', stop);
  console.log('Installing packages …');
  const npm = process.env.npm_execpath;
  const [command, first] = npm ? [process.execPath, [npm]] : ['npm', []];
  // Servers often have NODE_ENV=production, with which npm would leave out what builds and runs the tools.
  const options = ['--include=dev', '--include=optional', '--no-save', '--loglevel=error'];
  // Servers often run as a user without a home, where npm would keep its downloads.
  const downloads = 'node_modules/.cache/npm';
  try {
    accessSync(process.env.npm_config_cache ?? '.', constants.W_OK);
  } catch {
    options.push(`--cache=${downloads}`);
  }
  const { status } = spawnSync(command, [...first, list ? 'install' : 'ci', ...options], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: !npm && process.platform === 'win32',
  });
  rmSync(downloads, { recursive: true, force: true });
  if (list && status) writeFileSync(INSTALLED, list);
  // The signal waits for the next turn of the event loop.
  await new Promise((resolve) => setTimeout(resolve, 10));
  process.off('SIGINT', stop);
  // npm can give up halfway and still report success.
  if (status !== 0 || !existsSync(INSTALLED)) {
    console.error('The packages could not be installed; "npm install" tells more.');
    process.exit(1);
  }
}

// Asked to stop, npm tells only its shell, which ends and leaves this process behind.
if (process.env.npm_lifecycle_event) {
  const shell = process.ppid;
  setInterval(() => process.ppid === shell || process.exit(1), 500).unref();
}
// The first process of a container gets only the signals that it listens for.
if (process.pid === 1) {
  for (const name of ['SIGINT', 'SIGTERM']) process.on(name, (_, number) => process.exit(128 + number));
}

const { createRunnableDevEnvironment, mergeConfig, resolveConfig, runnerImport } = await import('vite');
const [tool, ...rest] = process.argv.slice(2);
process.argv.splice(1, process.argv.length, resolve(tool), ...rest);
try {
  // Vite itself would write a copy of the file beside the packages, where a server's user may not write.
  const { module: file } = await runnerImport(resolve('vite.config.ts'));
  const config = await resolveConfig(
    mergeConfig(file.default, {
      configFile: false,
      root,
      // The server needs the settings of the build that it serves, also those in .env.production.
      mode: 'production',
      logLevel: 'warn',
      environments: { tools: { consumer: 'server', resolve: { external: true, conditions: ['node'] } } },
    }),
    'serve',
  );
  const tools = createRunnableDevEnvironment('tools', config, { hot: false });
  await tools.init();
  // Vite corrects the letter case of the folder. In another one, modules would load twice.
  await tools.runner.import(resolve(config.root, tool));
} catch (error) {
  // Without the insides of the packages.
  console.error(error.stack?.replace(/\n +at .*(node_modules|node:|<anonymous>|run\.mjs).*/g, '') ?? error);
  process.exit(1);
}
