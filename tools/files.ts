import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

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
