import { Align, Animation, at, handler, Label, prefab, Sprite, Toggle } from '../../engine/index.ts';
import { bobbing } from '../../screens/heroes/motions.ts';
import { FillRow } from '../../screens/kit/FillRow.ts';
import {
  Action,
  BackButton,
  BRIGHT,
  ButtonText,
  Card,
  CheckBox,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  HONEY,
  Icon,
  INK,
  NextButton,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { AbilityTotals } from './AbilityTotals.ts';
import { AbilityBadge, Light, Picture, Shaft, Totals } from './parts.tsx';
import { ViewChAbyss } from './ViewChAbyss.ts';

const PANEL_HEIGHT = 596;

/** The team's leader in the well's bucket, with the floor's sign below. The origin is the middle of the sign. */
const Bucket = (place: { y: number }) => (
  <node {...place}>
    <node>
      <Animation clips={{ bob: bobbing(10, 3.2) }} auto="bob" />
      <Light size={560} x={60} y={170} tint={HONEY} />
      <Picture of="rope" width={24} height={1440} anchorY={0} y={316} />
      <Picture of="sign" />
      <ButtonText name="lb_level" color={INK} y={2} maxWidth={190} />
      <Picture of="bucket_back" y={164} />
      <node name="diver" y={146} scale={1.35} />
      <Picture of="bucket_front" y={164} />
      <AbilityBadge x={-60} y={92} scale={0.6} angle={8} />
    </node>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewChAbyss', () => (
  <FullScreen behind="nothing">
    <ViewChAbyss
      lbDayHour={at('lb_day_hour', Label)}
      lbLevel={at('lb_level', Label)}
      spBox={at('ability_frame', Sprite)}
      spIcon={at('ability_icon', Sprite)}
      tgExtra={at('extra', Toggle)}
      lbExAward={at('lb_check', Label)}
      ndAward={at('awards')}
      ndExLabel={at('lb_extra')}
      ndSweepBtn={at('btn_sweep')}
      leftArrow={at('btn_left')}
      rightArrow={at('btn_right')}
      totals={at('totals', AbilityTotals)}
      walls={at('walls')}
      diver={at('diver')}
    />
    <Shaft />
    <SafeArea>
      <node name="scene">
        <Align bottom={PANEL_HEIGHT} middleX={0} />
        <Picture of="eyes" x={-210} y={290} angle={-8} scale={1.5} />
        <Picture of="eyes" x={170} y={700} scale={1.2} />
        <Bucket y={108} />
        <BackButton name="btn_left" x={-200} y={112} tap={handler(ViewChAbyss, 'onClickLeft')} />
        <NextButton name="btn_right" x={200} y={112} tap={handler(ViewChAbyss, 'onClickRight')} />
        <Well width={200} height={84} x={-240} y={452}>
          <Small text="lb_ch_abyss_expire" color={QUIET} y={18} maxWidth={176} />
          <Text name="lb_day_hour" color={BRIGHT} y={-14} maxWidth={176} />
        </Well>
        <RoundButton
          name="btn_rank"
          icon="ranking"
          caption="icon_rank"
          x={274}
          y={450}
          tap={handler(ViewChAbyss, 'onClickRank')}
        />
        <RoundButton
          name="btn_exchange"
          icon="shop"
          caption="btn_abyss_exchange"
          colour="honey"
          x={274}
          y={320}
          tap={handler(ViewChAbyss, 'onClickExchange')}
        />
      </node>
      <Panel title="title_ch_abyss" height={PANEL_HEIGHT} gap={12} close={handler(ViewChAbyss, 'onClickBack')}>
        <Row gap={GAP.near}>
          <Totals width={432} height={92} />
          <Action
            name="btn_detail"
            text="btn_show_detail"
            colour="sky"
            width={180}
            tap={handler(ViewChAbyss, 'onClickDetail')}
          />
        </Row>
        <Card height={184}>
          <Row gap={GAP.near} y={64}>
            <Text text="lb_available_award" />
            <Text name="lb_extra" text="lb_abyss_bouns" color={BRIGHT} />
          </Row>
          <Row name="awards" height={120} y={-20} />
        </Card>
        <Well height={88}>
          <CheckBox name="extra" width={588} isChecked tap={handler(ViewChAbyss, 'onClickExtra')} />
          <Icon of="deep_lamp" size={64} x={258} />
        </Well>
        <Row width={CONTENT_WIDTH} height={96}>
          <Action
            name="btn_sweep"
            text="btn_sweep"
            colour="sky"
            width={220}
            isFinal
            tap={handler(ViewChAbyss, 'onClickSweep')}
          />
          <Action name="btn_enter" text="btn_enter_maze" width={384} tap={handler(ViewChAbyss, 'onClickEnter')}>
            <FillRow />
          </Action>
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
