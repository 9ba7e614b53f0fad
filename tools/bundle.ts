import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { loadEnv } from 'vite';
import { API_PATH } from '../server/listen.ts';
import { filesBelow, hashOf, removeLeftovers, replaceFiles, timesOf } from './files.ts';
import { runNode, runTool } from './processes.ts';

/**
 * Where `npm run build` leaves the game for the next start. Not among the caches beside the packages: hosts often install
 * those again before or after a build, also while a server runs.
 */
export const PREPARED = 'prepared/game';

/** Where a server has its own copy, if it may write one, since the next build can have other settings. */
const SERVED = 'prepared/served/game';

/** A build whose files lie in the served folder. */
interface Build {
  stamp: string;
  files: string[];
}

/** Pages that were opened before so many changes of the game still get all that they ask for. */
const BUILDS_KEPT = 10;

/** Everything that the game and its content are made of, and made by. */
const INPUTS = [
  ...['src', 'content', 'tools', 'index.html', 'shell.html'],
  ...['package.json', 'package-lock.json', 'tsconfig.json', 'vite.config.ts'],
];

/** The built content. */
const CONTENT = 'build/assets';

/** Pictures, sounds and fonts are compressed by their formats. */
const COMPRESSIBLE = /\.(html|js|css|json|txt|svg|tmj)$/;

/** Writes the copies that the server sends in the file's place. Over plain http, browsers accept only gzip. */
async function compress(file: string): Promise<void> {
  const content = await readFile(file);
  await writeFile(`${file}.gz`, await promisify(gzip)(content, { level: 9 }));
  // Better ones take many times as long and save 2 to 10 %.
  const params = { [constants.BROTLI_PARAM_QUALITY]: 5 };
  await writeFile(`${file}.br`, await promisify(brotliCompress)(content, { params }));
}

const listOf = (folder: string) => `${dirname(folder)}/builds.json`;

function readBuilds(folder: string): Build[] {
  try {
    return JSON.parse(readFileSync(listOf(folder), 'utf8'));
  } catch {
    return [];
  }
}

/** Lays a build beside the latest others, since pages that are open go on with theirs. */
async function add(own: string, folder: string, stamp: string): Promise<void> {
  const files = filesBelow(own).map((file) => file.slice(own.length));
  const others = readBuilds(folder).slice(0, BUILDS_KEPT - 1);
  const write = (latest: Build) => writeFileSync(listOf(folder), JSON.stringify([latest, ...others]));
  mkdirSync(dirname(folder), { recursive: true });
  // Without a stamp, the next start bundles again if this one is killed while it copies.
  write({ stamp: '', files });
  const kept = others.flatMap((build) => build.files);
  await replaceFiles(own, folder, kept);
  write({ stamp, files });
}

/**
 * Builds the game for the local server, unless nothing has changed since the last time, and returns its folder. All
 * servers of one folder serve its latest build.
 */
export async function bundleForLocalServer(folder = SERVED): Promise<string> {
  const settings = loadEnv('production', '.');
  settings.VITE_SERVER ||= API_PATH;
  const chosen = Object.entries(settings).filter(([, value]) => value);
  const times = timesOf(INPUTS);
  const stamp = `${hashOf(INPUTS)} ${JSON.stringify(chosen.sort())}`;
  const isLatest = (place: string) => existsSync(place) && readBuilds(place)[0]?.stamp === stamp;
  if (isLatest(folder)) return folder;
  if (isLatest(PREPARED)) {
    // In a container, the server's user often can write nothing but its database.
    return add(PREPARED, folder, stamp).then(
      () => folder,
      () => PREPARED,
    );
  }

  removeLeftovers(dirname(folder));
  // Another start may do the same at this moment.
  const own = `${folder}.${process.pid}`;
  try {
    mkdirSync(own, { recursive: true });
  } catch (error) {
    console.error(`The game can't be built here. ${(error as Error).message}`);
    console.error('Run "npm run build" with the same settings, as a user who may write to the project.');
    process.exit(1);
  }
  try {
    if (!(await runTool('tools/build.ts')).ok) process.exit(1);
    const contentTimes = timesOf([CONTENT]);
    console.log('Bundling the game …');
    const vite = ['node_modules/vite/bin/vite.js', 'build', '--outDir', own, '--bypassLock', '--logLevel', 'warn'];
    const { ok, output } = await runNode(vite, true, settings);
    if (!ok) throw new Error(`The game could not be bundled.\n${output}`);
    await Promise.all(
      filesBelow(own)
        .filter((file) => COMPRESSIBLE.test(file))
        .map(compress),
    );
    // Meanwhile, a file may have been changed and put back, or another build may have finished its older content.
    const isUnchanged = timesOf(INPUTS) === times && timesOf([CONTENT]) === contentTimes;
    await add(own, folder, isUnchanged ? stamp : '');
  } finally {
    await rm(own, { recursive: true, force: true });
  }
  return folder;
}
