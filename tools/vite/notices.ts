import { existsSync, readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** Packages of which fonts and pictures ship, although none of their code does. */
const CONTENT_PACKAGES = /^@(fontsource|iconify-json)\//;

const readJson = (file: string) => JSON.parse(readFileSync(file, 'utf8'));

const packageOf = (file: string) => /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(file.replaceAll('\\', '/'))?.[1];

function noticeOf(name: string): string {
  const folder = `node_modules/${name}`;
  const { version, license } = readJson(`${folder}/package.json`);
  const file = readdirSync(folder).find((entry) => /^licen[cs]e/i.test(entry));
  // Icon sets bring no licence file, but name their author and where the licence stands.
  const set = existsSync(`${folder}/info.json`) ? readJson(`${folder}/info.json`) : null;
  const text = file
    ? readFileSync(`${folder}/${file}`, 'utf8')
    : set && `${set.name} by ${set.author.name}\n${set.license.url}`;
  return `${name} ${version} (${license})\n\n${text ?? ''}`.trim();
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
