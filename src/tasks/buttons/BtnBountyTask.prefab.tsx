import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnBountyTask } from './BtnBountyTask.ts';

export default prefab('game', 'prefab/ui/cpt/BtnBountyTask', () => (
  <RoundButton icon="bounty" caption="icon_bounty">
    <BtnBountyTask dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
