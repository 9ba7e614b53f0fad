import { networkInterfaces } from 'node:os';
import { API_PATH, listen, readSettings } from './listen.ts';

/** Starts the server with the settings of the environment, and a game if one is built for it, and prints its addresses. */
export async function run(buildGame?: () => Promise<string>): Promise<void> {
  const settings = readSettings();
  // Without a listener, a log that cannot be written would end the server: on a full disk, or when its reader has gone.
  for (const log of [process.stdout, process.stderr]) log.on('error', () => {});
  try {
    // Building takes its time, so whoever has the port is found before.
    if (buildGame) await (await listen(settings)).close();
    const { port } = await listen(settings, await buildGame?.());
    const [title, path] = buildGame ? ['The game', ''] : ['The game server', API_PATH];
    console.log(`\n${title} runs at http://localhost:${port}/${path}`);
    for (const network of Object.values(networkInterfaces()).flat()) {
      if (network?.family !== 'IPv4' || network.internal) continue;
      console.log(`and for a phone in the same network at http://${network.address}:${port}/${path}`);
    }
  } catch (failure) {
    if (!(failure instanceof Error && 'code' in failure && failure.code === 'EADDRINUSE')) throw failure;
    console.error(`Port ${settings.port} is in use. Stop the other server, or choose a port with the variable PORT.`);
    process.exitCode = 1;
  }
}
