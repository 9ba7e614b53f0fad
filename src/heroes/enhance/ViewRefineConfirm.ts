import type { EquipPropData } from '../../base/tables/gear.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import type { Node } from '../../engine/index.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptRefine } from './CptRefine.ts';

/** Shows the picks of a blessed refine once more before they replace the old sub-properties. */
export class ViewRefineConfirm extends GameScreen {
  rowHolder!: Node;
  rowPart!: Part<CptRefine>;

  private onConfirm: () => void = JSTools.nullFunction;

  initView(chosen: readonly EquipPropData[], onConfirm: () => void): void {
    this.onConfirm = onConfirm;
    showParts(this.rowPart, this.rowHolder, chosen, (row, property) => {
      row.initCpt(property, false);
      row.hideToggle();
    });
  }

  onConfirmBtnClicked(): void {
    this.node.destroy();
    this.onConfirm();
  }

  onCancelBtnClicked(): void {
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRefineConfirm: ViewRefineConfirm;
  }
}
