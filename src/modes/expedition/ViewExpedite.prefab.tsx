import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { heroBox } from '../../screens/heroes/CptHeroBox.prefab.tsx';
import {
  Action,
  BackButton,
  BRIGHT,
  CONTENT_WIDTH,
  Cost,
  FullScreen,
  GAP,
  Heading,
  Icon,
  INK,
  JellyButton,
  NextButton,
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
import { CptCost } from '../../screens/resources/CptCost.ts';
import { Scene } from '../common/Scene.tsx';
import slot from './CptExpedite.prefab.tsx';
import { CptExpedite } from './CptExpedite.ts';
import { ViewExpedite } from './ViewExpedite.ts';

const LIST_HEIGHT = 300;

const heroes = listOf(heroBox);

export default prefab('game', 'prefab/ui/view/ViewExpedite', () => (
  <FullScreen behind="wall">
    <ViewExpedite
      title={at('lb_title', Label)}
      picture={at('scene', Sprite)}
      slot={part(CptExpedite, slot)}
      party={at('party')}
      heroes={heroes.ref}
      nobody={at('nobody')}
      materialIcon={at('material', Sprite)}
      yieldCaption={at('lb_yield', Label)}
      amount={at('lb_amount', Label)}
      limit={at('lb_limit', Label)}
      cost={at('cost', CptCost)}
      timer={at('lb_timer', Label)}
      marker={at('marker')}
      collectButton={at('btn_collect', JellyButton)}
      collectDot={at('red_collect')}
      leftArrow={at('btn_left')}
      rightArrow={at('btn_right')}
      idleParts={[at('provisions'), at('idle_buttons')]}
      runningParts={[at('lb_timer'), at('btn_collect')]}
    />
    <SafeArea>
      <Panel gap={12} close={handler(ViewExpedite, 'onClickBack')}>
        <Scene of="world1">
          <Row name="party" gap={GAP.near} height={140} x={-106} y={-58} />
          <BackButton name="btn_left" x={-254} y={82} tap={handler(ViewExpedite, 'onLeftBtnClicked')} />
          <NextButton name="btn_right" x={254} y={82} tap={handler(ViewExpedite, 'onRightBtnClicked')} />
        </Scene>
        <node width={CONTENT_WIDTH} height={136}>
          <node>
            <Sprite frame="texture/ui/expedition/map" />
          </node>
          <Icon name="marker" of="expedition" size={48} y={26} />
          <Row name="provisions" gap={GAP.near} y={-28}>
            <Small text="lb_expedite_cost" color={INK} />
            <Cost />
          </Row>
          <Heading name="lb_timer" color={INK} y={-28} maxWidth={520} />
        </node>
        <Well height={104}>
          <Icon name="material" size={72} x={-258} />
          <Row gap={GAP.near} anchorX={0} x={-208} y={18}>
            <Text name="lb_yield" />
            <Heading name="lb_amount" color={BRIGHT} />
          </Row>
          <Small name="lb_limit" color={QUIET} align="left" x={-208} y={-22} maxWidth={410} />
          <RoundButton
            name="btn_tip"
            icon="help"
            colour="sky"
            x={256}
            scale={0.88}
            tap={handler(ViewExpedite, 'onTipBtnClicked')}
          />
        </Well>
        <node width={CONTENT_WIDTH} height={LIST_HEIGHT}>
          <heroes.Area width={CONTENT_WIDTH} height={LIST_HEIGHT} across={4} />
          <Text name="nobody" text="lb_expedite_nobody" color={QUIET} maxWidth={520} />
        </node>
        <node height={96}>
          <Row name="idle_buttons">
            <Action
              name="btn_auto"
              text="btn_auto_select"
              colour="sky"
              width={252}
              tap={handler(ViewExpedite, 'onAutoBtnClicked')}
            />
            <Action
              name="btn_send"
              text="btn_expedite"
              width={352}
              tap={handler(ViewExpedite, 'onExpediteBtnClicked')}
            />
          </Row>
          <Action
            name="btn_collect"
            text="btn_get_reward"
            width={CONTENT_WIDTH}
            tap={handler(ViewExpedite, 'onGetRewardBtnClicked')}
          >
            <RedDot name="red_collect" x={296} y={38} />
          </Action>
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
