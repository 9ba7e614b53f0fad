import type { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** How a gain of any kind is credited. */
export interface GainOptions {
  /** False leaves saving to the caller. */
  save?: boolean;
  /** False shows the player neither a toast nor a new hero, because the caller shows the gain, as `showGains` does. */
  toast?: boolean;
  /** Receives what was really gained. */
  out?: ResInfo[];
  /** False lets an item exceed its capacity, as `grant` does. */
  capped?: boolean;
  /** Where an item comes from, for analytics. */
  gainPath?: GD.GainPath;
}
