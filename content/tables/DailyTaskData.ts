import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';
import { DAILY_GOALS } from './kit/taskBoard.ts';

const { TaskId } = GD;

/** Two small tasks more. Without any two of all, the last chest still opens. */
const EXTRAS = [
  { taskId: TaskId.Decompose, count: 5 },
  { taskId: TaskId.ShopBuy, count: 1 },
];

export default table('DailyTaskData', (row) => {
  for (const [id, goal] of [...DAILY_GOALS, ...EXTRAS].entries()) {
    row({ id, ...goal, progress: 10 });
  }
});
