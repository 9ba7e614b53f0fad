/*
 * Decides what stands on the ground in each theme and turns it into named pictures. A table holds
 * one style for each theme, with its colours and the pieces peculiar to it. From that style and
 * the theme's ground colours a full set of named decorations is made, in which the style may
 * replace the usual piece or add further names. The pictures are then filed under the theme's
 * path, together with those of the harvest in the same leaf and stone colours.
 */
import { below, type Pictures, part } from '../draw/picture.ts';
import type { Svg } from '../draw/svg.ts';
import { firstNight } from '../landmarks/hearthwold.ts';
import { HUSK, MATTER, type Tones } from '../palette.ts';
import { harvestPictures } from '../town/collections.ts';
import { bush, cushion, pine } from '../town/nature.ts';
import { chest, chestOpen, fence, flowerPot, lantern, mushroom, signpost } from '../town/things.ts';
import {
  banner,
  brazier,
  coinStack,
  crystals,
  DARK_PINE,
  hoard,
  looseCoins,
  tallCandle,
  unlitLamp,
  waxDrops,
} from './arenaProps.ts';
import {
  bottle,
  CACTUS,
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
import * as props from './props.ts';
import { GROUND } from './themes.ts';
import type { GroundTheme } from './tiles.ts';

const { wood, darkWood, stone, gold, copper, purple, pink, leaves, blue, iron, teal, red } = MATTER;
const { poplar, cedar } = props;

/** What stands on the ground of a theme. Every theme has the same names, so that a map can be dressed for any world. */
export type Decor = Record<
  | 'tree'
  | 'tall_tree'
  | 'broad_tree'
  | 'bush'
  | 'rock'
  | 'mushroom'
  | 'wonder'
  | 'flowers'
  | 'sprig'
  | 'pebbles'
  | 'crop'
  | 'afloat'
  | 'lamp'
  | 'fence'
  | 'signpost'
  | 'stores'
  | 'mosaic',
  Svg
>;

/**
 * What a theme has to supply itself. The other names of Decor are made in decorOf from these
 * colours and the ground colours.
 */
interface Style {
  /** Of what can be felled, and of small plants. No decoration has the round crown of a tree that can be felled. */
  leaves: Tones;
  /**
   * Colours more than the rock: also the pebbles, the skerry and the harvest pictures.
   */
  stone: Tones;
  /**
   * The order matters: tree, tall_tree, broad_tree. The type checks that there are three, not
   * which is which.
   */
  trees: readonly [Svg, Svg, Svg];
  bush: Svg;
  /**
   * The name is a slot on the map rather than a promise: reeds, a kiln pot, a candle or a stack of
   * coins can fill it.
   */
  mushroom: Svg;
  /** One thing that only this world has. */
  wonder: Svg;
  /**
   * When left out, the thing afloat is a skerry in the theme's stone instead of a lily pad.
   */
  hasLilies?: boolean;
  /** What it has in place of the usual, or besides. */
  more?: Record<string, Svg>;
}

const DARK_LEAVES: Tones = ['#4BA562', '#2F7A58', '#84D07C'];
const CINDER: Tones = ['#80505A', '#583848', '#B87A68'];
const FROST: Tones = ['#DCE9F8', '#86A9CE', '#FFFFFF'];
const PLUM: Tones = ['#B98AD9', '#8459AE', '#F4F0FF'];
const DRY: Tones = ['#C9C060', '#8E8A42', '#EFE9A0'];
const NIGHT: Tones = ['#6A5CB8', '#423A82', '#A79BE6'];
const BOG: Tones = ['#6FA84A', '#47793F', '#ABD870'];

// biome-ignore format: one row for each theme.
const STYLES: Record<GroundTheme, () => Style> = {
  // Rows are functions, so the pieces made by calls in a row are drawn when that theme is asked
  // for, not when the module loads. In more, firstNight() is spread first, so a name written after
  // it wins if both have it.
  hearthwold: () => ({ leaves, stone, trees: [pine(), poplar(DARK_LEAVES), cedar(DARK_LEAVES)], bush: bush(DARK_LEAVES, '#FF9BC8'), mushroom: mushroom(), wonder: lantern().svg, hasLilies: true, more: { ...firstNight(), beehive: props.beehive, bench: props.bench, bunting: props.bunting, log_pile: props.logPile, candles: props.candles, flower_pot: flowerPot(), gate_stars: props.gateStars } }),
  saltwhistle: () => ({ leaves: ['#7FD49A', '#3F9E82', '#C2F2C0'], stone: HUSK.shell, trees: [palm(1), palm(1.2), cedar(PALM, wood)], bush: bush(PALM, '#FF9E8C'), mushroom: reeds(leaves, darkWood), wonder: shellHouse }),
  emberden: () => ({ leaves: EMBER_LEAVES, stone: ['#8E6A70', '#5F4450', '#B7949A'], trees: [pine(CINDER), poplar(['#B8503F', '#80343C', '#E8865A']), cedar(CINDER)], bush: bush(CINDER, '#FFAE6B'), mushroom: kilnPot(copper, 0.8), wonder: kiln }),
  frostplum: () => ({ leaves: PLUM, stone: ['#B9C4E0', '#8590B8', '#F4F8FF'], trees: [pine(FROST), poplar(FROST), cedar(SNOW)], bush: bush(SNOW, '#8A5A9E'), mushroom: mushroom(purple), wonder: snowman }),
  tumblesand: () => ({ leaves: DRY, stone: ['#D9A06A', '#A06C4A', '#F6CF9E'], trees: [cactus(1.1), palm(1.1), cactus(1.3)], bush: bush(CACTUS, '#FF8AC0'), mushroom: kilnPot(wood, 0.8), wonder: hourglass }),
  mirrormere: () => ({ leaves: ['#9BE8C8', '#4FB5A0', '#E0FFF0'], stone: ['#9FBAC6', '#6A8B9C', '#D3E6EC'], trees: [poplar(WILLOW), pine(WILLOW), cedar(WILLOW)], bush: reeds(WILLOW, purple), mushroom: mushroom(blue), wonder: mirrorStand, hasLilies: true }),
  // The gear pile replaces the rock, but stone is still needed for the pebbles and the skerry.
  cogwick: () => ({ leaves: ['#6FC2A8', '#3F8C80', '#B4EBD0'], stone: iron, trees: [clockTree(110), clockPost, cedar(copper, iron)], bush: springBush, mushroom: kilnPot(copper, 0.8), wonder: clockPost, more: { rock: gearPile } }),
  fizzbog: () => ({ leaves: FIZZ, stone: ['#94A57C', '#64755A', '#C5D4A8'], trees: [cedar(BOG), bottle(teal, 130), poplar(BOG)], bush: straws, mushroom: mushroom(pink), wonder: bottle(pink, 140), hasLilies: true }),
  nightpetal: () => ({ leaves: ['#7FB8E0', '#4F7CB8', '#C4E6FA'], stone: ['#8B83B5', '#5B5288', '#B0A9D6'], trees: [giantFlower(PETAL, 1), poplar(NIGHT), giantFlower(['#D9668F', '#98406C', '#FFB1CC'], 1.1)], bush: bush(NIGHT, '#FFB4E0'), mushroom: mushroom(purple), wonder: moonLamp, hasLilies: true }),
  stormloft: () => ({ leaves: ['#8FC4F2', '#5B8CD0', '#D6ECFF'], stone: ['#A8B2CE', '#75809F', '#DCE3F2'], trees: [poplar(['#A6B4D6', '#7684B0', '#E6ECFA'], iron), cedar(SNOW, iron), cloudTree(1.1)], bush: bush(SNOW, '#9CC7F5'), mushroom: kilnPot(blue, 0.7), wonder: weatherVane }),
  hollow_star: () => ({ leaves: ['#F7B9DC', '#C97FB8', '#FFE8F5'], stone: ['#B79AD0', '#8266A4', '#E4CDF6'], trees: [starSpire(1.1), starSpire(1.35), poplar(STAR, iron)], bush: bush(STAR, '#FFFFFF'), mushroom: mushroom(gold), wonder: fallenStar }),
  // One picture may fill several slots, here tree and tall_tree, since a map expects each name to
  // exist.
  burrow: () => ({ leaves: teal, stone: ['#83708A', '#574760', '#AD9BB4'], trees: [rootArch, rootArch, cellarShelf], bush: glowshroom, mushroom: mushroom(gold), wonder: cellarShelf, more: { candles: props.candles } }),
  // There is no water plant or skerry here: afloat in more replaces the skerry that decorOf makes
  // by default.
  tower: () => ({ leaves: pink, stone: HUSK.cap, trees: [tallCandle(120), tallCandle(170), tallCandle(90, pink)], bush: props.candles, mushroom: props.candle(0, 0, 26, 36), wonder: tallCandle(150, blue), more: { flowers: props.candle(0, 0, 22, 26, pink), sprig: waxDrops, afloat: cushion(0, 0, 70, 40, SNOW, 9, 1) } }),
  vault: () => ({ leaves: gold, stone: gold, trees: [hoard(9), hoard(13), hoard(7)], bush: hoard(4), mushroom: coinStack(3), wonder: chestOpen(), more: { rock: chest(), flowers: looseCoins, sprig: looseCoins } }),
  // Here stores is a name of Decor and is replaced, while candles is not one and is added.
  deep: () => ({ leaves: teal, stone: HUSK.shell, trees: [crystals(teal, 2.2), crystals(purple, 2.6), crystals(pink, 2)], bush: crystals(teal, 1.3), mushroom: mushroom(teal), wonder: crystals(purple, 2), more: { candles: crystals(pink, 1.1), stores: glowshroom } }),
  // banner(gold) must get the gold of MATTER itself, since banner compares references to choose
  // its disc.
  ring: () => ({ leaves: EMBER_LEAVES, stone: HUSK.ash, trees: [banner(red), banner(gold), banner(red)], bush: bush(CINDER, '#FFAE6B'), mushroom: props.pebbles(HUSK.bone), wonder: brazier(), more: { flowers: props.pebbles(CINDER), sprig: props.pebbles(HUSK.ash) } }),
  night: () => ({ leaves: MATTER.pine, stone: HUSK.cap, trees: [pine(DARK_PINE, HUSK.dusk), poplar(DARK_PINE), cedar(DARK_PINE)], bush: bush(DARK_PINE, '#B4CCFA'), mushroom: mushroom(blue), wonder: unlitLamp, hasLilies: true, more: { bench: props.bench, bunting: props.bunting, candles: unlitLamp } }),
};

export function decorOf(theme: GroundTheme): Decor {
  const style = STYLES[theme]();
  const colours = GROUND[theme];
  const [tree, tallTree, broadTree] = style.trees;
  // The spread of more has to stay last, because later keys win: for the vault, stoneOf(gold) is
  // made first and then replaced by the chest. Keys in more are plain strings, so a misspelt one
  // raises no type error; it adds a picture under the wrong name and leaves the usual one in
  // place.
  return {
    tree,
    tall_tree: tallTree,
    broad_tree: broadTree,
    bush: style.bush,
    rock: stoneOf(style.stone),
    mushroom: style.mushroom,
    wonder: style.wonder,
    flowers: props.flowers(style.leaves[1], colours.flowers),
    sprig: props.sprig(style.leaves),
    pebbles: props.pebbles(style.stone),
    crop: props.pumpkin(theme === 'hearthwold' ? copper : style.leaves),
    afloat: style.hasLilies ? props.lilyPad(leaves, colours.flowers[1]) : props.skerry(style.stone, colours.water[2]),
    lamp: props.lampPost(theme === 'hearthwold' ? red : iron),
    fence: fence(),
    signpost: signpost(),
    stores: props.stores,
    mosaic: props.mosaic(colours.paving, theme === 'hearthwold' ? gold : style.leaves),
    ...style.more,
  };
}

export function decorPictures(theme: GroundTheme): Pictures {
  // Needed besides decorOf because the harvest takes the raw leaf and stone colours, which Decor
  // does not carry. The row is therefore run twice for each call.
  const style = STYLES[theme]();
  // Goes over the names actually present, so the extra ones from more become pictures too, even
  // though the type Decor does not list them. The harvest is spread second and would win if a name
  // occurred in both.
  return below(`texture/map/${theme}`, {
    ...Object.fromEntries(Object.entries(decorOf(theme)).map(([name, svg]) => [name, part(svg)])),
    ...below('harvest', harvestPictures(style.leaves, style.stone)),
  });
}
