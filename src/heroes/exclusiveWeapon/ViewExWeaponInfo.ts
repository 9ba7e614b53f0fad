import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { exclusiveWeaponSkills } from '../../battle/heroes/weapons.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import { shrinkToContent } from '../entries/shrinkToContent.ts';
import type { TraitCard } from './TraitCard.ts';
import { propertyTraits, skillTrait } from './traits.ts';

/** Lists what an exclusive weapon gives: its properties, and the skills that it has unlocked. */
export class ViewExWeaponInfo extends GameScreen {
  title!: Label;
  list!: Node;
  content!: Node;
  traitCard!: Part<TraitCard>;

  initView(heroId: number): void {
    const weapon = DBManager.getExclusiveWeaponData(heroId);
    if (!weapon) return;
    this.title.text = DictManager.getString(weapon.name);
    const traits = [...propertyTraits(weapon), ...exclusiveWeaponSkills(heroId).map(skillTrait)];
    showParts(this.traitCard, this.content, traits, (card, trait) => card.show(trait));
    shrinkToContent(this.list, this.content);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewExWeaponInfo: ViewExWeaponInfo;
  }
}
