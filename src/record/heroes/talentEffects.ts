/** Ids by world, 1 to 10: consecutive for worlds 1 to 3, then in steps of three. */
const ofWorld = (first: number, fourth: number) => (world: number) =>
  world >= 4 && world <= 10 ? fourth + 3 * (world - 4) : first + world - 1;

/** The ids (`proId`) of the advanced talents' effects that are not attributes. */
export const TalentEffect = {
  Presets: 175,
  OpenExpeditions: 1002,
  MorePresets: 1006,
  /** Extra hero slots of a world's expedition. */
  expeditionPlaces: ofWorld(166, 176),
  /** Extra reward of a world's expedition, in percent. */
  expeditionBonus: ofWorld(169, 177),
  /** Raises the daily limit of a world's relic material, in percent. */
  materialLimit: ofWorld(172, 178),
  /** Raises the relic material from a world's expedition, in percent. */
  materialYield: (world: number): number => 168 + world,
} as const;
