import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnFirstDiscountGift } from './BtnFirstDiscountGift.ts';

export default prefab('game', 'prefab/ui/cpt/BtnFirstDiscountGift', () => (
  <RoundButton icon="discount" caption="icon_discount" colour="honey">
    <BtnFirstDiscountGift dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
