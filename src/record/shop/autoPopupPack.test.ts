import { expect, test } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../GRecord.ts';
import { startRecord } from '../testKit.ts';

const { ChannelId } = CCD;

test.each([
  ['Tap', ['ViewFirstDiscountGift'], ['ViewFirstDiscountGift']],
  ['Hykb', ['ViewFirstDiscountGift'], ['ViewFirstDiscountGift']],
  ['PelvarTest', ['ViewFirstDisExtraGift'], ['ViewFirstDisExtraGift']],
  ['Bramor', ['ViewFirstPayGift'], []],
  ['Google', [], []],
] as const)('the offer for a first purchase on %s', (channel, atEase, inPassing) => {
  const game = startRecord(createTestPlatform());
  const opened = (showPay?: boolean) => {
    GRecord.autoPopupPack(showPay);
    return game.asked('GViewTop.loadView').map(([view]) => view);
  };
  stub(ChannelConfig, { channel: ChannelId[channel] });
  expect([opened(), opened(false)]).toEqual([atEase, inPassing]);
  stub(ChannelConfig, { hidePayInfo: true });
  expect(opened()).toEqual([]);
});
