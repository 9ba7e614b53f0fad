/*
 * Draws five foes as SVG markup and returns each as a record of named parts, with a body and eyes
 * in all five and limbs, hat or beak where a foe has them. The pieces of a part are joined with +,
 * and SVG paints later markup over earlier, so the order of the terms decides what hides what. The
 * parts of a foe share one frame, with y negative upwards from feet near 0, so a reshaped part
 * must still meet its neighbours there.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { shell, bone, ash, rust, olive } = HUSK;
const { iron, darkWood, steel } = MATTER;

/**
 * The body is the lower half of the shell and the hat is its lid. The lid turns by -27 degrees
 * about (-38, 0), close to the left end of its rim, so that end hardly moves, while the right end
 * at (40, -2) rises to about y -37 and the mouth stands open. The lid's teeth are in the same
 * group and tilt with it.
 */
export function clackshell(): FoeParts {
  const ridges = (path: string): Svg => line(path, 3, shell[1]);
  // The dark hollow must come first, then the teeth, then the shell in front. The two rows of
  // teeth differ in the sign of their last number, -9 here and 9 in the lid, which makes them face
  // each other.
  return {
    body:
      shape('M-37,-30C-34,-56 20,-74 36,-60C44,-50 45,-38 41,-26C20,-8 -20,-10 -37,-30Z', EMBER.hollow, { ink: 5 }) +
      at(2, -23, teeth(-30, 34, 0, 6, -9)) +
      matte('M-40,-28C-20,-18 22,-18 42,-28C42,-8 24,2 2,2C-22,2 -40,-8 -40,-28Z', shell, {
        depth: 0.9,
        inside: ridges('M-24,-22C-20,-10 -14,-4 -6,0M2,-20V2M26,-22C22,-10 18,-4 12,0'),
      }),
    eyes: hollow('M-6,-40H30V-38H-6Z', [0, -43, 1.15], [26, -45, 1.05]),
    hat: at(
      2,
      -42,
      `<g transform="rotate(-27 -38 0)">${matte('M-38,-2C-40,-34 -18,-50 6,-48C28,-46 42,-28 40,-2C20,6 -20,6 -38,-2Z', shell, { depth: 0.9, inside: ridges('M-24,-2C-26,-22 -14,-38 -4,-44M0,2C-2,-18 2,-34 8,-46M22,0C24,-14 22,-28 18,-40') }) + teeth(-30, 36, 1, 6, 9)}</g>`,
    ),
  };
}

/** A whelk that never got over the tide. */
export const brineSpout = (): FoeParts => ({
  body:
    matte(
      'M-46,-10C-58,-34 -50,-58 -34,-70L-44,-78L-26,-88L-30,-100L-12,-106L-10,-124L6,-132L14,-112L28,-104L22,-90L40,-78L34,-66C52,-50 58,-28 46,-8C22,6 -24,6 -46,-10Z',
      ['#D6A58C', '#9C6A62', '#F2CDB4'],
      {
        depth: 1.1,
        inside: line(
          'M-36,-68C-12,-56 16,-56 36,-66M-28,-88C-10,-78 12,-78 26,-88M-14,-106C-4,-100 8,-100 16,-108',
          4,
          '#9C6A62',
        ),
      },
    ) +
    spikes(
      [
        [-48, -34, -76, 0.8],
        [50, -32, 78, 0.8],
        [-44, -56, -58, 0.7],
        [46, -56, 60, 0.7],
      ],
      18,
      7,
      bone,
      0.4,
    ),
  eyes: mask(4, -32, 66),
  hat:
    matte('M-14,-122C-16,-136 -8,-142 2,-142C14,-142 22,-136 20,-122C12,-116 -6,-116 -14,-122Z', shell, {
      depth: 0.5,
    }) + shape(ovalPath(3, -134, 10, 5), EMBER.hollow, { ink: 3.5 }),
});

/** A gull that has eaten worse than you. */
export function gullet(): FoeParts {
  // Drawn at positive x for the right side; the left wing is the same markup mirrored, so one edit
  // changes both.
  const wing = matte('M24,-52C48,-60 66,-48 72,-26L60,-30L56,-16L46,-26L40,-14C28,-20 22,-36 24,-52Z', ash, {
    depth: 0.6,
  });
  // Both legs are in leg_l, at x -10 and 12, so there is no leg_r to change with them.
  return {
    arm_l: mirrored(wing),
    arm_r: wing,
    leg_l: line('M-10,-12V0M-18,1H-4', 6) + line('M12,-12V0M6,1H20', 6),
    body:
      matte(
        'M-32,-34C-34,-64 -18,-80 2,-80C22,-80 36,-62 34,-34C30,-12 16,-6 0,-6C-16,-6 -28,-14 -32,-34Z',
        ['#D9D5E3', '#A39CB8', '#F6F4FA'],
        { depth: 0.8 },
      ) + matte('M-10,-78L-18,-94L-4,-86L2,-98L8,-85L20,-92L14,-76Z', ash, { depth: 0.4, ink: 4.5 }),
    eyes: mask(4, -54, 54),
    beak: matte('M-8,-44C10,-50 34,-46 52,-34L40,-30L46,-20C24,-18 2,-22 -8,-32Z', rust, {
      depth: 0.5,
      ink: 4.5,
      inside: line('M-4,-34L44,-31', 4),
    }),
  };
}

export function anchorCrab(): FoeParts {
  // The same path is stroked twice, 13 wide in the default colour and then 5 wide in rust, which
  // leaves an outline of (13 - 5) / 2 = 4 on either side. The wide stroke must come first or it
  // would hide the other. The path holds two limbs, so mirroring it gives four legs.
  const leg =
    line('M44,-26L72,-34L84,-4M36,-18L58,-18L66,2', 13) + line('M44,-26L72,-34L84,-4M36,-18L58,-18L66,2', 5, rust[0]);
  // Drawn about its own origin with the points upwards, then turned by 24 degrees and set at (96,
  // -92). The lower end of the shank, (0, 40), lands near (80, -55), on the claw; if the claw
  // moves, that placing must follow.
  const anchor =
    cord('M0,40V-26M-26,-20C-28,-50 28,-50 26,-20M-14,14H14', 8, iron[0]) +
    matte('M-38,-12L-26,-34L-14,-14ZM38,-12L26,-34L14,-14Z', iron, { depth: 0.4, ink: 4.5 });
  const pincer = matte('M56,-58C84,-66 102,-90 96,-114L80,-100L78,-120C54,-112 42,-86 50,-66Z', rust, {
    depth: 0.8,
    inside: line('M80,-100L70,-84', 4, rust[1]),
  });
  return {
    leg_l: mirrored(leg),
    leg_r: leg,
    arm_l: mirrored(pincer),
    body:
      spikes(
        [
          [-50, -62, -50, 1],
          [-30, -80, -26, 1.2],
          [-4, -88, -2, 1.35],
          [24, -82, 24, 1.2],
          [46, -64, 48, 1],
        ],
        24,
        11,
        bone,
      ) +
      matte('M-64,-36C-66,-66 -36,-84 0,-84C36,-84 66,-66 64,-36C50,-8 -50,-8 -64,-36Z', rust, {
        depth: 1.2,
        inside: line('M-44,-66q6,8 14,2M20,-72q6,8 14,2M-12,-18q10,6 22,0', 3.6, rust[1]),
      }) +
      crack('M38,-62L28,-52L38,-42L30,-34'),
    eyes: mask(-2, -44, 66),
    arm_r:
      matte('M52,-56C66,-58 78,-66 84,-78L98,-70C92,-52 76,-40 58,-42Z', rust, { depth: 0.6 }) +
      at(96, -92, anchor, 24),
  };
}

/** A barge that sank and held a grudge. */
export function oldBarnabarge(): FoeParts {
  // One path serves as clip, dark fill and outline, so the three stay in step. The outline is
  // drawn after the clipped group and outside it, because the clip would cut away the outer half
  // of its 6 units.
  const mouth = 'M-92,-92C-50,-78 50,-78 94,-94C92,-52 58,-26 0,-26C-56,-26 -92,-52 -92,-92Z';
  const barnacle = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      matte('M-16,6L-9,-12H9L16,6C8,11 -8,11 -16,6Z', bone, { depth: 0.5 }) +
        oval(0, -11, 7, 3.5, EMBER.hollow, { ink: 3 }),
      0,
      size,
    );
  const claw = matte(
    'M112,-116C150,-120 172,-92 166,-58L178,-34L160,-40L152,-16L138,-38L122,-24C116,-44 120,-58 130,-66C130,-82 124,-90 106,-92Z',
    shell,
    { depth: 1.1, inside: line('M150,-62L152,-42M136,-62L138,-44', 4, shell[1]) },
  );
  // The ovals in the mouth reach below its lower edge at y -26, the largest from -52 to 4, and the
  // clip leaves their upper parts as a layered glow. The steel zigzag is wider than the mouth,
  // from x -100 to 104, so the clip trims its ends at the lips too.
  return {
    leg_l: matte('M-92,-22L-112,2H-58L-48,-18Z', darkWood, { depth: 0.9 }),
    leg_r: matte('M92,-22L112,2H58L48,-18Z', darkWood, { depth: 0.9 }),
    hat:
      cord('M-4,-180V-296M-54,-264H52', 11, darkWood[0]) +
      matte(
        'M-46,-258H46L56,-200L38,-210L24,-194L6,-208L-12,-192L-28,-208L-54,-196Z',
        ['#CFC7B6', '#968C80', '#F0EADB'],
        { depth: 1, inside: line('M-20,-250L-24,-206M18,-250L20,-206', 3.6, '#968C80') },
      ) +
      flame(-4, -300, 1.1) +
      flame(-54, -272, 0.75) +
      flame(54, -272, 0.75),
    arm_l: mirrored(claw),
    body:
      matte('M-138,-186C-90,-172 90,-172 140,-190L124,-58C112,-16 70,-2 0,-2C-70,-2 -112,-16 -124,-58Z', darkWood, {
        depth: 1.7,
        inside:
          line(
            'M-136,-154C-80,-138 80,-138 138,-156M-130,-122C-80,-106 80,-106 132,-124M-70,-176V-144M28,-172V-140M96,-142V-114M-104,-140V-112M-110,-40C-60,-16 60,-16 112,-42',
            4,
            darkWood[1],
          ) + crack('M-112,-112L-94,-100L-102,-82M112,-106L96,-92L104,-74', 10),
      }) +
      matte('M-146,-196C-90,-178 90,-178 148,-200L146,-178C90,-158 -90,-158 -144,-176Z', olive, { depth: 0.9 }) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(0, -24, 66, 28, '#C8402F') +
          oval(0, -18, 46, 20, EMBER.glow) +
          oval(0, -14, 26, 12, EMBER.core) +
          shape('M-100,-100L-78,-58L-58,-88L-38,-48L-16,-86L6,-50L28,-86L48,-50L66,-88L84,-60L104,-100Z', steel[0], {
            ink: 4.5,
          }),
      ) +
      line(mouth, 6) +
      barnacle(-112, -54, 1) +
      barnacle(104, -52, 0.8) +
      barnacle(-70, -178, 0.9),
    eyes: hollow(
      'M-88,-150C-60,-156 -24,-142 -14,-122C-26,-104 -64,-106 -80,-122ZM90,-152C62,-158 26,-142 16,-122C28,-104 66,-106 82,-124Z',
      [-48, -126, 2],
      [50, -127, 2],
    ),
    arm_r: claw,
  };
}
