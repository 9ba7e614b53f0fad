import { DROP_ITEMS } from './kit/dropItems.ts';
import { table } from './kit/table.ts';

export default table('DropItemData', (row) => {
  for (const heap of DROP_ITEMS) row(heap);
});
