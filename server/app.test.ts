import { setTimeout } from 'node:timers/promises';
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';
import { AREAS, BOSS_AWARDS } from '../content/server.ts';
import { CCD } from '../src/base/define/CCD.ts';
import { GD } from '../src/base/define/GD.ts';
import { type MailEntry, type Path, ReplyCode, SESSION_HEADER } from '../src/online/server/protocol.ts';
import { DAY } from './calendar.ts';
import { digest } from './players.ts';
import { submit } from './scores.ts';
import { joinServer, post, type TestPlayer } from './testPlayer.ts';
import { startTestServer, type TestServer } from './testServer.ts';
import { writeRewards } from './wire.ts';

const DEVELOPER = 100_002;

let server: TestServer;
let ann: TestPlayer;
let bob: TestPlayer;

beforeEach(async () => {
  server = await startTestServer({ developers: [DEVELOPER], areas: [AREAS[0], { ...AREAS[1], capacity: 1 }] });
  // A Monday noon, in whatever zone the tests run.
  server.time = new Date(2026, 0, 5, 12).getTime();
  ann = await joinServer(server, 'ann');
  bob = await joinServer(server, 'bob');
  return () => server.db.close();
});

const upload = (player: TestPlayer, record: string, timestamp?: number) =>
  player.ask('savedata/check_cheat', player.seal(record, timestamp));
const stored = async (player: TestPlayer) => (await player.ask('savedata/download', {})).savedata;
const prelogin = async (code?: string) => (await post(server, 'login/pre', JSON.stringify({ channel: 10, code }))).data;

async function everything(): Promise<string> {
  const tables = await server.db.all<{ name: string }>("SELECT name FROM sqlite_schema WHERE type = 'table'");
  const rows = await Promise.all(tables.map(({ name }) => server.db.all(`SELECT * FROM ${name}`)));
  return JSON.stringify(rows, (_, value) => (value instanceof ArrayBuffer ? Buffer.from(value).toString() : value));
}

describe('accounts', () => {
  test('a token finds its player again, and the newer login ends the older session', async () => {
    const again = await joinServer(server, 'ann');
    expect([ann.is_new, again.is_new, again.uid]).toEqual([true, false, ann.uid]);
    expect(await ann.attempt('savedata/check_cheat', ann.seal('{}'))).toBe(ReplyCode.SessionEnded);
    expect([await stored(again), await stored(bob)]).toEqual(['', '']);
    expect((await joinServer(server, 'ann', { channel: 11 })).is_new).toBe(true);

    await again.ask('login/clear', {});
    expect(await again.attempt('savedata/download', {})).toBe(ReplyCode.SessionEnded);
  });

  describe('the browser keeps the login in a cookie', () => {
    const JSON_TYPE = { 'Content-Type': 'application/json;charset=UTF-8' };
    const call = (path: Path, body: object, headers: Record<string, string> = JSON_TYPE) =>
      server.fetch(server.address + path, { method: 'POST', headers, body: JSON.stringify(body) });
    const cookiesOf = async (reply: Promise<Response>) => (await reply).headers.getSetCookie().join();
    const request = (code: string) => ({ code, channel: 10, saveid: 1 });

    test("that only the server's own pages get back", async () => {
      expect([
        await cookiesOf(call('login', request('ann'))),
        await cookiesOf(call('login', request('temp_1'))),
      ]).toEqual([
        expect.stringMatching(/^gloobs_account=ann;.*Max-Age=34560000;.*HttpOnly; SameSite=Strict$/),
        expect.stringMatching(/^gloobs_visitor=temp_1;/),
      ]);
      const reply = await call('login/kept', {}, { Cookie: 'gloobs_account=ann; gloobs_visitor=temp_1' });
      expect((await reply.json()).data).toEqual({ account: 'ann', visitor: 'temp_1' });
      // With these headers, browsers show no other origin a reply to a request with cookies.
      const { headers } = reply;
      expect(['Origin', 'Credentials'].map((name) => headers.get(`Access-Control-Allow-${name}`))).toEqual(['*', null]);
    });

    test('which never leaves TLS once the game came over it', async () => {
      const from = (Origin: string) => cookiesOf(call('login', request('ann'), { ...JSON_TYPE, Origin }));
      expect(await from('https://game.test')).toMatch(/; Secure/);
      expect(await from('http://localhost:8080')).not.toMatch(/; Secure/);
    });

    test('also when a visitor binds an account', async () => {
      const headers = { ...JSON_TYPE, [SESSION_HEADER]: ann.sessionid };
      expect(await cookiesOf(call('login/bind', { openid: 'bob' }, headers))).toBe('');
      const bound = await cookiesOf(call('login/bind', { openid: 'store' }, headers));
      expect(bound).toMatch(/^gloobs_account=store;.*gloobs_visitor=; Max-Age=0/);
    });

    test('which a form on another site cannot replace', async () => {
      const reply = call('login', request('mallory'), { 'Content-Type': 'text/plain' });
      expect(await cookiesOf(reply)).toBe('');
    });
  });

  test('neither tokens nor session ids are stored', async () => {
    const player = await joinServer(server, 'secret-token');
    expect(await everything()).not.toMatch(new RegExp(`secret-token|${player.sessionid}`));
  });

  test('each slot and area has its own save, and a slot change waits for the next login', async () => {
    await ann.ask('login/saveid', { saveid: 2 });
    await upload(ann, 'first slot');
    expect([await prelogin('ann'), await prelogin('nobody'), await prelogin()]).toEqual([
      { area: 1, saveid: 2 },
      null,
      null,
    ]);
    const second = await joinServer(server, 'ann', { saveid: 2 });
    expect(await stored(second)).toBe('');
    expect(await second.ask('savedata/download/saveid', { saveid: 1 })).toEqual({ savedata: 'first slot' });
    expect(await stored(await joinServer(server, 'ann', { area: 2 }))).toBe('');
    expect(await prelogin('ann')).toEqual({ area: 2, saveid: 1 });
  });

  test('a full area admits only those who play there; a refused login keeps the old session', async () => {
    await joinServer(server, 'ann', { area: 2 });
    await joinServer(server, 'ann', { area: 2, saveid: 2 });
    const before = await everything();
    await expect(joinServer(server, 'bob', { area: 2 })).rejects.toThrow('1004');
    await expect(joinServer(server, 'new', { area: 3 })).rejects.toThrow('1003');
    await expect(joinServer(server, 'new', { code: undefined })).rejects.toThrow('1001');
    // Half an emoji cannot be kept in a cookie.
    await expect(joinServer(server, 'ann', { code: undefined, sign: 'ann\ud83d' })).rejects.toThrow('1001');
    expect(await everything()).toBe(before);
  });

  test('the first area admits a newcomer after thousands of accounts', async () => {
    await server.db.change(
      `INSERT INTO players (uid, account, area, slot, created) WITH RECURSIVE numbers (n) AS
       (SELECT 1000 UNION ALL SELECT n + 1 FROM numbers WHERE n < 9000) SELECT n, n, 1, 1, 0 FROM numbers`,
      {},
    );
    expect((await joinServer(server, 'new')).is_new).toBe(true);
  });

  test('binding moves the account to the new token, unless that is taken', async () => {
    expect(await ann.attempt('login/bind', { openid: 'bob' })).toBe(ReplyCode.AlreadyBound);
    await ann.ask('login/bind', { openid: 'store' });
    expect([(await joinServer(server, 'store')).uid, await prelogin('ann')]).toEqual([ann.uid, null]);
  });

  test.each(['known', 'new'])('the login of a %s visitor that meets his binding finds the same game', async (kind) => {
    const { db } = server;
    if (kind === 'known') await joinServer(server, 'temp_1');
    const uids: number[] = [];
    const find = db.first.bind(db);
    vi.spyOn(db, 'first').mockImplementationOnce(async (...query) => {
      const found = await find(...query);
      const player = await joinServer(server, 'temp_1');
      await player.ask('login/bind', { openid: 'store' });
      uids.push(player.uid);
      return found as never;
    });
    for (const token of ['temp_1', 'temp_1', 'store']) uids.push((await joinServer(server, token)).uid);
    expect(new Set(uids).size).toBe(1);
  });

  test('a login that is under way when its account gets another token finds the same game', async () => {
    const player = await joinServer(server, 'carol', { area: 2 });
    // The check for room in this area lets the binding in between.
    const again = joinServer(server, 'carol', { area: 2 });
    await player.ask('login/bind', { openid: 'store' });
    expect((await again).uid).toBe(player.uid);
  });

  test('a newcomer gets nothing that a host has left of a deleted player', async () => {
    // Triggers empty the other tables.
    const columns = await server.db.all<{ table: string; column: string }>(
      `SELECT tables.name AS "table", columns.name AS "column"
       FROM sqlite_schema AS tables JOIN pragma_table_info(tables.name) AS columns
       WHERE tables.type = 'table' AND columns.name IN ('uid', 'inviter') AND tables.name NOT IN ('places', 'like_counts')`,
    );
    for (const left of columns) {
      const friend = await joinServer(server, `friend ${left.table} ${left.column}`);
      const player = await joinServer(server, `player ${left.table} ${left.column}`);
      await upload(player, '{}');
      await player.ask('pay/create_recharge', { prod_id: 'jf52', sub_id: '3' });
      await player.ask('rank/submit_power', { power: 1 });
      await player.ask('mail', { ver: 3000 });
      await player.ask('code/exchange_res', { code: 'PICNIC' });
      await player.ask('invite/add', { uid: friend.uid });
      await friend.ask('invite/add', { uid: player.uid });
      await friend.ask('rank/like', { uid: player.uid });

      const remove = ({ table, column }: typeof left) =>
        server.db.change(`DELETE FROM ${table} WHERE ${column} = :uid`, { uid: player.uid });
      for (const other of columns) if (other !== left) await remove(other);
      const newcomer = await joinServer(server, `newcomer ${left.table} ${left.column}`);
      expect([left, newcomer.uid, await remove(left)]).toEqual([left, player.uid + 1, true]);
    }
  });

  test('the session of a deleted player or account leads to no newcomer', async () => {
    await server.db.change('DELETE FROM players WHERE uid = :uid', { uid: bob.uid });
    const heir = await joinServer(server, 'heir');
    expect([heir.uid, await bob.attempt('savedata/download', {})]).toEqual([bob.uid, ReplyCode.SessionEnded]);
    await server.db.change('DELETE FROM accounts', {});
    expect((await joinServer(server, 'new')).is_new).toBe(true);
  });

  test("a visitor's token leads to the account that he has bound, for as long as that exists", async () => {
    const visitor = await joinServer(server, 'temp_1');
    for (const openid of ['store', 'store']) await visitor.ask('login/bind', { openid });
    expect(await visitor.attempt('login/bind', { openid: 'other' })).toBe(ReplyCode.AlreadyBound);
    const logins = [await joinServer(server, 'temp_1'), await joinServer(server, 'store')];
    expect(logins.map(({ uid }) => uid)).toEqual([visitor.uid, visitor.uid]);

    await server.db.change('DELETE FROM accounts WHERE id = (SELECT max(id) FROM accounts)', {});
    await joinServer(server, 'new');
    expect(await prelogin('temp_1')).toBe(null);
  });

  test('a visitor who got a second account from an older server keeps that one', async () => {
    const visitor = await joinServer(server, 'temp_1');
    await visitor.ask('login/bind', { openid: 'store' });
    const add = 'INSERT INTO accounts (channel, identity, area, slot) VALUES (10, :identity, 1, 1)';
    await server.db.change(add, { identity: digest('temp_1') });

    const second = await joinServer(server, 'temp_1');
    await second.ask('login/bind', { openid: 'second store' });
    const logins = [await joinServer(server, 'temp_1'), await joinServer(server, 'store')];
    expect(logins.map(({ uid }) => uid)).toEqual([second.uid, visitor.uid]);
    expect(second.uid).not.toBe(visitor.uid);
  });

  test("only developers read another player's save and survive the developer panel", async () => {
    await upload(ann, 'of ann');
    expect([ann.permission, bob.permission]).toEqual([GD.Permission.Normal, GD.Permission.GM]);
    expect(await ann.attempt('savedata/download_other', { uid: bob.uid })).toBe(ReplyCode.Forbidden);
    expect(await bob.ask('savedata/download_other', { uid: ann.uid })).toEqual({ savedata: 'of ann' });

    for (const player of [ann, bob]) await player.ask('user/role/ban_self', { reason: 'open gm' });
    const banned = await joinServer(server, 'ann');
    expect([banned.permission, (await joinServer(server, 'bob')).permission]).toEqual([-1, GD.Permission.GM]);
    expect(await banned.attempt('savedata/check_cheat', banned.seal('{}'))).toBe(ReplyCode.Banned);
    // The ban dialog offers the other slot.
    await banned.ask('login/saveid', { saveid: 2 });
    expect((await joinServer(server, 'ann', { saveid: 2 })).permission).toBe(GD.Permission.Normal);
  });
});

describe('uploads', () => {
  test('a large record comes back exactly, also when it is flagged as tampered with', async () => {
    const record = JSON.stringify({ savedata: '灯芯镇 🏮 "'.repeat(9000) });
    await ann.ask('savedata/check_cheat', ann.seal(record, 5, 1));
    expect(await stored(ann)).toBe(record);
    expect(await server.db.first('SELECT tampered FROM saves')).toMatchObject({ tampered: 1 });
  });

  test('one that arrives late does not replace a newer one, but a new session may have an earlier clock', async () => {
    await upload(ann, 'newer', 20);
    await upload(ann, 'older', 10);
    expect(await stored(ann)).toBe('newer');
    const otherDevice = await joinServer(server, 'ann');
    await upload(otherDevice, 'other device', 5);
    expect(await stored(otherDevice)).toBe('other device');
  });

  /** Sends saves of a player, whose writes wait until `goOn` or `fail` is called. */
  function pauseSaves(of = ann) {
    const { db } = server;
    const store = db.change.bind(db);
    let goOn = () => {};
    let fail = (_: Error) => {};
    const pause = new Promise<void>((resolve, reject) => {
      goOn = resolve;
      fail = reject;
    });
    onTestFinished(() => goOn());
    const change = vi.spyOn(db, 'change').mockImplementation(async (sql, values) => {
      if (values.record && values.uid === of.uid) await pause;
      return store(sql, values);
    });
    const send = (sent: number) => of.attempt('savedata/check_cheat', of.seal(`record ${sent}`, sent));
    // The first one arrives again after the last.
    return { change, goOn, fail, replies: Array.from({ length: 31 }, (_, index) => send(index % 30)) };
  }

  test('of those that wait for a slow database, only the latest of a player is stored, and all are answered', async () => {
    const { change, goOn, replies } = pauseSaves();
    await setTimeout(100);
    goOn();
    expect(new Set(await Promise.all(replies))).toEqual(new Set([ReplyCode.Ok]));
    expect([change.mock.calls.length, await stored(ann)]).toEqual([11, 'record 29']);
  });

  test.each(['login', 'logout'])('one that waits for its turn is stored before a %s ends its session', async (end) => {
    const { goOn, replies } = pauseSaves(bob);
    await setTimeout(100);
    const last = ann.attempt('savedata/check_cheat', ann.seal('last'));
    await setTimeout(100);
    if (end === 'logout') await ann.ask('login/clear', {});
    expect(await stored(await joinServer(server, 'ann'))).toBe('last');
    goOn();
    await Promise.all([...replies, last]);
  });

  test('one that is on its way to the database is not overtaken by a login', async () => {
    const { db } = server;
    const store = db.change.bind(db);
    const change = vi.spyOn(db, 'change').mockImplementationOnce(async (...statement) => {
      await setTimeout(100);
      return store(...statement);
    });
    const last = ann.attempt('savedata/check_cheat', ann.seal('last'));
    await vi.waitFor(() => expect(change).toHaveBeenCalled());
    expect([await stored(await joinServer(server, 'ann')), await last]).toEqual(['last', ReplyCode.Ok]);
  });

  test('those that the database fails to store are refused, as is a login that needs them, and the next is stored', async () => {
    const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
    const { change, fail, replies } = pauseSaves();
    await setTimeout(100);
    const answers = Promise.allSettled([...replies, joinServer(server, 'ann')]);
    await setTimeout(100);
    fail(new Error('The database has failed'));
    expect(new Set((await answers).map(({ status }) => status))).toEqual(new Set(['rejected']));
    for (const spy of [change, errors]) spy.mockRestore();
    // Those of before are forgotten, however late they were.
    await upload(ann, 'next', 28);
    expect(await stored(await joinServer(server, 'ann'))).toBe('next');
  });

  test('one whose session ends while it is handled is refused', async () => {
    const { db } = server;
    const store = db.change.bind(db);
    vi.spyOn(db, 'change').mockImplementationOnce(async (...statement) => {
      await joinServer(server, 'ann');
      return store(...statement);
    });
    expect(await ann.attempt('savedata/check_cheat', ann.seal('late'))).toBe(ReplyCode.SessionEnded);
    expect(await stored(await joinServer(server, 'ann'))).toBe('');
  });

  const spoiled = (changes: object) => JSON.stringify({ ...ann.seal('spoiled', 9), ...changes });
  const own = () => ann.sessionid;
  const { SessionEnded, BadDigest, BadRequest, TooLarge } = ReplyCode;

  test.each<[string, () => string, () => string | undefined, number]>([
    ['no session', () => spoiled({}), () => undefined, SessionEnded],
    ['an invented session', () => spoiled({}), () => 'guess', SessionEnded],
    ["another player's session", () => spoiled({}), () => bob.sessionid, BadDigest],
    ['a wrong auth', () => spoiled({ auth: '0'.repeat(32) }), own, BadDigest],
    ['a wrong key', () => spoiled({ key: '0'.repeat(32) }), own, BadDigest],
    ['another record', () => spoiled({ savedata: ann.seal('other', 9).savedata }), own, BadDigest],
    ['digits that are none', () => spoiled({ savedata: 'XYZ' }), own, BadDigest],
    ['a missing field', () => spoiled({ timestamp: undefined }), own, BadRequest],
    ['a record that is no text', () => spoiled({ savedata: 5 }), own, BadRequest],
    ['a body that is cut off', () => spoiled({}).slice(0, 30), own, BadRequest],
    ['an empty body', () => '', own, BadRequest],
    ['10 MB', () => JSON.stringify(ann.seal('x'.repeat(5_000_000), 9)), own, TooLarge],
  ])('with %s it is refused and changes nothing', async (_, body, session, code) => {
    await upload(ann, 'good');
    const before = await everything();
    expect((await post(server, 'savedata/check_cheat', body(), session())).code).toBe(code);
    expect(await everything()).toBe(before);
  });
});

test('an order goes from unpaid to paid to finished, and only for its owner', async () => {
  const goods = { prod_id: 'jf52', sub_id: '3' };
  const order = await ann.ask('pay/create_recharge', goods);
  const { order_str } = await ann.ask('pay/alipay_order', goods);
  expect(await ann.attempt('pay/finish_recharge', order)).toBe(ReplyCode.OrderNotPaid);
  expect(await bob.attempt('store/pay', order)).toBe(ReplyCode.UnknownOrder);
  expect(await ann.ask('pay/recharge_orders', {})).toEqual([]);

  await ann.ask('store/pay', order);
  await post(server, 'pay/result_pvr', JSON.stringify({ order_id: order_str }));
  expect(await bob.attempt('pay/finish', order)).toBe(ReplyCode.UnknownOrder);
  expect(await ann.ask('pay/recharge_orders', {})).toEqual(
    [order.order_id, order_str].map((orderId) => ({ orderId, prodId: 'jf52', subId: '3' })),
  );

  await ann.ask('pay/finish_recharge', order);
  await ann.ask('store/pay', order);
  expect(await ann.ask('pay/recharge_order', order)).toEqual({ status: CCD.OrderStatus.FINISHED });
  expect(await ann.ask('pay/recharge_orders', {})).toHaveLength(1);
});

describe('rankings', () => {
  test("a list has each player's best result, for one area, without what the host banned, moved or deleted", async () => {
    await (await joinServer(server, 'far', { area: 2 })).ask('rank/submit_power', { power: 999 });
    for (const change of [
      'UPDATE players SET banned = 1',
      'UPDATE players SET area = 2',
      'DELETE FROM scores',
      'DELETE FROM players',
    ]) {
      const { uid, ask } = await joinServer(server, change);
      await ask('rank/submit_power', { power: 999 });
      await server.db.change(`${change} WHERE uid = :uid`, { uid });
    }
    expect(await ann.ask('rank/rank_power', {})).toEqual({ ranks: [], my: null });
    await bob.ask('userinfo/update', { nickname: 'Bob' });
    expect(await ann.attempt('userinfo/update', { nickname: '\u3164' })).toBe(ReplyCode.BadRequest);
    await bob.ask('rank/submit_power', { power: 70 });
    server.time++;
    for (const power of [50, 70, 60]) await ann.ask('rank/submit_power', { power });
    const { ranks, my } = await ann.ask('rank/rank_power', {});
    expect(ranks).toEqual([
      { rank: 1, uid: bob.uid, nickname: 'Bob', avatar: null, likes: 0, power: 70 },
      { rank: 2, uid: ann.uid, nickname: '', avatar: null, likes: 0, power: 70 },
    ]);
    expect(my).toEqual(ranks[1]);
  });

  test('place 101 is unranked', async () => {
    for (let index = 0; index < 100; index++) {
      await (await joinServer(server, `rival ${index}`)).ask('rank/submit_level', { level: 9 });
    }
    await ann.ask('rank/submit_level', { level: 8 });
    const { ranks, my } = await ann.ask('rank/rank_level', {});
    expect([ranks.length, my?.rank, my?.level]).toEqual([100, -1, 8]);
  });

  test('another player can be liked once a day', async () => {
    await bob.ask('rank/submit_power', { power: 1 });
    const like = (uid: number) => ann.attempt('rank/like', { uid });
    const { Ok, AlreadyLiked, OwnAccount, UnknownPlayer } = ReplyCode;
    const codes = [await like(bob.uid), await like(bob.uid), await like(ann.uid), await like(7)];
    expect(codes).toEqual([Ok, AlreadyLiked, OwnAccount, UnknownPlayer]);
    server.time += DAY;
    await like(bob.uid);
    const likes = async () => (await bob.ask('rank/rank_power', {})).my?.likes;
    expect(await likes()).toBe(2);
    await server.db.change('DELETE FROM likes WHERE sender = :uid', { uid: ann.uid });
    expect(await likes()).toBe(0);
  });

  test('the abyss ranks by floor, then by time, and starts again on Monday', async () => {
    await ann.ask('rank/submit_score', { score: 5, score2: -95, info: '' });
    await bob.ask('rank/submit_score', { score: 5, score2: -99, info: '' });
    await bob.ask('rank/submit_score', { score: 5, score2: -80, info: '' });
    await bob.ask('rank/submit_score', { score: 4, score2: -10, info: '' });
    const list = [
      { rankScore: 1, uid: bob.uid, score: 5, score2: -80 },
      { rankScore: 2, uid: ann.uid, score: 5, score2: -95 },
    ];
    server.time = new Date(2026, 0, 12).getTime() - 1;
    expect(await ann.ask('rank/rank_score', {})).toMatchObject(list);
    server.time++;
    expect(await ann.ask('rank/rank_score', {})).toEqual([]);
    expect(await ann.ask('rank/user_rank', {})).toMatchObject({ rankScore: -1, score: 0, monday: 20260112 });
    expect(await ann.ask('rank/rank_last', {})).toMatchObject(list);
  });

  test('the boss day lasts from midnight to midnight and refuses a forged score', async () => {
    const today = await ann.ask('challenge/info', {});
    const midnight = new Date(2026, 0, 6).getTime();
    expect([today.startTime, today.endTime]).toEqual([new Date(2026, 0, 5).getTime(), midnight - 1]);
    server.time = midnight;
    expect((await ann.ask('challenge/info', {})).day).toBe(today.day + 1);
    const forged = { score: ann.seal('999', 1).savedata, attack: 1, time: 1, ts: 1, info: '', auth: '0'.repeat(32) };
    expect(await ann.attempt('challenge/submit2', forged)).toBe(ReplyCode.BadDigest);
  });
});

describe('mail', () => {
  const inbox = (player: TestPlayer) => player.ask('mail', { ver: 3000 });
  const english = ({ txt }: MailEntry): string => JSON.parse(txt)[2];

  test('the welcome mail comes once, and a claimed mail stays claimed', async () => {
    const [{ id }] = await inbox(ann);
    expect(await bob.attempt('mail/del', { id })).toBe(ReplyCode.UnknownMail);
    await ann.ask('mail/update', { id, status: CCD.MailStatus.RECIVED });
    await ann.ask('mail/update', { id, status: CCD.MailStatus.UNREAD });
    expect(await inbox(ann)).toMatchObject([{ id, status: CCD.MailStatus.RECIVED }]);
    await ann.ask('mail/del', { id });
    expect(await inbox(ann)).toEqual([]);
    server.time += 30 * DAY;
    expect(await inbox(bob)).toEqual([]);
  });

  test('a mail is kept until the day that it names is over', async () => {
    const [{ id, time }] = await inbox(bob);
    server.time = new Date(time).setHours(23, 59, 0, 0);
    expect(await inbox(bob)).toMatchObject([{ id }]);
    server.time += 60_000;
    expect(await inbox(bob)).toEqual([]);
  });

  test('rank rewards come once, when their day or week is over', async () => {
    const { day } = await ann.ask('challenge/info', {});
    for (const [{ uid }, score] of [[ann, 10] as const, [bob, 20] as const]) {
      await submit(server.db, { board: 'boss', period: day }, uid, { score, score2: 0, info: '' }, server.time);
    }
    await ann.ask('rank/submit_score', { score: 1, score2: -1, info: '' });
    expect(await inbox(ann)).toHaveLength(1);

    server.time += DAY;
    const [boss] = await inbox(ann);
    expect([english(boss), boss.res]).toEqual([expect.stringMatching('place 2'), writeRewards(BOSS_AWARDS[1].rewards)]);
    await ann.ask('mail/del', { id: boss.id });

    server.time += 6 * DAY;
    const mails = await inbox(ann);
    expect(mails.map(english)).toEqual([expect.stringMatching('week in place 1'), expect.stringMatching('Tilly')]);
    expect(mails[0].res).toBe(`[[0,${GD.ItemId.AbExchangeCoin},300]]`);
    // Bob has not asked for his mail all this time.
    expect((await inbox(bob)).map(english)).toContainEqual(expect.stringMatching('place 1'));
  });

  test('a rank reward waits for thirty days, also when the clocks go back', async () => {
    vi.stubEnv('TZ', 'Europe/Berlin');
    onTestFinished(() => void vi.unstubAllEnvs());
    server.time = new Date(2026, 9, 10, 12).getTime();
    await ann.ask('rank/submit_score', { score: 1, score2: -1, info: '' });
    // Its week ends on 11 October.
    server.time = new Date(2026, 10, 10, 23, 59).getTime();
    expect(await inbox(ann)).toMatchObject([{ time: new Date(2026, 10, 11).getTime() - 1 }]);
  });
});

test('a gift code pays each player once, however it is typed and however often at once', async () => {
  const redeem = (player: TestPlayer, code: string) => player.attempt('code/exchange_res', { code });
  const { Ok, GiftCodeUsed, UnknownGiftCode } = ReplyCode;
  expect(await Promise.all([redeem(ann, ' picnic '), redeem(ann, 'PICNIC')])).toEqual([Ok, GiftCodeUsed]);
  expect([await redeem(bob, 'PICNIC'), await redeem(bob, '__proto__')]).toEqual([Ok, UnknownGiftCode]);
});

test.each([
  ['lacks it', '{"claimedCodes":["RINGRING"]}', ReplyCode.Ok],
  ['lists it', '{"claimedCodes":["PICNIC"]}', ReplyCode.GiftCodeUsed],
  ['cannot tell', '{"iLv":3', ReplyCode.GiftCodeUsed],
])('a used gift code is asked for again while the stored record %s', async (_name, record, expected) => {
  await ann.ask('code/exchange_res', { code: 'PICNIC' });
  await upload(ann, record);
  expect(await ann.attempt('code/exchange_res', { code: 'picnic' })).toBe(expected);
});

test('an invited player names one inviter and counts only after the success', async () => {
  await ann.ask('invite/add', { uid: bob.uid });
  expect(await ann.attempt('invite/add', { uid: bob.uid })).toBe(ReplyCode.AlreadyInvited);
  expect([await ann.ask('invite/by', {}), await bob.ask('invite/by', {})]).toEqual([{ uid: bob.uid }, { uid: -1 }]);
  expect(await bob.ask('invite/data', {})).toEqual({ uids: [] });
  await ann.ask('invite/success', {});
  expect(await bob.ask('invite/data', {})).toEqual({ uids: [ann.uid] });
  const otherSlot = await joinServer(server, 'bob', { saveid: 2 });
  expect(await otherSlot.attempt('invite/add', { uid: bob.uid })).toBe(ReplyCode.OwnAccount);
});

test.each([
  ['shopdata/abyss', [50, 51, 52, 53]],
  ['shopdata/pub', [1, 2, 3, 4]],
] as const)('%s holds for a week, and all goods get their turn', async (path, goods) => {
  const lists: string[] = [];
  for (let day = 0; day < 28; day++, server.time += DAY) lists.push(await ann.ask(path, {}));
  expect([lists[6] === lists[0], lists[7] === lists[0]]).toEqual([true, false]);
  expect(new Set(lists.flatMap((list) => JSON.parse(list)))).toEqual(new Set(goods));
});

test('only the record of an upload may be long, because nested lists take seconds to read', async () => {
  const nested = '['.repeat(900_000) + ']'.repeat(900_000);
  const { TooLarge, GiftCodeUsed } = ReplyCode;
  expect((await post(server, 'login/pre', nested)).code).toBe(TooLarge);
  const sealed = JSON.stringify(ann.seal('{}')).replace('{', `{"more":${nested},`);
  expect((await post(server, 'savedata/check_cheat', sealed, ann.sessionid)).code).toBe(TooLarge);

  await ann.ask('code/exchange_res', { code: 'PICNIC' });
  await upload(ann, `{"claimedCodes":[],"more":${nested.slice(500_000, -500_000)}}`);
  expect(await ann.attempt('code/exchange_res', { code: 'PICNIC' })).toBe(GiftCodeUsed);
});

test('a game on another host may send its session', async () => {
  const address = `${server.address}mail`;
  const asked = await server.fetch(address, {
    method: 'OPTIONS',
    headers: { 'Access-Control-Request-Headers': 'sessionid' },
  });
  const refused = await server.fetch(address, { method: 'POST' });
  expect(asked.headers.get('Access-Control-Allow-Headers')).toBe('sessionid');
  expect([asked, refused].map(({ headers }) => headers.get('Access-Control-Allow-Origin'))).toEqual(['*', '*']);
});
