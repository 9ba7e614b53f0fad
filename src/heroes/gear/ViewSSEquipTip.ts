import { DbHelper } from '../../base/data/DbHelper.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';

const { GoldenChar, WhiteChar, GreyChar } = GD.Color;

/** The table of what sub-properties of grade "SS" add to a piece's main value. */
export class ViewSSEquipTip extends GameScreen {
  protected override readonly view = GD.View.ViewSSEquipTip;

  countLabels!: Label[];
  additionLabels!: Label[];
  currentLabel!: Label;

  protected override get resBar(): readonly number[] {
    return [];
  }

  init(count: number): void {
    const additions = DbHelper.getConstArray('SS_EQUIP_ADDITION');
    for (const [row, label] of this.countLabels.entries()) {
      label.text = DictManager.getFormatString('lb_ss_count', row + 1);
      label.color = count > row ? GoldenChar : GreyChar;
    }
    for (const [row, label] of this.additionLabels.entries()) {
      label.text = DictManager.getFormatString('lb_ss_addition', additions[row] ?? 0);
      label.color = count > row ? WhiteChar : GreyChar;
    }
    this.currentLabel.text = DictManager.getFormatString('lb_ss_active', count);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewSSEquipTip: ViewSSEquipTip;
  }
}
