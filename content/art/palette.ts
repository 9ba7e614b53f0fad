/** Base, shade and light of one material, or base, shade and glow of a jelly. */
export type Tones = readonly [base: string, shade: string, light: string];

/** Every line, and text on bright colours. */
export const INK = '#2B1D40';

/** What heroes are made of and what can be touched. */
export const JELLY = {
  honey: ['#FFC64D', '#F0952F', '#FFE691'],
  sky: ['#6CC0FF', '#3F86E4', '#B4EAFF'],
  coral: ['#FF7D6E', '#E0505F', '#FFB08F'],
  teal: ['#4AD3BD', '#2499A6', '#9DF5D4'],
  violet: ['#B98FFF', '#8658DE', '#E2C4FF'],
  leaf: ['#8BDB5E', '#4FAE58', '#CDF58F'],
  pink: ['#FF9BC8', '#E3639F', '#FFCFE0'],
  /** The first light that ever fell; nobody else has it. */
  dawn: ['#FFE1EE', '#C9A2F5', '#FFF3B8'],
} as const satisfies Record<string, Tones>;
export type JellyName = keyof typeof JELLY;

/** What the world, hats and tools are made of. */
export const MATTER = {
  wood: ['#C98A52', '#985D3E', '#E8B377'],
  darkWood: ['#8A5A44', '#643D38', '#AF7A58'],
  iron: ['#6B6F8F', '#4A4C6C', '#949AB8'],
  steel: ['#A9B4CC', '#7C86A8', '#DCE5F4'],
  stone: ['#A7A3BC', '#7C7798', '#CFCCDE'],
  gold: ['#FFC845', '#DB8A2B', '#FFEB9C'],
  copper: ['#E08A55', '#A9573C', '#FFC08C'],
  cloth: ['#FFF1D2', '#E3C9A4', '#FFFFFF'],
  red: ['#E5544F', '#B3364A', '#FF8A73'],
  blue: ['#5C8FE6', '#3D62B8', '#93C2FF'],
  purple: ['#8A63D2', '#6040A3', '#B995F2'],
  pink: ['#F58FBE', '#C75A93', '#FFC7DF'],
  teal: ['#3FBFB0', '#237F8C', '#8CEBD3'],
  leaves: ['#6FC35A', '#3F9156', '#A9E277'],
  pine: ['#3FAE8C', '#277A74', '#7FDDAE'],
  crystal: ['#FF9BD0', '#CE5FB0', '#FFD6EE'],
} as const satisfies Record<string, Tones>;

/** What foes are made of. */
export const HUSK = {
  bark: ['#94705F', '#664A50', '#BD9A80'],
  ash: ['#83709A', '#5B4C74', '#AB99BF'],
  dusk: ['#6D5A88', '#4B3D63', '#83709A'],
  bone: ['#F0E4C8', '#C2AF92', '#FFFAE8'],
  moss: ['#7FA850', '#557A49', '#B2D274'],
  olive: ['#9B9C50', '#697043', '#CBC978'],
  shell: ['#8FA9C4', '#5C7392', '#C9DDEC'],
  burr: ['#B9814A', '#84553F', '#E3B273'],
  rust: ['#C25A58', '#8A3C52', '#E68D78'],
  cap: ['#8E7BAE', '#5F4E82', '#B7A5D2'],
} as const satisfies Record<string, Tones>;

/** The stolen light in foes, and fire. */
export const EMBER = { glow: '#FF9D1F', core: '#FFF1A3', hollow: '#3A2440' } as const;

/** The well of the Deep. */
export const DEEP = { mortar: '#12263F', brick: '#1C4157', rock: '#23305A', ledge: '#3D5A8C' } as const;

export const INTERFACE = {
  well: '#1E1433',
  panel: '#3A2A5C',
  card: '#4A3873',
  frame: '#8D76D8',
  frameLight: '#B4A0F0',
  quiet: '#CFC3EC',
  disabled: '#A79DBD',
  notChosen: ['#9C8AD0', '#7E6BB6', '#B4A4E4'],
} as const;

/** Frame and inside of a resource box, by rarity number. */
export const RARITY: Readonly<Record<number, { frame: string; inside: string }>> = {
  0: { frame: '#F4EFFA', inside: '#9A8FB4' },
  1: { frame: '#5CD6F2', inside: '#2C7FC9' },
  2: { frame: '#DE8CFF', inside: '#8546C6' },
  3: { frame: '#FFC03D', inside: '#D8741F' },
  4: { frame: '#FF6F63', inside: '#B42B4C' },
  10: { frame: '#FF8AC0', inside: '#5B2C8F' },
};

/** The colour of each world, for what comes from there. */
export const WORLD: readonly Tones[] = [
  ['#8BDB5E', '#4FAE58', '#CDF58F'],
  ['#5CCFE6', '#2E8FB5', '#D2F8FF'],
  ['#FF8A4D', '#C94E3A', '#FFC79B'],
  ['#B08AD9', '#7A58AE', '#E6D2FA'],
  ['#FFC64D', '#DB8A2B', '#FFEBA6'],
  ['#3FC7A8', '#23858A', '#A9F5DC'],
  ['#D3A04A', '#8F6436', '#F2D48F'],
  ['#C3E04A', '#8AA634', '#EEFA9F'],
  ['#9A7BEA', '#6247AE', '#D2C2FF'],
  ['#8FA6D9', '#5B70AE', '#D3E0FA'],
  ['#F2C9E0', '#B98AC4', '#FFF2FA'],
];
