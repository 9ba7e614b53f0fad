import { readFileSync } from 'node:fs';
import { posix } from 'node:path';
import { parseSync, Visitor } from 'vite';
import { filesBelow } from './files.ts';

/** The layers in their order: a folder may import those of its own line and of earlier ones. */
const LAYERS = [
  ['engine'],
  ['base'],
  ['online'],
  ['record'],
  ['screens'],
  ['scripts'],
  ['battle'],
  ['heroes', 'modes', 'town', 'tasks', 'shop', 'season'],
  ['player'],
  ['wiring.ts'],
  ['start'],
  ['startInPage.ts', 'main.ts', 'shell'],
  ['dev'],
];
const ENGINE = 'src/engine/index.ts';
const PAGE_NAMES = new Set(
  `window document globalThis self navigator location history screen localStorage sessionStorage indexedDB fetch
  XMLHttpRequest WebSocket Image Audio AudioContext performance crypto alert confirm prompt addEventListener setTimeout
  setInterval requestAnimationFrame`.split(/\s+/),
);

const layerOf = (folder: string) => LAYERS.findIndex((folders) => folders.includes(folder));
const folderOf = (file: string) => file.split('/')[1];

/** Lists every place in `src` where a layer imports a later one, or what only the engine may use, as "file:line: fault". */
export function findWrongImports(files = filesBelow('src'), read = (file: string) => readFileSync(file, 'utf8')) {
  return files.filter((file) => /\.tsx?$/.test(file)).flatMap((file) => check(file, read(file)));
}

function check(file: string, code: string): string[] {
  const folder = folderOf(file);
  const layer = layerOf(folder);
  if (layer < 0) return [`${file}:1: "${folder}" belongs to no layer`];
  const faults: string[] = [];
  const report = (start: number, fault: string) =>
    faults.push(`${file}:${code.slice(0, start).split('\n').length}: ${fault}`);

  // Tests, and what only they use: "GRecord.test.ts", "testPlatform.ts".
  const isTest = /\.test\.tsx?$|\/test[A-Z]\w*\.tsx?$/.test(file);
  const isGame = layer > 0 && layer < layerOf('main.ts');
  const visitImport = (node: { source?: { type: string; value?: unknown; start: number } | null }) => {
    if (typeof node.source?.value !== 'string') return;
    const { value: target, start } = node.source;
    const path = posix.join(posix.dirname(file), target);
    if (!target.startsWith('.') || !path.startsWith('src/')) return;
    const other = folderOf(path);
    if (layerOf(other) > layer)
      report(start, `${folder} must not import ${other}, a later layer: call it through ports.ts`);
    else if (other === 'engine' && path !== ENGINE && isGame && !isTest) report(start, `import it from ${ENGINE}`);
  };
  const visitUse = (name: string, start: number) => {
    if (PAGE_NAMES.has(name)) report(start, `only the engine may use ${name}; the platform offers what the game needs`);
  };
  const pageRules = {
    MemberExpression({ object, property, start }) {
      if (object.type !== 'Identifier') return;
      visitUse(object.name, start);
      const member = property.type === 'Identifier' && `${object.name}.${property.name}`;
      if (member === 'Date.now' || member === 'Math.random') report(start, `take it from the platform, not ${member}`);
    },
    CallExpression({ callee, start }) {
      if (callee.type === 'Identifier') visitUse(callee.name, start);
    },
    NewExpression({ callee, arguments: given, start }) {
      if (callee.type !== 'Identifier') return;
      visitUse(callee.name, start);
      if (callee.name === 'Date' && given.length === 0)
        report(start, 'take the time from the platform, not new Date()');
    },
  } satisfies ConstructorParameters<typeof Visitor>[0];

  new Visitor({
    ImportDeclaration: visitImport,
    ExportNamedDeclaration: visitImport,
    ExportAllDeclaration: visitImport,
    ImportExpression: visitImport,
    TSImportType: visitImport,
    ...(isGame && !isTest ? pageRules : {}),
  }).visit(parseSync(file, code).program);
  return faults;
}
