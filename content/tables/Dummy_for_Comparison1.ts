import { table } from './kit/table.ts';

export default table('Dummy_for_Comparison1', (row) => row({ id: 0 }));
