// npm run check: looks for faults in tables, texts and scripts, then lists what they name and nobody has made yet.
import { drawnPictures } from './build/art.ts';
import { checkReferences } from './build/scripts/checkReferences.ts';
import { readOffer } from './build/scripts/readOffer.ts';
import { readScripts } from './build/scripts/readScripts.ts';
import { assetsNamed } from './build/tables/assets.ts';
import { Checker } from './build/tables/Checker.ts';
import { checkContent, readTables, readTexts } from './build/tables/design.ts';
import { runTool } from './processes.ts';

const MOST_SHOWN = 12;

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
  const content = new Checker(tables, texts.values());
  const [scripts, offer] = await Promise.all([readScripts(), readOffer(content)]);
  const scriptFaults = checkReferences(scripts, offer);
  if (scriptFaults.length > 0) {
    console.error(`${scriptFaults.join('\n')}\n\nFaults in the scripts: ${scriptFaults.length}`);
    process.exitCode = 1;
  } else console.log(`${scripts.length} scripts are sound`);
  const scriptNames = new Set(scripts.map(({ name }) => name));
  for (const [kind, paths] of assetsNamed(content)) {
    const there = kind === 'script' ? scriptNames : offer.paths;
    const missing = [...paths].filter(([path]) => !there.has(path));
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
