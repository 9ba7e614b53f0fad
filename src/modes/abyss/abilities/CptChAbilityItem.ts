import { ResManager } from '../../../base/assets/ResManager.ts';
import { DBManager } from '../../../base/data/DBManager.ts';
import { DictManager } from '../../../base/data/DictManager.ts';
import { Component, type Label, type Sprite } from '../../../engine/index.ts';
import { showAbilityBadge } from '../heldAbilities.ts';

/** The card of one ability. */
export class CptChAbilityItem extends Component {
  frame!: Sprite;
  icon!: Sprite;
  description!: Label;

  /** -1 empties the card. */
  init(id: number): void {
    const ability = DBManager.getChAbyssAbility(id);
    const property = ability && DBManager.getProperty(ability.prop);
    showAbilityBadge(this.frame, this.icon, ability);
    this.description.text = property ? DictManager.getFormatString(property.desc, ability.value) : '';
    if (ability) this.description.color = ResManager.getResRareColor(ability.rare);
  }
}
