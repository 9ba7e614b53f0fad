import { at, handler, prefab } from '../../engine/index.ts';
import { part } from '../../screens/kit/index.ts';
import { CptGoalRow } from '../goals/CptGoalRow.ts';
import { GoalRow } from '../goals/GoalRow.tsx';
import { CptNewServerPayback } from './CptNewServerPayback.ts';

const row = prefab('game', 'prefab/ui/part/CptNewServerPayback', () => (
  <GoalRow
    boxes={2}
    claim={handler(CptNewServerPayback, 'onClickGet')}
    go={handler(CptNewServerPayback, 'onClickMove')}
  >
    <CptNewServerPayback row={at('goal', CptGoalRow)} />
  </GoalRow>
));

export const paybackRow = part(CptNewServerPayback, row);
export default row;
