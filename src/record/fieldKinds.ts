import { isNatural } from '../base/utils/tools/numbers.ts';

// The words that the schema in GameRecord.ts is written in. Each of its lines is a lifetime around a shape:
// `daily(numbers())` is a list of numbers that is emptied every day.

/** What the values of a field look like. */
export interface Shape<Value> {
  /** Makes the value that a new player begins with. */
  create: () => Value;
  /** Repairs the entries of a stored list; without it they are taken as they are. */
  repair?: (list: readonly unknown[]) => unknown[];
}

/** Seasons, each with a calendar of its own. */
export type Season = 'giftPass' | 'battlePass' | 'recruitFund' | 'festival';

/** What clears a field when it begins. */
export type Period = 'day' | 'week' | Season;

/** A line of the schema. */
export interface Field extends Shape<unknown> {
  clearedBy: readonly Period[];
  clock?: Clock;
  isPassive?: true;
}

/** How a moment is stored: as a date tag such as 20261231, or as the time since 1970, by the server's clock if not said. */
export type Clock = 'dateTag' | 'milliseconds' | 'seconds' | 'deviceMinutes';

// --- lifetimes

const clearedBy = <Kind>(shape: Kind, ...periods: Period[]) => ({ ...shape, clearedBy: periods });

/** Never cleared as a whole. A rule of its own may still change it, such as a stock that is refilled each day. */
export const kept = <Kind>(shape: Kind) => clearedBy(shape);

/** Kept, and safe from tampering: only `changeGuarded` may write it, and any other change ends all saving. */
export const guarded = <Kind>(shape: Kind) => ({ ...kept(shape), isGuarded: true as const });

/** Cleared every day, and also when a season begins if one is given. */
export const daily = <Kind>(shape: Kind, ...seasons: Season[]) => clearedBy(shape, 'day', ...seasons);

/** Cleared every Monday, and also when a season begins if one is given. */
export const weekly = <Kind>(shape: Kind, ...seasons: Season[]) => clearedBy(shape, 'week', ...seasons);

/** Cleared when a season begins. */
export const seasonal = <Kind>(shape: Kind, season: Season) => clearedBy(shape, season);

/**
 * Also changes while the player only looks, because time passes or a screen opens. A change of it alone is no play; all
 * that the player does changes other fields, too.
 */
export const passive = <Kind>(field: Kind) => ({ ...field, isPassive: true as const });

// --- shapes of single values

export const number = (first: number): Shape<number> => ({ create: () => first });

/** A flag that is stored as a number. */
export const bit = (first: 0 | 1): Shape<0 | 1> => ({ create: () => first });

export const flag = (first: boolean): Shape<boolean> => ({ create: () => first });

export const text = (first = ''): Shape<string> => ({ create: () => first });

/** The date tag that means "not set yet". */
export const NO_DAY = 20000101;

// A moment that has come to lie more than a day ahead is set to now (calendar/wrongClock.ts). So an end that may lie
// further ahead, such as that of ad-free time, is a plain number.

export const day = () => ({ ...number(NO_DAY), clock: 'dateTag' as const });

/** A moment in milliseconds. */
export const time = (first: number) => ({ ...number(first), clock: 'milliseconds' as const });

/** Numbers by id, packed into one text with so many bits each: 1 holds a flag, 4 count to 15, 8 count to 255. */
export const packed = (width: number) => ({ create: () => '', width });

/** The largest number that fits. */
export const largestOf = ({ width }: { width: number }): number => 2 ** width - 1;

/** Uuids of gear, packed into one text; `gear/uuidSets.ts` reads and writes it. */
export const uuidSet = () => text();

// --- shapes of lists. An entry that cannot be read becomes null, so that the others keep their places.

/** A list of numbers. */
export const numbers = <Entry extends number | null = number>(...first: NoInfer<Entry>[]): Shape<Entry[]> => ({
  create: () => [...first],
  repair: toNumbers,
});

/** A list of moments. */
export const times = <Entry extends number | null = number>(clock: Clock, ...first: NoInfer<Entry>[]) => ({
  ...numbers<Entry>(...first),
  clock,
});

/** A few numbers of which each place has its own meaning. */
export const tuple = <Tuple extends number[]>(...first: Tuple): Shape<Tuple> => ({
  create: () => structuredClone(first),
  repair: toNumbers,
});

/** A list of lists of numbers, such as pairs. A row that cannot be read becomes that of a new player, if there is one. */
export function rows<Row extends number[] | null>(...first: Row[]): Shape<Row[]> {
  const create = () => structuredClone(first);
  return { create, repair: (list) => toRows(list).map((row, place) => row ?? create()[place] ?? null) };
}

/** A list of lists of rows. */
export const groups = <Group extends number[][] | null>(...first: Group[]): Shape<Group[]> => ({
  create: () => structuredClone(first),
  repair: (list) => toLists(list, toRows),
});

/** Rows that begin with an id. A row without a valid one is dropped. */
export const rowsById = <Row extends number[]>(): Shape<Row[]> => ({
  create: () => [],
  repair: (list) => toRows(list).filter(hasId),
});

/** Pieces of gear, which begin with their uuid and are sorted by it. */
export const bag = <Piece extends number[]>(): Shape<Piece[]> => ({
  create: () => [],
  repair: (list) => sortBag(toRows(list).filter(hasId)),
});

/** Pairs of an id and a list of numbers. A pair without a valid id is dropped. */
export const numbersById = (): Shape<[id: number, numbers: number[]][]> => ({
  create: () => [],
  repair: (list) =>
    toLists(list, ([id, entries]) => [toNumber(id), Array.isArray(entries) ? toNumbers(entries) : []]).filter(hasId),
});

/** A list of other things than numbers. */
export const list = <Entry>(...first: Entry[]): Shape<Entry[]> => ({ create: () => structuredClone(first) });

// --- other shapes

/** Values by name. */
export const map = <Value>(): Shape<Record<string, Value>> => ({ create: () => ({}) });

/** A value that is null until it is first set. */
export const optional = <Value>(shape: Shape<Value>): Shape<Value | null> => ({ ...shape, create: () => null });

// --- records made of such fields

/** The shape of each field of a record. */
export type Shapes = Readonly<Record<string, Shape<unknown>>>;

/** The record that has these fields. */
export type RecordOf<Fields extends Shapes> = { [Name in keyof Fields]: ReturnType<Fields[Name]['create']> };

/** A record with the first value of each field. */
export const newRecord = <Fields extends Shapes>(fields: Fields): RecordOf<Fields> =>
  Object.fromEntries(Object.entries(fields).map(([name, { create }]) => [name, create()])) as RecordOf<Fields>;

/** Repairs the entries of a stored value, if it is a list. */
export const repaired = (value: unknown, { repair }: Shape<unknown>): unknown =>
  repair && Array.isArray(value) ? repair(value) : value;

// --- repair

/** No id is higher. Padding a list up to a corrupt id would fill the storage. */
const LAST_INDEX = 65_535;

export const isIndex = (index: number): boolean => isNatural(index, false) && index <= LAST_INDEX;

/** Converts a value such as "100" to a number. Returns null, a missing entry, if that is not possible. */
function toNumber(value: unknown): number | null {
  const isNumeric = typeof value === 'number' || typeof value === 'boolean' || (typeof value === 'string' && value);
  return isNumeric && Number.isFinite(Number(value)) ? Number(value) : null;
}

const toLists = <List>(lists: readonly unknown[], repair: (list: readonly unknown[]) => List): (List | null)[] =>
  lists.map((list) => (Array.isArray(list) ? repair(list) : null));

const toNumbers = (list: readonly unknown[]) => list.map(toNumber);
const toRows = (list: readonly unknown[]) => toLists(list, toNumbers);

const hasId = (row: readonly unknown[] | null): row is number[] => typeof row?.[0] === 'number' && isIndex(row[0]);

/** Sorts a bag. Of two pieces with the same uuid the second gets a new one, so that neither is lost. */
function sortBag(pieces: number[][]): number[][] {
  const used = new Set<number>();
  let highest = Math.max(-1, ...pieces.map(([uuid]) => uuid));
  for (const piece of pieces) {
    if (used.has(piece[0])) piece[0] = ++highest;
    used.add(piece[0]);
  }
  return pieces.sort(([a], [b]) => a - b);
}
