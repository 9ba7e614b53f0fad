import { DBManager } from '../../src/base/data/DBManager.ts';
import { DD } from '../../src/base/data/DD.ts';
import type { Content } from '../../src/base/tables/columns.ts';
import { type TableName, tableNames } from '../../src/base/tables/names.ts';
import { type AnyRow, columnsOf, tableAsset } from '../build/tables/tableAsset.ts';
import { timeInTurn } from './timeInTurn.ts';

/** The size of the finished game's design data. */
const BYTES = 2_500_000;

function sampleOf(content: Content, row: number): unknown {
  switch (content.is) {
    case 'list':
      return Array.from({ length: content.length ?? 3 }, () => sampleOf(content.of, row));
    case 'reward':
      return { type: 0, id: row % 100, count: 10 };
    case 'choice':
      return content.values[0];
    case 'flag':
      return true;
    case 'record':
      return { width: 300, height: 100 };
    case 'text':
    case 'words':
    case 'asset':
      return `some_text_${row}`;
    default:
      return row;
  }
}

/** Design data with equally many rows in every table. */
function sampleAsset(): string {
  const rows = new Map<TableName, AnyRow[]>(tableNames.map((name) => [name, []]));
  for (let row = 0, bytes = 0; bytes < BYTES; row++) {
    for (const [name, table] of rows) {
      const columns = Object.entries(columnsOf(name));
      const sample = Object.fromEntries(columns.map(([column, { content }]) => [column, sampleOf(content, row)]));
      bytes += JSON.stringify(sample).length;
      table.push(sample);
    }
  }
  return JSON.stringify(Object.fromEntries([...rows].map(([name, table]) => [name, tableAsset(name, table)])));
}

/** From the stored text of the design data to all its tables but the dictionaries, beside the parsing of the text. */
export function measureTables() {
  const stored = sampleAsset();
  const times = timeInTurn(9, {
    real: () => DBManager.initDbWithIgnore(JSON.parse(stored), ...DD.ArrDictDbKey),
    bare: () => JSON.parse(stored),
  });
  DBManager.releaseSelectedDb(...tableNames);
  return times;
}
