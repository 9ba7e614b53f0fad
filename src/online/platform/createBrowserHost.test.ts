import { beforeEach, describe, expect, it, vi } from 'vitest';
import { VeskJsb } from '../../base/host/VeskJsb.ts';
import { engine, type Sheet, startEngine } from '../../engine/index.ts';
import { silentPage } from '../../engine/platform/silentPage.ts';
import { createTestPlatform, type TestPlatform } from '../../engine/platform/testPlatform.ts';
import { createBrowserHost } from './createBrowserHost.ts';

let platform: TestPlatform;
let sheets: Sheet[];
let pressed: number;

function start(stored = new Map<string, string>()): void {
  const ask = async (sheet: Sheet) => {
    sheets.push(sheet);
    return pressed;
  };
  platform = createTestPlatform({ page: { ...silentPage, ask, showEnd: vi.fn() } });
  for (const [key, text] of stored) platform.stored.set(key, text);
  platform.host = createBrowserHost(platform);
  startEngine(platform);
}

/** Lets the player answer and the host report it. */
async function answered(): Promise<void> {
  await Promise.resolve();
  await Promise.resolve();
  platform.advance(0);
}

beforeEach(() => {
  sheets = [];
  pressed = 0;
  start();
});

describe('the host of a browser', () => {
  it('logs in later, and always as the same player', () => {
    const known = vi.fn();
    VeskJsb.waitLoginQoo(known, vi.fn());
    expect(known).not.toHaveBeenCalled();
    platform.advance(0);
    expect(known).toHaveBeenCalledWith(expect.stringMatching(/^qoo_\d{32}$/), expect.stringMatching(/^user\d{5}$/), '');

    VeskJsb.logoutQoo();
    start(platform.stored);
    const again = vi.fn();
    VeskJsb.waitLoginQoo(again, vi.fn());
    platform.advance(0);
    expect(again.mock.calls).toEqual(known.mock.calls);
  });

  it('waits for both steps of the login that has two', () => {
    const done = vi.fn();
    for (const times of [1, 2]) {
      VeskJsb.callFunction('jsInitTap');
      platform.advance(0);
      expect(done).toHaveBeenCalledTimes(times - 1);
      VeskJsb.waitLoginTap(done, vi.fn());
      platform.advance(0);
      expect(done).toHaveBeenCalledTimes(times);
    }
  });

  it('has every function that the game asks an app for', () => {
    const asked = new Set<string>();
    const host = platform.host ?? {};
    platform.host = new Proxy(host, { get: (_, name) => void asked.add(String(name)) });
    const own = ['callFunction', 'setCallbacks', 'decodeName'];
    for (const name of Object.getOwnPropertyNames(VeskJsb)) {
      const call: unknown = own.includes(name) ? null : Reflect.get(VeskJsb, name);
      if (typeof call === 'function') call('');
    }
    expect(asked.size).toBeGreaterThan(20);
    expect([...asked].filter((name) => !(name in host))).toEqual([]);
  });

  it('says that it is ready to whoever waits for that', () => {
    const ready = vi.fn();
    VeskJsb.setCallbacks({ jsSdkInitFinish: ready });
    expect(ready).not.toHaveBeenCalled();
    platform.advance(0);
    expect(ready).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['pays', 0, [['paid']]],
    ['refuses', 1, [['1']]],
    ['lets it fail', 2, [['-3']]],
  ])('reports what the player does: %s', async (_, button, calls) => {
    pressed = button;
    const done = vi.fn();
    VeskJsb.payBramor('{"prodId":"jf36","prodName":"Pass","amount":4.99}', () => done('paid'), done);
    expect(sheets).toMatchObject([{ title: 'Pass', text: expect.stringContaining('$4.99') }]);
    await answered();
    expect(done.mock.calls).toEqual(calls);
  });

  it.each([
    ['to the end', -1, 0],
    ['not to the end', 0, 1],
  ])('rewards an advertisement that was watched %s', async (_, button, result) => {
    pressed = button;
    const done = vi.fn();
    VeskJsb.showRewardedAd(done);
    await answered();
    expect(done.mock.calls).toEqual([[result]]);
  });

  it('keeps a purchase until the game reports it as delivered', async () => {
    const paid = vi.fn();
    VeskJsb.payQoo('jf42', 'order1', 3, paid, vi.fn());
    await answered();
    const [, purchaseId, token] = paid.mock.lastCall ?? [];

    start(platform.stored);
    const restored = vi.fn();
    const restore = () => {
      VeskJsb.restoreQoo(restored, vi.fn());
      platform.advance(0);
      return JSON.parse(restored.mock.lastCall?.[0]);
    };
    expect(restore()).toEqual([
      { purchase_id: purchaseId, token, product_id: 'jf42', cpOrderId: 'order1', developerPayload: '3' },
    ]);
    const consumed = vi.fn();
    const failed = vi.fn();
    for (const _ of [1, 2]) VeskJsb.consumeQoo(purchaseId, token, consumed, failed);
    platform.advance(0);
    expect([consumed.mock.calls.length, failed.mock.calls.length]).toEqual([1, 1]);
    expect(restore()).toEqual([]);
  });

  it('tells the listeners of the ad service by their place', async () => {
    const events: string[] = [];
    const listener = (event: string) => (placement: string) => events.push(`${event} ${placement}`);
    const names = ['onRewardedVideoAdLoaded', 'onReward', 'onRewardedVideoAdClosed'];
    Object.assign(platform.host ?? {}, { ads: Object.fromEntries(names.map((name) => [name, listener(name)])) });
    const paths = Object.fromEntries(names.map((name) => [name, `ads.${name}`]));
    VeskJsb.callFunction('tapon_reward_setAdListener', JSON.stringify(paths));
    VeskJsb.callFunction('tapon_reward_load', 'p1');
    expect(VeskJsb.callFunction('tapon_reward_isAdReady', 'p1')).toBe(true);
    pressed = -1;
    VeskJsb.callFunction('tapon_reward_show', 'p1');
    expect(VeskJsb.callFunction('tapon_reward_isAdReady', 'p1')).toBe(false);
    await answered();
    expect(events).toEqual(names.map((name) => `${name} p1`));
  });

  it('ends the game after the call that asks for it', () => {
    const stop = vi.spyOn(engine, 'stop');
    VeskJsb.callFunction('jsExitGame');
    expect(stop).not.toHaveBeenCalled();
    platform.advance(0);
    expect(stop).toHaveBeenCalled();
    expect(platform.page.showEnd).toHaveBeenCalledWith('The game is closed. See you soon!', 'Play again');
  });
});
