/*
 * Loops a three-second animation of fillStart and fillRange on the node's Sprite while the
 * component is enabled. Each cycle takes fillStart from 0 to 1 three times. Disabling stops the
 * tween, so enabling again begins a new cycle and leaves no second loop running.
 */
import { Component, Sprite, stopTweens, tween } from '../../engine/index.ts';

/** A loading spinner that animates a filled sprite. */
export class CptLoad extends Component {
  protected override onEnable(): void {
    const sprite = this.getComponent(Sprite);
    if (!sprite) return;
    // No step sets fillRange at the start: the first cycle grows from whatever range the sprite
    // has, later ones from 0.05.
    tween(sprite)
      .set({ fillStart: 0 })
      .to(1, { fillStart: 0.5, fillRange: 0.75 })
      .to(0.25, { fillStart: 1, fillRange: 0.4 })
      .set({ fillStart: 0 })
      .to(0.25, { fillStart: 0.5, fillRange: 0.05 })
      .to(1, { fillStart: 1, fillRange: 0.75 })
      .set({ fillStart: 0 })
      .to(0.25, { fillStart: 0.5, fillRange: 0.4 })
      .to(0.25, { fillStart: 1, fillRange: 0.05 })
      .repeatForever()
      .start();
  }

  protected override onDisable(): void {
    const sprite = this.getComponent(Sprite);
    if (sprite) stopTweens(sprite);
  }
}
