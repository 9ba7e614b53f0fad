import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { cp, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { filesBelow, retry } from '../files.ts';

const RESULT = 'result.json';
const WEEK = 7 * 24 * 3600_000;

const folderOf = (builder: string) => `node_modules/.cache/${builder}`;

/** Builds something into `out`, or takes what this builder, with the same code and packages, made of the same source. */
export async function cached<T>(
  builder: string,
  source: unknown,
  out: string,
  build: (out: string) => Promise<T>,
): Promise<T> {
  const hash = createHash('sha1').update(JSON.stringify(source));
  for (const file of ['package-lock.json', `tools/build/${builder}.ts`, ...filesBelow(`tools/build/${builder}`)]) {
    hash.update(readFileSync(file));
  }
  const folder = join(folderOf(builder), hash.digest('hex'));
  if (!existsSync(folder)) {
    const unfinished = `${folder}.${process.pid}`;
    mkdirSync(unfinished, { recursive: true });
    writeFileSync(join(unfinished, RESULT), JSON.stringify(await build(unfinished)));
    await retry(async () => {
      // Another build may have finished the same in the meantime.
      if (existsSync(folder)) await rm(unfinished, { recursive: true });
      else await rename(unfinished, folder);
    });
  }
  utimesSync(folder, new Date(), new Date());
  await cp(folder, out, { recursive: true, filter: (file) => !file.endsWith(RESULT) });
  return JSON.parse(readFileSync(join(folder, RESULT), 'utf8'));
}

/** Forgets what no build has asked for in a week. */
export function forgetOld(builder: string): void {
  for (const name of readdirSync(folderOf(builder))) {
    const folder = join(folderOf(builder), name);
    // One that is gone has just been finished by another build.
    const built = statSync(folder, { throwIfNoEntry: false })?.mtimeMs;
    if (built && Date.now() - built > WEEK) rmSync(folder, { recursive: true });
  }
}
