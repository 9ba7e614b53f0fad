import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Packages of which fonts and pictures ship, although none of their code does. */
const CONTENT_PACKAGES = /^@(fontsource|iconify-json)\//;

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

const packageOf = (file: string) => /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file.replaceAll('\\', '/'))?.[1];

const mitLicence = (author: string) => `MIT License

Copyright (c) ${author}

Permission is hereby granted, free of charge, to any person obtaining a copy of this software and associated
documentation files (the "Software"), to deal in the Software without restriction, including without limitation the
rights to use, copy, modify, merge, publish, distribute, sublicense, and/or sell copies of the Software, and to permit
persons to whom the Software is furnished to do so, subject to the following conditions:

The above copyright notice and this permission notice shall be included in all copies or substantial portions of the
Software.

THE SOFTWARE IS PROVIDED "AS IS", WITHOUT WARRANTY OF ANY KIND, EXPRESS OR IMPLIED, INCLUDING BUT NOT LIMITED TO THE
WARRANTIES OF MERCHANTABILITY, FITNESS FOR A PARTICULAR PURPOSE AND NONINFRINGEMENT. IN NO EVENT SHALL THE AUTHORS OR
COPYRIGHT HOLDERS BE LIABLE FOR ANY CLAIM, DAMAGES OR OTHER LIABILITY, WHETHER IN AN ACTION OF CONTRACT, TORT OR
OTHERWISE, ARISING FROM, OUT OF OR IN CONNECTION WITH THE SOFTWARE OR THE USE OR OTHER DEALINGS IN THE SOFTWARE.`;

/** Icon sets name the author of the drawings apart from that of the package. */
function authorOf(folder: string): string {
  const set = existsSync(`${folder}/info.json`) ? readJson(`${folder}/info.json`) : readJson(`${folder}/package.json`);
  return set.author?.name ?? set.author;
}

/** Name, version and licence of a package. Throws if the licence's text is not known. */
export function noticeOf(name: string): string {
  const folder = `node_modules/${name}`;
  const { version, license } = readJson(`${folder}/package.json`);
  const file = readdirSync(folder).find((entry) => /^licen[cs]e/i.test(entry));
  if (!file && license !== 'MIT') throw new Error(`${name} brings no text of its licence`);
  const text = file ? readFileSync(`${folder}/${file}`, 'utf8') : mitLicence(authorOf(folder));
  return `${name} ${version} (${license})\n\n${text}`.trim();
}

/** Writes `third-party-notices.txt` into the build: the licences of the libraries, fonts and emoji that it holds. */
export function notices(): Plugin {
  return {
    name: 'notices',
    apply: 'build',
    generateBundle(_options, bundle) {
      const modules = Object.values(bundle).flatMap((file) => (file.type === 'chunk' ? file.moduleIds : []));
      const content = Object.keys(readJson('package.json').devDependencies).filter((name) =>
        CONTENT_PACKAGES.test(name),
      );
      const names = new Set([...modules.flatMap((id) => packageOf(id) ?? []), ...content]);
      const source = [...names]
        .sort()
        .map(noticeOf)
        .join(`\n\n${'-'.repeat(80)}\n\n`);
      this.emitFile({ type: 'asset', fileName: 'third-party-notices.txt', source: `${source}\n` });
    },
  };
}
