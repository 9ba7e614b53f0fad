import { resetOnRestart } from '../../engine/index.ts';
import type { Properties } from './AnalyticsKit.ts';

/** What events tell about the player. */
export interface PlayerReport {
  /** The properties that go with every event; null before the login. */
  state(): Properties | null;
  /** The team, as every battle event describes it. */
  team(): { power: number; team: { id: number; lv: number }[]; level: number };
  mainTask(): number;
}

/** Filled with the record's `playerReport` by the wiring. */
export const analyticsPorts = resetOnRestart<{ player: PlayerReport }>({
  player: { state: () => null, team: () => ({ power: 0, team: [], level: 1 }), mainTask: () => 0 },
});
