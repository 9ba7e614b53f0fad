/*
 * Builds the table of looks for hits, chips, pops, team magic and buffs as plain data when the
 * module loads. Each look stacks layers from the figure, motion and particle helpers, then wraps
 * them in `once` for a single showing or `lasting` for one that goes on; `withSound` adds a sound
 * name. The entries sit in three tables by where their origin lies, and those are merged at the
 * end. Two looks also carry a `barrage` that names another effect of the same table, so `eft_pop`
 * and `eft_thunder` serve both alone and as parts of a larger one.
 */
import {
  BUTTER,
  CORAL,
  CREAM,
  FIRE,
  FROST,
  HONEY,
  LILAC,
  LIME,
  MINT,
  PINK,
  SKY,
  TEAL,
  VIOLET,
  WHITE,
} from './colours.ts';
import {
  bang,
  circle,
  column,
  crater,
  emblem,
  FEET,
  HEAD,
  lightning,
  lit,
  ON_GROUND,
  ring,
  ripples,
  sunburst,
  wash,
} from './figures.ts';
import { type Look, lasting, once, show, together, withSound } from './look.ts';
import { bob, flash, gather, glimpse, pass, pop, pour, pulse, rise, spin, wobble } from './motions.ts';
import type { EffectName } from './names.ts';
import { billow, debris, drift, spray, stream } from './particles.ts';

/** For effects whose origin is at the feet. */
const AT_FEET = { ...ON_GROUND, y: 0 };

/**
 * `count` is per colour, not in total: with four tints, `confetti(6, 150)` asks for 24 pieces and
 * the 5 of `eft_building` for 20. The result is an array of layers, which `once` takes as a single
 * argument beside ordinary ones. `AT_CENTRE` calls this while the module is still loading, so it
 * has to be defined above that table; below it, the call would throw because a `const` cannot be
 * read before its line has run.
 */
export const confetti = (count: number, reach: number) =>
  [HONEY, CORAL, TEAL, VIOLET].map((tint) => debris('confetti', count, reach, { tint, size: 20, seconds: 1 }));

/** Placed at the centre of a fighter. */
const AT_CENTRE = {
  eft_hit_0: withSound('se_hit', once(bang(22, HONEY, { seconds: 0.18 }))),
  eft_hit_1: withSound(
    'se_hit',
    once(together(lit('twinkle', CORAL), { scale: 0.65, seconds: 0.16, tilts: true }, flash)),
  ),
  eft_hit_2: withSound('se_hit', once(bang(21, VIOLET, { seconds: 0.18 }))),
  eft_hit_3: once(drift('sparkle', 2, 34, { tint: MINT, size: 22, seconds: 0.4 })),
  eft_cast: withSound(
    'se_cast',
    once(together(circle(4, show('glint', { x: 62 })), { seconds: 0.28 }, gather, spin(120))),
  ),
  eft_alarm: once(show('alarm', { seconds: 0.7 }, pop, wobble(10))),
  eft_pop: once(
    show('puff', { scale: 1.3, seconds: 0.25 }, flash),
    ring(70, WHITE, { seconds: 0.25 }),
    spray('bubble', 7, 80, { size: 30, seconds: 0.6 }),
    drift('bubble', 4, 36, { size: 22, seconds: 0.8 }),
    show('glint', { seconds: 0.7 }, pop, rise(90), spin(180)),
  ),
  eft_pop_boss: {
    ...once(
      sunburst(240, BUTTER, { seconds: 0.9 }),
      ripples(260, [WHITE, LILAC, FROST]),
      spray('bubble', 16, 230, { size: 64, seconds: 1.1 }),
    ),
    barrage: {
      effect: 'eft_pop',
      groups: [[[-70, 40]], [[80, -30]], [[10, 90]], [[-50, -60]], [[70, 70]]],
      interval: 0.12,
      scatter: 40,
    },
  },
  eft_sparkle: once(spray('glint', 5, 46, { size: 24, seconds: 0.35 })),
  eft_confetti: once(confetti(6, 150)),
  eft_chips_wood: once(debris('splinter', 3, 64, { size: 26 }), debris('leaf', 2, 70, { size: 20, y: 40 })),
  eft_chips_stone: once(bang(22, HONEY), debris('chip', 4, 64, { size: 20 })),
  eft_chips_leaf: once(debris('leaf', 5, 64, { size: 20 })),
  eft_chips_crystal: once(bang(22, PINK), debris('shard', 4, 64, { size: 12, tint: PINK })),
  eft_building: once(
    sunburst(230, BUTTER, { seconds: 0.8, opacity: 0.8 }),
    billow(10, 130, { size: 90, y: -70, seconds: 0.7 }),
    confetti(5, 190),
    drift('glint', 8, 130, { size: 38, delay: 0.2 }),
  ),
  eft_camp_fire: lasting(
    0.5,
    show('soft_light', { y: FEET, scale: 2.2, stretch: 0.55, tint: HONEY }, pulse(0.06)),
    [20, -20].map((angle) => show('log', { y: FEET, angle, scale: 0.75 })),
    show('burn', { y: FEET + 12, scale: 1.25 }, pulse(0.12), wobble(4)),
    stream('dot', 5, 90, 80, 16, { size: 9, tint: FIRE, seconds: 0.9, y: 10 }),
  ),
} satisfies Partial<Record<EffectName, Look>>;

/** Placed at the feet of a fighter. */
const AT_GROUND = {
  eft_summon: once(
    show('summon', { seconds: 0.6 }, pop),
    column(LILAC, { y: 0, scale: 0.7 }),
    billow(5, 36, { y: 26, size: 46 }),
    drift('sparkle', 4, 44, { y: 30, tint: LILAC }),
  ),
  eft_level_up: once(
    ring(64, HONEY, AT_FEET),
    column(BUTTER, { y: 0, scale: 0.85, seconds: 0.7, opacity: 0.55 }),
    show('stronger', { y: 90, scale: 1.3, seconds: 0.9 }, pop, rise(70)),
    drift('glint', 4, 52, { y: 30 }),
  ),
  eft_revive: once(
    ripples(72, [MINT, WHITE], AT_FEET),
    column(MINT, { y: 0, scale: 0.85, seconds: 0.7 }),
    emblem('heart', { y: 70, scale: 1.1 }, rise(50)),
    drift('sparkle', 5, 44, { y: 30 }),
  ),
  eft_teleport: once(
    [0, 1, 2].map((index) => show('wave', { tint: FROST, delay: index * 0.1, seconds: 0.45 }, pop, rise(110))),
    column(SKY, { y: 0, seconds: 0.65 }),
  ),
  eft_dust: once(billow(4, 34, { size: 32, tint: CREAM, seconds: 0.4 })),
  eft_smoke: once(billow(8, 44, { size: 66, tint: LILAC, y: 36 })),

  // Team magic: the Thunder Jar, the Wind Kite and the Soup Pot.
  eft_thunder: once(
    crater(60, { y: 0, seconds: 0.45 }),
    lightning({ scale: 1.5 }),
    bang(56, HONEY),
    spray('twinkle', 5, 80, { tint: BUTTER }),
  ),
  eft_magic_0: {
    ...withSound(
      'se_thunder',
      once(
        wash(900, WHITE, { opacity: 0.45, seconds: 0.25 }),
        ripples(520, [BUTTER, WHITE]),
        emblem('cloud-with-lightning', { y: 170, scale: 1.8, seconds: 0.9 }),
      ),
    ),
    barrage: {
      effect: 'eft_thunder',
      groups: [
        [
          [-150, 150],
          [190, -110],
          [40, 380],
        ],
        [
          [200, 190],
          [-200, -130],
          [-30, -380],
        ],
        [
          [-240, 380],
          [250, -380],
          [0, -170],
        ],
        [
          [250, 430],
          [-250, -400],
          [-270, 30],
        ],
      ],
      interval: 0.07,
      scatter: 90,
    },
  },
  eft_magic_1: withSound(
    'se_cast',
    once(
      ripples(200, [WHITE, FROST], AT_FEET),
      [-70, 110, 20, -130, 170].map((y, index) =>
        show('gust', { y, scale: 1.3, delay: index * 0.08, seconds: 0.5 }, pass(460)),
      ),
      spray('leaf', 8, 220, { seconds: 0.8 }),
      show('kite', { y: 80, scale: 1.6, seconds: 1.1 }, pop, rise(200), wobble(16)),
    ),
  ),
  eft_magic_2: withSound(
    'se_cast',
    once(
      ripples(260, [HONEY, LIME, WHITE], { ...AT_FEET, stretch: 0.7 }),
      show('pot-of-food', { y: 190, scale: 1.8, seconds: 1.1 }, pop, pour),
      debris('droplet', 10, 190, { tint: FIRE, y: 180, delay: 0.35, seconds: 0.7 }),
      drift('heal', 12, 190, { size: 30, delay: 0.3, seconds: 0.8 }),
    ),
  ),
} satisfies Partial<Record<EffectName, Look>>;

/** Buffs. Several may show at once, so each keeps to a place of its own around the fighter. */
const BUFFS = {
  bfl_fire: lasting(
    0.35,
    show('burn', { x: -22, y: FEET + 8, scale: 0.62 }, pulse(0.2)),
    stream('flame', 3, 90, 70, 26, { size: 16 }),
  ),
  bfl_poison: lasting(1, show('poison', { x: 30, y: 16, scale: 0.9 }, rise(26), glimpse)),
  bfl_blood: lasting(0.5, show('sting', { x: -24, y: 14, angle: 30, scale: 0.8 }, pulse(0.25))),
  bfl_freeze: lasting(
    1.2,
    show('freeze', { y: FEET - 4, scale: 0.9, opacity: 0.8 }),
    show('sparkle', { x: -26, y: 34 }, flash, spin(90)),
  ),
  bfl_stun: lasting(
    0.7,
    together(
      [
        show('ring', { scale: 0.75, tint: BUTTER, opacity: 0.8 }),
        together(circle(3, show('dizzy', { x: 33 })), {}, spin()),
      ],
      { y: HEAD - 18, stretch: 0.62 },
    ),
  ),
  bfl_chill: lasting(2, show('ice', { x: 36, y: FEET + 12, scale: 0.36 }, spin(60))),
  bfl_weak: lasting(0.9, show('weaker', { x: -40, y: 22, scale: 0.75 }, rise(-16), glimpse)),
  bfl_cracked: lasting(1, show('cracked', { x: 40, y: -4, scale: 0.5 }, bob(4))),
  bfl_shield: lasting(1.2, together([show('shield', { y: -44 })], { y: 6, scale: 0.9, opacity: 0.75 }, pulse(0.04))),
  bfl_mend: lasting(1.1, show('heal', { x: -32, y: -6, scale: 0.62 }, rise(36), glimpse)),
  bfl_rally: lasting(0.9, show('stronger', { x: 36, y: -16, scale: 0.62 }, rise(26), glimpse)),
  bfl_hurry: lasting(0.4, together([show('swirl', { tint: SKY }, spin())], { ...ON_GROUND, scale: 0.55 })),
} satisfies Partial<Record<EffectName, Look>>;

/**
 * The three tables are partial, so this annotation is what makes the compiler demand a look for
 * every `EffectName`; a new name fails here until one table has it. If two tables held the same
 * key, the later spread would win without an error. The merge drops which table an entry came
 * from, so its offsets must already suit its origin: the ground under a fighter is `FEET`, or -34,
 * for a look placed at the centre, but 0 for one placed at the feet. Moving an entry between
 * tables therefore means changing its `y` values as well.
 */
export const EFFECT_LOOKS: Record<EffectName, Look> = { ...AT_CENTRE, ...AT_GROUND, ...BUFFS };
