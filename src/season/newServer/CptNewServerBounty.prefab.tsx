import { AD } from '../../base/define/AD.ts';
import { at, handler, Label, type NodeProps, prefab, Sprite } from '../../engine/index.ts';
import { OnMap, part } from '../../screens/kit/index.ts';
import { CptGoalRow } from '../goals/CptGoalRow.ts';
import { GoalRow } from '../goals/GoalRow.tsx';
import { CptNewServerBounty } from './CptNewServerBounty.ts';

export const PointsIcon = ({ size, ...place }: NodeProps & { size: number }) => (
  <node width={size} height={size} {...place}>
    <Sprite frame={AD.Path.NewServerBaountyProgress} sizeMode="custom" />
  </node>
);

const row = prefab('game', 'prefab/ui/part/CptNewServerBounty', () => (
  <GoalRow
    besideBar={100}
    claim={handler(CptNewServerBounty, 'onClickGet')}
    go={handler(CptNewServerBounty, 'onClickMove')}
  >
    <CptNewServerBounty row={at('goal', CptGoalRow)} points={at('lb_points', Label)} />
    <PointsIcon size={40} x={62} y={-25} />
    <OnMap name="lb_points" x={110} y={-25} />
  </GoalRow>
));

export const bountyRow = part(CptNewServerBounty, row);
export default row;
