import { isValid, type Node, type Point, type Rect, type ScrollView } from '../../../engine/index.ts';
import { GD } from '../../define/GD.ts';
import { getNodeRectInTarget } from './nodes.ts';

/** The offset at which a place of the content, from its left or from its bottom, lies at `ratio` of the view. */
function offsetOf(view: Node, content: Node, place: number, dir: GD.Dir, ratio: number): Point {
  if (dir === GD.Dir.Right) return { x: place - view.width * ratio, y: 0 };
  return { x: 0, y: content.height - place - view.height * (1 - ratio) };
}

/** Brings a place of the content to `ratio` of the view: its x when `dir` is right, its height when it is up or down. */
export function scrollToOffset(
  scrollView: ScrollView,
  place: number,
  dir: GD.Dir = GD.Dir.Right,
  ratio = 0.5,
  time = 0,
): void {
  const { view, content } = scrollView;
  if (isValid(content)) scrollView.scrollToOffset(offsetOf(view, content, place, dir, ratio), time);
}

/** The same at a speed in units per second. */
export function scrollToOffsetBySpeed(
  scrollView: ScrollView,
  place: number,
  dir: GD.Dir = GD.Dir.Right,
  ratio = 0.5,
  speed = 100,
): void {
  const { view, content, offset } = scrollView;
  if (!isValid(content)) return;
  const goal = offsetOf(view, content, place, dir, ratio);
  const way = dir === GD.Dir.Right ? goal.x + offset.x : goal.y - offset.y;
  scrollView.scrollToOffset(goal, Math.abs(way) / speed);
}

/** The child of the content that is nearest to a place of the view; the first of equals. */
export function getSvClosestItem({ view, content, offset }: ScrollView, horizontal = true, ratio = 0.5) {
  const place = horizontal ? view.width * ratio - offset.x : view.height * ratio + offset.y;
  let closest: Node | null = null;
  let least = Number.POSITIVE_INFINITY;
  for (const child of content?.children ?? []) {
    const distance = Math.abs((horizontal ? child.x : child.y) - place);
    if (distance >= least) continue;
    least = distance;
    closest = child;
  }
  return closest;
}

/**
 * Where an item of the content sticks out of the view, as a sum of codes: `Up` or `Down` for that side, but `Left` when
 * it sticks out on the right and `Right` when on the left. `useBox` counts its scale and angle.
 */
export function checkItemInSvDir({ view, content }: ScrollView, item: Node, useBox = false): number | undefined {
  if (!isValid(view) || !isValid(content)) return undefined;
  const visible = getNodeRectInTarget(content, view);
  const box = useBox ? item.boundingBox : { ...item.rect, x: item.x + item.rect.x, y: item.y + item.rect.y };
  let dir: number = GD.Dir.Mid;
  if (top(box) > top(visible)) dir += GD.Dir.Up;
  else if (box.y < visible.y) dir += GD.Dir.Down;
  if (right(box) > right(visible)) dir += GD.Dir.Left;
  else if (box.x < visible.x) dir += GD.Dir.Right;
  return dir;
}

/** Whether all of an item of the content can be seen. */
export function checkInScrollView({ view, content }: ScrollView, item: Node): boolean | undefined {
  if (!isValid(view) || !isValid(content)) return undefined;
  const visible = getNodeRectInTarget(content, view);
  const box = item.boundingBox;
  return box.x >= visible.x && box.y >= visible.y && right(box) <= right(visible) && top(box) <= top(visible);
}

const right = ({ x, width }: Rect): number => x + width;
const top = ({ y, height }: Rect): number => y + height;
