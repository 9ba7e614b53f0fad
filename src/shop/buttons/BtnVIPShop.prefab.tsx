import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnVIPShop } from './BtnVIPShop.ts';

export default prefab('game', 'prefab/ui/cpt/BtnVIPShop', () => (
  <RoundButton icon="vip" caption="icon_vip" colour="honey">
    <BtnVIPShop />
  </RoundButton>
));
