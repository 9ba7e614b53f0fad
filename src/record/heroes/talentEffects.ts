/** Ids that differ by world, 1 to 10: the first three stand side by side, the others three apart. */
const ofWorld = (first: number, fourth: number) => (world: number) =>
  world >= 4 && world <= 10 ? fourth + 3 * (world - 4) : first + world - 1;

/** What advanced talents can do beside raising attributes, by the ids that the design gives them. */
export const TalentEffect = {
  Presets: 175,
  OpenExpeditions: 1002,
  MorePresets: 1006,
  /** How many heroes more a world's expedition takes. */
  expeditionPlaces: ofWorld(166, 176),
  /** How much more a world's expedition brings, in percent. */
  expeditionBonus: ofWorld(169, 177),
  /** How much of a world's relic material a day can bring, in percent. */
  materialLimit: ofWorld(172, 178),
  /** How much of it an expedition brings, in percent. */
  materialYield: (world: number): number => 168 + world,
} as const;
