import { ports } from '../ports.ts';
import { getResTime } from '../resources/timeItems.ts';

/** Whether the player sees no ads now. */
export const checkAdFree = (): boolean => getResTime(0) > ports.ServerTool.timestamp;
