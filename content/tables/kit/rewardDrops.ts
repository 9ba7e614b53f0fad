import { worldAt } from './fieldMaps.ts';
import { range } from './range.ts';

// Drops that rewards name. `DropData` holds them.

/** Heroes of the pub: the first of five, one for each rarity. */
export const PUB_HEROES = 100;
/** Who offers help in a burrow. */
export const SupportHeroes = { Upper: 122, Lower: 123, FirstNight: 124 } as const;
/** Fruits by the rarity of their heroes: the first of four. */
export const FRUITS = 710;

/** Three pieces of a hero. */
export const heroPack = (hero: number) => 900 + hero / 10;
/** One of these packs, and one piece: of any white, blue or purple hero. */
export const ANY_PACK = 990;
export const ANY_PIECE = 991;

/** Wood and ore: each the first of ten, one for each difficulty. */
export const Harvest = { Wood: 2010, MuchWood: 2020, Ore: 2030, MuchOre: 2040 } as const;

/** Gear of a relic. */
export const relicDrop = (relic: number) => 4010 + 1000 * relic;

/** The player's levels from which chests hold more. */
export const CHEST_LEVELS = [1, ...range(1, 9).map((ten) => 10 * ten)];
/** Contents of chests by the player's level. */
export const ChestPart = {
  Coins: 0,
  Berries: 1,
  CoinsOrBerries: 2,
  Crystals: 3,
  ManyCoins: 4,
  Scrap: 5,
  Finds: 6,
  Treasure: 7,
} as const;
type ChestPart = (typeof ChestPart)[keyof typeof ChestPart];
/** One drop for each of the levels. */
export const chestDrop = (part: ChestPart, step: number) => 3000 + 10 * part + step;
/** What does not grow with the level. Boxes and tokens come from dispatches. */
export const ChestDrop = {
  Rosedrop: 3080,
  Map: 3081,
  Diamonds: 3082,
  ManyDiamonds: 3083,
  Box: 3084,
  Token: 3085,
} as const;
/** The world where a chest of this step is likely to be found. */
export const chestWorld = (step: number) => worldAt(CHEST_LEVELS[step]);

/** For bounties, by rarity: coins or berries, and something else. */
export const bountyDrop = (rare: number) => 3200 + rare;
export const bountyExtra = (rare: number) => 3210 + rare;
export const bountyCoins = (rare: number) => 3220 + rare;
export const bountyBerries = (rare: number) => 3230 + rare;

/** What a level of the night watch pays. */
export const watchDrop = (level: number) => 3240 + level;
/** What a boss of the Deep leaves behind; one for each ten floors. */
export const deepDrop = (floor: number) => 3270 + Math.floor(floor / 10);

/** For the boss of the day: the first of eight, by the number of marks that were reached. */
export const BOSS_DROPS = 6100;

/** The burrow maps that the shop sells: the first of ten, one for each tier of the player. */
export const SHOP_MAPS = 5100;

/** Gear that foes carry, and the better kind: the first of twelve each, one for each tier of gear. */
export const PLAIN_GEAR = 5340;
export const FINE_GEAR = 5352;
/** Leaves for the tree: the first of ten. */
export const LEAVES = 5380;
