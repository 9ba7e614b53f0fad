import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { AssetSource, PrefabModules } from './Platform.ts';

/** Built assets on the disk, for a game in Node. Pictures are not read, since nothing is drawn. */
export function nodeAssets(prefabs: PrefabModules, folder = 'build/assets'): AssetSource {
  const text = (file: string) => readFile(join(folder, file), 'utf8');
  return {
    prefabs,
    manifest: async () => JSON.parse(await text('manifest.json')),
    text,
    data: async (file) => new Uint8Array(await readFile(join(folder, file))).buffer,
    image: async () => null,
  };
}
