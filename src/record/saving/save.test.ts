import { createDecipheriv } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { HttpTool } from '../../online/HttpTool.ts';
import type { UploadBody } from '../../online/server/protocol.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { vectorBytes, vectorNumber } from '../../online/server/signing.ts';
import { settings } from '../../online/settings.ts';
import { GRecord } from '../GRecord.ts';
import { MainHeroManager } from '../heroes/MainHeroManager.ts';
import { GAME_VERSION, startRecord } from '../testKit.ts';
import { deferringSaves, GAME_KEY, savingOnce } from './save.ts';

for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
beforeEach(() => vi.clearAllMocks());

const start = () => startRecord(createTestPlatform(), { CurrencyData: [{ id: 0 }, { id: 1 }] });

/** A server that answers only when it is told to. */
function connect() {
  const uploads: { body: UploadBody; answer: (accepted: boolean) => void; showErrors: boolean }[] = [];
  const checkCheat: typeof ServerTool.checkCheat = (body, done, showErrors = false) => {
    if (body) uploads.push({ body, answer: done ?? (() => {}), showErrors });
  };
  stub(ServerTool, { offline: false, uid: 77, checkCheat });
  return uploads;
}

/** What the server reads: it knows how the vector comes from the time. */
function decipher({ savedata, timestamp }: UploadBody) {
  const vector = vectorBytes(vectorNumber(timestamp));
  const cipher = createDecipheriv('aes-128-cbc', Buffer.from(settings.cipherKey), vector);
  return JSON.parse(cipher.update(savedata, 'hex', 'utf8') + cipher.final('utf8'));
}

test('saves without upload wait for the next with one', () => {
  const game = start();
  const uploads = connect();
  GRecord.addResItem(0, 5, { save: false });
  GRecord.saveGameRecord(false);
  GRecord.addResItem(0, 6, { save: false });
  GRecord.saveGameRecord(false);
  expect(uploads).toHaveLength(0);
  GRecord.saveGameRecord();
  expect(uploads.map(({ body }) => decipher(body).resItem)).toEqual([[11]]);
  const { body } = uploads[0];
  expect(body).toMatchObject({ timestamp: game.platform.time, ver: GAME_VERSION });
  expect([body.auth, body.key, body.savedata].join(' ')).toMatch(/^[\da-f]{32} [\da-f]{32} [\dA-F]+$/);
});

test('the times of uploads keep rising when the device clock is set back, or the server would drop them', () => {
  const game = start();
  const uploads = connect();
  GRecord.checkCheat(undefined, false, true);
  uploads[0].answer(true);
  game.platform.time -= 3_600_000;
  GRecord.checkCheat(undefined, false, true);
  expect(uploads[1].body.timestamp).toBeGreaterThan(uploads[0].body.timestamp);
});

test('uploads go one at a time, and the last one holds the latest state', () => {
  start();
  const uploads = connect();
  const [first, second, third] = [vi.fn(), vi.fn(), vi.fn()];
  GRecord.checkCheat(first, false, true);
  GRecord.addResItem(0, 1);
  GRecord.checkCheat(second, true, true);
  GRecord.addResItem(0, 1);
  GRecord.checkCheat(third, false, true);
  expect(uploads).toHaveLength(1);
  uploads[0].answer(true);
  expect([first, second, third].map((done) => done.mock.calls)).toEqual([[[true]], [], []]);
  expect(uploads.map(({ body, showErrors }) => [decipher(body).resItem, showErrors])).toEqual([
    [[], false],
    [[2], true],
  ]);
  uploads[1].answer(false);
  expect([second, third].map((done) => done.mock.calls)).toEqual([[[false]], [[false]]]);

  // What the server refused is still to be sent.
  GRecord.checkCheat(first);
  expect(uploads).toHaveLength(3);
  uploads[2].answer(true);
  GRecord.checkCheat(first);
  expect([uploads.length, first.mock.calls.length]).toEqual([3, 3]);
});

test('a check that queues behind a slow upload fails after 8 s of silence, and is answered only once', () => {
  const game = start();
  const uploads = connect();
  const done = vi.fn();
  GRecord.checkCheat(undefined, false, true);
  GRecord.checkCheat(done, true, true);
  game.platform.advance(7000);
  uploads[0].answer(true);
  expect(done).not.toHaveBeenCalled();
  game.platform.advance(1000);
  uploads[1].answer(true);
  expect(done.mock.calls).toEqual([[false]]);
});

test.each([
  ['a new player', 0, 6000, 8000],
  // His uploads fill a slow line, and the questions wait behind them.
  ['a late player', 4000, 13_000, 15_000],
])('%s waits longer for an upload once the line is known to be slow', (_, mails, delay, silence) => {
  const game = start();
  const uploads = connect();
  let isLineAlive = true;
  const answerLate = (ok?: ((body: unknown) => void) | null) => isLineAlive && ok?.(null);
  stub(HttpTool, { requestGet: (_path, _params, ok) => void game.platform.setTimer(() => answerLate(ok), delay) });
  GRecord.gameRecord.claimedMails = Array.from({ length: mails }, (_, id) => id);
  GRecord.saveGameRecord(false);
  const [first, slow, lost] = [vi.fn(), vi.fn(), vi.fn()];
  GRecord.checkCheat(first, true, true);
  game.platform.advance(12_000);
  expect(first.mock.calls).toEqual([[false]]);
  game.platform.advance(23_000);
  uploads[0].answer(true);

  // Now the line is known to be slow.
  GRecord.checkCheat(slow, true, true);
  game.platform.advance(60_000);
  expect(slow).not.toHaveBeenCalled();
  uploads[1].answer(true);
  expect(slow.mock.calls).toEqual([[true]]);

  isLineAlive = false;
  GRecord.checkCheat(lost, true, true);
  game.platform.advance(silence - 1);
  expect(lost).not.toHaveBeenCalled();
  game.platform.advance(1);
  expect(lost.mock.calls).toEqual([[false]]);
  game.platform.advance(60_000);
  expect(game.platform.timers.size).toBe(0);
});

test('what no player waits for is answered by its upload alone, however long that takes', () => {
  const game = start();
  const uploads = connect();
  const finishOrder = vi.fn();
  GRecord.saveGameRecord();
  GRecord.checkCheat(finishOrder, false, true);
  game.platform.advance(20_000);
  uploads[0].answer(true);
  game.platform.advance(20_000);
  expect(finishOrder).not.toHaveBeenCalled();
  uploads[1].answer(true);
  expect(finishOrder.mock.calls).toEqual([[true]]);
});

test.each([true, false])(
  'without news, a check that is not forced gets the answer of the upload on its way: %s',
  (accepted) => {
    start();
    const uploads = connect();
    const [same, newer] = [vi.fn(), vi.fn()];
    GRecord.addResItem(0, 1);
    GRecord.checkCheat(same, true);
    GRecord.addResItem(0, 1);
    GRecord.checkCheat(newer, true);
    expect([uploads.length, same.mock.calls]).toEqual([1, []]);
    uploads[0].answer(accepted);
    expect([uploads.length, same.mock.calls, newer.mock.calls]).toEqual([2, [[accepted]], []]);
  },
);

test('after tampering, a check waits for an upload of its own, because nothing is saved any more', () => {
  const game = start();
  game.isTampering = true;
  const uploads = connect();
  const done = vi.fn();
  GRecord.addResItem(0, 1);
  GRecord.gameRecord.resItem[1] = 999_999;
  GRecord.addResItem(0, 1);
  GRecord.checkCheat(done, true);
  uploads[0].answer(true);
  expect(done).not.toHaveBeenCalled();
  uploads[1].answer(true);
  expect([decipher(uploads[1].body).resItem[0], done.mock.calls]).toEqual([2, [[true]]]);
});

test('a forced check passes without a server after 300 ms, and where records stay on the device after a save', () => {
  const game = start();
  const [done, late] = [vi.fn(), vi.fn()];
  GRecord.saveGameRecord();
  GRecord.checkCheat(done, true, true);
  game.platform.advance(299);
  expect(done).not.toHaveBeenCalled();
  game.platform.advance(1);
  expect(done.mock.calls).toEqual([[true]]);

  const uploads = connect();
  stub(ChannelConfig, { platform: CD.PlatformType.Oppo });
  GRecord.addResItem(0, 3, { save: false });
  GRecord.checkCheat(late, true, true);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').resItem).toEqual([3]);
  game.platform.storage.set = () => {
    throw new Error('Full');
  };
  GRecord.checkCheat(late, true, true);
  expect([late.mock.calls, uploads]).toEqual([[[true], [false]], []]);
});

test('steps that belong together are stored together', () => {
  const game = start();
  const set = vi.spyOn(game.platform.storage, 'set');
  const gains = savingOnce(() => {
    GRecord.addResItem(0, 5);
    savingOnce(() => GRecord.reduceResItem(0, 2));
    expect(set).not.toHaveBeenCalled();
    return GRecord.addResItem(1, 1);
  });
  expect(gains).toHaveLength(1);
  expect(set.mock.calls.map(([, text]) => JSON.parse(text).resItem)).toEqual([[3, 1]]);
});

test.each([
  ['throw', (steps: () => void) => expect(() => savingOnce(steps)).toThrow()],
  [
    'throw within others that go on',
    (steps: () => void) => savingOnce(() => expect(() => savingOnce(steps)).toThrow()),
  ],
])('steps that %s are rolled back, and no later save stores half of them', (_, attempt) => {
  const game = start();
  GRecord.addResItem(0, 5, { save: false });
  attempt(() => {
    GRecord.reduceResItem(0, 2);
    throw new Error('The goods are missing');
  });
  GRecord.addResItem(1, 1);
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').resItem).toEqual([5, 1]);
});

test.each([
  ['a claim', (steps: () => void) => savingOnce(steps)],
  ['a gain of a fight', (steps: () => void) => deferringSaves(steps)],
])('a subscriber that fails is rolled back alone, not with %s that it is told of', (_, run) => {
  const game = start();
  GRecord.addResItem(0, 1000, { save: false });
  GConfig.onOnceEvent(GD.OnMessage.RefreshItem, () => {
    savingOnce(() => {
      GRecord.reduceResItem(1, 1);
      GRecord.addResItem(0, 1);
      throw new Error('A screen fails');
    });
  });
  run(() => GRecord.addResItem(1, 7));
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').resItem).toEqual([1000, 7]);
});

test('a rollback in the middle of a run keeps its team, buffs and abilities', () => {
  start();
  const { Dodge } = GD.Prop;
  MainHeroManager.curTeam = GD.TeamId.Two;
  MainHeroManager.changeTempAllProp(Dodge, 5);
  MainHeroManager.changeHeroTempPropById(10, Dodge, 7, false);
  const failingStep = () => {
    throw new Error('The step fails');
  };
  expect(() => savingOnce(failingStep)).toThrow();
  expect(MainHeroManager.curTeam).toBe(GD.TeamId.Two);
  expect([MainHeroManager.getTempAllProp(Dodge), MainHeroManager.getHeroTempPropById(10, Dodge)]).toEqual([5, 7]);
});

test('offline, a forced check passes only once the record is stored', () => {
  const game = start();
  const answers: boolean[] = [];
  const check = () => {
    GRecord.checkCheat((accepted) => answers.push(accepted), false, true);
    game.platform.advance(1000);
  };
  GRecord.addResItem(0, 5, { save: false });
  check();
  expect(JSON.parse(game.platform.stored.get(GAME_KEY) ?? '').resItem).toEqual([5]);
  game.platform.storage.set = () => {
    throw new Error('Full');
  };
  check();
  expect(answers).toEqual([true, false]);
});

test('a storage that is full or forbidden costs nothing but the save', () => {
  const game = start();
  const { set } = game.platform.storage;
  game.platform.storage.set = () => {
    throw new Error('Full');
  };
  GRecord.addResItem(0, 3);
  game.platform.storage.set = set;
  GRecord.addResItem(0, 4);
  game.restart();
  expect(GRecord.getResItemCount(0)).toBe(7);
});

test.each([
  ['ten minutes', 600_000, 1],
  ['less', 599_999, 0],
  ['a year back', -31_536_000_000, 1],
])('after %s without a save the game saves by itself', (_, passed, saves) => {
  const game = start();
  GRecord.checkAutoSave();
  GRecord.saveGameRecord();
  GRecord.saveGameRecord(false);
  game.platform.stored.clear();
  game.platform.time += passed;
  GRecord.checkAutoSave();
  GRecord.checkAutoSave();
  expect(game.platform.stored.size).toBe(saves);
});

test.each([
  [119_999, 0],
  [120_000, 1],
  [-31_536_000_000, 1],
])('%i ms after a start, fights are saved %i times', (passed, saves) => {
  const game = start();
  game.restart();
  game.platform.stored.clear();
  GRecord.checkLocalSave();
  game.platform.time += passed;
  GRecord.checkLocalSave();
  GRecord.checkLocalSave();
  expect(game.platform.stored.size).toBe(saves);
});

test('fights count by their time, and only once when an upload comes between two saves', () => {
  const game = start();
  connect();
  GRecord.gameRecord.lineage = [[1, 0]];
  for (const count of [() => GRecord.checkCheat(undefined, false, true), GRecord.checkLocalSave]) {
    game.platform.time += 60_000;
    GRecord.addResItem(0, 1, { save: false });
    count();
  }
  expect(GRecord.gameRecord.lineage[0][1]).toBeCloseTo(0.2);
});

test('a change behind the back of the record ends all saving, but no operation and no upload', () => {
  const game = start();
  game.isTampering = true;
  GRecord.addResItem(0, 5);
  const stored = new Map(game.platform.stored);
  const uploads = connect();
  GRecord.gameRecord.resItem[1] = 999_999;
  expect(GRecord.cheatFlag).toBe(0);
  GRecord.addResItem(0, 5);
  GRecord.addResItem(0, 5);
  expect([GRecord.getResItemCount(0), new Map(game.platform.stored)]).toEqual([15, stored]);
  expect(game.asked('ServerTool.cheatLog')).toEqual([[GD.CheatType.DataCheat, 'resItem']]);
  expect(game.asked('TDUtils.cheatCheck')).toEqual([[GD.CheatType.DataCheat]]);
  expect(vi.mocked(console.warn)).toHaveBeenCalledTimes(1);
  GRecord.checkCheat(undefined, false, true);
  expect(uploads).toHaveLength(1);
});

test.each([
  ['a count', () => GRecord.gameRecord.heroLv.push(1)],
  ['a count within an entry', () => Object.assign(GRecord.gameRecord.resEqp[0], { 1: 7 })],
  ['the order of entries', () => GRecord.gameRecord.resTreeEqp.reverse()],
  ['a time', () => Object.assign(GRecord.gameRecord.resTime, { 0: 1_800_000_000_001 })],
])('an upload notices a change of %s', (_, tamper) => {
  const game = start();
  game.isTampering = true;
  GRecord.loadRecordData({
    resEqp: [[0, 5]],
    resTreeEqp: [
      [0, 5],
      [1, 5],
    ],
    resTime: [1_800_000_000_000],
  });
  GRecord.checkCheat(undefined, false, true);
  expect(GRecord.cheatFlag).toBe(0);
  tamper();
  GRecord.checkCheat(undefined, false, true);
  expect(GRecord.cheatFlag).toBe(1);
});

test.each([
  [[], 3, -1, true, [-1, -1, -1, 7]],
  [[1, 2, 3], 1, 0, true, [1, 7, 3]],
  [[1], 1, 0, true, [1, 7]],
  [[1], -1, 0, false, [1]],
  [[1], 1.5, 0, false, [1]],
  [[1], '3' as unknown as number, 0, false, [1]],
  [[1], 65_536, 0, false, [1]],
])('_setArray writes 7 into %j at %s', (list, index, fill, written, expected) => {
  const target: number[] = [...list];
  expect([GRecord._setArray(target, index, 7, fill), target]).toEqual([written, expected]);
});

test('a change mark changes with its fields only', () => {
  start();
  const mark = () => [GRecord.calcRecordMD5('resItem'), GRecord.calcRecordMD5Array('remainsEqp', 'remainsLv')];
  const before = mark();
  expect(before[0]).toMatch(/^[\da-f]{32}$/);
  GRecord.addResItem(0, 1);
  expect([mark()[0] === before[0], mark()[1] === before[1]]).toEqual([false, true]);
});
