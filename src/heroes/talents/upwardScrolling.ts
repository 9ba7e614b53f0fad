// For scroll views whose content grows upward: heights count from its lower edge.
import type { ScrollView } from '../../engine/index.ts';

/** The height of the view's lower edge. */
export const visibleBottom = ({ range, offset }: ScrollView): number => range.y - offset.y;

export function scrollBottomTo(view: ScrollView, height: number, seconds = 0): void {
  view.scrollToOffset({ x: 0, y: view.range.y - height }, seconds);
}

export function centreOn(view: ScrollView, height: number, seconds = 0): void {
  scrollBottomTo(view, height - view.node.height / 2, seconds);
}

/** How far to scroll up, or down if below 0, so that a span is seen. Its top comes first. */
export function overflow(view: ScrollView, bottom: number, top: number): number {
  const lowest = visibleBottom(view);
  const above = top - (lowest + view.node.height);
  return above > 0 ? above : Math.min(0, bottom - lowest);
}
