import { table } from './kit/table.ts';

export default table('FirstChargeGift', (row) => row({ id: 0 }));
