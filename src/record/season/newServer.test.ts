import { expect, test } from 'vitest';
import { CCD } from '../../base/define/CCD.ts';
import { GD } from '../../base/define/GD.ts';
import { createTestPlatform } from '../../engine/platform/testPlatform.ts';
import { GRecord } from '../GRecord.ts';
import { type SmallTables, startRecord } from '../testKit.ts';

const { OnMessage, TaskId } = GD;

const [level, recruits, points, later] = [
  { id: 0, taskId: TaskId.AdvLv, count: 5 },
  { id: 1, taskId: TaskId.Recruit, count: 2 },
  { id: 2, taskId: TaskId.DailyTaskProgress, count: 20 },
  { id: 3, taskId: TaskId.Recruit, count: 3 },
];
const task = { id: 0, taskId: TaskId.Recruit, count: 1, progress: 20 };

const tables: SmallTables = {
  NewServerBountyData: [
    ...[level, recruits, points, later],
    { id: 4, taskId: TaskId.AdvLv, count: 1, channel: [CCD.ChannelId.Google] },
  ],
  NewServerBountyDay: [
    { id: 0, bountyId: [0, 1] },
    { id: 1, bountyId: [2, 1] },
    { id: 2, bountyId: [3] },
  ],
  NewServerBountyReward: [{ id: 0 }, { id: 1 }],
  NewServerGift: [
    { id: 1, wave: 0, limit: 2 },
    { id: 4, wave: 1, limit: 3 },
  ],
  DailyTaskData: [task],
};

const start = () => startRecord(createTestPlatform(), tables);

test('the event lasts thirty days from its first visit; who plays each day signs in eight times', () => {
  const game = start();
  game.passDays(3);
  GRecord.buyNewServerGift(1);
  expect([GRecord.getNewServerDay(), GRecord.getNewServerGiftCount()]).toEqual([-1, [0, 0]]);
  GRecord.checkNewServerDay();
  GRecord.checkNewServerDay();
  game.restart();

  const signedIn: number[] = [];
  const paidBack: number[] = [];
  const filled: number[][] = [];
  const claim = (claims: number[], day: number, take: () => boolean) => {
    if (take()) claims.push(day);
    expect(take()).toBe(false);
  };
  for (let day = 0; day < 32; day++) {
    expect(GRecord.getNewServerDay()).toBe(Math.min(day, 30));
    if (!GRecord.checkNewServerSignInFinished()) claim(signedIn, day, GRecord.newServerSignIn);
    // Not everybody pays each day.
    if (day % 2 === 0 && !GRecord.checkNewServerPaybackFinished()) claim(paidBack, day, GRecord.addNewServerPaybackDay);
    const [, first, , , second] = GRecord.getNewServerGiftCount();
    if (first + second > 0) filled.push([day, first, second]);
    for (let i = 0; i < 4; i++) [1, 4].forEach(GRecord.buyNewServerGift);
    game.passDays();
  }
  expect(signedIn).toEqual([0, 1, 2, 3, 4, 5, 6, 7]);
  expect(paidBack).toEqual(Array.from({ length: 15 }, (_, claim) => 2 * claim));
  expect(filled).toEqual([[0, 2, 0], ...[3, 6, 9, 12, 15, 18, 21, 24, 27, 30, 31].map((day) => [day, 0, 3])]);
  expect(GRecord.checkNewServerActivityFinished()).toBe(true);
});

test('bounties are claimed once, and only what is done from their day on counts', () => {
  const game = start();
  const counts = () => [0, 1, 2, 3].map(GRecord.getNewServerBountyCount);
  GRecord.checkNewServerDay();
  GRecord.countTask(TaskId.Recruit, 2);
  GRecord.setUserLv(4);
  expect(counts()).toEqual([4, 2, 0, 2]);
  game.events.length = 0;
  expect([recruits, recruits, level, points].map(GRecord.completeNewServerBounty)).toEqual([true, false, false, false]);
  expect(game.take(OnMessage.RefreshNewServerBounty)).toEqual([[]]);

  // The one that another day shows again stays claimed.
  GRecord.refreshNewServerBountyCount();
  expect(counts()).toEqual([4, -1, 0, 0]);
  for (let day = 1; day <= 2; day++) game.passDays();
  GRecord.setUserLv(6);
  GRecord.countTask(TaskId.Recruit, 5);
  GRecord.completeDailyTask(task);
  GRecord.refreshNewServerBountyCount();
  expect([level, points, later].map(GRecord.completeNewServerBounty)).toEqual([true, true, true]);
  expect([level, points].map(GRecord.completeNewServerBounty)).toEqual([false, false]);

  const chests = [{ id: 0 }, { id: 1 }, { id: 1 }];
  expect(
    chests.map((chest) => [GRecord.checkNewServerBountyFinished(), GRecord.getNewServerBountyReward(chest)]),
  ).toEqual([
    [false, true],
    [false, true],
    [true, false],
  ]);
});
