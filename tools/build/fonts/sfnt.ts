/** Reads and writes TrueType files: a list of tables, each by its four letters. */
export type Tables = Map<string, Buffer>;

const HEADER = 12;
const RECORD = 16;
/** Where the sum of the whole file stands in the table "head", and what everything has to add up to. */
const SUM_OFFSET = 8;
const WHOLE = 0xb1b0afba;

const padded = (length: number) => (length + 3) & ~3;

export function readTables(font: Buffer): Tables {
  const tables: Tables = new Map();
  for (let i = 0, at = HEADER; i < font.readUInt16BE(4); i++, at += RECORD) {
    const start = font.readUInt32BE(at + 8);
    tables.set(font.toString('latin1', at, at + 4), font.subarray(start, start + font.readUInt32BE(at + 12)));
  }
  return tables;
}

function sumOf(data: Buffer): number {
  let sum = 0;
  for (let i = 0; i < data.length; i += 4) sum = (sum + data.readUInt32BE(i)) >>> 0;
  return sum;
}

export function writeTables(tables: Tables): Buffer {
  const entries = [...tables].sort(([one], [other]) => (one < other ? -1 : 1));
  const power = 2 ** Math.floor(Math.log2(entries.length));
  const length = entries.reduce((sum, [, data]) => sum + padded(data.length), HEADER + entries.length * RECORD);
  const font = Buffer.alloc(length);
  font.writeUInt32BE(0x10000, 0);
  font.writeUInt16BE(entries.length, 4);
  font.writeUInt16BE(power * RECORD, 6);
  font.writeUInt16BE(Math.log2(power), 8);
  font.writeUInt16BE((entries.length - power) * RECORD, 10);
  let start = HEADER + entries.length * RECORD;
  let head = 0;
  for (const [i, [name, data]] of entries.entries()) {
    const at = HEADER + i * RECORD;
    data.copy(font, start);
    if (name === 'head') {
      head = start;
      font.writeUInt32BE(0, head + SUM_OFFSET);
    }
    font.write(name, at, 'latin1');
    font.writeUInt32BE(sumOf(font.subarray(start, start + padded(data.length))), at + 4);
    font.writeUInt32BE(start, at + 8);
    font.writeUInt32BE(data.length, at + 12);
    start += padded(data.length);
  }
  font.writeUInt32BE((WHOLE - sumOf(font)) >>> 0, head + SUM_OFFSET);
  return font;
}
