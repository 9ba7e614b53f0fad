import { at, prefab, Sprite } from '../../engine/index.ts';
import { RoundButton } from '../../screens/kit/index.ts';
import { BtnRecord } from './BtnRecord.ts';

export default prefab('game', 'prefab/ui/cpt/BtnRecord', () => (
  <RoundButton icon="record" caption="icon_record" colour="honey">
    <BtnRecord icon={at('icon', Sprite)} />
  </RoundButton>
));
