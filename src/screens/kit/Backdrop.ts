import { Button, engine } from '../../engine/index.ts';

/** Milliseconds within which a second tap still belongs to the first. */
const DOUBLE_TAP = 300;

/** The tappable area around a panel. The second of two quick taps does not close what the first has opened. */
export class Backdrop extends Button {
  private isReady = false;

  protected override onLoad(): void {
    engine.platform.setTimer(() => {
      this.isReady = true;
    }, DOUBLE_TAP);
  }

  protected override click(): void {
    if (this.isReady) super.click();
  }
}
