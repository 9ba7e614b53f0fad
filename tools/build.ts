// node tools/run.mjs tools/build.ts [BUILDER]: builds the content that changed since the last time into build/assets.
// Each builder runs in a process of its own, so that they share the work among the processors.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { rename, rm } from 'node:fs/promises';
import { dirname } from 'node:path';
import pMap from 'p-map';
import type { Manifest } from '../src/engine/assets/manifest.ts';
import type { Builder, BuildResult } from './build/builder.ts';
import { codeHashOf } from './build/cache.ts';
import { BUILDERS, inputsOf } from './build/inputs.ts';
import { essence } from './essence.ts';
import { filesBelow, hashOf, importFile, removeLeftovers, replaceFiles, retry, timesOf } from './files.ts';
import { jobsAtOnce, runNode } from './processes.ts';

const ASSETS = 'build/assets';
const MANIFEST = `${ASSETS}/manifest.json`;
const RECORDS = 'node_modules/.cache/builders';

/** What a builder left behind when it last ran. */
interface BuildRecord {
  inputHash: string;
  outputHash: string;
  result: BuildResult;
}

const codeOf = (name: string) => `tools/build/${name}.ts`;
const recordOf = (name: string) => `${RECORDS}/${name}.json`;
const folderOf = (name: string) => `${ASSETS}/${name}`;

const inputHashOf = (name: string) => `${codeHashOf(name)} ${hashOf(inputsOf(name))}`;

function readRecord(name: string): BuildRecord | null {
  try {
    return JSON.parse(readFileSync(recordOf(name), 'utf8'));
  } catch {
    return null;
  }
}

const isFresh = (name: string): boolean => {
  const record = readRecord(name);
  if (!record || record.inputHash !== inputHashOf(name)) return false;
  // A build that was killed, or ran beside another one, can leave too many files or too few.
  return record.outputHash === hashOf([folderOf(name)]);
};

async function write(file: string, text: string): Promise<void> {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(dirname(file), { recursive: true });
  const next = `${file}.${process.pid}`;
  writeFileSync(next, text);
  await retry(() => rename(next, file));
}

/** Finds entries whose file or page was not built. */
function check(name: string, out: string, { bundles, pages = {} }: BuildResult): void {
  const built = new Set(filesBelow(out).map((file) => file.slice(out.length + 1)));
  const expect = (file: string, what: string) => {
    if (!built.has(file)) throw new Error(`${codeOf(name)}: ${what} names "${file}", which was not built`);
  };
  for (const page of Object.keys(pages)) expect(page, 'a page');
  for (const [bundle, assets] of Object.entries(bundles)) {
    for (const [path, entry] of Object.entries(assets)) {
      const what = `"${bundle}/${path}"`;
      if (entry.type !== 'frame') expect(entry.file, what);
      else if (!pages[entry.page]) throw new Error(`${codeOf(name)}: ${what} lies on no page`);
    }
  }
}

/** The same result with other names for its files. */
const renamed = ({ pages = {}, bundles }: BuildResult, nameOf: (file: string) => string) => ({
  pages: mapped(pages, ([page, entry]) => [nameOf(page), entry]),
  bundles: mapped(bundles, ([bundle, assets]) => [
    bundle,
    mapped(assets, ([path, entry]) => [
      path,
      entry.type === 'frame' ? { ...entry, page: nameOf(entry.page) } : { ...entry, file: nameOf(entry.file) },
    ]),
  ]),
});

const mapped = <T>(values: Record<string, T>, change: (entry: [string, T]) => [string, T]): Record<string, T> =>
  Object.fromEntries(Object.entries(values).map(change));

/**
 * Names each file by its content, as the scripts are. Nothing ever changes under its name then, so builds can lie beside
 * each other, and an open page never gets a file of another one.
 */
function nameByContent(out: string, result: BuildResult): BuildResult {
  const names = new Map<string, string>();
  for (const file of filesBelow(out)) {
    const name = file.replace(/\.\w+$/, (ending) => `-${hashOf([file]).slice(0, 8)}${ending}`);
    renameSync(file, name);
    names.set(file.slice(out.length + 1), name.slice(out.length + 1));
  }
  return renamed(result, (file) => names.get(file)!);
}

/** Builds one kind of content. A build that fails leaves the files of the last one as they are. */
async function build(name: string): Promise<void> {
  // Before anything is read, so that what changes in the meantime is built the next time.
  const times = timesOf(inputsOf(name));
  const inputHash = inputHashOf(name);
  const { default: builder }: { default: Builder } = await importFile(codeOf(name));
  const out = `${RECORDS}/${name}.${process.pid}`;
  mkdirSync(out, { recursive: true });
  try {
    const built = await builder.build(out);
    check(name, out, built);
    const result = nameByContent(out, built);
    const outputHash = hashOf([out]);
    await replaceFiles(out, folderOf(name));
    // What was changed and put back in the meantime may have been built. Without the digest, it is built again.
    const isUnchanged = timesOf(inputsOf(name)) === times;
    await write(recordOf(name), JSON.stringify({ inputHash: isUnchanged ? inputHash : '', outputHash, result }));
  } finally {
    await rm(out, { recursive: true, force: true });
  }
}

function mergeManifest(): Manifest {
  const manifest: Manifest = { version: '', pages: {}, bundles: {} };
  const version = createHash('sha1');
  for (const name of BUILDERS) {
    const record = readRecord(name);
    if (!record || !existsSync(folderOf(name))) continue;
    const { outputHash, result } = record;
    version.update(outputHash).update(JSON.stringify(result));
    const { pages, bundles } = renamed(result, (file) => `${name}/${file}`);
    Object.assign(manifest.pages, pages);
    for (const [bundle, assets] of Object.entries(bundles)) {
      manifest.bundles[bundle] ??= {};
      const all = manifest.bundles[bundle];
      for (const [path, entry] of Object.entries(assets)) {
        if (all[path]) throw new Error(`${codeOf(name)}: another builder made "${bundle}/${path}", too`);
        all[path] = entry;
      }
    }
  }
  return { ...manifest, version: version.digest('hex').slice(0, 8) };
}

const runBuilder = (name: string) =>
  // Linux keeps freed memory for each thread by default, which doubles what drawing takes.
  runNode(['tools/run.mjs', 'tools/build.ts', name], false, { MALLOC_ARENA_MAX: '1' });

async function buildAll(): Promise<void> {
  for (const folder of [RECORDS, ASSETS]) removeLeftovers(folder);
  const stale = BUILDERS.filter((name) => !isFresh(name));
  if (stale.length > 0) console.log(`Building ${stale.join(', ')} …`);
  const outcomes = await pMap(stale, runBuilder, { concurrency: jobsAtOnce(BUILDERS.length) });
  await write(MANIFEST, JSON.stringify(mergeManifest()));
  const broken = stale.filter((_, i) => !outcomes[i].ok);
  if (broken.length > 0) throw new Error(`Could not build ${broken.join(', ')}; what was built before stays.`);
}

const [only] = process.argv.slice(2);
try {
  await (only ? build(only) : buildAll());
} catch (error) {
  const { message, stack = message } = error as Error;
  console.error(only ? essence(stack) : message);
  process.exitCode = 1;
}
