import { type Order, type OrderName, PARAMETERS, type WrittenEvent } from '../../../content/scripts/kit/script.ts';
import { AD } from '../../../src/base/define/AD.ts';
import { SuspendTag } from '../../../src/battle/scripting/GScriptDefine.ts';
import { checkCondition, checkExpression } from './checkExpressions.ts';
import { checkFlow } from './checkFlow.ts';
import { isWrittenInParts } from './joinParts.ts';
import { LIST_OF_ORDER } from './lists.ts';
import type { FiledScript } from './readScripts.ts';

type Value = Order['values'][number];

/** Runs a check on every event. Each fault is told once, with its file, script and event. */
export const faultsOf = (
  scripts: readonly FiledScript[],
  check: (event: WrittenEvent, script: FiledScript) => string[],
): string[] =>
  scripts.flatMap((script) =>
    script.events.flatMap((event) =>
      [...new Set(check(event, script))].map((fault) => `${script.file}, ${script.name}, ${event.name}: ${fault}`),
    ),
  );

function fits(order: OrderName, kind: string, value: Value | undefined): boolean {
  if (kind === 's') return typeof value === 'string';
  if (kind === 'b') return typeof value === 'boolean';
  if (kind === 'l') return LIST_OF_ORDER[order]?.list.items.some(({ id }) => id === value) ?? false;
  return Number.isFinite(value);
}

function checkParameters({ name, values }: Order): string[] {
  if (!Object.hasOwn(PARAMETERS, name)) return [`there is no order ${name}`];
  const kinds = [...PARAMETERS[name]];
  const isSound = kinds.length === values.length && kinds.every((kind, index) => fits(name, kind, values[index]));
  return isSound ? [] : [`${name} cannot take (${values.join(', ')})`];
}

const oneOf = (known: readonly Value[], value: Value, what: string) =>
  known.includes(value) ? [] : [`there is no ${what} "${value}"`];

function checkValues({ name, values: [first, second] }: Order): string[] {
  switch (name) {
    case 'order_if':
    case 'order_loop':
      return checkCondition(String(first));
    case 'order_setInt':
      return [...checkExpression(String(first)), ...checkExpression(String(second))];
    case 'order_wait':
      return Number(first) < 0 ? [`it waits ${first} seconds`] : [];
    case 'rank_waveStart':
      return Number(first) > 0 ? [] : ['a wave needs a countdown'];
    case 'sys_suspend':
      return oneOf(Object.values(SuspendTag), first, 'suspend key');
    case 'show_touch_area':
      return oneOf([SuspendTag.TeachStep, 'null'], second, 'suspend key');
    case 'show_view':
      return oneOf([...Object.values(AD.CptName), 'Warehouse'], first, 'screen');
    default:
      return [];
  }
}

/** The orders of which one must be given before the event ends; without it the fighter or the player would be stuck. */
function owedBy({ name, orders }: WrittenEvent, script: FiledScript): OrderName[] {
  const uses = (prefix: string) => orders.some((order) => order.name.startsWith(prefix));
  if (name === 'attack') return uses('emy_') ? ['emy_attackOver', 'emy_destroy'] : ['hero_attackOver'];
  return name === 'start' && (uses('ia_') || script.name.startsWith('ia_')) ? ['ia_interactOver'] : [];
}

/** Different lessons with the same tag: only one of them would ever run. */
function sharedTags(scripts: readonly FiledScript[]): string[] {
  const firstEnds = new Map<Value, Order>();
  return faultsOf(scripts, ({ orders }) =>
    orders.flatMap((order) => {
      if (order.name !== 'teach_end') return [];
      const [tag] = order.values;
      if (!firstEnds.has(tag)) firstEnds.set(tag, order);
      return firstEnds.get(tag) === order ? [] : [`another lesson has the tag ${tag}`];
    }),
  );
}

/** Everything wrong with the scripts themselves. `checkReferences` looks at what they name. */
export function checkScripts(scripts: readonly FiledScript[]): string[] {
  const duplicates = scripts.flatMap((script) => {
    const first = scripts.find(({ name }) => name === script.name);
    return first === script || isWrittenInParts(script)
      ? []
      : [`${script.file}, ${script.name}: ${first?.file} has it, too`];
  });
  const faults = faultsOf(scripts, (event, script) => {
    const unreadable = event.orders.flatMap(checkParameters);
    if (unreadable.length > 0) return unreadable;
    return [...event.orders.flatMap(checkValues), ...checkFlow(event.orders, owedBy(event, script))];
  });
  return [...duplicates, ...sharedTags(scripts), ...faults];
}
