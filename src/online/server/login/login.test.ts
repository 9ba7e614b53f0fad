import { describe, expect, test, vi } from 'vitest';
import { CD } from '../../../base/define/CD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { stub } from '../../../base/testStubs.ts';
import { CCTools } from '../../../base/utils/CCTools.ts';
import { AFUtils } from '../../AFUtils.ts';
import { TDUtils } from '../../analytics/TDUtils.ts';
import { ChannelConfig } from '../../channel/ChannelConfig.ts';
import { type LoginRecord, LoginRecordKey } from '../loginRecord.ts';
import { ServerTool } from '../ServerTool.ts';
import { recordDigest } from '../signing.ts';
import { startClient } from '../testClient.ts';
import { type LaunchQuery, loginPorts } from './ports.ts';

type PlatformName = keyof typeof CD.PlatformType;

const RECORD: LoginRecord = { uid: 'u1', token: 't1', nickName: 'Zo%C3%AB', avatar: 'https://faces.test/1' };

/** A client on a platform whose own login has worked. */
async function startOn(name: PlatformName, record = RECORD) {
  const client = await startClient();
  stub(ChannelConfig, { platform: CD.PlatformType[name] });
  for (const key of Object.values(LoginRecordKey)) CCTools.saveRecord(record, key);
  const runtime = {
    appId: 'app',
    login: vi.fn(async (): Promise<{ code?: string; anonymousCode?: string }> => ({ code: 'c1', anonymousCode: 'a1' })),
    launchQuery: vi.fn((): LaunchQuery | null => null),
    onShow: vi.fn<(handler: (query: LaunchQuery | null) => void) => void>(),
  };
  const publisher = { login: vi.fn(async () => ({ uid: 'p1', sign: 's1' })), roleCreate: vi.fn() };
  loginPorts.miniGame = runtime;
  loginPorts.publisher = publisher;
  const sent = (path: string) => client.server.requests.filter((seen) => seen.path === path).map(({ body }) => body);
  return { ...client, runtime, publisher, sent };
}

const PLACE = { area: 2, saveid: 2 };

test.each<[PlatformName, string, object]>([
  ['Null', 'login', { channel: 10, code: 't1', ...PLACE }],
  ['WeChat', 'login/wx150', { channel: 0, code: 'c1', invite_uid: null, ...PLACE }],
  ['Byte', 'login/tt150', { channel: 1, code: 'c1', invite_uid: null, appid: 'app', anonymous_code: 'a1', ...PLACE }],
  ['TapTap', 'login/tap211', { channel: 10, code: 't1', ...PLACE }],
  ['Google', 'login/user', { channel: 11, code: 't1', ...PLACE }],
  ['Hykb', 'login/hy211', { channel: 12, code: 't1', ...PLACE }],
  ['Qoo', 'login/user', { channel: 13, code: 't1', ...PLACE }],
  ['Bramor', 'login/bramor', { channel: 14, code: 'u1', sign: 't1', ...PLACE }],
  ['Pelvar', 'login/pvr', { channel: 15, code: 'p1', sign: 's1', ...PLACE }],
])('%s logs in at "%s", and the pre-login then knows the account', async (name, path, body) => {
  const { answersOf, sent } = await startOn(name);
  ServerTool.areaId = PLACE.area;
  ServerTool.saveId = PLACE.saveid;
  expect(await answersOf(ServerTool.prelogin)).toEqual([[true, null]]);
  expect(await answersOf(ServerTool.login)).toEqual([[true]]);
  expect([sent(path), ServerTool.isLogin, ServerTool.uid]).toEqual([[body], true, 100_001]);
  expect(await answersOf(ServerTool.downloadData)).toEqual([['']]);
  expect(await answersOf(ServerTool.prelogin)).toMatchObject([[true, { saveid: 2 }]]);
});

test('the test platform makes a token once', async () => {
  const { answersOf, sent } = await startOn('Null', { token: '' });
  await answersOf(ServerTool.login);
  await answersOf(ServerTool.login);
  const [first, second] = sent('login');
  expect([first, second]).toEqual([expect.objectContaining({ code: expect.stringMatching(/^\d{9}$/) }), first]);
});

test('a Bramor visitor is known by the token alone, and only a new player is reported as created', async () => {
  const { answersOf, sent } = await startOn('Bramor', { token: 'temp_1' });
  const [created, profile] = [vi.fn(), vi.fn()];
  stub(AFUtils, { createCharacter: created });
  stub(TDUtils, { userSetOnce: profile, setSuperProperties: profile });
  await answersOf(ServerTool.login);
  await answersOf(ServerTool.login);
  expect(sent('login/bramor')[0]).toEqual({ channel: 14, sign: 'temp_1', area: 1, saveid: 1 });
  expect(await answersOf(ServerTool.prelogin)).toEqual([[true, { area: 1, saveid: 1 }]]);
  expect(created.mock.calls).toEqual([[100_001]]);
  // Whoever reads the analytics must not learn the token, which opens the visitor's game.
  const openId = recordDigest('temp_1');
  expect(profile).toHaveBeenLastCalledWith(expect.objectContaining({ role_id: '100001', open_id: openId }));
  expect(JSON.stringify(profile.mock.calls)).not.toContain('temp_1');
});

test.each<[PlatformName, string[]]>([
  ['Bramor', ['Zoë']],
  ['Hykb', ['Zoë']],
  ['TapTap', ['Zo%C3%AB', 'Renamed']],
])('%s uploads the names %j', async (name, names) => {
  const { answersOf, sent } = await startOn(name);
  await answersOf(ServerTool.login);
  await answersOf(ServerTool.login);
  for (const key of Object.values(LoginRecordKey)) CCTools.saveRecord({ ...RECORD, nickName: 'Renamed' }, key);
  await answersOf(ServerTool.login);
  expect(sent('userinfo/update')).toEqual(names.map((nickname) => ({ nickname, avatar: RECORD.avatar })));
  expect(ServerTool.nickname).toBe(names.at(-1));
});

test('an invisible name of the platform is not uploaded, but the picture is', async () => {
  const { answersOf, sent } = await startOn('Bramor', { ...RECORD, nickName: '\u3164' });
  await answersOf(ServerTool.login);
  expect(sent('userinfo/update')).toEqual([{ nickname: '', avatar: RECORD.avatar }]);
});

test('an invisible name that an older version has stored gives way to that of the platform', async () => {
  const { answersOf, server } = await startOn('Bramor');
  await answersOf(ServerTool.login);
  await server.db.change('UPDATE players SET nickname = :nickname', { nickname: '\u3164' });
  await answersOf(ServerTool.login);
  expect(ServerTool.nickname).toBe('Zoë');
});

describe('failures', () => {
  test.each<[PlatformName, object | 'down' | 'notJson', unknown[][], string]>([
    ['Bramor', 'down', [[false, -1]], 'toast_request_fail'],
    ['Bramor', 'notJson', [[false, -1]], 'toast_request_fail'],
    ['Bramor', { code: 200, data: {} }, [[false, -1]], 'toast_request_fail'],
    ['WeChat', 'down', [[false, -2]], 'toast_request_fail'],
    ['Bramor', { code: 1004 }, [[false, 1004]], 'toast_err_code_1004'],
    ['Bramor', { code: 2002 }, [], 'exit dialog'],
    ['Null', { code: 2002 }, [[false, 2002]], 'toast_err_code_2002'],
  ])('on %s, %j leaves the player logged out', async (name, fault, answers, message) => {
    const { server, answersOf, shown } = await startOn(name);
    server.fail('*', fault);
    expect([await answersOf(ServerTool.login), shown, ServerTool.isLogin]).toEqual([answers, [message], false]);
  });

  test('a banned player logs in with a negative permission', async () => {
    const { answersOf } = await startOn('Bramor');
    await answersOf(ServerTool.login);
    await answersOf((done) => ServerTool.banSelf('open gm', done));
    expect([await answersOf(ServerTool.login), GConfig.permission]).toEqual([[[true]], -1]);
  });

  test.each([
    [3, [true, null]],
    [4, [false, null]],
  ])('the pre-login is sent four times: %i failures', async (failures, answer) => {
    const { server, answersOf, shown, sent } = await startOn('Null');
    server.fail('*', 'down', failures);
    expect([await answersOf(ServerTool.prelogin), sent('login/pre').length, shown.length]).toEqual([
      [answer],
      4,
      failures,
    ]);
  });

  test('a platform without a login answers false', async () => {
    const { answersOf } = await startOn('Oppo');
    expect([await answersOf(ServerTool.prelogin), await answersOf(ServerTool.login)]).toEqual([
      [[false, null]],
      [[false]],
    ]);
  });

  test('the WeChat runtime gets two tries, and a result without a code fails', async () => {
    const { answersOf, runtime, wait } = await startOn('WeChat');
    runtime.login.mockRejectedValue(new Error('busy'));
    const answers = await answersOf(ServerTool.login);
    await wait(5);
    expect([answers, runtime.login.mock.calls.length]).toEqual([[[false]], 2]);
    runtime.login.mockResolvedValue({});
    expect(await answersOf(ServerTool.login)).toEqual([[false, -1]]);
  });

  test('the publisher is asked once a second until it answers, and the player is told', async () => {
    const { answersOf, publisher, wait, shown } = await startOn('Pelvar');
    publisher.login.mockRejectedValue(new Error('busy'));
    const answers = await answersOf(ServerTool.login);
    await wait(4);
    expect([answers, publisher.login.mock.calls.length, shown]).toEqual([[], 5, []]);
    await wait(11);
    expect(shown).toEqual(['toast_request_fail']);
    publisher.login.mockResolvedValue({ uid: 'p1', sign: 's1' });
    await wait(1);
    expect([answers, publisher.roleCreate.mock.calls]).toMatchObject([[[true]], [[{ roleName: 'uid:100001' }]]]);
  });
});

test('a share is reported at the launch and once on each return to the foreground', async () => {
  const { server, answersOf, runtime, sent } = await startOn('Byte');
  runtime.launchQuery.mockReturnValueOnce({ uid: '41' });
  await answersOf(ServerTool.login);
  await answersOf(ServerTool.login);
  for (const query of [{ uid: 42 }, {}, null]) for (const [handler] of runtime.onShow.mock.calls) handler(query);
  await server.idle();
  expect(sent('share/add')).toEqual([{ share_uid: 41 }, { share_uid: 42 }]);
});
