import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnQuickAccess } from './BtnQuickAccess.ts';

export default prefab('game', 'prefab/ui/cpt/BtnQuickAccess', () => (
  <RoundButton icon="building" caption="icon_building">
    <BtnQuickAccess />
  </RoundButton>
));
