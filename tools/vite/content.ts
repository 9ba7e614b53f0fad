import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { runTool } from '../processes.ts';

const WATCHED = ['content', 'tools/build'];
const MANIFEST = 'build/assets/manifest.json';

/**
 * Builds content again when it changes and loads the page anew after any build, or shows there what is wrong. Browsers
 * may keep built files.
 */
export function content(): Plugin {
  const keepVersions: import('vite').Connect.NextHandleFunction = (request, response, next) => {
    if (/[?&]v=/.test(request.url ?? '')) response.setHeader('Cache-Control', 'public, max-age=31536000, immutable');
    next();
  };
  return {
    name: 'content',
    configureServer(server) {
      server.middlewares.use(keepVersions);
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
        if (again) build();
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
    configurePreviewServer(server) {
      server.middlewares.use(keepVersions);
    },
  };
}
