/*
 * Builds standing decorations as SVG strings, grouped by the world they belong to. Each stands on
 * the origin, with height as negative y, so the caller can place it by its foot. standing puts a
 * ground shadow about a quarter as high as wide underneath, and the layers joined after it cover
 * one another in order. Fixed pieces are strings made once when the module loads, while functions
 * build a new one from the tones, size or height they are given. Tones are read by position: base,
 * shade, light.
 */
import { cord, groundShadow, jelly, matte } from '../draw/materials.ts';
import { at, line, mirrored, oval, ovalPath, polygon, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, HUSK, JELLY, MATTER, type Tones } from '../palette.ts';
import { crystal, cushion, rock } from '../town/nature.ts';

const { wood, darkWood, stone, gold, copper, iron, red, cloth, purple, pink, teal, leaves, blue, steel } = MATTER;

// Trees and things that only some worlds have.

export const standing = (shadow: number, svg: Svg): Svg => groundShadow(shadow, shadow * 0.26) + svg;
/**
 * The shadow is 62 wide by about 16 high, whatever tones the rock is given.
 */
export const stoneOf = (tones: Tones): Svg => standing(62, rock(tones));

// Saltwhistle

export const PALM: Tones = ['#4FB98A', '#2B7F73', '#93E6B4'];
export function palm(size: number): Svg {
  // One frond pointing right serves for the whole crown: it is turned by 24 and by -28 degrees and
  // mirrored both times, which gives four.
  const frond = matte('M0,0C20,-26 54,-28 74,-4C60,-6 58,4 50,-2C44,10 36,0 30,4C24,14 12,8 0,0Z', PALM, {
    depth: 0.8,
    inside: line('M4,-2C24,-14 46,-14 66,-6', 3, PALM[1]),
  });
  // The crown hangs at (8,-112), close to the middle of the trunk's upper end, and covers it. The
  // nuts come last, over the fronds. The size scales the tree about its foot, while the shadow
  // stays 44.
  return standing(
    44,
    at(
      0,
      0,
      matte('M-13,0C-8,-40 -16,-70 0,-112H14C4,-74 12,-40 15,0C6,5 -6,5 -13,0Z', wood, {
        depth: 0.8,
        inside: line('M-12,-18H14M-11,-40H12M-12,-62H10M-8,-84H10', 3.4, wood[1]),
      }) +
        at(
          8,
          -112,
          at(0, 0, frond, 24) +
            mirrored(at(0, 0, frond, 24)) +
            at(0, 0, frond, -28) +
            mirrored(at(0, 0, frond, -28)) +
            oval(-8, 4, 8, 8, darkWood[0], { ink: 4 }) +
            oval(10, 6, 8, 8, darkWood[2], { ink: 4 }),
        ),
      0,
      size,
    ),
  );
}
/**
 * Each row holds where a stalk ends, how high, and how far it leans. The first starts at x=-6.4
 * and ends at (-24,-52), and its head, 12 wide, is centred there from -72 to -46, hiding the tip.
 * The blades are stroked twice along one path, wide and then narrow, so the wide stroke is left as
 * an outline.
 */
export const reeds = (stalks: Tones, heads: Tones): Svg =>
  standing(
    30,
    [
      [-16, -52, -8],
      [0, -74, 0],
      [16, -58, 8],
    ]
      .map(
        ([x, y, lean]) =>
          cord(`M${x * 0.4},0Q${x * 0.6},${y / 2} ${x + lean},${y}`, 4, stalks[0], 3) +
          matte(roundedBox(x + lean - 6, y - 20, 12, 26, 6), heads, { depth: 0.4, ink: 4 }),
      )
      .join('') +
      line('M-10,0Q-26,-20 -30,-34M12,0Q26,-16 34,-26', 10) +
      line('M-10,0Q-26,-20 -30,-34M12,0Q26,-16 34,-26', 4, stalks[2]),
  );
/**
 * The doorway is painted over the finished shell. Its arc has a radius of 15 over a gap of 30, so
 * it closes as a half circle.
 */
export const shellHouse: Svg = standing(
  60,
  matte('M-56,-4C-62,-50 -30,-92 4,-96C40,-90 66,-48 58,-4C20,8 -20,8 -56,-4Z', pink, {
    depth: 1.2,
    inside: line('M4,-92C-18,-70 -34,-36 -38,0M4,-92C0,-60 -4,-30 -4,4M4,-92C26,-66 36,-34 36,0', 4, pink[1]),
  }) + shape('M-14,4V-16A15,15 0 0 1 16,-16V4Z', EMBER.hollow, { ink: 5 }),
);

// Emberden

export const EMBER_LEAVES: Tones = ['#E2703F', '#A5423A', '#FFAE6B'];
/**
 * Here the shadow grows with the size: 32 by default, 48 at a size of 1.5. The zigzag takes eight
 * steps of 8 units from x=-32 to 32, so it ends level with where it began.
 */
export const kilnPot = (tones: Tones, size = 1): Svg =>
  standing(
    32 * size,
    at(
      0,
      0,
      matte('M-24,0C-38,-20 -36,-46 -20,-56L-22,-66H22L20,-56C36,-46 38,-20 24,0C8,5 -8,5 -24,0Z', tones, {
        depth: 0.8,
        inside: line('M-32,-24l8,6l8,-6l8,6l8,-6l8,6l8,-6l8,6l8,-6', 3.4, tones[1]),
      }),
      0,
      size,
    ),
  );
/**
 * The fire is built from the back: dark hollow, glow, then the smaller core. In another order the
 * hollow would hide the flames.
 */
export const kiln: Svg = standing(
  64,
  matte('M-58,0C-66,-60 -36,-104 0,-106C36,-104 66,-60 58,0C20,10 -20,10 -58,0Z', copper, {
    depth: 1.2,
    inside: line('M-56,-30H56M-48,-60H48M-30,-86H30M-20,-106V-86M16,-86V-60M-16,-60V-30', 3.8, copper[1]),
  }) +
    matte(roundedBox(-14, -122, 28, 22, 6), stone, { depth: 0.6 }) +
    shape('M-20,4V-18A21,20 0 0 1 22,-18V4Z', EMBER.hollow, { ink: 5 }) +
    shape('M-12,4C-16,-14 0,-14 2,-28C14,-14 18,-8 14,4Z', EMBER.glow) +
    shape('M-4,4C-6,-6 2,-8 4,-14C10,-6 10,0 8,4Z', EMBER.core),
);

// Frostplum

export const SNOW: Tones = ['#EAF2FC', '#B4C7E2', '#FFFFFF'];
/**
 * The body reaches up to -58 and the head down to -51, so they overlap by 7. The scarf follows
 * both and covers the join, and the hat comes after the head it sits on.
 */
export const snowman: Svg = standing(
  44,
  matte(ovalPath(0, -28, 34, 30), SNOW, { depth: 0.9 }) +
    matte(ovalPath(0, -74, 25, 23), SNOW, { depth: 0.8 }) +
    oval(-8, -78, 3.4, 4, '#2B1D40') +
    oval(10, -78, 3.4, 4, '#2B1D40') +
    shape('M2,-72L24,-68L2,-64Z', '#FF8A2B', { ink: 3.6 }) +
    matte('M-24,-56C-8,-48 10,-48 26,-56L24,-46C10,-40 -8,-40 -22,-46Z', red, { depth: 0.4, ink: 4.5 }) +
    matte('M-22,-90L-18,-116H18L22,-90Z', purple, { depth: 0.6 }) +
    oval(0, -30, 3.4, 3.4, '#2B1D40') +
    oval(0, -16, 3.4, 3.4, '#2B1D40'),
);

// Tumblesand

export const CACTUS: Tones = ['#5DB56E', '#34805D', '#A0E09A'];
/**
 * The body's curve peaks near y=-114.5, so the blossom at -116 sits on its tip. Both are scaled
 * together about the foot, while the shadow keeps its 34.
 */
export const cactus = (size: number): Svg =>
  standing(
    34,
    at(
      0,
      0,
      matte(
        'M-50,-58C-50,-72 -34,-72 -34,-58V-46H-16V-98C-16,-120 16,-120 16,-98V-30H32V-50C32,-64 50,-64 50,-50V-24C50,-14 44,-10 34,-10H16V0C6,5 -6,5 -16,0V-26H-38C-46,-26 -50,-32 -50,-40Z',
        CACTUS,
        { depth: 1, inside: line('M-6,-102V-6M6,-102V-6M-42,-60V-40M41,-50V-26', 3.2, CACTUS[1]) },
      ) + oval(0, -116, 8, 6, '#FF8AC0', { ink: 4 }),
      0,
      size,
    ),
  );
/**
 * The lower board comes before the glass and the upper one after it. The upper board reaches down
 * to -98 and so hides the glass's top edge at -100. The sand is part of the glass's inside and
 * starts from its floor at -12.
 */
export const hourglass: Svg = standing(
  44,
  matte(roundedBox(-38, -12, 76, 14, 5), wood, { depth: 0.6 }) +
    matte(
      'M-26,-100H28C28,-76 8,-66 6,-56C8,-46 28,-36 28,-12H-26C-26,-36 -8,-46 -6,-56C-8,-66 -26,-76 -26,-100Z',
      ['#CFE8EE', '#93BFCC', '#FFFFFF'],
      { depth: 0.8, inside: shape('M-24,-12C-20,-28 -6,-32 1,-38C8,-32 22,-28 26,-12Z', gold[0]) },
    ) +
    matte(roundedBox(-38, -112, 76, 14, 5), wood, { depth: 0.6 }),
);

// Cogwick, Fizzbog, Nightpetal, Stormloft, Hollow Star

export const clockPost: Svg = standing(
  30,
  cord('M0,0V-92', 9, iron[0]) +
    matte('M-16,-4C-8,2 8,2 16,-4L10,-20H-10Z', iron, { depth: 0.5 }) +
    matte(ovalPath(0, -112, 28, 28), gold, { depth: 0.7 }) +
    oval(0, -112, 19, 19, cloth[0], { ink: 4 }) +
    line('M0,-112V-124M0,-112L8,-107', 4),
);
/**
 * The middle spring takes two strokes more than the others and so ends at -46 instead of -34. Both
 * lines must repeat the same path, since the wide one is the outline of the narrow steel one.
 */
export const springBush: Svg = standing(
  34,
  [-18, 0, 18]
    .map(
      (x, i) =>
        line(`M${x - 8},-4l16,-6l-16,-6l16,-6l-16,-6l16,-6${i === 1 ? 'l-16,-6l16,-6' : ''}`, 11) +
        line(`M${x - 8},-4l16,-6l-16,-6l16,-6l-16,-6l16,-6${i === 1 ? 'l-16,-6l16,-6' : ''}`, 4.6, steel[2]),
    )
    .join(''),
);
/**
 * The polygons list x and y in turn around each gear's own centre. Their lowest points, 28 and 20,
 * come to y=2 after the moves by -26 and -18, so both gears rest on the same ground. The copper
 * one comes later and lies in front.
 */
export const gearPile: Svg = standing(
  52,
  at(
    -20,
    -26,
    matte(
      polygon(
        -8,
        -34,
        8,
        -34,
        11,
        -24,
        22,
        -29,
        30,
        -18,
        23,
        -9,
        34,
        -2,
        30,
        14,
        18,
        13,
        16,
        26,
        0,
        28,
        -6,
        18,
        -20,
        26,
        -30,
        14,
        -24,
        4,
        -34,
        -6,
        -28,
        -20,
        -14,
        -20,
      ),
      gold,
      { depth: 0.8 },
    ) + oval(0, -2, 10, 10, darkWood[0], { ink: 4.5 }),
  ) +
    at(
      30,
      -18,
      matte(
        polygon(
          -6,
          -24,
          6,
          -24,
          8,
          -16,
          18,
          -18,
          22,
          -8,
          15,
          -2,
          22,
          8,
          14,
          17,
          4,
          12,
          -4,
          20,
          -14,
          15,
          -13,
          5,
          -23,
          0,
          -20,
          -11,
          -10,
          -11,
        ),
        copper,
        { depth: 0.6 },
      ) + oval(0, -2, 7, 7, darkWood[0], { ink: 4 }),
    ),
);
/**
 * The dials sit at 45, 72 and 100 percent of the height: left, right and on the tip. A height of
 * 200 puts them at -90, -144 and -200, with radii of 34, 31 and 28. The height is a positive
 * number, which the drawing turns upwards itself.
 */
export const clockTree = (height: number): Svg =>
  standing(
    40,
    cord(`M0,0V${-height}`, 13, iron[0]) +
      [0.45, 0.72, 1]
        .map((part, i) =>
          at(
            (i % 2 ? 1 : -1) * (i === 2 ? 0 : 26),
            -height * part,
            matte(ovalPath(0, 0, 34 - i * 3, 34 - i * 3), [gold, copper, gold][i], { depth: 0.8 }) +
              line(ovalPath(0, 0, 20 - i * 2, 20 - i * 2), 4, [gold, copper, gold][i][1]) +
              oval(0, 0, 6, 6, iron[0], { ink: 4 }),
          ),
        )
        .join(''),
  );

export const FIZZ: Tones = ['#B7DB4C', '#7FA035', '#E6F79B'];
/**
 * The neck and shoulders take the upper 62 units at any height, and only the straight belly
 * stretches. At 120 the belly starts at -58 and its highlight runs from -56 to -16. Heights should
 * stay above 80, or the highlight turns upside down. The stopper overlaps the neck by 4.
 */
export const bottle = (tones: Tones, height: number): Svg =>
  standing(
    26,
    matte(
      `M-8,${-height}V${-height + 26}C-8,${-height + 40} -24,${-height + 44} -24,${-height + 62}V-4C-8,4 10,4 26,-4V${-height + 62}C26,${-height + 44} 10,${-height + 40} 10,${-height + 26}V${-height}Z`,
      tones,
      { depth: 0.8, inside: line(`M-15,${-height + 64}V-16`, 6, '#fff', 0.6) },
    ) + matte(roundedBox(-13, -height - 10, 28, 14, 5), red, { depth: 0.4, ink: 4.5 }),
  );
/**
 * The rows mix numbers and tones, so Number and the cast only tell the compiler which is which.
 * Straws lean outwards by 1.3: the one at 18 bends at 23.4.
 */
export const straws: Svg = standing(
  30,
  [
    [-14, -58, red],
    [2, -80, teal],
    [18, -50, gold],
  ]
    .map(
      ([x, y, tones]) =>
        line(`M${x},0L${Number(x) * 1.3},${y}l14,-10`, 15) +
        line(`M${x},0L${Number(x) * 1.3},${y}l14,-10`, 7, (tones as Tones)[0]),
    )
    .join(''),
);

export const PETAL: Tones = ['#B06CD9', '#74419E', '#E3B4FA'];
/**
 * Six petals turn about the head's centre at -108 in steps of 60 degrees. The yellow middle, 15 in
 * radius, is drawn last and covers their inner ends and the stalk's tip at -96. Shadow and plant
 * share the size.
 */
export const giantFlower = (petals: Tones, size: number): Svg =>
  standing(
    40 * size,
    at(
      0,
      0,
      cord('M0,0C-6,-40 6,-60 0,-96', 8, leaves[1]) +
        matte('M0,-30C20,-54 44,-50 50,-36C38,-22 18,-18 0,-24Z', MATTER.pine, { depth: 0.6 }) +
        at(
          0,
          -108,
          [0, 60, 120, 180, 240, 300]
            .map((angle) =>
              at(0, 0, matte('M-12,-8C-24,-28 -12,-50 0,-50C12,-50 24,-28 12,-8Z', petals, { depth: 0.7 }), angle),
            )
            .join('') + oval(0, 0, 15, 15, '#FFF1A3', { ink: 5 }),
        ),
      0,
      size,
    ),
  );
/**
 * The hook ends at (34,-76), exactly where the lamp's outline starts, so moving one means moving
 * the other.
 */
export const moonLamp: Svg = standing(
  28,
  cord('M0,0V-70C0,-96 34,-96 34,-76', 6, darkWood[0]) +
    jelly('M34,-76C18,-66 16,-42 34,-34C52,-42 50,-66 34,-76Z', ['#FFE691', '#F0B54F', '#FFFBE0'], { depth: 0.6 }),
);

export const CLOUD: Tones = ['#DCE5F6', '#A6B4D6', '#FFFFFF'];
/**
 * The trunk is painted first and the uppermost cushion last, so the crown hides the trunk's end
 * and its top overlaps the two lower parts.
 */
export const cloudTree = (size: number): Svg =>
  standing(
    46,
    at(
      0,
      0,
      cord('M0,0V-60', 12, wood[0]) +
        cushion(-26, -74, 36, 28, CLOUD, 7) +
        cushion(28, -72, 36, 28, CLOUD, 7) +
        cushion(0, -104, 46, 36, CLOUD, 8),
      0,
      size,
    ),
  );
export const weatherVane: Svg = standing(
  28,
  cord('M0,0V-116', 6, iron[0]) +
    cord('M-30,-84H30', 5, iron[0]) +
    matte('M-44,-104L18,-110V-124L50,-104L18,-88V-100L-44,-96Z', red, { depth: 0.6 }) +
    oval(0, -126, 6, 6, gold[0], { ink: 4 }),
);

export const STAR: Tones = ['#D8BFF0', '#9C7CC6', '#FBF1FF'];
/**
 * The stone base comes after the crystals and covers their feet, which start at -4 and -6. The
 * size leaves the shadow at 40.
 */
export const starSpire = (size: number): Svg =>
  standing(
    40,
    at(
      0,
      0,
      crystal(-20, -6, -20, 1.5, STAR) +
        crystal(22, -6, 20, 1.3, STAR) +
        crystal(0, -4, 0, 2.4, STAR) +
        matte(polygon(-36, 0, -28, -16, -8, -20, 14, -16, 32, -14, 38, 0), stone, { depth: 0.7 }),
      0,
      size,
    ),
  );
/**
 * Ten points alternate between tips and notches. The star tilts by -14 degrees about its own
 * middle, 44 above the ground, and not about its foot.
 */
export const fallenStar: Svg = standing(
  54,
  at(
    0,
    -44,
    matte(polygon(0, -50, 15, -20, 50, -16, 24, 8, 32, 42, 0, 25, -32, 42, -24, 8, -50, -16, -15, -20), gold, {
      depth: 1,
      inside: line('M0,-46V-14M44,-14L16,-4', 4, '#fff', 0.8),
    }),
    -14,
  ),
);

// Burrow

export const rootArch: Svg = standing(
  60,
  cord('M-50,2C-60,-60 -30,-104 4,-96C40,-88 58,-50 48,2', 16, darkWood[0], 4.5) +
    cord('M-34,-70C-50,-84 -58,-80 -66,-90M36,-74C52,-84 56,-96 68,-92', 8, darkWood[0]) +
    line('M-42,-30C-42,-60 -26,-86 2,-86', 4, darkWood[2]),
);
/**
 * The y of a jar is the board it stands on, so its box starts 24 higher. The openings end at -54
 * and -8, and the jars must use the same values or they would float.
 */
export const cellarShelf: Svg = standing(
  50,
  matte(roundedBox(-46, -100, 92, 102, 6), darkWood, {
    depth: 1,
    inside: shape('M-38,-92H38V-54H-38ZM-38,-44H38V-8H-38Z', EMBER.hollow),
  }) +
    [
      [-24, -54, red],
      [2, -54, blue],
      [26, -54, gold],
      [-18, -8, leaves],
      [14, -8, pink],
    ]
      .map(([x, y, tones]) =>
        matte(roundedBox(Number(x) - 9, Number(y) - 24, 18, 24, 5), tones as Tones, { depth: 0.4, ink: 4 }),
      )
      .join(''),
);
/**
 * The cap follows the stem and hides its upper end.
 */
export const glowshroom: Svg = standing(
  24,
  matte('M-9,-24C-12,-8 -10,0 0,1C10,0 12,-8 9,-24Z', HUSK.bone, { depth: 0.5 }) +
    jelly('M-30,-22C-30,-46 -14,-58 0,-58C14,-58 30,-46 30,-22C14,-16 -14,-16 -30,-22Z', JELLY.teal, { depth: 0.6 }) +
    oval(-8, -40, 4, 5, '#fff', { opacity: 0.9 }),
);

export const WILLOW: Tones = ['#58C9A4', '#2D8A80', '#A9F0CE'];
/**
 * The glass is 11 units narrower and 12 lower than the gold oval on each side, and what remains
 * visible is the frame.
 */
export const mirrorStand: Svg = standing(
  40,
  matte('M-30,0L-12,-26H12L30,0C14,6 -14,6 -30,0Z', gold, { depth: 0.6 }) +
    matte(ovalPath(0, -74, 34, 48), gold, { depth: 0.9 }) +
    jelly(ovalPath(0, -74, 23, 36), JELLY.sky, {
      depth: 0.6,
      inside: line('M-12,-62L8,-94M-4,-52L14,-82', 5, '#fff', 0.9),
    }),
);
