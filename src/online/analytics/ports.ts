import { definePorts } from '../../base/definePorts.ts';
import type { Properties } from './AnalyticsKit.ts';

/** What events tell about the player. */
export interface PlayerReport {
  /** The properties that go with every event; null before the login. */
  state(): Properties | null;
  /** The team, as every battle event describes it. */
  team(): { power: number; team: { id: number; lv: number }[]; level: number };
  mainTask(): number;
}

/** What the analytics need of the record. */
export const analyticsPorts = definePorts<{ PlayerReport: PlayerReport }>('analytics');
