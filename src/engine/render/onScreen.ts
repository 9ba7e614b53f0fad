import { apply, applyInverse, combine, contains, identity, type Matrix, type Point } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';

/** The transform from a node's space to the screen's, as cameras have drawn the node last. */
function sightOf(node: Node): Matrix {
  let sight = identity();
  for (let above: Node | null = node; above; above = above.parent) {
    sight = combine(above.localMatrix(), sight);
    if (above.lens) sight = combine(above.lens, sight);
  }
  return sight;
}

/** Where a point of a node's space is seen, in units from the lower left corner of the screen. */
export function toScreen(node: Node, x: number, y: number): Point {
  return apply(sightOf(node), x, y);
}

/** The point of a node's space that is seen at a place of the screen. */
export function fromScreen(node: Node, x: number, y: number): Point {
  return applyInverse(sightOf(node), x, y);
}

/** Whether a place of the screen lies on the rectangle of a node; nothing lies on an empty one. */
export function isOver(node: Node, x: number, y: number): boolean {
  const sight = sightOf(node);
  const area = (sight.a * sight.d - sight.b * sight.c) * node.width * node.height;
  return area !== 0 && contains(node.rect, applyInverse(sight, x, y));
}
