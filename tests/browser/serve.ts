import { build } from 'vite';
import type { TestProject } from 'vitest/node';
import { browserPath } from '../../tools/browser.ts';
import { serveBuild, serveGame } from '../../tools/serve.ts';
import { serveWithServer } from '../../tools/serveWithServer.ts';

declare module 'vitest' {
  interface ProvidedContext {
    /** Addresses of the production build and of the developer's pages. */
    game: string;
    /** The game with the local server, as `npm start` serves it. */
    online: string;
    pages: string;
  }
}

const PAGES = 'node_modules/.cache/tests/pages';

async function buildPages(): Promise<void> {
  await build({
    logLevel: 'warn',
    build: {
      outDir: PAGES,
      emptyOutDir: true,
      rolldownOptions: {
        input: [
          ...['eviction', 'render', 'widgets'].map((name) => `src/dev/${name}.html`),
          ...['channel', 'tutorial'].map((name) => `tests/browser/${name}.html`),
        ],
      },
    },
  });
}

/** Serves the game as it ships, and the pages on which its parts are tried, while the browser tests run. */
export default async function serve({ provide }: TestProject) {
  await browserPath();
  // Built pages load at once, also while the machine is busy with other tests.
  // Vite runs one build of a project at a time.
  await buildPages();
  const game = await serveGame();
  const online = await serveWithServer();
  const pages = await serveBuild(PAGES);
  provide('game', game.address);
  provide('online', online.address);
  provide('pages', pages.address);
  return () => Promise.all([game.close(), online.close(), pages.close()]);
}
