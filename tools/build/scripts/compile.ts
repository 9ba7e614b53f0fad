import { ORDER_IDS, type Order, PARAMETERS, type WrittenScript } from '../../../content/scripts/kit/script.ts';
import { GD } from '../../../src/base/define/GD.ts';
import {
  type ListIndexData,
  type ListInfoData,
  type ScriptData,
  type ScriptStringData,
  ScriptType,
  StringType,
} from '../../../src/scripts/VeskScriptDefine.ts';
import { LIST_OF_ORDER } from './lists.ts';

/** The distinct values of one kind of parameter. */
class Pool<Value> {
  readonly values: Value[] = [];
  private readonly indexes = new Map<string, number>();

  indexOf(value: Value): number {
    const key = JSON.stringify(value);
    const index = this.indexes.get(key) ?? this.values.push(value) - 1;
    this.indexes.set(key, index);
    return index;
  }
}

/** Turns a written script into the form that the game loads: order ids, and indexes into pools of values. */
export function compile({ name, events }: WrittenScript): ScriptData {
  const strings = new Pool<ScriptStringData>();
  const [ints, floats] = [new Pool<number>(), new Pool<number>()];
  const bools = new Pool<boolean>();
  const listInfos = new Pool<ListInfoData>();
  const listIndexes = new Pool<ListIndexData>();

  const listIndexOf = (order: Order, id: number) => {
    const source = LIST_OF_ORDER[order.name];
    if (!source) throw new Error(`${order.name} has no list to choose from`);
    return listIndexes.indexOf({
      listInfoIndex: listInfos.indexOf({ listType: source.listType, listKey: source.list.key }),
      listChooseIndex: source.list.items.findIndex((item) => item.id === id),
    });
  };
  const paramsOf = (order: Order) =>
    order.values.map((value, position) => {
      if (typeof value === 'string') return strings.indexOf({ type: StringType.Normal, content: value });
      if (typeof value === 'boolean') return bools.indexOf(value);
      const kind = PARAMETERS[order.name][position];
      if (kind === 'l') return listIndexOf(order, value);
      return kind === 'f' ? floats.indexOf(value) : ints.indexOf(Math.round(value));
    });

  const compiledEvents = events.map((event) => ({
    id: -1,
    eventTriggerType: event.trigger,
    eventTriggerString: event.name,
    isParallel: event.isParallel,
    orders: event.orders.map((order) => ({ id: ORDER_IDS[order.name], params: paramsOf(order) })),
  }));
  return {
    scriptName: name,
    type: name === GD.ScriptName.Teach ? ScriptType.Global : ScriptType.Node,
    boolSets: bools.values,
    events: compiledEvents,
    floatSets: floats.values,
    intSets: ints.values,
    listIndexSets: listIndexes.values,
    listInfoSets: listInfos.values,
    stringSets: strings.values,
  };
}
