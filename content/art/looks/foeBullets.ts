// The looks of what foes do. What can hurt is sharp, has an ember in it and takes the colour of its world.
import type { EffectPicture } from '../effects/pictures.ts';
import { CORAL, CREAM, FIRE, GLOOM, LIME, WHITE } from './colours.ts';
import {
  afterimages,
  bang,
  circle,
  covering,
  crater,
  emblem,
  ON_GROUND,
  ribbon,
  ring,
  ripples,
  spill,
  wash,
  whirl,
} from './figures.ts';
import { type BulletDesign, lasting, once, show, together, withSound } from './look.ts';
import { drop, fill, gather, glimpse, type Motion, pop, pulse, spin, spread, sweep, wobble } from './motions.ts';
import { billow, debris, drift, spray, stream } from './particles.ts';

/** Seconds that a puddle lies. */
const PUDDLE_SECONDS = 4;
/** The radius of the pictures of shots. */
const SHOT_RADIUS = 18;

/**
 * The ember gets neither tint nor motion, so it stays plain and still on top while the picture
 * under it turns or swells. Scaling the pair as one keeps their proportions: a radius of 27 gives
 * 27 / 18 = 1.5.
 */
const shot = (picture: EffectPicture, radius: number, tint: number, motion: Motion) =>
  together([show(picture, { tint }, motion), show('ember')], { scale: radius / SHOT_RADIUS });

/**
 * One jaw starts 44 above its place and lands after a quarter of its time. Its copy sits in a
 * group turned by 180 degrees, so the same motion brings it up from below. The outer group repeats
 * the 0.3 seconds because the length of the look is read from the outermost figure, which would
 * otherwise count as 0.35.
 */
const jaws = (scale: number) => {
  const jaw = show('jaw', { y: 22, seconds: 0.3 }, drop(44));
  return together([jaw, together([jaw], { angle: 180 })], { scale, seconds: 0.3 });
};

/** Dust and lines of speed around a foe that runs heroes over. */
const charging = (radius: number, tint: number) => [
  stream('puff', 18, 90, 50, radius, { size: radius * 0.6, tint: CREAM, seconds: 0.3, y: -radius * 0.7 }),
  ...[-0.7, 0, 0.7].map((side) => together([ribbon(tint, 12, 0.25)], { x: side * radius * 0.5, y: side * radius })),
];

/** Marks the ground as foes' own warnings do, and fills up until the blow comes. */
const warning =
  (seconds: number): BulletDesign =>
  (radius) => ({
    body: lasting(
      seconds + 0.1,
      show('area_disc', { scale: radius / 50, seconds }, fill),
      show('area_zone', { scale: radius / 150 }),
    ),
  });

/**
 * An annotation would widen the keys to any string; `satisfies` checks each entry and gives
 * `radius` and `colour` their types, yet keeps the exact names.
 */
export const FOE_BULLETS = {
  // Blows
  bite: (radius) => ({ burst: once(jaws(radius / 78)) }),
  nip: (radius) => ({ burst: once(show('claws', { scale: radius / 50, seconds: 0.22, tilts: true }, spread)) }),
  // The two motions can run together because one moves the scale and the other the angle. The
  // claws turn from 20 to -20 degrees within 0.24 of their 0.3 seconds.
  maul: (radius) => ({
    burst: once(show('claws', { scale: radius / 75, seconds: 0.3 }, spread, sweep(40)), bang(radius * 0.4, FIRE)),
  }),
  thump: (radius, colour) => ({ burst: once(bang(radius, colour), debris('chip', 3, radius, { size: 16 })) }),
  // Both swirls turn as one group, so the coloured core stays in line with its dark edge. The
  // sweep is added to the angle of -90: the blade runs from -30 to -150 degrees, clockwise, in
  // about 0.22 seconds.
  scythe: (radius, colour) => ({
    aimed: true,
    burst: once(
      together(
        [show('swirl', { tint: GLOOM }), show('swirl_core', { tint: colour })],
        { x: -30, angle: -90, scale: covering(radius * 1.2), seconds: 0.28 },
        sweep(120),
      ),
    ),
  }),
  dash: (radius, colour) => ({ body: lasting(1, charging(radius, colour)) }),
  // The rays grow from a quarter of their size again in every period of 0.25 seconds. `glimpse`
  // takes their opacity to 0 at both ends, or the jump back to the small size would show.
  ram: (radius) => ({
    body: lasting(
      0.25,
      charging(radius, FIRE),
      show('rays', { scale: covering(radius * 1.3), tint: FIRE, opacity: 0.7 }, spread, glimpse),
    ),
  }),
  pirouette: (radius, colour) => ({
    burst: once(
      whirl(radius, colour, 3, show('sickle', { x: radius * 0.8, angle: -70, scale: 0.8 })),
      spray('petal', 8, radius * 1.2, { tint: colour }),
    ),
    ground: once(wash(radius, GLOOM)),
  }),

  // The ground shakes
  pounce: (radius, colour) => ({
    ground: once(ring(radius, colour), billow(6, radius * 0.8, { tint: CREAM, size: 46 })),
  }),
  belly_flop: (radius, colour) => ({
    burst: once(debris('chip', 6, radius)),
    ground: withSound(
      'se_quake',
      once(spill(radius, colour, { y: 0, stretch: 1, opacity: 0.6, seconds: 0.6 }), ripples(radius, [WHITE, CORAL])),
    ),
  }),
  // The spread scales the whole group, so distances from the centre grow along with the signs: at
  // a radius of 100 they move from about 19 out to 75.
  drumbeat: (radius, colour) => ({
    ground: once(
      ripples(radius, [FIRE, colour]),
      together(circle(6, show('sound', { x: radius * 0.75, tint: GLOOM, scale: 0.8 })), {}, spread),
    ),
  }),
  // Layers are stacked in the order given, so the dust has to come last to lie over the crater and
  // the ring. The sound belongs to the ground look alone; the flying rocks are a separate look
  // with their own length.
  stomp: (radius) => ({
    burst: once(debris('rock', 8, radius, { size: 38, seconds: 0.7 })),
    ground: withSound(
      'se_quake',
      once(
        wash(radius, FIRE),
        crater(radius, { y: 0, stretch: 1, seconds: 0.9 }),
        ring(radius, WHITE),
        billow(9, radius * 0.8, { tint: CREAM, size: 80 }),
      ),
    ),
  }),

  // Shots
  spit: (radius, colour) => ({
    body: lasting(0.3, ribbon(colour, radius * 1.4, 0.2), shot('thorn', radius, colour, pulse())),
  }),
  fan: (radius, colour) => ({
    body: lasting(0.2, ribbon(FIRE, radius * 2, 0.35), shot('thorn', radius * 1.1, colour, pulse(0.2))),
  }),
  // The wobble is added to the angle of 90, so the flame swings between 76 and 104 degrees. It
  // starts and ends at 90, which lets the periods join without a jump.
  wisp: (radius, colour) => ({
    body: lasting(
      0.6,
      ribbon(colour, radius * 1.6, 0.45),
      show('flame', { x: 4, angle: 90, scale: radius / 12, tint: colour }, wobble(14)),
      show('ember', { scale: radius / 13 }),
    ),
  }),
  burr_ring: (radius, colour) => ({ body: lasting(0.8, shot('caltrop', radius, colour, spin())) }),
  // Only the thorns are in the group that turns and scales; at a radius of 36 they circle at 22
  // from the centre. The ember stays outside it and keeps its size at any radius.
  spiral: (radius, colour) => ({
    body: lasting(
      0.4,
      together(circle(3, show('thorn', { x: 11, scale: 0.72, tint: colour })), { scale: radius / SHOT_RADIUS }, spin()),
      show('ember'),
    ),
  }),
  knife: (radius, colour) => ({
    body: lasting(0.4, ribbon(colour, radius, 0.2), show('sickle', { scale: radius / 32 }, spin())),
  }),
  // The afterimages need the same scale as the pair of sickles, or the trail would not match what
  // flies. A change to the 45 belongs in both places.
  boomerang: (radius) => ({
    body: lasting(
      0.35,
      afterimages('sickle', radius / 45, CORAL),
      together(circle(2, show('sickle', { y: 8 })), { scale: radius / 45 }, spin()),
    ),
  }),
  boulder: (radius) => ({
    body: lasting(
      0.6,
      stream('puff', 12, 180, 380, radius * 0.6, { size: radius, tint: CREAM, seconds: 0.3 }),
      show('rock', { scale: radius / 50 }, spin()),
    ),
  }),

  // Thrown
  glob: (radius, colour) => ({
    body: lasting(0.5, ribbon(colour, 16, 0.25), shot('caltrop', 15, colour, spin())),
    burst: once(debris('droplet', 5, radius * 1.3, { tint: colour, size: 18 })),
    ground: once(spill(radius * 1.2, colour, { seconds: 0.5 })),
  }),
  // The flying rock has one size for every radius; only what follows the landing grows with it.
  // The burst draws above the fighters and the crater below them.
  rockfall: (radius) => ({
    body: lasting(1, afterimages('rock'), show('rock', {}, spin())),
    burst: once(bang(radius * 0.6, FIRE), debris('rock', 6, radius * 1.2, { size: 36 })),
    ground: withSound('se_quake', once(crater(radius, { y: 0, stretch: 1 }), billow(6, radius * 0.8, { tint: CREAM }))),
  }),
  // The period is a little longer than the puddle lies, so `pop` does not start over before it is
  // gone. It reaches full size after 0.18 seconds, 30% of the group's 0.6. The coloured splat is a
  // tenth smaller than the dark one below it, which leaves a dark rim.
  puddle: (radius, colour) => ({
    body: lasting(
      PUDDLE_SECONDS + 0.1,
      together(
        [
          show('splat', { scale: covering(radius), tint: GLOOM, opacity: 0.6 }),
          show('splat', { scale: covering(radius * 0.9), tint: colour, opacity: 0.8 }),
          show('shock', { scale: covering(radius), tint: CORAL }),
        ],
        { seconds: 0.6 },
        pop,
      ),
      stream('bubble', 5, 90, 30, radius * 0.8, { size: 24, seconds: 0.7 }),
    ),
  }),
  seethe: (radius, colour) => ({
    burst: once(drift('droplet', 6, radius * 0.9, { tint: colour, seconds: 0.35 })),
    ground: once(ring(radius, WHITE)),
  }),
  mark: warning(1),
  ambush_mark: warning(1.2),
  spore: (_radius, colour) => ({ body: lasting(1, ribbon(colour, 10, 0.12), show('dot', { tint: colour })) }),
  // The puffs are given only 0.7 of the radius, so that the ring, drawn at the full radius, marks
  // where it hurts.
  spore_burst: (radius, colour) => ({
    burst: once(billow(6, radius * 0.7, { tint: colour }), spray('caltrop', 5, radius, { tint: colour, size: 26 })),
    ground: once(ring(radius, FIRE)),
  }),

  // Help for their own kind
  mend: () => ({
    burst: once(drift('heal', 4, 36, { size: 26 })),
    ground: once(ripples(64, [LIME, WHITE], ON_GROUND)),
  }),
  // The ring closes in from 1.7 to 0.51, which is 0.3 of its scale. The radius is not used, so the
  // sign looks the same at any size.
  bark: (_radius, colour) => ({
    burst: once(show('ring', { scale: 1.7, tint: colour }, gather), emblem('log', { scale: 0.6 })),
  }),
  // The ember swells from 1.5 to 1.95 halfway through each period and is back at 1.5 when the next
  // begins.
  feast: (_radius, colour) => ({
    body: lasting(0.3, ribbon(colour, 18, 0.3), show('ember', { scale: 1.5 }, pulse(0.3))),
  }),
  fed: () => ({ burst: once(show('rays', { scale: 1.1, tint: FIRE }, gather), drift('heal', 3, 60, { size: 34 })) }),
} satisfies Record<string, BulletDesign>;
