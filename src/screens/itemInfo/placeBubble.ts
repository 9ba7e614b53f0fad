import type { Point, Size } from '../../engine/index.ts';
import { MARGIN } from '../kit/style.ts';

interface BubblePlace {
  isAbove: boolean;
  /** How far it moves aside to stay on the screen, while its arrow stays with the thing. */
  aside: number;
}

/** Where a bubble with this gap to the thing it explains has room; `above` is the middle of the thing's upper edge. */
export function placeBubble(above: Point, gap: number, bubble: Size, shown: Size): BubblePlace {
  const half = bubble.width / 2 + MARGIN.side;
  const middle = Math.max(half, Math.min(above.x, shown.width - half));
  return { isAbove: above.y + gap + bubble.height < shown.height - MARGIN.top, aside: middle - above.x };
}
