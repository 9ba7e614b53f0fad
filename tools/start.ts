// npm start: builds what has changed, then serves the game as it ships together with the local game server.
import { run } from '../server/run.ts';
import { bundleForLocalServer } from './bundle.ts';
import { runTool } from './processes.ts';

await run(async () => {
  if (!(await runTool('tools/build.ts')).ok) process.exit(1);
  return bundleForLocalServer();
});
