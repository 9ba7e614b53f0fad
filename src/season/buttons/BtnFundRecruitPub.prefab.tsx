import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnFundRecruitPub } from './BtnFundRecruitPub.ts';

export default prefab('game', 'prefab/ui/cpt/BtnFundRecruitPub', () => (
  <RoundButton icon="fund" caption="icon_fund" colour="honey">
    <BtnFundRecruitPub dot={at('red')} icon={at('icon')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
