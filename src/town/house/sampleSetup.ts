import { GRecord } from '../../record/GRecord.ts';

/** For samples: sets the team's level, and how many of some items the player has. */
export function samplePurse(level: number, items: readonly number[] = [], count = 0): void {
  GRecord.setUserLv(level, false);
  for (const item of items) GRecord.setResItem(item, count, false);
}
