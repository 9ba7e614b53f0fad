import { Align, at, handler, Label, prefab, RichText, Toggle } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Section,
  Small,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { ChallengePlace } from '../common/ChallengePlace.tsx';
import { ViewChBoss } from './ViewChBoss.ts';

const FEET = 680;

export default prefab('game', 'prefab/ui/view/ViewChBoss', () => (
  <FullScreen behind="nothing">
    <ViewChBoss
      controls={at('controls')}
      stand={at('stand')}
      bossName={at('lb_title', Label)}
      description={at('rt_info', RichText)}
      bestDamage={at('lb_best', Label)}
      timeLeft={at('lb_time', Label)}
      extraToggle={at('extra', Toggle)}
      extraDetails={at('extra_details')}
      extraCount={at('lb_extra', Label)}
      rewards={at('rewards')}
      noTicketHint={at('no_ticket')}
    />
    <ChallengePlace of="ring" feet={FEET}>
      <node name="stand" y={6} scale={1.25} />
    </ChallengePlace>
    <SafeArea name="controls" active={false}>
      <node>
        <Align bottom={FEET + 370} middleX={0} />
        <RoundButton name="btn_help" icon="help" x={-286} y={-30} tap={handler(ViewChBoss, 'onTipBtnClicked')} />
        <RoundButton
          name="btn_rank"
          icon="ranking"
          caption="icon_rank"
          x={286}
          tap={handler(ViewChBoss, 'onRankBtnClicked')}
        />
        <RoundButton
          name="btn_shop"
          icon="shop"
          caption="lb_exchange_boss"
          colour="honey"
          x={286}
          y={-124}
          tap={handler(ViewChBoss, 'onShopBtnClicked')}
        />
      </node>
      <Panel isName gap={GAP.near} close={handler(ViewChBoss, 'onClickBack')}>
        <Section text="lb_boss_info" />
        <node width={CONTENT_WIDTH} height={92}>
          <Small name="rt_info" rich align="left" color={QUIET} x={-CONTENT_WIDTH / 2} wrap={CONTENT_WIDTH} />
        </node>
        <Row height={92} gap={GAP.near}>
          <Well width={372} height={92}>
            <Heading name="lb_best" color={BRIGHT} maxWidth={340} />
          </Well>
          <Well width={240} height={92}>
            <Small text="lb_ch_abyss_expire" color={QUIET} y={20} maxWidth={210} />
            <Text name="lb_time" y={-16} maxWidth={210} />
          </Well>
        </Row>
        <Card height={148}>
          <CheckBox
            name="extra"
            text="lb_ch_boss_use_horn"
            width={320}
            x={-130}
            y={18}
            tap={handler(ViewChBoss, 'onToggleBtnClicked')}
          />
          <node name="extra_details">
            <Small name="lb_extra" align="left" color={QUIET} x={-288} y={-42} maxWidth={320} />
            <Row y={50} x={170} gap={GAP.near}>
              <Small text="lb_available_award" color={QUIET} maxWidth={150} />
              <Small text="lb_abyss_bouns" color={QUIET} />
            </Row>
            <Row name="rewards" height={120} scale={0.72} x={176} y={-18} />
          </node>
          <Text name="no_ticket" text="lb_ch_boss_no_ticket" color={QUIET} wrap={540} />
        </Card>
        <Action
          name="btn_start"
          text="btn_start_combat"
          width={CONTENT_WIDTH}
          tap={handler(ViewChBoss, 'onEnterBtnClicked')}
        />
      </Panel>
    </SafeArea>
  </FullScreen>
));
