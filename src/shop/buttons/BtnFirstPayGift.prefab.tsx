import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnFirstPayGift } from './BtnFirstPayGift.ts';

export default prefab('game', 'prefab/ui/cpt/BtnFirstPayGift', () => (
  <RoundButton icon="first_purchase" caption="icon_first_charge" colour="honey">
    <BtnFirstPayGift dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
