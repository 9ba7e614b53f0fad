import {
  BlockInput,
  Button,
  engine,
  input,
  intersects,
  Layout,
  LayoutType,
  Mask,
  type Node,
  type Rect,
  ScrollView,
  Shape,
  Sprite,
  SpriteType,
  TextComponent,
  toScreen,
  withoutMarkup,
} from '../engine/index.ts';
import { CptButton } from '../screens/buttons/CptButton.ts';
import { GViewTop } from '../screens/GViewTop.ts';
import { Backdrop } from '../screens/kit/Backdrop.ts';

/** Units by which something may reach over an edge. */
const TOLERANCE = 4;

/** A dictionary key that is shown in place of its text, or a placeholder that nothing has filled. */
const UNRESOLVED_TEXT = /^[a-z]\w*_\w+$|%[sd]|\b(undefined|NaN)\b|\[object /;

function screenRect(node: Node): Rect {
  const { x, y, width, height } = node.rect;
  const corners = [x, x + width].flatMap((left) => [y, y + height].map((bottom) => toScreen(node, left, bottom)));
  const [xs, ys] = [corners.map((corner) => corner.x), corners.map((corner) => corner.y)];
  const [left, bottom] = [Math.min(...xs), Math.min(...ys)];
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}

const leavesSideways = (inner: Rect, outer: Rect): boolean =>
  inner.x < outer.x - TOLERANCE || inner.x + inner.width > outer.x + outer.width + TOLERANCE;
const leavesUpright = (inner: Rect, outer: Rect): boolean =>
  inner.y < outer.y - TOLERANCE || inner.y + inner.height > outer.y + outer.height + TOLERANCE;

/** The part of a text's rectangle that its letters fill: lines are higher than these. */
function letterRect(node: Node, { size }: TextComponent): Rect {
  const { x, y, width, height } = screenRect(node);
  const margin = (0.25 * size * height) / node.height;
  return { x: x + 2, y: y + margin, width: width - 4, height: height - 2 * margin };
}

const visibleNodes = (node: Node): Node[] =>
  node.active && node.opacity > 0 ? [node, ...node.children.flatMap(visibleNodes)] : [];

const ancestorsOf = ({ parent }: Node): Node[] => (parent ? [parent, ...ancestorsOf(parent)] : []);

const nameOf = (node: Node): string => [node.parent?.name, node.name].filter(Boolean).join('/') || 'a node';

const isButton = (node: Node): boolean =>
  !node.getComponent(Backdrop) && (node.getComponent(Button) ?? node.getComponent(CptButton)) !== null;

/** What the masks above a node leave of one of its rectangles; null for nothing. */
function unmasked(node: Node, rect: Rect): Rect | null {
  const rects = [
    rect,
    ...ancestorsOf(node)
      .filter((above) => above.getComponent(Mask))
      .map(screenRect),
  ];
  const [x, y] = [Math.max(...rects.map(({ x }) => x)), Math.max(...rects.map(({ y }) => y))];
  const width = Math.min(...rects.map((one) => one.x + one.width)) - x;
  const height = Math.min(...rects.map((one) => one.y + one.height)) - y;
  return width > 0 && height > 0 ? { x, y, width, height } : null;
}

const isBox = (node: Node): boolean =>
  node.getComponent(Sprite)?.type === SpriteType.Sliced || (node.getComponent(Shape)?.radius ?? 0) > 0;

/** The first thing that a rectangle of this node sticks out of: a scroll view's side, the screen, or a text's box. */
function findExceeded(node: Node, rect: Rect, { inBox }: { inBox: boolean }): string | null {
  let hasBox = !inBox;
  for (const above of ancestorsOf(node)) {
    const scroll = above.getComponent(ScrollView);
    if (!scroll && (hasBox || !isBox(above))) continue;
    const outer = screenRect(above);
    // A caption that stands clear of a box does not belong into it.
    if (!scroll && !intersects(rect, outer)) continue;
    const sideways = !scroll?.horizontal && leavesSideways(rect, outer);
    // A view that a lesson holds still is an upright one.
    const scrollsUpright = scroll !== null && (scroll.vertical || !scroll.horizontal);
    if (sideways || (!scrollsUpright && leavesUpright(rect, outer))) return nameOf(above);
    if (scroll) return null;
    hasBox = true;
  }
  const screen = { x: 0, y: 0, ...engine.visibleSize };
  return leavesSideways(rect, screen) || leavesUpright(rect, screen) ? 'the screen' : null;
}

/** Leaves out what lies under a bubble or a second panel: those are meant to cover the screen below them. */
function uncovered(nodes: readonly Node[]): Node[] {
  const boxes = nodes.filter((node) => node.getComponent(BlockInput) && isBox(node));
  const mainPanel = boxes.find((box) => box.getComponent(Sprite));
  const popups = boxes
    .filter((box) => box !== mainPanel)
    .map((box) => ({ order: nodes.indexOf(box), rect: screenRect(box) }));
  return nodes.filter(
    (node, index) => !popups.some(({ order, rect }) => index < order && intersects(rect, screenRect(node))),
  );
}

function* textFaults(nodes: readonly Node[]): Generator<string> {
  const seen: { text: string; rect: Rect }[] = [];
  for (const node of nodes) {
    const label = node.getComponent(TextComponent);
    if (!label?.enabled || !label.text) continue;
    const text = withoutMarkup(label.text).slice(0, 40);
    if (UNRESOLVED_TEXT.test(label.text)) yield `"${text}" on ${nameOf(node)} is no finished text`;
    const rect = letterRect(node, label);
    const exceeded = findExceeded(node, rect, { inBox: true });
    if (exceeded) yield `"${text}" leaves ${exceeded}`;
    const shown = unmasked(node, rect);
    if (!shown) continue;
    const other = seen.find((known) => intersects(known.rect, shown));
    if (other) yield `"${text}" overlaps "${other.text}"`;
    seen.push({ text, rect: shown });
  }
}

function* contentFaults(nodes: readonly Node[]): Generator<string> {
  for (const node of nodes) {
    const layout = node.getComponent(Layout);
    if (!layout?.enabled || layout.fit) continue;
    const leaves = layout.type === LayoutType.Horizontal ? leavesSideways : leavesUpright;
    const spilled = node.children.find((child) => child.active && leaves(screenRect(child), screenRect(node)));
    if (spilled) yield `${nameOf(spilled)} does not fit into its layout`;
  }
}

function* buttonFaults(nodes: readonly Node[]): Generator<string> {
  for (const node of nodes.filter(isButton)) {
    const rect = screenRect(node);
    const exceeded = findExceeded(node, rect, { inBox: false });
    if (exceeded) yield `The button ${nameOf(node)} leaves ${exceeded}`;
    const shown = unmasked(node, rect);
    const hit = shown && input().find(shown.x + shown.width / 2, shown.y + shown.height / 2);
    if (!hit || hit === node || ancestorsOf(hit).includes(node)) continue;
    if (isButton(hit) && nodes.includes(hit)) yield `The button ${nameOf(node)} is covered by ${nameOf(hit)}`;
  }
}

/**
 * Finds what a player would frown at in a screen that has come to rest: keys without text, texts and content that leave
 * their box or the screen, texts on top of each other and covered buttons.
 */
export function findLayoutFaults(screen: Node): string[] {
  const nodes = uncovered(visibleNodes(screen));
  return [...textFaults(nodes), ...contentFaults(nodes), ...buttonFaults(nodes)];
}

/** The same for every screen that is open over the game. */
export function findOpenLayoutFaults(): string[] {
  const top = GViewTop.instance;
  const layers = top ? [top.gameUI, top.topGameUI, top.scriptUI, top.gonggaoUI] : [];
  return layers.flatMap((layer) => layer.children).flatMap(findLayoutFaults);
}
