import { readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { filesBelow } from '../files.ts';

/** The builders, each with the folders and files that it reads or loads by name. */
export const SOURCES: Readonly<Record<string, string[]>> = {
  art: ['content/art', 'content/tables'],
  fonts: ['content/texts', 'content/server.ts'],
  maps: ['content/maps'],
  scripts: ['content/scripts'],
  sound: ['content/sound'],
  tables: ['content/tables', 'content/texts', 'src/base/tables/constants.ts'],
};

export const BUILDERS = Object.keys(SOURCES);

/** The modules that a module loads. */
const IMPORTS = /^(?:import|export) (?!type )[^'"]*?from '(\.[^']+)'/gm;

/** What makes a new build necessary when it changes: the sources, the builder, and all that these import. */
export function inputsOf(builder: string): string[] {
  const sources = SOURCES[builder];
  const files = new Set(['tools/build.ts', `tools/build/${builder}.ts`, ...sources].flatMap(filesBelow));
  // This also comes to the files that are added on the way.
  for (const file of files) {
    if (!file.endsWith('.ts')) continue;
    for (const [, path] of readFileSync(file, 'utf8').matchAll(IMPORTS)) {
      for (const module of filesBelow(posix.join(posix.dirname(file), path))) files.add(module);
    }
  }
  // The folders, too, since the digest of a file does not tell its name.
  return ['package-lock.json', ...sources, ...files];
}
