import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnCommunity } from './BtnCommunity.ts';

export default prefab('game', 'prefab/ui/cpt/BtnCommunity', () => (
  <RoundButton icon="community" caption="icon_community">
    <BtnCommunity />
  </RoundButton>
));
