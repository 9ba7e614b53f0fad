/*
 * Holds the colours of the ground and the choice of small growth for each theme, as plain data.
 * The drawings look up one theme's entry and take the colours out of its tuples by position, so
 * the order inside a tuple carries the meaning and the names are only labels. Nothing is computed
 * or checked here. The import is of a type alone and leaves nothing behind at run time.
 */
import type { GroundTheme } from './tiles.ts';

/** What grows or lies on the lowest ground. */
export type Growth =
  'tuft' | 'flower' | 'pebble' | 'shell' | 'crack' | 'snow' | 'ripple' | 'cog' | 'bubble' | 'cloud' | 'star' | 'root';

/**
 * Swapping two colours of a tuple still compiles but paints the wrong layer, so keep to the order
 * given by the labels. The fields are readonly because all tiles of a theme share the same entry.
 */
export interface GroundColours {
  /** The two squares of the board, and what grows on them in a darker and a lighter tone. */
  grass: readonly [string, string];
  /**
   * Looks take the two tones in turn. Flowers and shells ignore them and use the next field
   * instead.
   */
  growth: readonly [dark: string, light: string];
  /**
   * A flower takes one of the two for its petals, depending on where it stands. A shell uses both,
   * the second for its body and the first for its ribs, so they need to differ enough to be seen
   * on each other.
   */
  flowers: readonly [string, string];
  /**
   * Looks go through this list in order and start over at its end, so naming a kind twice makes it
   * more frequent: with flower, tuft, flower, look 1 begins with a tuft and looks 2 and 3 with a
   * flower. The list must not be empty, or there is nothing to draw from look 1 on. In a list of
   * two, a kind keeps the same tone, since both repeat every second look.
   */
  grows: readonly Growth[];
  /** The rim of the grass, and the earth below it. */
  edge: string;
  /**
   * It shows as a strip under the upper edges of path and water, 10 units on a path and 14 on
   * water.
   */
  soil: string;
  /** The dark floor of groves and gardens, where nobody walks. */
  thicket: readonly [base: string, rim: string];
  /**
   * The joints also form the outer kerb, and the light tone its middle line as well as a few
   * single stones.
   */
  paving: readonly [base: string, joints: string, light: string];
  /**
   * The shade is both the band under the upper edge and the colour of the pebbles on the second
   * look.
   */
  path: readonly [base: string, shade: string];
  /**
   * These are roles and not shades of blue: emberden fills them with orange, a deep red-orange and
   * pale yellow. The foam draws the shoreline and the waves on the second look.
   */
  water: readonly [base: string, deep: string, foam: string];
  /**
   * The joints colour serves three places: the lines between bricks, the band where top and front
   * meet, and, faintly, the marks on top.
   */
  wall: readonly [top: string, light: string, front: string, joints: string];
}

/**
 * The record type demands an entry for every theme, so a new theme does not compile until it has
 * its colours. Keys must be spelled like the theme names, as with the underscore in hollow_star,
 * because the drawings look entries up by that name.
 */
export const GROUND: Record<GroundTheme, GroundColours> = {
  hearthwold: {
    grass: ['#95D561', '#8FD05C'],
    growth: ['#69B14C', '#BDEB84'],
    flowers: ['#FFFFFF', '#FF9BC8'],
    grows: ['tuft', 'flower'],
    edge: '#62A94C',
    soil: '#B98558',
    thicket: ['#5FAE58', '#4C9853'],
    paving: ['#E9DFD0', '#C9B9A8', '#F7F0E4'],
    path: ['#EFD29B', '#DDB97F'],
    water: ['#4FC4EA', '#2B8FC6', '#C9F4FB'],
    wall: ['#C2BDD4', '#DCD8E8', '#8E88AA', '#6F698C'],
  },
  saltwhistle: {
    grass: ['#F3DFA9', '#EFD99F'],
    growth: ['#D2B272', '#FFF3CF'],
    flowers: ['#FFFFFF', '#FF9E8C'],
    grows: ['ripple', 'shell', 'tuft'],
    edge: '#D3B06C',
    soil: '#A97C58',
    thicket: ['#9CCB84', '#7DB378'],
    paving: ['#F4E9E0', '#D5BFB4', '#FFF8F0'],
    path: ['#D9A878', '#C08B60'],
    water: ['#45CFD6', '#1F93AE', '#E2FFFB'],
    wall: ['#B9C9DA', '#DDE8F2', '#7E93AD', '#61768F'],
  },
  emberden: {
    grass: ['#E7A873', '#E2A16C'],
    growth: ['#BE7A4E', '#FAC892'],
    flowers: ['#FFD24A', '#FFF1D2'],
    grows: ['crack', 'pebble', 'tuft'],
    edge: '#B86C48',
    soil: '#7E4038',
    thicket: ['#A8624C', '#8E4E44'],
    paving: ['#E9C0A0', '#C4917A', '#F7D9BC'],
    path: ['#C9765A', '#AE5D49'],
    water: ['#FF9A3D', '#D8532B', '#FFF1A3'],
    wall: ['#C58C7C', '#E5B3A0', '#8F5658', '#6E3F49'],
  },
  frostplum: {
    grass: ['#E4EDF9', '#DCE7F5'],
    growth: ['#B4C7E2', '#FFFFFF'],
    flowers: ['#C79BE8', '#FFFFFF'],
    grows: ['snow', 'tuft', 'flower'],
    edge: '#AEC2E0',
    soil: '#7A6C9C',
    thicket: ['#B5C4E6', '#9DAED8'],
    paving: ['#C9EBF8', '#9CCDE8', '#F0FBFF'],
    path: ['#B9AFD6', '#9F93C2'],
    water: ['#9ADDF3', '#5BA5D3', '#FFFFFF'],
    wall: ['#8FA3D0', '#F4F8FF', '#6672A6', '#4E5688'],
  },
  tumblesand: {
    grass: ['#F8D277', '#F4CB6C'],
    growth: ['#DDA647', '#FFE9A8'],
    flowers: ['#FF8F7A', '#FFFFFF'],
    grows: ['ripple', 'pebble', 'tuft'],
    edge: '#DD9F45',
    soil: '#B06A3C',
    thicket: ['#DDA553', '#C68C46'],
    paving: ['#F6E2B8', '#D8B884', '#FFF3D6'],
    path: ['#E8A25C', '#CF8848'],
    water: ['#4FCDBF', '#238E93', '#D8FFF0'],
    wall: ['#E0B183', '#F7D3A5', '#B27C5A', '#8E5E48'],
  },
  mirrormere: {
    grass: ['#7FD8B4', '#78D2AD'],
    growth: ['#4CAF92', '#B4F1D3'],
    flowers: ['#FFFFFF', '#E2C4FF'],
    grows: ['tuft', 'flower', 'ripple'],
    edge: '#45A78F',
    soil: '#6C7F8E',
    thicket: ['#46AC96', '#35948A'],
    paving: ['#EAF0F6', '#BCCBDC', '#FFFFFF'],
    path: ['#D5DDE6', '#B7C2D0'],
    water: ['#4AB8E8', '#2A6FC0', '#D9F3FF'],
    wall: ['#A6C5CC', '#CDE6E9', '#6D93A2', '#527686'],
  },
  cogwick: {
    grass: ['#C9AE86', '#C3A67D'],
    growth: ['#9D7F5B', '#E4CDA6'],
    flowers: ['#FFC845', '#A9B4CC'],
    grows: ['cog', 'pebble', 'crack'],
    edge: '#937350',
    soil: '#5E4A50',
    thicket: ['#8F7560', '#785F54'],
    paving: ['#DCC48E', '#B3955F', '#EFDDB0'],
    path: ['#A9A3B5', '#8D879D'],
    water: ['#6B7F9E', '#455478', '#C9D6EA'],
    wall: ['#D2A55F', '#F0CB85', '#94684A', '#72503F'],
  },
  fizzbog: {
    grass: ['#B8D84C', '#B0D145'],
    growth: ['#84A834', '#E2F48E'],
    flowers: ['#FF9BC8', '#FFFFFF'],
    grows: ['bubble', 'tuft', 'flower'],
    edge: '#7FA035',
    soil: '#6F5A45',
    thicket: ['#7FA83E', '#688F3C'],
    paving: ['#F3DDBA', '#D2B088', '#FFF0D6'],
    path: ['#C7A26C', '#AC8655'],
    water: ['#F08FC0', '#B9508F', '#FFE3F1'],
    wall: ['#9FB487', '#C6D9A8', '#6C8063', '#53654F'],
  },
  nightpetal: {
    grass: ['#7A6CC4', '#7365BC'],
    growth: ['#54479A', '#A79BE6'],
    flowers: ['#FFB4E0', '#FFF1A3'],
    grows: ['flower', 'tuft', 'flower'],
    edge: '#4F4394',
    soil: '#3B2F68',
    thicket: ['#4F4396', '#403582'],
    paving: ['#CFC3EC', '#A596D2', '#E8E0FA'],
    path: ['#B5A1D8', '#9884C2'],
    water: ['#3F6FC4', '#27458F', '#BFD8FF'],
    wall: ['#8B83B5', '#B0A9D6', '#5B5288', '#453D6C'],
  },
  stormloft: {
    grass: ['#E9EDF6', '#E1E6F2'],
    growth: ['#BFC8DE', '#FFFFFF'],
    flowers: ['#FFE27A', '#9CC7F5'],
    grows: ['cloud', 'ripple', 'cloud'],
    edge: '#B5C0DA',
    soil: '#8E9AC0',
    thicket: ['#B9C4E0', '#A2AED2'],
    paving: ['#F6EBCB', '#D6C496', '#FFF9E6'],
    path: ['#C8B08E', '#AC9373'],
    water: ['#7FA6E0', '#5B7FC4', '#FFFFFF'],
    wall: ['#8D97B8', '#B9C2DC', '#5E6890', '#485174'],
  },
  hollow_star: {
    grass: ['#DCCFF0', '#D4C6EA'],
    growth: ['#B29DD2', '#FFFFFF'],
    flowers: ['#FFF1A3', '#FFB9DD'],
    grows: ['star', 'crack', 'star'],
    edge: '#A68FCB',
    soil: '#6A4F9C',
    thicket: ['#A48CCE', '#8D73BC'],
    paving: ['#FBF1FF', '#D9C2EC', '#FFFFFF'],
    path: ['#F2DCC8', '#DCBFAB'],
    water: ['#3A2A78', '#251750', '#E2C4FF'],
    wall: ['#B497D6', '#E0C9F7', '#7A5AA8', '#5C4188'],
  },
  burrow: {
    grass: ['#8A6E62', '#84685D'],
    growth: ['#654C4A', '#AE9180'],
    flowers: ['#B98FFF', '#9DF5D4'],
    grows: ['pebble', 'root', 'crack'],
    edge: '#5E4646',
    soil: '#3E2C3C',
    thicket: ['#5E4850', '#4E3A48'],
    paving: ['#9C8A92', '#7C6A78', '#B3A2A8'],
    path: ['#A98B74', '#90735F'],
    water: ['#5AA5B8', '#34687F', '#C4EFF2'],
    wall: ['#6A5566', '#8C7486', '#4A3850', '#382A40'],
  },
};
