import { ChannelId } from '../define/channel/build.ts';
import type { Prop } from '../define/game/heroes.ts';
import type { ResType } from '../define/game/items.ts';
import type { Tables } from './index.ts';
import type { TableName } from './names.ts';

/** What may stand in a column, for the check of the content. */
export type Content =
  | { is: 'whole' | 'real' | 'flag' | 'text' | 'words' | 'day' | 'reward' | 'record' }
  | { is: 'choice'; values: readonly (number | string)[] }
  | { is: 'row'; table: TableName; orNone: boolean; called: boolean }
  | { is: 'asset'; type: 'frame' | 'prefab' | 'script' | 'sound'; path: string }
  | { is: 'list'; of: Content; length?: number };

/** One reward, cost or drop. */
export interface Reward {
  type: ResType;
  id: number;
  count: number;
}

/**
 * One column of a design table: the type that the game reads, the type that authors write and what the content check
 * expects. Texts and assets that a row does without are written "null".
 */
export class Column<Reads, Writes = Reads, Omissible extends boolean = false> {
  declare readonly types: { reads: Reads; writes: Writes; omissible: Omissible };
  readonly content: Content;
  /** Whether authors may leave the column out. */
  readonly omissible: boolean;
  /** What the row holds then; nothing without it. */
  readonly fallback: Writes | undefined;

  constructor(content: Content, omissible = false, fallback?: Writes) {
    this.content = content;
    this.omissible = omissible;
    this.fallback = fallback;
  }

  /** Authors may leave the column out; the row then holds this. */
  or(fallback: Writes): Column<Reads, Writes, true> {
    return new Column<Reads, Writes, true>(this.content, true, fallback);
  }

  /** Rows may go without the column. */
  orMissing(): Column<Reads | undefined, Writes, true> {
    return new Column<Reads | undefined, Writes, true>(this.content, true);
  }
}

/** The columns of a table. The key of its rows stands in `id`, or in `key` where it is a text. */
export type Columns = Record<string, Column<unknown, unknown, boolean>>;

type Missing<C extends Columns> = {
  [Name in keyof C]: undefined extends C[Name]['types']['reads'] ? Name : never;
}[keyof C];
type Read<C extends Columns, Names extends keyof C> = { readonly [Name in Names]: C[Name]['types']['reads'] };

/** A row as the game reads it. */
export type Row<C extends Columns> = Read<C, Exclude<keyof C, Missing<C>>> & Partial<Read<C, Missing<C>>>;

type Omissible<C extends Columns> = {
  [Name in keyof C]: C[Name]['types']['omissible'] extends true ? Name : never;
}[keyof C];
type Needed<C extends Columns, Names extends keyof C> = { [Name in Names]: C[Name]['types']['writes'] };

/** A row as authors write it. */
export type WrittenRow<C extends Columns> = Needed<C, Exclude<keyof C, Omissible<C>>> &
  Partial<Needed<C, Omissible<C>>>;

export const whole = new Column<number>({ is: 'whole' });
export const real = new Column<number>({ is: 'real' });
export const flag = new Column<boolean>({ is: 'flag' });
/** Text that stands for itself. */
export const text = new Column<string>({ is: 'text' });
/** The key of a text that players read. */
export const words = new Column<string>({ is: 'words' });
/** A date as yyyymmdd. */
export const day = new Column<number>({ is: 'day' });
export const reward = new Column<Readonly<Reward>, Reward>({ is: 'reward' });
/** Settings that are written as an object. */
export const record = <T extends object>() => new Column<Readonly<T>, T>({ is: 'record' });

export const list = <Reads, Writes>(column: Column<Reads, Writes, boolean>) =>
  new Column<readonly Reads[], readonly Writes[]>({ is: 'list', of: column.content });

/** The smallest and the largest value of a draw, both included. */
export const span = new Column<readonly [number, number]>({ is: 'list', of: whole.content, length: 2 });

/** An amount of workshop coins: [number, power of 1000]. */
export const coins = new Column<readonly [number, number]>({ is: 'list', of: real.content, length: 2 });

/** One value of a list or of a group of constants. Authors may calculate it; the content check tests the result. */
export const choice = <const Value extends number | string>(
  values: readonly Value[] | Readonly<Record<string, Value>>,
) => new Column<Value, Value extends number ? number : Value>({ is: 'choice', values: Object.values(values) });

/** The id of a row that must exist. */
export const idOf = <Id extends number | string = number>(table: TableName) =>
  new Column<Id, Id extends number ? number : Id>({ is: 'row', table, orNone: false, called: false });

/** The id of a row, or a number below 0 for none. */
export const idOrNone = <Id extends number = number>(table: TableName) =>
  new Column<Id, number>({ is: 'row', table, orNone: true, called: false });

/** Written as the id of a row; the game calls the column and gets the row. */
export const rowOf = <Name extends TableName>(table: Name) =>
  new Column<() => Tables[Name] | null, number>({ is: 'row', table, orNone: false, called: true });

/** Written as a list of ids; the game calls the column and gets the rows. */
export const rowsOf = <Name extends TableName>(table: Name) =>
  new Column<() => readonly Tables[Name][], readonly number[]>({
    is: 'list',
    of: { is: 'row', table, orNone: false, called: true },
  });

const asset = (type: 'frame' | 'prefab' | 'script' | 'sound') => (path: string) =>
  new Column<string>({ is: 'asset', type, path });

/** The end of a picture's path. */
export const frame = asset('frame');
/** The end of a prefab's path. */
export const prefab = asset('prefab');
/** The name of an event script. */
export const script = asset('script')('');
/** The name of a clip. */
export const sound = asset('sound')('');

/** The builds that have the row; all of them unless the row names some. */
export const channels = list(choice<number>(ChannelId)).or(Object.values(ChannelId).filter((channel) => channel >= 0));

/** Melee 0, ranged 1, mage 2. */
export const heroClass = choice([0, 1, 2]);
export const attribute = idOf<Prop>('Property');
export const item = idOf('CurrencyData');
/** The id of a price; the channel decides the currency. */
export const price = idOf('ChargeGiftPrice');
/** The id under which a store sells something. */
export const product = idOf<string>('ShopGoodsList');
