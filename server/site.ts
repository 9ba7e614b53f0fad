import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';

/** Scripts and assets are named by their content, so none ever changes under its address. */
const NAMED_BY_CONTENT = /^\/(code|assets)\//;

/** Serves a built game from a folder, using the compressed copies that lie beside its files. */
export function createSite(folder: string): Hono {
  const site = new Hono();
  site.use(async (context, next) => {
    await next();
    const isKept = context.res.ok && NAMED_BY_CONTENT.test(context.req.path);
    context.header('Cache-Control', isKept ? 'public, max-age=31536000, immutable' : 'no-cache');
  });
  site.get('*', serveStatic({ root: folder, precompressed: true }));
  return site;
}
