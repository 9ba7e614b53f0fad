import { GD } from '../../base/define/GD.ts';
import { type Node, whiten } from '../../engine/index.ts';

const SECONDS = 0.15;
const WHITE_SECONDS = 0.05;

/** The flash of a fighter that is hit: white for an instant, then red. Hits during a flash do not prolong it. */
export class HitFlash {
  private drawing: Node | null = null;
  private elapsed = 0;

  start(drawing: Node): void {
    if (this.drawing) return;
    this.drawing = drawing;
    this.elapsed = 0;
    whiten(drawing, 0.8);
  }

  advance(seconds: number): void {
    const { drawing } = this;
    if (!drawing) return;
    const wasWhite = this.elapsed < WHITE_SECONDS;
    this.elapsed += seconds;
    if (wasWhite && this.elapsed >= WHITE_SECONDS) {
      whiten(drawing, 0);
      drawing.tint = GD.Color.Red;
    }
    if (this.elapsed < SECONDS) return;
    drawing.tint = 0xffffff;
    this.drawing = null;
  }
}
