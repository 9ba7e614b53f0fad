import { DBManager } from '../base/data/DBManager.ts';
import type { Tables } from '../base/tables/index.ts';
import type { TableName } from '../base/tables/names.ts';

/** The rows of a design table in their order; none when the table is not built. */
export const rowsOf = <Name extends TableName>(name: Name): Tables[Name][] => [
  ...(DBManager.getDb(name)?.values() ?? []),
];
