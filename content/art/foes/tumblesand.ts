/*
 * Draws five foes as SVG markup, each a record of named parts whose pieces are painted in the
 * order they are joined. The simpler ones are single expressions, while the others first define
 * small helpers or constants for what they repeat, such as a cactus, a tower or an arm. Those
 * helpers work out their paths from a position and a size, so the pieces placed on top by fixed
 * numbers have to be moved by hand when a size changes.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { bone, rust, burr } = HUSK;
const { gold, wood, pine, iron, red } = MATTER;
const LEATHER: Tones = ['#B5714E', '#7C4641', '#DB9C72'];
const SAND: Tones = ['#DDA65E', '#A87143', '#F6CF8E'];

/** A purse that closed on a finger once, and liked it. */
export const sandpurse = (): FoeParts => ({
  body: matte('M-36,-62C-60,-40 -54,-6 -30,0C-10,5 12,5 32,0C56,-6 62,-40 38,-62Z', LEATHER, {
    depth: 0.9,
    inside: line('M-30,-58C-40,-40 -40,-20 -34,-6M32,-58C42,-40 42,-20 36,-6', 3.6, LEATHER[1]),
  }),
  eyes: mask(2, -32, 62),
  hat:
    shape('M-40,-62L-34,-70H36L42,-62L34,-56H-32Z', EMBER.hollow, { ink: 4 }) +
    matte(
      'M-46,-68C-44,-92 -20,-102 1,-102C24,-102 46,-92 48,-68L38,-60L28,-72L16,-60L4,-72L-8,-60L-20,-72L-32,-60Z',
      gold,
      { depth: 0.7 },
    ) +
    oval(-7, -104, 7, 7, gold[0], { ink: 4.5 }) +
    oval(9, -104, 7, 7, gold[1], { ink: 4.5 }),
});

/** Three voices, one note. */
export function cactusChoir(): FoeParts {
  // Takes the top of the prickly stretch and its length; rows run downwards from y.
  const needles = (x: number, y: number, height: number): Svg => {
    let path = '';
    // Adds a left and a right needle every 18 units, the right one 8 lower. The middle cactus
    // passes 112 * 0.6 = 67.2, and 67.2 / 18 is about 3.7, so i runs from 0 to 3 and gives four
    // rows. A height of 0 would give an empty path.
    for (let i = 0; i < height / 18; i++) path += `M${x - 5},${y + i * 18}l-5,-3M${x + 5},${y + 8 + i * 18}l5,-3`;
    return line(path, 3, pine[2]);
  };
  // x is the middle, width is half the real width, and height is positive although y grows
  // downwards, so it is negated in the path. For width 27 and height 112 the cactus is 54 wide,
  // its shoulders start at y -67.2 and its point is at -120.
  const cactus = (x: number, width: number, height: number): Svg =>
    matte(
      `M${x - width},-4L${x - width},${-height * 0.6}L${x - width * 0.6},${-height}L${x},${-height - 8}L${x + width * 0.6},${-height}L${x + width},${-height * 0.6}V-4C${x + width * 0.5},3 ${x - width * 0.5},3 ${x - width},-4Z`,
      pine,
      {
        depth: 0.8,
        inside: line(`M${x - width * 0.35},${-height * 0.9}V0M${x + width * 0.35},${-height * 0.9}V0`, 3.2, pine[1]),
      },
    ) + needles(x, -height * 0.84, height * 0.6);
  // Gives a side cactus its own face, with the eyes 15 above the mouth and 7 to either side.
  const singing = (x: number, y: number): Svg =>
    oval(x, y, 8, 9, EMBER.hollow, { ink: 4 }) +
    oval(x - 7, y - 15, 3.4, 2.6, EMBER.glow) +
    oval(x + 7, y - 15, 3.4, 2.6, EMBER.glow);
  // The sand comes last in the body so that it buries the foot of the middle cactus. The flower is
  // one petal turned five times by 72 degrees, a full circle, with the disc painted last over the
  // petals' roots. Its y of -122 fits the cactus point at -120 and does not follow from the
  // height.
  return {
    arm_l: cactus(-36, 18, 74) + singing(-36, -34),
    arm_r: cactus(38, 18, 64) + singing(38, -28),
    body:
      cactus(0, 27, 112) +
      oval(2, -38, 11, 12, EMBER.hollow, { ink: 4.5 }) +
      oval(2, -34, 5, 5, rust[0]) +
      matte('M-62,2L-48,-12L-32,0L-16,-12L0,0L18,-12L34,0L50,-10L64,2C30,12 -30,12 -62,2Z', SAND, { depth: 0.6 }),
    eyes: mask(2, -74, 48, 0.95),
    hat:
      [0, 72, 144, 216, 288]
        .map((angle) => at(0, -122, matte('M-7,0C-9,-14 9,-14 7,0Z', red, { depth: 0.4, ink: 4 }), angle))
        .join('') + oval(0, -122, 5, 5, gold[0], { ink: 3.5 }),
  };
}

/**
 * The spikes are joined before the ball, which then lies over them. Their third number runs from
 * -92 at the left to 92 at the right, so that they fan out over the top and sides.
 */
export const dustkin = (): FoeParts => ({
  body:
    spikes(
      [
        [-34, -20, -92, 0.9],
        [-34, -38, -66, 1],
        [-24, -54, -40, 1.1],
        [-8, -62, -14, 1.2],
        [10, -62, 14, 1.2],
        [26, -54, 40, 1.1],
        [36, -38, 66, 1],
        [36, -20, 92, 0.9],
      ],
      17,
      9,
      burr,
      0.4,
    ) +
    matte('M-36,-28C-38,-52 -18,-64 1,-64C20,-64 40,-52 38,-28C36,-8 18,0 1,0C-16,0 -34,-8 -36,-28Z', burr, {
      depth: 0.8,
      inside: line('M-22,-50q8,4 6,10M18,-54q10,4 8,12M-24,-12q8,-2 12,4', 3.4, burr[1]),
    }),
  eyes: mask(2, -30, 52),
});

export function hourglassGuard(): FoeParts {
  const arm = matte('M46,-92C64,-94 76,-80 74,-62C76,-50 68,-44 58,-46C52,-52 54,-66 46,-74Z', wood, { depth: 0.6 });
  const glass: Tones = ['#BFE0E6', '#8CB8C6', '#EFFBFD'];
  // The posts run from y -120 to -26, exactly from the lower edge of the top plate (-138 + 18) to
  // the upper edge of the bottom one, so plates and posts must change together. Each post is a
  // stroke 12 wide with one 4.5 wide over it, which leaves a dark edge of 3.75 on either side. The
  // falling sand ends at -50, below the heap's peak at -58, so no gap shows.
  return {
    arm_l: mirrored(arm),
    leg_l: matte('M-38,-14L-42,2H-14L-14,-14Z', iron, { depth: 0.5 }),
    leg_r: matte('M38,-14L42,2H14L14,-14Z', iron, { depth: 0.5 }),
    body:
      matte(
        'M-38,-124H38C40,-100 18,-88 12,-74C18,-58 40,-46 38,-20H-38C-40,-46 -18,-58 -12,-74C-18,-88 -40,-100 -38,-124Z',
        glass,
        {
          inside:
            shape('M-34,-20C-30,-42 -8,-50 0,-58C8,-50 30,-42 34,-20Z', SAND[0]) + shape('M-3,-80H3V-50H-3Z', SAND[0]),
        },
      ) +
      matte(roundedBox(-52, -26, 104, 16, 6), wood, { depth: 0.7 }) +
      matte(roundedBox(-54, -138, 108, 18, 6), wood, { depth: 0.7 }) +
      line('M-42,-120V-26M42,-120V-26', 12) +
      line('M-42,-120V-26M42,-120V-26', 4.5, wood[2]) +
      spikes(
        [
          [-40, -138, -16, 1],
          [-14, -138, -5, 1.2],
          [14, -138, 5, 1.2],
          [40, -138, 16, 1],
        ],
        20,
        9,
        bone,
      ) +
      crack('M22,-40L12,-32L20,-24', 7),
    eyes: mask(0, -102, 62),
    arm_r:
      arm +
      at(
        68,
        -54,
        cord('M0,44V-92', 6.5, wood[0]) +
          matte('M-11,-88L0,-124L11,-88L0,-78Z', iron, { depth: 0.5, ink: 4.5 }) +
          matte('M-12,-80H12L8,-68H-8Z', red, { depth: 0.4, ink: 4 }),
        10,
      ),
  };
}

/** It has slept since the sea left. Do not build castles on it. */
export function theNappingDune(): FoeParts {
  const mouth = 'M-64,-84C-30,-72 36,-72 70,-86C66,-54 40,-36 2,-36C-36,-36 -62,-54 -64,-84Z';
  // Built upwards from its foot at the origin, so scaling keeps the foot in place. The flame is
  // inside the scaled group and stays on the battlements at any size.
  const tower = (x: number, y: number, size: number): Svg =>
    at(
      x,
      y,
      matte('M-24,4V-50H-28V-70H-16V-60H-6V-70H6V-60H16V-70H28V-50H24V4C10,10 -10,10 -24,4Z', SAND, {
        depth: 0.8,
        inside: line('M-22,-30H22M-22,-10H22M-4,-50V-30M8,-30V-10', 3, SAND[1]),
      }) +
        shape('M-7,-20V-32A7,7 0 0 1 7,-32V-20Z', EMBER.hollow, { ink: 3.6 }) +
        flame(0, -72, 0.7),
      0,
      size,
    );
  const arm = matte(
    'M104,-92C142,-96 168,-70 164,-40C170,-20 156,2 132,2C112,2 102,-14 108,-30C118,-46 116,-62 96,-66Z',
    SAND,
    { depth: 1.1, inside: line('M128,-4V-18M144,-6V-20', 4, SAND[1]) },
  );
  // The middle tower is joined last because it overlaps both others: at size 1.35 it reaches x
  // 37.8 on either side, while the left one ends at -30.
  return {
    hat: tower(-58, -160, 1) + tower(62, -154, 1.05) + tower(0, -186, 1.35),
    arm_l: mirrored(arm),
    body:
      matte(
        'M-152,0C-148,-40 -130,-60 -122,-104C-112,-158 -58,-192 0,-194C58,-192 112,-158 122,-104C130,-60 148,-40 154,0C100,16 -100,16 -152,0Z',
        SAND,
        {
          depth: 1.8,
          inside:
            line(
              'M-104,-128q26,-10 50,0t50,0t50,0t50,-2M-126,-30q20,-8 40,0M64,-26q22,-8 42,0q14,4 24,0M-24,-168q20,-6 40,0',
              4.5,
              SAND[1],
            ) + crack('M-108,-104L-92,-92L-102,-76M108,-98L94,-86L104,-70', 10),
        },
      ) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(2, -38, 54, 22, '#C8402F') +
          oval(2, -34, 36, 14, EMBER.glow) +
          teeth(-62, 68, -84, 7, 22) +
          teeth(-44, 48, -36, 5, -16),
      ) +
      line(mouth, 6),
    eyes: hollow(
      'M-88,-144C-60,-154 -24,-138 -12,-114C-26,-94 -64,-98 -80,-116ZM92,-144C64,-154 28,-138 16,-114C30,-94 68,-98 84,-116Z',
      [-48, -118, 2.1],
      [52, -118, 2.1],
    ),
    arm_r: arm,
  };
}
