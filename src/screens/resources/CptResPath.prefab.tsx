import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { Action, Card, Column, Heading, Icon, Picture, QUIET, Small } from '../kit/index.ts';
import { CptResPath } from './CptResPath.ts';

const TEXT_WIDTH = 376;

export default prefab('game', 'prefab/ui/cpt/CptResPath', () => (
  <Card height={112}>
    <CptResPath
      icon={at('icon', Sprite)}
      lbPathName={at('lb_name', Label)}
      lbPathDesc={at('lb_desc', Label)}
      ndBtn={at('btn_go')}
      lock={at('lock')}
    />
    <Icon name="icon" x={-260} />
    <Column gap={0} anchorX={0} x={-210} width={TEXT_WIDTH}>
      <Heading name="lb_name" align="left" maxWidth={TEXT_WIDTH} />
      <Small name="lb_desc" align="left" color={QUIET} wrap={TEXT_WIDTH} />
    </Column>
    <Picture name="lock" of="lock" x={236} />
    <Action name="btn_go" width={128} x={236} text="btn_go" colour="sky" tap={handler(CptResPath, 'onClickBtnGo')} />
  </Card>
));
