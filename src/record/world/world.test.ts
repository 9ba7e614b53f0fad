import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { startRecord } from '../testKit.ts';

const { Meat, Wood } = GD.ItemId;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

test('objects remember what was put into them until they open', () => {
  const game = startRecord(createTestPlatform());
  GRecord.addIaPut(5, 2, 10);
  GRecord.addIaPut(6, 0, 1);
  GRecord.addIaPut(5, 0, 3);
  GRecord.setIaOpen(2405, 1);
  GRecord.setIaGate(7, { x: 10.6, y: -0.4 });
  GRecord.saveGameRecord();
  game.restart();
  expect([GRecord.getIaPut(5), GRecord.isIaOpen(2405), GRecord.isIaOpen(2404)]).toEqual([[5, 3, 0, 10], 1, 0]);
  expect([GRecord.getIaGateMap(), GRecord.getIaGatePos()]).toEqual([7, { x: 11, y: 0 }]);
  expect([GRecord.removeIaPut(5), GRecord.removeIaPut(5), GRecord.gameRecord.iaPut]).toEqual([true, false, [[6, 1]]]);
  GRecord.setIaGate(-1);
  expect([GRecord.getIaGateMap(), GRecord.getIaGatePos()]).toEqual([-1, { x: 0, y: 0 }]);
});

test('an expedition takes more heroes with its own talents, and comes back in time', () => {
  const [second, fifth] = [167, 179];
  const { platform } = startRecord(createTestPlatform(), {
    TalentAdvData: [1, 2, 3, 4].map((id) => ({ id, proId: id === 1 ? second : fifth, proValue: 1 })),
    DbConstNumber: [{ key: 'EXPEDITE_TIME', value: 3600 }],
  });
  for (const talent of [1, 2, 3, 4]) GRecord.unlockTalAdv(talent);
  expect([1, 2, 5, 6].map(GRecord.isExpediteUnlocked)).toEqual([false, true, true, false]);
  expect([1, 2, 5].map(GRecord.getExpediteNum)).toEqual([1, 2, 4]);
  for (const world of [2, 5]) for (const hero of [1, 2, 3, 4]) GRecord.tryExpediteHeroId(world, 10 * world + hero);
  GRecord.removeExpediteHeroId(5, 1);
  expect([GRecord.getExpediteHeroIdArray(5), GRecord.getAllExpediteHeroId()]).toEqual([
    ...[
      [51, 53],
      [21, 22, 51, 53],
    ],
  ]);
  GRecord.tryExpediteHeroId(5, 54);
  expect(GRecord.getExpediteHeroId(5, 1)).toBe(54);

  GRecord.setExpediteSec(5, platform.time / 1000);
  platform.time += HOUR - 1;
  expect([2, 5].map(GRecord.isExpediteTimeUp)).toEqual([false, false]);
  platform.time++;
  expect(GRecord.isExpediteTimeUp(5)).toBe(true);
  GRecord.finishExpedite(5);
  expect([GRecord.isExpediteTimeUp(5), GRecord.getAllExpediteHeroId()]).toEqual([false, [21, 22]]);
});

test.each([
  ['over', 0, [false, false, false]],
  ['a trial', 2 * HOUR, [true, false, true]],
  ['bought', 999 * DAY, [true, false, false]],
  ['for life', 1001 * DAY, [true, true, false]],
])('time without ads that is %s', (_, left, expected) => {
  const { platform } = startRecord(createTestPlatform());
  GRecord._setImportantKeyArray('resTime', 0, platform.time + left);
  expect([GRecord.checkAdFree(), GRecord.checkAdLifelong(), GRecord.checkAdTry()]).toEqual(expected);
});

test('a new day fills items up and forgets what the last one brought', () => {
  const game = startRecord(createTestPlatform(), {
    CurrencyData: [{ id: Meat }, { id: Wood }],
    DailyCurrencyData: [
      { id: Meat, limit: 10, recover: 3 },
      { id: Wood, limit: 10, recover: 3 },
    ],
  });
  GRecord.setResItem(Meat, 2);
  GRecord.setResItem(Wood, 12);
  GRecord.addLimNum(Wood, 2);
  GRecord.addLimNum(Meat, 4);
  GRecord.addLimNum(Wood, 1);
  expect([Meat, Wood, 99].map(GRecord.getLimNum)).toEqual([4, 3, 0]);
  expect([GRecord.signIn(), GRecord.signIn()]).toEqual([true, false]);
  const daily = () => {
    game.passDays();
    return [GRecord.getResItemCount(Meat), GRecord.getResItemCount(Wood), GRecord.getLimNum(Wood)];
  };
  expect([daily(), daily(), daily(), daily()]).toEqual([
    ...[
      [5, 12, 0],
      [8, 12, 0],
      [10, 12, 0],
      [10, 12, 0],
    ],
  ]);
  expect([GRecord.signIn(), GRecord.getSignInDay()]).toEqual([true, 1.5]);
});

test('what was found in a region is kept', () => {
  const game = startRecord(createTestPlatform());
  for (const value of [7, 8]) GRecord.addExploredEntry(3, value);
  GRecord.addExploredEntry(4, 7);
  GRecord.addExploredMap(2);
  GRecord.setExploredReward(2, true);
  GRecord.saveGameRecord();
  game.restart();
  expect([3, 4, 5].map(GRecord.getExploredEntry)).toEqual([2, 1, 0]);
  expect([GRecord.checkExploredEntry(3, 8), GRecord.checkExploredEntry(4, 8)]).toEqual([true, false]);
  expect([1, 2, 3].map((region) => [GRecord.checkExploredMap(region), GRecord.getExploredReward(region)])).toEqual([
    ...[
      [false, false],
      [true, true],
      [false, false],
    ],
  ]);
});
