import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { cp, rename, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { hashOf, retry } from '../files.ts';

const RESULT = 'result.json';
const WEEK = 7 * 24 * 3600_000;

const folderOf = (builder: string) => `node_modules/.cache/${builder}`;

const codeHashes = new Map<string, string>();

/**
 * A digest of a builder's code, with the kit of its content and the packages. The build asks for it before it loads the
 * builder, and from then on it stays the same: files may change while the builder works.
 */
export function codeHashOf(builder: string): string {
  const code = [`tools/build/${builder}.ts`, `tools/build/${builder}`, `content/${builder}/kit`, 'package-lock.json'];
  const hash = codeHashes.get(builder) ?? hashOf(code);
  codeHashes.set(builder, hash);
  return hash;
}

/** Builds something into `out`, or takes what this builder, with the same code and packages, made of the same source. */
export async function cached<T>(
  builder: string,
  source: unknown,
  out: string,
  build: (out: string) => Promise<T>,
): Promise<T> {
  const key = createHash('sha1').update(codeHashOf(builder)).update(JSON.stringify(source)).digest('hex');
  const folder = join(folderOf(builder), key);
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
