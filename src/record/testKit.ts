import { expect, onTestFinished, vi } from 'vitest';
import { readDesign } from '../../tools/build/tables/design.ts';
import { type AnyRow, columnsOf, tableAsset } from '../../tools/build/tables/tableAsset.ts';
import { DBManager } from '../base/data/DBManager.ts';
import { DbHelper } from '../base/data/DbHelper.ts';
import type { WrittenRow } from '../base/tables/columns.ts';
import type { forms } from '../base/tables/forms.ts';
import { type TableName, tableNames } from '../base/tables/names.ts';
import { type Platform, startEngine } from '../engine/index.ts';
import { refreshRecordDaily } from './calendar/daily.ts';
import { defaultGameRecord } from './defaultGameRecord.ts';
import { defaultLocalRecord, localRecord } from './device/localRecord.ts';
import { defaultSettingRecord, settingRecord } from './device/settings.ts';
import { gameRecord, newRun, run } from './live.ts';
import { ports, silentPorts } from './ports.ts';
import { checkMD5 } from './saving/guard.ts';
import { loadLocalGameRecord } from './saving/load.ts';

/** Rows as authors write them; a test names only the columns it needs. */
export type SmallTables = {
  readonly [Name in keyof typeof forms]?: readonly Partial<WrittenRow<(typeof forms)[Name]>>[];
};

/** The platform of tests, whose clock is moved by hand. */
interface TestPlatform extends Platform {
  time: number;
  stored: Map<string, string>;
}

/** The version of the game in tests. */
export const GAME_VERSION = 2200;

/** A row whose columns hold nothing where a test does not name them and they have no default. */
function filled(table: TableName, row: AnyRow): AnyRow {
  const whole: Record<string, unknown> = { ...row };
  for (const [name, { content, omissible }] of Object.entries(columnsOf(table))) {
    if (omissible || name in row) continue;
    if (content.is === 'whole' || content.is === 'real') whole[name] = 0;
    else if (content.is === 'list') whole[name] = [];
  }
  return whole;
}

/** Fills the design database with these rows; all other tables are empty. */
export function setTables(tables: SmallTables = {}): void {
  const rowsOf = (name: TableName): readonly AnyRow[] => tables[name] ?? [];
  const assets = tableNames.map((name) => {
    const rows = rowsOf(name).map((row) => filled(name, row));
    return [name, tableAsset(name, rows)];
  });
  DBManager.initDatabase(Object.fromEntries(assets));
  for (const hero of DbHelper.getDbHero()?.values() ?? []) {
    if (!hero.lvPropId) Object.assign(hero, { lvPropId: () => null });
  }
}

/** Fills the design database with the content of the game. */
export async function setRealTables(): Promise<void> {
  DBManager.initDatabase(await readDesign());
}

function replace<T extends object>(target: T, content: T): void {
  for (const key of Object.keys(target)) Reflect.deleteProperty(target, key);
  Object.assign(target, content);
}

/** Writes down what is called on a port before it is done: ['ServerTool.submitPower', 500]. */
function recorded<T extends object>(name: string, port: T, calls: unknown[][]): T {
  return new Proxy(port, {
    get(target, key) {
      const member: unknown = Reflect.get(target, key, target);
      if (typeof member !== 'function') return member;
      return (...values: unknown[]) => {
        calls.push([`${name}.${String(key)}`, ...values]);
        return member.apply(target, values);
      };
    },
  });
}

/** A player's game on a test platform, which a test may fill with a stored record before. */
export class RecordGame<P extends TestPlatform> {
  readonly platform: P;
  /** What was emitted, oldest first: ['onMsgRefreshItem', 5]. */
  readonly events: unknown[][] = [];
  /** What the ports were asked, oldest first. Assign to a port to answer: `ports.ServerTool.checkCheat = …`. */
  readonly calls: unknown[][] = [];
  /** Set by tests that write to a guarded field on purpose. */
  isTampering = false;

  constructor(platform: P) {
    this.platform = platform;
    vi.spyOn(console, 'log').mockImplementation(() => {});
    this.restart();
    onTestFinished(() => {
      checkMD5();
      if (!this.isTampering) expect(run.cheatFlag, 'A guarded field was written without changeGuarded').toBe(0);
    });
  }

  /** Starts the game anew with what the device has stored, and tells whether that could be loaded. */
  restart(): boolean {
    const { events } = startEngine(this.platform);
    const emit = events.emit.bind(events);
    events.emit = (name, ...values) => {
      this.events.push([name, ...values]);
      emit(name, ...values);
    };
    for (const [name, port] of Object.entries(silentPorts())) {
      Object.assign(ports, { [name]: recorded(name, port, this.calls) });
    }
    Object.assign(ports.ChannelConfig, { gameVer: GAME_VERSION });
    replace(run, newRun());
    replace(gameRecord, defaultGameRecord());
    replace(settingRecord, defaultSettingRecord());
    replace(localRecord, defaultLocalRecord());
    return loadLocalGameRecord();
  }

  /** Opens the game again so many days later, at the same time of day. */
  passDays(days = 1): void {
    const date = new Date(this.platform.time);
    this.platform.time = date.setDate(date.getDate() + days);
    refreshRecordDaily();
  }

  /** The events of a name and what they carried, since the last look. */
  take(name: string): unknown[][] {
    return takeFrom(this.events, name);
  }

  /** What a port was asked by a name such as "ServerTool.submitPower", since the last look. */
  asked(name: string): unknown[][] {
    return takeFrom(this.calls, name);
  }
}

function takeFrom(list: unknown[][], name: string): unknown[][] {
  const found = list.filter(([entry]) => entry === name);
  const rest = list.filter(([entry]) => entry !== name);
  list.splice(0, list.length, ...rest);
  return found.map(([, ...values]) => values);
}

/** Begins a game with these design tables; call it in each test or in `beforeEach`. */
export function startRecord<P extends TestPlatform>(platform: P, tables?: SmallTables): RecordGame<P> {
  setTables(tables);
  return new RecordGame(platform);
}
