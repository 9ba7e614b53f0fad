// npm start: builds what has changed, then serves the game as it ships together with the local game server.
import { run } from '../server/run.ts';
import { bundleForLocalServer } from './bundle.ts';

await run(() => bundleForLocalServer());
