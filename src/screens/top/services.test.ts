import { beforeEach, describe, expect, it, vi } from 'vitest';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import { stub } from '../../base/testStubs.ts';
import { assets, engine, Node } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import type { Answer } from '../../online/server/request.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../../record/GRecord.ts';
import { ViewConfirm } from '../confirm/ViewConfirm.ts';
import { GViewTop } from '../GViewTop.ts';
import { screenFlags } from '../screenFlags.ts';
import { type ScreenGame, startScreens, testAssets } from '../testKit.ts';

const { PlatformType } = CD;

let game: ScreenGame;
let exits: number;

async function start(host: object | null = null): Promise<void> {
  game = await startScreens(createTestPlatform({ assets: testAssets(), host }), {
    CurrencyData: [
      { id: GD.ItemId.Diamond, name: 'Diamond', rate: 0 },
      { id: GD.ItemId.Meat, name: 'Berries', rate: 4 },
    ],
  });
  exits = 0;
  ChannelConfig.exitGame = () => void exits++;
}

beforeEach(async () => {
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  await start();
});

/** The questions that stand open, the last one first. */
const questions = (): ViewConfirm[] => game.root.getComponentsInChildren(ViewConfirm).reverse();

describe('a question that ends the game', () => {
  it('comes once for a banned account and for a fast clock, but for every lost login', async () => {
    for (const event of [GD.OnMessage.BanPermission, GD.OnMessage.CheatTip, GD.OnMessage.LoginErrorExit]) {
      GConfig.emitEvent(event);
      GConfig.emitEvent(event);
    }
    await game.play(3);
    expect(questions().map(({ rtTips }) => rtTips.text.split('\n')[0])).toEqual([
      'lb_login_error_exit_tips',
      'lb_login_error_exit_tips',
      'lb_cheat_desc',
      'lb_ban_permission_tips',
    ]);
    questions()[0].onClickConfirm();
    expect(exits).toBe(1);
  });

  it.each([
    ['the answer', (done?: (ok: boolean) => void) => done?.(true), 0, 1],
    ['three seconds', () => {}, 2.9, 0],
    ['three seconds', () => {}, 3.1, 1],
  ])('waits for %s before it exits to the other record', async (_, changeSaveid, seconds, expected) => {
    const change = vi.fn((_slot: number, done?: Answer) => changeSaveid(done ?? undefined));
    ServerTool.changeSaveid = change;
    GConfig.emitEvent(GD.OnMessage.BanPermission);
    await game.play(3);
    questions()[0].onClickCancel();
    await game.play(seconds * 60);
    expect(change).toHaveBeenCalledWith(2, expect.anything());
    expect(exits).toBe(expected);
    await game.play(4 * 60);
    expect(exits).toBe(1);
  });
});

it('goes on only after the server has accepted the record', async () => {
  const answers = [false, true];
  ServerTool.checkCheat = (_body, done) => void engine.platform.setTimer(() => done?.(answers.shift() ?? true), 50);
  const goOn = vi.fn();
  GViewTop.forceCheckCheat(goOn);
  expect(game.isBlocked).toBe(true);
  await game.play(10);
  expect([goOn.mock.calls.length, game.isBlocked]).toEqual([0, false]);
  questions()[0].onClickConfirm();
  await game.play(10);
  expect([goOn.mock.calls.length, game.isBlocked, game.views]).toEqual([1, false, []]);
});

it('sends the record once, however often the player is asked before it has arrived', async () => {
  const uploads: (Answer | undefined)[] = [];
  ServerTool.offline = false;
  ServerTool.checkCheat = (_body, done) => void uploads.push(done);
  const goOn = vi.fn();
  GRecord.saveGameRecord();
  GViewTop.forceCheckCheat(goOn);
  for (let tries = 0; tries < 2; tries++) {
    await game.play(9 * 60);
    expect(game.isBlocked).toBe(false);
    questions()[0].onClickConfirm();
    await game.play(3);
  }
  expect([uploads.length, goOn.mock.calls.length, game.isBlocked]).toEqual([1, 0, true]);
  uploads[0]?.(true);
  expect([goOn.mock.calls.length, game.isBlocked]).toEqual([1, false]);

  GRecord.saveGameRecord();
  GViewTop.forceCheckCheat(goOn);
  await game.play(40 * 60);
  uploads[1]?.(true);
  questions()[0].onClickConfirm();
  await game.play(3);
  expect([uploads.length, goOn.mock.calls.length]).toEqual([2, 2]);
});

it('asks the server again by itself when the question does not load either', async () => {
  let isOnline = false;
  vi.spyOn(assets.bundle('game')!, 'load').mockRejectedValue(new Error('offline'));
  const check = vi.fn((_body: unknown, done?: Answer) => done?.(isOnline));
  ServerTool.checkCheat = check;
  const goOn = vi.fn();
  GViewTop.forceCheckCheat(goOn);
  await game.play(2 * 60);
  expect([goOn.mock.calls.length, check.mock.calls.length, game.isBlocked]).toEqual([0, 1, true]);
  isOnline = true;
  await game.play(2 * 60);
  expect([goOn.mock.calls.length, game.isBlocked]).toEqual([1, false]);
});

describe('binding an account', () => {
  type Login = (token: string, name: string, avatar?: string) => void;
  /** An app whose login is answered by hand. */
  const unanswered: Login = () => {};
  const host = { jsCbLoginTap: unanswered, jsCbLoginGoogle: unanswered, jsCbFailLoginTap: () => {} };
  const bind = async (app: object | null, platform: CD.PlatformType, offline = false) => {
    await start(app);
    stub(ChannelConfig, { platform });
    ServerTool.offline = offline;
    ServerTool.bindOpenid = (token, done) => done?.(token === 'good');
    const done = vi.fn();
    GViewTop.bindAccount(done);
    return done;
  };

  it('keeps the login, and a name that is badly encoded as it came', async () => {
    const done = await bind(host, PlatformType.TapTap);
    expect(game.isBlocked).toBe(true);
    host.jsCbLoginTap('good', '%E5%B0%8F%', 'face.png');
    host.jsCbLoginTap('good', 'again');
    expect(done.mock.calls).toEqual([[true]]);
    expect(JSON.parse(game.platform.stored.get('js_save_tap_login') ?? '')).toEqual({
      token: 'good',
      nickName: '%E5%B0%8F%',
      avatar: 'face.png',
    });
    expect(GRecord.getResItemCount(GD.ItemId.Diamond)).toBe(100);
    expect([screenFlags.newBind, game.isBlocked]).toEqual([true, false]);
  });

  it.each<[string, object | null, CD.PlatformType, boolean, number]>([
    ['without an app', null, PlatformType.TapTap, false, 0],
    ['offline', host, PlatformType.TapTap, true, 0],
    ['when the app never answers', host, PlatformType.Google, false, 61],
    ['when the app never answers a login that holds the input', host, PlatformType.TapTap, false, 61],
  ])('fails %s', async (_, app, platform, offline, seconds) => {
    const done = await bind(app, platform, offline);
    await game.play(seconds * 60 + 3);
    expect(done.mock.calls).toEqual([[false]]);
    expect([game.toasts, game.isBlocked]).toEqual([['toast_bind_fail'], false]);
  });

  it('tries again without a word of the try before', async () => {
    const first = await bind(host, PlatformType.Google);
    const second = vi.fn();
    GViewTop.bindAccount(second);
    host.jsCbLoginGoogle('good', 'Pip');
    await game.play(2 * 60);
    expect(game.toasts).not.toContain('toast_bind_fail');
    await game.play(60 * 60);
    expect([first.mock.calls, second.mock.calls, game.toasts]).toEqual([[[false]], [[true]], []]);
  });

  it('lets the player tap nothing until the server has answered', async () => {
    await bind(host, PlatformType.Google);
    let answer: Answer | undefined;
    ServerTool.bindOpenid = (_, done) => {
      answer = done;
    };
    const blocked = [game.isBlocked];
    host.jsCbLoginGoogle('good', 'Pip');
    blocked.push(game.isBlocked);
    answer?.(true);
    expect([...blocked, game.isBlocked]).toEqual([false, true, false]);
  });

  it('says nothing when the player turns it down', async () => {
    const done = await bind(host, PlatformType.TapTap);
    host.jsCbFailLoginTap();
    await game.play(3);
    expect([done.mock.calls, game.toasts, game.isBlocked]).toEqual([[[false]], [], false]);
  });

  it('fails when the server refuses', async () => {
    const done = await bind(host, PlatformType.TapTap);
    host.jsCbLoginTap('bad', 'Pip');
    expect(done.mock.calls).toEqual([[false]]);
    expect([game.platform.stored.has('js_save_tap_login'), game.isBlocked]).toEqual([false, false]);
  });
});

it('a missing item shows a toast, and its sources only if it has an exchange rate', async () => {
  GViewTop.itemNotEnough(GD.ItemId.Diamond);
  GViewTop.itemNotEnough(GD.ItemId.Meat);
  await game.play(4);
  // The screen that tells where is not among the assets of this test.
  expect(game.toasts).toEqual(['toast_res_not_enough Diamond', 'toast_res_not_enough Berries', 'toast_request_fail']);
});

it('an explanation points to the middles of the upper and lower edge', () => {
  const node = engine.scene.addChild(new Node());
  node.setSize(60, 100);
  node.setAnchor(0.5, 0);
  node.setPosition(200, 300);
  GViewTop.showViewInfo(node, 'Berries', 'Sweet.');
  expect(game.record.take(GD.OnMessage.ShowResInfo)).toEqual([
    [{ x: 200, y: 400 }, { x: 200, y: 300 }, 'Berries', 'Sweet.', 0xffffff],
  ]);
});

it('an ad counts once, and players without ads are rewarded without one', () => {
  const reward = vi.fn();
  const show = vi.fn((_ad: unknown, done?: () => void) => {
    GConfig.emitEvent(GD.OnMessage.WatchRewardAdSuccess);
    done?.();
  });
  stub(ChannelConfig, { showRewardAd: show });
  GViewTop.showRewardAd(1, reward);
  GRecord.addResTime(0, 1, { save: false, toast: false });
  GViewTop.showRewardAd(1, reward);
  expect([reward.mock.calls.length, show.mock.calls.length, GRecord.getAdCount()]).toEqual([2, 1, 1]);
  expect(game.record.take(GD.OnMessage.WatchRewardAdSuccess)).toHaveLength(2);
});
