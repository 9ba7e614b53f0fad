import { at, prefab } from '../../engine/index.ts';
import { RedDot, RoundButton } from '../../screens/kit/index.ts';
import { BtnBattlePass } from './BtnBattlePass.ts';

export default prefab('game', 'prefab/ui/cpt/BtnBattlePass', () => (
  <RoundButton icon="season_pass" caption="icon_battle_pass" colour="honey">
    <BtnBattlePass dot={at('red')} />
    <RedDot x={38} y={38} />
  </RoundButton>
));
