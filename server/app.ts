// The local game server as a fetch handler. `listen.ts` puts it on a port; tests call it directly.

import type { HttpBindings } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { deleteCookie, getCookie, setCookie } from 'hono/cookie';
import { cors } from 'hono/cors';
import { NOTICE } from '../content/server.ts';
import { ReplyCode, SESSION_HEADER, type ServedPath, type ServerReply } from '../src/online/server/protocol.ts';
import { findSession } from './players.ts';
import { Refusal } from './Refusal.ts';
import type { Route, Services } from './route.ts';
import { accountRoutes } from './routes/accounts.ts';
import { invitationRoutes } from './routes/invitations.ts';
import { mailRoutes } from './routes/mail.ts';
import { offerRoutes } from './routes/offers.ts';
import { orderRoutes } from './routes/orders.ts';
import { rankingRoutes } from './routes/rankings.ts';
import { saveRoutes } from './routes/saves.ts';

/** Many times the size of an enciphered late-game record. */
const MAX_BODY_BYTES = 2_000_000;

/** So many chunks of a body are joined into one. Each takes some 300 bytes beside its content, which may be one byte. */
const MOST_CHUNKS = 1000;

/**
 * A session travels in a header and never in a cookie, so a game on any other host may call the server. What depends on
 * cookies stays among pages of the server's own origin, because browsers keep such replies from others while "*" stands
 * here.
 */
const HEADERS = { 'Access-Control-Allow-Origin': '*', 'Cache-Control': 'no-store' };

const routes = [
  ...accountRoutes,
  ...saveRoutes,
  ...orderRoutes,
  ...rankingRoutes,
  ...mailRoutes,
  ...offerRoutes,
  ...invitationRoutes,
];
type RoutedPath = (typeof routes)[number]['path'];

/** Does not compile while a path lacks its route. */
const ROUTES: Readonly<Record<Exclude<ServedPath, 'syncTime'>, Route>> = Object.fromEntries(
  routes.map((route) => [route.path, route]),
) as Record<RoutedPath, Route>;

/** Safari clears what a page has stored after a week without a visit, but not the cookies of its server. */
const KEPT_COOKIE = { httpOnly: true, sameSite: 'Strict', maxAge: 400 * 86_400 } as const;

/** Cookies are shared by all ports of a host. */
const cookieOf = (name: string): string => `gloobs_${name}`;

/** On a port, Node's own request comes along. */
type Environment = { Bindings: Partial<HttpBindings> };

async function readBody({ env, req }: Context<Environment>): Promise<Buffer> {
  if (Number(req.header('Content-Length')) > MAX_BODY_BYTES) throw new Refusal(ReplyCode.TooLarge);
  let chunks: Uint8Array[] = [];
  let length = 0;
  try {
    // Node's stream is much cheaper to read than the web stream around it.
    for await (const chunk of env?.incoming ?? req.raw.body ?? []) {
      length += chunk.length;
      // The rest is read and dropped, because some clients look for a reply only once they have sent everything.
      if (length <= MAX_BODY_BYTES) chunks.push(chunk);
      if (chunks.length === MOST_CHUNKS) chunks = [Buffer.concat(chunks)];
    }
  } catch {
    // The client has gone, and nobody gets the reply.
    throw new Refusal(ReplyCode.BadRequest);
  }
  if (length > MAX_BODY_BYTES) throw new Refusal(ReplyCode.TooLarge);
  return Buffer.concat(chunks);
}

export function createApp(services: Services): Hono<Environment> {
  const { db, now, areas } = services;
  const reply = (context: Context, code: ReplyCode, data: unknown = null) =>
    context.json({ code, data, timestamp: now() } satisfies ServerReply, 200, HEADERS);

  const app = new Hono<Environment>();
  app.options('*', cors({ maxAge: 7200 }));
  app.onError((failure, context) => {
    if (failure instanceof Refusal) return reply(context, failure.code);
    console.error(`${context.req.path} failed:`, failure);
    return context.text('Internal Server Error', 500, HEADERS);
  });

  for (const { path, handle } of Object.values(ROUTES)) {
    app.post(`/${path}`, async (context) => {
      // The session is checked only once the whole body is here: a newer login may come while it is on its way.
      const body = await readBody(context);
      const data = await handle(body, {
        ...services,
        sessionId: context.req.header(SESSION_HEADER),
        kept: { account: getCookie(context, cookieOf('account')), visitor: getCookie(context, cookieOf('visitor')) },
        keep(login) {
          // A form on another site can log in, too, but not send this type.
          if (!context.req.header('Content-Type')?.startsWith('application/json')) return;
          // Behind a proxy, only the page's address tells whether the browser came over TLS.
          const secure = context.req.header('Origin')?.startsWith('https:');
          for (const [name, value] of Object.entries(login)) {
            if (value) setCookie(context, cookieOf(name), value, { ...KEPT_COOKIE, secure });
            else deleteCookie(context, cookieOf(name));
          }
        },
      });
      return reply(context, ReplyCode.Ok, data);
    });
  }

  // Anybody may ask for the time. A game that returns to the foreground learns here that its session has ended.
  app.get('/syncTime', async (context) => {
    const sessionId = context.req.header(SESSION_HEADER);
    if (sessionId) await findSession(db, sessionId);
    return reply(context, ReplyCode.Ok);
  });

  // The area list and the channel's mode record are plain documents without the envelope.
  app.get('/areas.json', (context) => {
    const [names_en, names, names_hk] = [0, 1, 2].map((language) => areas.map(({ name }) => name[language]));
    return context.json({ ids: areas.map(({ id }) => id), names, names_hk, names_en }, 200, HEADERS);
  });
  app.get('/mode.json', (context) => {
    const [gg_en, gg, gg_hk] = NOTICE;
    return context.json({ gv: 0, gg, gg_hk, gg_en }, 200, HEADERS);
  });

  return app;
}
