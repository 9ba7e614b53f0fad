import { DBManager } from '../../base/data/DBManager.ts';
import { GD } from '../../base/define/GD.ts';
import type { NewServerBountyData } from '../../base/tables/season.ts';
import { GRecord } from '../../record/GRecord.ts';
import { isBountyReady } from '../../record/season/newServerRewards.ts';
import { TaskState } from '../../record/tasks/boardPages.ts';

export function bountyStateOf(bounty: NewServerBountyData): TaskState {
  if (GRecord.getNewServerBountyCount(bounty.id) === GD.TaskComplete) return TaskState.Claimed;
  return isBountyReady(bounty) ? TaskState.Finished : TaskState.Open;
}

/** A day's bounties: first those that can be claimed, last those that were. */
export function bountiesOfDay(day: number): NewServerBountyData[] {
  const ids = DBManager.getNewServerBountyDay(day)?.bountyId ?? [];
  return ids
    .flatMap((id) => DBManager.getNewServerBountyData(id) ?? [])
    .sort((one, other) => bountyStateOf(one) - bountyStateOf(other) || one.id - other.id);
}

/** The chests stand evenly on the bar, whatever their points, and the fill reaches each one with its points. */
export function barFill(points: number, thresholds: readonly number[]): number {
  const next = thresholds.findIndex((threshold) => points < threshold);
  if (next < 0) return 1;
  const passed = thresholds[next - 1] ?? 0;
  return (next + (points - passed) / (thresholds[next] - passed)) / thresholds.length;
}
