import { beforeEach, expect, test, vi } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { JSTools } from '../../base/utils/JSTools.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { LOCAL_KEY } from '../device/localRecord.ts';
import { GRecord } from '../GRecord.ts';
import { lateGameRecord } from '../lateGameRecord.ts';
import { newRun, run } from '../live.ts';
import { ports } from '../ports.ts';
import { isOpenHero, isOpenWeapon } from '../pub/pools.ts';
import { rowsOf } from '../rowsOf.ts';
import { GAME_VERSION, setRealTables, startRecord } from '../testKit.ts';
import { migrations } from './migrate.ts';
import { GAME_KEY } from './save.ts';

for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
beforeEach(() => vi.clearAllMocks());

const start = (tables = {}) => startRecord(createTestPlatform(), { LevelData: [{ id: 1, exp: 100 }], ...tables });

/** A player who has already been here today, so that a load changes nothing by itself. */
const today = () => ({
  ...{ firstLogin: 20250101, dateTag: JSTools.getTimeDateIntTag(), version: GAME_VERSION },
  heroActEx: [[[10], [], [], []]],
});

/** What is stored after the game has started with this text and saved. */
function storedAfter(game: ReturnType<typeof start>, text: string) {
  game.platform.stored.set(GAME_KEY, text);
  const isLoaded = game.restart();
  GRecord.saveGameRecord();
  return { isLoaded, stored: game.platform.stored.get(GAME_KEY) };
}

test('a record comes back as it was saved, unknown fields and all', () => {
  const game = start();
  const saved = { ...lateGameRecord(), ...today(), later: [1, { two: 2 }] };
  const { isLoaded, stored } = storedAfter(game, JSON.stringify(saved));
  expect(isLoaded).toBe(true);
  expect(JSON.parse(stored ?? '')).toEqual(saved);
  expect(Object.keys(JSON.parse(stored ?? ''))).toEqual([...Object.keys(GRecord.defaultGameRecord), 'later']);
});

test('entries of a wrong type and bags out of order are repaired', () => {
  const game = start({ CurrencyData: [{ id: 0 }], EquipData: [{ id: 7 }] });
  const resEqp = [
    [2, 7],
    ['0', 7],
    [2, 7],
    [1, 7],
  ];
  storedAfter(game, JSON.stringify({ ...today(), resItem: ['100', {}, 'x'], resEqp, heroEqp0: [2] }));
  GRecord.addResItem(0, 5);
  GRecord.addResEqp(7);
  const { resItem, heroEqp0 } = GRecord.gameRecord;
  expect([resItem, heroEqp0]).toEqual([[105, null, null], [2]]);
  expect(GRecord.getResEqp().map(([uuid]) => uuid)).toEqual([0, 1, 2, 3, 4]);
});

test('a damaged offer of the pub is closed, and the others stay open', () => {
  const game = start();
  const damaged = { pubHero: [[10, 5, 1], null, 'x'], pubUpHero: [null], pubWeapon: [null, [0, 1, 2, 3], {}] };
  storedAfter(game, JSON.stringify({ ...today(), ...damaged }));
  const openOffers = [GRecord.getPubHeroes(false), GRecord.getPubHeroes(true)].map(
    (offers) => offers.filter(isOpenHero).length,
  );
  expect([...openOffers, GRecord.getPubWeapons().filter(isOpenWeapon).length]).toEqual([1, 0, 1]);
});

test('what an older record lacks gets its default', () => {
  const game = start({ MainTaskData: [{ id: 5, world: 1 }] });
  const { dateTag, firstLogin, version } = today();
  const old = { dateTag, firstLogin, version, world: 1, mainTaskArr: [[[3, 1]], null] };
  storedAfter(game, JSON.stringify({ ...old, resItem: [5, null, 7], resEqp: [null, [3, 1], [1e9, 1]] }));
  expect(GRecord.gameRecord).toMatchObject({
    ...{ exploredReward: [], heroActEx: [[[], [], [], []]], iLv: 1, resEqp: [[3, 1]] },
    mainTaskArr: [[[3, 1]], [[5, 0]]],
  });
  expect([0, 1, 2, 3].map(GRecord.getResItemCount)).toEqual([5, 0, 7, 0]);
  expect(GRecord.gameRecord.chestSeed).not.toEqual([0, 0]);
});

test.each([
  ['cut off', '{"iLv":40,"resItem":[9'],
  ['no record', '[1,2,3]'],
])('a text that is %s is kept beside the new game', (_, text) => {
  const game = start();
  const { stored } = storedAfter(game, text);
  expect(JSON.parse(stored ?? '').iLv).toBe(1);
  expect([...game.platform.stored.values()]).toContain(text);
});

test('a field that cannot be played with gets its default and is kept beside it', () => {
  const game = start();
  const broken = { ...today(), iLv: null, resItem: 'many', heroLv: { 10: 5 }, signInMon: [1], resMap: [4] };
  const { isLoaded, stored } = storedAfter(game, JSON.stringify(broken));
  expect(isLoaded).toBe(true);
  expect(JSON.parse(stored ?? '')).toMatchObject({
    ...{ iLv: 1, resItem: [], heroLv: [], signInMon: {}, resMap: [4] },
    ...{ resItem_unreadable: 'many', heroLv_unreadable: { 10: 5 }, signInMon_unreadable: [1] },
  });
  GRecord.addResByParam(GD.ResType.Map, 0, 1);
  expect(GRecord.getResMapCount(0)).toBe(5);
});

test('whatever stands in a field, the rest of the record is played with', () => {
  const game = start();
  const whole: Record<string, unknown> = { ...lateGameRecord(), ...today() };
  const { iLv, resItem, heroLv, exWeapon, funds } = whole;
  for (const [field, value] of Object.entries(whole)) {
    const wrong = typeof value === 'string' ? 7 : 'x';
    const { isLoaded, stored } = storedAfter(game, JSON.stringify({ ...whole, [field]: wrong }));
    const { [field]: _, ...rest } = { iLv, resItem, heroLv, exWeapon, funds } as typeof whole;
    expect([field, isLoaded, JSON.parse(stored ?? '')]).toEqual([
      ...[field, true, expect.objectContaining({ [`${field}_unreadable`]: wrong, ...rest })],
    ]);
  }
});

test('whatever stands in a list, the record is played with', () => {
  const game = start();
  const whole: Record<string, unknown> = { ...lateGameRecord(), ...today() };
  const spoilt = (value: unknown): unknown[] =>
    Array.isArray(value) ? ['x', ...spoilt(value[0]).map((first) => [first, ...value.slice(1)])] : [];
  for (const [field, value] of Object.entries(whole)) {
    for (const list of spoilt(value).slice(1)) {
      const { isLoaded } = storedAfter(game, JSON.stringify({ ...whole, [field]: list }));
      expect([field, list, isLoaded]).toEqual([field, list, true]);
    }
  }
});

test('a record cannot reach into the objects of the game', () => {
  const game = start();
  storedAfter(game, '{"__proto__":{"iLv":99},"toString":3,"later":1}');
  expect(Object.getPrototypeOf(GRecord.gameRecord)).toBe(Object.prototype);
  expect(GRecord.gameRecord).toMatchObject({ later: 1, toString: 3 });
});

test('the record of a newer game is played with but never written', () => {
  const game = start();
  const text = JSON.stringify({ ...today(), version: GAME_VERSION + 1, iLv: 60 });
  const accepted = vi.fn();
  expect(storedAfter(game, text)).toEqual({ isLoaded: true, stored: text });
  GRecord.checkCheat(accepted, false, true);
  expect([GRecord.getGameVersion(), GRecord.getUserLv(), accepted.mock.calls]).toEqual([2201, 60, [[false]]]);
});

test.each([
  [100, true, { tagBpr: true, heroActEx: [[[10, 11], [], [], []]], exp: 0, scores: 1 }],
  [121, true, { tagBpr: false, heroActEx: [[[10, 11], [], [], []]], exp: 0, scores: 1 }],
  [2105, true, { tagBpr: false, heroActEx: [[[10, 11], [12], [], []]], exp: 30, scores: 1 }],
  [2199, true, { tagBpr: false, heroActEx: [[[10, 11], [12], [], []]], exp: 30, scores: 0 }],
  [2200, false, { tagBpr: false, heroActEx: [[[10, 11], [12], [], []]], exp: 30, scores: 0 }],
])('a record of version %i is brought up to date', (version, changes, expected) => {
  const game = start({ LevelData: [{ id: 7, exp: 0 }], CurrencyData: [{ id: GD.ItemId.Exp }] });
  const resItem = Array(64).fill(0);
  resItem[GD.ItemId.Exp] = 30;
  resItem[GD.ItemId.VipBattlePass] = 1;
  const old = { ...today(), version, resItem, iLv: 7, powerMax: 500, diffMax: 2, diffMaxs: [1, 3] };
  storedAfter(game, JSON.stringify({ ...old, heroActEx: null, heroAct: [[10, 11], [12], [], []] }));
  const { tagBpr, heroActEx } = GRecord.gameRecord;
  const [power, level] = [game.asked('ServerTool.submitPower'), game.asked('ServerTool.submitLevel')];
  // The games before, without a record, sent a score of 0.
  expect(power.filter(([score]) => score === 500)).toHaveLength(expected.scores);
  expect(level).toEqual(Array(expected.scores).fill([5]));
  expect({ tagBpr, heroActEx, exp: GRecord.getResItemCount(GD.ItemId.Exp), scores: expected.scores }).toEqual(expected);
  expect([GRecord.getGameVersion(), GRecord.verIsUpdate]).toEqual([changes ? GAME_VERSION : version, changes]);
});

test('every migration is for records older than this game, or it would also run for those it has saved itself', async () => {
  start();
  await setRealTables();
  const gameVersion = Math.min(...rowsOf('DbChannel').map(({ gameVer }) => gameVer));
  expect(migrations.filter(({ upTo }) => upTo >= gameVersion)).toEqual([]);
});

test('a load saves once, at its end', () => {
  const game = start();
  // Learning the first node of the tree unlocks the expedition, which saves.
  const record = { ...today(), talAdv: '8', resTime: [game.platform.time + 1000] };
  game.platform.stored.set(GAME_KEY, JSON.stringify(record));
  const set = vi.spyOn(game.platform.storage, 'set');
  game.restart();
  expect(set).toHaveBeenCalledTimes(1);
  expect(JSON.parse(set.mock.calls[0][1]).unlockFunc).toEqual([GD.FuncId.Expedite]);
  expect(ChannelConfig.skipAd).toBe(true);
  expect(ports.VeskScript.s_arrEventsTag).toBe(GRecord.gameRecord.events);
});

test('before a record has loaded nothing is saved', () => {
  const game = start();
  const stored = new Map(game.platform.stored);
  Object.assign(run, newRun());
  GRecord.setUserLv(9);
  game.platform.time += 86_400_000;
  GRecord.refreshRecordDaily();
  expect(new Map(game.platform.stored)).toEqual(stored);
});

test('after a load that failed nothing is saved until one succeeds', () => {
  const game = start();
  const text = JSON.stringify({ ...today(), version: 100, iLv: 30, talAdv: '8' });
  game.platform.stored.set(GAME_KEY, text);
  ServerTool.submitPower = () => {
    throw new Error('This step fails');
  };
  expect(GRecord.loadLocalGameRecord()).toBe(false);
  GRecord.saveGameRecord();
  expect(game.platform.stored.get(GAME_KEY)).toBe(text);

  ServerTool.submitPower = () => {};
  expect(GRecord.loadLocalGameRecord()).toBe(true);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '')).toMatchObject({ iLv: 30, version: GAME_VERSION });
});

/** Lets the server answer a download with this. */
function serverHolds(savedata: string | null | undefined, failed = false): void {
  const answer: typeof ServerTool.downloadData = (done) => done?.(savedata, failed);
  stub(ServerTool, { offline: false, downloadData: answer });
  ServerTool.downloadOtherData = (_uid, done) => answer(done);
}

test.each([
  ['a record', JSON.stringify({ iLv: 12 }), false, 0, 12],
  ['none yet', '', false, 0, 1],
  ['none, in words', 'NULL', false, 0, 1],
  ['half a record', '{"iLv":1', false, -2, 5],
  ['no answer', undefined, true, -1, 5],
])('a download that finds %s', (_, savedata, failed, result, level) => {
  start();
  GRecord.setUserLv(5, false);
  serverHolds(savedata, failed);
  const done = vi.fn();
  GRecord.downloadSavedata(done);
  expect([done.mock.calls, GRecord.getUserLv()]).toEqual([[[result]], level]);
});

test('the own record is touched only once the other one was read', () => {
  const game = start();
  GRecord.setUserLv(5);
  GRecord.saveLocalRecord();
  const own = new Map(game.platform.stored);
  const done = vi.fn();
  serverHolds('{"iLv":');
  GRecord.loadOtherRecord(7, done);
  expect(new Map(game.platform.stored)).toEqual(own);
  GRecord.setUserLv(6);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').iLv).toBe(6);
  serverHolds('{"iLv":44}');
  GRecord.loadOtherRecord(7, done);
  expect(done.mock.calls).toEqual([[false], [true]]);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').iLv).toBe(44);
  expect(game.platform.stored.has(LOCAL_KEY)).toBe(false);
});
