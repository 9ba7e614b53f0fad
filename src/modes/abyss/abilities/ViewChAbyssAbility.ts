import { AD } from '../../../base/define/AD.ts';
import { GD } from '../../../base/define/GD.ts';
import type { Node } from '../../../engine/index.ts';
import { GRecord } from '../../../record/GRecord.ts';
import { GameScreen } from '../../../screens/GameScreen.ts';
import { GViewTop } from '../../../screens/GViewTop.ts';
import type { List } from '../../../screens/lists/List.tsx';
import type { AbilityTotals } from '../AbilityTotals.ts';
import type { CptChAbyssAbility } from './CptChAbyssAbility.ts';

/** Lists the ability of each cleared floor. A tap offers a new draw for a ticket. */
export class ViewChAbyssAbility extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssAbility;

  list!: List<CptChAbyssAbility>;
  totals!: AbilityTotals;
  empty!: Node;

  protected override start(): void {
    this.subscribe(GD.OnMessage.DayChange, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const floors = Array.from({ length: GRecord.getChAbilityMax() }, (_, floor) => floor);
    this.list.show(floors, (row, floor) => {
      row.init(floor);
      row.onPick = () => this.openDraw(floor);
    });
    this.empty.active = floors.length === 0;
    this.totals.refresh();
  }

  private openDraw(floor: number): void {
    GViewTop.loadView(AD.CptName.ViewChAbyssGacha, null, (view) => view.init(floor, true));
    this.node.destroy();
  }
}

declare module '../../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssAbility: ViewChAbyssAbility;
  }
}
