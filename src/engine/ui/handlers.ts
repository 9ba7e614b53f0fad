import type { Component, ComponentClass } from '../core/Component.ts';
import type { Node } from '../core/Node.ts';
import { reportError } from '../core/report.ts';
import { at } from '../prefab/Prefab.ts';

/** A method that a widget calls: on the component of that class, or class name, on the target. */
export interface ComponentHandler {
  target: Node;
  component: ComponentClass | string;
  /** Gets the widget and `data`. */
  method: string;
  data?: string;
}

type MethodOf<T> = { [K in keyof T]: T[K] extends (...values: never[]) => unknown ? K : never }[keyof T] & string;

/**
 * A handler for a prefab, on its root unless another node is named:
 * `<Button handlers={[handler(ViewForge, 'onClickPage', '1')]} />`.
 */
export function handler<T extends Component>(
  component: ComponentClass<T>,
  method: MethodOf<T>,
  data = '',
  target = '',
): ComponentHandler {
  return { target: at(target), component, method, data };
}

/** Calls all handlers of a widget, in order; one may replace them or destroy the widget. */
export function callHandlers(handlers: readonly ComponentHandler[], widget: Component): void {
  for (const { target, component, method, data = '' } of [...handlers]) {
    if (!target.isValid) continue;
    const owner = target.getComponent(component) as unknown as Record<string, unknown> | null;
    const call = owner?.[method];
    try {
      if (typeof call !== 'function') {
        const name = typeof component === 'string' ? component : component.name;
        throw new Error(`"${widget.node.name}" calls ${name}.${method}, which is not on node "${target.name}"`);
      }
      call.call(owner, widget, data);
    } catch (error) {
      reportError(error);
    }
  }
}
