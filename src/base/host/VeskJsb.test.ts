import { beforeEach, expect, it, vi } from 'vitest';
import { startEngine } from '../../engine/index.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { VeskJsb } from './VeskJsb.ts';

let host: Record<string, unknown>;

beforeEach(() => {
  host = {};
  startEngine(createTestPlatform({ host }));
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

it('does nothing without an app', () => {
  startEngine(createTestPlatform());
  const answer = vi.fn();
  expect(VeskJsb.callFunction('getUserName')).toBeNull();
  VeskJsb.waitLoginTap(answer, answer);
  VeskJsb.takeDataStr('main_task2', '3');
  expect(answer).not.toHaveBeenCalled();
});

it('stores the callbacks before it calls, and the newest ones get every answer', () => {
  host.jsPayGoogle = (id: string) => (host.jsCbPayGoogle as (id: string) => void)(id);
  const [first, second] = [vi.fn(), vi.fn()];
  VeskJsb.payGoogle('a', first, vi.fn());
  expect(first).toHaveBeenCalledWith('a');
  host.jsPayGoogle = vi.fn();
  VeskJsb.payGoogle('b', first, vi.fn());
  VeskJsb.payGoogle('c', second, vi.fn());
  (host.jsCbPayGoogle as (id: string) => void)('b');
  (host.jsCbPayGoogle as (id: string) => void)('c');
  expect(first).toHaveBeenCalledTimes(1);
  expect(second.mock.calls).toEqual([['b'], ['c']]);
});

it('passes arguments in the order of the app, and survives functions that are missing or fail', () => {
  host.jsPayQoo = vi.fn();
  host.jsLogoutGoogle = vi.fn(() => 'out');
  host.jsShare = () => {
    throw new Error('no share sheet');
  };
  VeskJsb.payQoo('product', 'order', 7, vi.fn(), vi.fn());
  expect(host.jsPayQoo).toHaveBeenCalledWith('product', 'order', '7');
  VeskJsb.logoutBramor();
  expect(host.jsLogoutGoogle).toHaveBeenCalled();
  expect(VeskJsb.callFunction('jsLogoutGoogle')).toBe('out');
  VeskJsb.takeDataInt('main_task2', 3);
  VeskJsb.share('title', 'text', 'image', 'link');
  expect(console.error).toHaveBeenCalledTimes(1);
});

it.each([
  ['%E7%92%83', '璃'],
  ['100%', '100%'],
  [undefined, ''],
])('reads the name "%s" as "%s"', (sent, name) => expect(VeskJsb.decodeName(sent)).toBe(name));
