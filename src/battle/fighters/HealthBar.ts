import { Component, type ProgressBar } from '../../engine/index.ts';

const SHOWN_SECONDS = 2.5;
const FADE_SECONDS = 0.5;

/** The bar above a fighter. It appears when the hit points change and fades away after a while. */
export class HealthBar extends Component {
  bar!: ProgressBar;

  private secondsLeft = 0;

  /** Shows a share of the full hit points, from 0 to 1. */
  show(share: number): void {
    this.secondsLeft = SHOWN_SECONDS + FADE_SECONDS;
    this.node.active = true;
    this.node.opacity = 255;
    this.bar.progress = share;
  }

  hide(): void {
    this.node.active = false;
  }

  protected override update(seconds: number): void {
    this.secondsLeft -= seconds;
    if (this.secondsLeft <= 0) this.hide();
    else if (this.secondsLeft < FADE_SECONDS) this.node.opacity = (255 * this.secondsLeft) / FADE_SECONDS;
  }
}
