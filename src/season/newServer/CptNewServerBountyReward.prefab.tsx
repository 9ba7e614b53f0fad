import { Chest } from '../../battle/chests/Chest.tsx';
import { CptChest } from '../../battle/chests/CptChest.ts';
import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { OnMap, part, TOUCH } from '../../screens/kit/index.ts';
import { CptNewServerBountyReward } from './CptNewServerBountyReward.ts';

const chest = prefab('game', 'prefab/ui/part/CptNewServerBountyReward', () => (
  <node width={TOUCH} height={TOUCH}>
    <CptNewServerBountyReward chest={at('chest', CptChest)} points={at('lb_needed', Label)} />
    <Button handlers={[handler(CptNewServerBountyReward, 'onClick')]} />
    <Chest />
    <OnMap name="lb_needed" y={-80} />
  </node>
));

export const bountyChest = part(CptNewServerBountyReward, chest);
export default chest;
