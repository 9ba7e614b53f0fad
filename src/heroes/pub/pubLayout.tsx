import { MATTER } from '../../../content/art/palette.ts';
import {
  Align,
  at,
  BlockInput,
  Button,
  type Child,
  type ComponentClass,
  handler,
  Label,
  Layout,
  type NodeProps,
  ProgressBar,
  Shape,
  Sprite,
  Toggle,
  ToggleGroup,
} from '../../engine/index.ts';
import {
  Action,
  Bar,
  BRIGHT,
  ButtonText,
  CONTENT_WIDTH,
  colour,
  Fill,
  GAP,
  Heading,
  Icon,
  INK,
  JellyButton,
  MARGIN,
  Panel,
  QUIET,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Space,
  Text,
  Title,
  WELL,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import type { OfferSlot } from './OfferSlot.ts';
import { PubPanel } from './PubPanel.ts';
import type { PubScreen } from './PubScreen.ts';
import { HEM, PubStage } from './PubStage.ts';

type Screen = ComponentClass<PubScreen<OfferSlot>>;

/** Heights above the lower edge of the safe area. */
export const FLOOR = 652;
const OFFERS_Y = 604;
const LAMP_Y = 1040;
/** Beyond the edges of any window. */
const FAR = 4000;
const HALF = (CONTENT_WIDTH - GAP.usual) / 2;

/** The fields of a `PubScreen`, bound to the nodes of `PubLayout`. */
export const pubFields = () => ({
  stage: at('room', PubStage),
  panel: at('panel', PubPanel),
  pityInfo: at('pity_info'),
});

/** Stands on the lower edge of the safe area, so that it keeps its distance from the panel. */
const OnGround = ({ children, ...place }: NodeProps) => (
  <node {...place}>
    <Align bottom={MARGIN.bottom} middleX={0} safe />
    {children}
  </node>
);

const Room = ({ wall, children }: { wall: string; children?: Child }) => (
  <node name="room">
    <Fill />
    <PubStage row={at('offers')} lamp={at('lamp')} light={at('light')} dusk={at('dusk')} curtain={at('curtain')} />
    <node name="wall">
      <Fill />
      <Sprite frame={`texture/ui/room/${wall}`} type="tiled" />
    </node>
    <OnGround>
      <node y={FLOOR} anchorY={1} width={FAR} height={840}>
        <Sprite frame="texture/ui/room/floor" type="tiled" />
      </node>
      <node y={FLOOR} width={FAR} height={14}>
        <Shape color={colour(MATTER.wood[1])} />
      </node>
      {children}
      <node name="dusk" width={FAR} height={2 * FAR} opacity={0}>
        <Shape color={WELL} />
      </node>
      <node name="lamp" y={LAMP_Y}>
        <node name="light">
          <Sprite frame="texture/ui/room/lamp_light" />
        </node>
        <node width={7} height={FAR} anchorY={0}>
          <Shape color={INK} />
        </node>
        <node scale={0.8}>
          <Sprite frame="texture/ui/room/lamp" />
        </node>
      </node>
      <node name="offers" y={OFFERS_Y} />
    </OnGround>
    <node name="rail">
      <Align left={0} right={0} top={0} />
      <node name="curtain" anchorY={1} active={false}>
        <Align left={0} right={0} />
        <Sprite frame="texture/ui/taproom/curtain" type="tiled" />
        <node height={HEM}>
          <Align left={0} right={0} bottom={2 - HEM} />
          <Sprite frame="texture/ui/taproom/hem" type="tiled" />
        </node>
      </node>
    </node>
  </node>
);

const Multipliers = ({ screen }: { screen: Screen }) => (
  <Row name="multipliers" gap={GAP.near} height={92}>
    <ToggleGroup />
    {[1, 2, 3].map((times) => (
      <node name={`times${times}`} width={96} height={92}>
        <Sprite frame="texture/ui/square_off" />
        <Toggle mark={at(`chosen${times}`)} handlers={[handler(screen, 'onClickTimes', String(times))]} />
        <node name={`chosen${times}`}>
          <Sprite frame="texture/ui/square_honey" />
        </node>
        <Heading text={`lb_pub_times_${times}`} color={INK} y={4} />
      </node>
    ))}
  </Row>
);

const PityRow = ({ screen }: { screen: Screen }) => (
  <Row width={CONTENT_WIDTH} height={92}>
    <node name="btn_pity" width={92} height={92}>
      <Sprite frame="texture/ui/round_sky" sizeMode="custom" />
      <Button handlers={[handler(screen, 'onClickPbInfo')]} />
      <ButtonText text="lb_pub_help" color={INK} y={3} />
    </node>
    <node width={288} height={92}>
      <Text name="lb_pity_text" align="left" x={-144} y={26} maxWidth={288} />
      <Bar name="pity" colour="violet" width={270} x={-9} y={-18} />
      <Icon name="pity_icon" size={54} x={122} y={-16} />
    </node>
    <Action name="btn_score" icon="cheers" colour="sky" width={208} tap={handler(screen, 'onClickShop')} />
  </Row>
);

const Buttons = ({ screen, recruit }: { screen: Screen; recruit: string }) => (
  <node name="buttons" width={CONTENT_WIDTH} height={208}>
    <Row width={CONTENT_WIDTH} height={96} y={56} gap={GAP.near}>
      <Multipliers screen={screen} />
      <Small name="lb_hint" color={QUIET} wrap={HALF} />
      <Action
        name="btn_give_up"
        text="pub_btn_give_up"
        colour="sky"
        width={HALF}
        isFinal
        tap={handler(screen, 'onClickGiveUp')}
      />
      <Space />
      <node name="btn_refresh" width={HALF - 2} height={96}>
        <Sprite frame="texture/ui/button_sky" type="sliced" />
        <JellyButton colour="sky" handlers={[handler(screen, 'onClickRefreshPub')]} />
        <Heading text="title_refresh_pub" color={INK} y={18} maxWidth={HALF - 48} />
        <Small name="lb_time" color={INK} y={-14} maxWidth={HALF - 48} />
      </node>
    </Row>
    <node name="single" y={-56}>
      <Action
        name="btn_recruit"
        text={recruit}
        cost="cost_single"
        width={CONTENT_WIDTH}
        tap={handler(screen, 'onClickRecruit', '0')}
      />
    </node>
    <Row name="pair" y={-56}>
      <Action
        name="btn_recruit_diamonds"
        text={recruit}
        cost="cost_diamonds"
        colour="sky"
        width={HALF}
        tap={handler(screen, 'onClickRecruit', '1')}
      />
      <Action
        name="btn_recruit"
        text={recruit}
        cost="cost_coins"
        width={HALF}
        tap={handler(screen, 'onClickRecruit', '0')}
      />
    </Row>
  </node>
);

interface PubLayoutProps {
  screen: Screen;
  /** The wall's picture among those of rooms, and what stands before it. */
  wall: string;
  furniture: Child;
  /** The key of the main action's text. */
  recruit: string;
  alwaysRefreshes?: boolean;
  /** More for the safe area. */
  children?: Child;
}

/** The room with its stands and the panel below it. */
export const PubLayout = ({ screen, wall, furniture, recruit, alwaysRefreshes = false, children }: PubLayoutProps) => (
  <>
    <Room wall={wall}>{furniture}</Room>
    <SafeArea>
      <RoundButton name="btn_rates" icon="search" caption="title_pub_rate" tap={handler(screen, 'onClickShowPbRate')}>
        <Align right={12} top={0} />
      </RoundButton>
      {children}
      <Panel close={handler(screen, 'onClickBack')}>
        <PubPanel
          alwaysRefreshes={alwaysRefreshes}
          title={at('safe_area/panel/head/title/lb_title', Label)}
          pityText={at('lb_pity_text', Label)}
          pityIcon={at('pity_icon', Sprite)}
          pityBar={at('pity', ProgressBar)}
          pityCount={at('lb_pity', Label)}
          score={at('lb_score', Label)}
          buttons={at('buttons')}
          status={at('lb_status', Label)}
          multipliers={at('multipliers', ToggleGroup)}
          hint={at('lb_hint', Label)}
          giveUp={at('btn_give_up')}
          refreshButton={at('btn_refresh')}
          timeLeft={at('lb_time', Label)}
          single={at('single')}
          pair={at('pair')}
          coinCosts={[at('cost_single', CptCost), at('cost_coins', CptCost)]}
          diamondCost={at('cost_diamonds', CptCost)}
        />
        <PityRow screen={screen} />
        <node width={CONTENT_WIDTH} height={208}>
          <Buttons screen={screen} recruit={recruit} />
          <Title name="lb_status" color={BRIGHT} maxWidth={CONTENT_WIDTH} active={false} />
        </node>
      </Panel>
      <Well name="pity_info" active={false}>
        <Align bottom={470} middleX={0} />
        <BlockInput />
        <Layout type="vertical" fit paddingTop={GAP.far} paddingBottom={GAP.far} />
        <Button handlers={[handler(screen, 'onClickPbInfo')]} />
        <Text text="pub_pb_info" wrap={560} />
      </Well>
    </SafeArea>
  </>
);
