import { beforeEach, expect, test, vi } from 'vitest';
import { CD } from '../base/define/CD.ts';
import { stub } from '../base/testStubs.ts';
import { startEngine } from '../engine/index.ts';
import { createTestPlatform } from '../engine/platform/testPlatform.ts';
import { AFUtils } from './AFUtils.ts';
import { ChannelConfig } from './channel/ChannelConfig.ts';

const jsAppFlyerEvent = vi.fn();
const playOn = (platform: CD.PlatformType) => stub(ChannelConfig, { platform });

beforeEach(() => {
  jsAppFlyerEvent.mockClear();
  startEngine(createTestPlatform({ host: { jsAppFlyerEvent } }));
  playOn(CD.PlatformType.Bramor);
});

test.each([
  [0, 0.99, 'sum_1'],
  [0, 5, 'sum_4'],
  [4.99, 5, null],
  [999.99, 1000, 'sum_12'],
  [1000, 1200, null],
])('money from %d to %d reports %s', (before, after, event) => {
  AFUtils.sum(before, after);
  expect(jsAppFlyerEvent.mock.calls).toEqual(event ? [[event, JSON.stringify({ value: after })]] : []);
});

test('levels are all reported first, then every fifth one', () => {
  for (let level = 38; level <= 46; level++) AFUtils.level(level);
  expect(jsAppFlyerEvent.mock.calls.map(([event]) => event)).toEqual(['level_38', 'level_39', 'level_40', 'level_45']);
});

test('a new player is reported by the uid as text, and on no other platform', () => {
  AFUtils.createCharacter(7);
  playOn(CD.PlatformType.Google);
  AFUtils.createCharacter(8);
  expect(jsAppFlyerEvent.mock.calls).toEqual([['create_character', '{"value":"7"}']]);
});
