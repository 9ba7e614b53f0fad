import { ORDER_PARAMETERS, OrderSet, type ValuesOf } from '../../../src/battle/scripting/GOrderSet.ts';
import { SystemOrder, TriggerType } from '../../../src/scripts/VeskScriptDefine.ts';

export const ORDER_IDS = { ...SystemOrder, ...OrderSet };
export type OrderName = keyof typeof ORDER_IDS;

export const PARAMETERS = {
  order_if: 's',
  order_else: '',
  order_endIf: '',
  order_loop: 's',
  order_endLoop: '',
  order_sync: '',
  order_endSync: '',
  order_left: '',
  order_right: '',
  order_setInt: 'ss',
  order_setBool: 'ss',
  order_setString: 'ss',
  order_wait: 'f',
  ...ORDER_PARAMETERS,
} as const satisfies Record<OrderName, string>;

/** An order with the values of its parameters. */
export interface Order {
  name: OrderName;
  values: readonly (string | number | boolean)[];
}

/** An order, or any nesting of lists of them, so that helpers can return several. */
export type Step = Order | readonly Step[];

export interface WrittenEvent {
  trigger: TriggerType;
  /** The call name or the condition. */
  name: string;
  isParallel: boolean;
  orders: readonly Order[];
}

export interface WrittenScript {
  name: string;
  events: readonly WrittenEvent[];
}

/** Any order by its name. Scripts use the functions of `orders.ts` and `flow.ts` instead. */
export const order = <Name extends OrderName>(name: Name, ...values: ValuesOf<(typeof PARAMETERS)[Name]>): Order => ({
  name,
  values,
});

const flatten = (step: Step): Order[] => ('name' in step ? [step] : step.flatMap(flatten));

/**
 * A script whose events the game calls by name. An event is refused while another one runs, unless the script is
 * `parallel`.
 */
export function script(name: string, events: Record<string, Step>, { parallel = false } = {}): WrittenScript {
  return {
    name,
    events: Object.entries(events).map(([call, steps]) => ({
      trigger: TriggerType.Call,
      name: call,
      isParallel: parallel,
      orders: flatten(steps),
    })),
  };
}
