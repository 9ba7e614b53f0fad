import { range } from './range.ts';

/** The levels at which new gear comes. Gear of the tree starts with the third. */
export const GEAR_TIERS = [1, 5, ...range(1, 10).map((ten) => 10 * ten)];
export const TREE_TIERS = GEAR_TIERS.slice(2);
/** From here on there is red gear, and the best can be refined. */
export const HIGH_TIER = 30;

/** `EquipData`: classes 0 to 2, a weapon 0 or a charm 1, rarities 0 to 4; red ones from tier 30 on. */
export const gearId = (tier: number, job: number, slot: number, rare: number) =>
  1000 * tier + 100 * job + 10 * slot + rare;

/** `TreeEquipData`: leaves for slots 0 to 6, rarities 0 to 3. */
export const leafId = (tier: number, slot: number, rare: number) => 1000 * tier + 10 * slot + rare;

/** `TreeEquipData`: the fruit of a hero, for slot 7. */
export const fruitId = (hero: number) => 7000 + hero;

/** `RemainsEquipData`: relics 0 to 10, slots 0 to 3, rarities 0 to 3. */
export const relicGearId = (relic: number, slot: number, rare: number) => 100 * relic + 10 * slot + rare;
