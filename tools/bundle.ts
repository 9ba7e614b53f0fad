import { existsSync, readFileSync } from 'node:fs';
import { readFile, rm, writeFile } from 'node:fs/promises';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { loadEnv } from 'vite';
import { API_PATH } from '../server/listen.ts';
import { filesBelow, hashOf } from './files.ts';
import { runNode } from './processes.ts';

const FOLDER = 'node_modules/.cache/start/game';
const STAMP = 'node_modules/.cache/start/stamp';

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

/**
 * Bundles the game for the local server, unless nothing has changed since the last time, and returns its folder. The
 * content must be built.
 */
export async function bundleForLocalServer(): Promise<string> {
  const chosen = { VITE_SERVER: API_PATH, ...loadEnv('production', '.') };
  const stamp = `${hashOf(INPUTS)} ${JSON.stringify(chosen)}`;
  if (existsSync(FOLDER) && existsSync(STAMP) && readFileSync(STAMP, 'utf8') === stamp) return FOLDER;

  console.log('Bundling the game …');
  await rm(STAMP, { force: true });
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--outDir', FOLDER, '--emptyOutDir', '--logLevel', 'warn'];
  const { ok, output } = await runNode(vite, true, chosen);
  if (!ok) throw new Error(`The game could not be bundled.\n${output}`);
  await Promise.all(
    filesBelow(FOLDER)
      .filter((file) => COMPRESSIBLE.test(file))
      .map(compress),
  );
  await writeFile(STAMP, stamp);
  return FOLDER;
}
