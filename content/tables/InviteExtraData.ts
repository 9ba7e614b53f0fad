/*
 * Holds a single row, id 0, whose reward is two WhiteGold.
 */
import { GD } from '../../src/base/define/GD.ts';
import { item } from './kit/rewards.ts';
import { table } from './kit/table.ts';

export default table('InviteExtraData', (row) => row({ id: 0, reward: item(GD.ItemId.WhiteGold, 2) }));
