import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Node } from '../../engine/index.ts';

/** The red dot of the rankings button. It shows until the player has closed the rankings once. */
export class BtnRank extends GameComponent {
  dot!: Node;

  protected override onLoad(): void {
    this.dot.active = true;
    this.subscribe(GD.OnMessage.ChangeView, (_shown, closed) => {
      if (closed !== GD.View.ViewRank) return;
      this.dot.active = false;
      GConfig.emitEvent(GD.OnMessage.RefreshBtnGroupRedTag);
    });
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnRank: BtnRank;
  }
}
