import { resolve } from 'node:path';
import { normalizePath, type Plugin } from 'vite';
import { runTool } from '../processes.ts';

const WATCHED = ['content', 'tools/build'];
const MANIFEST = 'build/assets/manifest.json';

/** Builds content again when it changes, loads the page anew after any build, and lets browsers keep built files. */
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
      const build = async () => {
        again = building;
        if (building) return;
        building = true;
        await runTool('tools/build.ts');
        building = false;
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
