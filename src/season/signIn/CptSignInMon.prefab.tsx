import { at, Label, prefab } from '../../engine/index.ts';
import { OnMap, part } from '../../screens/kit/index.ts';
import { CptRewardSlot } from '../tracks/CptRewardSlot.ts';
import { Lane } from '../tracks/lanes.tsx';
import { RewardSlot } from '../tracks/RewardSlot.tsx';
import { CptSignInMon } from './CptSignInMon.ts';

export const CELL = { width: 116, height: 150 };

const cell = prefab('game', 'prefab/ui/part/CptSignInMon', () => (
  <node {...CELL}>
    <CptSignInMon caption={at('lb_day', Label)} slot={at('reward', CptRewardSlot)} highlight={at('highlight')} />
    <Lane width={CELL.width} height={CELL.height - 4} />
    <Lane name="highlight" of="honey" width={CELL.width} height={CELL.height - 4} />
    <OnMap name="lb_day" y={54} maxWidth={CELL.width - 8} />
    <RewardSlot name="reward" y={-18} />
  </node>
));

export const signInCell = part(CptSignInMon, cell);
export default cell;
