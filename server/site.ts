import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

/** Scripts carry a hash in their name and assets one in their query; neither ever changes under its address. */
const isVersioned = (url: URL): boolean => url.pathname.startsWith('/code/') || url.searchParams.has('v');

/** Serves a built game from a folder, using the compressed copies that lie beside its files. */
export function createSite(folder: string): Hono {
  const site = new Hono();
  site.use(async (context, next) => {
    await next();
    const isKept = context.res.ok && isVersioned(new URL(context.req.url));
    context.header('Cache-Control', isKept ? 'public, max-age=31536000, immutable' : 'no-cache');
  });
  site.get('*', serveStatic({ root: folder, precompressed: true }));
  return site;
}
