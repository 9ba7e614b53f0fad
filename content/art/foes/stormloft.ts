/*
 * Draws five foes as SVG markup split into named parts, with later pieces painted over earlier
 * ones. One helper draws the lightning, which four of the foes use as legs, sparks or crest, and
 * the shared cloud tones colour three of them. A change to either therefore shows on several foes
 * at once. The larger foes first build an arm, a stick or a mouth as a constant, then use it more
 * than once in the record they return.
 */
import { cord, crack, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { dusk, rust } = HUSK;
const { steel, gold, red, blue, wood, cloth } = MATTER;
/**
 * The second tone is the darkest and also draws the curls inside the clouds.
 */
const CLOUD: Tones = ['#8E9BC4', '#5C6796', '#CBD5EE'];
/**
 * Drawn about its own origin, from y -30 down to a tip at 34, so that it can be turned and scaled
 * in place. As a leg of size 0.5 at y -10, its tip comes down to -10 + 17 = 7.
 */
const BOLT = 'M6,-30L-14,6H0L-8,34L18,-8H4L14,-30Z';
/**
 * Scaling also scales strokes, so the ink is divided by size first: at size 0.5 it is 9, which
 * comes out as 4.5 again, and bolts of different sizes keep the same outline. A size of 0 would
 * make that division infinite. The smaller core is joined second so that it lies inside the
 * glowing shape.
 */
const bolt = (x: number, y: number, size: number, angle = 0): Svg =>
  at(
    x,
    y,
    shape(BOLT, EMBER.glow, { ink: 4.5 / size }) + shape('M4,-20L-6,2H4L2,16L10,-4H2L8,-20Z', EMBER.core),
    angle,
    size,
  );

/** Small, dark, and it rains only on you. */
export const puffling = (): FoeParts => ({
  leg_l: bolt(-12, -10, 0.5),
  leg_r: bolt(14, -10, 0.5),
  body: matte(
    'M-50,-30L-58,-46L-44,-54L-46,-74L-26,-76L-18,-96L2,-90L20,-100L28,-80L48,-80L48,-58L60,-48L52,-30L38,-22L26,-30L14,-18L0,-28L-14,-18L-28,-28L-40,-20Z',
    CLOUD,
    { inside: line('M-34,-64l8,-6l8,6M18,-78l8,-5l7,6M-40,-40l7,5', 4, CLOUD[1]) },
  ),
  eyes: mask(2, -52, 60),
});

/** It got away in March and has grown teeth since. */
export const sparkKite = (): FoeParts => ({
  tail:
    line('M0,-28C-18,-22 -4,-10 -20,-4C-34,2 -26,12 -40,10', 4.5) +
    at(-14, -14, shape('M-10,-6L0,0L-10,6ZM10,-6L0,0L10,6Z', red[0], { ink: 3.6 }), 30) +
    at(-30, 4, shape('M-10,-6L0,0L-10,6ZM10,-6L0,0L10,6Z', gold[0], { ink: 3.6 }), -20),
  body: matte('M2,-132L54,-84L40,-78L46,-66L30,-62L2,-26L-26,-62L-42,-66L-36,-78L-50,-84Z', blue, {
    inside: shape('M2,-132L54,-84H2ZM2,-26L-50,-84H2Z', rust[0]) + line('M2,-130V-28M-48,-84H52', 4, wood[0]),
  }),
  eyes: mask(3, -82, 58),
  spark: bolt(44, -112, 0.6, 20) + bolt(-42, -110, 0.5, -20),
});

/** A bag of weather. */
export const hailbag = (): FoeParts => ({
  body: matte('M-42,-52C-62,-34 -56,-4 -34,0C-10,5 12,5 36,0C60,-4 64,-34 44,-52L26,-74H-22Z', dusk, {
    depth: 1.1,
    inside: line('M-22,-70C-38,-50 -42,-26 -36,-4M26,-70C42,-50 46,-26 38,-4M2,-72V-56', 3.8, dusk[1]),
  }),
  eyes: mask(2, -32, 66),
  hat:
    [
      [-22, -98, 11],
      [22, -100, 12],
      [0, -108, 13],
      [-8, -92, 10],
      [12, -90, 11],
    ]
      .map(([x, y, size]) =>
        matte(
          `M${x - size},${y}L${x - size * 0.4},${y - size}L${x + size * 0.6},${y - size * 0.9}L${x + size},${y + size * 0.2}L${x + size * 0.3},${y + size}L${x - size * 0.7},${y + size * 0.7}Z`,
          ['#CFE8F7', '#8FB8D6', '#FFFFFF'],
          { depth: 0.4, ink: 4 },
        ),
      )
      .join('') +
    matte(
      'M-28,-72L-40,-88L-24,-84L-16,-94L-6,-84L4,-94L14,-84L26,-94L30,-84L44,-88L32,-72C12,-66 -10,-66 -28,-72Z',
      dusk,
      { depth: 0.6 },
    ) +
    cord('M-26,-72C-8,-66 12,-66 30,-72', 5, gold[0]),
});

export function thunderDrum(): FoeParts {
  const arm = matte('M52,-78C74,-82 86,-64 80,-46C80,-36 70,-32 62,-36C58,-46 60,-56 50,-60Z', CLOUD, { depth: 0.7 });
  // Drawn upright about the grip, with the head centred 48 above it. Turned by 18 degrees at (74,
  // -42), the head leans outwards to about (89, -88). The left stick is not mirrored with the arm
  // but placed by negating both x and the angle, so the two placings must change together.
  const stick = cord('M0,24V-40', 6, wood[0]) + matte(ovalPath(0, -48, 12, 12), rust, { depth: 0.5, ink: 4.5 });
  // The gold hoops are painted after the drum and cover the ends of the zigzag lacing. The skin in
  // the hat is an oval from x -62 to 64, the same width as the upper hoop, so the two must be
  // resized together.
  return {
    arm_l: mirrored(arm) + at(-74, -42, stick, -18),
    leg_l: matte('M-30,-14L-36,2H-8L-8,-12Z', CLOUD, { depth: 0.5 }),
    leg_r: matte('M30,-14L36,2H8L8,-12Z', CLOUD, { depth: 0.5 }),
    body:
      matte('M-56,-96L-50,-22C-24,-8 26,-8 52,-22L58,-96Z', blue, {
        depth: 1.1,
        inside: line('M-54,-92L-34,-18L-16,-88L2,-14L20,-88L36,-18L56,-92', 4.5, cloth[0]),
      }) +
      matte('M-62,-100C-30,-84 32,-84 64,-100L62,-84C30,-68 -30,-68 -60,-84Z', gold, { depth: 0.6 }) +
      matte('M-56,-28C-26,-14 28,-14 58,-28L56,-12C26,2 -26,2 -54,-12Z', gold, { depth: 0.6 }),
    eyes: mask(2, -52, 70),
    hat:
      matte(ovalPath(1, -100, 63, 19), cloth, { depth: 0.7 }) +
      spikes(
        [
          [-40, -102, -28, 1],
          [-14, -106, -8, 1.2],
          [16, -106, 8, 1.2],
          [42, -102, 28, 1],
        ],
        22,
        10,
        CLOUD,
      ) +
      bolt(2, -138, 0.8) +
      crack('M-34,-100L-20,-96L-10,-102', 6),
    arm_r: arm + at(74, -42, stick, 18),
  };
}

/** A knight of the highest order. He throws things down. */
export function sirNimbus(): FoeParts {
  // Used as clip, fill and outline; the outline comes after the clipped group, or half its width
  // would be lost.
  const mouth = 'M-50,-104C-24,-92 30,-92 56,-106C54,-78 34,-62 4,-62C-28,-62 -48,-78 -50,-104Z';
  // The steel plate is joined after the cloud so that it lies over the shoulder.
  const arm =
    matte(
      'M92,-148C124,-158 152,-134 148,-104C154,-88 148,-70 134,-66C114,-64 106,-80 114,-94C118,-106 110,-116 90,-118Z',
      CLOUD,
      { depth: 1.1 },
    ) + matte('M84,-156C106,-172 134,-160 138,-138L122,-130L108,-142L96,-128Z', steel, { depth: 0.8 });
  // The crest bolts come before the helmet, which hides their lower ends: the middle one has its
  // tip at -268 + 34 * 1.5 = -217, which is 23 below the helmet's top at -240. In the mouth, seven
  // teeth start at the upper lip with a positive length and five at the lower lip with a negative
  // one, so that the rows meet.
  return {
    leg_l: bolt(-46, -14, 1),
    leg_r: bolt(50, -14, 1),
    arm_l: mirrored(arm),
    body:
      matte(
        'M-120,-48L-142,-76L-120,-96L-130,-130L-98,-142L-92,-178L-56,-176L-30,-200L0,-184L34,-202L62,-176L96,-180L104,-142L134,-130L126,-96L146,-74L124,-48L96,-34L74,-48L50,-28L24,-42L0,-24L-26,-42L-52,-28L-76,-46L-98,-32Z',
        CLOUD,
        {
          depth: 1.8,
          inside:
            line('M-98,-112l14,-9l14,9M72,-118l14,-9l14,9M-70,-58l12,8M66,-62l12,-8', 5, CLOUD[1]) +
            crack('M-108,-88L-92,-78L-102,-62M112,-98L96,-86L108,-70', 10),
        },
      ) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(4, -62, 42, 18, '#C8402F') +
          oval(4, -58, 28, 11, EMBER.glow) +
          teeth(-48, 54, -104, 7, 18) +
          teeth(-32, 40, -62, 5, -14),
      ) +
      line(mouth, 5),
    eyes: hollow(
      'M-68,-146C-44,-156 -12,-140 -2,-122C-14,-106 -46,-108 -62,-124ZM76,-146C52,-156 20,-140 10,-122C22,-106 54,-108 70,-124Z',
      [-33, -126, 1.9],
      [42, -126, 1.9],
    ),
    hat:
      bolt(-58, -244, 1.2, -28) +
      bolt(62, -244, 1.2, 28) +
      bolt(2, -268, 1.5) +
      matte(
        'M-84,-158C-90,-214 -46,-240 2,-240C50,-240 96,-214 90,-158L70,-150L66,-176C44,-188 -38,-188 -60,-176L-64,-150Z',
        steel,
        { depth: 1.5, inside: line('M2,-238V-186M-62,-208C-56,-220 -44,-228 -30,-232', 6, '#fff', 0.7) },
      ) +
      matte(roundedBox(-8, -248, 20, 62, 8), gold, { depth: 0.6 }),
    arm_r: arm,
  };
}
