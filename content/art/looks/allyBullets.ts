// The looks of what relics and turrets fire.
import { BUTTER, CORAL, FIRE, FROST, HONEY, LILAC, MINT, PINK, SKY, TEAL, WHITE } from './colours.ts';
import { afterimages, bang, circle, crater, emblem, HEAD, ribbon, ring, ripples, wash } from './figures.ts';
import { flying, gift } from './heroBullets.ts';
import { type BulletDesign, once, show, together } from './look.ts';
import { flash, pop, pour, pulse, spin, spread, wobble } from './motions.ts';
import { drift, rain, spray } from './particles.ts';

/**
 * `satisfies` checks each entry but keeps the literal keys, from which `BulletLookName` is built.
 * `BULLET_DESIGNS` spreads the foes' table after this one, so a key shared with it would take the
 * foe's look. Entries that must fit an area are functions of its radius.
 */
export const ALLY_BULLETS = {
  wrong_turn: flying(0.3, ribbon(CORAL, 10, 0.35), show('needle', {}, wobble(30))),
  old_song: gift(PINK, emblem('spiral-shell', { tint: PINK }, wobble()), drift('note', 3, 44, { size: 24 })),
  // The star stays at 56 while the rest follows the radius: at 120 the flames get 108 and the
  // ground pictures a scale of 1.2. The wash repeats the crater's `y` and `stretch` so that both
  // cover the same oval.
  hot_heart: (radius) => ({
    burst: once(bang(56, FIRE), drift('flame', 8, radius * 0.9, { size: 34, seconds: 0.45, y: -16 })),
    ground: once(wash(radius, FIRE, { stretch: 0.65, y: -16, seconds: 0.6 }), crater(radius)),
  }),
  // Below a radius of 80 `ring` changes to its bolder picture, so the edge of a small frost looks
  // different.
  little_winter: (radius) => ({
    burst: once(
      spray('ice', 8, radius, { size: 40, seconds: 0.6 }),
      rain('dot', 12, radius, 70, { size: 11, seconds: 0.7 }),
    ),
    ground: once(wash(radius, FROST, { opacity: 0.55, seconds: 0.7 }), ring(radius, WHITE, { seconds: 0.6 })),
  }),
  comes_back: flying(0.35, afterimages('thong-sandal'), show('thong-sandal', {}, spin())),
  other_side: gift(
    LILAC,
    emblem('mirror'),
    show('twinkle', { x: 14, y: HEAD + 24, scale: 0.7, delay: 0.2 }, flash, spin(90)),
  ),
  // The hand has its own group so that it alone turns, while `pop` acts on ring and hand together.
  // Only the ground part follows the radius.
  five_to_never: (radius) => ({
    burst: once(
      together(
        [
          show('ring', { scale: 1.2, tint: BUTTER }),
          together([show('trail', { scale: 0.42, stretch: 2 })], { seconds: 0.3 }, spin(450)),
        ],
        { seconds: 0.6 },
        pop,
      ),
      emblem('stopwatch', { y: HEAD + 10 }, wobble(18)),
    ),
    ground: once(wash(radius, BUTTER, { opacity: 0.5, seconds: 0.6 }), ring(radius, BUTTER, { seconds: 0.6 })),
  }),
  one_more_sip: gift(SKY, emblem('cup-with-straw', { x: 22 }, pour), drift('bubble', 4, 36, { size: 20 })),
  late_thorns: flying(0.8, ribbon(PINK, 16, 0.3), show('rose', { scale: 0.85 }, spin())),
  soft_weather: gift(
    FROST,
    emblem('cloud', { y: HEAD + 14, scale: 0.95 }),
    rain('dot', 6, 26, HEAD + 4, { size: 9, tint: SKY, delay: 0.15, seconds: 0.3 }),
  ),
  let_there_be: flying(
    0.15,
    ribbon(HONEY, 14, 0.16),
    show('match'),
    show('flame', { x: 20, angle: 90, scale: 0.8 }, pulse(0.25)),
  ),

  tin_cog: flying(0.3, ribbon(MINT, 12, 0.1), show('cog', { scale: 0.65 }, spin())),
  // `circle` puts the notes at 0, 90, 180 and 270 degrees, and the group's 45 turns them onto the
  // diagonals.
  post_bell: (radius) => ({
    burst: once(
      together(circle(4, show('note', { x: radius * 0.8, scale: 0.55 })), { seconds: 0.5, angle: 45 }, spread),
    ),
    ground: once(ripples(radius, [MINT, TEAL])),
  }),
} satisfies Record<string, BulletDesign>;
