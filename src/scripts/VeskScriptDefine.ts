/** The compiled form of event scripts, as the content build writes it and the interpreter reads it. */

export const ScriptStatus = { Null: -1, Ready: 0, Go: 1, End: 2 } as const;
export type ScriptStatus = (typeof ScriptStatus)[keyof typeof ScriptStatus];

export const OrderProtocolType = { Block: 0, Order: 1 } as const;

/** A Sync block runs its elements side by side, a Step block one after the other. */
export const OrderBlockType = { Sync: 0, Step: 1 } as const;
export type OrderBlockType = (typeof OrderBlockType)[keyof typeof OrderBlockType];

export const StringType = { Normal: 0, DictKey: 1 } as const;

export const ListType = { Common: 0, Private: 1 } as const;

export const TriggerType = { Null: 0, Expression: 1, Click: 2, Custom: 4, Call: 5, Area: 6, NextArea: 7 } as const;
export type TriggerType = (typeof TriggerType)[keyof typeof TriggerType];

export const ScriptType = { Null: -1, Global: 0, Node: 1 } as const;
export type ScriptType = (typeof ScriptType)[keyof typeof ScriptType];

/** The orders that the interpreter executes itself. All others go to the game's binding. */
export const SystemOrder = {
  order_if: 0,
  order_else: 1,
  order_endIf: 2,
  order_loop: 3,
  order_endLoop: 4,
  order_sync: 5,
  order_endSync: 6,
  order_left: 7,
  order_right: 8,
  order_setInt: 9,
  order_setBool: 10,
  order_setString: 11,
  order_wait: 12,
} as const;

/** The closing bracket of each order that opens a block. */
export const CLOSING_BRACKETS: ReadonlyMap<number, number> = new Map([
  [SystemOrder.order_if, SystemOrder.order_endIf],
  [SystemOrder.order_loop, SystemOrder.order_endLoop],
  [SystemOrder.order_sync, SystemOrder.order_endSync],
  [SystemOrder.order_left, SystemOrder.order_right],
]);

/** The four assets in the bundle "data". */
export const ScriptAsset = {
  CommonList: 'commonList',
  PrivateList: 'privateList',
  Dict: 'scriptDict',
  Scripts: 'gameScript',
} as const;

export interface OrderData {
  id: number;
  /** For each parameter, the index of its value in the pool of its kind. */
  params: readonly number[];
}

export interface ScriptEventData {
  /** The event tag that keeps the event from starting once it is above 0, or -1. */
  id: number;
  eventTriggerType: TriggerType;
  /** The call name, condition or node name, depending on the trigger. */
  eventTriggerString?: string;
  /** Whether it may start while other events of its runner run. */
  isParallel: boolean;
  orders?: readonly OrderData[];
}

export interface ScriptStringData {
  type: number;
  content: string;
}

export interface ListInfoData {
  listType: number;
  listKey: string;
}

export interface ListIndexData {
  listInfoIndex: number;
  /** The position of the item in its list, not its id. */
  listChooseIndex: number;
}

export interface ScriptData {
  scriptName: string;
  type: ScriptType;
  boolSets: readonly boolean[];
  events: readonly ScriptEventData[];
  floatSets: readonly number[];
  intSets: readonly number[];
  listIndexSets: readonly ListIndexData[];
  listInfoSets: readonly ListInfoData[];
  stringSets: readonly ScriptStringData[];
}

export interface ListItemData {
  id: number;
  content: string;
}

export interface ListData {
  key: string;
  items?: readonly (ListItemData | null)[];
}

/** Logs an error when the condition is false. Execution continues. */
export function assert(condition: unknown, message: string, ...values: unknown[]): void {
  if (!condition) console.error(message, ...values);
}
