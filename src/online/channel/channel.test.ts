import { beforeEach, describe, expect, it, vi } from 'vitest';
import { GMusic } from '../../base/audio/GMusic.ts';
import { DBManager } from '../../base/data/DBManager.ts';
import { CCD } from '../../base/define/CCD.ts';
import { CD } from '../../base/define/CD.ts';
import { GD } from '../../base/define/GD.ts';
import { GConfig } from '../../base/events/GConfig.ts';
import type { DbChannel } from '../../base/tables/index.ts';
import { startEngine } from '../../engine/index.ts';
import { createTestPlatform, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { TDUtils } from '../analytics/TDUtils.ts';
import { ServerTool } from '../server/ServerTool.ts';
import { loadChannelAdapter } from './adapters.ts';
import { Channel } from './Channel.ts';
import { ChannelConfig } from './ChannelConfig.ts';
import { REWARD_AD_TIMEOUT } from './rewardAds.ts';

const { PlatformType } = CD;

/** A host that answers only when the test calls one of the slots that the game has put on it. */
const createHost = () => ({
  showRewardedAd: vi.fn(),
  jsPayBramor: vi.fn(),
  jsOpenUrl: vi.fn(),
  analytics: { track: vi.fn() },
  showRewardedAdResult(_result: number) {},
  jsCbPayBramor() {},
  jsFailPayBramor(_code: string) {},
});

let host: ReturnType<typeof createHost>;
let platform: TestPlatform;
let holds: number;

beforeEach(() => {
  vi.restoreAllMocks();
  host = createHost();
  platform = createTestPlatform({ host });
  startEngine(platform);
  holds = 0;
  GConfig.onEvent(GD.OnMessage.ShowWaitBlock, (isOn) => {
    holds += isOn ? 1 : -1;
  });
});

async function setUp(channel: CD.PlatformType, more: Partial<DbChannel> = {}): Promise<void> {
  vi.spyOn(DBManager, 'getDbChannel').mockReturnValue({ ...CCD.NullConfig, channel, ...more });
  await loadChannelAdapter();
  ChannelConfig.initChannelConfig();
}

const events = () => host.analytics.track.mock.calls.map(([event]) => event.eventName);

it.each([
  ['an app, which answers nothing', { jsSetClipboardData: () => {} }, 'copied'],
  ['a browser that copies', { jsSetClipboardData: async () => true }, 'copied'],
  ['a browser that refuses', { jsSetClipboardData: async () => false }, 'failed'],
  ['an app that cannot copy', {}, 'failed'],
])('says that a text was copied only when it was: %s', async (_name, functions, expected) => {
  await setUp(PlatformType.Bramor);
  platform.host = functions;
  const outcome = new Promise((resolve) => {
    Channel.instance.setClipboardData(
      '100042',
      () => resolve('copied'),
      () => resolve('failed'),
    );
  });
  expect(await outcome).toBe(expected);
});

describe('a rewarded ad', () => {
  beforeEach(() => setUp(PlatformType.Bramor));

  function request(): string[] {
    const outcomes: string[] = [];
    const [watched, closed, notShown] = ['watched', 'closed', 'not shown'].map((name) => () => outcomes.push(name));
    ChannelConfig.showRewardAd(0, watched, closed, notShown);
    return outcomes;
  }

  it.each([
    [0, 'watched'],
    [1, 'closed'],
    [2, 'not shown'],
  ])('with the result %i is %s, once, however often the host answers', (result, outcome) => {
    const resume = vi.spyOn(GMusic, 'resumeBGM');
    const outcomes = request();
    expect(holds).toBe(1);
    host.showRewardedAdResult(result);
    host.showRewardedAdResult(0);
    expect([outcomes, holds, resume.mock.calls.length]).toEqual([[outcome], 0, 1]);
  });

  it('is not shown while another one is', () => {
    const [first, second] = [request(), request()];
    host.showRewardedAdResult(0);
    expect([first, second, host.showRewardedAd.mock.calls.length, holds]).toEqual([['watched'], ['not shown'], 1, 0]);
  });

  it('lets the game go on when the host is silent, and still rewards a late answer', () => {
    const resume = vi.spyOn(GMusic, 'resumeBGM');
    const outcomes = request();
    platform.advance(REWARD_AD_TIMEOUT);
    expect([holds, resume.mock.calls.length]).toEqual([0, 1]);
    host.showRewardedAdResult(0);
    expect([outcomes, holds]).toEqual([['watched'], 0]);
  });

  it('that timed out is not paid by the next one', () => {
    const first = request();
    platform.advance(REWARD_AD_TIMEOUT);
    const second = request();
    host.showRewardedAdResult(0);
    expect([first, second, holds]).toEqual([[], ['watched'], 0]);
  });
});

describe('a payment', () => {
  function pay(): unknown[] {
    const outcomes: unknown[] = [];
    Channel.instance.pay(
      'jf52',
      3,
      0.99,
      false,
      (order) => {
        outcomes.push('paid');
        order?.finish();
      },
      (code) => outcomes.push(code),
    );
    return outcomes;
  }

  async function setUpBramor(order: { order_id: string } | 'test' | null) {
    await setUp(PlatformType.Bramor);
    vi.spyOn(ServerTool, 'getPayedRecharge').mockImplementation((done) =>
      done?.([{ orderId: 'A1', prodId: 'jf52', subId: '3' }]),
    );
    vi.spyOn(ServerTool, 'createRechargeOrder').mockImplementation((_product, _sub, done) => done?.(order));
    return vi.spyOn(ServerTool, 'finishRecharge').mockImplementation(() => {});
  }

  it('goes to the host one at a time, and is granted and closed once', async () => {
    const finish = await setUpBramor({ order_id: 'A1' });
    const [first, second] = [pay(), pay()];
    host.jsCbPayBramor();
    host.jsCbPayBramor();
    expect(host.jsPayBramor.mock.calls).toEqual([
      [
        '{"prodId":"jf52","prodName":"","orderId":"A1","amount":0.99,"giftId":3,"uid":-1,"name":"uid:-1","lv":1,"area":1,"areaName":"1区"}',
      ],
    ]);
    expect([first, second, finish.mock.calls, holds]).toEqual([['paid'], ['-5'], [['A1']], 0]);
    expect(events()).toEqual(['pay_trigger', 'pay_succee_cl']);
  });

  it("that fails passes on the host's code, and makes way for the next", async () => {
    const finish = await setUpBramor({ order_id: 'A1' });
    const outcomes = pay();
    host.jsFailPayBramor('77');
    expect([outcomes, pay(), finish.mock.calls]).toEqual([['77'], [], []]);
  });

  it.each([null, 'test'] as const)('without an order (%s) never reaches the host', async (order) => {
    await setUpBramor(order);
    expect([pay(), host.jsPayBramor.mock.calls, events(), holds]).toEqual([['-1'], [], [], 0]);
  });

  it('that the server hears of late is granted, even if it hears of an older one before', async () => {
    await setUpBramor(null);
    const ids = ['A1', 'A2'];
    let listed: string[] = [];
    vi.mocked(ServerTool.createRechargeOrder).mockImplementation((_product, _sub, done) =>
      done?.({ order_id: ids.shift()! }),
    );
    vi.mocked(ServerTool.getPayedRecharge).mockImplementation((done) =>
      done?.(listed.map((orderId) => ({ orderId, prodId: 'jf52', subId: '3' }))),
    );
    const older = pay();
    host.jsCbPayBramor();
    platform.advance(8000);
    const newer = pay();
    host.jsCbPayBramor();
    for (const paid of [['A1'], [], ['A2']]) {
      listed = paid;
      platform.advance(40_000);
    }
    expect([older, newer]).toEqual([['paid'], ['paid']]);
  });

  it('that the Qoo store reports late, and by an id of its own, is granted once the store lists it', async () => {
    const sold: object[] = [];
    const early = [null, '[]'];
    const call = (slot: string, ...values: unknown[]) => Reflect.get(host, slot)(...values);
    const consumed = vi.fn();
    Object.assign(host, {
      jsPayQoo: (product_id: string, cpOrderId: string) =>
        sold.push({ purchase_id: `P${sold.length}`, token: 'T', product_id, cpOrderId }),
      jsRestoreQoo() {
        const list = early.length > 0 ? early.shift() : JSON.stringify(sold);
        platform.setTimer(() => (list ? call('jsCbRestoreQoo', list) : call('jsFailRestoreQoo', '5')), 100);
      },
      jsConsumeQoo: consumed,
    });
    await setUp(PlatformType.Qoo);
    const pending = pay();
    call('jsFailPayQoo', '7');
    platform.advance(1000);
    const open = pay();
    // The store answers only the later of two questions that are asked at once.
    for (const id of ['P0', 'P1']) call('jsCbPayQoo', 'theirs', id, 'T');
    platform.advance(60_000);
    expect([pending, open, consumed.mock.calls.map(([id]) => id)]).toEqual([['7', 'paid'], ['paid'], ['P0', 'P1']]);
  });

  it.each([
    [PlatformType.Null, 'paid'],
    [PlatformType.Oppo, '-6'],
  ])('on platform %i, which has no store, ends in "%s"', async (channel, outcome) => {
    await setUp(channel);
    expect(pay()).toEqual([outcome]);
  });
});

it('shows the banner on the views that have one, until banners are removed', async () => {
  await setUp(PlatformType.Bramor, { getViewAdMode: () => ({ id: 1, [GD.View.ViewMail]: CCD.Ad.Banner }) });
  const shown: boolean[] = [];
  for (const step of [
    () => GConfig.viewOnStart('mail', GD.View.ViewMail),
    () => GConfig.viewOnStart('question', GD.View.ViewConfirm),
    () => GConfig.viewOnClose('question'),
    () => Object.assign(ChannelConfig, { removeBanner: true }),
    () => GConfig.viewOnStart('mail again', GD.View.ViewMail),
  ]) {
    step();
    shown.push(Channel.instance.bannerActive);
  }
  expect(shown).toEqual([true, false, true, false, false]);
});

it('opens web addresses only', async () => {
  await setUp(PlatformType.Bramor);
  for (const address of ['javascript:alert(1)', 'file:///etc', 'https://a.test/']) ChannelConfig.openUrl(address);
  expect(host.jsOpenUrl.mock.calls).toEqual([['https://a.test/']]);
});

it('places an ad that is wider than the screen at its width', () => {
  const style = {
    width: 800,
    height: 200,
    originX: 0.5,
    originY: 0,
    anchorX: 0.5,
    anchorY: 0,
    offsetX: 0,
    offsetY: 10,
  };
  expect(new Channel().getStyle(style, 400, 700)).toEqual({ left: 0, top: 590, width: 400 });
});

it.each([
  [PlatformType.Bramor, ['funnel_start', 'main_task']],
  [PlatformType.TapTap, []],
])('analytics wait until the channel is known, then platform %i sends %j', async (channel, expected) => {
  TDUtils.funnelStart(0);
  expect(events()).toEqual([]);
  await setUp(channel);
  TDUtils.mainTask(1);
  expect(events()).toEqual(expected);
});
