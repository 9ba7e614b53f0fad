import { engine, intersects, isValid, type Node, type Rect, type Size } from '../../../engine/index.ts';

export function destroyNode(node: Node | null | undefined): void {
  if (isValid(node)) node.destroy();
}

/** The current scene's node "Canvas". */
export function getCanvas(): Node | null {
  return engine.scene.child('Canvas');
}

/** The part of the game that the screen shows, in units of the design canvas. */
export function getVisibleSize(): Size {
  return engine.visibleSize;
}

export function getMidVector3(): { x: number; y: number; z: number } {
  const { width, height } = engine.visibleSize;
  return { x: width / 2, y: height / 2, z: 0 };
}

/** A child with that name, else the first one further below; the root itself is not looked at. */
export function findNode(name: string, root: Node): Node | null {
  return root.find(name);
}

/** A copy of the object's own fields and everything below them. */
export function cloneObject<T extends object>(object: T): T {
  if (Array.isArray(object)) return object.map(cloneValue) as T;
  return Object.fromEntries(Object.entries(object).map(([field, value]) => [field, cloneValue(value)])) as T;
}

// An empty field becomes an empty object, ready to be filled.
const cloneValue = (value: unknown): unknown => (typeof value === 'object' ? cloneObject(value ?? {}) : value);

/** The node's rectangle in the space of another node. */
export function getNodeRectInTarget(target: Node, node: Node): Rect {
  const { x, y, width, height } = node.rect;
  const [from, to] = [node.toWorld(x, y), node.toWorld(x + width, y + height)];
  const [corner, opposite] = [target.toLocal(from.x, from.y), target.toLocal(to.x, to.y)];
  return { x: corner.x, y: corner.y, width: opposite.x - corner.x, height: opposite.y - corner.y };
}

/** Hides those children of the container that lie outside the view node. */
export function showNodeInTarget(container: Node, viewNode: Node): void {
  const visible = getNodeRectInTarget(container, viewNode);
  for (const child of container.children) child.opacity = intersects(child.boundingBox, visible) ? 255 : 0;
}

/** Writes the smallest rectangle around both into `out`. */
export function mergeRect(a: Rect, b: Rect, out: Rect): void {
  const right = Math.max(a.x + a.width, b.x + b.width);
  const top = Math.max(a.y + a.height, b.y + b.height);
  const x = Math.min(a.x, b.x);
  const y = Math.min(a.y, b.y);
  Object.assign(out, { x, y, width: right - x, height: top - y });
}

export function getRectArea({ width, height }: Size): number {
  return width * height;
}
