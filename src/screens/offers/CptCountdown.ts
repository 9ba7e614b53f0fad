import { Component, Label } from '../../engine/index.ts';
import { GRecord } from '../../record/GRecord.ts';

interface CountdownOptions {
  /** Turns the milliseconds that are left into the label's text. */
  format?: (left: number) => string;
  /** Runs once each time the countdown reaches zero. */
  onEnd?: () => void;
}

const timeLeftText = (left: number): string => GRecord.getLastTimeString(0, left);

/** Keeps the time that is left on the label of its node. */
export class CptCountdown extends Component {
  private timeLeft: (() => number) | null = null;
  private options: CountdownOptions = {};
  private shownSeconds = -1;

  /** `timeLeft` gives milliseconds, such as `GRecord.getNextDayLastTime` or `() => end - ServerTool.timestamp`. */
  run(timeLeft: () => number, options: CountdownOptions = {}): void {
    this.timeLeft = timeLeft;
    this.options = options;
    this.shownSeconds = -1;
    this.show(Math.max(0, timeLeft()));
  }

  protected override update(): void {
    if (!this.timeLeft) return;
    const wasRunning = this.shownSeconds > 0;
    const left = Math.max(0, this.timeLeft());
    this.show(left);
    if (wasRunning && left === 0) this.options.onEnd?.();
  }

  private show(left: number): void {
    const seconds = Math.ceil(left / 1000);
    if (seconds === this.shownSeconds) return;
    this.shownSeconds = seconds;
    const { format = timeLeftText } = this.options;
    const label = this.getComponent(Label);
    if (label) label.text = format(left);
  }
}
