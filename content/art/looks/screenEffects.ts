// Effects that play on screens, at the centre of what they point out.
import { RARITY } from '../palette.ts';
import { BUTTER, HONEY, LILAC, PINK } from './colours.ts';
import { confetti } from './effects.ts';
import { ring, sunburst } from './figures.ts';
import { type Look, once } from './look.ts';
import { drift, spray } from './particles.ts';

const tintOf = (rarity: number): number => Number.parseInt(RARITY[rarity].frame.slice(1), 16);

/** The lamp has chosen an offer. The rarer it is, the more confetti. */
export const offerTaken = (rarity: number): Look =>
  once(
    sunburst(190 + 20 * rarity, tintOf(rarity), { seconds: 1, opacity: 0.8 }),
    ring(150, BUTTER, { seconds: 0.5 }),
    confetti(2 + 2 * rarity, 200),
    drift('glint', 8, 110, { size: 40 }),
  );

/** The reel of the Deep has stopped. */
export const abilityDrawn = once(
  ring(260, BUTTER, { seconds: 0.5 }),
  spray('glint', 16, 300, { size: 44, seconds: 0.7 }),
);

/** A bingo card has been turned. */
export const cardFlipped = once(ring(90, BUTTER), spray('glint', 8, 110, { size: 34, seconds: 0.5 }));

export const talentLearnt = {
  EftTalUp0: once(ring(100, LILAC), sunburst(120, LILAC, { seconds: 0.5 })),
  EftTalUp1: once(ring(130, PINK), sunburst(150, PINK, { seconds: 0.5 })),
  EftTalUp10: once(ring(80, HONEY), spray('glint', 10, 120, { size: 38, seconds: 0.6 })),
};
