import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { Node } from '../../engine/index.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';

/**
 * The red dot of the rankings button, which invites to like somebody. It shows until the player has closed the rankings
 * once, unless nobody else is listed there.
 */
export class BtnRank extends GameComponent {
  dot!: Node;

  private isSeen = false;

  protected override onLoad(): void {
    ServerTool.getRankPower((list) => {
      const hasOthers = list?.ranks.some((entry) => entry && entry.uid !== ServerTool.uid) ?? false;
      if (this.isValid && !this.isSeen) this.show(hasOthers);
    });
    this.subscribe(GD.OnMessage.ChangeView, (_shown, closed) => {
      if (closed !== GD.View.ViewRank) return;
      this.isSeen = true;
      this.show(false);
    });
  }

  private show(hasNews: boolean): void {
    this.dot.active = hasNews;
    GConfig.emitEvent(GD.OnMessage.RefreshBtnGroupRedTag);
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    BtnRank: BtnRank;
  }
}
