import { GMusic } from '../../base/audio/GMusic.ts';
import { AD } from '../../base/define/AD.ts';
import { GD } from '../../base/define/GD.ts';
import type { ResInfo } from '../../base/utils/rewardLists.ts';
import { type Node, type NumberLabel, type Sprite, tween } from '../../engine/index.ts';
import { TDUtils } from '../../online/analytics/TDUtils.ts';
import { GRecord } from '../../record/GRecord.ts';
import { RewardAdScreen } from '../../screens/ads/RewardAdScreen.ts';
import { GViewTop } from '../../screens/GViewTop.ts';
import type { CptCost } from '../../screens/resources/CptCost.ts';
import { game } from '../running.ts';
import { openResult } from '../world/openResult.ts';

const COUNTDOWN = 10;
/** It comes up by itself, perhaps under a finger that steers: taps count when the player has had time to see it. */
const REACTION_SECONDS = 0.3;

/** Offers to revive the fallen team for diamonds or an ad, until the countdown ends. */
export class ViewRevive extends RewardAdScreen {
  protected override readonly view = GD.View.ViewRevive;

  nPanel!: Node;
  spCd!: Sprite;
  lbCd!: NumberLabel;
  cptCost!: CptCost;
  nGiveUp!: Node;

  cd = COUNTDOWN;
  readonly res: ResInfo = { type: GD.ResType.Item, id: GD.ItemId.Diamond, count: 10 };
  /** The countdown waits for the panel to appear. */
  isPause = true;

  override get isUnfinished(): boolean {
    return true;
  }

  initViewRevive(): void {
    this.nPanel.scale = 0;
    this.nGiveUp.active = false;
    this.cptCost.cost = [this.res];
    const release = this.holdInput();
    tween(this.nPanel)
      .delay(0.2)
      .to(0.2, { scale: 1 }, 'backOut')
      .call(() => {
        this.nGiveUp.active = true;
        this.isPause = false;
      })
      .delay(REACTION_SECONDS)
      .call(release)
      .start();
  }

  protected override update(seconds: number): void {
    if (!this.isPause && this.takesTaps && this.isOnTop) {
      this.cd = Math.max(this.cd - seconds, 0);
      if (this.cd === 0) this.node.destroy();
    }
    this.lbCd.text = String(Math.floor(this.cd));
    this.spCd.fillRange = -this.cd / COUNTDOWN;
  }

  onClickDiamond(): void {
    if (!this.takesTaps) return;
    if (GRecord.savingOnce(() => GRecord.reduceResItem(this.res.id, this.res.count))) this.revive();
    else GViewTop.itemNotEnough(this.res.id, this.res.count, true, false);
  }

  onClickAd(): void {
    this.watchAd(() => this.revive());
  }

  onClickGiveUp(): void {
    if (!this.nGiveUp.active || !this.takesTaps) return;
    GMusic.playSE(GD.SoundName.Close);
    this.node.destroy();
  }

  private revive(): void {
    this.node.destroy();
    game.reviveHero();
    game.curMap.isLose = false;
    TDUtils.rankRevive(game.mapId);
  }

  /** A team that was not revived has lost. */
  protected override onClosed(): void {
    if (game.curMap.isLose) openResult(game.curMap, AD.CptName.ViewResultLose, (view) => view.initViewResultLose());
  }
}

declare module '../../base/assets/Components.ts' {
  interface Components {
    ViewRevive: ViewRevive;
  }
}
