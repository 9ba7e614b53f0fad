import { at, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, OnMap, RoundButton } from '../../screens/kit/index.ts';
import { BtnMazeCamp } from './BtnMazeCamp.ts';

export default prefab('game', 'prefab/ui/cpt/BtnMazeCamp', () => (
  <RoundButton icon="expedition" caption="icon_auto_move" colour="sky">
    <BtnMazeCamp time={at('lb_time', Label)} caption={at('lb_caption')} />
    <OnMap name="lb_time" color={BRIGHT} y={-46} />
  </RoundButton>
));
