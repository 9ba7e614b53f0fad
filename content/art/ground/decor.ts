import { below, type Pictures, part } from '../draw/picture.ts';
import type { Svg } from '../draw/svg.ts';
import { HUSK, MATTER } from '../palette.ts';
import { bush, oldTree, pine, tree } from '../town/nature.ts';
import { lantern, mushroom } from '../town/things.ts';
import type { GroundTheme } from './tiles.ts';

const { wood, darkWood, stone, gold, copper, purple, pink, leaves, blue } = MATTER;

import {
  bottle,
  cactus,
  cellarShelf,
  clockPost,
  clockTree,
  cloudTree,
  EMBER_LEAVES,
  FIZZ,
  fallenStar,
  gearPile,
  giantFlower,
  glowshroom,
  hourglass,
  kiln,
  kilnPot,
  mirrorStand,
  moonLamp,
  PALM,
  PETAL,
  palm,
  plumTree,
  reeds,
  rootArch,
  SNOW,
  STAR,
  shellHouse,
  snowman,
  springBush,
  starSpire,
  stoneOf,
  straws,
  WILLOW,
  weatherVane,
} from './growth.ts';

/** What stands on the ground of a theme. Every theme has the same names, so that a map can be dressed for any world. */
export interface Decor {
  tree: Svg;
  old_tree: Svg;
  pine: Svg;
  bush: Svg;
  rock: Svg;
  mushroom: Svg;
  /** One thing that only this world has. */
  wonder: Svg;
}

// biome-ignore format: one row for each theme.
export const DECOR: Record<GroundTheme, () => Decor> = {
  hearthwold: () => ({ tree: tree(), old_tree: oldTree(), pine: pine(), bush: bush(), rock: stoneOf(stone), mushroom: mushroom(), wonder: lantern().svg }),
  saltwhistle: () => ({ tree: palm(1), old_tree: palm(1.25), pine: palm(1.1), bush: reeds(leaves, darkWood), rock: stoneOf(HUSK.shell), mushroom: bush(PALM, '#FF9E8C'), wonder: shellHouse }),
  emberden: () => ({ tree: tree(EMBER_LEAVES, '#FFD24A'), old_tree: oldTree(EMBER_LEAVES), pine: pine(EMBER_LEAVES), bush: bush(EMBER_LEAVES, '#FFD24A'), rock: stoneOf(['#8E6A70', '#5F4450', '#B7949A']), mushroom: kilnPot(copper), wonder: kiln }),
  frostplum: () => ({ tree: plumTree, old_tree: oldTree(SNOW), pine: pine(['#DCE9F8', '#86A9CE', '#FFFFFF']), bush: bush(SNOW, '#8A5A9E'), rock: stoneOf(['#B9C4E0', '#8590B8', '#F4F8FF']), mushroom: mushroom(purple), wonder: snowman }),
  tumblesand: () => ({ tree: cactus(1), old_tree: cactus(1.35), pine: cactus(1.15), bush: bush(['#C9C060', '#8E8A42', '#EFE9A0'], '#FF8AC0'), rock: stoneOf(['#D9A06A', '#A06C4A', '#F6CF9E']), mushroom: kilnPot(wood), wonder: hourglass }),
  mirrormere: () => ({ tree: tree(WILLOW, '#FFFFFF'), old_tree: oldTree(WILLOW), pine: pine(WILLOW), bush: reeds(WILLOW, purple), rock: stoneOf(['#9FBAC6', '#6A8B9C', '#D3E6EC']), mushroom: mushroom(blue), wonder: mirrorStand }),
  cogwick: () => ({ tree: clockTree(110), old_tree: clockTree(140), pine: clockPost, bush: springBush, rock: gearPile, mushroom: kilnPot(copper), wonder: clockPost }),
  fizzbog: () => ({ tree: tree(FIZZ, '#FF9BC8'), old_tree: oldTree(FIZZ), pine: bottle(leaves, 120), bush: straws, rock: stoneOf(['#94A57C', '#64755A', '#C5D4A8']), mushroom: mushroom(pink), wonder: bottle(pink, 140) }),
  nightpetal: () => ({ tree: giantFlower(PETAL, 1), old_tree: giantFlower(['#D9668F', '#98406C', '#FFB1CC'], 1.25), pine: pine(['#6A5CB8', '#423A82', '#A79BE6']), bush: bush(['#7C6CC8', '#4F4394', '#B9AEF0'], '#FFE691'), rock: stoneOf(['#8B83B5', '#5B5288', '#B0A9D6']), mushroom: mushroom(purple), wonder: moonLamp }),
  stormloft: () => ({ tree: cloudTree(1), old_tree: cloudTree(1.25), pine: weatherVane, bush: cloudTree(0.55), rock: stoneOf(['#A8B2CE', '#75809F', '#DCE3F2']), mushroom: kilnPot(blue, 0.9), wonder: weatherVane }),
  hollow_star: () => ({ tree: starSpire(1), old_tree: starSpire(1.3), pine: starSpire(1.15), bush: bush(STAR, '#FFC64D'), rock: stoneOf(['#B79AD0', '#8266A4', '#E4CDF6']), mushroom: mushroom(gold), wonder: fallenStar }),
  burrow: () => ({ tree: rootArch, old_tree: rootArch, pine: cellarShelf, bush: glowshroom, rock: stoneOf(['#83708A', '#574760', '#AD9BB4']), mushroom: glowshroom, wonder: cellarShelf }),
};

export const decorPictures = (theme: GroundTheme): Pictures =>
  below(
    `texture/map/${theme}`,
    Object.fromEntries(Object.entries(DECOR[theme]()).map(([name, svg]) => [name, part(svg)])),
  );
