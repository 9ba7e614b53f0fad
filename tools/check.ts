// npm run check: looks for faults in tables and texts, then lists what they name and nobody has made yet.
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { prefabs } from 'virtual:prefabs';
import type { Manifest } from '../src/engine/assets/manifest.ts';
import { drawnPictures } from './build/art.ts';
import { type AssetKind, assetsNamed } from './build/tables/assets.ts';
import { Checker } from './build/tables/Checker.ts';
import { checkContent, readTables, readTexts } from './build/tables/design.ts';
import { filesBelow } from './files.ts';
import { runTool } from './processes.ts';

const MOST_SHOWN = 12;

/** What is there, by kind: pictures and clips that were built, prefabs in the source, scripts in the content. */
function existing(): Record<AssetKind, ReadonlySet<string>> {
  const { bundles }: Manifest = JSON.parse(readFileSync('build/assets/manifest.json', 'utf8'));
  const built = new Set(Object.values(bundles).flatMap((bundle) => Object.keys(bundle)));
  const places = Object.keys(prefabs).map((place) => place.slice(place.indexOf('/') + 1));
  const scripts = filesBelow('content/scripts').map((file) => basename(file).replace(/\..*/, ''));
  return { frame: built, sound: built, prefab: new Set(places), script: new Set(scripts) };
}

const start = performance.now();
const [tables, texts] = await Promise.all([readTables(), readTexts()]);
const faults = checkContent(tables, texts, drawnPictures());
const seconds = ((performance.now() - start) / 1000).toFixed(1);
if (faults.length > 0) {
  console.error(`${faults.join('\n')}\n\nFaults in the content: ${faults.length}`);
  process.exitCode = 1;
} else {
  const rows = tables.reduce((sum, table) => sum + table.rows.length, 0);
  console.log(`${tables.length} tables with ${rows} rows are sound (${seconds} s)`);
  if (!(await runTool('tools/build.ts')).ok) process.exit(1);
  const there = existing();
  for (const [kind, paths] of assetsNamed(new Checker(tables, texts.values()))) {
    const missing = [...paths].filter(([path]) => !there[kind].has(path));
    if (missing.length === 0) continue;
    console.log(`\nStill to be made, ${kind}s: ${missing.length} of ${paths.size}`);
    const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/') + 1);
    for (const folder of new Set(missing.map(([path]) => folderOf(path)))) {
      const entries = missing.filter(([path]) => folderOf(path) === folder);
      const names = entries.map(([path]) => path.slice(folder.length)).sort();
      const more = names.length > MOST_SHOWN ? ` … and ${names.length - MOST_SHOWN} more` : '';
      const by = [...new Set(entries.flatMap(([, owners]) => [...owners]))].join(', ');
      console.log(`  ${folder || 'scripts'} (${by}): ${names.slice(0, MOST_SHOWN).join(' ')}${more}`);
    }
  }
}
