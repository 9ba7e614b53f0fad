import { GD } from '../../base/define/GD.ts';
import { type Node, whiten } from '../../engine/index.ts';

const WHITE_SECONDS = 0.05;
const SECONDS = 0.15;
const WHITE_SHARE = 0.65;
/** Red alone would turn green and blue figures nearly black. */
const WHITE_SHARE_IN_RED = 0.3;

/** The flash of a fighter that is hit: white for an instant, then red. Hits during a flash do not prolong it. */
export class HitFlash {
  private drawing: Node | null = null;
  private elapsed = 0;
  private busySeconds = 0;

  /** No other flash starts until `restSeconds` after this one. */
  start(drawing: Node, restSeconds: number): void {
    if (this.drawing) return;
    this.drawing = drawing;
    this.elapsed = 0;
    this.busySeconds = SECONDS + restSeconds;
    whiten(drawing, WHITE_SHARE);
  }

  advance(seconds: number): void {
    const { drawing, elapsed: before } = this;
    if (!drawing) return;
    this.elapsed += seconds;
    if (before < WHITE_SECONDS && this.elapsed >= WHITE_SECONDS) paint(drawing, GD.Color.Red, WHITE_SHARE_IN_RED);
    if (before < SECONDS && this.elapsed >= SECONDS) paint(drawing, 0xffffff, 0);
    if (this.elapsed >= this.busySeconds) this.drawing = null;
  }
}

function paint(drawing: Node, tint: number, whiteShare: number): void {
  drawing.tint = tint;
  whiten(drawing, whiteShare);
}
