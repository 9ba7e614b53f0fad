import { listen } from '../server/listen.ts';
import { bundleForLocalServer } from './bundle.ts';
import type { Served } from './serve.ts';

/** Serves the game as `npm start` does, but at a free port and with an empty database in memory. */
export async function serveWithServer(): Promise<Served> {
  const { port, close } = await listen(
    { port: 0, databaseUrl: ':memory:', developers: [] },
    await bundleForLocalServer(),
  );
  return { address: `http://127.0.0.1:${port}/`, close };
}
