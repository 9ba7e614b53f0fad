// node tools/run.mjs TOOL [ARGUMENTS]: installs the packages that are missing, then runs a tool written in TypeScript.
// Tools can import the game itself, prefabs included, as the page does.
import { spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, lstatSync, readFileSync, rmSync, unlinkSync, writeFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { basename, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

// Node.js 18 lacks import.meta.dirname. It doesn't run the game, but npm can say so.
const root = resolve(fileURLToPath(import.meta.url), '../..');
process.chdir(root);

/** npm writes this list of the packages last. */
const INSTALLED = 'node_modules/.package-lock.json';

/** Linux has two C libraries, and native code is built for one of them. */
const isMusl = process.platform === 'linux' && !process.report.getReport().header.glibcVersionRuntime;

/** npm's rule for the lists of systems in packages. They can also name those that are left out, such as "!win32". */
const covers = (system, list = ['any']) =>
  list.some((name) => name === system || name === 'any') ||
  list.every((name) => name.startsWith('!') && name !== `!${system}`);

const packagesOf = (file) => JSON.parse(readFileSync(file, 'utf8')).packages;

/** Whether all packages that this system needs are there. The project can have been copied with those of another one. */
function isInstalled() {
  try {
    const installed = packagesOf(INSTALLED);
    return Object.entries(packagesOf('package-lock.json')).every(([path, entry]) => {
      const fits = covers(process.platform, entry.os) && covers(process.arch, entry.cpu);
      // Of the optional packages, only those with native code for this system are needed. Their names tell the C library,
      // since npm 10 removes that from package-lock.json.
      const isNeeded = path !== '' && (!entry.optional || (entry.cpu && fits && path.includes('musl') === isMusl));
      return !isNeeded || (fits && installed[path]?.version === entry.version && existsSync(path));
    });
  } catch {
    return false;
  }
}

// Asked to stop, npm tells only its shell, which ends and leaves this process behind, also while it installs packages.
// On Windows, that shell waits for this process.
if (process.env.npm_lifecycle_event && process.platform !== 'win32') {
  const shell = process.ppid;
  setInterval(() => process.ppid === shell || process.exit(1), 500).unref();
}
// The first process of a container gets only the signals that it listens for.
if (process.pid === 1) {
  for (const name of ['SIGINT', 'SIGTERM']) process.on(name, (_, number) => process.exit(128 + number));
}

if (!isInstalled()) {
  let list;
  try {
    // Whoever else uses the folder that a link leads to keeps it as it is.
    if (lstatSync('node_modules', { throwIfNoEntry: false })?.isSymbolicLink()) unlinkSync('node_modules');
    // An npm that was killed leaves some packages in part, which "npm install" takes for whole. "npm ci" replaces them
    // all. So the list is away while npm works, and comes back if npm fails by itself, since it undoes its work then.
    list = existsSync(INSTALLED) && readFileSync(INSTALLED);
    rmSync(INSTALLED, { force: true });
  } catch (error) {
    console.error(`Some packages are missing, and this user may not install them: ${error.message}`);
    process.exit(1);
  }
  // Servers often have NODE_ENV=production, with which npm would leave out what builds and runs the tools.
  const options = [list ? 'install' : 'ci', '--include=dev', '--include=optional', '--no-save', '--loglevel=error'];
  // Servers often run as a user without a home, where npm would keep its downloads.
  const downloads = 'node_modules/.cache/npm';
  try {
    accessSync(process.env.npm_config_cache ?? homedir(), constants.W_OK);
  } catch {
    options.push(`--cache=${downloads}`);
  }
  // Yarn, pnpm and Bun put their own paths here, but don't follow package-lock.json.
  const npm = process.env.npm_execpath ?? '';
  const [command, ...first] = basename(npm).startsWith('npm') ? [process.execPath, npm] : ['npm'];
  // After Ctrl-C, npm still tidies up. This process waits for it, since a new start must not meet it doing so.
  const wait = () => {};
  process.on('SIGINT', wait);
  console.log('Installing packages …');
  const { status } = spawnSync(command, [...first, ...options], {
    stdio: ['ignore', 'inherit', 'inherit'],
    shell: command === 'npm' && process.platform === 'win32',
  });
  process.off('SIGINT', wait);
  rmSync(downloads, { recursive: true, force: true });
  if (list && status) writeFileSync(INSTALLED, list);
  // npm can give up halfway, or leave out what this version of Node.js can't run, and still report success.
  if (!isInstalled()) {
    console.error('The packages could not be installed; "npm install" tells more.');
    process.exit(1);
  }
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
