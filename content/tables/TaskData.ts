import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

/** One text for each kind of task. */
export default table('TaskData', (row) => {
  for (const id of Object.values(GD.TaskId)) row({ id, desc: `task_desc_${id}` });
});
