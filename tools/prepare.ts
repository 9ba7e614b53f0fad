// The first step of npm run build: builds the content, and with it the game that npm start serves. The offline game
// needs the content, too, so it is built even if that other game is up to date.
import { bundleForLocalServer, PREPARED } from './bundle.ts';
import { runTool } from './processes.ts';

if (!(await runTool('tools/build.ts')).ok) process.exit(1);
await bundleForLocalServer(PREPARED);
