import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnBenifit } from './BtnBenifit.ts';

export default prefab('game', 'prefab/ui/cpt/BtnBenifit', () => (
  <RoundButton icon="benefits" caption="icon_benefit" colour="honey">
    <BtnBenifit m_ndRed={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
