import type { Node } from '../../engine/index.ts';

/** Units per second. Anything slower does not look like sliding. */
const NUDGE_SPEED = 40;

/** Notices that a fighter is carried along. One that is standing then hops aside instead of sliding. */
export class Nudge {
  private x = Number.NaN;
  private y = Number.NaN;

  /** Call it once in each frame, when the node has its place. Returns whether it has moved noticeably. */
  follow({ x, y }: Node, seconds: number): boolean {
    const hasMoved = (x - this.x) ** 2 + (y - this.y) ** 2 > (NUDGE_SPEED * seconds) ** 2;
    this.x = x;
    this.y = y;
    return hasMoved;
  }
}
