import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { rowsOf } from '../../record/rowsOf.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type Part, showParts } from '../../screens/kit/parts.ts';
import type { CptChTowerType } from './CptChTowerType.ts';
import { entryFloor, hasAllTowers } from './floors.ts';

/** The choice of a tower. A player who has only the first one goes straight to its floors. */
export class ViewChTowerType extends GameScreen {
  protected override readonly view = GD.View.ViewChTowerType;

  card!: Part<CptChTowerType>;
  cards!: Node;
  panel!: Node;

  protected override onLoad(): void {
    this.panel.active = hasAllTowers();
  }

  protected override start(): void {
    if (!hasAllTowers()) {
      this.openFloors(entryFloor(0), () => this.onClickBack());
      return;
    }
    this.subscribe(GD.OnMessage.DayChange, this.showTowers);
    this.showTowers();
  }

  private showTowers(): void {
    showParts(this.card, this.cards, rowsOf('ChTowerTypeData'), (card, { id }) => {
      card.initChTowerData(entryFloor(id));
      card.onPick = (floorId) => this.openFloors(floorId);
    });
  }

  private openFloors(floorId: number, fail?: () => void): void {
    GViewTop.loadView(
      AD.CptName.ViewChTower,
      null,
      (floors) => {
        this.node.destroy();
        floors.initChTower(floorId);
      },
      fail,
    );
  }

  protected override onBack(): void {
    GViewTop.loadView(AD.CptName.ViewChallenge);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChTowerType: ViewChTowerType;
  }
}
