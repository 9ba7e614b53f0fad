/*
 * Draws trees, bushes, rocks and ore as strings of SVG, with the foot of each plant near y = 0 and
 * negative y going up. Parts are joined with +, and the order of joining is the order of painting:
 * what comes later covers what came before, so trunks go first and leaves, tufts and fruit follow.
 * Crowns are piles of cushions, pines are stacked skirts, and ores set crystals before and after a
 * rock. Colours come in as Tones with defaults from MATTER, and nothing is kept between calls.
 */
import { cord, groundShadow, matte } from '../draw/materials.ts';
import { at, line, oval, type Svg, shape } from '../draw/svg.ts';
import { MATTER, type Tones } from '../palette.ts';

/** A cushion of leaves with a scalloped edge. */
export function cushion(
  x: number,
  y: number,
  radiusX: number,
  radiusY: number,
  tones: Tones,
  scallops = 9,
  depth = 1.5,
): Svg {
  // Maps a count of scallops to a place on the ellipse: turn 0 is the top, and turn = scallops is
  // back at the top. A reach of 1 lies on the ellipse, more lies outside it.
  const point = (turn: number, reach: number) => {
    const angle = (turn / scallops) * Math.PI * 2 - Math.PI / 2;
    return `${(x + Math.cos(angle) * radiusX * reach).toFixed(1)},${(y + Math.sin(angle) * radiusY * reach).toFixed(1)}`;
  };
  let path = `M${point(0, 1)}`;
  // Each scallop ends on the ellipse, with its control point halfway and at 1.22 of the radius. A
  // quadratic curve goes only part of the way to its control point, so with 9 scallops the edge
  // bulges to about 1.08. Leave that much room around a cushion.
  for (let i = 1; i <= scallops; i++) path += `Q${point(i - 0.5, 1.22)} ${point(i, 1)}`;
  return matte(`${path}Z`, tones, { depth });
}

/**
 * Two small dips side by side, from x - 9 to x + 9, so that x is the middle of the tuft.
 */
const tuft = (x: number, y: number, colour: string): Svg => line(`M${x - 9},${y}q4,7 9,0q4,7 9,0`, 4, colour);
const TRUNK = 'M-15,-52C-14,-30 -18,-12 -32,-2C-20,4 -10,0 -4,-4C2,3 18,4 30,-2C18,-12 14,-30 15,-52Z';

export const fruit = (x: number, y: number, colour: string): Svg =>
  oval(x, y, 7, 7.5, colour, { ink: 4 }) + oval(x - 2, y - 2.5, 2, 2, '#fff');

/**
 * Passes its arguments on untouched, so the defaults are kept in one place, in treeBody.
 */
export const tree = (...look: Parameters<typeof treeBody>): Svg => groundShadow(62, 17) + treeBody(...look);

/** Without a shadow, like all that can be harvested, so that it can sway and fall. */
export const treeBody = (leaves: Tones = MATTER.leaves, fruits = '#FF7D6E', trunk: Tones = MATTER.darkWood): Svg =>
  matte(TRUNK, trunk, { depth: 0.8 }) +
  cushion(-34, -76, 38, 32, leaves) +
  cushion(36, -74, 38, 32, leaves) +
  cushion(0, -116, 54, 46, leaves) +
  [
    [-20, -108],
    [16, -92],
    [20, -128],
    [-44, -70],
    [44, -66],
  ]
    .map(([x, y]) => tuft(x, y, leaves[1]))
    .join('') +
  fruit(-28, -132, fruits) +
  fruit(34, -104, fruits) +
  fruit(-6, -84, fruits);

/** One tier of a pine, hanging down in scallops from its tip. */
function skirt(y: number, width: number, height: number, tones: Tones): Svg {
  let path = `M0,${y - height}C${width * 0.28},${y - height * 0.5} ${width * 0.6},${y - height * 0.2} ${width},${y}`;
  // Four scallops walk the hem from right to left, each half a width long. With a width of 54 they
  // end at 27, 0, -27 and -54.
  for (let i = 0; i < 4; i++) {
    const [from, to] = [width - (i * width) / 2, width - ((i + 1) * width) / 2];
    // The inner ends hang 3 lower than the corners. The last one must end exactly at y, because
    // the closing curve starts there and mirrors the right side.
    path += `Q${(from + to) / 2},${y + 17} ${to},${y + (i === 3 ? 0 : 3)}`;
  }
  return matte(
    `${path}C${-width * 0.6},${y - height * 0.2} ${-width * 0.28},${y - height * 0.5} 0,${y - height}Z`,
    tones,
    { depth: 1.2 },
  );
}

/**
 * Tiers go from the bottom up, and each hem must hang below the tip of the tier under it. The
 * lowest tip is at -34 - 64 = -98 and the next hem at -76, so the tip is hidden.
 */
export const pine = (needles: Tones = MATTER.pine, trunk: Tones = MATTER.darkWood): Svg =>
  groundShadow(50, 14) +
  matte('M-11,-34C-11,-16 -14,-8 -22,-1C-12,4 12,4 22,-1C14,-8 11,-16 11,-34Z', trunk, { depth: 0.7 }) +
  skirt(-34, 54, 64, needles) +
  skirt(-76, 44, 56, needles) +
  skirt(-114, 32, 50, needles);

/** A young tree, felled with a few strokes. */
export const sapling = (leaves: Tones = MATTER.leaves): Svg =>
  cord('M0,0C2,-14 -2,-26 0,-40', 6, MATTER.darkWood[2]) +
  matte('M-2,-36C-30,-34 -38,-54 -32,-66C-12,-68 0,-56 -2,-36Z', leaves, {
    depth: 0.7,
    inside: line('M-4,-38L-24,-58', 3, leaves[1]),
  }) +
  matte('M0,-38C2,-60 18,-72 36,-66C38,-46 22,-34 0,-38Z', leaves, {
    depth: 0.7,
    inside: line('M4,-40L26,-58', 3, leaves[1]),
  }) +
  matte('M0,-50C-14,-66 -6,-84 2,-92C14,-82 16,-64 0,-50Z', leaves, {
    depth: 0.6,
    inside: line('M1,-54V-78', 3, leaves[1]),
  });

/** An old tree: broad, mossy, with a hollow. */
export const oldTree = (leaves?: Tones, trunk?: Tones): Svg => groundShadow(72, 19) + oldTreeBody(leaves, trunk);

/**
 * oldTree may hand over undefined for either argument, and the defaults here then apply. The
 * hollow is painted on the trunk before the crown, and the strands of moss come last so that they
 * hang in front.
 */
export const oldTreeBody = (leaves: Tones = MATTER.leaves, trunk: Tones = MATTER.darkWood): Svg =>
  matte(
    'M-24,-62C-20,-34 -26,-14 -46,-2C-30,6 -18,0 -10,-4C-2,5 16,5 24,-2C32,4 44,4 50,-2C32,-14 24,-34 26,-62Z',
    trunk,
    {
      depth: 1,
      inside: line('M-10,-56C-8,-40 -12,-24 -20,-10M14,-54C13,-38 17,-22 26,-10', 3.4, trunk[1]),
    },
  ) +
  oval(2, -32, 8, 10, '#3A2440', { ink: 4.5 }) +
  cushion(-48, -84, 40, 34, leaves) +
  cushion(48, -82, 42, 34, leaves) +
  cushion(-22, -126, 46, 40, leaves) +
  cushion(28, -128, 48, 42, leaves) +
  cushion(2, -98, 46, 34, leaves) +
  [
    [-50, -80],
    [48, -76],
    [-24, -122],
    [28, -126],
    [0, -92],
    [20, -144],
  ]
    .map(([x, y]) => tuft(x, y, leaves[1]))
    .join('') +
  line('M-40,-58V-40M-40,-40q0,6 4,8M44,-56V-42', 4, leaves[0]);

export const bush = (leaves: Tones = MATTER.leaves, fruits = '#8658DE'): Svg =>
  groundShadow(44, 12) +
  cushion(-20, -22, 26, 22, leaves, 8, 1) +
  cushion(22, -20, 26, 20, leaves, 8, 1) +
  cushion(0, -34, 30, 26, leaves, 8, 1) +
  tuft(-2, -28, leaves[1]) +
  [
    [-18, -20],
    [14, -36],
    [22, -16],
  ]
    .map(([x, y]) => oval(x, y, 5, 5, fruits, { ink: 3.5 }))
    .join('');

/**
 * Grows from its foot at (0, 0) to a tip at -46, so x and y say where it is rooted and the angle
 * leans it about that foot. The outline is divided by the size only above 1: at 1.45 it is drawn
 * 3.1 wide and scales back to 4.5, while small crystals get a finer line.
 */
const crystal = (x: number, y: number, angle: number, size: number, tones: Tones): Svg =>
  at(
    x,
    y,
    matte('M-11,0L-13,-30L0,-46L13,-30L11,0Z', tones, {
      depth: 0.7,
      ink: 4.5 / Math.max(size, 1),
      inside:
        shape('M-13,-30L0,-46L0,-22L-3,0L-11,0Z', tones[2], { opacity: 0.55 }) +
        line('M-13,-30L0,-22L13,-30M0,-22V0', 2.4, '#fff', 0.55),
    }),
    angle,
    size,
  );

/**
 * The facet lines start at corners of the outline, such as -36,-56 and 50,-38. Move a corner in
 * both paths or the edges come apart.
 */
export const rock = (tones: Tones = MATTER.stone): Svg =>
  matte('M-58,-8L-54,-38L-36,-56L-14,-48L4,-60L30,-52L50,-38L60,-10C40,6 -40,6 -58,-8Z', tones, {
    depth: 1.2,
    inside: line(
      'M-36,-56L-28,-34L-54,-38M-28,-34L-18,-8M30,-52L24,-30L50,-38M24,-30L34,-6M-14,-48L4,-36L24,-30',
      3.4,
      tones[1],
    ),
  });

/**
 * The three large crystals come before the rock, which hides their feet; the two small ones come
 * after it and stand in front.
 */
export const crystalOre = (stone: Tones = MATTER.stone): Svg =>
  crystal(-26, -48, -24, 1, MATTER.crystal) +
  crystal(24, -50, 22, 1.05, MATTER.crystal) +
  crystal(0, -54, -2, 1.45, MATTER.crystal) +
  rock(stone) +
  crystal(-40, -6, -14, 0.62, MATTER.crystal) +
  crystal(44, -4, 16, 0.56, MATTER.crystal);

/** Stone with a few splinters of crystal in it. */
export const pebbleOre = (stone: Tones = MATTER.stone): Svg =>
  crystal(4, -38, 6, 0.7, MATTER.crystal) +
  at(0, 0, rock(stone), 0, [0.85, 0.8]) +
  crystal(-30, -4, -16, 0.5, MATTER.crystal) +
  crystal(30, -2, 14, 0.44, MATTER.crystal);

export { crystal };
