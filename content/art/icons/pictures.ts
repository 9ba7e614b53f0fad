import { matte } from '../draw/materials.ts';
import { centred, frame, icon, type Pictures } from '../draw/picture.ts';
import { at, clipped, line, oval, ovalPath, type Svg, shape } from '../draw/svg.ts';
import { FOES, type FoeName } from '../foeRigs.ts';
import { foeFigures } from '../foes/pictures.ts';
import { decorOf } from '../ground/decor.ts';
import { GROUND_THEMES } from '../ground/tiles.ts';
import { bust } from '../heroes/pictures.ts';
import { OWN_WEAPONS } from '../heroes/weapons.ts';
import { ATTRIBUTE_ICONS, bossIcon, buildingIcon, FUNCTION_ICONS, heroIcon, taskIcon, worldIcon } from '../names.ts';
import { INTERFACE, JELLY, MATTER, RARITY, WORLD } from '../palette.ts';
import { GLOOBS, type GloobName } from '../rigs.ts';
import { BUILDINGS } from '../town/pictures.ts';
import { jellyBox } from '../ui/frames.ts';
import { attributeIcons } from './attributes.ts';
import { emoji } from './emoji.ts';
import { functionIcons, piece, taskIcons } from './functions.ts';
import { itemIcons } from './items.ts';
import { RELICS } from './relics.ts';

const HEROES = Object.keys(GLOOBS) as GloobName[];
const icons = (folder: string, drawings: Record<string, Svg>): Pictures =>
  Object.fromEntries(Object.entries(drawings).map(([name, svg]) => [`${folder}/${name}`, icon(svg)]));

/** Weapons stand upright on their grip; as icons they lean. */
const leaning = (weapon: Svg): Svg => at(0, 0, weapon, 36);

/** Icons of the emoji set need no drawing: design rows name them as the set does, in whatever folder they are looked for. */
const EMOJI_FOLDERS = ['texture/ui/icon', 'texture/ui/icon_sk', 'texture/ui/main/ex_weapon/icon'];

/** What heroes hold, as icons, and icons of the emoji set by their names. */
export function gearIcons(emojiNames: readonly string[]): Pictures {
  const weapons = Object.entries(OWN_WEAPONS).map(([name, draw]) => [name, leaning(draw())]);
  const set = Object.fromEntries(emojiNames.map((name) => [name, emoji(name)]));
  return Object.assign(
    icons('texture/ui/icon', Object.fromEntries(weapons)),
    ...EMOJI_FOLDERS.map((folder) => icons(folder, set)),
  );
}

const diamond = (x: number, colour: string): Svg =>
  at(x, 0, matte('M-9,-9H9V9H-9Z', [colour, colour, '#fff'], { depth: 0.4, ink: 4 }), 45);
/** A row of diamonds, from the left end of a row that has so many places. */
const diamonds = (count: number, colour: string, places = count): Svg => {
  let svg = '';
  for (let i = 0; i < count; i++) svg += diamond((i - (places - 1) / 2) * 21, colour);
  return svg;
};
const ribbon = (rarity: number): Svg =>
  matte('M-84,-22H84L72,0L84,22H-84L-72,0Z', [RARITY[rarity].frame, RARITY[rarity].inside, '#fff'], { depth: 0.8 }) +
  diamonds(rarity + 1, INTERFACE.well);

/** Everything that the code finds by a fixed path and a number. */
function numberedIcons(): Pictures {
  const all = functionIcons();
  const attributes = attributeIcons();
  const pictures: Pictures = {
    'texture/ui/main/remains/remains_on': icon(emoji('sparkles')),
    'texture/ui/main/hero/hero_tag_attack': icon(attributes.attack),
    'texture/ui/main/hero/hero_tag_hp': icon(attributes.hp),
    'texture/ui/main/hero/hero_camp_0': icon(emoji('house')),
    'texture/ui/main/hero/hero_camp_1': icon(emoji('herb')),
    'texture/ui/main/hero/hero_camp_2': icon(emoji('gear')),
    'texture/ui/main/hero/hero_type_0': icon(emoji('dagger')),
    'texture/ui/main/hero/hero_type_1': icon(emoji('bow-and-arrow')),
    'texture/ui/main/hero/hero_type_2': icon(emoji('magic-wand')),
    'texture/ui/main/task/task_progress': icon(emoji('scroll')),
    'texture/ui/main/new_server/nsResource': icon(all.new_server),
    'texture/ui/main/avatarFrame/default': centred(
      112,
      line('M-49,0a49,49 0 1 0 98,0a49,49 0 1 0 -98,0Z', 13) +
        line('M-49,0a49,49 0 1 0 98,0a49,49 0 1 0 -98,0Z', 5.5, MATTER.gold[0]),
    ),
  };
  for (const [relic, svg] of RELICS.entries()) {
    pictures[`texture/ui/main/remains/icon/remains_icon_${relic}`] = icon(svg);
  }
  for (const [name, ids] of Object.entries(ATTRIBUTE_ICONS)) {
    const svg = attributes[name as keyof typeof ATTRIBUTE_ICONS];
    for (const id of ids) pictures[`texture/ui/main/talent/talent_icon_${id}`] = icon(svg);
  }
  for (const name of new Set(Object.values(FUNCTION_ICONS))) pictures[`texture/ui/game/camp/${name}`] = icon(all[name]);
  for (const [kind, svg] of Object.entries(taskIcons())) pictures[`texture/ui/icon_mt/${taskIcon(kind)}`] = icon(svg);
  for (const rarity of Object.keys(RARITY).map(Number)) {
    const { frame: base, inside } = RARITY[rarity];
    pictures[`texture/ui/main/pub/pub_bonus_${rarity}`] = icon(piece([base, inside, '#FFFFFF']));
    pictures[`texture/ui/main/hero/hero_rare_${rarity}`] = centred(130, diamonds(Math.min(rarity + 1, 5), base, 5));
    if (rarity < 10) pictures[`texture/ui/main/task/x${rarity + 1}`] = centred(180, ribbon(rarity));
  }
  return pictures;
}

/** Backgrounds of goods, by colour or rarity. */
export const shopBoxes = (): Pictures =>
  Object.fromEntries(
    [
      [0, INTERFACE.notChosen],
      [1, JELLY.sky],
      [2, JELLY.violet],
      [3, JELLY.honey],
      [4, JELLY.coral],
      [5, JELLY.teal],
      [10, JELLY.pink],
    ].map(([index, tones]) => [
      `texture/ui/main/shop/shop_box_${index}`,
      frame(132, 132, jellyBox(132, 132, 32, tones as never), [72, 40, 42, 44]),
    ]),
  );

/** Items, functions and heroes: what nearly every screen shows. */
export const commonIcons = (): Pictures => ({
  ...icons('texture/ui/icon', { ...itemIcons(), ...functionIcons() }),
  ...icons('texture/ui/icon', Object.fromEntries(HEROES.map((hero) => [heroIcon(hero), bust(hero)]))),
  ...numberedIcons(),
});

export const BOSSES = Object.entries(FOES).filter(([, { model }]) => model.startsWith('boss'));

/** Buildings, worlds and bosses, for lists. */
export function placeIcons(): Pictures {
  const drawings: Record<string, Svg> = {};
  for (const [number, draw] of Object.entries(BUILDINGS)) drawings[buildingIcon(Number(number))] = draw().svg;
  for (const [world, [base, shade]] of WORLD.entries()) {
    const { wonder } = decorOf(GROUND_THEMES[world]);
    const disc = ovalPath(0, -44, 62, 62);
    drawings[worldIcon(world)] =
      clipped(disc, shape(disc, base) + oval(0, 6, 90, 40, shade)) + line(disc, 6) + at(0, 0, wonder, 0, 0.92);
  }
  const drawnFoes = foeFigures();
  for (const [name] of BOSSES) drawings[bossIcon(name)] = drawnFoes[name as FoeName];
  return icons('texture/ui/icon', drawings);
}
