import { expect, test, vi } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ChannelConfig } from '../../online/channel/ChannelConfig.ts';
import { GRecord } from '../GRecord.ts';
import { startRecord } from '../testKit.ts';

const { Item, Card, TimeItem } = GD.ResType;
const [MONTH, FOR_LIFE, TRIAL, UNSOLD] = [0, 1, 2, 3];
const DAY = 86_400_000;

const diamonds = (count: number) => ({ type: Item, id: GD.ItemId.Diamond, count });

const start = () =>
  startRecord(createTestPlatform(), {
    CurrencyData: [{ id: GD.ItemId.Diamond, max: 100 }],
    CardData: [
      { id: MONTH, count: 30, group: 0 },
      { id: FOR_LIFE, count: -1, group: 0 },
      { id: TRIAL, count: 1, group: 0 },
      { id: UNSOLD, count: 30, group: 1 },
    ],
    CardRewardData: [
      { id: 0, group: 0, buyReward: [diamonds(7)] },
      { id: 1, group: 0, buyReward: [diamonds(300)] },
      { id: 2, group: 0, buyReward: [diamonds(9)], channel: [CCD.ChannelId.Google] },
      { id: 3, group: 1, channel: [CCD.ChannelId.Google] },
    ],
  });

test('a purchase of a card and what comes with it are credited in one save', () => {
  const game = start();
  const set = vi.spyOn(game.platform.storage, 'set');
  const card = { type: Card, id: MONTH, count: 1 };
  expect(GRecord.addResByParam(Card, MONTH, 1)).toEqual([diamonds(300), card]);
  expect(set).toHaveBeenCalledTimes(1);
  expect(game.take(GD.OnMessage.ShowGetResToast)).toEqual([Object.values(diamonds(300)), Object.values(card)]);
  game.restart();
  expect([GRecord.getCardDay(MONTH), GRecord.getResItemCount(GD.ItemId.Diamond)]).toEqual([30, 300]);
  expect([GRecord.addResCard(UNSOLD), GRecord.addResCard(77), GRecord.gameRecord.resCard]).toEqual([[], [], [[30, 0]]]);
});

test.each([
  ['never bought', MONTH, 0, [false, false, false], 0],
  ['of thirty days', MONTH, 1, [true, false, true], 28],
  ['bought twice', MONTH, 2, [true, false, true], 58],
  ['for life', FOR_LIFE, 1, [true, false, true], -1],
  ['of one day', TRIAL, 1, [true, false, false], 0],
])('a card %s can be collected once a day while it lasts', (_, id, purchases, collected, left) => {
  const game = start();
  for (let i = 0; i < purchases; i++) GRecord.addResCard(id);
  const first = [GRecord.getCardReward(id), GRecord.getCardReward(id)];
  game.passDays(3);
  expect([...first, GRecord.getCardReward(id)]).toEqual(collected);
  expect(GRecord.getCardDay(id)).toBe(left);
});

test('ad-free time adds up, ends by itself and then begins anew', () => {
  const { platform } = start();
  const begin = platform.time;
  expect(GRecord.addResTime(0, 1 / 144)).toEqual([{ type: TimeItem, id: 0, count: 1 }]);
  expect([GRecord.getResTime(0), ChannelConfig.skipAd]).toEqual([begin + 600_000, true]);
  GRecord.addRes({ type: TimeItem, id: 0, count: 1 });
  GRecord.reduceResTime(0, 1 / 144);
  expect(GRecord.getResTime(0)).toBe(begin + DAY);

  platform.time = begin + DAY - 1;
  GRecord.addOnlineSec();
  expect([ChannelConfig.skipAd, GRecord.checkAdCardTips()]).toEqual([true, false]);
  platform.time += 1000;
  GRecord.addOnlineSec();
  expect([ChannelConfig.skipAd, GRecord.checkAdCardTips()]).toEqual([false, true]);

  GRecord.addResTime(0, 1);
  expect([GRecord.getResTime(0), ChannelConfig.skipAd]).toEqual([platform.time + DAY, true]);
});

test.each([-1, 0.5, 1_000_000])('there is no time item %d', (id) => {
  start();
  expect([GRecord.addResTime(id, 1), GRecord.gameRecord.resTime, ChannelConfig.skipAd]).toEqual([[], [], false]);
});
