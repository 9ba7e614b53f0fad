import heroes from '../HeroData.ts';

/** Heroes whom the pub offers, by rarity. */
export const pubHeroes = (rare: number) =>
  heroes.rows.filter((hero) => hero.rare === rare && !hero.heroType).map(({ id }) => id);
