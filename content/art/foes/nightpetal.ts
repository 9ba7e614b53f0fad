/*
 * Draws the five foes of the nightpetal world out of stems, leaves, wings and stone. Repeated
 * pieces are either constants, mirrored for the other side, or small inner functions that take a
 * position, an angle or a size, as with the golem's feet and the petals of the rose. The results
 * are joined into one string per part, and the record of parts is what pictures.ts cuts up or
 * shows whole. Since later keys cover earlier ones there, the place of a limb before or after the
 * body decides whether its root is hidden.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

/**
 * bone serves for the thorns of thornkit, poppyGolem and theYawningRose, so a new tone shows on
 * all three.
 */
const { moss, bone, dusk, ash } = HUSK;
const { pine, red, stone } = MATTER;
/**
 * Private to this file and lighter than the constant of the same name in hollowStar.ts. dozebud
 * uses the whole triple, mothScout just the base colour for the spots on its wings.
 */
const NIGHT: Tones = ['#5F58A8', '#3E3878', '#9C94DC'];
/**
 * Petals and head of theYawningRose share these tones; the vein of a petal takes the darker
 * ROSE[1].
 */
const ROSE: Tones = ['#B8446E', '#7A2A54', '#E5799C'];

/** Wake it and it will never forgive you. Let it sleep and it heals the others. */
export function dozebud(): FoeParts {
  // The leaf begins at x 6, right beside the stem, so that the mirrored one starts at -6 and the
  // stem runs between them.
  const leaf = matte('M6,-22C24,-44 52,-42 62,-24C48,-10 24,-8 6,-14Z', pine, {
    depth: 0.6,
    inside: line('M14,-18C28,-26 42,-28 54,-24', 3, pine[1]),
  });
  // Both leaves precede the body, so stem and bud lie over them. In the body the green cup follows
  // the bud, because it has to wrap around its lower end. The drop in the hat is drawn around its
  // own origin and moved to (14, -124), next to the tip of the bud at (8, -124).
  return {
    arm_l: mirrored(leaf),
    arm_r: leaf,
    body:
      cord('M0,0V-34', 9, pine[0]) +
      matte(
        'M-36,-50C-44,-84 -20,-118 8,-124C10,-108 40,-94 40,-54C36,-30 18,-24 2,-24C-14,-24 -32,-30 -36,-50Z',
        NIGHT,
        { inside: line('M8,-118C-10,-96 -18,-64 -14,-28M8,-118C26,-96 28,-62 20,-28', 3.8, NIGHT[1]) },
      ) +
      matte('M-32,-40L-22,-28L-12,-40L0,-26L12,-40L24,-28L36,-42C38,-24 20,-16 2,-16C-16,-16 -34,-24 -32,-40Z', pine, {
        depth: 0.5,
        ink: 4.5,
      }),
    eyes: mask(3, -62, 56),
    hat: at(14, -124, shape('M0,-2C-16,-10 -14,-26 0,-28C-6,-20 -2,-12 8,-10C8,-4 4,-2 0,-2Z', '#FFE691', { ink: 4 })),
  };
}

export function mothScout(): FoeParts {
  // The lower wing follows the upper one and covers its edge where they meet near y -46. The spot
  // is built from the outside in, a dark oval of 13 by 12 and then a glowing one with radius 6 on
  // the same centre, (58, -80), so both have to be moved together.
  const wing =
    matte('M14,-70C30,-112 78,-116 92,-92L78,-84L88,-66L70,-62L74,-44C48,-36 20,-44 14,-60Z', dusk, {
      depth: 1,
      inside:
        shape(ovalPath(58, -80, 13, 12), NIGHT[0]) +
        oval(58, -80, 6, 6, EMBER.glow) +
        line('M20,-64L46,-74M20,-56L60,-54', 3.4, dusk[1]),
    }) + matte('M14,-46C34,-50 58,-36 58,-16L44,-20L36,-6C20,-14 12,-28 14,-46Z', dusk, { depth: 0.6 });
  // The wings start at x 14 on either side, well inside the body, which is about 27 wide to each
  // side at y -70. Painting the body after them hides the roots.
  return {
    arm_l: mirrored(wing),
    arm_r: wing,
    body:
      cord('M-8,-92C-8,-108 -18,-116 -26,-114M10,-92C10,-108 20,-116 28,-114', 4.5, bone[0], 3) +
      matte('M-26,-70C-28,-90 -14,-98 1,-98C16,-98 30,-90 28,-70C30,-42 18,-16 1,-4C-16,-16 -28,-42 -26,-70Z', ash, {
        depth: 0.8,
      }) +
      matte('M-30,-58L-20,-48L-10,-58L2,-46L12,-58L24,-48L32,-60L28,-42C10,-34 -10,-34 -26,-42Z', bone, {
        depth: 0.5,
        ink: 4.5,
      }),
    eyes: mask(2, -74, 48, 0.92),
  };
}

/** Half kitten, half hedge. Do not stroke. */
export const thornkit = (): FoeParts => ({
  tail:
    cord('M-38,-24C-62,-26 -72,-46 -62,-62', 8, moss[0]) +
    spikes(
      [
        [-58, -32, -140, 0.6],
        [-68, -50, -80, 0.6],
        [-60, -62, 0, 0.8],
      ],
      14,
      6,
      bone,
      0.4,
    ),
  leg_l: matte('M-36,-18L-38,0H-22L-20,-16ZM6,-18L4,0H20L22,-16Z', moss, { depth: 0.4, ink: 4.5 }),
  leg_r: matte('M-16,-16L-18,0H-2L0,-16ZM26,-18L26,0H42L42,-18Z', moss, { depth: 0.4, ink: 4.5 }),
  body:
    spikes(
      [
        [-38, -44, -50, 0.9],
        [-22, -54, -24, 1],
        [-4, -56, -6, 1],
      ],
      18,
      8,
      bone,
      0.4,
    ) +
    matte('M-46,-24C-46,-48 -24,-56 0,-54C24,-54 44,-44 44,-24C40,-8 -40,-8 -46,-24Z', moss, {
      inside: line('M-30,-40l8,8l8,-8M-10,-24l8,8l8,-8', 3.4, moss[1]),
    }),
  head:
    matte('M4,-66L2,-96L20,-82C28,-86 38,-86 46,-82L64,-96L62,-64C68,-40 54,-28 34,-28C12,-28 -2,-42 4,-66Z', moss, {
      depth: 0.8,
      inside: line('M10,-84L14,-72M56,-84L52,-72', 4, moss[1]),
    }) + line('M0,-44L-12,-48M0,-38L-12,-36M66,-44L78,-48M66,-38L78,-36', 3.4),
  eyes: mask(34, -56, 50, 0.95),
});

export function poppyGolem(): FoeParts {
  // One stone fist for both sides. The lines for the fingers are handed over as `inside`, so they
  // are part of the string and get mirrored with it.
  const fist = matte('M50,-82C74,-84 86,-64 82,-46L88,-22L74,-10H54L44,-24L52,-44C54,-54 52,-60 44,-62Z', stone, {
    depth: 0.9,
    inside: line('M56,-28H82M64,-28V-12', 3.6, stone[1]),
  });
  // Builds a foot around the middle x, 36 wide at the top and 44 on the ground. foot(-26) stands
  // from -48 to -4 and foot(26) from 4 to 48, which leaves 8 between them; a middle closer than 22
  // to zero would make the feet overlap.
  const foot = (x: number): Svg => matte(`M${x - 18},-26L${x - 22},0H${x + 22}L${x + 18},-26Z`, stone, { depth: 0.7 });
  // The eyes must come after the hat, because the dark face is an opening painted onto the poppy
  // and would vanish beneath it. The face oval comes first inside the part, then the glowing eyes
  // in a slit just 2 high, from y -114 to -112.
  return {
    arm_l: mirrored(fist),
    leg_l: foot(-26),
    leg_r: foot(26),
    body:
      spikes(
        [
          [-46, -84, -50, 1],
          [48, -84, 50, 1],
          [-54, -62, -74, 0.9],
          [56, -62, 74, 0.9],
        ],
        20,
        10,
        bone,
      ) +
      matte('M-54,-22L-62,-58L-44,-90L-10,-98L24,-96L50,-86L64,-54L54,-20C20,-10 -20,-10 -54,-22Z', stone, {
        depth: 1.1,
        inside: line('M-62,-58L-34,-62L-44,-90M64,-54L38,-60L50,-86M-34,-62L-30,-24M38,-60L30,-22', 3.8, stone[1]),
      }) +
      crack('M-8,-40L4,-32L-4,-22L6,-14', 7),
    hat: matte(
      'M-44,-92C-66,-110 -62,-146 -30,-148C-22,-166 24,-166 32,-148C66,-146 68,-110 48,-92C28,-80 -24,-80 -44,-92Z',
      red,
      { depth: 1, inside: line('M-34,-140C-26,-120 -22,-104 -24,-90M36,-140C28,-120 26,-104 28,-90', 4, red[1]) },
    ),
    eyes:
      shape(ovalPath(2, -112, 34, 26), EMBER.hollow, { ink: 4 }) +
      hollow('M-26,-114H30V-112H-26Z', [-12, -113, 1.15], [16, -113, 1.15]),
    arm_r: fist,
  };
}

/** She yawns, and the whole field falls asleep. */
export function theYawningRose(): FoeParts {
  // Draws a petal pointing straight up from the origin, then moves it to the centre of the flower
  // at (2, -186) and turns it by the angle, so 0 is the top. The tip lies 8 beyond the length: 104
  // gives a tip at -112. The vein runs from 0.86 of the length down to y -60, which for 104 means
  // from -89.4, but for 74 just from -63.6. Below a length of about 70 it would start under its
  // own end and run the wrong way.
  const petal = (angle: number, length: number, width: number): Svg =>
    at(
      2,
      -186,
      matte(
        `M${-width},-20C${-width * 1.2},${-length * 0.7} ${-width * 0.5},${-length} 0,${-length - 8}C${width * 0.5},${-length} ${width * 1.2},${-length * 0.7} ${width},-20Z`,
        ROSE,
        { depth: 1.2, inside: line(`M0,${-length * 0.86}V-60`, 4, ROSE[1]) },
      ),
      angle,
    );
  // The thorns repeat points along the vine, such as its bend at (124, -64), and have to be moved
  // with the curve. The leaf comes last to cover the vine's end at (100, -40).
  const vine =
    cord('M30,-88C74,-110 116,-98 124,-64C128,-44 112,-30 100,-40', 12, pine[0]) +
    spikes(
      [
        [66, -102, -10, 0.8],
        [104, -92, 36, 0.8],
        [124, -64, 84, 0.8],
      ],
      17,
      7,
      bone,
      0.4,
    ) +
    matte('M96,-44C78,-46 72,-26 80,-14C98,-14 108,-28 104,-42Z', pine, { depth: 0.6 });
  // An oval around y -170 with a radius of 38, so it spans -208 to -132. The two rows of teeth in
  // the head use exactly these heights and need new numbers if the mouth is moved or resized.
  const mouth = ovalPath(2, -170, 40, 38);
  // The stem reaches up to y -120, behind the flower, so the body has to come before petals and
  // head. The outer petals are a part of their own and lie behind the head, whose shorter ring
  // fills the space between them and the disc. Inside the head the disc follows its ring to hide
  // the petals' open lower ends. The pair at -140 and 140 is added separately because it is
  // shorter and narrower, and a gap of 80 degrees stays free for the stem below.
  return {
    arm_l: mirrored(vine),
    body:
      matte('M-70,2C-60,-16 -36,-18 -20,-28L-14,-120H18L24,-28C40,-18 64,-16 74,2C30,14 -26,14 -70,2Z', pine, {
        depth: 1.2,
        inside:
          line('M-6,-116L-8,-20M10,-116L12,-20M-50,-2C-36,-8 -26,-8 -14,-4M54,-2C40,-8 30,-8 18,-4', 4, pine[1]) +
          crack('M-2,-88L8,-78L0,-66L8,-56', 8),
      }) +
      spikes(
        [
          [-18, -58, -84, 0.9],
          [22, -72, 84, 0.9],
          [-16, -96, -84, 0.8],
        ],
        18,
        8,
        bone,
        0.4,
      ),
    petals:
      [-100, -62, -24, 24, 62, 100].map((angle) => petal(angle, 104, 40)).join('') +
      petal(-140, 92, 36) +
      petal(140, 92, 36),
    head:
      [-120, -80, -40, 0, 40, 80, 120, 180].map((angle) => petal(angle, 74, 30)).join('') +
      matte(ovalPath(2, -188, 62, 60), ROSE, { depth: 1.2 }) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(2, -142, 30, 20, '#C8402F') +
          oval(2, -138, 18, 12, EMBER.glow) +
          teeth(-38, 42, -208, 6, 20) +
          teeth(-30, 34, -132, 5, -14),
      ) +
      line(mouth, 5),
    eyes: hollow(
      'M-50,-222C-32,-234 -8,-224 -2,-210C-12,-200 -38,-202 -48,-212ZM54,-222C36,-234 12,-224 6,-210C16,-200 42,-202 52,-212Z',
      [-26, -213, 1.45],
      [31, -213, 1.45],
    ),
    hat:
      spikes(
        [
          [-36, -282, -26, 1],
          [-14, -290, -10, 1.2],
          [18, -290, 10, 1.2],
          [40, -282, 26, 1],
        ],
        26,
        11,
        bone,
      ) +
      flame(-46, -304, 0.7) +
      flame(-18, -318, 0.8) +
      flame(22, -318, 0.8) +
      flame(50, -304, 0.7),
    arm_r: vine,
  };
}
