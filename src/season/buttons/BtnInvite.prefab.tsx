import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnInvite } from './BtnInvite.ts';

export default prefab('game', 'prefab/ui/cpt/BtnInvite', () => (
  <RoundButton icon="invite" caption="icon_invite">
    <BtnInvite />
  </RoundButton>
));
