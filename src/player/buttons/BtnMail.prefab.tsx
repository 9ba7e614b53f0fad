import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnMail } from './BtnMail.ts';

export default prefab('game', 'prefab/ui/cpt/BtnMail', () => (
  <RoundButton icon="mail" caption="icon_mail">
    <BtnMail dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
