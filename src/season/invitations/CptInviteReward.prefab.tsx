import { at, handler, prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { CptGoalRow } from '../goals/CptGoalRow.ts';
import { GoalRow } from '../goals/GoalRow.tsx';
import { CptInviteReward } from './CptInviteReward.ts';

const row = prefab('game', 'prefab/ui/part/CptInviteReward', () => (
  <GoalRow
    claim={handler(CptInviteReward, 'onClickGet')}
    go={handler(CptInviteReward, 'onClickInvite')}
    goText="invite_share"
  >
    <CptInviteReward row={at('goal', CptGoalRow)} />
  </GoalRow>
));

export const milestoneRow = part(CptInviteReward, row);
export default row;
