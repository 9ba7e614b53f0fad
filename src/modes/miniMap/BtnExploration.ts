import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { Node } from '../../engine/index.ts';
import { hasExplorationReward } from '../../record/world/regions.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

const { OpenIa, RefreshExploration, RefreshSelectWorldRedTag } = GD.OnMessage;

/** Opens the exploration screen. Its dot shows while a region of this world waits to be claimed. */
export class BtnExploration extends CptButton {
  dot!: Node;

  protected override start(): void {
    const refresh = () => {
      this.dot.active = hasExplorationReward();
    };
    for (const event of [OpenIa, RefreshExploration, RefreshSelectWorldRedTag]) this.subscribe(event, refresh);
    refresh();
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewExploration);
  }
}
