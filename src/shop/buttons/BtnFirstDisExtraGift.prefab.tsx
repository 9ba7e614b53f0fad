import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnFirstDisExtraGift } from './BtnFirstDisExtraGift.ts';

export default prefab('game', 'prefab/ui/cpt/BtnFirstDisExtraGift', () => (
  <RoundButton icon="second_discount" caption="icon_discount2" colour="honey">
    <BtnFirstDisExtraGift dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
