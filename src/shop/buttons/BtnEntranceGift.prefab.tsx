import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnEntranceGift } from './BtnEntranceGift.ts';

export default prefab('game', 'prefab/ui/cpt/BtnEntranceGift', () => (
  <RoundButton icon="lantern_gifts" caption="icon_entrance" colour="honey">
    <BtnEntranceGift />
  </RoundButton>
));
