import { readTables, type Tables, writeTables } from './sfnt.ts';

/** Flags of the parts that a glyph is put together from. */
const PART = { wordArguments: 1, scale: 8, more: 32, twoScales: 64, matrix: 128 } as const;

/** One font with its glyphs ready to be copied. */
class Source {
  readonly tables: Tables;
  private readonly glyphs: Buffer;
  private readonly places: number[] = [];
  private readonly wideMetrics: number;

  constructor(font: Buffer) {
    this.tables = readTables(font);
    this.glyphs = this.table('glyf');
    const isLong = this.table('head').readInt16BE(50) === 1;
    const places = this.table('loca');
    for (let i = 0; i < places.length; i += isLong ? 4 : 2) {
      this.places.push(isLong ? places.readUInt32BE(i) : places.readUInt16BE(i) * 2);
    }
    this.wideMetrics = this.table('hhea').readUInt16BE(34);
  }

  table(name: string): Buffer {
    const table = this.tables.get(name);
    if (!table) throw new Error(`The font has no table "${name}"`);
    return table;
  }

  glyph = (id: number): Buffer => Buffer.from(this.glyphs.subarray(this.places[id], this.places[id + 1]));

  /** Advance and left side bearing. */
  metrics(id: number): [number, number] {
    const table = this.table('hmtx');
    if (id < this.wideMetrics) return [table.readUInt16BE(id * 4), table.readInt16BE(id * 4 + 2)];
    const last = this.wideMetrics * 4;
    return [table.readUInt16BE(last - 4), table.readInt16BE(last + (id - this.wideMetrics) * 2)];
  }

  /** The glyph of each character. */
  characters(): Map<number, number> {
    const table = this.table('cmap');
    const found = new Map<number, number>();
    for (let i = 0; i < table.readUInt16BE(2); i++) {
      const start = table.readUInt32BE(4 + i * 8 + 4);
      const format = table.readUInt16BE(start);
      if (format === 12) readGroups(table, start, found);
      else if (format === 4) readSegments(table, start, found);
    }
    return found;
  }
}

function readGroups(table: Buffer, start: number, found: Map<number, number>): void {
  for (let i = 0, at = start + 16; i < table.readUInt32BE(start + 12); i++, at += 12) {
    const first = table.readUInt32BE(at);
    for (let code = first; code <= table.readUInt32BE(at + 4); code++) {
      found.set(code, table.readUInt32BE(at + 8) + code - first);
    }
  }
}

function readSegments(table: Buffer, start: number, found: Map<number, number>): void {
  const size = table.readUInt16BE(start + 6);
  const [ends, starts] = [start + 14, start + 16 + size];
  const [deltas, ranges] = [starts + size, starts + 2 * size];
  for (let i = 0; i < size; i += 2) {
    const first = table.readUInt16BE(starts + i);
    const range = table.readUInt16BE(ranges + i);
    for (let code = first; code <= table.readUInt16BE(ends + i) && code < 0xffff; code++) {
      let glyph = code;
      if (range) {
        glyph = table.readUInt16BE(ranges + i + range + (code - first) * 2);
        if (glyph === 0) continue;
      }
      found.set(code, (glyph + table.readUInt16BE(deltas + i)) & 0xffff);
    }
  }
}

/** Where a glyph names the glyphs that it is put together from; nowhere for an ordinary one. */
function* partsOf(glyph: Buffer): Generator<number> {
  if (glyph.length === 0 || glyph.readInt16BE(0) >= 0) return;
  for (let at = 10, flags: number = PART.more; flags & PART.more; ) {
    flags = glyph.readUInt16BE(at);
    yield at + 2;
    at += 4 + (flags & PART.wordArguments ? 4 : 2);
    if (flags & PART.scale) at += 2;
    else if (flags & PART.twoScales) at += 4;
    else if (flags & PART.matrix) at += 8;
  }
}

/**
 * Makes one font out of several that share the size of their em. A character comes from the first font that has it;
 * heights and names are those of the last one. The fonts must be without hints.
 */
export function mergeFonts(fonts: readonly Buffer[]): Buffer {
  const sources = fonts.map((font) => new Source(font));
  const base = sources[sources.length - 1];
  const glyphs: Buffer[] = [];
  const metrics: [number, number][] = [];
  const taken = new Map<string, number>();

  function take(source: Source, id: number): number {
    const key = `${sources.indexOf(source)}/${id}`;
    const known = taken.get(key);
    if (known !== undefined) return known;
    const number = glyphs.length;
    taken.set(key, number);
    const glyph = source.glyph(id);
    glyphs.push(glyph);
    metrics.push(source.metrics(id));
    for (const at of partsOf(glyph)) glyph.writeUInt16BE(take(source, glyph.readUInt16BE(at)), at);
    return number;
  }

  take(base, 0);
  const characters = new Map<number, number>();
  for (const source of sources) {
    for (const [code, id] of source.characters()) if (!characters.has(code)) characters.set(code, take(source, id));
  }

  const tables: Tables = new Map();
  for (const name of ['head', 'hhea', 'maxp', 'OS/2', 'name']) tables.set(name, Buffer.from(base.table(name)));
  const [head, hhea, maxp] = ['head', 'hhea', 'maxp'].map((name) => tables.get(name) as Buffer);
  head.writeInt16BE(1, 50);
  hhea.writeUInt16BE(glyphs.length, 34);
  maxp.writeUInt16BE(glyphs.length, 4);
  // The largest number of points, contours and parts that any glyph has.
  for (let at = 6; at < 32; at += 2) {
    maxp.writeUInt16BE(Math.max(...sources.map((source) => source.table('maxp').readUInt16BE(at))), at);
  }
  const places = Buffer.alloc((glyphs.length + 1) * 4);
  const padded = glyphs.map((glyph) => Buffer.concat([glyph, Buffer.alloc(-glyph.length & 3)]));
  let length = 0;
  for (const [i, glyph] of padded.entries()) {
    length += glyph.length;
    places.writeUInt32BE(length, (i + 1) * 4);
  }
  const widths = Buffer.alloc(glyphs.length * 4);
  for (const [i, [advance, bearing]] of metrics.entries()) {
    widths.writeUInt16BE(advance, i * 4);
    widths.writeInt16BE(bearing, i * 4 + 2);
  }
  const post = Buffer.alloc(32);
  post.writeUInt32BE(0x30000);
  return writeTables(
    tables
      .set('glyf', Buffer.concat(padded))
      .set('loca', places)
      .set('hmtx', widths)
      .set('post', post)
      .set('cmap', characterTable(characters)),
  );
}

/** The characters in the one form that holds all of Unicode. */
function characterTable(characters: ReadonlyMap<number, number>): Buffer {
  const entries = [...characters].sort(([one], [other]) => one - other);
  const table = Buffer.alloc(28 + entries.length * 12);
  table.writeUInt16BE(1, 2);
  table.writeUInt16BE(3, 4);
  table.writeUInt16BE(10, 6);
  table.writeUInt32BE(12, 8);
  table.writeUInt16BE(12, 12);
  table.writeUInt32BE(16 + entries.length * 12, 16);
  table.writeUInt32BE(entries.length, 24);
  for (const [i, [code, glyph]] of entries.entries()) {
    table.writeUInt32BE(code, 28 + i * 12);
    table.writeUInt32BE(code, 32 + i * 12);
    table.writeUInt32BE(glyph, 36 + i * 12);
  }
  return table;
}
