import { GLOOBS } from '../art/rigs.ts';
import { HELPERS } from './kit/foes.ts';
import { table } from './kit/table.ts';

export default table('SummonData', (row) => {
  row({ id: 1, type: 1, mId: 10, life: 10, range: 60 });
  row({ id: 2, type: 1, mId: 11, life: 12, range: 60 });
  row({ id: 3, mId: GLOOBS.drip.id, num: 2, life: 12, range: 90 });
  for (const { id, mId, num, life } of HELPERS) row({ id, mId, num, life, range: 150 });
});
