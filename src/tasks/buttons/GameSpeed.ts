import { GConfig } from '../../base/events/GConfig.ts';
import type { Label } from '../../engine/index.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';

export const FULL_SPEED = 'x1.0';

/** Switches between full and half speed. Its slot on the display is inactive until a developer turns it on. */
export class GameSpeed extends CptButton {
  lbSpd!: Label;

  override onClick(): void {
    const speed = this.lbSpd.text === FULL_SPEED ? 0.5 : 1;
    this.lbSpd.text = `x${speed.toFixed(1)}`;
    GConfig.gameSpeed = speed;
  }
}
