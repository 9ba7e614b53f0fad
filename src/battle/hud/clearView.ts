// What the heads-up display leaves free of the picture.
import {
  Button,
  type Edges,
  engine,
  type Node,
  ProgressBar,
  type Rect,
  type Size,
  toScreen,
} from '../../engine/index.ts';
import { CptButton } from '../../screens/buttons/CptButton.ts';
import { CptResBar } from '../../screens/resources/CptResBar.ts';
import { BossHealth } from './BossHealth.ts';

/** The buttons of the display and the boss's plate, also those that don't show. */
export const displayButtons = (display: Node): Node[] => [
  ...display.getComponentsInChildren(Button).map(({ node }) => node),
  ...display.getComponentsInChildren(CptButton).map(({ target }) => target),
  ...display.getComponentsInChildren(BossHealth).map(({ plate }) => plate),
];

/** All that shows on the display and may cover a fight. */
export const displayParts = (display: Node): Node[] =>
  [
    ...displayButtons(display),
    ...display.getComponentsInChildren(CptResBar).map(({ node }) => node),
    ...display.getComponentsInChildren(ProgressBar).map(({ node }) => node),
    display.find('top_band') ?? [],
  ]
    .flat()
    .filter(({ activeInHierarchy }) => activeInHierarchy);

/** The upright box in which a node is seen. */
export function boxOnScreen(node: Node): Rect {
  const { x, y, width, height } = node.rect;
  const [from, to] = [toScreen(node, x, y), toScreen(node, x + width, y + height)];
  return { ...from, width: to.x - from.x, height: to.y - from.y };
}

/** How far boxes reach into the picture, if each takes away a whole strip along the edge where that costs least. */
export function reachOf(boxes: readonly Rect[], { width, height }: Size): Edges {
  const edges: Edges = { top: 0, right: 0, bottom: 0, left: 0 };
  for (const box of boxes) {
    const strips = [
      { side: 'left', reach: box.x + box.width, length: width },
      { side: 'right', reach: width - box.x, length: width },
      { side: 'bottom', reach: box.y + box.height, length: height },
      { side: 'top', reach: height - box.y, length: height },
    ] as const;
    // It may lie in a strip that another box has taken.
    if (strips.some(({ side, reach }) => reach <= edges[side])) continue;
    const { side, reach } = strips.reduce((best, strip) =>
      strip.reach / strip.length < best.reach / best.length ? strip : best,
    );
    edges[side] = reach;
  }
  return edges;
}

/** How far the display reaches into the picture. */
export const coveredEdges = (display: Node): Edges =>
  reachOf(displayParts(display).map(boxOnScreen), engine.visibleSize);
