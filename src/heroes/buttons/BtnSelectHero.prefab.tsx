import { at, Label, prefab } from '../../engine/index.ts';
import { OnMap, RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnSelectHero } from './BtnSelectHero.ts';

export default prefab('game', 'prefab/ui/cpt/BtnSelectHero', () => (
  <RoundButton icon="team" caption="icon_team">
    <BtnSelectHero count={at('lb_count', Label)} red={at('red')} />
    <OnMap name="lb_count" y={50} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
