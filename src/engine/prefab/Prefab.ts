import type { Component, ComponentClass } from '../core/Component.ts';
import { Node } from '../core/Node.ts';
import type { Child, Element } from './jsx-runtime.ts';

/** A tree of nodes and components to make copies of, at its path in an asset bundle. */
export class Prefab {
  private tree: Element | null = null;

  constructor(
    readonly bundle: string,
    readonly path: string,
    private readonly build: () => Child,
  ) {}

  /** The name of the asset, which its root node bears unless the tree names it. */
  get name(): string {
    return this.path.slice(this.path.lastIndexOf('/') + 1);
  }

  get root(): Element {
    if (!this.tree) {
      const tree = this.build() as Element;
      if (tree?.type !== 'node') throw new Error(`Prefab "${this.path}": its root has to be one <node>`);
      this.tree = tree;
    }
    return this.tree;
  }
}

/**
 * Declares the prefab of a module: `export default prefab('game', 'prefab/ui/view/ViewForge', () => <node>…</node>)`.
 * The build finds it by these two texts, so they have to stand there as they are.
 */
export const prefab = (bundle: string, path: string, build: () => Child): Prefab => new Prefab(bundle, path, build);

/** Stands in a prefab for a node or component of the same prefab that does not exist yet. */
class Reference {
  constructor(
    readonly name: string,
    readonly type?: ComponentClass,
  ) {}

  resolve(root: Node): Node | Component {
    const node = this.name === '' || this.name === root.name ? root : root.find(this.name);
    if (!node) throw new Error(`no node "${this.name}"`);
    if (!this.type) return node;
    const component = node.getComponent(this.type);
    if (!component) throw new Error(`no ${this.type.name} on node "${this.name}"`);
    return component;
  }
}

/**
 * Points a component's field to a node of the same prefab, or to a component on it, by name or path:
 * `<ViewForge list={at('list')} title={at('panel/title', Label)} />`. "" is the root.
 */
export function at(name: string): Node;
export function at<T extends Component>(name: string, type: ComponentClass<T>): T;
export function at(name: string, type?: ComponentClass): unknown {
  return new Reference(name, type);
}

/** Makes the nodes of a prefab or element, or a copy of a node with its components as their prefab set them up. */
export function instantiate(source: Prefab | Child | Node): Node {
  if (source instanceof Node) return copy(source);
  const made = source instanceof Prefab ? source.root : (source as Element);
  const label = source instanceof Prefab ? source.path : String(made.props.name ?? 'element');
  const pending: Pending = [];
  const root = makeNode(made, pending);
  if (source instanceof Prefab && !root.name) root.name = source.name;
  for (const { component, field, reference } of pending) {
    try {
      set(component, field, resolve(reference, root));
    } catch (error) {
      const where = `${component.constructor.name}.${field}`;
      throw new Error(`Prefab "${label}": ${where}: ${(error as Error).message}`);
    }
  }
  return root;
}

type Pending = { component: Component; field: string; reference: unknown }[];

function makeNode({ props, children }: Element, pending: Pending): Node {
  const node = new Node();
  for (const child of children) {
    if (child.type === 'node') node.addChild(makeNode(child, pending));
    else makeComponent(node, child, pending);
  }
  Object.assign(node, props);
  return node;
}

type Field = { field: string; value: unknown; isReference: boolean };

// Bullets are made by the dozen every second; their clips need to be searched for references only once.
const knownFields = new WeakMap<Element['props'], Field[]>();

function fieldsOf(props: Element['props']): Field[] {
  let fields = knownFields.get(props);
  if (!fields) {
    fields = Object.entries(props).map(([field, value]) => ({ field, value, isReference: holdsReference(value) }));
    knownFields.set(props, fields);
  }
  return fields;
}

function makeComponent(node: Node, { type, props }: Element, pending: Pending): void {
  const component = new (type as new () => Component)();
  (component as { node: Node }).node = node;
  for (const { field, value, isReference } of fieldsOf(props)) {
    component.given.push(field);
    if (isReference) pending.push({ component, field, reference: value });
    else set(component, field, value);
  }
  node.attach(component);
}

const set = (component: Component, field: string, value: unknown): void => {
  (component as unknown as Record<string, unknown>)[field] = value;
};

const isPlain = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Replaces a value, or what a list or plain object holds, such as the target of a button's handler. */
function replace(value: unknown, change: (one: unknown) => unknown, depth = 2): unknown {
  if (depth > 0 && Array.isArray(value)) return value.map((one) => replace(one, change, depth - 1));
  if (depth === 0 || !isPlain(value)) return change(value);
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, replace(one, change, depth - 1)]));
}

const holdsReference = (value: unknown, depth = 2): boolean => {
  if (typeof value !== 'object' || value === null) return false;
  if (value instanceof Reference) return true;
  if (depth === 0 || !(Array.isArray(value) || isPlain(value))) return false;
  return Object.values(value).some((one) => holdsReference(one, depth - 1));
};

const resolve = (value: unknown, root: Node): unknown =>
  replace(value, (one) => (one instanceof Reference ? one.resolve(root) : one));

const COPIED = [
  'name',
  'x',
  'y',
  'angle',
  'scaleX',
  'scaleY',
  'width',
  'height',
  'anchorX',
  'anchorY',
  'opacity',
  'tint',
  'zIndex',
  'group',
  'active',
] as const;

// A field that points into the copied tree points to the same place of the copy; any other value is shared.
function copy(source: Node): Node {
  const twins = new Map<unknown, unknown>();
  const components: [Component, Component][] = [];
  const twin = (node: Node): Node => {
    const made = new Node();
    twins.set(node, made);
    for (const component of node.components) {
      const other = new (component.constructor as new () => Component)();
      (other as { node: Node }).node = made;
      twins.set(component, other);
      components.push([component, other]);
      made.attach(other);
    }
    for (const child of node.children) if (!child.transient) made.addChild(twin(child));
    for (const field of COPIED) set(made as never, field, node[field]);
    return made;
  };
  const root = twin(source);
  const carry = (value: unknown): unknown => replace(value, (one) => twins.get(one) ?? one);
  for (const [from, to] of components) {
    for (const field of from.given) {
      if (!to.given.includes(field)) to.given.push(field);
      set(to, field, carry((from as unknown as Record<string, unknown>)[field]));
    }
  }
  return root;
}
