import { range } from './range.ts';

/** Where skills and their bullets stand: those of heroes, foes and relics each count from here. */
export const firstOfHero = (hero: number) => 10000 + 10 * hero;
export const firstOfFoe = (foe: number) => 30000 + 10 * foe;
export const relicSkill = (relic: number) => 500 + relic;
export const buildingSkill = (building: number) => 600 + building;

/** What an exclusive weapon does to a skill of its hero. */
export const patchOf = (hero: number, slot: number) => 20000 + 10 * hero + slot;

/** Three levels of each of the two skills of a hero. */
export const heroSkillIds = (hero: number) => {
  const first = firstOfHero(hero);
  return [range(first + 1, first + 3), range(first + 4, first + 6)];
};
/** What the second skill fires beside its own bullets. */
export const sideSkill = (hero: number) => firstOfHero(hero) + 7;
