import { DictManager } from '../../base/data/DictManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { Label, Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { GameScreen } from '../../screens/GameScreen.ts';
import { showRewardBoxes } from '../common/rewardBoxes.ts';
import { pendingWeeklyAward } from './floors.ts';

/** Pays the first-clear awards of the floors that the player has kept in the new week. */
export class ViewChAbyssAward extends GameScreen {
  protected override readonly view = GD.View.ViewChAbyssAward;

  title!: Label;
  text!: Label;
  boxes!: Node;

  /** `isFirstVisit` is for a record that had cleared floors before any week was settled. */
  initChAward(isFirstVisit = false): void {
    const suffix = isFirstVisit ? '_ex' : '';
    this.title.text = DictManager.getString(`lb_abyss_award${suffix}`);
    this.text.text = DictManager.getString(`lb_abyss_reset${suffix}`);
    showRewardBoxes(this.boxes, pendingWeeklyAward());
  }

  onClickGet(): void {
    GRecord.savingOnce(() => {
      const rewards = pendingWeeklyAward();
      GRecord.clearChAbyssAward();
      GRecord.grant(rewards);
    });
    this.node.destroy();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewChAbyssAward: ViewChAbyssAward;
  }
}
