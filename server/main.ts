// npm run server: runs the local game server alone, for a game that is served from elsewhere.
import { run } from './run.ts';

await run();
