/**
 * Names of pictures that design rows and screens ask for. Only data and formulas, so that tables can use them without
 * the drawings.
 */

/** Icon of each item, below "texture/ui/icon/". */
export const ITEM_ICONS: Readonly<Record<number, string>> = {
  0: 'coin',
  1: 'diamond',
  2: 'experience',
  3: 'pub_token',
  4: 'rosedrop',
  5: 'pass_star',
  6: 'notice_pin',
  7: 'gloo_coin',
  9: 'old_token',
  10: 'berries',
  11: 'wood',
  12: 'crystal',
  13: 'ember_stone',
  14: 'feather_stone',
  15: 'dream_stone',
  16: 'lucky_clover',
  17: 'smiths_seal',
  20: 'scrap',
  21: 'thread',
  22: 'star_metal',
  30: 'moon_dust',
  31: 'amber',
  32: 'old_rune',
  40: 'thunder_jar',
  41: 'wind_kite',
  42: 'soup_pot',
  50: 'vault_key',
  51: 'watch_whistle',
  52: 'deep_lamp',
  53: 'boss_horn',
  55: 'echo',
  56: 'deep_pearl',
  57: 'echo_ticket',
  62: 'lantern_light',
  63: 'season_pass',
  68: 'lantern_pass',
  69: 'grand_lantern_pass',
  70: 'shard_1',
  71: 'shard_2',
  72: 'shard_3',
  73: 'shard_4',
  74: 'shard_5',
  75: 'shard_6',
  76: 'shard_7',
  77: 'shard_8',
  78: 'shard_9',
  79: 'shard_10',
  80: 'glow_1',
  81: 'glow_2',
  82: 'glow_3',
  83: 'glow_4',
  84: 'glow_5',
  85: 'glow_6',
  86: 'glow_7',
  87: 'glow_8',
  88: 'glow_9',
  89: 'glow_10',
  90: 'polish',
  91: 'fine_polish',
  92: 'pin',
  93: 'blessing',
  95: 'horn_token',
  96: 'silver_bell',
  97: 'cheers',
  98: 'balloon_ticket',
  140: 'fund_mark',
  141: 'fund_mark',
  142: 'fund_mark',
  143: 'fund_mark',
  150: 'firecracker',
  151: 'blossom',
  152: 'party_balloon',
  153: 'rice_cake',
  170: 'fund_mark',
  171: 'fund_mark',
  180: 'any_gear',
  181: 'any_leaf',
  182: 'any_blossom',
  183: 'any_fruit',
  184: 'any_relic_gear',
  185: 'any_map',
  200: 'coin_sack',
  201: 'berry_basket',
  202: 'tinkers_box',
  210: 'friend_box_1',
  211: 'friend_box_2',
  212: 'friend_box_3',
  220: 'picnic_basket',
  1010: 'map_coins',
  1011: 'map_gear',
  1012: 'map_glitter',
  1013: 'map_friends',
  1040: 'deep_map_coins',
  1041: 'deep_map_gear',
  1042: 'deep_map_glitter',
  1043: 'deep_map_friends',
};

/** A hero's face; `hero` is the name of the model. */
export const heroIcon = (hero: string) => `hero_${hero}`;

/** Buildings of the town by their number, counted from object 2400, and worlds. */
export const buildingIcon = (building: number) => `building_${building}`;
export const worldIcon = (world: number) => `world_${world}`;
/** Faces of bosses; `boss` is the name that the rig has. */
export const bossIcon = (boss: string) => `boss_${boss}`;

/** Icon of a main task, below "texture/ui/icon_mt/", by the kind of the task, or "elites". */
export const taskIcon = (kind: number | string) => `task_${kind}`;

/** Picture of a function that was unlocked, below "texture/ui/game/camp/", and on its button below "texture/ui/icon/". */
export const FUNCTION_ICONS: Readonly<Record<number, string>> = {
  0: 'map',
  1: 'gate',
  2: 'heroes',
  3: 'shop',
  4: 'team',
  5: 'tasks',
  6: 'pass',
  7: 'camp',
  8: 'magic',
  9: 'bounty',
  10: 'goal',
  11: 'gate',
  12: 'building',
  13: 'gate',
  14: 'gate',
  15: 'gate',
  16: 'gate',
  17: 'lantern_gifts',
  18: 'expedition',
  19: 'charge',
  20: 'gate',
  21: 'gate',
  22: 'gate',
  23: 'gate',
  24: 'gate',
  25: 'benefits',
  26: 'discount',
  27: 'festival',
  28: 'mail',
  29: 'limit_pack',
  30: 'ranking',
  31: 'more',
  32: 'new_server',
};

/** The attributes and gifts of talents that share an icon: "texture/ui/main/talent/talent_icon_" + id. */
export const ATTRIBUTE_ICONS = {
  attack: [0, 100, 130, 131, 132],
  attack_rate: [1, 101, 140, 141, 142, 143, 144, 145],
  hp: [2, 102, 150, 151, 152],
  hp_rate: [3, 103, 160, 161, 162],
  skill_speed: [4, 104],
  critical: [5, 105],
  critical_damage: [6, 106],
  absorb: [7, 107],
  dodge: [8, 108],
  guard: [9, 109, 21],
  recover: [10],
  move: [11, 111],
  boss_damage: [20],
  skill: [12, 13, 17],
  team_size: [120],
  harvest: [163, 1005],
  wood: [164],
  ore: [165],
  expedition_team: [166, 167, 168, 176, 179, 182, 185, 188, 191, 194],
  expedition_yield: [169, 170, 171, 177, 180, 183, 186, 189, 192, 195],
  expedition_cap: [172, 173, 174, 178, 181, 184, 187, 190, 193, 196],
  presets: [175, 1006],
  expedition: [1002],
} as const satisfies Record<string, readonly number[]>;

/** Packs of diamonds by size, 1 to 6, below "texture/ui/icon_shop/". */
export const diamondPack = (size: number) => `diamonds_${size}`;
/** The same for coins, 1 to 3. */
export const coinPack = (size: number) => `coins_${size}`;

/**
 * Texts that change often are set in pictures: one for each of these characters, below "texture/number/". They are
 * white with an ink outline, so that a tint gives them any colour.
 */
export const NUMBER_NAMES: Readonly<Record<string, string>> = {
  0: '0',
  1: '1',
  2: '2',
  3: '3',
  4: '4',
  5: '5',
  6: '6',
  7: '7',
  8: '8',
  9: '9',
  '+': 'plus',
  '-': 'minus',
  '×': 'times',
  '%': 'percent',
  '.': 'point',
  ',': 'comma',
  ':': 'colon',
  '/': 'slash',
  K: 'K',
  M: 'M',
  B: 'B',
};
/** Size of the type in these pictures, and how much wider they are on each side than their character. */
export const NUMBER_SIZE = 48;
export const NUMBER_MARGIN = 6;
export const numberFrame = (character: string) => `texture/number/${NUMBER_NAMES[character]}`;
