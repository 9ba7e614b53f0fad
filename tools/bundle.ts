import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { loadEnv } from 'vite';
import { API_PATH } from '../server/listen.ts';
import { filesBelow, hashOf, removeLeftovers, replaceFiles, timesOf } from './files.ts';
import { runNode } from './processes.ts';

/** A build whose files lie in the served folder. */
interface Build {
  stamp: string;
  files: string[];
}

/** Pages that were opened before so many changes of the game still get all that they ask for. */
const BUILDS_KEPT = 10;

/** Everything that the bundle is made of. The manifest stands for the built content. */
const INPUTS = [
  ...['src', 'content', 'index.html', 'shell.html', 'build/assets/manifest.json'],
  ...['vite.config.ts', 'tools/vite', 'tools/bundle.ts', 'package-lock.json'],
];

/** Pictures, sounds and fonts are compressed by their formats. */
const COMPRESSIBLE = /\.(html|js|css|json|txt|svg|tmj)$/;

/** Writes the copies that the server sends in the file's place. Over plain http, browsers accept only gzip. */
async function compress(file: string): Promise<void> {
  const content = await readFile(file);
  await writeFile(`${file}.gz`, await promisify(gzip)(content, { level: 9 }));
  const params = { [constants.BROTLI_PARAM_QUALITY]: 9 };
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
  // Without a stamp, the next start bundles again if this one is killed while it copies.
  write({ stamp: '', files });
  const kept = others.flatMap((build) => build.files);
  await replaceFiles(own, folder, kept);
  write({ stamp, files });
}

/**
 * Bundles the game for the local server, unless nothing has changed since the last time, and returns its folder. All
 * servers of one folder serve its latest build. The content must be built.
 */
export async function bundleForLocalServer(folder = 'node_modules/.cache/start/game'): Promise<string> {
  const chosen = loadEnv('production', '.');
  chosen.VITE_SERVER ||= API_PATH;
  const times = timesOf(INPUTS);
  const stamp = `${hashOf(INPUTS)} ${JSON.stringify(chosen)}`;
  if (existsSync(folder) && readBuilds(folder)[0]?.stamp === stamp) return folder;

  console.log('Bundling the game …');
  removeLeftovers(dirname(folder));
  // Another start may do the same at this moment.
  const own = `${folder}.${process.pid}`;
  try {
    const vite = ['node_modules/vite/bin/vite.js', 'build', '--outDir', own, '--bypassLock', '--logLevel', 'warn'];
    const { ok, output } = await runNode(vite, true, chosen);
    if (!ok) throw new Error(`The game could not be bundled.\n${output}`);
    await Promise.all(
      filesBelow(own)
        .filter((file) => COMPRESSIBLE.test(file))
        .map(compress),
    );
    // What was changed and put back in the meantime may have been bundled.
    await add(own, folder, timesOf(INPUTS) === times ? stamp : '');
  } finally {
    await rm(own, { recursive: true, force: true });
  }
  return folder;
}
