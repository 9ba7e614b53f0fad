import { expect, test } from 'vitest';
import { GD } from '../../base/define/GD.ts';
import { stub } from '../../base/testStubs.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { ServerTool } from '../../online/server/ServerTool.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const start = (tables?: SmallTables) => startRecord(createTestPlatform(), tables);

test.each([
  // Invited, level, server, invited afterwards, reports
  [0, 9, true, 0, 0],
  [0, 10, true, -1, 0],
  [1, 9, true, 1, 0],
  [1, 10, true, 1, 1],
  [1, 11, false, 1, 0],
  [-1, 12, true, -1, 0],
])('a player with the invitation mark %d who reaches level %d', (before, level, hasServer, after, reports) => {
  const game = start();
  stub(ServerTool, { offline: !hasServer });
  GRecord.gameRecord.inviteExtra = before;
  GRecord.setUserLv(level);
  expect(game.asked('ServerTool.inviteSuccess')).toHaveLength(reports);
  game.restart();
  expect([GRecord.getUserLv(), GRecord.gameRecord.inviteExtra]).toEqual([level, after]);
});

test.each([
  [5, [3, 0], [5, 0, 0], 5],
  [0, [4, 2, 1], [4, 2, 0], 7],
  [2, [], [2, 0, 0], 2],
])('the highest difficulties of a record with %d and %j', (diffMax, diffMaxs, worlds, total) => {
  start();
  Object.assign(GRecord.gameRecord, { diffMax, diffMaxs });
  expect([[0, 1, 7].map((world) => GRecord.getDiffMax(world)), GRecord.getDiffTotal()]).toEqual([worlds, total]);
});

test('each world keeps its difficulty, and a change of world begins the task of its difficulty anew', () => {
  const game = start();
  GRecord.setDifficulty(4, 3);
  GRecord.gameRecord.diffTask = 6;
  expect(GRecord.getDifficulty()).toBe(0);
  GRecord.setWorld(3);
  expect(game.take(GD.OnMessage.RefreshExploration)).toHaveLength(1);
  game.restart();
  expect([GRecord.getWorld(), GRecord.getDifficulty(), GRecord.gameRecord.diffTask]).toEqual([3, 4, 0]);
});

test('the reward of a difficulty is taken for that one only', () => {
  start();
  GRecord.setDiffAward(2, 3, 1);
  const taken = Array.from({ length: 110 }, (_, i) => GRecord.getDiffAward(Math.floor(i / 10), i % 10));
  expect(taken.flatMap((bit, i) => (bit === 1 ? [i] : []))).toEqual([23]);
});

test('only a power never reached before is ranked', () => {
  const game = start();
  for (const power of [500, 500, 400, Number.NaN, 501]) GRecord.updatePowerMax(power);
  expect([GRecord.getPowerMax(), game.asked('ServerTool.submitPower').slice(-2)]).toEqual([501, [[500], [501]]]);
});
