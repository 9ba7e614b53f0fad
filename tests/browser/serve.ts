import type { TestProject } from 'vitest/node';
import { browserPath } from '../../tools/browser.ts';
import { runNode } from '../../tools/processes.ts';
import { serveBuild, serveSource } from '../../tools/serve.ts';

declare module 'vitest' {
  interface ProvidedContext {
    /** Addresses of the production build and of the project's source. */
    game: string;
    source: string;
  }
}

/** Serves the game as it ships, and its source for the development pages, while the browser tests run. */
export default async function serve({ provide }: TestProject) {
  await browserPath();
  const { ok, output } = await runNode(['node_modules/vite/bin/vite.js', 'build', '--logLevel', 'warn'], true);
  if (!ok) throw new Error(`The production build failed.\n${output}`);
  const [game, source] = await Promise.all([serveBuild(), serveSource()]);
  provide('game', game.address);
  provide('source', source.address);
  return () => Promise.all([game.close(), source.close()]);
}
