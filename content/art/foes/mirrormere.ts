/*
 * Holds the drawings of five water foes, from a small ripple to the lady of the lake. Calling one
 * returns its parts as SVG text, which pictures.ts either shifts by the joint of each part to make
 * separate pictures or joins in key order to show the figure whole. A part must therefore work in
 * both ways: it needs the right place in the whole figure and has to contain whatever should move
 * with it, such as a shield in the arm string. Limbs that occur on both sides are drawn once for
 * the right and mirrored for the left.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { bone, moss, dusk, rust } = HUSK;
const { pine, steel, pink, gold, leaves } = MATTER;
/**
 * Base, darker and lighter tone, in that order. Lines on top pick a tone by index: ripplet takes
 * the light DEEP[2] and echoCarp the dark DEEP[1].
 */
const DEEP: Tones = ['#4F8FA6', '#33617F', '#8CC6D2'];
/**
 * Used by twinling and for the gown of ladyUndertow, whose head is in DEEP so that the two stay
 * apart.
 */
const WAVE: Tones = ['#5C7FB8', '#3C5590', '#9DB9E6'];

/** A ripple that never reached a shore. */
export const ripplet = (): FoeParts => ({
  body: matte(
    'M-44,-4L-52,-24L-36,-30L-42,-52L-24,-52L-22,-74L-8,-66L6,-98L16,-64L30,-72L30,-50L46,-50L40,-28L54,-22L46,-4C22,6 -22,6 -44,-4Z',
    DEEP,
    { inside: line('M-36,-30C-14,-20 16,-20 40,-28M-24,-52C-10,-44 14,-44 30,-50', 3.6, DEEP[2]) },
  ),
  eyes: mask(2, -36, 58),
  hat:
    spikes(
      [
        [-14, -72, -24, 0.7],
        [18, -70, 24, 0.7],
      ],
      16,
      7,
      DEEP,
      0.4,
    ) + line('M-20,-84q6,-6 12,0M22,-88q6,-6 12,0', 4.5, '#C9F4FB'),
});

/** It says what you say, only wetter. */
export function echoCarp(): FoeParts {
  // The root of the fin, at x 30 to 32, lies inside the body, which reaches x 42 at y -60. It
  // stays hidden as long as the body is painted later.
  const fin = matte('M30,-58L62,-76L58,-58L72,-48L56,-40L58,-24L32,-34Z', rust, {
    depth: 0.6,
    inside: line('M36,-50L56,-62M36,-44L62,-48M36,-40L52,-32', 3, rust[1]),
  });
  // Both fins precede the body for that reason. The key leg_l holds the entire tail, left and
  // right lobe in one path from x -34 to 36, so there is no leg_r and the tail turns in one piece.
  return {
    arm_l: mirrored(fin),
    arm_r: fin,
    leg_l: matte('M-6,-14L-34,4L-16,4L0,-4L18,4L36,4L8,-14Z', rust, { depth: 0.6 }),
    body:
      spikes(
        [
          [-8, -104, -12, 0.9],
          [8, -106, 8, 1],
        ],
        18,
        8,
        rust,
        0.4,
      ) +
      matte(
        'M-38,-60C-38,-92 -18,-108 2,-108C22,-108 42,-92 42,-60C42,-32 24,-10 2,-6C-20,-10 -38,-32 -38,-60Z',
        DEEP,
        {
          inside: line('M-32,-34q8,8 14,0q8,8 14,0q8,8 14,0q8,8 14,0M-22,-20q8,8 14,0q8,8 14,0q8,8 14,0', 3.6, DEEP[1]),
        },
      ) +
      oval(4, -40, 14, 11, rust[0], { ink: 4.5 }) +
      oval(4, -40, 8, 5.5, EMBER.hollow),
    eyes: mask(3, -72, 64),
  };
}

/** Two faces, neither of them in a good mood. */
export const twinling = (): FoeParts => ({
  weapon:
    cord('M50,2V-66', 6, gold[0]) +
    matte(ovalPath(50, -88, 19, 23), gold, { depth: 0.6 }) +
    oval(50, -88, 11, 15, '#9ADDF3', { ink: 3.5 }) +
    oval(50, -86, 5, 7, EMBER.glow),
  body: matte('M-38,0L-30,-44C-44,-70 -30,-104 0,-106C30,-104 44,-70 30,-44L38,0L24,-8L12,2L0,-8L-12,2L-24,-8Z', WAVE, {
    inside: line('M-14,-40L-18,-8M14,-40L18,-8', 3.4, WAVE[1]),
  }),
  mask:
    matte('M-29,-90C-20,-100 -6,-100 1,-92V-46C-14,-46 -30,-62 -29,-90Z', bone, { depth: 0.6 }) +
    matte('M31,-90C22,-100 8,-100 1,-92V-46C16,-46 32,-62 31,-90Z', dusk, { depth: 0.6 }) +
    line('M-18,-58Q-12,-62 -6,-57M8,-58Q14,-53 20,-60', 4),
  eyes: hollow(
    'M-23,-84C-16,-88 -6,-82 -4,-74C-10,-68 -22,-72 -23,-84ZM25,-84C18,-88 8,-82 6,-74C12,-68 24,-72 25,-84Z',
    [-13, -77, 0.85],
    [15, -77, 0.85],
  ),
});

/**
 * Body and limbs are plain mattes in moss; the leaf shield and the spear are what tell the two
 * arms apart.
 */
export function lilyWarden(): FoeParts {
  // The left arm precedes the body and has its root covered, while the right one follows it and
  // shows its whole outline.
  const arm = matte('M48,-70C68,-72 82,-56 78,-38C80,-28 70,-22 60,-26C54,-34 56,-46 46,-52Z', moss, { depth: 0.7 });
  // The inner edge starts at x 8, so the mirrored foot begins at -8 and a gap of about 16 remains
  // between the two.
  const foot = matte('M10,-10C24,-22 50,-20 58,-2C40,6 20,6 8,2Z', moss, { depth: 0.6 });
  // The leaf is one large arc that runs the long way round from (34, -18) to (14, -34); the lines
  // back to the origin cut the notch. Its thorns are added after it and share its origin, so they
  // move with it. The spear is drawn around the hand: with the shift to (70, -34) its shaft runs
  // from y 6 upwards and its tip at -126 lands at -160, before the tilt of 8.
  return {
    arm_l:
      mirrored(arm) +
      at(
        -72,
        -40,
        matte('M0,0L34,-18A38,34 0 1 1 14,-34Z', leaves, {
          depth: 0.9,
          inside: line('M2,-2L-30,-6M2,-2L-14,26M2,-2L22,20M2,-2L-16,-26', 3.4, leaves[1]),
        }) +
          spikes(
            [
              [-37, -4, -90, 0.7],
              [-26, 24, -128, 0.7],
              [34, 10, 104, 0.7],
              [6, 34, 176, 0.7],
            ],
            15,
            7,
            bone,
            0.4,
          ),
      ),
    leg_l: mirrored(foot),
    leg_r: foot,
    body:
      matte('M-52,-20C-66,-56 -44,-92 0,-94C44,-92 66,-56 54,-20C30,-2 -30,-2 -52,-20Z', moss, {
        depth: 1.1,
        inside: oval(2, -8, 34, 22, moss[2]) + line('M-40,-64l6,-4M-46,-48l6,-3M42,-66l-6,-4M48,-48l-6,-3', 5, moss[1]),
      }) +
      shape('M-28,-32C-10,-26 14,-26 32,-32L28,-24C12,-18 -8,-18 -24,-24Z', EMBER.hollow, { ink: 3.6 }) +
      crack('M38,-50L28,-44L36,-36', 6),
    eyes: mask(2, -58, 72),
    hat: matte(
      'M-26,-90C-40,-102 -40,-122 -32,-130C-22,-126 -16,-116 -12,-106C-12,-124 -6,-138 2,-144C10,-138 16,-124 16,-106C20,-116 26,-126 36,-130C44,-122 44,-102 30,-90C14,-82 -10,-82 -26,-90Z',
      pink,
      { depth: 0.7, inside: line('M2,-130V-94M-26,-118L-14,-94M30,-118L18,-94', 3, pink[1]) },
    ),
    arm_r:
      arm +
      at(
        70,
        -34,
        cord('M0,40V-88', 6, pine[1]) + matte('M0,-126L9,-92L0,-80L-9,-92Z', steel, { depth: 0.5, ink: 4.5 }),
        8,
      ),
  };
}

/** The lake's own reflection. She does not think much of you. */
export function ladyUndertow(): FoeParts {
  // Used for the clip, the filling and the outline, which keeps the three in line. The teeth start
  // at y -168, the height of the left corner, and don't follow by themselves if the path is
  // changed.
  const mouth = 'M-28,-168C-14,-160 20,-160 36,-170C34,-150 22,-140 4,-140C-14,-140 -26,-150 -28,-168Z';
  const arm = matte(
    'M44,-128C76,-140 108,-120 112,-88L136,-98L124,-76L138,-60L116,-60L104,-40L94,-62C84,-86 66,-98 46,-98Z',
    DEEP,
    { depth: 1, inside: line('M56,-118C80,-118 98,-100 104,-76', 4, '#C9F4FB') },
  );
  // In the head the hair comes first, then the face and last the mouth, since each lies on the one
  // before. The candles lean outwards by (i - 1.5) * 6: for x -44 and i 0 that is -9, so the tip
  // is at x -53, and for x 50 and i 3 it is 9, so the tip is at 59. The flame repeats the same
  // term and sits 2 above the tip. The factor 1.5 is the middle of the indexes 0 to 3 and has to
  // change with the number of candles.
  return {
    arm_l: mirrored(arm),
    body:
      matte(
        'M-34,-136L-30,-100C-60,-88 -84,-56 -96,-22L-116,-28L-104,2C-60,18 60,18 106,2L118,-28L98,-22C86,-56 62,-88 32,-100L38,-136Z',
        WAVE,
        {
          depth: 1.6,
          inside:
            line(
              'M-44,-86C-12,-72 18,-72 48,-86M-70,-56C-24,-36 28,-36 74,-56M-92,-22C-40,2 44,2 96,-22',
              7,
              '#C9F4FB',
            ) + crack('M-40,-54L-28,-46L-36,-34M52,-38L40,-28L50,-18', 8),
        },
      ) + matte('M-34,-112C-14,-104 16,-104 36,-112L34,-96C16,-88 -12,-88 -32,-96Z', gold, { depth: 0.6 }),
    head:
      matte(
        'M-66,-154C-104,-184 -88,-262 -28,-276C20,-290 84,-266 92,-214C98,-178 122,-166 130,-172C128,-144 96,-132 70,-148L72,-196L-52,-198Z',
        DEEP,
        { depth: 1.4, inside: line('M-62,-236C-30,-262 30,-262 62,-232C80,-210 84,-182 96,-166', 6, '#C9F4FB') },
      ) +
      matte('M-54,-206C-50,-238 54,-240 62,-206C68,-166 40,-128 4,-124C-32,-128 -62,-166 -54,-206Z', bone, {
        depth: 1.1,
      }) +
      clipped(mouth, shape(mouth, EMBER.hollow) + oval(4, -142, 24, 10, EMBER.glow) + teeth(-26, 36, -168, 5, 14)) +
      line(mouth, 4.5),
    eyes: hollow(
      'M-44,-204C-26,-214 -4,-200 0,-184C-10,-172 -34,-176 -42,-190ZM52,-204C34,-214 12,-200 8,-184C18,-172 42,-176 50,-190Z',
      [-21, -187, 1.5],
      [29, -187, 1.5],
    ),
    hat:
      [-44, -14, 18, 50]
        .map(
          (x, i) =>
            cord(`M${x},-262C${x - 2},-282 ${x + 4},-294 ${x + (i - 1.5) * 6},-310`, 5, pine[0]) +
            flame(x + (i - 1.5) * 6, -312, 0.75),
        )
        .join('') +
      matte('M-66,-240C-30,-274 40,-274 74,-238L70,-222C36,-254 -26,-254 -62,-224Z', gold, { depth: 0.7 }),
    arm_r: arm,
  };
}
