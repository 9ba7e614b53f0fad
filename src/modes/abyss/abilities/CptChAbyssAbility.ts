import { DictManager } from '../../../base/data/DictManager.ts';
import { Component, type Label } from '../../../engine/index.ts';
import { GRecord } from '../../../record/GRecord.ts';
import type { CptChAbilityItem } from './CptChAbilityItem.ts';

/** A floor and its ability, in the list of abilities. */
export class CptChAbyssAbility extends Component {
  floorLabel!: Label;
  card!: CptChAbilityItem;

  onPick: () => void = () => {};

  init(floor: number): void {
    this.node.name = `floor${floor}`;
    this.floorLabel.text = DictManager.getFormatString('lb_abyss_floor', floor + 1);
    this.card.init(GRecord.getChAbility(floor));
  }

  onClick(): void {
    this.onPick();
  }
}
