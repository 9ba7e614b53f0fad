import { listen } from '../server/listen.ts';
import { bundleForLocalServer } from './bundle.ts';
import type { Served } from './serve.ts';

/** Not that of `npm start`, whose players would get this build. */
const FOLDER = 'node_modules/.cache/tests/start/game';

/** Serves the game as `npm start` does, but at a free port and with an empty database in memory. */
export async function serveWithServer(): Promise<Served> {
  const { port, close } = await listen(
    { port: 0, databaseUrl: ':memory:', developers: [] },
    await bundleForLocalServer(FOLDER),
  );
  return { address: `http://127.0.0.1:${port}/`, close };
}
