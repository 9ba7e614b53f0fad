import { Chest } from '../../battle/chests/Chest.tsx';
import { CptChest } from '../../battle/chests/CptChest.ts';
import { at, Button, handler, Label, prefab } from '../../engine/index.ts';
import { OnMap, part, TOUCH } from '../../screens/kit/index.ts';
import { CptTaskReward } from './CptTaskReward.ts';

const chest = prefab('game', 'prefab/ui/part/CptTaskReward', () => (
  <node width={TOUCH} height={TOUCH}>
    <CptTaskReward chest={at('chest', CptChest)} threshold={at('lb_threshold', Label)} />
    <Button handlers={[handler(CptTaskReward, 'onClick')]} />
    <Chest />
    <OnMap name="lb_threshold" y={-46} />
  </node>
));

export const activityChest = part(CptTaskReward, chest);
export default chest;
