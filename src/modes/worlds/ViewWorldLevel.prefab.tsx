import { at, handler, Label, prefab, RichText, Sprite } from '../../engine/index.ts';
import {
  Action,
  BackButton,
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Glow,
  Heading,
  NextButton,
  OnMap,
  Panel,
  part,
  QUIET,
  RedDot,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Scene } from '../common/Scene.tsx';
import tab from './CptSelectWorld.prefab.tsx';
import { CptSelectWorld } from './CptSelectWorld.ts';
import { ViewWorldLevel } from './ViewWorldLevel.ts';

const back = handler(ViewWorldLevel, 'onClickBack');
const worlds = listOf(part(CptSelectWorld, tab), 'worlds');

export default prefab('game', 'prefab/ui/view/ViewWorldLevel', () => (
  <FullScreen tap={back}>
    <ViewWorldLevel
      tabs={worlds.ref}
      title={at('lb_title', Label)}
      picture={at('scene', Sprite)}
      condition={at('lb_condition', RichText)}
      relicLimit={at('lb_relic_limit', Label)}
      levelName={at('lb_level', Label)}
      power={at('lb_power', Label)}
      leftArrow={at('btn_left')}
      rightArrow={at('btn_right')}
      reward={at('reward')}
      rewardGlow={at('glow')}
      drops={at('drops')}
      changeButton={at('btn_change')}
      enterButton={at('btn_enter')}
      expeditionButton={at('btn_expedition')}
      expeditionLock={at('expedition_lock')}
      expeditionDot={at('expedition_dot')}
    />
    <SafeArea>
      <Panel close={back} gap={12}>
        <worlds.Area width={CONTENT_WIDTH} height={132} grows="right" />
        <Scene of="world0">
          <OnMap name="lb_relic_limit" align="left" x={-290} y={-114} maxWidth={420} />
          <RoundButton
            name="btn_expedition"
            icon="expedition"
            caption="btn_world_expedition"
            colour="sky"
            x={-234}
            y={74}
            tap={handler(ViewWorldLevel, 'onExpediteBtnClicked')}
          >
            <node name="expedition_lock" x={34} y={26} scale={0.8}>
              <Sprite frame="texture/ui/lock" />
            </node>
            <RedDot name="expedition_dot" x={38} y={38} />
          </RoundButton>
        </Scene>
        <Text name="lb_condition" rich maxWidth={CONTENT_WIDTH} />
        <Well height={108}>
          <BackButton name="btn_left" x={-254} tap={handler(ViewWorldLevel, 'onClickLeft')} />
          <Heading name="lb_level" color={BRIGHT} y={20} maxWidth={400} />
          <Text name="lb_power" y={-22} maxWidth={400} />
          <NextButton name="btn_right" x={254} tap={handler(ViewWorldLevel, 'onClickRight')} />
        </Well>
        <Row gap={GAP.near}>
          <Card width={152} height={184}>
            <Glow size={148} y={-20} tint={BRIGHT} />
            <Small text="lb_clear_award" y={66} maxWidth={136} />
            <node name="reward" y={-20} />
          </Card>
          <Card width={460} height={184}>
            <Small text="lb_boss_drop" y={66} maxWidth={420} />
            <Row name="drops" gap={GAP.near} height={120} scale={0.58} />
            <Small text="lb_drop_tips" color={QUIET} y={-62} maxWidth={420} />
          </Card>
        </Row>
        <node height={96}>
          <Action
            name="btn_change"
            text="btn_change_lv"
            colour="sky"
            width={CONTENT_WIDTH}
            tap={handler(ViewWorldLevel, 'onClickStart')}
          />
          <Action
            name="btn_enter"
            text="btn_enter_world"
            width={CONTENT_WIDTH}
            tap={handler(ViewWorldLevel, 'onClickEnter')}
          />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
