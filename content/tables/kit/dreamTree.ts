// What the advanced talents raise for the expedition to each of the worlds 1 to 10. These are no attributes of heroes.

const family = (first: number, later: number) => (world: number) =>
  world < 4 ? first + world - 1 : later + 3 * (world - 4);

/** How many heroes can go. */
export const expeditionPlaces = family(166, 176);
/** How much they bring, in percent. */
export const expeditionYield = family(169, 177);
/** How much of the world's glow a day can bring, in percent. */
export const glowLimit = family(172, 178);

export const DreamEffect = {
  HarvestChance: 163,
  WoodDamage: 164,
  OreDamage: 165,
  Preset: 175,
  OpenExpeditions: 1002,
  HarvestChance2: 1005,
  Preset2: 1006,
} as const;
