/*
 * Links each main task to the next in its own chain; the last one points to CHAIN_END.
 */
import { CHAIN_END, CHAINS } from './kit/mainTasks.ts';
import { table } from './kit/table.ts';

export default table('MainTaskData', (row) => {
  for (const chain of CHAINS) {
    for (const [index, { id, world, difficulty, reward }] of chain.entries()) {
      row({ id, world, difficulty, detail: id, next: chain[index + 1]?.id ?? CHAIN_END, reward });
    }
  }
});
