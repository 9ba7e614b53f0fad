import { ServerTool } from '../server/ServerTool.ts';
import type { OpenOrder } from './Payment.ts';

/** A paid order that the game server tracks. */
export const serverOrder = (id: string): OpenOrder => ({ id, finish: () => ServerTool.finishRecharge(id) });
