import { type Component, isValid } from '../../engine/index.ts';
import { GD } from '../define/GD.ts';
import type { Reward } from '../tables/columns.ts';
import { pushObjElement } from './tools/lists.ts';
import { isNatural } from './tools/numbers.ts';

/** One reward or cost. Lists of them are shown and granted in their order. */
export interface ResInfo extends Reward {
  /** The piece of equipment that the record made for this gain. */
  extra?: number[];
}

/** Kinds that are counted; every other gain, such as a piece of gear, stands for itself. */
const COUNTED: readonly GD.ResType[] = [GD.ResType.Item, GD.ResType.Hero, GD.ResType.Map, GD.ResType.TimeItem];

const find = (list: readonly ResInfo[], type: GD.ResType, id: number): ResInfo | undefined =>
  list.find((entry) => entry.type === type && entry.id === id);

/** Adds one gain to the list and returns the list. A kind, id or count that is no natural number adds nothing. */
export function addResInfoByParam(type: GD.ResType, id: number, count: number, list: ResInfo[] = []): ResInfo[] {
  if (!isNatural(type) || !isNatural(id) || !isNatural(count)) return list;
  const present = COUNTED.includes(type) ? find(list, type, id) : undefined;
  if (present) present.count += count;
  else list.push({ type, id, count });
  return list;
}

/** A new list in which everything of the same kind and id is one entry. */
export function mergeRes(list: readonly Readonly<ResInfo>[]): ResInfo[] {
  const merged: ResInfo[] = [];
  for (const { type, id, count } of list) {
    const present = find(merged, type, id);
    if (present) present.count += count;
    else merged.push({ type, id, count });
  }
  return merged;
}

/** Shows one row for each entry of the data. Rows are kept in the pool: missing ones are created, spare ones hidden. */
export function initItemArray<Row extends Component, Data>(
  pool: Row[],
  data: readonly Data[],
  init: (row: Row, entry: Data) => void,
  create: (position: number) => Row,
): void {
  pushObjElement(pool, data.length, create);
  showRows(pool, data, init, create);
}

/** `initItemArray` for anything that can be walked. */
export function initItemIterator<Row extends Component, Data>(
  pool: Row[],
  data: Iterable<Data>,
  init: (row: Row, entry: Data) => void,
  create: () => Row,
): void {
  showRows(pool, data, init, () => create());
}

function showRows<Row extends Component, Data>(
  pool: Row[],
  data: Iterable<Data>,
  init: (row: Row, entry: Data) => void,
  create: (position: number) => Row,
): void {
  let position = 0;
  for (const entry of data) {
    if (!isValid(pool[position])) pool[position] = create(position);
    const row = pool[position++];
    row.node.active = true;
    init(row, entry);
  }
  for (const spare of pool.slice(position)) if (isValid(spare)) spare.node.active = false;
}

/** Adds to a number in a map, or sets it when `replace` is true; 0 changes nothing. */
export function addMapValue<K>(map: Map<K, number>, key: K, value: number, replace = false): void {
  if (value) map.set(key, replace ? value : (map.get(key) ?? 0) + value);
}
