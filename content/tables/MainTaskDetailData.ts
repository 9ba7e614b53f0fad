/*
 * Writes goal, stage and icon for each task under the id that MainTaskData refers to as its
 * detail.
 */
import { GD } from '../../src/base/define/GD.ts';
import { taskIcon } from '../art/names.ts';
import { CHAINS, ELITES } from './kit/mainTasks.ts';
import { table } from './kit/table.ts';

export default table('MainTaskDetailData', (row) => {
  for (const { id, goal, stage } of CHAINS.flat()) {
    // Both parts must match, as other kill goals keep the icon of their task id.
    const asksForElites = goal.taskId === GD.TaskId.KillMonByType && goal.param === ELITES;
    row({ id, ...goal, stage, icon: taskIcon(asksForElites ? 'elites' : goal.taskId) });
  }
});
