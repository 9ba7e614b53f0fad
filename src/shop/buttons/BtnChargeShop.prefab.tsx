import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnChargeShop } from './BtnChargeShop.ts';

export default prefab('game', 'prefab/ui/cpt/BtnChargeShop', () => (
  <RoundButton icon="charge" caption="icon_charge" colour="honey">
    <BtnChargeShop ndRed={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
