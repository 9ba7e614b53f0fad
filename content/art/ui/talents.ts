/*
 * Draws the talent screen: a leafy background for night and day, the paths between talents, and
 * the medals and ornaments on them. Backgrounds, tracks and vines are tiles that repeat
 * vertically, so their lines must leave at the bottom where they enter at the top. Paths exist in
 * an unlit and a lit form made by the same function with other tones, which keeps the two shapes
 * identical, so one can replace the other without a shift.
 */
import { jelly, matte } from '../draw/materials.ts';
import { below, centred, frame, type Pictures, part } from '../draw/picture.ts';
import { at, line, oval, ovalPath, roundedBox, type Svg, scatter, shape } from '../draw/svg.ts';
import { INK, INTERFACE, JELLY, MATTER, type Tones } from '../palette.ts';
import { tile } from './rooms.ts';

const { wood, darkWood, leaves, pine, gold, cloth } = MATTER;

/** The height of two rows of talents, after which the pictures of the tracks repeat. */
const PERIOD = 524;
/**
 * In the order base, shade, light that track and leaf rely on when they pick a tone by position.
 */
const UNLIT: Tones = ['#4A3873', '#3A2A5C', '#5B4690'];

const LEAF = 'M0,0C10,-22 36,-26 54,-14C44,8 18,14 0,0Z';
/**
 * The leaf grows from its stalk at the origin, so angle swings it around the point where it is
 * attached.
 */
const leaf = (x: number, y: number, angle: number, tones: Tones, size = 1): Svg =>
  at(x, y, matte(LEAF, tones, { depth: 0.5, ink: 4.5, inside: line('M4,-1L40,-11', 3, tones[1]) }), angle, size);

/** The inside of the oak's crown: flat leaves, and fireflies between them. */
function crown(ground: string, foliage: string, firefly: string): Svg {
  let svg = shape(`M0,0H360V${PERIOD}H0Z`, ground);
  // Three columns of 120 and four rows of 131 fill 360 by 524 exactly. Index 7, for example, is
  // column 1 and row 2, around (180, 326) before the shift.
  for (let index = 0; index < 12; index++) {
    // With scatter between 0 and 1 the shift is at most 12 to either side. A sprig reaches about
    // 45 from its centre, so it stays between 3 and 357 and is not cut at the left or right edge.
    const x = 60 + (index % 3) * 120 + (scatter(index, 1) - 0.5) * 24;
    const y = 64 + Math.floor(index / 3) * 131 + (scatter(index, 2) - 0.5) * 44;
    // Three leaves from one point, at 0, 62 and 124 degrees. The whole sprig is then turned by an
    // angle of its own.
    const sprig = [0, 1, 2].map((blade) => at(0, 0, shape(LEAF, foliage), blade * 62, 0.8)).join('');
    svg += at(x, y, sprig, scatter(index, 3) * 360);
    // Every second sprig gets a firefly, which makes six in a tile.
    if (index % 2 === 0) svg += oval(x + 42, y + 38, 3.5, 3.5, firefly);
  }
  return svg;
}

/** The left track winds through two rows, 131 and 393 above the tile's lower edge. */
const WINDING = `M28.5,${PERIOD + 20}V393H311.5V131H28.5V-20`;
/**
 * One path in three widths: 32 below 22 leaves a rim of 5 on both sides, and the line of 6 is the
 * shine. The picture row_lit uses the same 22 and 6, so change them together.
 */
const track = ([base, , light]: Tones): Svg => line(WINDING, 32) + line(WINDING, 22, base) + line(WINDING, 6, light);

/**
 * The same bend repeats every 131, so a tile of 262 holds two and begins and ends at x 60 with the
 * same slope. The path goes on for 131 beyond both edges to keep its ends out of sight.
 */
const VINE = 'M60,-131C96,-65 24,-65 60,0C96,65 24,65 60,131C96,196 24,196 60,262C96,327 24,327 60,393';
/**
 * The leaves come first, so the stem covers their stalks.
 */
const vine = (tones: Tones): Svg =>
  leaf(64, 50, -14, tones, 0.95) + leaf(56, 226, 190, tones, 0.95) + line(VINE, 26) + line(VINE, 16, tones[0]);

/**
 * The pale inner disc leaves a ring of 13 whatever the radius. The radii of 55 and 69 leave 5 and
 * 6 for the outline in squares of 120 and 150.
 */
const medal = (radius: number, tones: Tones): Svg =>
  jelly(ovalPath(0, 0, radius, radius), tones, { depth: 0.7 }) +
  oval(0, 0, radius - 13, radius - 13, cloth[0], { ink: 4 });

/**
 * Eight petals, 45 degrees apart, reach out to 48 + 22 = 70 of the 75 available. The disc hides
 * their inner ends. The picture rose_shade repeats this layout with slightly larger ovals, so both
 * need the same changes.
 */
const rose = (tones: Tones): Svg =>
  [0, 1, 2, 3, 4, 5, 6, 7]
    .map((petal) => at(0, 0, matte(ovalPath(0, -48, 23, 22), tones, { depth: 0.5, ink: 4.5 }), petal * 45))
    .join('') + oval(0, 0, 47, 47, cloth[0], { ink: 4.5 });

const hill = (): Svg => matte('M-900,40V-20C-500,-70 -200,-20 0,-44C240,-70 500,-20 900,-40V40Z', pine, { depth: 1.2 });

/** The talent screen, below "texture/ui/talents". */
export const talentPictures = (): Pictures =>
  below('texture/ui/talents', {
    night: tile(360, PERIOD, crown('#241A44', '#2F2458', INTERFACE.frame)),
    day: tile(360, PERIOD, crown('#23585E', '#2A6C68', JELLY.honey[2])),
    track: tile(340, PERIOD, track(UNLIT)),
    track_lit: tile(340, PERIOD, track(JELLY.honey)),
    row_lit: frame(284, 22, shape('M0,0H284V22H0Z', JELLY.honey[0]) + line('M0,11H284', 6, JELLY.honey[2])),
    vine: tile(120, 262, vine(UNLIT)),
    vine_lit: tile(120, 262, vine(leaves)),
    medal: centred(120, medal(55, JELLY.violet)),
    medal_big: centred(150, medal(69, JELLY.honey)),
    rose: centred(150, rose(MATTER.pink)),
    rose_shade: centred(
      150,
      [0, 1, 2, 3, 4, 5, 6, 7].map((petal) => at(0, 0, oval(0, -48, 25, 24, INK), petal * 45)).join('') +
        oval(0, 0, 50, 50, INK),
    ),
    sign: centred(
      90,
      matte(roundedBox(-38, -28, 76, 56, 16), wood, { depth: 0.6 }) +
        oval(0, -18, 3.5, 3.5, darkWood[1]) +
        line('M-26,18H-12M14,18H26', 3, wood[1]),
    ),
    leaves: part(leaf(0, 0, -20, leaves) + leaf(0, 0, -130, pine) + oval(0, 0, 7, 7, gold[0], { ink: 4 })),
    hill: part(hill()),
  });
