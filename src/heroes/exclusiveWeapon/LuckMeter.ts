import { GMusic } from '../../base/audio/GMusic.ts';
import { Component, type Node, TouchPhase } from '../../engine/index.ts';

/** Seconds after which a held button repeats, once each frame. */
const REPEAT_DELAY = 0.5;

/** Two buttons that count down and up for as long as they are held. */
export class LuckMeter extends Component {
  subtract!: Node;
  add!: Node;

  onStep: (direction: number) => void = () => {};

  private luckDir = 0;
  private luckTime = 0;

  protected override onLoad(): void {
    this.listen(this.subtract, -1);
    this.listen(this.add, 1);
  }

  private listen(button: Node, direction: number): void {
    button.on(TouchPhase.Start, () => this.press(direction), this);
    button.on(TouchPhase.End, this.release, this);
    button.on(TouchPhase.Cancel, this.release, this);
  }

  private press(direction: number): void {
    this.luckDir = direction;
    this.luckTime = 0;
    GMusic.playClick();
    this.onStep(direction);
  }

  private release(): void {
    this.luckDir = 0;
  }

  protected override onDisable(): void {
    this.release();
  }

  protected override update(seconds: number): void {
    if (this.luckDir === 0) return;
    if (this.luckTime < REPEAT_DELAY) this.luckTime += seconds;
    else this.onStep(this.luckDir);
  }
}
