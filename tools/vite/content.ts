import { existsSync, readFileSync, renameSync } from 'node:fs';
import { resolve } from 'node:path';
import { type Connect, normalizePath, type Plugin } from 'vite';
import type { Manifest } from '../../src/engine/assets/manifest.ts';
import { runTool } from '../processes.ts';

const WATCHED = ['content', 'tools/build'];
const MANIFEST = 'build/assets/manifest.json';

/** Lets browsers keep a file that is named by its content for good, but never the answer that it is missing. */
export const keepAssets: Connect.NextHandleFunction = (request, response, next) => {
  const url = request.url ?? '';
  if (/^\/assets\/\w+\//.test(url) && existsSync(`build${url}`)) {
    response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
  }
  next();
};

function manifestName(): string {
  const { version }: Manifest = JSON.parse(readFileSync(MANIFEST, 'utf8'));
  return `manifest-${version}.json`;
}

/**
 * Builds content again when it changes and loads the page anew after any build, or shows there what is wrong. Browsers
 * may keep built files.
 */
export function content(): Plugin {
  return {
    name: 'content',
    configureServer(server) {
      server.middlewares.use(keepAssets);
      const inputs = WATCHED.map((folder) => `${normalizePath(resolve(folder))}/`);
      const manifest = normalizePath(resolve(MANIFEST));
      let building = false;
      let again = false;
      let isBroken = false;
      const build = async () => {
        again = building;
        if (building) return;
        building = true;
        const { ok, output } = await runTool('tools/build.ts', [], true);
        building = false;
        process.stdout.write(output);
        if (!ok) server.hot.send({ type: 'error', err: { message: output, stack: '' } });
        else if (isBroken) server.hot.send({ type: 'full-reload' });
        isBroken = !ok;
        if (again) await build();
      };
      let waiting: NodeJS.Timeout | undefined;
      server.watcher.on('all', (_event, path) => {
        const file = normalizePath(path);
        // Files change in groups, so wait for the last.
        const soon = (then: () => void) => {
          clearTimeout(waiting);
          waiting = setTimeout(then, 100);
        };
        if (file === manifest) soon(() => server.hot.send({ type: 'full-reload' }));
        else if (inputs.some((folder) => file.startsWith(folder))) soon(build);
      });
    },
    // A built page names the manifest of its own build, which then lies beside those of others.
    transformIndexHtml: (_html, { server }) =>
      server ? [] : [{ tag: 'meta', attrs: { name: 'manifest', content: manifestName() }, injectTo: 'head' }],
    writeBundle: ({ dir }) => renameSync(`${dir}/assets/manifest.json`, `${dir}/assets/${manifestName()}`),
    configurePreviewServer(server) {
      server.middlewares.use(keepAssets);
    },
  };
}
