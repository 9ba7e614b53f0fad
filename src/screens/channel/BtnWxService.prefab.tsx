import { prefab } from '../../engine/index.ts';
import { RoundButton } from '../kit/index.ts';
import { BtnWxService } from './BtnWxService.ts';

export default prefab('game', 'prefab/ui/cpt/BtnWxService', () => (
  <RoundButton icon="service" caption="icon_service">
    <BtnWxService />
  </RoundButton>
));
