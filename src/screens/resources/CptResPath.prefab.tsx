import { at, handler, Label, prefab } from '../../engine/index.ts';
import { Action, Card, Column, Heading, QUIET, Small } from '../kit/index.ts';
import { CptResPath } from './CptResPath.ts';

const TEXT_WIDTH = 450;

export default prefab('game', 'prefab/ui/cpt/CptResPath', () => (
  <Card height={112}>
    <CptResPath lbPathName={at('lb_name', Label)} lbPathDesc={at('lb_desc', Label)} ndBtn={at('btn_go')} />
    <Column gap={2} anchorX={0} x={-286} width={TEXT_WIDTH}>
      <Heading name="lb_name" align="left" maxWidth={TEXT_WIDTH} />
      <Small name="lb_desc" align="left" color={QUIET} maxWidth={TEXT_WIDTH} />
    </Column>
    <Action name="btn_go" width={128} x={236} text="btn_go" colour="sky" tap={handler(CptResPath, 'onClickBtnGo')} />
  </Card>
));
