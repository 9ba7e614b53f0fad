import { describe, expect, it, vi } from 'vitest';
import { startTestServer, type TestServer } from '../../server/testServer.ts';
import { isAvailable } from '../../src/base/data/availability.ts';
import { CCD } from '../../src/base/define/CCD.ts';
import { CCTools } from '../../src/base/utils/CCTools.ts';
import { beginBoot, isPlayable } from '../../src/dev/boot.ts';
import { Channel } from '../../src/online/channel/Channel.ts';
import { ChannelConfig } from '../../src/online/channel/ChannelConfig.ts';
import type { Request } from '../../src/online/channel/miniGame/runtime.ts';
import { REWARD_AD_TIMEOUT } from '../../src/online/channel/rewardAds.ts';
import { createStandInHost } from '../../src/online/platform/createStandInHost.ts';
import { clearLogin, LoginRecordKey } from '../../src/online/server/loginRecord.ts';
import { ServerTool } from '../../src/online/server/ServerTool.ts';
import { GRecord } from '../../src/record/GRecord.ts';
import { gameRecord } from '../../src/record/live.ts';
import { rowsOf } from '../../src/record/rowsOf.ts';
import { findProduct } from '../../src/record/shop/products.ts';
import { GViewTop } from '../../src/screens/GViewTop.ts';
import { buyProduct } from '../../src/screens/offers/buyProduct.ts';
import { STORE_PATIENCE } from '../../src/start/launch/StoreLaunchScene.ts';
import { startGame } from '../../tools/game.ts';
import { Bot } from './bot/Bot.ts';
import { answerSheet, ordersOf, Sheet } from './purchases/purchaseCases.ts';

const { ChannelId } = CCD;
const AdSheet = { SitOut: -1, Close: 0 } as const;

type Functions = Record<string, unknown>;

interface Build {
  channel: CCD.ChannelId;
  /** What a new player taps on the launch scene. */
  signIn?: string[];
  /** The calls that the host or runtime must get, in this order. */
  calls: string[];
  /** What the player taps before the pay sheet shows. */
  payBy?: string;
  /** Whether a purchase that the game never heard of arrives at the next start. */
  restores?: boolean;
}

const builds = (build: Omit<Build, 'channel'>, ...channels: CCD.ChannelId[]) =>
  channels.map((channel) => ({ ...build, channel }));

const STORE_BUILDS: Build[] = [
  ...builds(
    { calls: ['login', 'createRewardedVideoAd', 'requestMidasPayment', 'exitMiniProgram'] },
    ...[ChannelId.WeChat, ChannelId.WeChatTest, ChannelId.WeChatToken],
  ),
  ...builds(
    { calls: ['login', 'createRewardedVideoAd', 'requestGamePayment', 'exitMiniProgram'] },
    ...[ChannelId.Byte, ChannelId.ByteTest],
  ),
  ...builds(
    { calls: ['login', 'enterGame', 'showRewardedVideoAd', 'pay', 'exitMiniProgram'], restores: true },
    ...[ChannelId.Pelvar, ChannelId.PelvarTest],
  ),
  ...builds(
    {
      signIn: ['btn_agree'],
      calls: ['jsWaitLoginTap', 'showRewardedAd', 'jsPayAliPay', 'jsExitGame'],
      payBy: 'btn_alipay',
      restores: true,
    },
    ...[ChannelId.Tap, ChannelId.TapTest],
  ),
  ...builds(
    {
      signIn: ['btn_agree'],
      calls: ['jsWaitLoginHykb', 'showRewardedAd', 'jsPayWeChat', 'jsExitGame'],
      payBy: 'btn_wechat',
      restores: true,
    },
    ChannelId.Hykb,
  ),
  ...builds(
    { signIn: ['btn_login'], calls: ['jsWaitLoginGoogle', 'tapon_reward_show', 'jsPayGoogle', 'jsExitGame'] },
    ChannelId.Google,
  ),
  ...builds(
    {
      signIn: ['btn_login'],
      calls: ['jsWaitLoginQoo', 'tapon_reward_show', 'jsPayQoo', 'jsConsumeQoo', 'jsExitGame'],
      restores: true,
    },
    ChannelId.Qoo,
  ),
  ...builds(
    { calls: ['jsWaitLoginBramor', 'showRewardedAd', 'jsPayBramor', 'jsExitGame'], restores: true },
    ChannelId.Bramor,
    ChannelId.BramorTest,
  ),
];

let server: TestServer;
let bot: Bot;
let host: Functions;
let calls: { name: string; values: unknown[] }[];

/** Notes the calls of the host's functions, and those of the runtime and the kits that it holds. */
function watch(functions: Functions): void {
  for (const [name, member] of Object.entries(functions)) {
    if (name === 'miniGame' || name === 'pelkit') watch(member as Functions);
    if (typeof member !== 'function') continue;
    functions[name] = (...values: unknown[]) => {
      calls.push({ name, values });
      return member(...values);
    };
  }
}

/** Shows the launch scene. */
async function launch({ channel }: Partial<Build>, stored?: ReadonlyMap<string, string>): Promise<void> {
  if (!stored) server = await startTestServer();
  const run = startGame();
  bot = new Bot(run);
  calls = [];
  run.platform.page = { ...run.platform.page, showEnd: vi.fn() };
  host = (await createStandInHost(run.platform, channel!)) as Functions;
  watch(host);
  run.platform.host = host;
  await beginBoot(run, { server, channel, stored });
}

async function untilStarted(isDone = isPlayable): Promise<void> {
  for (let seconds = 0; !isDone(); seconds++) {
    expect(seconds, 'seconds of the start').toBeLessThan(40);
    // Game time does not wait for the download of an adapter.
    await vi.dynamicImportSettled();
    await bot.wait(1);
  }
}

async function start(build: Partial<Build>, stored?: ReadonlyMap<string, string>): Promise<void> {
  await launch(build, stored);
  for (const button of stored ? [] : (build.signIn ?? [])) await bot.tap(button);
  await untilStarted();
}

/** What the caller of a rewarded ad hears within some seconds, in which a store also loads the next ad. */
async function requestAd(seconds = 11): Promise<string[]> {
  const heard: string[] = [];
  const hear = (what: string) => () => void heard.push(what);
  GViewTop.showRewardAd(1, hear('reward'), hear('no reward'), hear('no ad'));
  await bot.wait(seconds);
  return heard;
}

/** The diamond packs that the channel sells, the cheapest first. */
const packs = () =>
  rowsOf('ShopResData')
    .filter(isAvailable)
    .flatMap(({ prodId }) => (findProduct(prodId) ? { prodId, price: findProduct(prodId)!.price } : []))
    .sort((a, b) => a.price - b.price);

async function buy({ payBy }: Partial<Build>, { prodId } = packs()[0]): Promise<void> {
  buyProduct(GViewTop.instance!, prodId, { asToasts: true });
  if (payBy) await bot.tap(payBy);
  await bot.wait(3);
}

const purchases = () => gameRecord.chargeCount;

describe.each(STORE_BUILDS)('channel $channel', (build) => {
  it('signs in, shows ads, sells and exits', async () => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    const { uid } = ServerTool;
    expect(uid).toBeTruthy();

    answerSheet(bot, AdSheet.SitOut);
    expect(await requestAd()).toEqual(['reward']);
    answerSheet(bot, AdSheet.Close);
    expect(await requestAd()).toEqual(['no reward']);

    for (const [button, total] of [
      [Sheet.Refuse, 0],
      [Sheet.Fail, 0],
      [Sheet.Pay, 1],
    ]) {
      answerSheet(bot, button);
      await buy(build);
      expect([purchases(), bot.canSteer]).toEqual([total, true]);
    }

    // The player pays, and the game is gone before it hears of that.
    const { platform } = bot.run;
    let pay = (_button: number): void => {};
    platform.page = { ...platform.page, ask: () => new Promise((resolve) => (pay = resolve)) };
    if (build.restores) await buy(build);
    GRecord.saveGameRecord();
    ChannelConfig.exitGame();
    await bot.wait(0.1);
    expect(platform.page.showEnd).toHaveBeenCalledOnce();
    expect([...new Set(calls.map(({ name }) => name))].filter((name) => build.calls.includes(name))).toEqual(
      build.calls,
    );
    platform.setTimer = () => 0;
    pay(Sheet.Pay);
    await new Promise(setImmediate);
    await server.idle();

    await start(build, platform.stored);
    await bot.wait(3);
    expect([ServerTool.uid, purchases()]).toEqual([uid, build.restores ? 2 : 1]);
  });
});

/** One build for each platform. */
const PLATFORMS = [...new Map(STORE_BUILDS.map((build) => [build.calls, build])).values()];

it.each(PLATFORMS)('channel $channel delivers what was paid, however late it is answered', async (build) => {
  await start(build);
  await bot.wait(3);
  await bot.followLesson();
  const { platform } = bot.run;
  const sheets: ((button: number) => void)[] = [];
  platform.page = { ...platform.page, ask: () => new Promise((resolve) => sheets.push(resolve)) };
  const [cheap, dear] = [packs()[0], packs().at(-1)!];
  await buy(build, cheap);
  await bot.closeAll();
  platform.time += 121_000;
  await buy(build, dear);
  const totals: number[] = [];
  for (const pay of sheets) {
    pay(Sheet.Pay);
    await bot.wait(3);
    totals.push(GRecord.getTotalCharge());
  }
  // Google does not name what was paid, so there the second payment has to wait.
  const both = build.channel === ChannelId.Google ? [] : [Math.round(100 * (cheap.price + dear.price)) / 100];
  expect(totals).toEqual([cheap.price, ...both]);
});

it.each([
  [ChannelId.WeChat, 'createGameClubButton'],
  [ChannelId.Byte, 'createContactButton'],
])("channel %i shows the host's own button only while no screen covers the map", async (channel, create) => {
  await launch({ channel });
  const button = {
    isShown: false,
    show() {
      button.isShown = true;
    },
    hide() {
      button.isShown = false;
    },
  };
  (host.miniGame as Functions)[create] = () => button;
  await untilStarted();
  await bot.followLesson();
  const seen: boolean[] = [];
  for (const step of [
    () => {},
    // It has no view id.
    () => GViewTop.loadView('ViewStatistics'),
    () => GViewTop.loadView('ViewSetting'),
    () => bot.close(),
    () => bot.close(),
  ]) {
    await step();
    await bot.wait(1);
    seen.push(button.isShown);
  }
  expect(seen).toEqual([true, false, false, false, true]);
});

describe('the choice of the payment method', () => {
  const build = STORE_BUILDS.find(({ channel }) => channel === ChannelId.Tap)!;

  it('brings what was paid when it is pressed again, because no answer came', async () => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    host.jsPayAliPay = () => server.db.change(`UPDATE orders SET status = ${CCD.OrderStatus.PAYED}`, {});
    await buy(build);
    await bot.tap(build.payBy!);
    await bot.wait(3);
    expect([purchases(), bot.sees(build.payBy!), await ordersOf(server)]).toEqual([
      1,
      false,
      [{ product: packs()[0].prodId, status: CCD.OrderStatus.FINISHED }],
    ]);
  });

  it('leaves the way free for the next payment when it is closed while it loads', async () => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    buyProduct(GViewTop.instance!, packs()[0].prodId);
    GViewTop.removeAllGameUI();
    await bot.wait(0.1);
    await buy({});
    expect(bot.sees(build.payBy!)).toBe(true);
  });

  it('brings both of two orders that were paid', async () => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    const sheets: ((button: number) => void)[] = [];
    const { platform } = bot.run;
    platform.page = { ...platform.page, ask: () => new Promise((resolve) => sheets.push(resolve)) };
    await buy(build);
    await bot.tap(build.payBy!);
    await bot.wait(1);
    const counts: number[] = [];
    for (const pay of sheets) {
      pay(Sheet.Pay);
      await bot.wait(3);
      counts.push(purchases());
    }
    expect(counts).toEqual([1, 2]);
  });

  it.each([
    { slow: 'pay/alipay_order', closes: false, handed: 1 },
    { slow: 'pay/alipay_order', closes: true, handed: 0 },
    // The first press was answered; the second asks whether that was paid.
    { slow: 'pay/recharge_orders', closes: false, handed: 2 },
  ])('hands over $handed orders after three presses, $slow being slow', async ({ slow, closes, handed }) => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    const payment = vi.fn();
    host.jsPayAliPay = payment;
    const answer = server.hold(slow);
    await buy(build);
    for (const _press of ['second', 'third']) {
      await bot.tap(build.payBy!);
      await bot.wait(3);
    }
    if (closes) await bot.close();
    answer();
    await bot.wait(1);
    expect(payment).toHaveBeenCalledTimes(handed);
  });
});

it.each(PLATFORMS)('channel $channel knows whether it can sell without a server', async (build) => {
  await start(build);
  await bot.wait(3);
  await bot.followLesson();
  ServerTool.offline = true;
  answerSheet(bot, Sheet.Pay);
  await buy(build);
  expect(Channel.instance.canSell).toBe(purchases() > 0);
});

it.each([ChannelId.Null, ChannelId.LocalTest])(
  'channel %i has no store: no ad shows, and a purchase costs nothing',
  async (channel) => {
    await start({ channel });
    const paid = vi.fn();
    Channel.instance.pay('anything', 0, 1, false, paid, () => {});
    expect([await requestAd(1), paid.mock.calls.length]).toEqual([['no ad'], 1]);
  },
);

describe.each([
  {
    channel: ChannelId.Tap,
    key: LoginRecordKey.TapTap,
    login: 'jsWaitLoginTap',
    steps: ['0', '1_1', '2_2', '2_1', '3'],
  },
  { channel: ChannelId.Hykb, key: LoginRecordKey.Hykb, login: 'jsWaitLoginHykb', steps: [] },
])('the launch scene of channel $channel', ({ channel, key, login, steps }) => {
  it('signs nobody in before the agreement, and gives its buttons back when the store stays silent', async () => {
    const run = startGame();
    bot = new Bot(run);
    calls = [];
    host = { [login]() {}, jsExitGame() {}, takeDataStr() {} };
    watch(host);
    run.platform.host = host;
    await beginBoot(run, { channel });
    const called = (name: string) => calls.filter((call) => call.name === name);

    await bot.tap('btn_exit');
    expect([called('jsExitGame').length, called(login).length, bot.sees('btn_login')]).toEqual([1, 0, false]);
    await bot.tap('btn_agree');
    if (bot.sees('btn_login')) await bot.tap('btn_login');
    expect([called(login).length, bot.sees('btn_login')]).toEqual([1, false]);
    await bot.wait(STORE_PATIENCE);
    expect([bot.sees('btn_login'), bot.sees('btn_visitor')]).toEqual([true, false]);
    expect(called('takeDataStr').map(({ values }) => values[1])).toEqual(steps);
  });

  it('lets a visitor who has logged out return', async () => {
    bot = new Bot(startGame());
    CCTools.saveRecord({ token: 'temp_1' }, key);
    clearLogin(key);
    await beginBoot(bot.run, { channel });
    await bot.tap('btn_agree');
    await bot.wait(1);
    expect(bot.sees('btn_visitor')).toBe(true);
  });
});

it("starts the analytics of TapTap's host when a returning visitor agrees", async () => {
  bot = new Bot(startGame());
  const start = vi.fn();
  bot.run.platform.host = { tdStartA: start };
  CCTools.saveRecord({ token: 'temp_1' }, LoginRecordKey.TapTap);
  clearLogin(LoginRecordKey.TapTap);
  await beginBoot(bot.run, { channel: ChannelId.Tap });
  const early = start.mock.calls.length;
  await bot.tap('btn_agree');
  expect([early, start.mock.calls.length]).toEqual([0, 1]);
});

it('has a case for every channel', () => {
  const tested = [
    ...STORE_BUILDS.map(({ channel }) => channel),
    ChannelId.Null,
    ChannelId.LocalTest,
    ChannelId.Unknown,
  ];
  expect(new Set(tested)).toEqual(new Set(Object.values(ChannelId)));
});

type Call = (...values: unknown[]) => unknown;

/** Makes every listener and callback that a function gets, and every one that its result gets, run twice. */
const twice =
  (call: Call): Call =>
  (...values) => {
    const doubled = (value: unknown): unknown => {
      if (typeof value === 'function') return (...answer: unknown[]) => [value(...answer), value(...answer)];
      return mapMembers(value, doubled);
    };
    return mapMembers(call(...values.map(doubled)), (member) =>
      typeof member === 'function' ? twice(member as Call) : member,
    );
  };

function mapMembers(value: unknown, change: (member: unknown) => unknown): unknown {
  if (value?.constructor !== Object) return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, change(member)]));
}

const FAULTS: Record<string, (call: Call) => Call | undefined> = {
  'lacks the function': () => undefined,
  throws: () => () => {
    throw new Error('broken runtime');
  },
  'answers twice': twice,
  'never answers': () => () => new Promise(() => {}),
};

describe.each([
  { channel: ChannelId.WeChat, holder: 'miniGame', names: ['createRewardedVideoAd', 'requestMidasPayment'] },
  { channel: ChannelId.Byte, holder: 'miniGame', names: ['createRewardedVideoAd', 'requestGamePayment'] },
  { channel: ChannelId.Pelvar, holder: 'pelkit', names: ['showRewardedVideoAd', 'pay'] },
  { channel: ChannelId.Qoo, signIn: ['btn_login'], names: ['tapon_reward_show', 'jsPayQoo'] },
])('a faulty runtime of channel $channel', ({ holder, names, ...build }) => {
  it('leaves no blocked screen and pays nothing twice', async () => {
    await start(build);
    await bot.wait(3);
    await bot.followLesson();
    const functions = (holder ? host[holder] : host) as Record<string, Call | undefined>;
    const sound = { ...functions };
    for (const [fault, spoil] of Object.entries(FAULTS)) {
      for (const name of names) functions[name] = spoil(sound[name]!);
      const [before, expected] = [purchases(), fault === 'answers twice' ? 1 : 0];
      answerSheet(bot, AdSheet.SitOut);
      const rewards = (await requestAd(REWARD_AD_TIMEOUT / 1000 + 6)).filter((heard) => heard === 'reward');
      answerSheet(bot, Sheet.Pay);
      await buy(build);
      await bot.until(
        () => bot.canSteer,
        120,
        () => `the game goes on with a runtime that ${fault}`,
      );
      expect([rewards.length, purchases() - before], fault).toEqual([expected, expected]);
    }
  });
});

interface Login {
  channel: CCD.ChannelId;
  signIn?: string[];
  /** The function that asks the platform, what holds it on the host, and the host's callbacks for the answer. */
  name: string;
  holder?: string;
  slots?: [succeeded: string, failed: string];
  /** What offers another try. */
  again?: string;
}

/** The faults of a login, in the order in which a player meets them. */
const LOGIN_FAULTS: Record<string, (sound: Call, slots?: Login['slots']) => Call> = {
  'never answers': () => () => new Promise(() => {}),
  'answers with nothing':
    (sound, slots) =>
    (request, ...values) => {
      if (!slots) {
        (request as Request)?.success?.();
        return Promise.resolve();
      }
      const succeeded = host[slots[0]] as Call;
      host[slots[0]] = () => succeeded();
      return sound(request, ...values);
    },
  fails:
    (sound, slots) =>
    (request, ...values) => {
      if (!slots) return request ? (request as Request).fail?.({}) : Promise.reject({});
      host[slots[0]] = host[slots[1]];
      return sound(request, ...values);
    },
};

it.each<Login>([
  { channel: ChannelId.WeChat, holder: 'miniGame', name: 'login', again: 'btn_retry' },
  { channel: ChannelId.Byte, holder: 'miniGame', name: 'login', again: 'btn_retry' },
  { channel: ChannelId.Pelvar, holder: 'pelkit', name: 'login' },
  {
    channel: ChannelId.Tap,
    signIn: ['btn_agree', 'btn_login'],
    name: 'jsInitTap',
    slots: ['jsCbLoginTap', 'jsCbFailLoginTap'],
    again: 'btn_login',
  },
  {
    channel: ChannelId.Hykb,
    signIn: ['btn_agree'],
    name: 'jsWaitLoginHykb',
    slots: ['jsCbLoginHykb', 'jsFailLoginHykb'],
    again: 'btn_login',
  },
  {
    channel: ChannelId.Google,
    signIn: ['btn_login'],
    name: 'jsWaitLoginGoogle',
    slots: ['jsCbLoginGoogle', 'jsFailLoginGoogle'],
    again: 'btn_login',
  },
  {
    channel: ChannelId.Bramor,
    name: 'jsWaitLoginBramor',
    slots: ['jsCbLoginBramor', 'jsFailLoginBramor'],
    again: 'btn_login',
  },
])(
  'channel $channel offers another login after one that failed',
  async ({ channel, signIn, holder, name, slots, again }) => {
    await launch({ channel });
    const functions = (holder ? host[holder] : host) as Record<string, Call>;
    const sound = functions[name];
    let buttons = signIn ?? [];
    for (const spoil of Object.values(LOGIN_FAULTS)) {
      functions[name] = spoil(sound, slots);
      for (const button of buttons) await bot.tap(button);
      if (again) await untilStarted(() => bot.sees(again));
      else await bot.wait(20);
      buttons = again ? [again] : [];
    }
    functions[name] = sound;
    for (const button of buttons) await bot.tap(button);
    await untilStarted();
  },
);
