import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnNewServerActivity } from './BtnNewServerActivity.ts';

export default prefab('game', 'prefab/ui/cpt/BtnNewServerActivity', () => (
  <RoundButton icon="new_server" caption="icon_ns_1" colour="honey">
    <BtnNewServerActivity dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
