import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import { GameComponent } from '../../base/events/GameComponent.ts';
import type { ExplorationMapData } from '../../base/tables/world.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isRegionOpen, isRegionRewardDue } from '../../record/world/regions.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';

/** The tab of one region. */
export class CptExplorationPage extends GameComponent {
  button!: JellyButton;
  title!: Label;
  lock!: Node;
  dot!: Node;
  finishedMark!: Node;

  id = -1;
  private onSelect: () => void = () => {};

  protected override onLoad(): void {
    this.subscribe(GD.OnMessage.RefreshExploration, this.refreshMarks);
  }

  init(region: ExplorationMapData, onSelect: () => void): void {
    this.id = region.id;
    this.node.name = `region${region.id}`;
    this.onSelect = onSelect;
    this.title.text = DictManager.getString(region.name);
    this.lock.active = !isRegionOpen(region);
    this.refreshMarks();
  }

  setSelected(isSelected: boolean): void {
    const restingColour = this.lock.active ? JellyColour.Disabled : JellyColour.Off;
    this.button.colour = isSelected ? JellyColour.Honey : restingColour;
  }

  private refreshMarks(): void {
    this.dot.active = isRegionRewardDue(this.id);
    this.finishedMark.active = GRecord.getExploredReward(this.id);
  }

  onClick(): void {
    if (this.lock.active) GViewTop.showDictToast('toast_err_code_6011');
    else this.onSelect();
  }
}
