import { taskIcon } from '../art/names.ts';
import { CHAINS } from './kit/mainTasks.ts';
import { table } from './kit/table.ts';

export default table('MainTaskDetailData', (row) => {
  for (const { id, goal, stage } of CHAINS.flat()) row({ id, ...goal, stage, icon: taskIcon(goal.taskId) });
});
