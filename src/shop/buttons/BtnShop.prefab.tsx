import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnShop } from './BtnShop.ts';

export default prefab('game', 'prefab/ui/cpt/BtnShop', () => (
  <RoundButton icon="shop" caption="icon_shop" colour="honey">
    <BtnShop ndRed={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
