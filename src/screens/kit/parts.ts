import { type Component, type ComponentClass, instantiate, type Node, type Prefab } from '../../engine/index.ts';

/**
 * A prefab that a screen makes copies of, with the class of the component on its root. A screen that holds it in a
 * field loads its code and pictures with its own, so it can be created at once.
 */
export interface Part<T extends Component> {
  readonly type: ComponentClass<T>;
  readonly prefab: Prefab;
}

export const part = <T extends Component>(type: ComponentClass<T>, prefab: Prefab): Part<T> => ({ type, prefab });

export function createPart<T extends Component>({ type, prefab }: Part<T>, parent: Node): T {
  const component = parent.addChild(instantiate(prefab)).getComponent(type);
  if (!component) throw new Error(`The root of "${prefab.path}" has no ${type.name}`);
  return component;
}

/** Makes the children of `parent` one copy of the part for each entry, for a handful that need no scrolling list. */
export function showParts<T extends Component, Entry>(
  shown: Part<T>,
  parent: Node,
  entries: readonly Entry[],
  fill: (component: T, entry: Entry, index: number) => void,
): void {
  const existing = parent.children.flatMap((child) => (child.isValid && child.getComponent(shown.type)) || []);
  for (const surplus of existing.slice(entries.length)) surplus.node.destroy();
  for (const [index, entry] of entries.entries()) fill(existing[index] ?? createPart(shown, parent), entry, index);
}
