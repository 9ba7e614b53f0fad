/*
 * Gives each of the shared gift goals a row worth 10 progress.
 */
import { GIFT_GOALS } from './kit/giftTasks.ts';
import { table } from './kit/table.ts';

export default table('GiftTaskDaily', (row) => {
  for (const [id, goal] of GIFT_GOALS.entries()) row({ id, ...goal, progress: 10 });
});
