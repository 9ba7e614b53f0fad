/*
 * Builds clockwork foes out of SVG strings; each exported function takes no input and returns a
 * fresh record of named parts. Two orders carry meaning here. Keys run from the farthest part to
 * the nearest, and within a part the strings joined with + paint in that order, so a later drawing
 * covers an earlier one. The feet stand at y 0 and height is negative. Pieces such as cogs and
 * clock hands are drawn around their own origin and then placed with at.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, dashes, line, mirrored, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, INK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { bone, rust, ash } = HUSK;
const { gold, iron, steel, darkWood, copper, wood } = MATTER;
/**
 * The order is base, darker shade, lighter shade. matte takes the whole set, while thin lines and
 * small ovals use BRASS[0] alone, so reordering the entries recolours those too.
 */
const BRASS: Tones = ['#C9973F', '#8C6232', '#EBC777'];

/** A wheel with straight teeth around the origin. */
function cog(radius: number, count: number, tones: Tones, depth = 0.7): Svg {
  // The whole wheel is one path, since matte gets a single outline. A count of 0 would leave only
  // Z with no starting point, so count must be at least 1.
  let path = '';
  for (let i = 0; i < count; i++) {
    // turn is a fraction of one tooth's share of the circle, and reach is a factor on the radius.
    // With radius 44 and 10 teeth a share is 36 degrees, so turn 0.5 in the first tooth means 18
    // degrees and gives 13.6,-41.8.
    const point = (turn: number, reach: number) => {
      // Angle 0 points straight up and grows clockwise, because x takes the sine, y the negated
      // cosine, and y runs downwards in SVG.
      const angle = ((i + turn) / count) * Math.PI * 2;
      return `${(Math.sin(angle) * radius * reach).toFixed(1)},${(-Math.cos(angle) * radius * reach).toFixed(1)}`;
    };
    // A tooth fills the first half of its share: up from the rim, flat at 1.24 times the radius,
    // and back down at 0.5. The L of the next tooth then draws the gap as a straight edge. A
    // second M would break the wheel into separate pieces. The teeth stick out beyond radius, so a
    // wheel of 44 needs about 54.6.
    path += `${i ? 'L' : 'M'}${point(0, 1)}L${point(0.1, 1.24)}L${point(0.4, 1.24)}L${point(0.5, 1)}`;
  }
  // Z draws the last gap, back to the start of the first tooth.
  return matte(`${path}Z`, tones, { depth });
}

/** Always five minutes early, to be annoying. */
export const ticklet = (): FoeParts => ({
  leg_l: line('M-14,-10L-20,0M-26,1H-14', 7),
  leg_r: line('M14,-10L20,0M14,1H26', 7),
  body:
    line(ovalPath(0, -84, 9, 8), 11) +
    line(ovalPath(0, -84, 9, 8), 4, BRASS[0]) +
    matte(roundedBox(-8, -80, 16, 12, 4), BRASS, { depth: 0.4, ink: 4.5 }) +
    matte(ovalPath(0, -40, 34, 34), BRASS, { depth: 0.8 }) +
    oval(0, -40, 25, 25, bone[0], { ink: 4 }) +
    dashes(ovalPath(0, -40, 20, 20), 4, bone[1], 3, 7.5),
  eyes: mask(1, -40, 42, 0.82),
});

/** Wound up by somebody who is still running. */
export const springMouse = (): FoeParts => ({
  tail:
    line('M-34,-22L-46,-30L-48,-16L-60,-26L-62,-12L-74,-20', 10) +
    line('M-34,-22L-46,-30L-48,-16L-60,-26L-62,-12L-74,-20', 4, steel[0]),
  leg_l: at(-18, -10, cog(10, 7, iron, 0.4)),
  leg_r: at(24, -10, cog(10, 7, iron, 0.4)),
  key: at(
    -14,
    -74,
    cord('M0,24V4', 5, BRASS[0], 3.5) +
      line(ovalPath(-10, -4, 9, 8) + ovalPath(10, -4, 9, 8), 12) +
      line(ovalPath(-10, -4, 9, 8) + ovalPath(10, -4, 9, 8), 5, BRASS[0]),
    -12,
  ),
  body:
    matte('M-44,-16C-50,-44 -24,-62 4,-60C30,-58 52,-40 66,-18L58,-8C30,-2 -20,-2 -44,-16Z', ash, {
      inside:
        line('M-14,-60C-20,-40 -18,-20 -10,-4', 3.6, ash[1]) +
        oval(-28, -22, 3, 3, ash[1]) +
        oval(-4, -14, 3, 3, ash[1]),
    }) + oval(66, -15, 5, 5, INK),
  ear: matte(ovalPath(10, -62, 15, 15), ash, { depth: 0.5 }) + oval(11, -61, 7, 7, rust[0]),
  eyes: hollow('M22,-46C32,-52 50,-42 54,-30C46,-24 28,-28 24,-34Z', [38, -36, 0.95], null),
});

/** It carries its workshop on its back. */
export function gearSnail(): FoeParts {
  // The shell follows the body so that it covers the back. Its teeth reach about 54.6 from a
  // centre at y -60, which keeps them some 5 units off the ground. The mask gets an eye size of
  // 0.82, as its width of 40 would give only 40 / 58, about 0.69.
  return {
    body:
      matte(
        'M-64,0C-66,-14 -50,-24 -30,-22H20C32,-24 34,-44 36,-62C40,-84 76,-84 78,-58C80,-28 66,-2 40,0Z',
        ['#A9A06A', '#716B4C', '#D3CB94'],
        { inside: line('M-50,-4H30M44,-60q10,6 24,0', 3.6, '#716B4C') },
      ) +
      cord('M48,-78L42,-98M66,-78L74,-98', 5, '#A9A06A', 3.5) +
      oval(42, -100, 6, 6, EMBER.glow, { ink: 4 }) +
      oval(74, -100, 6, 6, EMBER.glow, { ink: 4 }),
    shell: at(
      -14,
      -60,
      cog(44, 10, BRASS, 1) +
        matte(ovalPath(0, 0, 28, 28), copper, { depth: 0.6 }) +
        line('M0,0C6,-8 14,0 8,9C0,17 -14,10 -14,-2C-14,-16 4,-22 16,-14', 4.5, copper[1]) +
        oval(0, 2, 5, 5, iron[0], { ink: 4 }),
    ),
    eyes: mask(58, -56, 40, 0.82),
  };
}

/**
 * Assembles a clock house that stands on its weights, with one wing drawing serving as both arms.
 */
export function cuckooSergeant(): FoeParts {
  // The cord starts at -30, just above the body's lower edge at -28, and ends at -16, inside the
  // weight that begins at -18. These overlaps hide both ends, provided the body is painted after
  // the legs.
  const weight = (x: number): Svg =>
    line(`M${x},-30V-16`, 4) +
    matte(`M${x - 9},-18H${x + 9}L${x + 7},0C${x},6 ${x},6 ${x - 7},0Z`, BRASS, { depth: 0.5, ink: 4.5 });
  // Drawn for the right side, with its root on the wall at x 50. The left arm is the mirrored
  // copy, so a change here alters both.
  const wing = matte('M50,-84L80,-94L76,-78L88,-68L72,-62L74,-46L52,-56Z', rust, { depth: 0.7 });
  // The spikes come before the roof, which hides their roots, and the roof before the house, whose
  // gable covers the roof's inner edge. The beak follows the eyes because it lies across the
  // bottom of the doorway.
  return {
    arm_l: mirrored(wing),
    leg_l: weight(-24),
    leg_r: weight(24),
    hat:
      spikes(
        [
          [-36, -112, -38, 1],
          [-14, -126, -38, 1],
          [14, -126, 38, 1],
          [36, -112, 38, 1],
        ],
        18,
        9,
        bone,
      ) +
      matte('M-66,-88L0,-146L66,-88L56,-74L0,-122L-56,-74Z', rust, {
        depth: 0.8,
        inside: line('M-44,-100L-34,-88M-22,-120L-12,-108M44,-100L34,-88M22,-120L12,-108', 3.6, rust[1]),
      }),
    body:
      matte('M-50,-92L0,-132L50,-92V-28H-50Z', darkWood, {
        depth: 1.1,
        inside: line('M-50,-48H50M-36,-92V-28M36,-92V-28', 3.6, darkWood[1]),
      }) +
      oval(0, -44, 14, 13, bone[0], { ink: 4 }) +
      line('M0,-44V-52M0,-44L6,-40', 3.4) +
      crack('M-42,-72L-32,-64L-40,-54', 6),
    eyes:
      shape('M-30,-60V-84A30,26 0 0 1 30,-84V-60Z', EMBER.hollow, { ink: 5 }) +
      hollow('M-24,-82H24V-70H-24Z', [-11, -84, 1], [13, -84, 1]),
    beak: matte('M-10,-74L36,-70L60,-62L34,-56L-8,-60Z', gold, {
      depth: 0.5,
      ink: 4.5,
      inside: line('M-8,-67L54,-63', 3.6, gold[1]),
    }),
    arm_r: wing,
  };
}

/** He is never late. Everybody else is early. */
export function grandfatherLate(): FoeParts {
  // Serves as clip, dark filling and outline, so the three share exactly the same edge.
  const mouth = 'M-48,-150C-24,-138 28,-138 52,-152L44,-62C20,-52 -16,-52 -40,-62Z';
  // The pivot is at 0,0, which lets the hand be turned around its base. Only the shaft grows with
  // length; the head adds a fixed 34, so hand(70) ends at -104 and hand(92) at -126.
  const hand = (length: number): Svg =>
    matte(
      `M-9,0L-6,${-length}L-16,${-length - 6}L0,${-length - 34}L16,${-length - 6}L6,${-length}L9,0C5,8 -5,8 -9,0Z`,
      iron,
      { depth: 0.6 },
    );
  // The left arm is painted behind the case, the right one in front, and each cog follows its hand
  // to cover the pivot. The glow ovals reach below the lower lip, so they are clipped to the
  // mouth. The outline stays outside the clip, which would cut away the outer half of its stroke.
  return {
    arm_l: at(-84, -156, hand(70), -128) + at(-84, -156, cog(13, 8, BRASS, 0.4)),
    body:
      matte('M-88,2L-78,-24H78L88,2C40,12 -40,12 -88,2Z', darkWood, { depth: 1.1 }) +
      matte('M-74,-24L-68,-176H70L76,-24C30,-14 -30,-14 -74,-24Z', darkWood, {
        depth: 1.6,
        inside:
          line('M-58,-170L-62,-26M60,-170L64,-26', 4, darkWood[1]) +
          crack('M-66,-92L-56,-82L-64,-70M66,-120L58,-108L68,-96', 8),
      }) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(2, -62, 44, 26, '#C8402F') +
          oval(2, -56, 30, 16, EMBER.glow) +
          line('M2,-150V-104', 8, INK) +
          line('M2,-150V-104', 4, BRASS[0]) +
          oval(2, -94, 15, 15, BRASS[0], { ink: 5 }) +
          teeth(-46, 50, -150, 6, 20) +
          teeth(-38, 42, -60, 5, -18),
      ) +
      line(mouth, 5),
    head:
      spikes(
        [
          [-64, -262, -50, 1],
          [-40, -286, -28, 1.1],
          [42, -286, 28, 1.1],
          [66, -262, 50, 1],
        ],
        24,
        12,
        bone,
      ) +
      matte('M-92,-176L-86,-246L-60,-276L0,-292L62,-276L88,-246L94,-176Z', darkWood, {
        depth: 1.5,
        inside: line('M-78,-182L-74,-240L-52,-266M80,-182L76,-240L54,-266', 4, darkWood[1]),
      }) +
      matte(ovalPath(1, -226, 58, 52), BRASS, { depth: 1 }) +
      oval(1, -226, 46, 41, bone[0], { ink: 4.5 }) +
      dashes(ovalPath(1, -226, 38, 33), 6, bone[1], 4, 15) +
      matte(roundedBox(-100, -188, 202, 18, 6), wood, { depth: 0.8 }),
    eyes: hollow(
      'M-40,-244C-24,-254 -4,-242 1,-228C6,-242 26,-254 42,-244C42,-222 20,-208 1,-208C-18,-208 -40,-222 -40,-244Z',
      [-19, -229, 1.5],
      [22, -229, 1.5],
    ),
    hat:
      matte('M-30,-284L-36,-306L-16,-298L0,-320L18,-298L38,-306L32,-284C12,-278 -10,-278 -30,-284Z', gold, {
        depth: 0.7,
      }) +
      flame(-36, -308, 0.65) +
      flame(0, -322, 0.85) +
      flame(38, -308, 0.65),
    arm_r: at(86, -156, hand(92), 118) + at(86, -156, cog(13, 8, BRASS, 0.4)),
  };
}
