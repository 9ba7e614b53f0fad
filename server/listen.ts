import { once } from 'node:events';
import { createServer, type RequestListener } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { AREAS } from '../content/server.ts';
import { createApp } from './app.ts';
import { Database } from './Database.ts';
import { createSite } from './site.ts';

/** Where the endpoints are, relative to the page. */
export const API_PATH = 'api/';

interface ServerSettings {
  /** 0 takes any free port. */
  port: number;
  databaseUrl: string;
  developers: readonly number[];
}

/** The settings from the environment; docs/architecture.md lists the variables. */
export function readSettings({ PORT, DATABASE_URL, DEVELOPERS } = process.env): ServerSettings {
  return {
    port: Number(PORT || 8080),
    databaseUrl: DATABASE_URL || 'file:data/game.db',
    developers: (DEVELOPERS?.match(/\d+/g) ?? []).map(Number),
  };
}

/** Clients that send requests ahead of the replies send a few of them, never hundreds. */
const MOST_WAITING = 100;

/**
 * Handles the requests of a connection one by one: each waits until the reply to the last one has left. Node would
 * handle all that come in one packet at once, and keep their replies in memory until the client reads them.
 */
function oneByOne(handle: RequestListener): RequestListener {
  const waiting = new WeakMap<Socket, number>();
  return async (request, response) => {
    const { socket } = request;
    // Node gives the connection to a reply when its turn has come, and then emits the undocumented event "socket".
    if (!response.socket) {
      const others = waiting.get(socket) ?? 0;
      if (others === MOST_WAITING) {
        socket.destroy();
        return;
      }
      waiting.set(socket, others + 1);
      await once(response, 'socket');
      waiting.set(socket, waiting.get(socket)! - 1);
    }
    if (!socket.destroyed) handle(request, response);
  };
}

/** Serves the endpoints, and the built game in `folder` if there is one, on one port. */
export async function listen({ port, databaseUrl, developers }: ServerSettings, folder?: string) {
  const db = await Database.open(databaseUrl);
  const root = new Hono().route(`/${API_PATH}`, createApp({ db, now: Date.now, areas: AREAS, developers }));
  // Some load balancers ask this to find out whether the server is up.
  root.options('*', (context) => context.body(null, 204));
  if (folder) root.route('/', createSite(folder));
  // The name is for requests without a host, such as the health checks of load balancers.
  const server = createServer(oneByOne(getRequestListener(root.fetch, { hostname: 'localhost' })));
  // A request is lost when its connection is closed as idle at that very moment, so make that rare.
  server.keepAliveTimeout = 75_000;
  for (let tries = 30; !server.listening; tries--) {
    try {
      await once(server.listen(port), 'listening');
    } catch (error) {
      if (tries === 0 || (error as NodeJS.ErrnoException).code !== 'EADDRINUSE') {
        await db.close();
        throw error;
      }
      // In a quick restart, the last server still has the port for a moment.
      await setTimeout(100);
    }
  }
  return {
    port: (server.address() as AddressInfo).port,
    async close(): Promise<void> {
      server.close();
      server.closeAllConnections();
      await once(server, 'close');
      await db.close();
    },
  };
}
