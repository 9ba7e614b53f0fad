/*
 * Builds the five foes of the hollow_star world, each as a record of SVG strings keyed by body
 * part. The small ones are written as one expression; the larger ones first put limbs and props
 * into constants, then reuse, mirror or move them while filling the record. Nothing is shared
 * between calls except the colour constants, so drawing a foe twice gives the same strings. The
 * order of the keys counts, because foeFigures joins the values as they come and later parts cover
 * earlier ones. The keys must also match the joints of the foe in FOES, or pictures.ts throws.
 */
import { cord, crack, emberEye, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, line, mirrored, oval, roundedBox, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { ash, bone } = HUSK;
const { gold, iron, red, purple, wood } = MATTER;
/**
 * The body colour of glimmer and starPorter, given as base, darker and lighter tone.
 */
const PEARL: Tones = ['#CDB9E4', '#8F78B8', '#F6ECFF'];
/**
 * Dark tones for darkLamp and theHush. nightpetal.ts has a NIGHT with other values, so the two
 * can't be swapped or merged without changing colours.
 */
const NIGHT: Tones = ['#4A3A74', '#2F2352', '#7A68A8'];

/** A splinter of a wish nobody finished. */
export const glimmer = (): FoeParts => ({
  body: matte('M2,-86L16,-54L48,-58L28,-34L46,-6L14,-14L0,2L-12,-14L-44,-4L-26,-34L-46,-56L-14,-54Z', PEARL, {
    depth: 0.9,
    inside: line('M2,-80V-58M40,-54L26,-44M-40,-52L-24,-44', 4, '#fff', 0.9),
  }),
  eyes: mask(2, -36, 44, 0.86),
});

/** It remembers light, and resents you for having some. */
export const darkLamp = (): FoeParts => ({
  hat:
    line('M-16,-108C-14,-130 18,-130 20,-108', 12) +
    line('M-16,-108C-14,-130 18,-130 20,-108', 4.5, iron[0]) +
    matte('M-38,-90L-18,-112H22L42,-90C20,-82 -16,-82 -38,-90Z', iron, { depth: 0.7 }),
  body:
    matte('M-32,-90L-38,-20H42L36,-90C14,-82 -12,-82 -32,-90Z', NIGHT, { depth: 0.9 }) +
    line('M-34,-88L-38,-20M38,-88L42,-20', 12) +
    line('M-34,-88L-38,-20M38,-88L42,-20', 4.5, iron[0]) +
    matte('M-48,-26C-20,-16 24,-16 52,-26L46,-2C20,6 -16,6 -42,-2Z', iron, { depth: 0.7 }),
  eyes: emberEye(-12, -58, 1.3) + emberEye(17, -58, 1.25, -1),
  smoke: line('M2,-118q-9,-9 0,-18t0,-18', 4.5, ash[0]),
});

/**
 * The key `mask` below is a part, the bone plate in front of the hood, and has nothing to do with
 * the imported mask() that other foes use for their eyes. The eyes here come from hollow(), and
 * they follow the plate because it would hide them otherwise.
 */
export function quietOne(): FoeParts {
  // The shaft ends at y -92 while the lantern starts at -96. The last line, 8 wide and centred on
  // -96, reaches down to -92 and closes that gap. The bright core sits 2 left of and 3 above the
  // middle of the glow, and has to come after it to be seen.
  const staff =
    cord('M60,0V-92', 6, ash[0]) +
    matte('M44,-96L48,-126H74L78,-96Z', ash, { depth: 0.5, ink: 4.5 }) +
    oval(61, -110, 9, 10, EMBER.glow, { ink: 4 }) +
    oval(59, -113, 4, 4.5, EMBER.core) +
    line('M61,-126V-134', 10) +
    line('M48,-96H74', 8);
  // The arm follows the weapon so that the hand, which spans about x 49 to 74, closes over the
  // shaft at x 60. The sleeve is the same curve drawn twice, 18 wide and then 9 wide in ash, which
  // leaves a border of (18 - 9) / 2 = 4.5 on either side. Both curves have to be changed together.
  return {
    body: matte(
      'M-44,-2C-38,-34 -42,-70 -38,-94C-34,-122 -8,-134 22,-144C22,-128 38,-116 40,-92C44,-66 36,-34 42,-2L30,-10L20,4L8,-8L-4,5L-16,-8L-28,4Z',
      ash,
      { inside: line('M-22,-36C-25,-26 -26,-14 -27,-4M2,-32V-10M25,-36C28,-26 29,-16 30,-8', 3.4, ash[1]) },
    ),
    mask: matte('M-27,-92C-24,-110 26,-112 32,-92C36,-74 24,-50 5,-46C-12,-50 -31,-74 -27,-92Z', bone, {
      depth: 0.8,
      inside: line('M1,-59Q6,-61 11,-59', 4, '#8A6E5C'),
    }),
    eyes: hollow(
      'M-20,-88C-12,-94 2,-86 2,-76C-4,-68 -18,-74 -20,-88ZM28,-90C20,-96 10,-86 10,-76C16,-68 26,-74 28,-90Z',
      [-9, -80, 0.95],
      [19, -81, 0.9],
    ),
    weapon: staff,
    arm_r:
      line('M20,-34C32,-36 44,-38 54,-40', 18) +
      line('M20,-34C32,-36 44,-38 54,-40', 9, ash[0]) +
      matte('M49,-44C56,-54 73,-50 74,-38C73,-26 57,-24 49,-31Z', ash, { depth: 0.5, ink: 4.5 }),
  };
}

/** He carries what others dreamed and left behind. */
export function starPorter(): FoeParts {
  // The trunk is kept out of this string because the arm is used for both sides, and only the left
  // one carries something.
  const arm = matte('M46,-74C70,-84 96,-72 102,-52L86,-50L80,-38C66,-44 54,-50 44,-52Z', PEARL, { depth: 0.7 });
  // Drawn around its own origin, with the box from x -34 to 34, so that it can be placed and
  // tilted as one piece. The lock comes after the box and its straps to lie on top of them.
  const trunk =
    matte(roundedBox(-34, -32, 68, 54, 8), wood, { depth: 0.9, inside: line('M-18,-34V24M18,-34V24', 7, wood[1]) }) +
    matte(roundedBox(-9, -12, 18, 16, 4), gold, { depth: 0.4, ink: 4 }) +
    line('M-14,-34C-12,-46 12,-46 14,-34', 8);
  // The trunk is moved to (-92, -26) after the arm has been mirrored, so its position is already
  // that of the left side and it isn't flipped itself. The legs precede the body, which hides
  // their upper ends. The hat follows the eyes because its tassel hangs down to y -72, into the
  // height of the face.
  return {
    arm_l: mirrored(arm) + at(-92, -26, trunk, -6),
    leg_l: matte('M-36,-26L-52,4L-26,-4L-10,-20Z', PEARL, { depth: 0.6 }),
    leg_r: matte('M36,-26L52,4L26,-4L10,-20Z', PEARL, { depth: 0.6 }),
    body:
      spikes(
        [
          [-42, -84, -58, 1.1],
          [44, -84, 58, 1.1],
        ],
        26,
        13,
        PEARL,
      ) +
      matte(
        'M-52,-60C-54,-96 -28,-116 2,-116C32,-116 58,-96 56,-60C52,-28 28,-14 2,-14C-24,-14 -50,-28 -52,-60Z',
        PEARL,
        { depth: 1.1 },
      ) +
      matte('M-48,-42C-20,-30 24,-30 52,-42C48,-20 26,-10 2,-10C-22,-10 -44,-20 -48,-42Z', red, {
        depth: 0.8,
        inside: oval(2, -27, 4, 4, gold[0]) + oval(2, -17, 3.4, 3.4, gold[0]),
      }) +
      crack('M38,-92L28,-82L38,-72', 6),
    eyes: mask(2, -68, 74),
    hat:
      matte('M-30,-108L-26,-138C-10,-146 14,-146 30,-138L34,-108C14,-98 -10,-98 -30,-108Z', red, { depth: 0.7 }) +
      matte('M-34,-114C-10,-104 14,-104 38,-114L38,-102C14,-92 -10,-92 -34,-102Z', gold, { depth: 0.4, ink: 4.5 }) +
      line('M30,-106C42,-88 30,-74 18,-72', 3.6),
    arm_r: arm,
  };
}

/** The silence itself. There is nobody in the cloak; there is only more of it. */
export function theHush(): FoeParts {
  const sleeve = matte(
    'M74,-158C116,-170 146,-138 148,-96L164,-58L142,-66L136,-38L120,-62L104,-46L102,-74C104,-98 92,-112 72,-116Z',
    NIGHT,
    { depth: 1.3, inside: line('M104,-142C124,-130 132,-108 132,-86', 4.5, NIGHT[1]) },
  );
  // The fingers are drawn twice along the same path, 10 wide and then 4 wide in bone, which leaves
  // a border of 3 on either side. Both uses below put the hand before the sleeve, so the hem wins
  // where they overlap.
  const hand =
    line('M120,-52L114,-26M130,-48L134,-22M140,-54L152,-32', 10) +
    line('M120,-52L114,-26M130,-48L134,-22M140,-54L152,-32', 4, bone[0]);
  // Position and size of the pairs of eyes in the cloak. The position is that of the first eye;
  // the second is placed 24 times the size to its right, so small pairs also stand closer
  // together. For [-62, -72, 0.9] that is x -62 + 21.6 = -40.4.
  const watching = [
    [-62, -72, 0.9],
    [58, -58, 0.85],
    [-34, -38, 0.7],
    [26, -92, 0.75],
    [76, -96, 0.6],
    [-84, -110, 0.6],
  ];
  // The small eyes are part of the body and stay with the cloak, while the large pair is a part of
  // its own. Both lists end in join(''), since adding a bare array to a string would put commas
  // into the SVG. The flames repeat the four peaks of the crown, each 2 higher: the peak at (-24,
  // -340) gets its flame at y -342.
  return {
    arm_l: mirrored(hand + sleeve),
    body:
      matte(
        'M-132,0C-118,-60 -124,-130 -96,-186C-70,-228 -30,-238 4,-240C40,-236 78,-226 100,-184C126,-130 120,-60 134,0L112,-16L94,6L72,-14L50,8L28,-12L4,8L-20,-12L-42,8L-64,-14L-88,6L-108,-16Z',
        NIGHT,
        {
          depth: 1.8,
          inside:
            line('M-70,-60C-78,-40 -80,-24 -84,-6M0,-50V-10M70,-60C78,-40 80,-24 84,-6', 5, NIGHT[1]) +
            crack('M-104,-96L-90,-84L-100,-68M108,-120L94,-108L104,-92', 10),
        },
      ) + watching.map(([x, y, size]) => emberEye(x, y, size) + emberEye(x + 24 * size, y, size, -1)).join(''),
    head:
      matte('M-92,-176C-104,-250 -60,-300 14,-318C12,-296 98,-270 96,-180C70,-130 -62,-126 -92,-176Z', NIGHT, {
        depth: 1.6,
        inside: line('M-78,-200C-78,-250 -40,-284 0,-298', 5, NIGHT[2]),
      }) +
      shape(
        'M-64,-190C-66,-240 -30,-262 4,-262C40,-262 72,-240 70,-190C66,-152 40,-138 4,-138C-34,-138 -62,-152 -64,-190Z',
        '#1B1330',
        { ink: 5 },
      ) +
      teeth(-28, 38, -162, 6, 14, EMBER.glow),
    eyes: emberEye(-28, -204, 2.4) + emberEye(38, -204, 2.4, -1),
    hat:
      matte(
        'M-60,-266L-78,-318L-46,-300L-24,-340L6,-308L38,-342L56,-300L88,-316L68,-262C36,-290 -28,-292 -60,-266Z',
        purple,
        { depth: 1 },
      ) +
      [
        [-78, -320, 0.7],
        [-24, -342, 0.9],
        [38, -344, 0.9],
        [88, -318, 0.7],
      ]
        .map(([x, y, size]) => flame(x, y, size))
        .join(''),
    arm_r: hand + sleeve,
  };
}
