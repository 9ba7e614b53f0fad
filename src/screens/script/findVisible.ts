import { engine, type Node } from '../../engine/index.ts';

/** The nearest active node of that name below the parent. */
function findBelow(parent: Node, name: string): Node | null {
  let level = parent.children;
  while (level.length > 0) {
    const shown = level.filter((node) => node.active && node.isValid);
    const found = shown.find((node) => node.name === name);
    if (found) return found;
    level = shown.flatMap((node) => node.children);
  }
  return null;
}

/** Finds an active node by its path from the scene. The path may skip levels, so that lessons survive layout changes. */
export const findVisible = (path: string): Node | null =>
  path.split('/').reduce<Node | null>((node, name) => node && findBelow(node, name), engine.scene);
