import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createInterface } from 'node:readline';

/**
 * Runs `npm run server` in a process of its own on a free port, for tests and benchmarks. Its errors go to this process's
 * own log, or to an open file.
 */
export async function startServerProcess(databaseFile: string, log: 'inherit' | number = 'inherit') {
  const child = spawn(process.execPath, ['tools/run.mjs', 'server/main.ts'], {
    env: { ...process.env, NODE_ENV: undefined, PORT: '0', DATABASE_URL: `file:${databaseFile}` },
    stdio: ['ignore', 'pipe', log],
  });
  const exited = once(child, 'exit');
  /** Ends it without any chance to clean up, like `kill -9`. */
  const kill = async (): Promise<void> => {
    child.kill('SIGKILL');
    await exited;
  };
  for await (const line of createInterface(child.stdout!)) {
    const address = /http:\/\/localhost\S+/.exec(line)?.[0];
    if (address) return { address, kill };
  }
  throw new Error('The server ended before it listened.');
}
