import type { Point, Size } from '../../engine/index.ts';
import { MARGIN } from '../kit/style.ts';

interface BubblePlace {
  isAbove: boolean;
  /** The horizontal shift that keeps it on the screen; the arrow stays at the target. */
  aside: number;
}

/** Places a bubble at a distance from its target. `above` is the centre of the target's top edge. */
export function placeBubble(above: Point, gap: number, bubble: Size, shown: Size): BubblePlace {
  const half = bubble.width / 2 + MARGIN.side;
  const middle = Math.max(half, Math.min(above.x, shown.width - half));
  return { isAbove: above.y + gap + bubble.height < shown.height - MARGIN.top, aside: middle - above.x };
}
