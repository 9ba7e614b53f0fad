// The looks of the heroes' attacks and skills. Each skill has its own, under its own name.
import {
  BUTTER,
  CORAL,
  CREAM,
  CRUST,
  FIRE,
  FROST,
  HONEY,
  LEAF,
  LILAC,
  LIME,
  MINT,
  PINK,
  SAND,
  SKY,
  TEAL,
  VIOLET,
  WHITE,
} from './colours.ts';
import {
  afterimages,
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
  ribbon,
  ring,
  ripples,
  spill,
  sunburst,
  wash,
  whirl,
} from './figures.ts';
import { type BulletDesign, type Layers, lasting, once, show, together, withSound } from './look.ts';
import {
  bob,
  drop,
  flash,
  gather,
  pass,
  pop,
  pour,
  pulse,
  rise,
  spin,
  spread,
  sprout,
  squash,
  sweep,
  thrust,
  wobble,
} from './motions.ts';
import { billow, debris, drift, rain, spray, stream } from './particles.ts';

/** A thing that flies. */
export const flying =
  (period: number, ...layers: Layers): BulletDesign =>
  () => ({ body: lasting(period, ...layers) });

/** Help for a friend: a ring at the feet, and something above. */
export const gift =
  (tint: number, ...layers: Layers): BulletDesign =>
  () => ({
    ground: once(ring(58, tint, { ...ON_GROUND, seconds: 0.5 })),
    burst: once(...layers),
  });

/**
 * No design for heroes takes the second argument, the colour of a foe's world: their colours are
 * fixed here. Designs that also leave out the radius look the same at every size.
 */
const PLAIN = {
  // The sweep moves the angle and the thrust moves x, so both hold. The slash starts at x -46,
  // reaches -22 after about 0.08 seconds, and meanwhile turns from 35 to -35 degrees. `aimed` then
  // turns the whole burst towards the attack.
  slash: (radius) => ({
    aimed: true,
    burst: once(show('slash', { x: -22, scale: radius / 66, seconds: 0.24 }, sweep(70), thrust(24))),
  }),
  // The second slash trails behind the first and is smaller, as its scale divides by 110 instead
  // of 70. It starts 0.04 seconds late and lasts 0.26, so both end together at 0.3.
  cleave: (radius) => ({
    aimed: true,
    burst: once(
      show('slash', { x: -30, scale: radius / 70, seconds: 0.3 }, sweep(110), thrust(30)),
      show('slash', { x: -58, scale: radius / 110, seconds: 0.26, delay: 0.04 }, sweep(110)),
    ),
  }),
  pebble: flying(0.4, ribbon(WHITE, 14, 0.1), show('pebble', { scale: 0.75 }, spin())),
  arrow: flying(1, ribbon(WHITE, 9, 0.14), show('arrow')),
  drop: flying(0.3, ribbon(LILAC, 20, 0.22), show('drop', { scale: 0.8 }, pulse(0.15))),
  // The bang keeps its size of 40 while the spray, wash and ring follow the radius. Wash and ring
  // share one stretch, so that their outlines agree on the ground.
  blast: (radius) => ({
    burst: once(bang(40, VIOLET), spray('droplet', 6, radius, { tint: VIOLET })),
    ground: once(wash(radius, VIOLET, { stretch: 0.7 }), ring(radius, LILAC, { stretch: 0.7 })),
  }),
} satisfies Record<string, BulletDesign>;

/**
 * Entries made with `flying` or `gift` build their layers once, when this module loads, and hand
 * out the same layer objects on each call. Looks must therefore be treated as read-only: a change
 * to one layer would show in each later use.
 */
const MELEE = {
  dough_roll: flying(
    0.45,
    stream('puff', 16, 180, 380, 14, { size: 34, tint: CREAM, seconds: 0.3, y: -8 }),
    show('dough', {}, spin()),
  ),
  group_hug: gift(
    PINK,
    ring(60, PINK, { seconds: 0.3 }),
    emblem('heart', { scale: 1.1 }),
    drift('heart', 3, 44, { size: 22 }),
  ),
  // The spoon's distance from the centre follows the radius, 78 at a radius of 100, but its y of
  // 18 stays fixed.
  ladle_spin: (radius) => ({
    burst: once(
      whirl(radius, HONEY, 1, show('spoon', { x: radius * 0.78, y: 18, angle: -45 })),
      spray('droplet', 7, radius * 1.2, { tint: FIRE }),
    ),
  }),
  warm_soup: gift(HONEY, emblem('steaming-bowl'), drift('droplet', 3, 30, { tint: FIRE, size: 16 })),
  // Only the mitt has the thrust; the trail beside it stays put in the group. The mitt starts 70
  // behind its place, at -84 counting the group's own x of -14, and arrives after 35% of its time.
  burr_jab: () => ({
    aimed: true,
    burst: once(
      together([show('trail', { scale: 0.8, stretch: 2.4 }), show('mitt', {}, thrust(70))], {
        x: -14,
        seconds: 0.22,
        tilts: true,
      }),
      debris('leaf', 2, 60, { size: 16 }),
    ),
  }),
  bramble_coat: flying(0.7, ribbon(CRUST, 22, 0.3), show('burr', {}, spin(-360))),
  // The flying log vanishes the moment the bullet is used up, so the burst draws it again and
  // carries on from there. The squash makes it 1.25 times as wide and 0.7 times as high after
  // about 0.07 seconds, and it has its shape back after 0.2.
  log_drop: (radius) => ({
    body: lasting(0.6, show('log', {}, spin(360))),
    burst: once(show('log', { y: -10, seconds: 0.45 }, squash), debris('splinter', 6, radius * 1.2, { size: 28 })),
    ground: withSound(
      'se_quake',
      once(ring(radius * 1.2, WHITE, { y: -16, stretch: 0.6 }), billow(6, radius, { tint: SAND, y: -16 })),
    ),
  }),
  moss_nap: gift(MINT, emblem('asleep', { x: 22, scale: 1 }), rain('leaf', 4, 40, 70, { size: 18, seconds: 0.6 })),
  loose_bolt: flying(0.35, afterimages('nut-and-bolt'), show('nut-and-bolt', {}, spin())),
  // Each wave is smaller, later and climbs higher than the one before: scales 0.9, 0.75 and 0.6,
  // delays 0, 0.05 and 0.1, heights 40, 76 and 112. The negative sweep turns the shoe
  // counter-clockwise, from -60 to 60 degrees, while it rises.
  spring_kick: (radius) => ({
    burst: once(
      bang(radius * 0.8, SKY),
      [0, 1, 2].map((index) =>
        show('wave', { y: FEET, scale: 0.9 - index * 0.15, delay: index * 0.05 }, rise(40 + index * 36)),
      ),
      show('running-shoe', { y: -10, seconds: 0.4 }, sweep(-120), rise(70)),
    ),
  }),
  // The cog jumps out to full size within 0.18 seconds, and makes two whole turns over its 0.6.
  overwind: (radius) => ({
    burst: once(
      whirl(radius, SKY, 3),
      spray('cog', 6, radius * 1.1, { size: 34 }),
      show('cog', { y: HEAD + 20, seconds: 0.6 }, pop, spin(720)),
    ),
  }),
  cork_volley: flying(0.3, ribbon(CREAM, 16, 0.12), show('cork', {}, wobble(25))),
  broadside: (radius) => ({
    body: lasting(0.3, stream('puff', 30, 180, 520, 6, { size: 34, seconds: 0.22 }), show('cork', { scale: 1.7 })),
    burst: once(billow(5, radius, { size: 50 }), bang(radius * 1.4, CORAL), debris('cork', 3, 70, { size: 18 })),
  }),
  toast_charge: flying(
    0.3,
    ribbon(BUTTER, 64, 0.22),
    stream('dot', 14, 180, 420, 36, { size: 10, tint: CRUST, seconds: 0.3 }),
    show('slash', { x: 6, scale: 0.85 }),
    show('toast', { scale: 1.1 }, wobble()),
  ),
  crust_oath: gift(HONEY, sunburst(48, BUTTER, { y: HEAD }), emblem('toast', { scale: 0.7 }, drop(50))),
  weed_whirl: (radius) => ({ burst: once(whirl(radius, VIOLET, 2), spray('leaf', 5, radius * 1.1, { size: 20 })) }),
  // The crown falls from 200 to 30 and lands after 0.175 seconds, a quarter of its time. The
  // glints, crater and sunburst wait 0.12 seconds so that they come with the landing and not at
  // its start; a new length for the crown calls for new delays.
  coronation: (radius) => ({
    burst: once(
      show('crown', { y: 30, scale: 1.7, seconds: 0.7 }, drop(170)),
      spray('glint', 10, radius, { size: 32, delay: 0.12 }),
    ),
    ground: withSound(
      'se_quake',
      once(
        crater(radius * 0.8, { delay: 0.12 }),
        sunburst(radius, BUTTER, { stretch: 0.7, delay: 0.12 }),
        ripples(radius, [HONEY, WHITE], { stretch: 0.7 }),
      ),
    ),
  }),
  royal_cheer: gift(HONEY, emblem('crown', { scale: 0.5 }), drift('glint', 3, 40)),
} satisfies Record<string, BulletDesign>;

/**
 * In what flies, ribbons, streams and afterimages come before the picture. Later layers lie on
 * top, so the other order would draw the trail over the thing that leaves it.
 */
const RANGED = {
  express_mail: flying(0.3, ribbon(CORAL, 22, 0.24), show('letter', {}, wobble(14))),
  // The parcel is drawn a little larger on landing than in flight, 1.5 against 1.3. The squash
  // takes its width to about 1.88 and its height to 1.05 before it springs back.
  heavy_parcel: (radius) => ({
    body: lasting(0.7, afterimages('parcel', 1.3), show('parcel', { scale: 1.3 }, spin(180))),
    burst: once(
      show('parcel', { scale: 1.5, seconds: 0.3 }, squash),
      debris('letter', 7, radius * 1.2, { size: 34, seconds: 0.7 }),
    ),
    ground: withSound('se_quake', once(ripples(radius * 1.1, [WHITE, CORAL], { y: -16, stretch: 0.6 }))),
  }),
  fire_arrow: flying(
    0.15,
    ribbon(FIRE, 22, 0.2),
    stream('dot', 26, 180, 420, 10, { size: 10, tint: BUTTER, seconds: 0.25 }),
    show('arrow'),
    show('flame', { x: 30, angle: 90 }, pulse(0.25)),
  ),
  // The delays set the order: wax falls at once, the spill appears after 0.15 seconds and the
  // flames after 0.2. The spill is gone at 0.55, the sum of its delay and its length.
  wax_rain: (radius) => ({
    burst: once(
      rain('wax', 4, radius, 170, { size: 22, seconds: 0.3 }),
      drift('flame', 1, radius * 0.8, { size: 22, delay: 0.2, seconds: 0.35 }),
    ),
    ground: once(spill(radius * 0.85, CREAM, { delay: 0.15, seconds: 0.4, opacity: 0.6 })),
  }),
  ding: flying(
    0.25,
    ribbon(BUTTER, 16, 0.2),
    show('ring', { scale: 0.65, tint: BUTTER }, spread),
    show('bell', { scale: 0.6 }, wobble(25)),
  ),
  // The signs fly outwards because the spread scales their group, distances included: at a radius
  // of 100 from about 21 to 85, in 0.4 of the 0.5 seconds.
  dong: (radius) => ({
    burst: once(
      emblem('bell', { y: HEAD + 50, scale: 1.3 }, wobble(28)),
      together(circle(6, show('sound', { x: radius * 0.85, scale: 1.3 })), { seconds: 0.5 }, spread),
    ),
    ground: once(wash(radius, HONEY), ripples(radius, [WHITE, HONEY, BUTTER])),
  }),
  triple_reed: flying(1, ribbon(MINT, 12, 0.14), show('reed', { scale: 1.2 })),
  marsh_dart: flying(
    1,
    ribbon(VIOLET, 20, 0.22),
    stream('bubble', 24, 180, 620, 16, { size: 20, tint: LILAC, seconds: 0.3 }),
    show('reed', { scale: 1.5 }),
  ),
  skipping_stone: () => ({
    body: lasting(0.25, ribbon(FROST, 14, 0.2), show('stone', {}, wobble(14))),
    burst: once(ripples(64, [WHITE, SKY], { stretch: 0.45 }), debris('droplet', 4, 54, { tint: SKY, size: 18 })),
  }),
  // The wave crosses from 35 left of the centre to 35 right of it. Without `aimed` the burst is
  // not turned, so it runs left to right whichever way the attack goes.
  tide_count: () => ({
    burst: once(
      show('water-wave', { scale: 1.3, seconds: 0.5 }, pop, pass(70)),
      debris('droplet', 5, 70, { tint: SKY, delay: 0.1 }),
    ),
    ground: once(spill(60, SKY, { ...ON_GROUND, seconds: 0.6 })),
  }),
  long_look: flying(
    0.2,
    ribbon(FROST, 16, 0.4),
    show('ring', { x: -10, scale: 0.22, stretch: 2.6 }, spread, pass(-90)),
    show('arrow', { scale: 1.45 }),
  ),
  // The middle shard comes last in the list so that it stands in front. Its side is 0, which
  // counts as false and picks the larger scale of 0.95. The outer two lean away from it, the left
  // one by 24 degrees and the right one by -24.
  still_water: () => ({
    burst: once(
      [-1, 1, 0].map((side) =>
        show('shard', { x: side * 30, y: FEET - 6, angle: side * -24, scale: side ? 0.7 : 0.95, seconds: 0.5 }, sprout),
      ),
      spray('sparkle', 4, 60, { tint: FROST }),
    ),
    ground: once(ripples(74, [WHITE, FROST], ON_GROUND)),
  }),
  pop_pop_pop: flying(0.3, ribbon(BUTTER, 14, 0.1), show('kernel', { scale: 1.3 }, spin(), pulse(0.3))),
  // The honey has to follow the butter to lie on it; at 0.6 of the radius it leaves a rim of
  // butter around itself.
  butter_bomb: (radius) => ({
    body: lasting(0.5, ribbon(BUTTER, 24, 0.25), show('butter', { scale: 1.3 }, spin())),
    burst: once(bang(50, HONEY), debris('kernel', 8, radius * 1.2, { size: 28, seconds: 0.7 })),
    ground: once(spill(radius, BUTTER, { opacity: 1 }), spill(radius * 0.6, HONEY)),
  }),
  sparkler: flying(
    0.25,
    ribbon(HONEY, 12, 0.25),
    show('rays', { scale: 0.42, tint: BUTTER }, spin(), pulse(0.3)),
    together(lit('star', FIRE), { scale: 0.5 }, spin(-180)),
  ),
  three_one: (radius) => ({
    body: lasting(1, ribbon(CORAL, 12, 0.25), show('rocket', { scale: 1.15 })),
    burst: once(
      bang(46, CORAL),
      spray('trail', 9, radius * 1.2, { size: 44, tint: HONEY }),
      spray('sparkle', 6, radius, { tint: PINK, delay: 0.08 }),
    ),
  }),
  seeker_bees: flying(
    0.2,
    ribbon(TEAL, 8, 0.3),
    show('cog', { y: 20, scale: 0.6 }, spin()),
    show('bee', { tint: MINT }, bob(3)),
  ),
} satisfies Record<string, BulletDesign>;

/**
 * A `gift` takes no account of the radius: its ring at the feet has a fixed size of 58, so these
 * skills look alike however far they reach.
 */
const MAGES = {
  // The pot pops up by scale and pours by angle, so the two can overlap. It begins to tip after
  // about 0.07 seconds and is at 35 degrees after 0.23, half of its time.
  kettle_cloud: (radius) => ({
    burst: once(
      billow(7, radius * 0.8, { size: 64 }),
      show('teapot', { x: 30, y: HEAD + 24, seconds: 0.45 }, pop, pour),
    ),
    ground: once(ring(radius, FROST, { stretch: 0.6, y: -16 })),
  }),
  warm_front: gift(
    BUTTER,
    show('gust', { tint: BUTTER, seconds: 0.5 }, pass(80)),
    show('sun', { x: 16, y: HEAD + 12, scale: 0.6, seconds: 0.7 }, pop),
    show('cloud', { y: HEAD, scale: 0.7, seconds: 0.7 }, pop, pass(-30)),
  ),
  tea_round: gift(
    MINT,
    emblem('hot-beverage', { x: 22 }, pour),
    rain('dot', 4, 8, HEAD - 8, { size: 11, tint: CRUST, delay: 0.25 }),
  ),
  up_you_get: gift(
    FIRE,
    column(BUTTER, { seconds: 0.8 }),
    emblem('heart-on-fire', { y: 0, scale: 1, seconds: 0.9 }, rise(90)),
    drift('flame', 5, 50),
  ),
  hush_a_bye: () => ({
    burst: once(
      show('shock', { scale: 0.7, tint: LILAC }, gather),
      emblem('crescent-moon', {}, wobble(20)),
      drift('note', 3, 46, { size: 26 }),
    ),
  }),
  big_blanket: gift(
    SKY,
    show('blanket', { y: 26, scale: 0.9, seconds: 0.65 }, drop(70)),
    drift('sparkle', 3, 46, { tint: FROST, delay: 0.2 }),
  ),
  // The roots come up left, right, then middle, 0.05 seconds apart, and the middle one lies in
  // front as the last. At a radius of 100 they stand at x -75, 75 and 0, the middle one lower, at
  // -62 instead of -24.
  root_tickle: (radius) => ({
    burst: once(
      [-0.75, 0.75, 0].map((side, index) =>
        show(
          'root',
          { x: side * radius, y: side ? -24 : -62, scale: 0.7, seconds: 0.55, delay: index * 0.05 },
          sprout,
          wobble(14),
        ),
      ),
      debris('leaf', 5, radius, { size: 20 }),
    ),
    ground: once(spill(radius, CRUST)),
  }),
  green_gulp: gift(
    LIME,
    emblem('leafy-green', { y: HEAD + 10, seconds: 0.55 }, rise(-50)),
    spray('droplet', 5, 56, { tint: LEAF, size: 16, delay: 0.35 }),
  ),
  bee_line: flying(0.2, ribbon(BUTTER, 10, 0.35), show('bee', { scale: 1.2 }, bob(5))),
  polite_swarm: flying(
    0.16,
    stream('dot', 14, 180, 400, 2, { size: 9, tint: HONEY, seconds: 0.3 }),
    show('bee', { scale: 0.9 }, wobble(14), bob(6)),
  ),
  // Wash and ripples need the same stretch, or the rings would not fit the shape of the water
  // below them.
  ripple: (radius) => ({
    burst: once(spray('droplet', 9, radius, { tint: FROST })),
    ground: once(
      wash(radius, SKY, { stretch: 0.75, opacity: 0.45, seconds: 0.55 }),
      ripples(radius, [WHITE, FROST, WHITE, FROST], { stretch: 0.75 }),
    ),
  }),
  // Only a ribbon flies; the lightning itself belongs to the burst.
  zap: () => ({
    body: lasting(1, ribbon(BUTTER, 10, 0.14)),
    burst: once(lightning({ scale: 0.7 }), spray('twinkle', 4, 50, { tint: BUTTER, seconds: 0.3 })),
  }),
  // The bolt is turned round inside a group of its own, so the random tilt moves the bolt but not
  // the cloud. The cloud comes later in the list to cover the bolt's end, and stays 0.08 seconds
  // longer.
  carpet_storm: (radius) => ({
    burst: once(
      together([lightning({ scale: 0.5, angle: 180 })], { y: 112, tilts: true, seconds: 0.22 }),
      show('cloud', { y: 128, scale: 1.5, tint: LILAC, seconds: 0.3 }, pulse()),
    ),
    ground: once(sunburst(radius, WHITE, { stretch: 0.6, y: -16, seconds: 0.25 })),
  }),
  split_light: flying(
    0.3,
    ribbon(WHITE, 24, 0.22, 'spectrum'),
    together(lit('twinkle', FROST), { scale: 0.55 }, spin(90)),
  ),
  full_spectrum: () => ({
    body: lasting(0.3, ribbon(WHITE, 44, 0.3, 'spectrum'), show('star', { scale: 0.7 }, spin(90))),
    burst: once(show('rainbow', { y: 8, seconds: 0.55 }, pop), spray('sparkle', 5, 64)),
  }),
  resonance: flying(
    0.2,
    ribbon(LILAC, 8, 0.2),
    show('sound', { x: 8, tint: VIOLET, scale: 0.85 }),
    show('sound', { scale: 0.85 }, pulse(0.2)),
  ),
  // Flattened rings at different angles turn together by 60 degrees. Their time is that of the
  // group, 0.4 seconds, since `once` does not look inside a group for lengths. The light in the
  // middle ends at about 0.28, a quarter of its scale of 1.1.
  grand_theory: (radius) => ({
    burst: once(
      together(circle(3, ring(radius * 0.9, WHITE, { stretch: 0.4 })), { seconds: 0.4 }, spin(60)),
      together(lit('twinkle', VIOLET), { scale: 1.1, seconds: 0.3 }, flash),
      show('graduation-cap', { y: HEAD + 40, seconds: 0.35 }, bob(14)),
    ),
    ground: once(wash(radius, VIOLET)),
  }),
  // The sun climbs from 20 to 70 and outlasts the column of light by 0.15 seconds.
  daybreak: () => ({
    burst: once(
      column(BUTTER, { scale: 0.8, seconds: 0.4 }),
      sunburst(64, HONEY, { y: HEAD }),
      emblem('sun', { y: 20, seconds: 0.55 }, rise(50)),
    ),
  }),
  new_morning: gift(
    PINK,
    column(PINK, { scale: 0.7, opacity: 0.7 }),
    show('rainbow', { y: HEAD - 20, scale: 0.6, seconds: 0.7 }, pop, rise(16)),
    drift('glint', 4, 42),
  ),
} satisfies Record<string, BulletDesign>;

/**
 * Names must be unique across the four groups: where two share a key, the later spread replaces
 * the earlier one without an error.
 */
export const HERO_BULLETS = { ...PLAIN, ...MELEE, ...RANGED, ...MAGES };
