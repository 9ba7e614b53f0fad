import { createHash } from 'node:crypto';
import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { filesBelow } from '../../files.ts';

const FOLDER = 'node_modules/.cache/art';
const RESULT = 'result.json';
/** A change of how pictures are drawn makes all of them new. */
const CODE = ['tools/build/art.ts', ...filesBelow('tools/build/art')]
  .map((file) => readFileSync(file, 'utf8'))
  .join('');

const used = new Set<string>();

/** Builds something into `out`, or takes what was built from the same source before. */
export async function cached<T>(out: string, source: unknown, build: (out: string) => Promise<T>): Promise<T> {
  const key = createHash('sha1').update(CODE).update(sharp.versions.sharp).update(JSON.stringify(source)).digest('hex');
  const folder = join(FOLDER, key);
  used.add(key);
  if (!existsSync(folder)) {
    const unfinished = `${folder}.${process.pid}`;
    mkdirSync(unfinished, { recursive: true });
    writeFileSync(join(unfinished, RESULT), JSON.stringify(await build(unfinished)));
    renameSync(unfinished, folder);
  }
  cpSync(folder, out, { recursive: true, filter: (file) => !file.endsWith(RESULT) });
  return JSON.parse(readFileSync(join(folder, RESULT), 'utf8'));
}

/** Forgets what no build asked for since the program started. */
export function forgetUnused(): void {
  for (const name of readdirSync(FOLDER)) if (!used.has(name)) rmSync(join(FOLDER, name), { recursive: true });
}
