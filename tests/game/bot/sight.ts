// What a player can see and touch. The bot knows nothing else about screens.
import {
  Button,
  engine,
  input,
  Mask,
  type Node,
  type Point,
  TextComponent,
  TouchPhase,
  toScreen,
  withoutMarkup,
} from '../../../src/engine/index.ts';
import { isOver } from '../../../src/engine/render/onScreen.ts';
import { GViewTop } from '../../../src/screens/GViewTop.ts';

/** A node's name, or the end of its path such as "ViewForge/btn_ok"; nodes in between may be left out. */
export type Target = string | Node;

export const ancestorsOf = ({ parent }: Node): Node[] => (parent ? [parent, ...ancestorsOf(parent)] : []);

export const pathOf = (node: Node): string =>
  [node, ...ancestorsOf(node)]
    .flatMap(({ name }) => name || [])
    .reverse()
    .join('/');

/** The open screens, front-most last. */
export function screenNodes(): Node[] {
  const top = GViewTop.instance;
  const layers = top ? [top.gameUI, top.gonggaoUI, top.topGameUI] : [];
  // The bubble that explains items is always there.
  return layers.flatMap((layer) => layer.children).filter(({ isValid, name }) => isValid && name !== 'ViewItemInfo');
}

/** The nodes that are drawn, front-most last. */
export function shownNodes(node = engine.scene, found: Node[] = []): Node[] {
  if (!node.active || !node.isValid || node.opacity === 0) return found;
  found.push(node);
  for (const child of node.children) shownNodes(child, found);
  return found;
}

/** Those that answer to a tap, if nothing covers them. */
export const touchableNodes = (): Node[] => shownNodes().filter((node) => node.hasListener(TouchPhase.End));

function hasPath(node: Node, names: readonly string[]): boolean {
  if (node.name !== names.at(-1)) return false;
  let missing = names.length - 2;
  for (const above of ancestorsOf(node)) if (above.name === names[missing]) missing--;
  return missing < 0;
}

/** The drawn nodes that a target names, in drawing order. */
export function findShown(target: Target): Node[] {
  const names = typeof target === 'string' ? target.split('/') : null;
  return shownNodes().filter((node) => (names ? hasPath(node, names) : node === target));
}

export function middleOf(node: Node): Point {
  const { x, y, width, height } = node.rect;
  return toScreen(node, x + width / 2, y + height / 2);
}

/** Whether the middle of a node lies on the screen and inside all masks above it. */
export function isInView(node: Node): boolean {
  const { x, y } = middleOf(node);
  const { width, height } = engine.visibleSize;
  const isUnmasked = ancestorsOf(node).every((above) => !above.getComponent(Mask) || isOver(above, x, y));
  return isUnmasked && x >= 0 && x <= width && y >= 0 && y <= height;
}

/** The node that takes a touch on the middle of this one. */
export function receiverOf(node: Node): Node | null {
  const { x, y } = middleOf(node);
  return input().find(x, y);
}

/**
 * Whether a tap on the middle of a node reaches it, a part of it, or the button that it is a part of. What has come up
 * under the player's finger takes him a moment to see.
 */
export function canTap(node: Node): boolean {
  const receiver = isInView(node) && receiverOf(node);
  if (!receiver || receiver.getComponent(Button)?.wouldStray(middleOf(node))) return false;
  if (receiver === node || ancestorsOf(receiver).includes(node)) return true;
  return receiver.hasListener(TouchPhase.End) && ancestorsOf(node).includes(receiver);
}

/** The texts that are drawn in a node, without their markup. */
export const textsIn = (node: Node): string[] =>
  shownNodes(node).flatMap((shown) => withoutMarkup(shown.getComponent(TextComponent)?.text ?? '') || []);
