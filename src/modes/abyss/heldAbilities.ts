import { VeskAssetManager } from '../../base/assets/VeskAssetManager.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { AD } from '../../base/define/AD.ts';
import type { ChAbyssAbility } from '../../base/tables/challenges.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Sprite } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { MainHeroManager } from '../../record/heroes/MainHeroManager.ts';
import { rowsOf } from '../../record/rowsOf.ts';

export const abilityOf = (floor: number): ChAbyssAbility | null =>
  DBManager.getChAbyssAbility(GRecord.getChAbility(floor));

/** Draws an ability by the weights of the table. */
export function rollAbility(): number {
  const abilities = rowsOf('ChAbyssAbility');
  return abilities[JSTools.randomByWeight(abilities.map(({ weight }) => weight))].id;
}

/** What the abilities of all floors give to the team: attributes, each with its value. */
export const heldBonuses = (): [property: number, value: number][] =>
  Array.from({ length: GRecord.getChAbilityMax() }, (_, floor) => abilityOf(floor)).flatMap((ability) =>
    ability ? [[ability.prop, ability.value]] : [],
  );

/** Makes the abilities of all floors the team's temporary attributes. */
export function calcProp(): void {
  MainHeroManager.resetTempAllProp();
  for (const [property, value] of heldBonuses()) MainHeroManager.changeTempAllProp(property, value);
}

/** Shows the frame and the icon of an ability, or hides both. */
export function showAbilityBadge(frame: Sprite, icon: Sprite, ability: ChAbyssAbility | null): void {
  frame.node.active = ability !== null;
  icon.node.active = ability !== null;
  if (!ability) return;
  VeskAssetManager.setSpriteFrame(frame, `texture/ui/public/box/board-grade-${ability.rare}`);
  VeskAssetManager.setSpriteFrame(icon, AD.Path.ChAbyss + (ability.type === 0 ? 'a' : 'b'));
}
