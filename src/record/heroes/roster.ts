import type { ResInfo } from '../../base/utils/rewardLists.ts';

/** Credits pieces of a hero; the first one brings the hero. Not built yet. */
export function addHeroExp(
  _hero: number,
  _count: number,
  _save = true,
  _reveal = true,
  out: ResInfo[] = [],
): ResInfo[] {
  return out;
}
