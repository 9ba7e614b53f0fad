import { createServer, type InlineConfig, preview } from 'vite';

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
export const serveBuild = async (folder = 'dist', headers?: Record<string, string>): Promise<Served> =>
  served(await preview({ logLevel: 'warn', build: { outDir: folder }, preview: { ...place, headers } }));
