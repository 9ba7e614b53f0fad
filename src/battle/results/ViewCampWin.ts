import { GMusic } from '../../base/audio/GMusic.ts';
import { GD } from '../../base/define/GD.ts';
import { CCTools } from '../../base/utils/CCTools.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import type { Node } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import { type JellyButton, JellyColour } from '../../screens/kit/JellyButton.ts';
import { addResBox } from '../../screens/resources/addResBox.ts';
import { DropManager } from '../drops/DropManager.ts';
import { game } from '../running.ts';
import { campBonus, creditCampBonus } from './campBonus.ts';
import { growIn } from './growIn.ts';

const SECONDS_PER_BOX = 0.1;

/** Lists what a camp has collected, and offers half of it again for an ad. */
export class ViewCampWin extends RewardAdScreen {
  protected override readonly view = GD.View.ViewCampWin;

  nTitle!: Node;
  nPanel!: Node;
  nBtns!: Node;
  nAwards!: Node;
  nBonus!: Node;
  backButton!: JellyButton;
  emptyHint!: Node;

  drops: readonly ResInfo[] = [];

  override get isUnfinished(): boolean {
    return true;
  }

  protected override get resBar(): readonly number[] {
    return [];
  }

  initViewCampWin(): void {
    DropManager.stopStatistics();
    this.drops = DropManager.getDrops();
    this.nBtns.active = false;
    this.emptyHint.active = this.drops.length === 0;
    const steps = growIn(this.nTitle, this.nPanel);
    for (const drop of this.drops) steps.call(() => this.addBox(drop)).delay(SECONDS_PER_BOX);
    steps.call(() => this.showButtons()).start();
    GMusic.playSE(GD.SoundName.Win);
  }

  private addBox(drop: ResInfo): void {
    // Experience is counted in fractions.
    const box = addResBox(this.nAwards, { ...drop, count: Math.floor(drop.count) });
    if (box) CCTools.addActionPopUp(box.node);
  }

  private showButtons(): void {
    this.nBonus.active = campBonus(this.drops).length > 0 || GRecord.checkAdFree();
    if (!this.nBonus.active) this.backButton.colour = JellyColour.Honey;
    this.nBtns.active = true;
  }

  onClickBonus(): void {
    this.watchAd(() => {
      creditCampBonus(this.drops);
      this.nBonus.active = false;
      this.node.destroy();
    });
  }

  /** A camp may have ended with every hero down. */
  protected override onClosed(): void {
    DropManager.clearStatistics();
    game.checkLose();
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewCampWin: ViewCampWin;
  }
}
