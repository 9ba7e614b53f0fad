/*
 * Draws foes of clay, ash and metal as records of SVG parts, without keeping any state between
 * calls. Small helpers inside the functions build a foot, leg or arm once and reuse it at another
 * x or mirrored. Whether a limb disappears behind the body or lies over it depends on the place of
 * its key in the returned record, so moving a key changes the picture. Faces come from mask where
 * its standard outline will do and from hollow where a foe has sockets of its own.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { ash, rust, bone, dusk } = HUSK;
const { iron, copper, gold, wood } = MATTER;
/**
 * CLAY[1] is used alone for the grooves and joints drawn on clay shapes, so the second entry has
 * to stay darker than the first for them to show.
 */
const CLAY: Tones = ['#C97C5C', '#8F4E48', '#EBA982'];
/**
 * Single entries are used as well: the light SOOT[2] colours the moth's feelers and SOOT[0] fills
 * the ox's muzzle.
 */
const SOOT: Tones = ['#6C5A66', '#473A4C', '#93808A'];

/** A pot that was fired once too often. */
export const kilnling = (): FoeParts => ({
  body:
    matte('M-38,-58C-50,-38 -46,-8 -24,0C-8,4 10,4 26,0C48,-8 50,-38 38,-58Z', CLAY, {
      depth: 0.9,
      inside: line('M-42,-18L-32,-12L-22,-20L-10,-12L2,-20L14,-12L26,-20L38,-12L46,-18', 3.4, CLAY[1]),
    }) + matte('M-44,-66C-20,-58 20,-58 44,-66L42,-52C20,-44 -20,-44 -42,-52Z', CLAY, { depth: 0.5, ink: 4.5 }),
  eyes: mask(3, -34, 58),
  hat:
    flame(2, -98, 0.95) +
    matte(roundedBox(-12, -98, 28, 16, 5), iron, { depth: 0.4, ink: 4.5 }) +
    matte('M-40,-64C-38,-82 -16,-90 2,-90C20,-90 42,-82 42,-64C20,-56 -20,-56 -40,-64Z', CLAY, { depth: 0.7 }),
});

/** Ash with wings; it still smells of the letter it was. */
export function cinderMoth(): FoeParts {
  // The lower wing is added second and overlaps the upper one. In the spot, the small core must
  // follow the larger glow or it would be covered. The root starts at x 12, well inside the body's
  // edge at about 24, so that no gap shows at the joint.
  const wing =
    matte('M12,-66C34,-104 74,-104 84,-84L74,-74L80,-60L66,-54L66,-40C44,-36 22,-44 12,-58Z', SOOT, {
      depth: 0.9,
      inside:
        line('M18,-62C36,-74 56,-80 74,-78M18,-56C36,-58 52,-56 64,-48', 3.4, SOOT[1]) +
        oval(54, -70, 8, 7, EMBER.glow) +
        oval(54, -70, 3.5, 3, EMBER.core),
    }) + matte('M12,-44C32,-46 52,-36 54,-18L42,-20L36,-8C20,-12 10,-28 12,-44Z', SOOT, { depth: 0.6 });
  // Both wings come before the body here, so it hides both roots and the figure stays even on its
  // two sides.
  return {
    arm_l: mirrored(wing),
    arm_r: wing,
    body:
      cord('M-8,-88C-12,-104 -22,-108 -30,-106M10,-88C14,-104 24,-108 32,-106', 4, SOOT[2], 3) +
      matte('M-22,-66C-24,-86 -12,-94 1,-94C14,-94 26,-86 24,-66C26,-40 16,-14 0,0C-16,-14 -26,-40 -22,-66Z', ash, {
        depth: 0.7,
        inside: line('M-22,-44L-12,-36L0,-44L12,-36L24,-44M-16,-28L-8,-22L0,-28L8,-22L18,-28', 3.4, ash[1]),
      }),
    eyes: mask(2, -68, 44, 0.86),
  };
}

/** A piece of wall that walked off. */
export function brickback(): FoeParts {
  // x is the middle of the foot, which widens from 32 at the top to 36 at the ground. With -30 and
  // 30 the feet leave a gap of 24 between them.
  const foot = (x: number): Svg =>
    matte(`M${x - 16},-18L${x - 18},0C${x - 8},4 ${x + 8},4 ${x + 18},0L${x + 16},-18Z`, SOOT, { depth: 0.6 });
  // The inner edge lies at x 44 to 50, inside the wall's side at 62, so the shoulder overlaps the
  // body. The joint lines belong to the arm and are mirrored with it.
  const arm = matte('M48,-72C72,-72 84,-54 80,-36L84,-14H48L50,-36C54,-46 52,-52 44,-54Z', CLAY, {
    depth: 0.8,
    inside: line('M50,-30H84M66,-28V-14M58,-48H80', 3.4, CLAY[1]),
  });
  // The legs precede the body, whose sagging lower edge covers their tops. The left arm is partly
  // hidden by the wall, while the right arm comes last and lies over it. The mouth needs no clip:
  // its teeth start at -29 and are 12 high, which fits between its edges at -44 and -28.
  return {
    arm_l: mirrored(arm),
    leg_l: foot(-30),
    leg_r: foot(30),
    body: matte('M-60,-12V-64H-52V-92H-30V-112H-4V-100H22V-116H46V-90H56V-60H62V-12C30,-4 -30,-4 -60,-12Z', CLAY, {
      depth: 1.2,
      inside: line(
        'M-60,-64H62M-60,-38H62M-52,-90H56M-30,-112V-90M0,-100V-64M28,-90V-64M-30,-90V-64M-40,-64V-38M-8,-38V-4M38,-64V-38M-36,-38V-6M24,-38V-6M10,-64V-38',
        3.8,
        CLAY[1],
      ),
    }),
    eyes: mask(2, -70, 74, 1.25),
    mouth: shape('M-24,-44L28,-44L24,-28H-20Z', EMBER.hollow, { ink: 4 }) + teeth(-20, 24, -29, 4, -12),
    arm_r: arm,
  };
}

/** An ox that is mostly hot air. */
export function bellowsOx(): FoeParts {
  // The hoof starts at -12, 4 above the end of the shin at -8, and is added second, so it covers
  // the join.
  const leg = (x: number): Svg =>
    matte(`M${x - 11},-34L${x - 11},-8H${x + 11}L${x + 11},-34Z`, SOOT, { depth: 0.5, ink: 4.5 }) +
    matte(`M${x - 13},-12L${x - 14},1H${x + 14}L${x + 13},-12Z`, iron, { depth: 0.4, ink: 4.5 });
  // Each leg key holds two legs, and from back to front they alternate: -48 left, -22 right, 14
  // left, 38 right. Anything done to one part therefore affects both of its legs. The body follows
  // and hides the leg tops at -34. The head is seen from the side, so hollow gets null for the
  // second eye. The nose ring is a stroke of 8 under one of 3, which leaves a rim of 2.5 on both
  // sides.
  return {
    leg_l: leg(-48) + leg(14),
    leg_r: leg(-22) + leg(38),
    body:
      matte('M-82,-62L-98,-76L-96,-54L-80,-48Z', copper, { depth: 0.5 }) +
      matte('M-74,-76L44,-106L50,-92L-72,-64ZM-74,-34L40,-20L44,-34L-72,-48Z', wood, { depth: 0.9 }) +
      matte(
        'M-72,-66L-52,-70L-42,-62L-30,-78L-16,-64L-4,-86L10,-66L24,-94L36,-70L48,-92V-34L34,-46L22,-26L8,-42L-6,-28L-18,-42L-32,-32L-44,-42L-56,-38L-72,-46Z',
        dusk,
        { depth: 1.1, inside: line('M-30,-78V-34M-4,-86V-30M24,-94V-28', 3.6, dusk[1]) },
      ) +
      spikes(
        [
          [-40, -88, -20, 0.9],
          [-14, -94, -12, 1.1],
          [14, -102, -10, 1.2],
        ],
        22,
        10,
        bone,
      ) +
      crack('M-54,-46L-44,-54L-48,-62', 7),
    head:
      matte('M38,-88C54,-98 78,-90 86,-68L94,-40C96,-24 82,-16 66,-20C48,-26 36,-46 34,-66Z', rust, {
        depth: 0.9,
        inside: shape('M74,-44C84,-46 96,-40 96,-28C92,-14 74,-14 68,-22C66,-32 68,-40 74,-44Z', SOOT[0]),
      }) +
      oval(80, -30, 3, 4.5, '#2B1D40') +
      line(ovalPath(88, -18, 9, 9), 8) +
      line(ovalPath(88, -18, 9, 9), 3, gold[0]) +
      matte(
        'M48,-90C34,-98 28,-114 38,-126C42,-112 54,-106 64,-104L62,-90ZM74,-86C92,-90 104,-104 98,-120C90,-110 78,-106 70,-102Z',
        bone,
        { depth: 0.6 },
      ) +
      hollow('M52,-74C62,-80 80,-72 82,-60C76,-52 58,-54 54,-60Z', [68, -64, 1.15], null),
  };
}

/** She pours herself into her work. */
export function madameCrucible(): FoeParts {
  // The lowest point is at 2,-50, and the glow ovals below are centred near it. The clip removes
  // the half that would hang over the chin. Moving the mouth means moving the ovals and both rows
  // of teeth as well.
  const mouth = 'M-54,-96C-28,-84 32,-84 58,-98C56,-66 34,-50 2,-50C-30,-50 -54,-66 -54,-96Z';
  // The hand ends near 134,-60, which is where the tongs are placed; a new arm shape needs a new
  // position for them.
  const arm = matte(
    'M92,-138C124,-146 150,-122 148,-92C150,-76 144,-66 134,-60L112,-68C120,-84 116,-100 92,-106Z',
    SOOT,
    { depth: 1 },
  );
  // Both legs of the tongs start at 0,20 and meet again near -78. The flame is added last so that
  // it burns in front of the jaws.
  const tongs =
    cord('M0,20L-14,-40C-20,-60 -12,-74 0,-78M0,20L14,-40C22,-58 16,-72 6,-78', 7, iron[0]) + flame(2, -72, 0.9);
  // The tongs are placed separately on each side, with opposite tilts of -16 and 16, and are not
  // part of the mirrored arm. In the hat, the flames come first so that the iron rim hides their
  // roots, and the drips last so that they run over the rim. The hat must also stay after the body
  // and eyes, because the drips reach down to about -140, onto the face.
  return {
    arm_l: mirrored(arm) + at(-132, -58, tongs, -16),
    body:
      matte('M-62,-22L-84,2H84L62,-22Z', iron, { depth: 1 }) +
      matte('M-112,-186C-118,-110 -100,-40 -56,-16C-20,-8 22,-8 58,-16C102,-40 120,-110 114,-186Z', CLAY, {
        depth: 1.7,
        inside:
          line(
            'M-104,-132C-60,-112 60,-112 106,-132M-84,-54L-66,-42L-48,-54L-30,-42L-12,-54L6,-42L24,-54L42,-42L60,-54L78,-44',
            4.5,
            CLAY[1],
          ) + crack('M-96,-112L-80,-98L-90,-80M94,-102L80,-86L90,-70', 10),
      }) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(2, -50, 44, 20, '#C8402F') +
          oval(2, -46, 28, 12, EMBER.glow) +
          teeth(-52, 56, -96, 7, 20) +
          teeth(-34, 38, -50, 5, -15),
      ) +
      line(mouth, 5) +
      oval(-76, -92, 12, 7, '#E8405E', { opacity: 0.5 }) +
      oval(82, -92, 12, 7, '#E8405E', { opacity: 0.5 }),
    eyes: hollow(
      'M-74,-152C-50,-162 -18,-146 -8,-126C-20,-108 -54,-110 -68,-126ZM78,-152C54,-162 22,-146 12,-126C24,-108 58,-110 72,-126Z',
      [-38, -130, 1.9],
      [42, -130, 1.9],
    ),
    hat:
      flame(-84, -206, 1.5) +
      flame(-44, -216, 2) +
      flame(2, -222, 2.4) +
      flame(48, -216, 2) +
      flame(88, -206, 1.5) +
      matte('M-126,-212C-70,-192 70,-192 128,-212L122,-178C70,-158 -70,-158 -120,-178Z', iron, {
        depth: 1.1,
        inside: line('M-114,-190C-60,-172 60,-172 116,-190', 4, iron[1]),
      }) +
      matte(
        'M-72,-186C-66,-166 -70,-150 -78,-150C-86,-150 -86,-168 -84,-188ZM30,-178C34,-156 30,-140 24,-140C16,-140 18,-160 16,-178Z',
        ['#FF9D1F', '#E0622B', '#FFD24A'],
        { depth: 0.5, ink: 4.5 },
      ),
    arm_r: arm + at(134, -58, tongs, 16),
  };
}
