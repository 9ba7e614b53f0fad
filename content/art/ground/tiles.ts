/**
 * The numbers of the ground tiles, the same in every theme. Only data, for those who make and build maps.
 *
 * Terrain lies on the corners of the tiles: a tile is chosen by the set of its corners that the terrain fills. Grass is
 * the lowest layer; the terrains lie above it and leave the rest of their tile empty.
 */

/** Size of a tile in units. */
export const TILE_SIZE = 128;

/** Corners of a tile; a set of corners is their sum. */
export const CORNER = { topLeft: 1, topRight: 2, bottomRight: 4, bottomLeft: 8 } as const;

/** The first tile of each terrain, from the lowest terrain up. A thicket is the dark floor of a grove. */
const FIRST = { thicket: 16, path: 32, paving: 48, water: 64, bridge: 80, wall: 96 } as const;
export type Terrain = keyof typeof FIRST;
export const TERRAINS = Object.keys(FIRST) as Terrain[];

/** The tile of a terrain that fills a set of corners, 1 to 15. */
export const terrainTile = (terrain: Terrain, corners: number): number => FIRST[terrain] + corners;

/** A second look of a terrain that fills all corners, to be strewn in. */
export const terrainDetail = (terrain: Terrain): number => FIRST[terrain];

/** Grass tiles lie like a chess board; of each colour the first is bare, the others have something growing. */
export const GRASS_LOOKS = 8;
export const grassTile = (column: number, row: number, look = 0): number =>
  ((column + row) % 2) * GRASS_LOOKS + (look % GRASS_LOOKS);

/** Each theme has the tiles in its own colours. */
export const GROUND_THEMES = [
  'hearthwold',
  'saltwhistle',
  'emberden',
  'frostplum',
  'tumblesand',
  'mirrormere',
  'cogwick',
  'fizzbog',
  'nightpetal',
  'stormloft',
  'hollow_star',
  'burrow',
  'tower',
  'vault',
  'deep',
  'ring',
  'night',
] as const;
export type GroundTheme = (typeof GROUND_THEMES)[number];

/** The picture of a tile in the bundle "game". */
export const tileFrame = (theme: GroundTheme, tile: number) => `texture/ground/${theme}/${tile}`;
