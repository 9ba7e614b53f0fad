import type { GroundTheme } from './tiles.ts';

/** What grows or lies on the lowest ground. */
export type Growth =
  'tuft' | 'flower' | 'pebble' | 'shell' | 'crack' | 'snow' | 'ripple' | 'cog' | 'bubble' | 'cloud' | 'star' | 'root';

export interface GroundColours {
  /** The two squares of the board, and what grows on them in a darker and a lighter tone. */
  grass: readonly [string, string];
  growth: readonly [dark: string, light: string];
  flowers: readonly [string, string];
  grows: readonly Growth[];
  /** The rim of the grass, and the earth below it. */
  edge: string;
  soil: string;
  path: readonly [base: string, shade: string];
  water: readonly [base: string, deep: string, foam: string];
  wall: readonly [top: string, light: string, front: string, joints: string];
}

export const GROUND: Record<GroundTheme, GroundColours> = {
  hearthwold: {
    grass: ['#95D561', '#8FD05C'],
    growth: ['#69B14C', '#BDEB84'],
    flowers: ['#FFFFFF', '#FF9BC8'],
    grows: ['tuft', 'flower'],
    edge: '#62A94C',
    soil: '#B98558',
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
    path: ['#B9AFD6', '#9F93C2'],
    water: ['#9ADDF3', '#5BA5D3', '#FFFFFF'],
    wall: ['#A9A5CC', '#F4F8FF', '#7A74A4', '#5E5888'],
  },
  tumblesand: {
    grass: ['#F8D277', '#F4CB6C'],
    growth: ['#DDA647', '#FFE9A8'],
    flowers: ['#FF8F7A', '#FFFFFF'],
    grows: ['ripple', 'pebble', 'tuft'],
    edge: '#DD9F45',
    soil: '#B06A3C',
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
    path: ['#A98B74', '#90735F'],
    water: ['#5AA5B8', '#34687F', '#C4EFF2'],
    wall: ['#6A5566', '#8C7486', '#4A3850', '#382A40'],
  },
};
