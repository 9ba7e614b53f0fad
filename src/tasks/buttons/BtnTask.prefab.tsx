/*
 * Builds the round task button and hands BtnTask the node at 'red' to show or hide.
 */
import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnTask } from './BtnTask.ts';

export default prefab('game', 'prefab/ui/cpt/BtnTask', () => (
  <RoundButton icon="tasks" caption="icon_task">
    <BtnTask dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
