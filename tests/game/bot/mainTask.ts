import type { MainTaskDetailData } from '../../../src/base/tables/tasks.ts';
import { GRecord } from '../../../src/record/GRecord.ts';
import { stageOf } from '../../../src/tasks/mainTask/showWay.ts';
import type { Bot } from './Bot.ts';

export const canClaimMainTask = (bot: Bot): boolean => bot.sees('CptMainTask/reward');

/** Waits until the tracker shows its reward, and takes it. */
export async function claimMainTask(bot: Bot): Promise<void> {
  await bot.until(() => canClaimMainTask(bot));
  await bot.tap('CptMainTask');
}

export const currentMainTask = (): number => GRecord.getMainTask()[0];

/** What the tracker's text and its marks on the mini map mean; null once the chain is over. */
export function trackedGoal(): MainTaskDetailData | null {
  const goal = GRecord.getMainGoal();
  return goal && { ...goal, stage: stageOf(goal) };
}
