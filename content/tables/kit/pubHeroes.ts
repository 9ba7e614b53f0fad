import heroes from '../HeroData.ts';

/** The heroes of a rarity. The pub offers all but the rainbow one. */
export const pubHeroes = (rare: number) =>
  heroes.rows.filter((hero) => hero.rare === rare && !hero.heroType).map(({ id }) => id);
