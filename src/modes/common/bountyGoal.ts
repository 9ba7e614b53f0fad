import { DBManager } from '../../base/data/DBManager.ts';
import { DictManager } from '../../base/data/DictManager.ts';
import type { BountyTaskData } from '../../base/tables/tasks.ts';
import { GRecord } from '../../record/GRecord.ts';
import { TaskManager } from '../../record/tasks/TaskManager.ts';
import { worldName } from './worldNames.ts';

/** What a bounty asks for, with the world of its foes if they live in another one, where the map has no pin for it. */
export function bountyGoal({ taskId, count, param, stage }: BountyTaskData): string {
  const kind = DBManager.getTaskData(taskId);
  const text = kind ? TaskManager.getFormatTaskDesc(kind, count, param) : '';
  const world = DBManager.getRankData(stage[0])?.world ?? GRecord.getWorld();
  if (world === GRecord.getWorld()) return text;
  return DictManager.getFormatString('lb_bounty_abroad', worldName(world), text);
}
