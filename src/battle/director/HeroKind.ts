/** How a hero belongs to the team. All but `Team` leave when a maze ends or the town is entered. */
export const HeroKind = { Team: -1, Temporary: 0, Support: 1, Summon: 2 } as const;
export type HeroKind = (typeof HeroKind)[keyof typeof HeroKind];
