import { table } from './kit/table.ts';
import { DAILY_GOALS } from './kit/taskBoard.ts';

export default table('WeeklyTaskData', (row) => {
  for (const [id, goal] of DAILY_GOALS.entries()) row({ id, ...goal, count: 5 * goal.count, progress: 13 });
});
