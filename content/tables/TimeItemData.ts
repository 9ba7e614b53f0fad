import { GD } from '../../src/base/define/GD.ts';
import { table } from './kit/table.ts';

/** Time without ads. */
export default table('TimeItemData', (row) => {
  row({ id: 0, name: 'time_name_0', desc: 'time_desc_0', icon: 'quiet_time', rare: GD.Rare.Orange });
});
