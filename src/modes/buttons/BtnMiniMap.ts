import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import { AssetType, type Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { hasExplorationReward, startOfWorld } from '../../record/world/regions.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { GViewTop } from '../../screens/GViewTop.ts';

/** The red dot makes way for the bounty tag. */
const DOT_X = 38;

/** Opens the mini map. It is marked while a bounty is accepted, and while an exploration reward waits. */
export class BtnMiniMap extends CptButton {
  bountyTag!: Node;
  dot!: Node;

  protected override start(): void {
    this.subscribe(GD.OnMessage.OpenIa, this.refreshRed);
    this.subscribe(GD.OnMessage.RefreshExploration, this.refreshRed);
    this.subscribe(GD.OnMessage.RefreshBountyTask, this.refreshTag);
    this.subscribe(GD.OnMessage.MapChange, this.loadIslands);
    this.loadIslands();
    CCTools.addActionShake(this.bountyTag, 5, 0.2, 3);
    this.refreshTag();
    this.refreshRed();
  }

  refreshTag(): void {
    this.bountyTag.active = GRecord.getBountyCur() >= 0;
    this.dot.x = this.bountyTag.active ? -DOT_X : DOT_X;
  }

  refreshRed(): void {
    this.dot.active = hasExplorationReward();
  }

  /** The map waits only for the islands of the first world. Others are loaded before it opens. */
  private loadIslands(): void {
    if (GRecord.getWorld() === 0) return;
    CCTools.loadRes(AD.BundleName.Game, `texture/ui/map/${startOfWorld()}`, AssetType.Frame, () => {});
  }

  override onClick(): void {
    GViewTop.loadView(AD.CptName.ViewMiniMap, null, (view) => view.initView());
  }
}
