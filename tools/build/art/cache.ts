import { createHash } from 'node:crypto';
import {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { filesBelow } from '../../files.ts';

const FOLDER = 'node_modules/.cache/art';
const RESULT = 'result.json';
const WEEK = 7 * 24 * 3600_000;

/** A change of how pictures are drawn makes all of them new. */
const CODE = ['tools/build/art.ts', ...filesBelow('tools/build/art')]
  .map((file) => readFileSync(file, 'utf8'))
  .join('');

/** Builds something into `out`, or takes what was built from the same source before. */
export async function cached<T>(out: string, source: unknown, build: (out: string) => Promise<T>): Promise<T> {
  const key = createHash('sha1').update(CODE).update(sharp.versions.sharp).update(JSON.stringify(source)).digest('hex');
  const folder = join(FOLDER, key);
  if (!existsSync(folder)) {
    const unfinished = `${folder}.${process.pid}`;
    mkdirSync(unfinished, { recursive: true });
    writeFileSync(join(unfinished, RESULT), JSON.stringify(await build(unfinished)));
    // Another build may have finished the same in the meantime.
    if (existsSync(folder)) rmSync(unfinished, { recursive: true });
    else renameSync(unfinished, folder);
  }
  utimesSync(folder, new Date(), new Date());
  cpSync(folder, out, { recursive: true, filter: (file) => !file.endsWith(RESULT) });
  return JSON.parse(readFileSync(join(folder, RESULT), 'utf8'));
}

/** Forgets what no build has asked for in a week. */
export function forgetOld(): void {
  for (const name of readdirSync(FOLDER)) {
    const folder = join(FOLDER, name);
    if (Date.now() - statSync(folder).mtimeMs > WEEK) rmSync(folder, { recursive: true });
  }
}
