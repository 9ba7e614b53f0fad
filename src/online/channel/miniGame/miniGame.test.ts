import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DBManager } from '../../../base/data/DBManager.ts';
import { DictManager } from '../../../base/data/DictManager.ts';
import { CCD } from '../../../base/define/CCD.ts';
import { CD } from '../../../base/define/CD.ts';
import { GD } from '../../../base/define/GD.ts';
import { GConfig } from '../../../base/events/GConfig.ts';
import { isWorldPaused } from '../../../base/events/worldPause.ts';
import type { DbChannel } from '../../../base/tables/index.ts';
import { stub } from '../../../base/testStubs.ts';
import { startEngine } from '../../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../../engine/platform/testPlatform.ts';
import { createMiniGameHost } from '../../platform/createMiniGameHost.ts';
import { ServerTool } from '../../server/ServerTool.ts';
import { loadChannelAdapter } from '../adapters.ts';
import { Channel } from '../Channel.ts';
import { ChannelConfig } from '../ChannelConfig.ts';
import { ReconnectingSocket } from './ReconnectingSocket.ts';
import { RollingRecorder } from './RollingRecorder.ts';
import type { Request, SocketTask } from './runtime.ts';

const { PlatformType } = CD;

let platform: TestPlatform;
let host: ReturnType<typeof createMiniGameHost>;

beforeEach(() => {
  platform = createTestPlatform();
  host = createMiniGameHost(platform);
  platform.host = host;
  startEngine(platform);
});

async function setUp(channel: CD.PlatformType, more: Partial<DbChannel> = {}): Promise<void> {
  stub(DBManager, { getDbChannel: () => ({ ...CCD.NullConfig, channel, ...more }) });
  await loadChannelAdapter();
  ChannelConfig.initChannelConfig();
}

/** Lets time pass, and the promises between the timers settle. */
async function pass(seconds: number): Promise<void> {
  for (let tenths = 0; tenths < seconds * 10; tenths++) {
    await new Promise(setImmediate);
    platform.advance(100);
  }
}

describe('rewarded ads', () => {
  it.each([
    { reward: ['a', 'b', 'c'], tries: 4 },
    { reward: [], tries: 0 },
  ])('tries the units $reward in turn, gives up after 10 s and then leaves them alone', async ({ reward, tries }) => {
    const units: string[] = [];
    const create = host.miniGame.createRewardedVideoAd;
    host.miniGame.createRewardedVideoAd = (options) => {
      units.push(options.adUnitId);
      return { ...create(options)!, onLoad() {}, onError: (fail) => void platform.setTimer(() => fail({}), 0) };
    };
    await setUp(PlatformType.WeChat, { reward });
    const notShown = vi.fn();
    ChannelConfig.showRewardAd(1, undefined, undefined, notShown);
    await pass(9.5);
    expect(notShown).not.toHaveBeenCalled();
    await pass(20);
    const setTimer = vi.spyOn(platform, 'setTimer');
    await pass(20);
    expect([notShown.mock.calls.length, setTimer.mock.calls.length]).toEqual([1, 0]);
    expect([units.length, new Set(units.slice(0, 3)), units[3]]).toEqual([tries, new Set(reward), units[0]]);
  });
});

describe('an interstitial', () => {
  it.each([
    { errCode: 2002, isReady: true, loads: 1 },
    { errCode: 1004, isReady: false, loads: 2 },
  ])('refused with $errCode pauses and completes once, stays ready: $isReady', async ({ errCode, ...expected }) => {
    const create = host.miniGame.createInterstitialAd;
    const load = vi.fn();
    host.miniGame.createInterstitialAd = (options) => ({
      ...create(options)!,
      load,
      show: () => Promise.reject({ errCode }),
    });
    await setUp(PlatformType.WeChat, { inter: 'unit' });
    const completed = vi.fn();
    Channel.registerMessage(CD.MessageKey.ShowInterAdComplete, completed);
    await pass(1);
    ChannelConfig.showInterAd();
    expect(isWorldPaused()).toBe(true);
    await pass(100);
    expect([completed.mock.calls.length, isWorldPaused()]).toEqual([1, false]);
    expect({ isReady: Channel.instance.hasInterAd, loads: load.mock.calls.length }).toEqual(expected);
  });
});

it('the game portal blocks the game until it closes, also if the player returns to the app meanwhile', async () => {
  const close = vi.fn<(closed: () => void) => void>();
  const create = host.miniGame.createCustomAd;
  host.miniGame.createCustomAd = (options) => ({ ...create(options)!, onHide: close });
  const gamePortal = { id: 'portal', width: 0, height: 0, originX: 0, originY: 0, anchorX: 0, anchorY: 0 };
  await setUp(PlatformType.WeChat, { gamePortal: { ...gamePortal, offsetX: 0, offsetY: 0 } });
  let blocks = 0;
  GConfig.onEvent(GD.OnMessage.ShowBlock, (isBlocked) => {
    blocks += isBlocked ? 1 : -1;
  });
  ChannelConfig.showGamePortal();
  ChannelConfig.showGamePortal();
  expect([blocks, isWorldPaused()]).toEqual([1, true]);
  close.mock.calls[0][0]();
  expect([blocks, isWorldPaused(), GConfig.curView]).toEqual([0, false, GD.View.ViewNull]);
});

describe('a payment through the runtime', () => {
  const CALLS = ['requestMidasPayment', 'requestGamePayment', 'openAwemeCustomerService'] as const;
  const { Android, Ios } = CD.System;
  const price = { currencyType: 'CNY', buyQuantity: 6 };
  const store = { ...price, mode: 'game', env: 0, platform: 'android' };

  it.each([
    [PlatformType.WeChat, { platform: Android }, [['requestMidasPayment', { ...store, offerId: 'o', zoneId: '1' }]]],
    [PlatformType.WeChat, { platform: Ios }, ['100000']],
    [PlatformType.Byte, { platform: Android }, [['requestGamePayment', { ...store, customId: 'pack' }]]],
    [PlatformType.Byte, { platform: Ios }, [['openAwemeCustomerService', { ...price, zoneId: '1', customId: 'pack' }]]],
    [PlatformType.Byte, { platform: Ios, appName: 'Toutiao' }, ['100000']],
    [PlatformType.Byte, { platform: Ios, SDKVersion: '2.63.0' }, ['100000']],
    [PlatformType.Byte, { SDKVersion: '1.54.0' }, []],
  ])('on platform %i with %j leads to %j', async (channel, device, expected) => {
    const info = { ...host.miniGame.getSystemInfoSync()!, ...device };
    host.miniGame.getSystemInfoSync = () => info;
    const outcomes: unknown[] = [];
    for (const call of CALLS) {
      host.miniGame[call] = ({ success, fail, ...order }: Request) => void outcomes.push([call, order]);
    }
    await setUp(channel, { offerId: 'o' });
    Channel.instance.pay('pack', 0, 6, false, undefined, (code) => outcomes.push(code));
    expect(outcomes).toEqual(expected);
  });
});

describe('the socket', () => {
  it.each([
    { code: 1006, reason: '', isClosed: false, attempts: 2 },
    { code: 1000, reason: 'interrupted', isClosed: false, attempts: 2 },
    { code: 1000, reason: 'done', isClosed: false, attempts: 1 },
    { code: 1006, reason: '', isClosed: true, attempts: 1 },
  ])('ended with $code $reason, closed by the game: $isClosed, makes $attempts attempts', async (ending) => {
    const onClose = vi.fn<SocketTask['onClose']>();
    const task = { readyState: 1, onClose, onOpen() {}, onError() {}, onMessage() {}, close() {} };
    const socket = new ReconnectingSocket({ ...host.miniGame, connectSocket: () => task }, 'wss://game.test');
    onClose.mock.calls[0][0](ending);
    await pass(4);
    if (ending.isClosed) socket.close();
    await pass(8);
    expect(onClose).toHaveBeenCalledTimes(ending.attempts);
  });
});

describe('the screen recorder', () => {
  function startRecorder() {
    const manager = host.miniGame.getGameRecorderManager()!;
    const start = vi.spyOn(manager, 'start');
    const recorder = new RollingRecorder(manager);
    recorder.start();
    return { recorder, start };
  }

  it('cuts after 30 s, keeps that clip and goes on; a short rest does not replace it', async () => {
    const { recorder, start } = startRecorder();
    await pass(40);
    const clip = recorder.video;
    recorder.stop();
    expect([clip?.endsWith('_clip'), recorder.video, start.mock.calls.length]).toEqual([true, clip, 2]);
  });

  it.each([
    [2, false],
    [10, true],
    [28, true],
  ])('stopped after %i s, has a video: %s, and never starts again by itself', async (seconds, hasVideo) => {
    const { recorder, start } = startRecorder();
    await pass(seconds);
    recorder.stop();
    await pass(40);
    expect([recorder.video !== null, start.mock.calls.length]).toEqual([hasVideo, 1]);
  });
});

describe("a payment through the publisher's kit", () => {
  const { UNPAY, PAYED, FINISHED } = CCD.OrderStatus;
  it.each([
    { paidFrom: 3, delivered: 1, toasts: [] },
    // Meanwhile another purchase had the open orders delivered.
    { paidFrom: 3, status: FINISHED, delivered: 1, toasts: [] },
    { paidFrom: 6, delivered: 1, toasts: ['toast_pay_arrives_later'] },
    { paidFrom: 99, delivered: 0, toasts: ['toast_pay_arrives_later'] },
  ])(
    'is in whole cents, and waits for a server that knows at question $paidFrom',
    async ({ paidFrom, status = PAYED, ...expected }) => {
      let questions = 0;
      stub(DictManager, { getString: (key) => key });
      stub(DBManager, { getShopGoodsList: () => undefined });
      stub(ServerTool, {
        createRechargeOrder: (_product, _subId, done) => done?.(JSON.parse('{"order_id":71}')),
        getRechargeOrder: (_id, done) => done?.({ status: ++questions >= paidFrom ? status : UNPAY }),
      });
      const pay = vi.spyOn(host.pelkit, 'pay').mockResolvedValue();
      const [toasts, paid]: [string[], ReturnType<typeof vi.fn<() => void>>] = [[], vi.fn()];
      GConfig.onEvent(GD.OnMessage.ShowToast, (text) => void toasts.push(text));
      await setUp(PlatformType.Pelvar, { serverAddress: 'api' });
      Channel.instance.pay('pack', 0, 19.9, false, paid);
      await pass(70);
      const order = { amount: 1990, attach: '71', productId: 'pack', cburl: 'http://localhost/api/pay/result_pvr' };
      expect(pay).toHaveBeenCalledExactlyOnceWith(expect.objectContaining(order));
      expect({ delivered: paid.mock.calls.length, toasts }).toEqual(expected);
    },
  );
});
