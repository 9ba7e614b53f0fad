import { at, handler, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnLimitPack } from './BtnLimitPack.ts';

export default prefab('game', 'prefab/ui/cpt/BtnLimitPack', () => (
  <RoundButton icon="limit_pack" caption="icon_limit_pack" colour="honey" tap={handler(BtnLimitPack, 'onBtnClick')}>
    <BtnLimitPack dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
