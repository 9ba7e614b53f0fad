import { table } from './kit/table.ts';

/** The smallest purchase of a day is enough for its payback. */
export default table('NewServerActivityData', (row) => row({ id: 0, refreshTime: 3, paybackId: 20 }));
