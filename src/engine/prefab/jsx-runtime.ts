import { Component } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';

/** What `<node>` takes: places and looks of a node, all optional. Colliders belong to the node's `group`. */
export interface NodeProps
  extends Partial<
    Pick<
      Node,
      | 'name'
      | 'x'
      | 'y'
      | 'angle'
      | 'scale'
      | 'scaleX'
      | 'scaleY'
      | 'width'
      | 'height'
      | 'anchorX'
      | 'anchorY'
      | 'opacity'
      | 'tint'
      | 'zIndex'
      | 'group'
      | 'active'
    >
  > {
  children?: Child;
}

/** One element of a prefab: a node with its children, or a component of the node around it. */
export interface Element {
  readonly type: 'node' | (new () => Component);
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: readonly Element[];
}

/** What may stand between two tags. Conditions that are not met leave nothing. */
export type Child = Element | readonly Child[] | false | null | undefined;

type ElementFunction = (props: never) => Child;

function flatten(child: Child, into: Element[] = []): Element[] {
  if (Array.isArray(child)) for (const one of child) flatten(one, into);
  else if (child) into.push(child as Element);
  return into;
}

/**
 * Makes an element; the compiler calls it for every tag. Functions are shared pieces and are called at once. A field
 * named "key" comes apart from the others.
 */
export function jsx(type: Element['type'] | ElementFunction, given: Record<string, unknown>, key?: unknown): Child {
  const props = key === undefined ? given : { ...given, key };
  if (typeof type === 'function' && !(type.prototype instanceof Component)) {
    return (type as ElementFunction)(props as never);
  }
  const { children, ...rest } = props;
  return { type: type as Element['type'], props: rest, children: flatten(children as Child) };
}

/** What the compiler calls for tags with several children, and in development. */
export const jsxs = jsx;
export const jsxDEV = jsx;

/** Several elements without a node around them. */
export const Fragment = ({ children }: { children?: Child }): Child => children;

/** What the compiler allows as tags, and between them. */
export declare namespace JSX {
  type Element = Child;
  type ElementType = 'node' | (new () => Component) | ElementFunction;
  interface ElementClass extends Component {}
  interface ElementAttributesProperty {
    jsxProps: unknown;
  }
  interface ElementChildrenAttribute {
    children: unknown;
  }
  interface IntrinsicElements {
    node: NodeProps;
  }
}
