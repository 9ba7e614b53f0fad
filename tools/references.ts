// Looks for faults in tables, texts, scripts and maps, and for what they name but nobody has made.
import { readFileSync } from 'node:fs';
import { GD } from '../src/base/define/GD.ts';
import { drawnPictures } from './build/art.ts';
import { checkNames } from './build/maps/checkNames.ts';
import { readMaps } from './build/maps.ts';
import { checkReferences } from './build/scripts/checkReferences.ts';
import { readOffer } from './build/scripts/readOffer.ts';
import { readScripts } from './build/scripts/readScripts.ts';
import { assetsNamed } from './build/tables/assets.ts';
import { Checker } from './build/tables/Checker.ts';
import { missingTexts } from './build/tables/codeTexts.ts';
import { checkContent, readTables, readTexts } from './build/tables/design.ts';
import { UNCOUNTED } from './build/tables/rules/tasks.ts';
import { filesBelow } from './files.ts';
import { missingPictures } from './prefabPictures.ts';
import { runTool } from './processes.ts';

function failOn(faults: readonly string[], where: string): void {
  if (faults.length === 0) return;
  console.error(`${faults.join('\n')}\n\nFaults in ${where}: ${faults.length}`);
  process.exit(1);
}

const [tables, texts] = await Promise.all([readTables(), readTexts()]);
failOn(checkContent(tables, texts, drawnPictures()), 'the content');
console.log(`${tables.length} tables with ${tables.reduce((sum, { rows }) => sum + rows.length, 0)} rows are sound`);

const keys = [...texts.values()].flatMap((module) => Object.keys(module));
const sources = filesBelow('src')
  .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
  .map((file) => ({ file, code: readFileSync(file, 'utf8') }));
const unwritten = sources.flatMap(({ file, code }) =>
  missingTexts(code, file.endsWith('.tsx'), keys).map((key) => `${file}: there is no text "${key}"`),
);
failOn(unwritten, 'the texts that the code names');
console.log('The texts that the code names are written');

const COUNTED = /\bcountTask\((?:GD\.)?TaskId\.(\w+)/g;
const counted = new Set(sources.flatMap(({ code }) => [...code.matchAll(COUNTED)].map(([, name]) => name)));
const endless = Object.entries(GD.TaskId)
  .filter(([name, kind]) => !counted.has(name) && !UNCOUNTED.includes(kind))
  .map(([name]) => `nothing calls countTask(TaskId.${name}), so nobody can finish such a task`);
failOn(endless, 'the kinds of task');

if (!(await runTool('tools/build.ts')).ok) process.exit(1);
const content = new Checker(tables, texts.values());
const [scripts, offer] = await Promise.all([readScripts(), readOffer(content)]);
failOn(checkReferences(scripts, offer), 'the scripts');
console.log(`${scripts.length} scripts are sound`);

failOn(checkNames(readMaps(), content, scripts), 'what maps name');
console.log('What stands on maps is known');

const scriptNames = new Set(scripts.map(({ name }) => name));
const missing = [...assetsNamed(content)].flatMap(([kind, paths]) =>
  [...paths]
    .filter(([path]) => !(kind === 'script' ? scriptNames : offer.paths).has(path))
    .map(([path, owners]) => `${[...owners].join(', ')}: there is no ${kind} "${path}"`),
);
failOn(missing, 'what the tables name');
console.log('Everything that they name is there');

failOn(await missingPictures(), 'the pictures of prefabs');
console.log('All pictures of the prefabs are drawn');
