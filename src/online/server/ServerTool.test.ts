import { beforeEach, describe, expect, test, vi } from 'vitest';
import { joinServer } from '../../../server/testPlayer.ts';
import type { Fault } from '../../../server/testServer.ts';
import { DbHelper } from '../../base/data/DbHelper.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { stub } from '../../base/testStubs.ts';
import { TDUtils } from '../analytics/TDUtils.ts';
import { ChannelConfig } from '../channel/ChannelConfig.ts';
import { createBrowserHost } from '../platform/createBrowserHost.ts';
import type { ChallengeRankEntry, MailEntry, RechargeOrder } from './protocol.ts';
import { parseRewards, previewRewards } from './rewards.ts';
import { ServerTool } from './ServerTool.ts';
import { type Operation, startClient, type TestClient } from './testClient.ts';

async function logIn(): Promise<TestClient> {
  const client = await startClient();
  await client.answersOf(ServerTool.login);
  return client;
}

const UPLOAD = { savedata: '', timestamp: 1, auth: '', key: '', ver: 1 };
const FAIL = 'toast_request_fail';
const REFUSAL = 'toast_err_code_6003';

describe('failures', () => {
  // The operation, its failure result, and the toasts of a refusal and of a missing reply.
  const OPERATIONS: [string, Operation, unknown[], string[], string[]][] = [
    ['an upload', (done) => ServerTool.checkCheat(UPLOAD, done), [false], [], []],
    ['a forced upload', (done) => ServerTool.checkCheat(UPLOAD, done, true), [false], [REFUSAL], [FAIL]],
    ['a download', (done) => ServerTool.downloadData(done), [undefined, true], [REFUSAL], [FAIL]],
    ['a quiet download', (done) => ServerTool.downloadBySaveId(2, done, false), [undefined, true], [], []],
    ['a gift code', (done) => ServerTool.exchangeCode('PICNIC', done), [[], true], [REFUSAL], [FAIL]],
    ['an order', (done) => ServerTool.createRechargeOrder('jf52', 0, done), [null], [], []],
    ['a like', (done) => ServerTool.addLike(1, done), [false], [REFUSAL], []],
    ['the mail', ServerTool.getMail, [null], [], []],
    ['the inviter', ServerTool.getInviteBy, [-1], [], []],
    ['a weekly shop', ServerTool.getPubShopData, [null], [REFUSAL], []],
  ];

  describe.each<[string, Fault]>([
    ['the server is down', 'down'],
    ['HTTP 500', 'http500'],
    ['a body that is not JSON', 'notJson'],
    ['JSON that is no reply', ['code', 200]],
    ['silence', 'silence'],
  ])('%s', (_, fault) => {
    test.each(OPERATIONS)('%s fails once', async (_name, operation, result, _refusal, toasts) => {
      const { server, answersOf, shown, wait } = await logIn();
      server.fail('*', fault);
      const answers = await answersOf(operation);
      await wait(16);
      expect([answers, shown]).toEqual([[result], toasts]);
    });
  });

  test.each(OPERATIONS)('%s is refused', async (_, operation, result, toasts) => {
    const { server, answersOf, shown } = await logIn();
    server.fail('*', { code: 6003 });
    expect([await answersOf(operation), shown]).toEqual([[result], toasts]);
  });

  test.each(OPERATIONS.slice(2, 6))('a success without data is no answer to %s', async (_, operation, result) => {
    const { server, answersOf } = await logIn();
    server.fail('*', { code: 200 });
    expect(await answersOf(operation)).toEqual([result]);
  });

  test('a reply without an order id is no order', async () => {
    const { server, answersOf } = await logIn();
    server.fail('*', { code: 200, data: { order_str: 'x' } });
    expect(await answersOf((done) => ServerTool.createAliPayOrder('jf52', 0, done))).toEqual([[null]]);
  });

  test('a login elsewhere ends this game with the exit dialog and no callback; only the name calls just fail', async () => {
    const { server, answersOf, shown } = await logIn();
    await joinServer(server, ServerTool.openid ?? '');
    expect(await answersOf((done) => ServerTool.updateUserInfo('Ann', null, done))).toEqual([[false]]);
    expect([shown, ServerTool.nickname]).toEqual([[], '']);
    expect([await answersOf(ServerTool.downloadData), await answersOf(ServerTool.syncTime)]).toEqual([[], []]);
    expect(shown).toEqual(['exit dialog', 'exit dialog']);
  });

  test('a reply that comes after the time-out is not delivered', async () => {
    const { server, answersOf, wait } = await logIn();
    const release = server.hold('rank/submit_power');
    const answers = await answersOf((done) => ServerTool.submitPower(5, done));
    await wait(15);
    release();
    await server.idle();
    expect(answers).toEqual([[false]]);
  });

  test('the own boss rank and the token wallet tell a refusal from a missing reply', async () => {
    const { server, answersOf } = await logIn();
    const ask = async () => [
      await answersOf(ServerTool.getUserChallengeRank),
      await answersOf((done) => ServerTool.tokenCost(1, done)),
    ];
    server.fail('*', { code: CCD.ErrorCode.TokenNotEnough }, 2);
    expect(await ask()).toMatchObject([[[{ uid: ServerTool.uid, rankScore: -1 }]], [[{ errCode: 8003 }, 1000]]]);
    server.fail('*', 'down');
    expect(await ask()).toEqual([[[null]], [[{ errCode: -1 }, 1000]]]);
  });
});

describe('the clock', () => {
  test('is -1 until the first reply, and ticks carry it on', async () => {
    const { server, answersOf } = await startClient();
    expect([ServerTool.timestamp, ServerTool.secTimeStamp]).toEqual([-1, -1]);
    server.time += 777_000;
    expect(await answersOf(ServerTool.syncTime)).toEqual([[server.time]]);
    ServerTool.addSecTimeStamp(0.5);
    expect(ServerTool.nowDate).toEqual(new Date(server.time + 500));
  });

  test.each<[string, Operation, object, number | null]>([
    ['a refusal', ServerTool.getMail, { code: 1001, timestamp: 5 }, 5],
    ['a reply without a time', ServerTool.getMail, { code: 200, data: [], timestamp: 0 }, null],
    ['an ended session', ServerTool.getMail, { code: 2002, timestamp: 5 }, null],
    ['a boss reply', ServerTool.getChallengeRank, { code: 200, data: [], timestamp: 5 }, null],
  ])('after %s', async (_, operation, reply, time) => {
    const { server, answersOf } = await logIn();
    server.fail('*', reply);
    await answersOf(operation);
    expect(ServerTool.timestamp).toBe(time ?? server.time);
  });

  test('a sync without a server gives -1 after its retries', async () => {
    const { server, answersOf, wait } = await logIn();
    server.fail('*', 'down');
    const answers = await answersOf(ServerTool.syncTime);
    await wait(5);
    expect(answers).toEqual([[-1]]);
  });

  test.each([
    ['at its usual speed', 600, 600, false],
    ['just under twice as fast', 600, 301, false],
    ['three times as fast', 600, 200, true],
    ['hidden for an hour', 2, 3600, false],
    ['on a server whose clock was set back', 600, -3600, false],
    ['on one that was set back by less than has passed', 50, 1, false],
  ])('a game that runs %s', async (_, ticked, passed, isCheat) => {
    const { server, answersOf, shown } = await logIn();
    const report = vi.fn();
    stub(TDUtils, { cheatCheck: report });
    ServerTool.addSecTimeStamp(ticked);
    server.time += passed * 1000;
    await answersOf(ServerTool.syncTime);
    expect(ServerTool.timestamp).toBe(server.time);
    const logged = server.requests.filter(({ path }) => path === 'cheat').map(({ body }) => body);
    const type = GD.CheatType.TimeCheat;
    expect([shown, logged, report.mock.calls]).toEqual(
      isCheat ? [['cheat dialog'], [{ type }], [[type]]] : [[], [], []],
    );
  });

  test('a fast game is also found out by requests that come in pairs', async () => {
    const { server, answersOf, shown } = await logIn();
    for (let pair = 0; pair < 10; pair++) {
      ServerTool.addSecTimeStamp(10);
      for (const passed of [1000, 1]) {
        server.time += passed;
        await answersOf(ServerTool.syncTime);
      }
    }
    expect(shown).toContain('cheat dialog');
  });

  test.each([
    ['late', false],
    ['after a newer one', true],
  ])('a reply that arrives %s is not taken for cheating', async (_, isOvertaken) => {
    const { server, answersOf, shown } = await logIn();
    const play = (seconds: number) => {
      ServerTool.addSecTimeStamp(seconds);
      server.time += seconds * 1000;
    };
    play(1);
    const release = server.hold('mail');
    const answers = await answersOf(ServerTool.getMail);
    play(7);
    if (isOvertaken) await answersOf(ServerTool.syncTime);
    play(7);
    release();
    await server.idle();
    await answersOf(ServerTool.syncTime);
    expect([answers.length, shown, ServerTool.timestamp]).toEqual([1, [], server.time]);
  });

  test('dates are read on the local calendar', async () => {
    await startClient();
    ServerTool.uid = 7;
    ServerTool.timestamp = new Date(2024, 0, 31, 23, 59, 58).getTime();
    expect([ServerTool.checkDateTag('20240131'), ServerTool.genOrderId()]).toEqual([true, '2401312359587']);
    ServerTool.addSecTimeStamp(2);
    expect([ServerTool.checkDateTag('20240131'), ServerTool.genOrderId()]).toEqual([false, '2402010000007']);
  });
});

describe('rewards from the server', () => {
  beforeEach(() => stub(DbHelper, { getResDb: (_type, id) => (id === 987 ? null : ({} as never)) }));

  test.each([
    [
      '[[0,1,50],[1,830,2]]',
      [
        { type: 0, id: 1, count: 50 },
        { type: 1, id: 830, count: 2 },
      ],
    ],
    ['[]', []],
    ['', []],
  ])('%j is read', (text, rewards) => expect(parseRewards(text)).toEqual(rewards));

  test.each([
    ...['{', '{}', '[0,1,5]', '[[0,1]]', '[[0,1,5,5]]', '[[0,"1",5]]', '[[0,1,1.5]]'],
    ...['[[0,1,0]]', '[[0,1,-5]]', '[[0,-1,5]]', '[[-1,1,5]]', '[[99,1,5]]', '[[0,1,5],null]', '[[0,1,5],[0,987,5]]'],
  ])('%s is not', (text) => expect(parseRewards(text)).toBeNull());

  test.each([
    ['[[0,1],[0,1,5],null,[99,1,5]]', [{ type: 0, id: 1, count: 5 }]],
    ['{', []],
  ])('a preview of %s skips only what is malformed', (text, rewards) => expect(previewRewards(text)).toEqual(rewards));

  test('a gift code with such a text grants nothing, and such a mail is still listed', async () => {
    const { server, answersOf, shown } = await logIn();
    const res = '[[0,1,-5]]';
    server.fail('code/exchange_res', { code: 200, data: { res } });
    expect([await answersOf((done) => ServerTool.exchangeCode('X', done)), shown]).toEqual([[[[], true]], [FAIL]]);
    const letter: Partial<MailEntry> = { id: 2, res: '' };
    server.fail('mail', { code: 200, data: [{ id: 1, res }, null, letter] });
    expect(await answersOf(ServerTool.getMail)).toEqual([[[{ id: 1, res }, letter]]]);
  });
});

describe('with the real server', () => {
  test('a boss score arrives enciphered and is ranked', async () => {
    const { server, answersOf } = await logIn();
    const info = '{"heros":[0,10]}';
    await answersOf((done) => ServerTool.submitChallengeScore2(120_000_089, 5000, 59.7, info, done));
    expect(server.requests.at(-1)?.body).toMatchObject({ score: expect.stringMatching(/^[\dA-F]{32}$/), time: 59 });
    const entry = { uid: ServerTool.uid, rankScore: 1, score: 120_000_089, info };
    expect(await answersOf(ServerTool.getChallengeRank)).toMatchObject([[[entry]]]);
  });

  test.each<[string, Fault | null, unknown[], number]>([
    ['marks the order paid before the game hears of it', null, ['paid'], 1],
    ['fails when the server is down', 'down', ['-3'], 0],
    ['leaves the order to the restore when the reply is lost', 'lostReply', ['-3'], 1],
  ])('the pay sheet %s', async (_, fault, outcome, paidOrders) => {
    const { server, platform, answersOf, wait } = await logIn();
    platform.page = { ...platform.page, ask: async () => 0 };
    platform.host = createBrowserHost(platform);
    const order = await new Promise<RechargeOrder | 'test' | null>((done) =>
      ServerTool.createRechargeOrder('jf52', 3, done),
    );
    const orderId = typeof order === 'object' && order?.order_id;
    if (fault) server.fail('store/pay', fault);
    const answers = await answersOf((done) => VeskJsb.payBramor(JSON.stringify({ orderId }), () => done('paid'), done));
    await wait(1);
    expect(answers).toEqual([outcome]);
    const restored = Array(paidOrders).fill({ orderId, prodId: 'jf52', subId: '3' });
    expect(await answersOf(ServerTool.getPayedRecharge)).toEqual([[restored]]);
  });
});

describe('offline', () => {
  test.each<[string, Operation, unknown[], number]>([
    ['the login', ServerTool.login, [true], 0],
    ['the pre-login', ServerTool.prelogin, [true, null], 0],
    ['an upload', (done) => ServerTool.checkCheat(null, done), [true], 300],
    ['a download', ServerTool.downloadData, [undefined, true], 0],
    ['a bind', (done) => ServerTool.bindOpenid('token', done), [false], 0],
    ['a gift code', (done) => ServerTool.exchangeCode('PICNIC', done), [undefined, true], 0],
    ['an order', (done) => ServerTool.createRechargeOrder('jf52', 0, done), ['test'], 0],
    ['the invitation list', ServerTool.getInvites, [[100001, 100007]], 0],
    ['the abyss shop', ServerTool.getAbyssShopData, ['[50,51,52,53]'], 500],
    ['the self-ban', (done) => ServerTool.banSelf('', done), [false], 3000],
  ])('%s is answered on the device', async (_, operation, result, delay) => {
    const { server, platform, answersOf } = await startClient();
    ServerTool.offline = true;
    const answers = await answersOf(operation);
    platform.advance(Math.max(delay - 1, 0));
    expect(answers).toHaveLength(delay ? 0 : 1);
    platform.advance(1);
    expect([answers, server.requests, ServerTool.isLogin]).toEqual([[result], [], false]);
  });

  test.each([
    [CD.Language.EnUs, false],
    [CD.Language.ZhCn, true],
    [CD.Language.ZhHk, true],
  ])('the rankings name their players in the language %s', async (language, isChinese) => {
    const { answersOf } = await startClient();
    ServerTool.offline = true;
    ChannelConfig.language = language;
    const answers = await Promise.all([ServerTool.getRankPower, ServerTool.getRankLevel].map(answersOf));
    const [bosses] = (await answersOf(ServerTool.getChallengeRank)) as [ChallengeRankEntry[]][];
    const names = [...JSON.stringify([answers, bosses]).matchAll(/"nickname":"(.+?)"/g)].map(([, name]) => name);
    expect(names).toHaveLength(15);
    expect(names.filter((name) => /\p{Script=Han}/u.test(name))).toHaveLength(isChinese ? names.length : 0);
  });

  test('the boss ranking falls from its first place on, and gives the player no invented result', async () => {
    const { answersOf } = await startClient();
    ServerTool.offline = true;
    const [[ranks]] = (await answersOf(ServerTool.getChallengeRank)) as [ChallengeRankEntry[]][];
    expect(ranks.map(({ rankScore }) => rankScore)).toEqual(ranks.map((_, index) => index + 1));
    for (const [index, { score }] of ranks.slice(1).entries()) expect(score).toBeLessThan(ranks[index].score);
    expect(await answersOf(ServerTool.getUserChallengeRank)).toEqual([[null]]);
  });

  test.each(['UTC', 'Asia/Kolkata', 'America/St_Johns'])('each boss stays a whole day in %s', async (zone) => {
    vi.stubEnv('TZ', zone);
    const { platform, answersOf } = await startClient();
    ServerTool.offline = true;
    const infoAt = async (hours: number, minutes: number) => {
      platform.time = new Date(2026, 0, 5, hours, minutes).getTime();
      return (await answersOf(ServerTool.getChallengeInfo))[0][0];
    };
    const [midnight, nextMidnight] = [5, 6].map((day) => new Date(2026, 0, day).getTime());
    const today = { day: 20_458, startTime: midnight, endTime: nextMidnight - 1 };
    for (const hours of [0, 5, 12, 19, 23]) expect(await infoAt(hours, 59)).toMatchObject(today);
    expect(await infoAt(24, 0)).toMatchObject({ day: today.day + 1, startTime: nextMidnight });
  });

  test("the time is the device's, however the game ticks", async () => {
    const { platform, answersOf, shown } = await startClient();
    ServerTool.offline = true;
    await answersOf(ServerTool.syncTime);
    ServerTool.addSecTimeStamp(600);
    platform.time += 1000;
    expect([await answersOf(ServerTool.syncTime), shown]).toEqual([[[platform.time]], []]);
  });
});
