// Small things that every world has in its own colours.
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { around, at, line, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, MATTER, type Tones } from '../palette.ts';
import { cushion } from '../town/nature.ts';
import { standing } from './growth.ts';

/**
 * These are the tones used for parts that keep their material in all worlds, while leaves, petals
 * and stones come in as parameters.
 */
const { darkWood, wood, gold, copper, iron } = MATTER;

export const blossom = (x: number, y: number, colour: string, size = 1): Svg => {
  // The petals are drawn twice: with ink, then without it on top. The second round hides the ink
  // between petals and leaves it around the whole flower.
  const petals = (ink?: number) =>
    [0, 72, 144, 216, 288].map((angle) => at(0, 0, oval(0, -6.5, 5, 5, colour, { ink }), angle)).join('');
  // Dividing by the size cancels the later scaling: at 0.75 the ink is 8 wide and shrinks back to
  // 6. The size must therefore not be 0.
  return at(x, y, petals(6 / size) + petals() + oval(0, 0, 3.6, 3.6, '#FFB52E'), 0, size);
};

/**
 * The heads sit on the tips of the three stalks, and the middle one comes last, in front. The
 * first colour goes to both side heads.
 */
export const flowers = (stalk: string, [one, other]: readonly [string, string]): Svg =>
  line('M-4,0Q-8,-12 -16,-20M0,0V-32M5,0Q10,-8 18,-16M-8,0l-12,-5M8,0l12,-3', 5, stalk) +
  blossom(-17, -22, one, 0.85) +
  blossom(19, -18, one, 0.75) +
  blossom(1, -36, other);

/**
 * The leaves turn about their shared foot at the origin. The nearly upright one is last and lies
 * over the other two.
 */
export const sprig = (leaves: Tones): Svg =>
  [-42, 40, -4]
    .map((angle) =>
      at(0, 0, matte('M0,0C-12,-12 -8,-28 0,-38C8,-28 12,-12 0,0Z', leaves, { depth: 0.4, ink: 3.5 }), angle),
    )
    .join('');

export const pebbles = (tones: Tones): Svg =>
  groundShadow(28, 7) +
  matte('M-24,0L-20,-14L-8,-20L5,-14L8,0Z', tones, { depth: 0.4, ink: 3.5 }) +
  matte('M6,3L9,-7L19,-9L25,2Z', tones, { depth: 0.4, ink: 3.5 });

/**
 * The stalk starts at -30, just inside the body's top at -32, so the body painted after it hides
 * the cut end.
 */
export const pumpkin = (tones: Tones): Svg =>
  standing(
    24,
    cord('M0,-30q0,-8 7,-10', 3.5, MATTER.leaves[1], 3) +
      matte(ovalPath(0, -15, 22, 17), tones, {
        depth: 0.5,
        ink: 4,
        inside: line('M-5,-32Q-16,-15 -6,2M5,-32Q16,-15 6,2', 3, tones[1]),
      }),
  );

/**
 * Fill and rim use the same path and must change together. It starts and ends in the middle of the
 * pad, which leaves the notch open to the right.
 */
export const lilyPad = (leaves: Tones, petals: string): Svg =>
  shape('M0,0L24,-7C10,-20 -28,-16 -28,0C-28,16 22,18 28,3Z', leaves[0]) +
  line('M0,0L24,-7C10,-20 -28,-16 -28,0C-28,16 22,18 28,3Z', 3.5, leaves[1]) +
  oval(30, 20, 11, 6, leaves[0]) +
  blossom(-10, -5, petals, 0.8);

/** A stone or a floe that sticks out of the water. */
export const skerry = (tones: Tones, foam: string): Svg =>
  line(ovalPath(0, 0, 32, 11), 4, foam) +
  matte('M-22,0L-16,-16L0,-22L16,-13L22,1C10,7 -10,7 -22,0Z', tones, { depth: 0.5, ink: 4 });

/**
 * Control points 1 unit from the middle pull the sides in between four tips at 10. A size of 2
 * gives tips at 20.
 */
export const twinkle = (x: number, y: number, size: number, colour = '#FFF1A3'): Svg =>
  at(x, y, shape('M0,-10Q1,-1 10,0Q1,1 0,10Q-1,1 -10,0Q-1,-1 0,-10Z', colour), 0, size);

/** A slim tree with a crown like a flame. */
export const poplar = (leaves: Tones, trunk: Tones = darkWood): Svg =>
  standing(
    42,
    matte('M-9,-40L-11,-8L-18,0Q0,6 18,0L11,-8L9,-40Z', trunk, { depth: 0.6 }) +
      matte('M0,-172C30,-150 50,-96 44,-62C38,-22 -38,-22 -44,-62C-50,-96 -30,-150 0,-172Z', leaves, {
        depth: 1.3,
        inside: line('M-22,-70q6,9 13,0M6,-96q6,9 13,0M-14,-122q6,9 13,0M8,-54q6,9 13,0', 4, leaves[1]),
      }),
  );

/** A tree with a flat, layered crown. */
export const cedar = (leaves: Tones, trunk: Tones = darkWood): Svg =>
  standing(
    56,
    matte('M-12,-70C-8,-30 -14,-12 -26,0Q0,7 26,0C14,-12 10,-30 14,-70Z', trunk, { depth: 0.7 }) +
      cushion(0, -66, 66, 24, leaves, 11, 1) +
      cushion(-4, -98, 52, 22, leaves, 9, 1) +
      cushion(2, -126, 32, 18, leaves, 7, 0.8),
  );

/** A lamp post in its pool of light. */
export const lampPost = (post: Tones, light = '#FFE08A'): Svg =>
  oval(0, 0, 58, 22, light, { opacity: 0.3 }) +
  standing(18, cord('M0,-4V-84', 7, post[0])) +
  matte('M-14,0Q0,6 14,0L8,-16H-8Z', post, { depth: 0.4, ink: 4.5 }) +
  oval(0, -100, 34, 34, light, { opacity: 0.3 }) +
  shape(polygon(-11, -84, 11, -84, 16, -114, -16, -114), light, { ink: 4.5 }) +
  oval(0, -98, 4.5, 7, '#fff') +
  matte('M-21,-113Q0,-140 21,-113Z', post, { depth: 0.4, ink: 4.5 });

/**
 * The legs come first and the seat last, so the seat covers them and stands in front of the back
 * rest.
 */
export const bench: Svg = standing(
  52,
  cord('M-36,0V-52M36,0V-52', 6, iron[0], 3.5) +
    matte(roundedBox(-50, -58, 100, 20, 7), wood, { depth: 0.5, ink: 4.5 }) +
    matte(roundedBox(-54, -30, 108, 16, 6), wood, { depth: 0.5, ink: 4.5 }),
);

/**
 * The lid is as wide as the body's upper edge, 22 to either side. There is no shadow here, so that
 * grouped things can share one.
 */
export const barrel = (x: number, y: number): Svg =>
  at(
    x,
    y,
    matte('M-22,0Q-31,-28 -22,-54H22Q31,-28 22,0Q0,8 -22,0Z', wood, {
      depth: 0.6,
      inside: line('M-30,-40Q0,-32 30,-40M-30,-15Q0,-7 30,-15', 5, iron[0]),
    }) + oval(0, -54, 22, 7, wood[2], { ink: 4.5 }),
  );

export const crate = (x: number, y: number): Svg =>
  at(
    x,
    y,
    matte(roundedBox(-24, -44, 48, 46, 4), wood, {
      depth: 0.5,
      inside: line('M-16,-36H16V-6H-16ZM-16,-6L16,-36', 3.4, wood[1]),
    }),
  );

/**
 * The crate's foot is lower by 6, which puts it nearer to the viewer, so it has to be drawn after
 * the barrel.
 */
export const stores: Svg = standing(58, barrel(-22, -4) + crate(26, 2));

/**
 * The upper logs sit over the gaps of the lower row, half a step of 30 aside, and are drawn later
 * to lie on top.
 */
export const logPile: Svg = standing(
  50,
  [
    [-30, -14],
    [0, -14],
    [30, -14],
    [-15, -40],
    [15, -40],
  ]
    .map(([x, y]) => oval(x, y, 16, 15, '#F6D9A0', { ink: 4.5 }) + line(ovalPath(x, y, 7, 6), 3, '#D2A266'))
    .join(''),
);

/** Pennants on a line between two poles, three tiles wide. */
export const bunting: Svg =
  groundShadow(14, 5, -190) +
  groundShadow(14, 5, 190) +
  line('M-190,-170Q0,-110 190,-170', 4) +
  [-150, -100, -50, 0, 50, 100, 150]
    .map((x, index) => {
      // Four colours for seven pennants: the fifth starts again with red.
      const colour = [MATTER.red, gold, MATTER.teal, MATTER.pink][index % 4][0];
      // This is the exact curve of the line above, which hangs at -140 in the middle and -170 at
      // the poles. At x=150 the pennant hangs at about -158.7 and turns by -13.6 degrees, close to
      // the line's slope there. A change to the line needs new numbers here.
      return at(x, -140 - 30 * (x / 190) ** 2, shape(polygon(-16, 0, 16, 0, 0, 32), colour, { ink: 4 }), -x / 11);
    })
    .join('') +
  [-190, 190].map((x) => cord(`M${x},0V-174`, 7, wood[0]) + oval(x, -180, 8, 8, gold[0], { ink: 4 })).join('');

export const candle = (x: number, y: number, width: number, height: number, wax: Tones = MATTER.cloth): Svg => {
  const half = width / 2;
  // The three drips take 0.66, 0.66 and 0.68 of half the width, together the whole width, so the
  // path closes at the right side. The middle one hangs lowest, about 0.75 of the width down, so a
  // candle should be taller than that.
  const drips = `M${-half},${-height}v${width * 0.4}q${half / 3},14 ${half * 0.66},0q${half / 3},${width * 0.7} ${half * 0.66},0q${half / 3},10 ${half * 0.68},-4V${-height}Z`;
  // The flame is drawn around the origin and moved up to the candle's top afterwards, so that it
  // scales about its own foot.
  const fire =
    oval(0, -16, 26, 28, '#FFE08A', { opacity: 0.35 }) +
    shape('M0,-38C14,-22 14,-4 0,-4C-14,-4 -14,-22 0,-38Z', EMBER.glow, { ink: 4 }) +
    oval(0, -14, 4.5, 7, EMBER.core);
  // The lower limits keep thin candles readable. At a width of 34 the depth would be 0.38 and the
  // flame 0.62, so 0.4 and 0.7 are used; at 60 they are 0.67 and 1.09.
  return at(
    x,
    y,
    matte(`M${-half},${-height}V0Q0,${half / 2} ${half},0V${-height}Z`, wax, {
      depth: Math.max(0.4, width / 90),
      inside: shape(drips, wax[2]),
    }) +
      oval(0, -height, half, half / 3, wax[2], { ink: 4.5 }) +
      at(0, -height, fire, 0, Math.max(0.7, width / 55)),
  );
};

/**
 * The order runs from back to front, with feet at -8, 0 and 3, over one shared shadow.
 */
export const candles: Svg = standing(44, candle(6, -8, 34, 84) + candle(-24, 0, 26, 44) + candle(28, 3, 22, 30));

/**
 * The board is last and covers the hive's lower edge at -18.
 */
export const beehive: Svg = standing(
  34,
  cord('M-20,0V-16M20,0V-16', 6, darkWood[0], 3.5) +
    matte('M-30,-18C-34,-84 34,-84 30,-18Z', gold, {
      depth: 0.7,
      inside: line('M-32,-32H32M-30,-46H30M-24,-58H24', 3.4, copper[1]),
    }) +
    oval(0, -26, 7, 7, EMBER.hollow) +
    matte(roundedBox(-36, -20, 72, 9, 4), wood, { depth: 0.4, ink: 4 }),
);

/** Stars that drift about the Sky Gate. */
export const gateStars: Svg = [
  [-170, -60, 1.4],
  [-150, -230, 2],
  [-70, -330, 1.2],
  [60, -350, 1.8],
  [165, -250, 1.3],
  [180, -100, 2],
]
  .map(([x, y, size]) => twinkle(x, y, size))
  .join('');

/** A round inlay of a square, three tiles wide, that lies flat on the floor. */
export function mosaic([base, joints, light]: Tones, [colour, shade, pale]: Tones): Svg {
  // Discs are stacked from large to small, and what the next one leaves free becomes a ring. The
  // disc of 153 also hides the inner ends of the spokes at 150. The pale shapes turn by 22.5
  // degrees, half a step of eight, and so show between the coloured ones.
  const inlay =
    oval(0, 0, 190, 190, joints) +
    oval(0, 0, 183, 183, light) +
    around(20, () => line('M0,-150V-184', 4, joints)) +
    oval(0, 0, 153, 153, joints) +
    oval(0, 0, 147, 147, base) +
    at(
      0,
      0,
      around(8, () => shape('M0,-132L22,-70L0,-30L-22,-70Z', shade, { opacity: 0.3 })),
      22.5,
    ) +
    around(8, () => shape('M0,-142C34,-96 30,-56 0,-34C-30,-56 -34,-96 0,-142Z', colour, { opacity: 0.55 })) +
    oval(0, 0, 42, 42, joints) +
    oval(0, 0, 36, 36, pale);
  // The flattening comes after all turning, so the pattern is spaced evenly first. It ends up 380
  // wide and 304 high.
  return at(0, 0, inlay, 0, [1, 0.8]);
}
