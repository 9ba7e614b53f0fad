import type { Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import { toScreen } from '../render/onScreen.ts';
import { input } from './Input.ts';

/** Where the middle of a node shows on the screen. */
export function middleOf(node: Node): Point {
  const { x, y, width, height } = node.rect;
  return toScreen(node, x + width / 2, y + height / 2);
}

/** Puts a finger on the middle of a node, whatever lies over it there. */
export function press(node: Node, finger = 1): void {
  const { x, y } = middleOf(node);
  input().down(finger, x, y);
}

/** Touches the middle of a node and lets go. */
export function tap(node: Node): void {
  const { x, y } = middleOf(node);
  input().down(1, x, y);
  input().up(1, x, y);
}
