import { gzipSync } from 'node:zlib';
import type { Plugin, Rolldown } from 'vite';

/** Fails the production build when the page has to load more compressed script than this before it can show anything. */
export function firstScript(mostBytes: number): Plugin {
  return {
    name: 'first-script',
    apply: 'build',
    generateBundle(_options, bundle) {
      const chunks = new Map<string, Rolldown.OutputChunk>();
      const add = (name: string) => {
        const chunk = bundle[name];
        if (chunk?.type !== 'chunk' || chunks.has(name)) return;
        chunks.set(name, chunk);
        chunk.imports.forEach(add);
      };
      // The pages of the benchmark are built alike, but no player waits for them.
      for (const [name, chunk] of Object.entries(bundle)) {
        if (chunk.type === 'chunk' && chunk.isEntry && !chunk.facadeModuleId?.includes('/tools/bench/')) add(name);
      }
      const size = [...chunks.values()].reduce((sum, { code }) => sum + gzipSync(code).length, 0);
      if (size <= mostBytes) return;
      const largest = [...chunks.values()]
        .flatMap((chunk) => Object.entries(chunk.modules))
        .sort(([, one], [, other]) => other.renderedLength - one.renderedLength)
        .slice(0, 8)
        .map(([id, { renderedLength }]) => `\n  ${Math.round(renderedLength / 1000)} KB ${id}`);
      this.error(
        `The first script is ${Math.round(size / 1000)} KB compressed, more than ${mostBytes / 1000} KB. ` +
          `Load what the first picture does not need with import(). Largest, uncompressed:${largest.join('')}`,
      );
    },
  };
}
