/*
 * Draws the smaller things that stand on maps: chests, gates, lanterns, locks on building sites,
 * camp gear and wayside pieces. Things with a light return a House, made from a fixed part and a
 * function called with the state of the glass; the others return plain SVG. Parts are painted in
 * the order they are joined, with the ground near y = 0. A few shared pieces are constants built
 * while the module loads, so the palette names and paths they use have to stand above them.
 */
import { cord, flame, groundShadow, jelly, matte } from '../draw/materials.ts';
import { at, clipped, line, oval, ovalPath, roundedBox, type Svg, shape } from '../draw/svg.ts';
import { EMBER, JELLY, MATTER, type Tones } from '../palette.ts';
import { type House, house, lamp } from './house.ts';
import { cushion } from './nature.ts';

const { wood, darkWood, gold, stone, red, cloth, leaves, iron, steel } = MATTER;

/**
 * Drawn around its own origin, because the closed chest puts it at -38 and the open one at -30.
 */
const chestLock =
  jelly('M-14,-12C-14,-20 14,-20 14,-12V6C14,18 -14,18 -14,6Z', JELLY.teal, { depth: 0.5, ink: 4.5 }) +
  oval(-6, -8, 2.6, 4, '#fff') +
  oval(1, -2, 3.6, 3.8, '#2B1D40') +
  shape('M-1,0L-2,9H4L3,0Z', '#2B1D40');
/**
 * Both chests use this same box at the same place, so only the lid and the contents differ between
 * them.
 */
const chestBox =
  matte('M-52,-40H52L48,-4C30,4 -30,4 -48,-4Z', wood, { inside: line('M-48,-22H50', 3, wood[1]) }) +
  matte('M-52,-42H-34L-32,1C-40,0 -46,-1 -48,-4Z', gold, { depth: 0.5, ink: 4.5 }) +
  matte('M34,-42H52L48,-4C46,-1 40,0 32,1Z', gold, { depth: 0.5, ink: 4.5 });

/**
 * The lid comes after the box, and the gold band from about -44 to -26 covers the line where they
 * meet. The lock goes on last, over the band.
 */
export const chest = (): Svg =>
  chestBox +
  matte('M-56,-38C-58,-74 -36,-88 0,-88C36,-88 58,-74 56,-38C30,-30 -30,-30 -56,-38Z', wood, {
    depth: 1.1,
    inside: line('M-54,-58C-24,-50 24,-50 54,-58', 3, wood[1]),
  }) +
  matte('M-56,-38C-58,-66 -46,-80 -34,-85C-38,-66 -38,-50 -36,-34Z', gold, { depth: 0.5, ink: 4.5 }) +
  matte('M56,-38C58,-66 46,-80 34,-85C38,-66 38,-50 36,-34Z', gold, { depth: 0.5, ink: 4.5 }) +
  matte('M-58,-44C-30,-36 30,-36 58,-44V-34C30,-26 -30,-26 -58,-34Z', gold, { depth: 0.5, ink: 4.5 }) +
  at(0, -38, chestLock);

const coin = (x: number, y: number): Svg => oval(x, y, 11, 9, gold[0], { ink: 4 }) + oval(x, y, 4.6, 3.4, gold[1]);
/**
 * Painted from back to front: the lid, its dark lining, the hollow, the treasure and only then the
 * box. A coin at y = -40 is 9 high to each side, so its lower half disappears behind the front of
 * the box and it seems to lie inside. Putting the box earlier would leave the coins floating
 * before it.
 */
export const chestOpen = (): Svg =>
  matte('M-58,-58C-62,-100 -36,-112 0,-112C36,-112 62,-100 58,-58C30,-66 -30,-66 -58,-58Z', wood) +
  shape('M-48,-62C-48,-92 -28,-100 0,-100C28,-100 48,-92 48,-62C26,-68 -26,-68 -48,-62Z', darkWood[1], { ink: 4 }) +
  matte('M-58,-58C-60,-84 -50,-98 -38,-105L-30,-98C-42,-88 -46,-76 -46,-62Z', gold, { depth: 0.4, ink: 4.5 }) +
  matte('M58,-58C60,-84 50,-98 38,-105L30,-98C42,-88 46,-76 46,-62Z', gold, { depth: 0.4, ink: 4.5 }) +
  shape('M-50,-44C-30,-60 30,-60 50,-44L48,-34H-48Z', EMBER.hollow, { ink: 5 }) +
  coin(-30, -46) +
  coin(30, -46) +
  coin(-8, -53) +
  coin(14, -52) +
  at(2, -62, jelly('M0,-16L14,-4L0,16L-14,-4Z', JELLY.sky, { depth: 0.5, ink: 4 }) + oval(-4, -5, 2.4, 3.4, '#fff')) +
  coin(-18, -41) +
  coin(6, -42) +
  coin(22, -40) +
  chestBox +
  at(0, -30, chestLock);

/**
 * Serves as clip, as dark fill and as outline in portal, so light and hole have exactly the same
 * shape.
 */
const KEYHOLE = 'M-40,-6L-30,-58C-62,-80 -52,-136 0,-138C52,-136 62,-80 30,-58L40,-6Z';
/**
 * The beam at the bottom reaches y = 0, but the keyhole ends at -6, so this has to be clipped when
 * it is used, as portal does.
 */
const keyholeLight =
  shape(KEYHOLE, '#5A35B8') +
  oval(0, -92, 46, 44, '#8A5BF0') +
  line(
    'M-36,-92C-36,-124 36,-124 34,-90C32,-66 -20,-64 -20,-92C-20,-110 16,-108 14,-90C12,-80 -2,-80 -2,-90',
    9,
    '#C9A4FF',
  ) +
  line('M-36,-92C-36,-124 36,-124 34,-90', 4, '#8FF3E6') +
  shape('M-26,-50L26,-50L38,0H-38Z', '#8A5BF0') +
  line('M-14,-46L-18,-8M4,-50L6,-6M18,-44L24,-10', 5, '#C9A4FF');

/** What turns in the round part of a lit portal. */
export const portalSwirl = (): Svg =>
  oval(0, 0, 41, 41, '#8A5BF0') +
  [0, 120, 240]
    .map((angle) =>
      at(
        0,
        0,
        line('M0,0C14,-4 22,-18 10,-34', 10, '#C9A4FF') + line('M13,-10C17,-17 16,-26 10,-34', 4, '#8FF3E6'),
        angle,
      ),
    )
    .join('') +
  oval(0, 0, 8, 8, '#fff');

/** A keyhole of stones. Lit, jelly light turns in it; dark, it is only a hole. */
export function portal(): House {
  // x and y are the middle of the stone, which lets it turn in place.
  const block = (x: number, y: number, angle: number, width: number, height: number): Svg =>
    at(x, y, matte(roundedBox(-width / 2, -height / 2, width, height, 9), stone, { depth: 0.8 }), angle);
  let arch = '';
  // Nine steps of 30.5 degrees go from -212 to 32, which is even on both sides of -90, straight
  // up. The gap left at the bottom is where the keyhole widens, and two upright blocks and the
  // sill fill it.
  for (let i = 0; i < 9; i++) {
    const angle = -212 + i * 30.5;
    const turn = (angle * Math.PI) / 180;
    // Adding 90 lays the long side of the stone along the ring: the fifth stone, at -90, is not
    // turned and sits at (0, -152), right behind the jewel. Neighbours are about 32 apart but 38
    // wide, so they overlap without gaps.
    arch += block(Math.cos(turn) * 60, -94 + Math.sin(turn) * 58, angle + 90, 38, 30);
  }
  const stones =
    arch +
    block(-46, -36, -10, 30, 36) +
    block(46, -36, 10, 30, 36) +
    matte('M-72,-14C-70,-22 70,-22 72,-14L76,0C50,8 -50,8 -76,0Z', stone, {
      depth: 0.9,
      inside: line('M-30,-18L-32,6M26,-18L30,6', 3.2, stone[1]),
    }) +
    at(
      0,
      -153,
      jelly('M0,-15L14,0L0,15L-14,0Z', JELLY.teal, { depth: 0.5, ink: 4.5 }) + oval(-4, -3, 2.4, 3.6, '#fff'),
    );
  // Just the shadow is fixed. The stones must cover the edge of the light or the hole, which
  // depends on the glass, so they are painted after it in both states.
  return house(
    groundShadow(88, 18, 0, 2),
    (glass) =>
      clipped(KEYHOLE, glass === 'lit' ? keyholeLight : shape(KEYHOLE, EMBER.hollow)) + line(KEYHOLE, 6) + stones,
  );
}

/** The front door of a house that is not there yet; it leads home from anywhere. */
export function homeGate(): House {
  return house(
    groundShadow(84, 18, 0, 2) +
      matte('M-70,2V-104A70,66 0 0 1 70,-104V2Z', wood, { depth: 1.1 }) +
      matte('M-92,-118L0,-196L92,-118L80,-102L0,-168L-80,-102Z', red, {
        depth: 0.9,
        inside: line('M-66,-122L-52,-108M-36,-146L-22,-132M66,-122L54,-108M36,-146L24,-132', 3.4, red[1]),
      }) +
      matte(roundedBox(-66, -4, 132, 14, 6), cloth, { depth: 0.5 }),
    (glass) => {
      // An arch 48 to each side within a frame of 70, which leaves 22 of wood around it. It clips
      // the light and is stroked afterwards, since the filling would cover part of an earlier
      // line.
      const opening = 'M-48,-2V-100A48,46 0 0 1 48,-100V-2Z';
      // Lit, three shapes grow smaller and paler towards the middle and look like a glow; dark, a
      // single flat colour fills the arch.
      const inside =
        glass === 'lit'
          ? shape(opening, '#FFB648') + oval(0, -40, 52, 70, '#FFD76A') + oval(0, -28, 32, 50, '#FFF3C2')
          : shape(opening, EMBER.hollow);
      // The open door hangs from its hinge at (-48, -2) and swings out to -74, past the frame. It
      // is therefore added after the clip and not inside it.
      return (
        clipped(opening, inside) +
        line(opening, 5) +
        at(
          -48,
          -2,
          matte('M0,0V-100C-4,-116 -14,-126 -26,-130V12Z', leaves, { depth: 0.6, ink: 4.5 }) +
            oval(-17, -52, 3.5, 4, gold[0], { ink: 3 }),
        ) +
        lamp(0, -164, glass)
      );
    },
  );
}

/** A lantern at the wayside. */
export const lantern = (): House =>
  house(
    groundShadow(26, 8) +
      cord('M0,0V-96M0,-96C0,-116 30,-116 30,-102', 7, iron[0]) +
      matte('M-15,-4C-8,2 8,2 15,-4L9,-18H-9Z', stone, { depth: 0.5 }),
    (glass) => at(30, -104, lamp(0, 0, glass), 0, 1.4),
  );

/** A jam jar; whoever sits inside is drawn separately, behind it. */
export const jamJar = (): Svg =>
  matte('M-46,-92C-58,-84 -58,-70 -56,-14C-54,2 54,2 56,-14C58,-70 58,-84 46,-92Z', ['#BFE6F2', '#8FC5DD', '#F2FCFF'], {
    depth: 1,
    inside: line('M-38,-74C-42,-54 -42,-38 -40,-22', 8, '#fff', 0.9),
  })
    .replaceAll('fill="#BFE6F2"', 'fill="#BFE6F2" fill-opacity=".42"')
    .replaceAll('fill="#F2FCFF"', 'fill="#F2FCFF" fill-opacity=".6"') +
  matte('M-50,-112C-30,-104 30,-104 50,-112V-92C30,-82 -30,-82 -50,-92Z', red, {
    depth: 0.7,
    inside: line('M-30,-110V-84M-10,-106V-80M10,-106V-80M30,-110V-84', 3, red[1]),
  }) +
  matte(ovalPath(0, -112, 50, 12), red, { depth: 0.6 }) +
  at(
    14,
    -36,
    matte(roundedBox(-24, -16, 48, 32, 6), cloth, { depth: 0.5, ink: 4 }) +
      oval(-4, 1, 7, 7, JELLY.violet[0], { ink: 3 }) +
      oval(8, 2, 6, 6, JELLY.violet[1], { ink: 3 }),
    -4,
  );

/** Way down to a burrow. */
export const burrow = (): House =>
  house(
    groundShadow(90, 18, 0, 2) +
      matte('M-84,0C-88,-44 -52,-84 0,-86C54,-84 88,-44 84,0C50,10 -50,10 -84,0Z', leaves, {
        depth: 1.2,
        inside: line('M-62,-32q4,8 10,0M44,-56q4,8 10,0M-30,-70q4,7 9,0', 4, leaves[1]),
      }) +
      shape('M-44,4V-26A44,40 0 0 1 44,-26V4Z', EMBER.hollow, { ink: 6 }) +
      shape('M-34,4L-28,-10H28L34,4Z', '#7C5C6E') +
      shape('M-26,-11L-20,-24H20L26,-11Z', '#5C4260') +
      cord('M-50,4C-54,-30 -40,-70 -4,-72C34,-72 54,-34 50,4', 9, darkWood[2]) +
      matte('M-64,6L-58,-14L-42,-10L-36,6ZM36,6L44,-12L60,-12L66,6Z', stone, { depth: 0.6 }),
    (glass) => lamp(0, -72, glass),
  );

/** Where a new building will stand: a covered shape, and a sign that asks for help. */
export const buildLock = (): Svg =>
  groundShadow(116, 24, 0, -2) +
  matte(
    'M-104,0C-112,-30 -92,-54 -84,-88C-70,-140 -34,-160 2,-160C40,-160 72,-136 86,-88C94,-52 112,-32 104,0L84,-8L64,6L40,-6L16,8L-8,-6L-32,8L-56,-6L-80,6Z',
    ['#6E6296', '#4E4472', '#8F84B8'],
    {
      depth: 1.5,
      inside: line(
        'M-40,-136C-56,-100 -62,-60 -80,-24M-4,-152C-12,-110 -14,-60 -8,-16M40,-136C54,-100 58,-62 68,-22',
        4.5,
        '#4E4472',
      ),
    },
  ) +
  cord('M-88,-84C-40,-58 44,-58 90,-84', 7, wood[2]) +
  cord('M0,6V-44', 8, wood[0]) +
  matte(roundedBox(-42, -78, 84, 44, 9), wood, { depth: 0.8 }) +
  at(
    0,
    -56,
    line('M-9,-2V-7C-9,-17 9,-17 9,-7V-2', 9) +
      line('M-9,-2V-7C-9,-17 9,-17 9,-7V-2', 3.5, steel[0]) +
      matte(roundedBox(-14, -4, 28, 20, 5), gold, { depth: 0.4, ink: 4 }),
  );

/** Where a tree of the town will grow. */
export const treeLock = (): Svg =>
  groundShadow(70, 18, 0, -2) +
  matte(
    'M-40,-58C-36,-34 -42,-16 -64,0C-44,8 -30,0 -18,-4C-6,6 10,6 20,-4C32,2 46,8 64,0C44,-14 36,-34 40,-58Z',
    darkWood,
    { depth: 1.1, inside: line('M-20,-46C-18,-30 -22,-20 -32,-8M18,-46C18,-28 22,-18 32,-8', 4, darkWood[1]) },
  ) +
  matte(ovalPath(0, -58, 41, 15), wood, {
    depth: 0.7,
    inside: line(`${ovalPath(0, -58, 26, 8.5)}${ovalPath(0, -58, 11, 3.5)}`, 3, wood[1]),
  }) +
  sprig(12, -70) +
  cord('M-52,4V-34', 7, wood[0]) +
  matte(roundedBox(-84, -64, 60, 36, 8), wood, { depth: 0.7 }) +
  at(
    -54,
    -46,
    line('M-6,-2V-5C-6,-12 6,-12 6,-5V-2', 7) +
      line('M-6,-2V-5C-6,-12 6,-12 6,-5V-2', 2.6, steel[0]) +
      matte(roundedBox(-10, -3, 20, 14, 4), gold, { depth: 0.4, ink: 3.5 }),
  );

/**
 * Stands below treeLock, which uses it. That works because treeLock looks it up when called, after
 * the module has loaded; calling treeLock while this module is still loading would throw. The stem
 * starts 8 below y, so at -70 it is rooted at -62, within the top of the stump.
 */
const sprig = (x: number, y: number): Svg =>
  at(
    x,
    y,
    cord('M0,8V-8', 4, leaves[1], 3) +
      matte('M0,-6C-18,-6 -20,-22 -16,-26C-6,-26 2,-18 0,-6Z', leaves, { depth: 0.4, ink: 4 }) +
      matte('M0,-6C0,-22 14,-30 22,-26C24,-14 12,-6 0,-6Z', leaves, { depth: 0.4, ink: 4 }),
  );

/** A tent for an expedition: somebody's umbrella and a picnic blanket. */
export const expeditionPost = (): House =>
  house(
    groundShadow(90, 20, 0, 0) +
      cord('M0,4V-150', 8, wood[0]) +
      matte(
        'M-92,-78C-84,-126 -44,-150 0,-152C44,-150 84,-126 92,-78C78,-90 62,-90 48,-78C34,-90 14,-90 0,-78C-14,-90 -34,-90 -48,-78C-62,-90 -78,-90 -92,-78Z',
        MATTER.teal,
        {
          depth: 1.3,
          inside: line(
            'M0,-150C-26,-130 -44,-104 -48,-78M0,-150V-78M0,-150C26,-130 44,-104 48,-78',
            3.6,
            MATTER.teal[1],
          ),
        },
      ) +
      oval(0, -156, 6, 6, gold[0], { ink: 4 }) +
      matte('M-66,0L-52,-34H-6L-2,0Z', red, {
        depth: 0.7,
        inside: line('M-58,-18H-2M-36,-34L-42,0M-20,-34L-22,0', 3.4, cloth[0]),
      }) +
      matte(roundedBox(20, -36, 46, 38, 8), wood, { depth: 0.7, inside: line('M16,-18H70', 4, wood[1]) }) +
      matte(roundedBox(36, -24, 14, 14, 4), gold, { depth: 0.4, ink: 4 }),
    (glass) => lamp(58, -92, glass),
  );

/**
 * Every second stone lies 4 lower, which makes the row look like part of a ring. The logs come
 * after the stones and cross over them.
 */
export const campFire = (): Svg =>
  groundShadow(50, 14) +
  [-40, -20, 4, 26, 44]
    .map((x, i) => matte(ovalPath(x, i % 2 ? 6 : 2, 12, 9), stone, { depth: 0.4, ink: 4.5 }))
    .join('') +
  matte('M-36,-8L30,-22L34,-10L-32,4Z', wood, { depth: 0.5 }) +
  matte('M36,-6L-30,-22L-34,-10L32,6Z', darkWood, { depth: 0.5 });
/**
 * Kept apart from the logs but drawn to the same origin, so that laid over campFire without any
 * shift it rises from where they cross.
 */
export const campFlame = (): Svg => flame(0, -6, 1.9);

/**
 * The dark entrance ends at y = 2, just below the hem of the cloth at 0, so no strip of cloth is
 * left under it.
 */
export const tent = (): Svg =>
  groundShadow(84, 18) +
  matte('M-84,0L-8,-112H14L88,0Z', JELLY.honey, {
    depth: 1.3,
    inside: line('M-46,-52L-56,0M42,-70L54,0', 3.6, JELLY.honey[1]),
  }) +
  matte('M-34,2L4,-92L40,2Z', [EMBER.hollow, '#2B1A38', '#523A5E'], { depth: 0.6 }) +
  line('M-12,-112L-2,-128M14,-112L6,-128', 7);

// What stands by the way.
export const mushroom = (cap: Tones = MATTER.red): Svg =>
  groundShadow(24, 7) +
  matte('M-11,-24C-14,-8 -12,0 0,1C12,0 14,-8 11,-24Z', cloth, { depth: 0.5 }) +
  matte('M-32,-22C-32,-46 -16,-56 0,-56C16,-56 32,-46 32,-22C16,-16 -16,-16 -32,-22Z', cap, { depth: 0.7 }) +
  oval(-12, -38, 5, 4.5, '#FFF1D2') +
  oval(8, -44, 4, 3.4, '#FFF1D2') +
  oval(16, -30, 4.4, 3.8, '#FFF1D2');
/**
 * The post ends at -86 and the board begins at -88, so the board, painted second, hides the top of
 * the post.
 */
export const signpost = (): Svg =>
  groundShadow(24, 7) +
  cord('M0,0V-86', 8, wood[0]) +
  matte('M-36,-88H26L42,-72L26,-56H-36Z', wood, { depth: 0.7, inside: line('M-24,-72H18', 3.4, wood[1]) });
/**
 * Rails first, then the pales over them. Each pale is 18 wide around its x, with shoulders at -52
 * and a point at -62.
 */
export const fence = (): Svg =>
  groundShadow(62, 8) +
  matte(roundedBox(-64, -44, 128, 10, 4), wood, { depth: 0.5, ink: 4.5 }) +
  matte(roundedBox(-64, -24, 128, 10, 4), wood, { depth: 0.5, ink: 4.5 }) +
  [-46, 0, 46].map((x) => matte(`M${x - 9},2V-52L${x},-62L${x + 9},-52V2Z`, wood, { depth: 0.5, ink: 4.5 })).join('');
/**
 * The flowers stand at -50, -62 and -50. Their index also picks the colour, so a fourth flower
 * needs a fourth colour. The pot comes last, because the leaves reach down to about -26 and its
 * rim at -34 has to cover them.
 */
export const flowerPot = (): Svg =>
  groundShadow(30, 8) +
  cushion(0, -46, 26, 20, leaves, 8, 0.8) +
  [-14, 4, 16]
    .map((x, i) => oval(x, -50 + (i % 2) * -12, 6, 6, ['#FF9BC8', '#FFC845', '#fff'][i], { ink: 3.5 }))
    .join('') +
  matte('M-24,-34H24L18,0C8,4 -8,4 -18,0Z', MATTER.copper, { depth: 0.6 });
