import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { ExWeapon } = GD.ResType;
const HERO = 12;
const STONE = GD.ItemId.ExWeaponStone2;

const tables: SmallTables = {
  CurrencyData: [{ id: STONE }],
  HeroData: [{ id: HERO, type: 2 }],
  ExclusiveWeaponData: [{ id: HERO, props: [1, 2, 3] }],
  ExclusiveWeaponUpgrade: Array.from({ length: 31 }, (_, id) => ({ id, wChip: 2, stone: 3, hChip: 1 })),
};

const start = () => startRecord(createTestPlatform(), tables);
const own = () => [
  GRecord.getExWeaponInfo(HERO)[GD.ExWeaponInfo.Chip],
  GRecord.getResItemCount(STONE),
  GRecord.getHeroExp(HERO),
];

test('the first chips bring the weapon; it keeps them when there are too few', () => {
  const game = start();
  expect(GRecord.reduceResExWeapon(HERO, 1)).toBe(false);
  expect([GRecord.getExWeaponInfo(HERO), GRecord.gameRecord.exWeapon]).toEqual([[HERO, ...Array(8).fill(0)], []]);
  const gains = GRecord.addResByParam(ExWeapon, HERO, 5);
  GRecord.addResExWeapon(HERO, 3, { out: gains });
  expect(gains.map(({ count }) => count)).toEqual([5, 3]);
  for (const count of [0, -9, 0.5, Number.NaN]) expect(GRecord.addResExWeapon(HERO, count)).toEqual([]);
  expect(GRecord.addResExWeapon(HERO + 1, 5)).toEqual([]);
  expect([GRecord.reduceResExWeapon(HERO, 9), GRecord.reduceResExWeapon(HERO, 6)]).toEqual([false, true]);
  GRecord.setExWeaponSkin(HERO, true);
  GRecord.getExWeaponInfo(HERO).fill(0);
  GRecord.saveGameRecord();
  game.restart();
  expect(GRecord.gameRecord.exWeapon).toEqual([[HERO, 2, 0, 1, 0, 0, 0, 0, 0]]);
});

test.each([
  ['chips', 1, 3, 1],
  ['stones', 2, 2, 1],
  ['pieces of the hero', 2, 3, 0],
])('a level that lacks %s costs nothing', (_, chips, stones, pieces) => {
  start();
  GRecord.addResExWeapon(HERO, chips);
  GRecord.addResItem(STONE, stones);
  GRecord._setImportantKeyArray('heroExp', HERO, pieces);
  expect([GRecord.upgradeExWeapon(HERO), own()]).toEqual([-1, [chips, stones, pieces]]);
});

test('each level raises a property, until all are at their top and then the levels end', () => {
  start();
  GRecord.addResExWeapon(HERO, 100);
  GRecord.addResItem(STONE, 100);
  GRecord._setImportantKeyArray('heroExp', HERO, 100);
  const raised = [0, 0, 0];
  for (let level = 1; level <= 30; level++) {
    raised[GRecord.upgradeExWeapon(HERO)]++;
    expect(GRecord.getExWeaponInfo(HERO).slice(2)).toEqual([level, 0, ...raised, 0, 0]);
  }
  expect([raised, GRecord.upgradeExWeapon(HERO), GRecord.upgradeExWeapon(HERO)]).toEqual([[10, 10, 10], 0, -1]);
  expect([GRecord.getExWeaponInfo(HERO), own()]).toEqual([
    [HERO, 38, 31, 0, 10, 10, 10, 0, 0],
    [38, 7, 69],
  ]);
});
