/*
 * Draws foes made of drinks, bottles and foam as records of SVG parts. The functions share only
 * the colour sets and the bubble helper, and nothing is kept between calls. Straws and rods are
 * built by stroking one path twice, first wide for the outline and then narrow in colour, so both
 * copies have to be edited together. Light and dirt are passed as inside drawings of the shape
 * they belong to, while held things and hats are added after the piece they must cover.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { moss, bone, rust, burr } = HUSK;
const { steel, red, gold, pink, iron, cloth } = MATTER;
/**
 * The entries are base, dark and light. The baron's bottle and arms both use this set, so they
 * keep matching when it changes.
 */
const GLASS: Tones = ['#7FB06A', '#4F7D58', '#C4E3A4'];
const TIN: Tones = ['#C7586E', '#8A3650', '#EE92A0'];

/**
 * A bubble with a highlight up and to the left. For a size of 10 at 10,-134 the highlight has
 * radius 3 and sits at 7,-137. Its far edge is about 0.72 of the size from the centre, so it stays
 * within the bubble at any positive size. The outline does not scale and looks heavier on small
 * bubbles.
 */
const fizz = (x: number, y: number, size: number): Svg =>
  oval(x, y, size, size, '#E8FBD0', { ink: 3.4 }) +
  oval(x - size * 0.3, y - size * 0.3, size * 0.3, size * 0.3, '#fff');

/** Shaken once too often. */
export const bubbler = (): FoeParts => ({
  hat:
    fizz(-10, -124, 8) +
    fizz(10, -134, 10) +
    fizz(24, -118, 6) +
    matte(ovalPath(2, -106, 32, 9), steel, { depth: 0.4, ink: 4.5 }) +
    oval(8, -106, 10, 3.6, EMBER.hollow),
  body: matte(
    'M-34,-104L-40,-84L-34,-62L-42,-40L-36,-8L-26,0C-8,5 12,5 28,0L40,-8L44,-34L36,-58L44,-82L36,-104C16,-96 -14,-96 -34,-104Z',
    TIN,
    {
      inside:
        line('M-40,-84L-18,-76L-34,-62M44,-82L26,-70L36,-58M-42,-40L-22,-30', 3.8, TIN[1]) +
        shape('M-50,-26L50,-34V-20L-50,-12Z', cloth[0], { opacity: 0.9 }),
    },
  ),
  eyes: mask(2, -56, 58),
});

/** It has been finishing the same drink for years. */
export function slurp(): FoeParts {
  // The straw is the farthest part: it starts at y -92, some 7 units below the top of the body
  // there, so the body hides its end. Its outline of 17 under a colour of 9 leaves 4 on both
  // sides. The red stripes are short strokes along the same bends and must follow if the straw is
  // moved.
  return {
    straw:
      line('M26,-92L40,-140L66,-148', 17) +
      line('M26,-92L40,-140L66,-148', 9, cloth[0]) +
      line('M30,-104L33,-114M36,-126L39,-136M50,-143L58,-146', 9, red[0]),
    body:
      matte(
        'M-70,0C-76,-14 -64,-26 -60,-44C-56,-80 -34,-104 2,-104C38,-104 60,-80 62,-44C64,-26 78,-14 72,0C30,10 -30,10 -70,0Z',
        moss,
        {
          depth: 1.2,
          inside:
            oval(-38, -80, 8, 6, moss[1]) +
            oval(44, -62, 6, 5, moss[1]) +
            oval(-50, -22, 6, 5, moss[1]) +
            line('M-60,-6q10,-10 20,0q10,-10 20,0q10,-10 20,0q10,-10 20,0q10,-10 20,0', 4, moss[2]),
        },
      ) +
      shape('M-40,-44C-14,-36 20,-36 46,-46C42,-22 22,-14 2,-14C-18,-14 -36,-22 -40,-44Z', EMBER.hollow, { ink: 4.5 }) +
      teeth(-36, 42, -42, 6, 12) +
      oval(4, -20, 16, 5, rust[0]),
    eyes: mask(2, -68, 70),
  };
}

/** A cork that never came down. */
export function corkfly(): FoeParts {
  // The vein colour repeats the second tone as a literal, so the two have to be changed together.
  // The root at x 18 lies about 10 units inside the body's side.
  const wing = matte(
    'M18,-56C34,-86 66,-88 76,-72L64,-64L70,-50L52,-48L48,-36C34,-34 20,-42 18,-56Z',
    ['#C9DCCF', '#8BA79A', '#F0F8F2'],
    { depth: 0.7, inside: line('M24,-56L62,-72M24,-52L56,-52', 3, '#8BA79A') },
  );
  // The wings come first so that the body covers their roots. Within the body the legs precede the
  // cork, and the wider cap is added last, overlapping its top by about 10. The sting's point
  // starts at x 54, before its shaft ends at 60, which leaves no gap between them.
  return {
    arm_l: mirrored(wing),
    arm_r: wing,
    body:
      line('M-10,-12L-14,0M10,-12L14,0', 5) +
      matte('M-24,-74H26L32,-18C16,-8 -14,-8 -30,-18Z', burr, {
        depth: 0.8,
        inside: oval(-14, -26, 4, 3, burr[1]) + oval(14, -20, 4, 3, burr[1]) + oval(20, -64, 3, 2.4, burr[1]),
      }) +
      matte('M-32,-88C-14,-96 16,-96 34,-88L30,-70C14,-64 -12,-64 -28,-70Z', burr, { depth: 0.5 }),
    eyes: mask(1, -46, 46, 0.85),
    sting: line('M22,-30L60,-18', 9) + shape('M54,-25L78,-13L54,-11Z', steel[2], { ink: 4 }),
  };
}

/**
 * Assembles a bottle with a label for a belly, a beard, a cap for a crown and a different tool in
 * each hand.
 */
export function bottleBaron(): FoeParts {
  // Only the bare arm is shared by both sides. Tools are added to each side afterwards, since a
  // mirrored tool would appear in both hands.
  const arm = matte('M44,-86C66,-88 80,-70 76,-50C78,-40 68,-34 58,-38C52,-46 54,-60 44,-68Z', GLASS, { depth: 0.7 });
  // Each tool follows its arm, so it lies in front of the hand. The left arm and its tool are
  // still behind the bottle, and the can's edge at x -50 slips just under the glass at -54. The
  // beard comes after the body and covers the label's upper edge, while its top at about -60 stays
  // just below the mask, which ends near -61. The cap overlaps the bottle's neck by 10 and hides
  // the roots of the spikes.
  return {
    arm_l:
      mirrored(arm) +
      at(
        -70,
        -44,
        cord('M0,26V-20', 6, iron[0]) +
          matte(roundedBox(-20, -52, 40, 34, 8), TIN, {
            depth: 0.7,
            inside: line('M-20,-40H20M-20,-30H20', 3, TIN[1]),
          }),
      ),
    body:
      matte('M-18,-150V-124C-18,-112 -54,-104 -54,-74V-12C-30,2 30,2 56,-12V-74C56,-104 20,-112 20,-124V-150Z', GLASS, {
        depth: 1.1,
        inside: line('M-40,-78V-24', 8, '#fff', 0.55),
      }) +
      matte('M-52,-44C-20,-34 22,-34 54,-44L54,-10C20,0 -20,0 -52,-10Z', bone, {
        depth: 0.7,
        inside: line('M-28,-24C-10,-18 12,-18 30,-24', 4, '#A5896F'),
      }) +
      crack('M36,-98L26,-88L36,-78L28,-68', 7),
    eyes: mask(2, -78, 68),
    beard: matte(
      'M2,-50C-10,-60 -28,-58 -44,-44C-32,-42 -18,-38 2,-42C22,-38 36,-42 48,-44C32,-58 14,-60 2,-50Z',
      rust,
      { depth: 0.5, ink: 4.5 },
    ),
    hat:
      spikes(
        [
          [-20, -160, -34, 0.9],
          [0, -166, 0, 1.1],
          [20, -160, 34, 0.9],
        ],
        20,
        9,
        bone,
      ) +
      matte('M-28,-162L30,-162L36,-144L26,-148L16,-140L6,-148L-4,-140L-14,-148L-24,-140L-34,-144Z', red, {
        depth: 0.6,
      }),
    arm_r:
      arm +
      at(
        70,
        -42,
        line('M0,30V-66', 11) +
          line('M0,30V-66', 4, steel[0]) +
          line('M0,-66C-16,-70 -14,-88 0,-86C12,-84 10,-70 2,-74', 10) +
          line('M0,-66C-16,-70 -14,-88 0,-86C12,-84 10,-70 2,-74', 4, steel[0]),
        12,
      ),
  };
}

/** Her court is mostly gas. */
export function queenFizzabel(): FoeParts {
  // Clip, filling and outline all use this path. The glow ovals are centred around its lowest
  // point, 4,-84, so the clip lets little more than their upper halves show.
  const mouth = 'M-50,-126C-24,-114 30,-114 56,-128C54,-100 34,-84 4,-84C-28,-84 -48,-100 -50,-126Z';
  // The root reaches in to x 82, behind the glass wall, so the left copy joins the body without a
  // gap; the right one is painted over it.
  const arm = matte(
    'M84,-130C114,-138 142,-114 140,-84C146,-68 138,-48 122,-48C106,-50 102,-64 108,-78C112,-90 104,-100 82,-102Z',
    pink,
    { depth: 1 },
  );
  // Puffs are slightly flattened: a size of 40 is 40 wide and 36.8 high from the centre.
  const foam = (x: number, y: number, size: number): Svg => oval(x, y, size, size * 0.92, '#FFF6E6', { ink: 5 });
  // The order inside the hat matters most. The straw comes first so that the foam hides its foot,
  // then the puffs, where later ones lie in front, as the two low ones at y -218 do. The crown is
  // added over the foam, since the top puff reaches to about -281 and would cover the crown's base
  // at -268. The flames stand on the crown's tips and come last. The mouth's outline is drawn
  // after the clip to keep its full width.
  return {
    arm_l: mirrored(arm),
    body:
      matte('M-66,-18L-88,2H92L68,-18Z', gold, { depth: 1 }) +
      matte(
        'M-104,-202L-84,-58C-76,-28 -40,-14 2,-14C44,-14 80,-28 88,-58L108,-202C50,-226 -46,-226 -104,-202Z',
        pink,
        {
          depth: 1.7,
          inside:
            line('M-82,-170L-68,-64', 10, '#fff', 0.6) +
            oval(60, -60, 6, 6, pink[2]) +
            oval(72, -88, 4, 4, pink[2]) +
            oval(-44, -44, 5, 5, pink[2]) +
            oval(40, -36, 4, 4, pink[2]) +
            crack('M88,-156L74,-144L84,-130L74,-118M-88,-110L-76,-100L-84,-88', 10),
        },
      ) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(4, -84, 42, 18, '#C8402F') +
          oval(4, -80, 28, 11, EMBER.glow) +
          teeth(-48, 54, -126, 7, 18) +
          teeth(-32, 40, -84, 5, -14),
      ) +
      line(mouth, 5),
    eyes: hollow(
      'M-70,-172C-46,-182 -14,-166 -4,-148C-16,-130 -48,-132 -64,-148ZM78,-172C54,-182 22,-166 12,-148C24,-130 56,-132 72,-148Z',
      [-35, -151, 1.9],
      [44, -151, 1.9],
    ),
    hat:
      line('M56,-216L88,-296', 20) +
      line('M56,-216L88,-296', 11, cloth[0]) +
      line('M62,-230L66,-240M72,-256L76,-266M82,-280L86,-290', 11, red[0]) +
      foam(-88, -214, 26) +
      foam(92, -212, 26) +
      foam(-56, -234, 32) +
      foam(58, -232, 32) +
      foam(0, -244, 40) +
      foam(-26, -218, 28) +
      foam(32, -218, 28) +
      matte('M-34,-268L-42,-304L-20,-290L0,-316L20,-290L44,-304L36,-268C14,-260 -12,-260 -34,-268Z', gold, {
        depth: 0.8,
      }) +
      flame(-42, -306, 0.65) +
      flame(0, -318, 0.85) +
      flame(44, -306, 0.65),
    arm_r: arm,
  };
}
