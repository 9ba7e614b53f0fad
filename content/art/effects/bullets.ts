/*
 * Draws each projectile as SVG text once, when the module loads, and keeps the results in one
 * table. An entry joins its pieces from bottom to top: bodies shaded by `matte` or `jelly`, flat
 * shapes and ink lines, and in places a drawing borrowed from the heroes' weapons. The effect
 * pictures spread this table into their own and wrap each entry with `part`, so the origin of a
 * drawing is the point it is placed and turned by. The keys become picture names, and `satisfies`
 * keeps them literal so that the type `EffectPicture` can list them.
 */
import { crack, flame, jelly, matte, teeth } from '../draw/materials.ts';
import { at, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { burrMitt } from '../heroes/weapons/melee.ts';
import { bee, kernel } from '../heroes/weapons/ranged.ts';
import { EMBER, HUSK, INK, JELLY, MATTER } from '../palette.ts';
import { ICE, PALE, star } from './shapes.ts';

/**
 * Each of these holds three tones in the order `matte` unpacks them: base, shade, light. Pass the
 * whole triple for a shaded body and a single index for a flat colour: the parcel is `wood`, while
 * the arrow's shaft is a line in `wood[2]`, the light tone. `jelly` reads the third tone as a glow
 * at the lower right instead, which is why `wax` builds its own triple from two cloth tones and
 * white.
 */
const { cloth, wood, darkWood, steel, stone, red, gold, leaves, iron, blue } = MATTER;

/**
 * Named because the toast draws it twice: as the crust, and again scaled to 0.74 and moved down by
 * 1 as the crumb. The scale works from the origin, so the crust isn't equally thick all round. At
 * the top the crumb ends at -34 * 0.74 + 1 = -24.16, which leaves about 9.8 units; at the bottom
 * it ends at 28 * 0.74 + 1 = 21.72, which leaves about 6.3. Moving the outline away from the
 * origin would push the crumb off centre.
 */
const TOAST = 'M-24,28V-6C-40,-16 -30,-34 0,-34C30,-34 40,-16 24,-6V28Z';
/**
 * Belongs to `arrow`, in whose coordinates it is drawn. It has to come after the two lines of the
 * shaft, since it covers them from x = -28 to -20; the shaft starts at -34, so its back end stays
 * visible in the notch between the vanes. Changing the length of the shaft means moving these
 * points too.
 */
const feathers = shape('M-40,-7L-28,0L-40,7L-26,5L-20,0L-26,-5Z', red[0], { ink: 3 });

/** Things that fly, at their size in the game and heading right. */
export const BULLETS = {
  // Magic and weather
  shard: matte('M-13,4L-15,-38L0,-70L15,-34L13,4Z', ICE, {
    depth: 0.5,
    ink: 4.5,
    inside: line('M0,-62L-3,0', 3, '#fff'),
  }),
  needle:
    shape('M0,-9L30,0L0,9Z', red[0], { ink: 4 }) +
    shape('M0,-9L-30,0L0,9Z', cloth[0], { ink: 4 }) +
    oval(0, 0, 4, 4, gold[0], { ink: 3 }),
  droplet: matte('M-16,0C-6,-10 2,-11 7,-7C12,-3 12,3 7,7C2,11 -6,10 -16,0Z', PALE, { depth: 0.3, ink: 2.6 }),
  petal: matte('M0,11C-14,4 -11,-11 -4,-11L0,-7L4,-11C11,-11 14,4 0,11Z', PALE, { depth: 0.3, ink: 2.4 }),
  drop:
    jelly('M30,0C20,16 -4,20 -16,10C-26,2 -26,-4 -16,-11C-4,-20 20,-16 30,0Z', JELLY.violet, { depth: 0.5, ink: 4.5 }) +
    oval(-6, -6, 5, 3, '#fff', { opacity: 0.9 }),
  flame: flame(0, 10, 1),
  ice: [0, 60, 120]
    .map((angle) =>
      at(0, 0, matte('M-7,0L-9,-34L0,-50L9,-34L7,0L9,34L0,50L-9,34Z', ICE, { depth: 0.5, ink: 4 }), angle),
    )
    .join(''),
  note:
    line('M-6,16V-26L22,-32V8', 14) +
    oval(-14, 16, 12, 9, INK) +
    oval(14, 9, 12, 9, INK) +
    line('M-6,16V-26L22,-32V8', 6, JELLY.violet[2]) +
    oval(-14, 16, 7, 5, JELLY.violet[2]) +
    oval(14, 9, 7, 5, JELLY.violet[2]),
  // Things from home
  pebble: matte(polygon(-17, -4, -8, -15, 10, -13, 18, 0, 9, 13, -10, 12), stone, { depth: 0.5, ink: 4.5 }),
  stone: matte(ovalPath(0, 0, 24, 12), ['#9FB7C9', '#6C879E', '#D6E5EE'], { depth: 0.4, ink: 4.5 }),
  arrow:
    line('M-34,0H24', 7) +
    line('M-32,0H24', 2.8, wood[2]) +
    feathers +
    shape('M20,-8L40,0L20,8Z', steel[2], { ink: 3.6 }),
  reed:
    line('M-20,0H16', 7) +
    line('M-18,0H16', 2.8, leaves[2]) +
    shape('M12,-6L28,0L12,6Z', JELLY.violet[0], { ink: 3.4 }) +
    shape('M-26,-6L-14,0L-26,6Z', cloth[0], { ink: 3 }),
  dough: matte(ovalPath(0, 0, 33, 31), ['#FFE3B0', '#D9AE74', '#FFF6DE'], {
    depth: 0.6,
    inside: line('M2,2C-6,6 -10,-6 0,-9C14,-12 18,8 4,15C-12,21 -26,4 -18,-12', 4, '#D9AE74'),
  }),
  cork: matte(roundedBox(-14, -11, 28, 22, 5), ['#D9A873', '#A87650', '#F0CDA2'], {
    depth: 0.4,
    ink: 4,
    inside: oval(-4, -3, 2, 1.8, '#A87650') + oval(5, 4, 2, 1.8, '#A87650'),
  }),
  letter:
    matte(roundedBox(-20, -14, 40, 28, 4), cloth, { depth: 0.5, ink: 4 }) +
    line('M-18,-11L0,3L18,-11', 3, '#B98A5E') +
    oval(0, 3, 4.5, 4.5, red[0]),
  parcel:
    matte(roundedBox(-22, -20, 44, 40, 5), wood, { depth: 0.7, ink: 4.5 }) + line('M0,-20V20M-22,-2H22', 6, red[0]),
  wax: jelly('M0,-26C12,-10 14,0 9,9C5,15 -5,15 -9,9C-14,0 -12,-10 0,-26Z', [cloth[0], cloth[1], '#fff'], {
    depth: 0.4,
    ink: 4,
  }),
  kernel: kernel(0, 0),
  butter: matte(polygon(-20, -6, -2, -14, 22, -6, 22, 8, 2, 15, -20, 6), gold, {
    depth: 0.5,
    ink: 4.5,
    inside: line('M-20,-6L2,2L22,-6M2,2V15', 3, gold[1]),
  }),
  rocket:
    matte(roundedBox(-20, -9, 34, 18, 5), red, { depth: 0.4, ink: 4, inside: shape('M-8,-12H0V12H-8Z', '#FFE9A8') }) +
    shape('M12,-9L26,0L12,9Z', blue[0], { ink: 4 }) +
    at(-20, 0, flame(0, 4, 0.55), -90),
  cog:
    matte(
      'M-5,-22H5L7,-15L15,-18L20,-9L14,-4V4L20,9L15,18L7,15L5,22H-5L-7,15L-15,18L-20,9L-14,4V-4L-20,-9L-15,-18L-7,-15Z',
      gold,
      { depth: 0.5, ink: 4.5 },
    ) + oval(0, 0, 6, 6, iron[0], { ink: 4 }),
  toast: matte(TOAST, ['#D98E4A', '#A5633A', '#F0B273'], {
    depth: 0.5,
    ink: 4.5,
    inside:
      at(0, 1, shape(TOAST, '#FFDFA3'), 0, 0.74) +
      at(0, 0, shape(roundedBox(-9, -8, 18, 16, 3), gold[0], { ink: 3 }), 15),
  }),
  match: line('M-34,0H14', 11) + line('M-34,0H14', 4.5, wood[2]) + oval(18, 0, 10, 8, red[0], { ink: 4 }),
  blanket: matte(
    'M-50,22C-54,-8 -34,-28 0,-28C34,-28 54,-8 50,22C40,28 34,16 25,22C16,28 8,16 0,22C-8,28 -16,16 -25,22C-34,28 -40,16 -50,22Z',
    blue,
    {
      depth: 0.7,
      ink: 4.5,
      inside: line('M-24,-30V26M0,-30V26M24,-30V26M-54,-2H54', 5, cloth[0], 0.8),
    },
  ),
  log:
    matte(roundedBox(-46, -20, 92, 40, 18), darkWood, {
      depth: 1,
      inside: line('M-30,-8H18M-20,6H28', 4, darkWood[1]),
    }) + matte(ovalPath(34, 0, 13, 20), wood, { depth: 0.6, inside: line(ovalPath(34, 0, 6, 10), 3, wood[1]) }),
  // From the wild
  bee: bee(0, 0, 1.4),
  mitt: at(-34, 0, burrMitt(), 90),
  burr: matte(star(9, 25, 17), HUSK.burr, {
    depth: 0.5,
    ink: 4.5,
    inside: line('M-7,-5L-3,-1M5,-7L3,-1M0,5V9', 3, HUSK.burr[1]),
  }),
  root: matte(
    'M-30,4C-26,-30 -34,-46 -16,-62C-10,-46 -14,-24 -8,0L4,0C2,-36 10,-56 24,-66C26,-44 20,-22 24,2C10,8 -14,8 -30,4Z',
    HUSK.bark,
    { depth: 0.8 },
  ),
  // Of foes. The white ones take the colour of their world.
  jaw:
    teeth(-42, 42, 0, 4, 26, HUSK.bone[0]) +
    matte('M-48,4C-44,-24 44,-24 48,4C24,-4 -24,-4 -48,4Z', HUSK.dusk, { depth: 0.5, ink: 4.5 }),
  thorn: matte(polygon(24, 0, 8, -15, -6, -14, -26, -17, -18, -6, -30, 0, -18, 6, -26, 17, -6, 14, 8, 15), PALE, {
    depth: 0.4,
    ink: 4.5,
  }),
  caltrop: matte(star(7, 24, 14), PALE, { depth: 0.4, ink: 4.5 }),
  ember: oval(0, 0, 9, 9, EMBER.hollow) + oval(0, 0, 6.4, 6.4, EMBER.glow) + oval(0, 0, 3, 3, EMBER.core),
  rock: at(
    0,
    0,
    matte(polygon(-34, -8, -18, -32, 12, -34, 34, -14, 32, 16, 10, 34, -20, 28), stone, {
      depth: 0.9,
      ink: 3.6,
      inside: line('M-18,-32L-6,-10L-34,-8M-6,-10L10,34', 2.6, stone[1]) + crack('M34,-6L16,0L20,10L6,14', 5),
    }),
    0,
    1.4,
  ),
  sickle: matte('M-46,18C-40,-26 6,-50 50,-22L30,-20L34,-10L14,-14L14,-2L-4,-8L-10,4L-24,0Z', steel, {
    depth: 0.6,
    ink: 4.5,
    inside: crack('M-30,-8C-18,-26 2,-32 22,-28', 5),
  }),
} satisfies Record<string, Svg>;
