import { beforeEach, describe, expect, test, vi } from 'vitest';
import { startTestServer, type TestServer } from '../../../server/testServer.ts';
import { createTestPlatform, seeded, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { LoginRecordKey } from '../../online/server/loginRecord.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { playerMark, recordDigest, uploadKey } from '../../online/server/signing.ts';
import { changeDay } from '../calendar/daily.ts';
import { GRecord } from '../GRecord.ts';
import { type RecordGame, startRecord } from '../testKit.ts';
import { DownloadResult } from './load.ts';
import { GAME_KEY } from './save.ts';

const UPLOAD = 'savedata/check_cheat';
const DOWNLOAD = 'savedata/download';
const DAY = 86_400_000;

let server: TestServer;
let game: RecordGame<TestPlatform>;
let stored: Map<string, string>;

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  server = await startTestServer();
  game = startRecord(createTestPlatform({ fetch: server.fetch }), { CurrencyData: [{ id: 0 }] });
  ({ stored } = game.platform);
  stored.clear();
});

const coins = () => GRecord.getResItemCount(0);

/** Starts the game online, and returns the player's coins, or what else the download answered. */
async function start({ account = 'ann', slot = 1 } = {}): Promise<number | string> {
  stored.set(LoginRecordKey.Test, JSON.stringify({ token: account }));
  game.restartEngine();
  ServerTool.init(server.address);
  Object.assign(ServerTool, { offline: false, saveId: slot });
  await new Promise((resolve) => ServerTool.login(resolve));
  const result = await new Promise<DownloadResult>(GRecord.downloadSavedata);
  await server.idle();
  return result === DownloadResult.Loaded ? coins() : result === DownloadResult.Failed ? 'failed' : 'unreadable';
}

/** Earns coins in so many saves. */
async function earn(count: number, saves = 1): Promise<void> {
  for (let save = 0; save < saves; save++) {
    GRecord.addResItem(0, count / saves);
    await server.idle();
  }
}

/** Leaves the game open past midnight, when a festival begins, looks at the dispatched heroes, and hides the game. */
async function look(): Promise<void> {
  server.time += DAY;
  await new Promise(ServerTool.syncTime);
  GRecord.addOnlineSec();
  changeDay();
  GRecord.resetActivity(GRecord.getActId() + 1);
  GRecord.checkOfflineAfk();
  GRecord.saveGameRecord();
  await server.idle();
}

/** Goes on with another device, or with the one that this function has returned before. */
function changeDevice(device: ReadonlyMap<string, string> = new Map()): ReadonlyMap<string, string> {
  const left = new Map(stored);
  stored.clear();
  for (const [key, text] of device) stored.set(key, text);
  return left;
}

function startElsewhere(device?: ReadonlyMap<string, string>): Promise<number | string> {
  changeDevice(device);
  return start();
}

const backUp = () =>
  server.db.all<{ uid: number; record: string }>('SELECT uid, CAST(record AS TEXT) AS record FROM saves');
async function restore(backup: Awaited<ReturnType<typeof backUp>>): Promise<void> {
  for (const save of backup) await server.db.change('UPDATE saves SET record = :record WHERE uid = :uid', { ...save });
}

async function emptyServer(): Promise<void> {
  for (const table of ['accounts', 'players', 'saves']) await server.db.change(`DELETE FROM ${table}`, {});
}

describe("the device's record is played on", () => {
  test('after a lost reply and any number of failed uploads', async () => {
    await start();
    await earn(5);
    server.fail(UPLOAD, 'lostReply', 1);
    await earn(5);
    server.fail(UPLOAD, 'down');
    await earn(60, 60);
    expect(await start()).toBe(70);
    server.recover();
    expect([await start(), await startElsewhere()]).toEqual([70, 70]);
  });

  test('by a server that was restored from an older backup, and by one that has lost everything', async () => {
    await start();
    await earn(5);
    const backup = await backUp();
    await start();
    await earn(70);
    await restore(backup);
    expect(await start()).toBe(75);

    await emptyServer();
    await start({ account: 'bob' }); // who gets Ann's former id
    expect([await start(), await startElsewhere()]).toEqual([75, 75]);
  });

  test('after other accounts and the other save slot have been played in between', async () => {
    await start();
    server.fail(UPLOAD, 'down');
    await earn(7);
    server.recover();
    for (const account of ['bob', 'cat', 'dan', 'eve', 'fay', 'gus']) {
      expect(await start({ account })).toBe(0);
      await earn(1);
    }
    expect(await start({ slot: 2 })).toBe(0);
    expect(await start()).toBe(7);
  });

  test('after it was tampered with in memory, although the server has that state', async () => {
    await start();
    await earn(7);
    game.isTampering = true;
    GRecord.gameRecord.resItem[0] = 9999;
    GRecord.checkCheat(undefined, false, true);
    await server.idle();
    expect([JSON.parse((await backUp())[0].record).resItem, await start()]).toEqual([[9999], 7]);
  });

  test.each([
    ['no text', { savedata: null }],
    ['an empty text', { savedata: '' }],
    ['an empty record', { savedata: '{}' }],
    ['an empty object', {}],
    ['an empty list', []],
  ])('when the server answers with %s', async (_, data) => {
    await start();
    await earn(7);
    server.fail(DOWNLOAD, { code: 200, data, timestamp: server.time }, 1);
    expect(await start()).toBe(7);
    expect(await startElsewhere()).toBe(7);
  });
});

test.each([
  ['stays when another one was only opened, however often', false, 75],
  ['gives way to what has been played on another one', true, 6],
])('what a device has played without a connection %s', async (_, isPlayed, expected) => {
  await start();
  await earn(5);
  const open = async () => {
    expect(await start()).toBe(5);
    await look();
  };
  let phone = changeDevice();
  await open();
  const tablet = changeDevice(phone);
  expect(await start()).toBe(5);
  server.fail(UPLOAD, 'down');
  await earn(70);
  server.recover();
  phone = changeDevice(tablet);
  await open();
  await open();
  if (isPlayed) await earn(1);
  expect(await startElsewhere(phone)).toBe(expected);
  expect(await startElsewhere(tablet)).toBe(expected);
});

test('what is played after a failed step that had sent the record stays, too', async () => {
  await start();
  await earn(5);
  const failingStep = () => {
    GRecord.addResItem(0, 1);
    GRecord.checkCheat(undefined, false, true);
    throw new Error('The step fails');
  };
  expect(() => GRecord.savingOnce(failingStep)).toThrow();
  await server.idle();
  server.fail(UPLOAD, 'down');
  await earn(70);
  server.recover();
  const phone = changeDevice();
  await start();
  await look();
  expect(await startElsewhere(phone)).toBe(75);
});

test('older versions, which skip all but pairs of numbers, still find each entry of a lineage', async () => {
  await start();
  await earn(5);
  await startElsewhere();
  await look();
  await earn(1);
  const [{ record }] = await backUp();
  const pair = [expect.any(Number), expect.any(Number)];
  expect(JSON.parse(record).lineage).toEqual([pair, pair]);
});

describe("the server's record is played on", () => {
  beforeEach(async () => {
    await start();
    await earn(5);
    server.fail(UPLOAD, 'down');
    await earn(70);
    server.recover();
  });

  test('when another device has played it since', async () => {
    const first = changeDevice();
    expect(await start()).toBe(5);
    await earn(1);
    const second = changeDevice(first);
    expect(await start()).toBe(6);
    server.fail(UPLOAD, 'down');
    await earn(1);
    server.recover();
    expect([await start(), await startElsewhere(second)]).toEqual([7, 7]);
  });

  test("when the device's was edited", async () => {
    for (const [key, text] of stored) stored.set(key, text.replace('"resItem":[75', '"resItem":[99'));
    expect(await start()).toBe(5);
  });

  test('with what an upload held that the device had not saved', async () => {
    await start();
    GRecord.addResItem(0, 3, { save: false });
    GRecord.checkCheat(undefined, false, true);
    await server.idle();
    expect(await start()).toBe(78);
  });

  test('when the device took no more texts', async () => {
    await start();
    game.platform.storage.set = () => {
      throw new Error('Full');
    };
    await earn(1);
    changeDevice(new Map(stored));
    expect(await start()).toBe(76);
  });
});

test('whatever fails, a device goes on from its own copy exactly if that holds all that the server got', async () => {
  const random = seeded(5);
  const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];
  const devices = [changeDevice(), changeDevice(), changeDevice()];
  const accounts = new Map<string, number>();
  // Each state of play has a number of coins of its own.
  const before = new Map<number, number>();
  const earnSome = (options?: { save: boolean }) => {
    const last = coins();
    GRecord.addResItem(0, 1 + Math.floor(random() * 1e6), options);
    before.set(coins(), last);
  };
  const holds = (state: number, other: number): boolean => {
    const last = before.get(state);
    return state === other || (last !== undefined && holds(last, other));
  };
  const coinsIn = ({ resItem }: { resItem: number[] }) => resItem[0] ?? 0;
  const expected = async (account: string) => {
    const saved = (await backUp()).find(({ uid }) => uid === accounts.get(account));
    const own = stored.get(`${GAME_KEY}_${playerMark(account, 1, 1)}`);
    const [onServer, here] = [saved && coinsIn(JSON.parse(saved.record)), own && coinsIn(JSON.parse(own).record)];
    return typeof here === 'number' && holds(here, onServer ?? 0) ? here : (onServer ?? 0);
  };
  let backup = await backUp();
  let device = 0;
  for (let turn = 0; turn < 400; turn++) {
    if (random() < 0.4) device = Math.floor(random() * devices.length);
    changeDevice(devices[device]);
    if (random() < 0.2) backup = await backUp();
    if (random() < 0.1) await restore(backup);
    if (random() < 0.3) server.time += DAY;
    const fault = pick([null, null, 'down', 'lostReply', 'http500'] as const);
    if (fault) server.fail(UPLOAD, fault);
    const account = pick(['ann', 'ann', 'bob']);
    const latest = await expected(account);
    expect([turn, await start({ account })]).toEqual([turn, latest]);
    accounts.set(account, ServerTool.uid);

    const isPlayed = random() < 0.5;
    for (let step = Math.floor(random() * 4); step >= 0; step--) {
      if (isPlayed) earnSome({ save: random() < 0.7 });
      else await look();
      if (random() < 0.3) GRecord.checkCheat(undefined, false, true);
      await server.idle();
    }
    if (isPlayed) earnSome();
    await server.idle();
    server.recover();
    devices[device] = changeDevice();
  }
});

test.each([
  ['a few fights outlast a look at another device, but never replace what was played there', 2, 65],
  ['ten minutes of fights are kept like other play', 10, 15],
])('%s', async (_, minutes, expected) => {
  await start();
  await earn(5);
  let phone = changeDevice();
  await start();
  server.fail(UPLOAD, 'down');
  await earn(60);
  server.recover();
  const tablet = changeDevice(phone);
  await start();
  for (let minute = 0; minute < minutes; minute += 2) {
    GRecord.addResItem(0, 2, { save: false });
    ServerTool.addSecTimeStamp(120);
    GRecord.checkLocalSave();
  }
  phone = changeDevice();
  await start();
  await look();
  expect([await startElsewhere(phone), await startElsewhere(tablet)]).toEqual([5 + minutes, expected]);
});

test('a save that is no text is asked for again, and one that cannot be read is left alone', async () => {
  await start();
  await earn(7);
  for (const [savedata, answer] of [
    [5, 'failed'],
    [{ iLv: 3 }, 'failed'],
    ['{"iLv":3', 'unreadable'],
    ['[1]', 'unreadable'],
  ]) {
    server.fail(DOWNLOAD, { code: 200, data: { savedata }, timestamp: server.time }, 1);
    expect(await start()).toBe(answer);
  }
  expect(await start()).toBe(7);
});

describe('an upload without an answer', () => {
  /** Milliseconds that replies take, by path. */
  let delays: { [path: string]: number };
  const uploads = () => server.requests.filter(({ path }) => path === UPLOAD).length;

  async function pass(seconds: number): Promise<void> {
    for (let step = 0; step < 10 * seconds; step++) {
      game.platform.advance(100);
      await server.idle();
    }
  }

  beforeEach(async () => {
    await start();
    const { platform } = game;
    delays = {};
    platform.fetch = async (input, init) => {
      const reply = await server.fetch(input, init);
      const delay = delays[String(input).slice(server.address.length)];
      if (delay) await new Promise<void>((arrived) => platform.setTimer(arrived, delay));
      return reply;
    };
    // Uploads of this size are not given up within the test.
    GRecord.gameRecord.claimedMails = Array.from({ length: 3000 }, (_, mail) => 1_000_000 + mail);
  });

  test.each([
    ['is sent again, and may still arrive after a newer one', { syncTime: 600 }, 2, [true]],
    ['goes on alone where the line has turned slow', { syncTime: 800 }, 1, [false]],
    ['is sent again on a line that was slow', { syncTime: 600, [UPLOAD]: 30_000 }, 2, [true]],
    ['goes on alone on a line that is still slow', { syncTime: 800, [UPLOAD]: 30_000 }, 1, []],
  ])('%s', async (_, times, sent, answers) => {
    delays = { ...times };
    GRecord.checkCheat(undefined, false, true);
    await pass(31);
    delays[UPLOAD] = 0;
    server.requests.length = 0;
    const arrive = server.hold(UPLOAD, 'request');
    const done = vi.fn();
    GRecord.addResItem(0, 5, { save: false });
    GRecord.checkCheat(done, true, true);
    await pass(45);
    expect([uploads(), done.mock.calls.flat()]).toEqual([sent, answers]);

    delays = {};
    await earn(2);
    arrive();
    await server.idle();
    expect(await startElsewhere()).toBe(7);
  });

  test('is not sent again where the last one was as slow', async () => {
    delays = { syncTime: 100, [UPLOAD]: 9000 };
    const sent = [];
    for (const _ of ['last', 'next']) {
      server.requests.length = 0;
      GRecord.checkCheat(vi.fn(), true, true);
      await pass(10);
      sent.push(uploads());
    }
    expect(sent).toEqual([2, 1]);
  });

  test('is soon sent a third time, however long nobody has waited for it', async () => {
    server.requests.length = 0;
    server.fail(UPLOAD, 'silence', 2);
    GRecord.checkCheat(undefined, false, true);
    await pass(20);
    expect(uploads()).toBe(1);
    const done = vi.fn();
    GRecord.checkCheat(done, true);
    await pass(12);
    expect([uploads(), done.mock.calls]).toEqual([3, [[true]]]);
  });
});

test('the records of four other players stay once the server has them; unsent ones all do', async () => {
  const records = () => [...stored.keys()].filter((key) => key.startsWith(GAME_KEY) && !key.endsWith('players'));
  server.fail(UPLOAD, 'down');
  for (const account of ['ann', 'bob']) {
    await start({ account });
    await earn(7);
  }
  server.recover();
  for (const account of ['cat', 'dan', 'eve', 'fay', 'gus', 'hal', 'ida']) {
    await start({ account });
    await earn(1);
  }
  expect(records()).toHaveLength(2 + 4 + 1);
  await emptyServer();
  expect([await start(), await start({ account: 'bob' }), await start({ account: 'cat' })]).toEqual([7, 7, 0]);
});

test("binding an account takes the visitor's record along", async () => {
  await start();
  await earn(5);
  await start();
  await new Promise<boolean>((done) => ServerTool.bindOpenid('store', done));
  server.fail(UPLOAD, 'down');
  await earn(7);
  server.recover();
  expect(await start({ account: 'store' })).toBe(12);
  expect(await start()).toBe(0);
});

describe('a record of an older version, without a lineage,', () => {
  /** What the older version stored: one record for all players, and the digests of those that it continued. */
  const storeOlderForm = (record: object, continued: object) => {
    const digestOf = (value: object) => uploadKey(ServerTool.uid, 0, `1/1/${recordDigest(JSON.stringify(value))}`);
    stored.clear();
    stored.set(GAME_KEY, JSON.stringify(record));
    stored.set('record_lineage', JSON.stringify({ ancestors: [digestOf(continued)], local: digestOf(record) }));
  };
  const withCoins = (count: number) => {
    const { lineage: _, ...older } = GRecord.gameRecord;
    return { ...older, resItem: [count] };
  };
  const serverHolds = (record: object) =>
    server.db.change('UPDATE saves SET record = :record', { record: JSON.stringify(record) });

  test.each([
    ['is played on if it continues the one of the server', 5, 12],
    ['is not if another device has played since', 6, 6],
  ])('%s', async (_, onServer, expected) => {
    await start();
    const [older, uploaded] = [withCoins(onServer), withCoins(5)];
    await serverHolds(older);
    storeOlderForm(withCoins(12), uploaded);
    expect([await start({ account: 'bob' }), await start()]).toEqual([0, expected]);
    await earn(1);
    expect([await start(), stored.has(GAME_KEY)]).toEqual([expected + 1, false]);

    // A backup from before the update is a predecessor too.
    await serverHolds(older);
    expect(await start()).toBe(expected + 1);
  });
});
