import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { copyFile, rm } from 'node:fs/promises';
import { dirname, join, relative } from 'node:path';
import { setTimeout } from 'node:timers/promises';

/** All files below a folder, sorted, with slashes on every system. A file is its own list; what is missing is empty. */
export function filesBelow(path: string): string[] {
  const stat = statSync(path, { throwIfNoEntry: false });
  if (!stat) return [];
  if (stat.isFile()) return [path];
  return readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).replaceAll('\\', '/'))
    .sort();
}

/** What counts in a file: of the list of packages their versions, since npm 10 changes other lines when it prunes. */
function contentOf(file: string): string | Buffer {
  const content = readFileSync(file);
  if (file !== 'package-lock.json') return content;
  const { packages }: { packages: Record<string, { version?: string }> } = JSON.parse(content.toString());
  return JSON.stringify(Object.entries(packages).map(([path, { version }]) => [path, version]));
}

/** A digest of the names and contents of all files below these paths. */
export function hashOf(paths: string[]): string {
  const hash = createHash('sha1');
  for (const path of paths) {
    for (const file of filesBelow(path)) {
      hash
        .update(`${relative(path, file)}\0`)
        .update(contentOf(file))
        .update('\0');
    }
  }
  return hash.digest('hex');
}

/** When all files below these paths were written. Unlike their digest, it also tells of a change that was undone. */
export const timesOf = (paths: string[]): string =>
  paths
    .flatMap(filesBelow)
    .map((file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs)
    .join();

/**
 * Imports a module by its path in the project, where Vite looks for all that begin with a slash. It would take a full path
 * of Windows, such as C:\game, for the name of a package.
 */
export const importFile = (file: string) => import(/* @vite-ignore */ `/${file}`);

/** Repeats a change of files that fails. Windows refuses some while another process, such as a virus scanner, reads them. */
export async function retry(change: () => Promise<void>): Promise<void> {
  for (let tries = 50; ; tries--) {
    try {
      return await change();
    } catch (error) {
      if (tries === 0) throw error;
      await setTimeout(100);
    }
  }
}

/**
 * Copies all files of a folder into another one, where only they and those to be `kept` stay. Windows would not replace
 * that folder itself while the development server watches it, and no file can be moved to another disk.
 */
export async function replaceFiles(from: string, to: string, kept: string[] = []): Promise<void> {
  const files = filesBelow(from).map((file) => file.slice(from.length));
  for (const file of files) {
    const [source, target] = [`${from}${file}`, `${to}${file}`];
    mkdirSync(dirname(target), { recursive: true });
    await retry(async () => {
      // One that stays the same may be in use for long.
      if (hashOf([target]) !== hashOf([source])) await copyFile(source, target);
    });
  }
  const wanted = new Set([...files, ...kept]);
  for (const file of filesBelow(to)) {
    // One that is in use goes with the next build.
    if (!wanted.has(file.slice(to.length))) await rm(file, { force: true }).catch(() => {});
  }
}

function isRunning(pid: number): boolean {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

/** Removes from a folder what names a process that is gone, as in "art.1234": it was stopped before it had tidied up. */
export function removeLeftovers(folder: string): void {
  for (const name of existsSync(folder) ? readdirSync(folder) : []) {
    const pid = /\.(\d+)$/.exec(name)?.[1];
    if (!pid || isRunning(Number(pid))) continue;
    try {
      rmSync(join(folder, name), { recursive: true, force: true });
    } catch {
      // A process that it had started may still write there. Then the next build removes it.
    }
  }
}
