import { GD } from '../../src/base/define/GD.ts';
import { GIFT_GOALS } from './kit/giftTasks.ts';
import { table } from './kit/table.ts';

const { DailyTaskProgress, WeeklyTaskProgress } = GD.TaskId;

/** Five good days, and the full board of the week. */
export default table('GiftTaskWeekly', (row) => {
  for (const [id, goal] of GIFT_GOALS.entries()) {
    const isBoard = goal.taskId === DailyTaskProgress;
    row({ id, ...goal, ...(isBoard ? { taskId: WeeklyTaskProgress } : { count: 5 * goal.count }), progress: 40 });
  }
});
