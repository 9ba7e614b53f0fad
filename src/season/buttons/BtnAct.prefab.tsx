import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnAct } from './BtnAct.ts';

export default prefab('game', 'prefab/ui/cpt/BtnAct', () => (
  <RoundButton icon="festival" caption="icon_act" colour="honey">
    <BtnAct dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
