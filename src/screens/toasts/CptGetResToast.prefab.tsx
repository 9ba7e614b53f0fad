import { at, Layout, prefab, RichText, Sprite } from '../../engine/index.ts';
import { GAP, Icon, Text } from '../kit/index.ts';
import { CptGetResToast } from './CptGetResToast.ts';

export default prefab('game', 'prefab/ui/cpt/CptGetResToast', () => (
  <node height={60}>
    <Sprite frame="texture/ui/pill" type="sliced" />
    <CptGetResToast m_rtContent={at('lb_content', RichText)} m_spIcon={at('icon', Sprite)} />
    <Layout fit spacingX={GAP.near} paddingLeft={16} paddingRight={26} />
    <Icon name="icon" size={44} />
    <Text name="lb_content" rich maxWidth={540} />
  </node>
));
