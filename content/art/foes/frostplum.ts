/*
 * Draws five foes as SVG strings, split into named parts such as body, eyes and hat. pictures.ts
 * imports the whole module and takes every export for a foe: it turns the function's name into
 * snake case, calls it and throws if a returned key has no joint in FOES, so colours and helpers
 * must stay unexported. Parts are drawn where they sit in the whole figure, with the ground near y
 * 0 and negative y upwards. When a figure is joined whole, keys are painted in the order written,
 * and inside a part each string covers those before it.
 */
import { cord, crack, flame, matte, spikes, teeth } from '../draw/materials.ts';
import { at, clipped, line, mirrored, oval, ovalPath, shape } from '../draw/svg.ts';
import { EMBER, HUSK, MATTER, type Tones } from '../palette.ts';
import { type FoeParts, hollow, mask } from './face.ts';

const { dusk } = HUSK;
/**
 * matte() takes these tones whole, while cord(), line() and shape() want one colour picked by
 * index, as in darkWood[0] or cloth[0].
 */
const { steel, red, cloth, leaves, darkWood } = MATTER;
/**
 * The order inside the triple matters: base colour, darker tone, lighter tone. All foes of this
 * world use ICE somewhere, so a change here recolours the five of them.
 */
const ICE: Tones = ['#A8D8F0', '#6E9FCB', '#E6F7FF'];
const PLUM: Tones = ['#8A5A9E', '#5C3B78', '#B98CCB'];

/** Icicles that grew upwards out of spite. */
export const icicling = (): FoeParts => ({
  body:
    matte(
      'M-44,0L-48,-38L-36,-30L-32,-70L-20,-54L-12,-108L0,-76L10,-122L22,-66L32,-84L36,-38L46,-48L46,0C20,8 -20,8 -44,0Z',
      ICE,
      {
        inside: line('M-32,-66L-26,-20M-12,-100L-6,-60M10,-112L8,-62M32,-78L28,-40', 3.6, '#fff', 0.85),
      },
    ) +
    matte('M-50,2L-40,-10L-28,0L-14,-12L0,0L14,-12L28,0L40,-10L52,2C20,12 -20,12 -50,2Z', cloth, {
      depth: 0.5,
      ink: 4.5,
    }),
  eyes: mask(2, -36, 56),
});

/**
 * The spikes come before the plum so that it hides their roots. The plum is an oval around (0,
 * -42) with radii 44 and 42, so it stands on y 0 and ends at y -84, and the six spike positions
 * lie just inside it. The stalk in the hat starts at y -80, also inside the plum, so that no gap
 * opens between them.
 */
export const plumRoller = (): FoeParts => ({
  body:
    spikes(
      [
        [-40, -30, -80, 0.8],
        [-38, -56, -56, 0.9],
        [-22, -74, -30, 0.9],
        [42, -32, 80, 0.8],
        [40, -58, 56, 0.9],
        [24, -76, 30, 0.9],
      ],
      17,
      8,
      ICE,
      0.4,
    ) + matte(ovalPath(0, -42, 44, 42), PLUM, { inside: line('M4,-86C-16,-66 -18,-24 -2,0', 4, PLUM[1]) }),
  eyes: mask(6, -44, 60),
  hat:
    cord('M2,-80C2,-92 8,-98 14,-102', 5, darkWood[0], 3.5) +
    matte('M8,-92C22,-108 40,-104 48,-96C38,-84 20,-82 8,-92Z', leaves, { depth: 0.5, ink: 4.5 }),
});

/** The left one. It is still waiting for the right one. */
export const mitten = (): FoeParts => ({
  arm_r: matte('M26,-52C38,-74 60,-70 60,-54C60,-40 44,-30 28,-24Z', red, { depth: 0.7 }),
  body:
    matte('M-36,-20C-42,-56 -42,-104 0,-106C42,-104 40,-56 34,-20Z', red, {
      inside: shape(
        'M-20,-94L-12,-86L-20,-78L-28,-86ZM4,-98L12,-90L4,-82L-4,-90ZM26,-90L34,-82L26,-74L18,-82Z',
        cloth[0],
      ),
    }) +
    matte('M-44,-26L-36,-18L-28,-28L-18,-18L-8,-28L2,-18L12,-28L22,-18L32,-28L42,-20L40,0C18,8 -20,8 -42,0Z', cloth, {
      depth: 0.7,
    }),
  eyes: mask(2, -56, 58),
  weapon:
    cord('M-46,2V-84', 6, darkWood[0]) +
    matte(
      'M-46,-116L-40,-100L-26,-106L-32,-92L-18,-86L-34,-82L-32,-66L-46,-76L-60,-66L-58,-82L-74,-86L-60,-92L-66,-106L-52,-100Z',
      ICE,
      { depth: 0.6, ink: 4.5 },
    ) +
    oval(-46, -90, 6, 6, EMBER.glow, { ink: 3.5 }),
});

export function snowConeKnight(): FoeParts {
  // Needed by this foe alone, in the same order of base, darker and lighter tone. The waffle lines
  // use cone[1] to stand out from the base.
  const cone: Tones = ['#D9A05B', '#A06C40', '#F3C88B'];
  // Holds the bare arm without shield or spoon, because both sides reuse it and anything added
  // here would show up twice.
  const arm = matte('M44,-74C62,-76 74,-62 72,-48C72,-38 64,-34 56,-36C50,-40 52,-52 44,-56Z', ICE, { depth: 0.6 });
  // The shield and the spoon are joined to the arm strings, so they belong to the arm parts and
  // share their joints. Both are drawn around their own origin and then moved: the spoon's top at
  // y -88 lands at -42 - 88 = -130 before the tilt of 16. The eyes have to follow the hat here,
  // since the scoop that forms the face is part of the hat and would cover a mask painted earlier.
  return {
    arm_l:
      mirrored(arm) +
      at(
        -64,
        -40,
        matte('M-26,-30C-8,-38 8,-38 26,-30C28,6 16,24 0,34C-16,24 -28,6 -26,-30Z', steel, { depth: 0.8 }) +
          line('M0,-30V26M-20,-8H20', 5, red[0]),
      ),
    body:
      matte('M-50,-76H50L12,-4C4,4 -4,4 -12,-4Z', cone, {
        inside: line(
          'M-40,-76L-4,-4M-18,-76L4,-20M6,-76L14,-36M40,-76L4,-4M18,-76L-4,-20M-6,-76L-14,-36',
          3.4,
          cone[1],
        ),
      }) + matte('M-30,0L-14,-10L14,-10L30,0C14,8 -14,8 -30,0Z', ICE, { depth: 0.5, ink: 4.5 }),
    hat:
      spikes(
        [
          [-40, -116, -44, 1],
          [-20, -134, -20, 1.2],
          [4, -140, 2, 1.35],
          [28, -132, 24, 1.2],
          [44, -114, 46, 1],
        ],
        20,
        10,
        ICE,
      ) +
      matte(
        'M-58,-78C-70,-98 -52,-138 2,-140C54,-138 70,-98 58,-78L46,-68L34,-80L20,-66L6,-80L-8,-66L-22,-80L-36,-68L-48,-80Z',
        cloth,
        { depth: 1.1 },
      ) +
      crack('M-44,-112L-34,-104L-42,-94', 7),
    eyes: mask(4, -102, 68),
    arm_r:
      arm + at(66, -42, cord('M0,14V-52', 6, steel[0]) + matte(ovalPath(0, -68, 15, 20), steel, { depth: 0.6 }), 16),
  };
}

/** Somebody left her in the ice cream. She dances to keep warm. */
export function theColdSpoon(): FoeParts {
  // One path serves as clip, dark filling and outline of the mouth, so the three can't drift
  // apart. The rows of teeth repeat its heights, -176 at the upper corners and -138 at the lowest
  // point, and have to be moved along with it.
  const mouth = 'M-44,-176C-22,-164 28,-164 50,-178C48,-152 30,-138 4,-138C-24,-138 -42,-152 -44,-176Z';
  const arm = matte(
    'M36,-112C64,-122 92,-108 104,-84L126,-96L116,-74L132,-62L108,-60L100,-42L90,-62C74,-74 58,-84 40,-86Z',
    ICE,
    { depth: 0.9, inside: line('M48,-102C70,-104 88,-92 98,-72', 4, '#fff', 0.8) },
  );
  // The bowl of the spoon, with the mouth in it, is part of the body and not a head of its own, so
  // it turns with the body's joint. Its rim is what the grey inner shape leaves of the steel one,
  // about 16 units at the sides. The mouth's outline is added after the clipped group, so the
  // teeth can't paint over it. The three flames sit 2 above the middle peaks of the crown, for
  // instance at y -346 over the peak at -344, and must follow if a peak moves.
  return {
    arm_l: mirrored(arm),
    body:
      matte('M-14,-20L-34,2H34L14,-20Z', steel, { depth: 0.7 }) +
      matte(
        'M-18,-134L-14,-70L-70,-18L-50,-22L-44,-6L-28,-22L-14,-4L0,-22L16,-4L30,-22L46,-6L52,-22L72,-18L16,-70L20,-134Z',
        ICE,
        { depth: 1.2, inside: line('M-8,-66L-34,-24M2,-66V-24M10,-66L36,-24', 4, ICE[1]) },
      ) +
      matte('M-24,-78C-8,-70 10,-70 26,-78L24,-62C10,-56 -8,-56 -22,-62Z', dusk, { depth: 0.6 }) +
      matte(
        'M-86,-196C-88,-258 -46,-290 2,-290C50,-290 90,-258 88,-196C86,-148 50,-120 2,-120C-46,-120 -84,-148 -86,-196Z',
        steel,
        { depth: 1.6 },
      ) +
      shape(
        'M-70,-198C-72,-248 -38,-274 2,-274C42,-274 74,-248 72,-198C70,-158 42,-134 2,-134C-40,-134 -68,-158 -70,-198Z',
        '#8E99BC',
      ) +
      line('M-58,-214C-56,-238 -42,-254 -24,-260', 8, '#fff', 0.75) +
      crack('M52,-248L62,-232L50,-222L58,-208M-66,-176L-54,-168L-60,-154', 9) +
      clipped(
        mouth,
        shape(mouth, EMBER.hollow) +
          oval(4, -138, 36, 16, '#C8402F') +
          oval(4, -134, 24, 10, EMBER.glow) +
          teeth(-42, 50, -176, 6, 18) +
          teeth(-28, 36, -138, 5, -13),
      ) +
      line(mouth, 5),
    eyes: hollow(
      'M-62,-224C-40,-234 -10,-220 0,-202C-12,-186 -42,-188 -56,-202ZM68,-224C46,-234 16,-220 6,-202C18,-186 48,-188 62,-202Z',
      [-30, -205, 1.8],
      [36, -205, 1.8],
    ),
    hat:
      matte(
        'M-66,-262L-84,-312L-54,-296L-40,-334L-18,-302L2,-344L22,-302L44,-334L58,-296L88,-312L70,-262C30,-284 -26,-284 -66,-262Z',
        ICE,
        { depth: 1, inside: line('M-40,-326L-36,-290M2,-334V-292M44,-326L40,-290', 4, '#fff', 0.85) },
      ) +
      flame(-40, -336, 0.65) +
      flame(2, -346, 0.85) +
      flame(44, -336, 0.65),
    arm_r: arm,
  };
}
