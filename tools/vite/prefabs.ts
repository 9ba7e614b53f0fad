import { readFileSync } from 'node:fs';
import { posix } from 'node:path';
import type { Plugin } from 'vite';
import { DERIVED_MAPS } from '../build/maps/derivedMaps.ts';
import { filesBelow } from '../files.ts';

const LIST = 'virtual:prefabs';
const MAPS = 'virtual:maps';
const ENDING = '.prefab.tsx';
/** Of files that make many prefabs from data: "export default (): PrefabModules => …". They are part of the list. */
const MAKER = '.prefabs.ts';
const DECLARATION = /\bprefab\(\s*'([^']+)',\s*'([^']+)',/g;

/** Prefab files by their place among the assets, such as "game/prefab/ui/view/ViewForge". */
type PrefabFiles = Map<string, string>;

/** Reads where each prefab file belongs, without running it. */
function findPrefabs(folder: string): PrefabFiles {
  const found: PrefabFiles = new Map();
  for (const file of filesBelow(folder)) {
    if (!file.endsWith(ENDING)) continue;
    const declared = [...readFileSync(file, 'utf8').matchAll(DECLARATION)];
    if (declared.length !== 1) {
      throw new Error(`${file}: needs one "export default prefab('BUNDLE', 'PATH', …)", has ${declared.length}`);
    }
    const place = `${declared[0][1]}/${declared[0][2]}`;
    const other = found.get(place);
    if (other) throw new Error(`Two prefabs claim "${place}": ${other} and ${file}`);
    found.set(place, file);
  }
  return found;
}

/** The list as a module: prefab files by their place, and what the makers add. */
function entries(source: string, lines: string[]): string {
  const makers = filesBelow(source).filter((file) => file.endsWith(MAKER));
  return [
    ...makers.map((file, index) => `import maker${index} from ${JSON.stringify(file)};`),
    'export const prefabs = {',
    ...lines,
    ...makers.map((_, index) => `  ...maker${index}(),`),
    '};',
  ].join('\n');
}

/** The names of all maps. */
const listOfMaps = (folder: string) => {
  const names = filesBelow(folder).flatMap((file) => (file.endsWith('.tmj') ? posix.basename(file, '.tmj') : []));
  return `export const maps = ${JSON.stringify([...names, ...DERIVED_MAPS.map(({ id }) => String(id))])};`;
};

/** Each prefab by itself, so that a changed file is the only one that loads anew. */
const listOfFiles = (source: string, files: PrefabFiles) =>
  entries(
    source,
    [...files].map(([place, file]) => `  '${place}': () => import(${JSON.stringify(file)}),`),
  );

/** Screens and their parts load when they are first opened; all other asset folders are loaded as a whole. */
const ON_DEMAND = /\/prefab\/ui\/(view|part)\//;

/** The download that holds a prefab: that of its asset folder, or of its feature's source folder. */
const downloadOf = (source: string, [place, file]: [string, string]): string =>
  ON_DEMAND.test(place) ? `src/${posix.relative(source, posix.dirname(file))}` : posix.dirname(place);

/** One download for each folder of prefabs, since folders are what the game loads. */
const listOfFolders = (source: string, files: PrefabFiles) => {
  const folders = [...new Set([...files].map((entry) => downloadOf(source, entry)))];
  return [
    'const folders = {',
    ...folders.map((folder) => `  '${folder}': () => import('${LIST}/${folder}'),`),
    '};',
    entries(
      source,
      [...files].map((entry) => {
        const [place] = entry;
        return `  '${place}': () => folders['${downloadOf(source, entry)}']().then((folder) => ({ default: folder['${posix.basename(place)}'] })),`;
      }),
    ),
  ].join('\n');
};

const folderOf = (source: string, files: PrefabFiles, folder: string) =>
  [...files]
    .filter((entry) => downloadOf(source, entry) === folder)
    .map(([place, file]) => `export { default as '${posix.basename(place)}' } from ${JSON.stringify(file)};`)
    .join('\n');

/** Gives `virtual:prefabs`, which loads any prefab of the game by its place among the assets, and `virtual:maps`.
 * A build groups the prefabs into downloads, unless they are wanted `byFile`. */
export function prefabs({ byFile = false } = {}): Plugin {
  let source = '';
  let forProduction = false;
  let files: PrefabFiles;
  return {
    name: 'prefabs',
    configResolved(config) {
      source = posix.join(config.root.replaceAll('\\', '/'), 'src');
      forProduction = config.command === 'build' && !byFile;
    },
    resolveId: (id) => (id === MAPS || id === LIST || id.startsWith(`${LIST}/`) ? `\0${id}` : undefined),
    load(id) {
      if (id === `\0${MAPS}`) return listOfMaps(posix.join(source, '../content/maps'));
      if (!id.startsWith(`\0${LIST}`)) return;
      // The list is loaded first, since it names the folders.
      if (id !== `\0${LIST}`) return folderOf(source, files, id.slice(LIST.length + 2));
      files = findPrefabs(source);
      return forProduction ? listOfFolders(source, files) : listOfFiles(source, files);
    },
    configureServer(server) {
      const { logger } = server.config;
      const list = () => {
        try {
          return listOfFiles(source, findPrefabs(source));
        } catch (error) {
          logger.error((error as Error).message, { timestamp: true });
          return '';
        }
      };
      let known = list();
      const compare = (file: string) => {
        if (!file.endsWith(ENDING) && !file.endsWith(MAKER)) return;
        const now = list();
        if (!now || now === known) return;
        known = now;
        for (const environment of Object.values(server.environments)) {
          const module = environment.moduleGraph.getModuleById(`\0${LIST}`);
          if (module) environment.moduleGraph.invalidateModule(module);
        }
        server.environments.client.hot.send({ type: 'full-reload' });
      };
      server.watcher.on('add', compare).on('unlink', compare).on('change', compare);
    },
  };
}
