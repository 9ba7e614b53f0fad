import { expect, onTestFinished, vi } from 'vitest';
import { readDesign } from '../../tools/build/tables/design.ts';
import { type AnyRow, columnsOf, tableAsset } from '../../tools/build/tables/tableAsset.ts';
import { DBManager } from '../base/data/DBManager.ts';
import { DbHelper } from '../base/data/DbHelper.ts';
import { CCD } from '../base/define/CCD.ts';
import type { WrittenRow } from '../base/tables/columns.ts';
import type { forms } from '../base/tables/forms.ts';
import { type TableName, tableNames } from '../base/tables/names.ts';
import { stub } from '../base/testStubs.ts';
import { type Platform, startEngine } from '../engine/index.ts';
import { TDUtils } from '../online/analytics/TDUtils.ts';
import { ChannelConfig } from '../online/channel/ChannelConfig.ts';
import { ServerTool } from '../online/server/ServerTool.ts';
import { refreshRecordDaily } from './calendar/daily.ts';
import { MainHeroManager } from './heroes/MainHeroManager.ts';
import { run } from './live.ts';
import { type Ports, ports } from './ports.ts';
import { checkMD5 } from './saving/guard.ts';
import { loadLocalGameRecord } from './saving/load.ts';

/** Rows as authors write them; a test names only the columns it needs. */
export type SmallTables = {
  readonly [Name in keyof typeof forms]?: readonly Partial<WrittenRow<(typeof forms)[Name]>>[];
};

/** The test platform, whose clock is stepped by hand. */
interface TestPlatform extends Platform {
  time: number;
  stored: Map<string, string>;
}

/** The version of the game in tests. */
export const GAME_VERSION = 2200;

/** Fills the required columns that a test leaves out with 0 or an empty list. */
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

/** Wraps a service's methods so that each call is recorded: ['ServerTool.submitPower', 500]. */
function recording<T extends object>(name: string, service: T, calls: unknown[][]): Partial<T> {
  const methods = Object.entries(Object.getOwnPropertyDescriptors(service)).flatMap(([key, { value }]) => {
    if (typeof value !== 'function') return [];
    const recorded = (...values: unknown[]) => {
      calls.push([`${name}.${key}`, ...values]);
      return value.apply(service, values);
    };
    return [[key, recorded]];
  });
  return Object.fromEntries(methods);
}

const nothing = (): void => {};

/** Ports for a record without screens, scripts and battle. */
const quietPorts = (): Ports => ({
  GViewTop: {
    loadView: nothing,
    showToast: nothing,
    showDictToast: nothing,
    itemNotEnough: nothing,
    heroPartNotEnough: nothing,
    showRewardAd: nothing,
    removeGameUI: nothing,
    instance: null,
  },
  HeroManager: { heroMgr: null },
  EffectManager: { effSwitch: true },
  HitNumManager: { hitNumSwitch: true },
  GameMap: { CHEST_REFRESH_CD: 300 },
  VeskScript: { s_arrEventsTag: [] },
});

/** A player's game on a test platform, which a test may fill with a stored record before. */
export class RecordGame<P extends TestPlatform> {
  readonly platform: P;
  /** What was emitted, oldest first: ['onMsgRefreshItem', 5]. */
  readonly events: unknown[][] = [];
  /** What the ports were asked, oldest first. Assign to a port to answer: `ServerTool.checkCheat = …`. */
  readonly calls: unknown[][] = [];
  /** Set by tests that write to a guarded field on purpose. */
  isTampering = false;

  constructor(platform: P) {
    this.platform = platform;
    vi.spyOn(console, 'log').mockImplementation(() => {});
    stub(ServerTool, recording('ServerTool', ServerTool, this.calls));
    stub(TDUtils, recording('TDUtils', TDUtils, this.calls));
    stub(ChannelConfig, { channel: CCD.ChannelId.Null, gameVer: GAME_VERSION });
    this.restart();
    onTestFinished(() => {
      checkMD5();
      if (!this.isTampering) expect(run.cheatFlag, 'A guarded field was written without changeGuarded').toBe(0);
    });
  }

  /** Restarts the game from the device's storage, and returns whether the record loaded. */
  restart(): boolean {
    this.restartEngine();
    return loadLocalGameRecord();
  }

  /** Restarts the game and loads no record. */
  restartEngine(): void {
    const { events } = startEngine(this.platform);
    const emit = events.emit.bind(events);
    events.emit = (name, ...values) => {
      this.events.push([name, ...values]);
      emit(name, ...values);
    };
    Object.assign(ports, quietPorts());
    Object.assign(ports.GViewTop, recording('GViewTop', ports.GViewTop, this.calls));
    MainHeroManager.initHeroProp();
  }

  /** Opens the game again so many days later, at the same time of day. */
  passDays(days = 1): void {
    const date = new Date(this.platform.time);
    this.platform.time = date.setDate(date.getDate() + days);
    refreshRecordDaily();
  }

  /** Returns and removes the recorded values of the events of this name. */
  take(name: string): unknown[][] {
    return takeFrom(this.events, name);
  }

  /** Returns and removes the recorded arguments of the calls of a name such as "ServerTool.submitPower". */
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
