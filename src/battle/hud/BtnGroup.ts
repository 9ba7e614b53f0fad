import { GD } from '../../base/define/GD.ts';
import { Layout, type Node, stopTweens, tween } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';

const { FuncId } = GD;

const FOLD_SECONDS = 0.2;
const FOLDED_SPACING = -80;

/** The button "More". It folds out a row of rarely used buttons and sums up their red dots. */
export class BtnGroup extends CptButton {
  ndBtns!: Node;
  ndRed!: Node;
  mailSlot!: Node;
  rankSlot!: Node;
  isOn = false;

  protected override onLoad(): void {
    GRecord.unlockFunc(FuncId.BtnMore);
    this.subscribe(GD.OnMessage.RefreshBtnGroupRedTag, this.refreshRedTag);
    this.subscribe(GD.OnMessage.RefreshFunc, this.wakeButtons);
    this.subscribe(GD.OnMessage.MapChange, this.fold);
    this.subscribe(GD.OnMessage.UserRun, (isWalking) => {
      if (isWalking) this.fold();
    });
  }

  protected override start(): void {
    this.wakeButtons();
  }

  /** Activates a folded row for one frame, so that its new buttons start and look for news. */
  private wakeButtons(): void {
    if (!this.isOn) {
      this.ndBtns.active = true;
      this.ndBtns.opacity = 0;
    }
    this.scheduleOnce(() => {
      this.ndBtns.active = this.isOn;
      this.refreshRedTag();
    });
  }

  private fold(): void {
    if (this.isOn) this.onClick();
  }

  /** An unlocked button that still waits for its announcement is no news yet. */
  refreshRedTag(): void {
    this.ndRed.active = [this.mailSlot, this.rankSlot].some((slot) => slot.active && slot.find('red')?.active);
  }

  override onClick(): void {
    const { ndBtns: row } = this;
    const layout = row.getComponent(Layout);
    if (!layout) return;
    const isOn = !this.isOn;
    this.isOn = isOn;
    stopTweens(row);
    stopTweens(layout);
    row.active = true;
    row.opacity = isOn ? 0 : 255;
    layout.spacingX = isOn ? FOLDED_SPACING : 0;
    tween(layout)
      .to(FOLD_SECONDS, { spacingX: isOn ? 0 : FOLDED_SPACING })
      .start();
    tween(row)
      .to(FOLD_SECONDS, { opacity: isOn ? 255 : 0 })
      .call(() => {
        row.active = isOn;
      })
      .start();
  }
}
