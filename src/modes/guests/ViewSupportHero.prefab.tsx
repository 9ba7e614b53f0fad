import { at, handler, Label, prefab } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import {
  Action,
  BRIGHT,
  CONTENT_WIDTH,
  FullScreen,
  Glow,
  Heading,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Text,
  Title,
} from '../../screens/kit/index.ts';
import { Scene } from '../common/Scene.tsx';
import { ViewSupportHero } from './ViewSupportHero.ts';

export default prefab('game', 'prefab/ui/view/ViewSupportHero', () => (
  <FullScreen>
    <ViewSupportHero
      figure={at('figure')}
      heroName={at('lb_name', Label)}
      levelLabel={at('lb_level', Label)}
      adMark={at('ad')}
    />
    <SafeArea>
      <Panel title="lb_title_support" position="middle" close={handler(ViewSupportHero, 'onClickBack')}>
        <Scene of="burrow">
          <Glow size={260} tint={BRIGHT} opacity={110} />
          <node name="figure" y={-100} scale={1.6} />
        </Scene>
        <Row>
          <Title name="lb_name" maxWidth={420} />
          <Heading name="lb_level" color={BRIGHT} />
        </Row>
        <Text text="lb_support_tip" color={QUIET} wrap={CONTENT_WIDTH - 40} />
        <Action name="btn_join" text="btn_join_team" width={420} tap={handler(ViewSupportHero, 'onClickJoin')}>
          <node name="ad">
            <AdMark x={-190} />
          </node>
        </Action>
      </Panel>
    </SafeArea>
  </FullScreen>
));
