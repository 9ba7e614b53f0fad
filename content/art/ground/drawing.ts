/*
 * Draws the SVG pictures for one theme's ground: grass squares in several looks, and terrains in
 * the shapes their corners give. groundPictures looks up the colours, has grass or the terrain's
 * entry in DRAW paint the content, and stores it under the tile's frame name. The terrain drawings
 * turn a corner set into an outline with region and stack layers on it, so later layers cover
 * earlier ones. Outlines and strokes run past the tile until add cuts them off.
 */
import { frame, type Pictures } from '../draw/picture.ts';
import { at, clipped, dashes, line, oval, ovalPath, roundedBox, type Svg, scatter, shape } from '../draw/svg.ts';
import { MATTER } from '../palette.ts';
import { GROUND, type GroundColours, type Growth } from './themes.ts';
import {
  GRASS_LOOKS,
  type GROUND_THEMES,
  grassTile,
  TERRAINS,
  type Terrain,
  TILE_SIZE,
  terrainDetail,
  terrainTile,
  tileFrame,
} from './tiles.ts';

const TILE = 'M0,0H128V128H0Z';
/**
 * Corners are bits that add up: 1 top left, 2 top right, 4 bottom right, 8 bottom left.
 */
const ALL = 15;

/**
 * The outline of a set of corners. Every edge crosses the side of the tile exactly in its middle and runs straight on
 * outside, so that any two tiles fit.
 */
function region(corners: number, radius: number): string {
  // A radius of 38 gives 26 and 102, so corner set 1 runs down x=64 to y=26 and curves to (26,64).
  // Sets 5 and 10 are two separate corners, and 7, 11, 13 and 14 round off the one corner they
  // lack. Set 0 has no entry and must not be asked for.
  const arc = `A${radius},${radius} 0 0 `;
  const [before, after] = [64 - radius, 64 + radius];
  const single: Record<number, string> = {
    1: `M64,-64V${before}${arc}1 ${before},64H-64V-64Z`,
    2: `M64,-64V${before}${arc}0 ${after},64H192V-64Z`,
    4: `M64,192V${after}${arc}1 ${after},64H192V192Z`,
    8: `M64,192V${after}${arc}0 ${before},64H-64V192Z`,
  };
  const outlines: Record<number, string> = {
    ...single,
    3: 'M-64,-64H192V64H-64Z',
    6: 'M64,-64H192V192H64Z',
    12: 'M-64,64H192V192H-64Z',
    9: 'M-64,-64H64V192H-64Z',
    5: single[1] + single[4],
    10: single[2] + single[8],
    7: `M192,192V-64H-64V64H${before}${arc}1 64,${after}V192Z`,
    11: `M-64,192V-64H192V64H${after}${arc}0 64,${after}V192Z`,
    13: `M-64,-64V192H192V64H${after}${arc}1 64,${before}V-64Z`,
    14: `M192,-64V192H-64V64H${before}${arc}0 64,${before}V-64Z`,
    15: 'M-64,-64H192V192H-64Z',
  };
  return outlines[corners];
}

/**
 * Outlines reach 64 units past the tile, so a shift must stay below 64 or the outer side of a
 * layer moves into view. The largest here is 44, upwards in wall.
 */
const down = (distance: number) => ({ move: `translate(0,${distance})` });

/** Path and water lie lower than the grass: below every upper edge the bank shows, then a darker band. */
function path(corners: number, { soil, path: [base, shade], edge }: GroundColours): Svg {
  // Below a straight upper edge this leaves 10 units of soil, then 8 of shade, before the base
  // begins. The clip keeps the shifted layers from spilling out below.
  const outline = region(corners, 38);
  return (
    clipped(outline, shape(outline, soil) + shape(outline, shade, down(10)) + shape(outline, base, down(18))) +
    line(outline, 7, edge)
  );
}

function water(corners: number, { soil, water: [base, deep, foam], edge }: GroundColours): Svg {
  // Soil shows for 14 units and the deep tone follows. The foam stroke is centred 26 units down,
  // and the last base layer, at 30, covers its lower part, so the foam fades into no second edge.
  const outline = region(corners, 38);
  return (
    clipped(
      outline,
      shape(outline, soil) +
        shape(outline, deep, down(14)) +
        shape(outline, base, down(26)) +
        at(0, 26, line(outline, 9, foam)) +
        shape(outline, base, down(30)),
    ) + line(outline, 7, edge)
  );
}

/** Walls stand up: a pale top, and below every lower edge a front of bricks. */
function wall(corners: number, { wall: [top, light, front, joints] }: GroundColours): Svg {
  const outline = region(corners, 20);
  const bricks = line(
    'M-64,30H192M-64,52H192M-64,94H192M-64,116H192M0,30V52M43,30V52M86,30V52M128,30V52M22,52V94M64,52V94M106,52V94M22,8V30M64,8V30M106,8V30M0,94V116M43,94V116M86,94V116M128,94V116',
    3.4,
    joints,
  );
  // The top is clipped before it is lifted by 44, so its own shift of 5 cannot run down over the
  // front. With a lower edge at y=64, bricks show from 24 to 64 and a joint band from 20 to 24.
  const onTop = clipped(
    outline,
    shape(outline, top, down(5)) +
      line('M20,26q12,-6 24,0M78,14q10,-5 20,0M84,100q12,-6 24,0M16,88q8,-4 16,0', 4, joints, 0.35),
  );
  return (
    shape(outline, '#1B1330', { opacity: 0.26, move: 'translate(0,15)' }) +
    clipped(
      outline,
      shape(outline, front) +
        bricks +
        shape(outline, joints, down(-40)) +
        shape(outline, light, down(-44)) +
        at(0, -44, onTop),
    ) +
    line(outline, 6)
  );
}

function thicket(corners: number, { thicket: [base, rim] }: GroundColours): Svg {
  // A radius of 60 leaves 4 straight units at the sides, which makes groves rounder than the other
  // terrains while still fitting their neighbours.
  const outline = region(corners, 60);
  return shape(outline, base) + line(outline, 8, rim);
}

/** Flagstones in staggered rows, with a kerb. */
function paving(corners: number, { paving: [base, joints, light] }: GroundColours): Svg {
  const outline = region(corners, 38);
  // Stones repeat every 64 units across and 32 down, with odd rows shifted by 32. In row 0 the
  // stone at x=98 crosses the right side and goes on at x=-30 in the next tile. The light ones are
  // column 0 of rows 0 and 2, from 34 to 94, so none is cut by a side and colours match across
  // tiles.
  const stones = [0, 1, 2, 3].flatMap((row) =>
    [-1, 0, 1].map((column) =>
      shape(
        roundedBox(column * 64 + (row % 2) * 32 + 34, row * 32 + 2, 60, 28, 10),
        (row * 3 + column + 1) % 6 === 1 ? light : base,
      ),
    ),
  );
  const bed = shape(outline, base) + shape(outline, joints, { opacity: 0.6 });
  return clipped(outline, bed + stones.join('')) + line(outline, 14, joints) + line(outline, 6, light);
}

/** Planks between beams, a little above the water. */
function bridge(corners: number): Svg {
  // The wood comes from the shared palette, so a bridge looks alike in all themes.
  const [base, shade, light] = MATTER.wood;
  const outline = region(corners, 10);
  const planks = line(
    'M0,-8V136M32,-8V136M64,-8V136M96,-8V136M128,-8V136M0,40H32M64,88H96M96,20H128M32,112H64',
    3.4,
    shade,
  );
  return (
    shape(outline, '#1B1330', { opacity: 0.26, move: 'translate(0,18)' }) +
    clipped(outline, shape(outline, light) + planks) +
    line(outline, 18) +
    line(outline, 9, base)
  );
}

const DRAW: Record<Terrain, (corners: number, colours: GroundColours) => Svg> = {
  thicket,
  path,
  paving,
  water,
  bridge,
  wall,
};

const pebbles = (x: number, y: number, colour: string): Svg =>
  oval(x, y, 7, 4.6, colour) + oval(x + 13, y + 5, 4, 2.8, colour);
const wave = (x: number, y: number, colour: string): Svg => line(`M${x},${y}q9,-7 18,0q9,7 18,0`, 4.5, colour, 0.9);

/** Small things on the ground, at least 20 units from the sides of their tile. */
const GROWTH: Record<Growth, (x: number, y: number, colour: string, colours: GroundColours) => Svg> = {
  tuft: (x, y, colour) =>
    line(`M${x - 9},${y}q2,-9 -2,-13M${x},${y}q0,-12 1,-17M${x + 9},${y}q-2,-8 3,-12`, 4.5, colour),
  flower: (x, y, _, { flowers }) => {
    // The whole part of x picks the petal colour: 40.7 gives the first, 41.2 the second. A
    // negative x could give an index of -1 and no colour.
    const petals = flowers[Math.floor(x) % 2];
    return (
      [0, 72, 144, 216, 288]
        .map((angle) => (angle * Math.PI) / 180)
        .map((angle) => oval(x + Math.cos(angle) * 5.5, y + Math.sin(angle) * 5, 4, 3.8, petals))
        .join('') + oval(x, y, 3, 3, '#FFD24A')
    );
  },
  pebble: pebbles,
  shell: (x, y, _, { flowers }) =>
    shape(`M${x},${y + 7}L${x - 10},${y - 3}Q${x},${y - 14} ${x + 10},${y - 3}Z`, flowers[1]) +
    line(
      `M${x},${y + 4}V${y - 6}M${x - 1},${y + 3}L${x - 5},${y - 4}M${x + 1},${y + 3}L${x + 5},${y - 4}`,
      1.8,
      flowers[0],
    ),
  crack: (x, y, colour) => line(`M${x - 14},${y - 4}l9,5l6,-6l8,6l6,-2M${x + 1},${y - 5}l-2,-7`, 3.5, colour),
  snow: (x, y, colour) => line(`M${x - 13},${y}q6,-8 13,-2q7,-6 13,2`, 5, colour),
  ripple: (x, y, colour) => line(`M${x - 18},${y}q9,-6 18,0t18,0`, 4, colour),
  // Dash and gap add up to 7 on a circle about 56.5 round, which makes about eight teeth.
  cog: (x, y, colour) => dashes(ovalPath(x, y, 9, 9), 8, colour, 4.2, 2.8) + line(ovalPath(x, y, 7, 7), 5, colour),
  bubble: (x, y, colour) => line(ovalPath(x, y, 8, 8), 3.5, colour) + oval(x + 13, y + 6, 4, 4, colour),
  cloud: (x, y, colour) => line(`M${x - 16},${y}q3,-10 12,-6q6,-8 13,0q8,-1 8,6`, 4.5, colour),
  star: (x, y, colour) =>
    shape(
      `M${x},${y - 10}L${x + 2.6},${y - 2.6}L${x + 10},${y}L${x + 2.6},${y + 2.6}L${x},${y + 10}L${x - 2.6},${y + 2.6}L${x - 10},${y}L${x - 2.6},${y - 2.6}Z`,
      colour,
    ),
  root: (x, y, colour) => line(`M${x - 18},${y + 4}q10,-12 18,-2t18,-4M${x},${y + 2}l4,8`, 4.5, colour),
};

function grass(dark: boolean, look: number, colours: GroundColours): Svg {
  let svg = shape(TILE, colours.grass[dark ? 1 : 0]);
  // Look 0 stays bare, looks 1 to 5 grow one thing and higher looks two.
  const growing = look === 0 ? 0 : look > 5 ? 2 : 1;
  for (let i = 0; i < growing; i++) {
    // Four seeds per look keep both things on both squares apart. With 0.5 from scatter, the first
    // lands at (50,56) and the second at (76,90).
    const seed = look * 4 + i * 2 + (dark ? 1 : 0);
    const x = 32 + 26 * i + scatter(seed, 1) * 36;
    const y = 44 + (i ? 34 : 0) + scatter(seed, 2) * 24;
    svg += GROWTH[colours.grows[(look + i) % colours.grows.length]](x, y, colours.growth[(look + i) % 2], colours);
  }
  return svg;
}

/** What lies on the second look of a full tile. */
const DETAIL: Partial<Record<Terrain, (colours: GroundColours) => Svg>> = {
  path: ({ path: [, shade] }) => pebbles(72, 44, shade) + pebbles(26, 92, shade),
  water: ({ water: [, , foam] }) => wave(60, 40, foam) + wave(22, 92, foam),
};

/** The tiles of one theme. */
export function groundPictures(theme: (typeof GROUND_THEMES)[number]): Pictures {
  const colours = GROUND[theme];
  const pictures: Pictures = {};
  // Clipping comes last, so no drawing needs to stop at the tile's sides itself.
  const add = (tile: number, svg: Svg) => {
    pictures[tileFrame(theme, tile)] = frame(TILE_SIZE, TILE_SIZE, clipped(TILE, svg));
  };
  for (const square of [0, 1]) {
    for (let look = 0; look < GRASS_LOOKS; look++) add(grassTile(square, 0, look), grass(square === 1, look, colours));
  }
  // A terrain without a DETAIL entry gets its plain full drawing as second look. The corner loop
  // starts at 1 because region has no outline for 0.
  for (const terrain of TERRAINS) {
    add(terrainDetail(terrain), DRAW[terrain](ALL, colours) + (DETAIL[terrain]?.(colours) ?? ''));
    for (let corners = 1; corners <= ALL; corners++) {
      add(terrainTile(terrain, corners), DRAW[terrain](corners, colours));
    }
  }
  return pictures;
}
