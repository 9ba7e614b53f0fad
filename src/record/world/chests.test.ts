import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { ChestCoin0, ChestDiamond0, ChestCoin1 } = GD.ProbId;
const [ON_MAPS, FROM_DISPATCH] = [0, 1];
const [MAIN, EXTRA] = [0, 1] as const;

const tables: SmallTables = {
  ChestData: [
    { id: 0, group: ON_MAPS, type: MAIN, weight: 75 },
    { id: 1, group: ON_MAPS, type: MAIN, weight: 25, limit: 2 },
    { id: 2, group: ON_MAPS, type: MAIN, proId: ChestCoin0 },
    { id: 3, group: ON_MAPS, type: EXTRA, weight: 10 },
    { id: 4, group: ON_MAPS, type: EXTRA, weight: 30 },
    { id: 5, group: ON_MAPS, type: EXTRA, proId: ChestDiamond0 },
    { id: 6, group: FROM_DISPATCH, type: MAIN, weight: 1 },
    { id: 7, group: FROM_DISPATCH, type: MAIN, proId: ChestCoin1 },
    { id: 8, group: FROM_DISPATCH, type: EXTRA, weight: 1, lvs: [5, 50] },
  ],
  ProbabilityData: [
    ...[ChestCoin0, ChestDiamond0].map((id) => ({ id, guarantee: 10, count: 10, formula: 0 as const, end: 50 })),
    { id: ChestCoin1, guarantee: 100, count: 100, formula: 0 },
  ],
};

/** Rolls a chest and takes it. */
function take(group: number) {
  const chest = GRecord.genChest(group);
  GRecord.keepChestRoll(group)();
  return chest;
}

test('a stored seed decides over all chests of its day, also after a restart', () => {
  const game = startRecord(createTestPlatform(), tables);
  GRecord.gameRecord.chestSeed = [12345, 777];
  const open = () => take(ON_MAPS).join('');
  expect(Array.from({ length: 6 }, open).join(' ')).toBe('05 04 25 04 04 04');
  expect(GRecord.gameRecord.chestSeed).toEqual([81162, 777]);
  GRecord.saveGameRecord();
  game.restart();
  expect(Array.from({ length: 6 }, open).join(' ')).toBe('24 04 04 15 04 24');
  expect(GRecord.gameRecord.chestSeed).toEqual([58719, 777]);
  game.passDays();
  expect(GRecord.getChestRes(0)).toBe(0);
  expect(GRecord.gameRecord.chestSeed).not.toEqual([58719, 777]);
});

test('what has come often enough or is for higher levels stays away; a chance of 0 succeeds on a draw of 0', () => {
  startRecord(createTestPlatform(), tables);
  const { gameRecord } = GRecord;
  const seen = new Set<number>();
  for (let chest = 0; chest < 200; chest++) {
    seen.add(take(ON_MAPS)[0]);
  }
  expect([[...seen].sort(), GRecord.getChestRes(1)]).toEqual([[0, 1, 2], 2]);

  gameRecord.chestSeed = [0, 20];
  expect([take(FROM_DISPATCH), GRecord.getPCount(ChestCoin1)]).toEqual([[7, -1], 0]);
  expect([take(FROM_DISPATCH), GRecord.getPCount(ChestCoin1)]).toEqual([[6, -1], 1]);
  GRecord.setUserLv(5);
  expect(GRecord.genChest(FROM_DISPATCH)).toEqual([6, 8]);
});

test('a chest that was seen and not taken comes again, whatever is saved meanwhile', () => {
  const game = startRecord(createTestPlatform(), tables);
  const chests = Array.from({ length: 20 }, () => {
    const random = GRecord.chestContentsRandom(ON_MAPS);
    const chest = [GRecord.genChest(ON_MAPS), random(), random()].join();
    GRecord.saveGameRecord();
    game.restart();
    return chest;
  });
  expect(new Set(chests).size).toBe(1);
  take(ON_MAPS);
  expect(GRecord.chestContentsRandom(ON_MAPS)()).not.toBe(Number(chests[0].split(',')[2]));
});
