// The local game server as a fetch handler. `main.ts` puts it on a port; tests call it directly.

import { type Context, Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { NOTICE } from '../content/server.ts';
import { ReplyCode, SESSION_HEADER, type ServerReply } from '../src/online/server/protocol.ts';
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

const ROUTES: readonly Route[] = [
  ...accountRoutes,
  ...saveRoutes,
  ...orderRoutes,
  ...rankingRoutes,
  ...mailRoutes,
  ...offerRoutes,
  ...invitationRoutes,
];

function refuse(code: ReplyCode): never {
  throw new Refusal(code);
}

export function createApp(services: Services): Hono {
  const { db, now, areas } = services;
  const reply = (context: Context, code: ReplyCode, data: unknown = null) =>
    context.json({ code, data, timestamp: now() } satisfies ServerReply);

  const app = new Hono();
  // A session travels in a header and never in a cookie, so a game on any other host may call the server.
  app.use(cors({ maxAge: 7200 }));
  app.use(async (context, next) => {
    context.header('Cache-Control', 'no-store');
    await next();
  });
  app.use(bodyLimit({ maxSize: MAX_BODY_BYTES, onError: () => refuse(ReplyCode.TooLarge) }));
  app.onError((failure, context) => {
    if (failure instanceof Refusal) return reply(context, failure.code);
    console.error(`${context.req.path} failed:`, failure);
    return context.text('Internal Server Error', 500);
  });

  for (const { path, handle } of ROUTES) {
    app.post(`/${path}`, async (context) => {
      // The session is checked only once the whole body is here: a newer login may come while it is on its way.
      const body: unknown = await context.req.json().catch(() => refuse(ReplyCode.BadRequest));
      const data = await handle(body, { ...services, sessionId: context.req.header(SESSION_HEADER) });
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
  app.get('/areas', (context) => {
    const [names_en, names, names_hk] = [0, 1, 2].map((language) => areas.map(({ name }) => name[language]));
    return context.json({ ids: areas.map(({ id }) => id), names, names_hk, names_en });
  });
  app.get('/mode', (context) => {
    const [gg_en, gg, gg_hk] = NOTICE;
    return context.json({ gv: 0, gg, gg_hk, gg_en });
  });

  return app;
}
