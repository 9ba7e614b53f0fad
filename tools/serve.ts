import { mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { build, createServer, type InlineConfig, preview } from 'vite';
import { runNode } from './processes.ts';
import { canvasPages } from './vite/canvasPages.ts';
import { prefabs } from './vite/prefabs.ts';

/** A server on this machine only, at a free port. */
export interface Served {
  /** Its address, with a slash at the end. */
  address: string;
  close(): Promise<void>;
}

const place = { host: '127.0.0.1', port: 0, open: false };

const served = (server: { resolvedUrls: { local: string[] } | null; close(): Promise<void> }): Served => {
  const address = server.resolvedUrls?.local[0];
  if (!address) throw new Error('The server has no address.');
  return { address, close: () => server.close() };
};

/** Serves the pages and modules of the project as they stand, the development pages among them. */
export async function serveSource(changes: InlineConfig = {}): Promise<Served> {
  const server = await createServer({
    logLevel: 'warn',
    // Servers of another mode, such as that of `npm run dev`, prepare the same packages in another way.
    cacheDir: `node_modules/.cache/vite-${process.env.NODE_ENV}`,
    server: { ...place, hmr: false, watch: { ignored: '**' } },
    ...changes,
  });
  return served(await server.listen());
}

/** Serves a finished production build. */
export const serveBuild = async (folder: string, headers?: Record<string, string>): Promise<Served> =>
  served(await preview({ logLevel: 'warn', build: { outDir: folder }, preview: { ...place, headers } }));

/** Serves the game as `npm run build` makes it, but leaves `dist` as it is: that may be about to be published. */
export async function serveGame(): Promise<Served> {
  const folder = 'node_modules/.cache/tests/game';
  const vite = ['node_modules/vite/bin/vite.js', 'build', '--outDir', folder, '--logLevel', 'warn'];
  const { ok, output } = await runNode(vite, true);
  if (!ok) throw new Error(`The production build failed.\n${output}`);
  return serveBuild(folder);
}

/**
 * Serves one development page as a single script, which a browser opens several times faster than its two thousand
 * modules. The content is served as it stands.
 */
export async function serveBundled(page: string): Promise<Served> {
  const outDir = mkdtempSync(join(tmpdir(), 'gloobs-page-'));
  await build({
    configFile: false,
    logLevel: 'error',
    plugins: [prefabs({ byFile: true }), canvasPages()],
    build: {
      outDir,
      emptyOutDir: false,
      assetsDir: 'code',
      minify: false,
      reportCompressedSize: false,
      modulePreload: false,
      rolldownOptions: { input: page, treeshake: false, output: { keepNames: true, codeSplitting: false } },
    },
  });
  symlinkSync(resolve('build/assets'), join(outDir, 'assets'), 'junction');
  const server = await serveBuild(outDir);
  return { address: server.address, close: () => server.close().finally(() => rmSync(outDir, { recursive: true })) };
}
