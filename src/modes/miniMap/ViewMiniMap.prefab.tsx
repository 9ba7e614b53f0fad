import { GROUND } from '../../../content/art/ground/themes.ts';
import { GD } from '../../base/define/GD.ts';
import { Slot } from '../../battle/hud/buttonGroups.tsx';
import {
  Animation,
  at,
  type Clip,
  handler,
  Label,
  Mask,
  ProgressBar,
  prefab,
  RichText,
  ScrollView,
  Shape,
  Sprite,
} from '../../engine/index.ts';
import {
  Action,
  Bar,
  BRIGHT,
  CONTENT_WIDTH,
  colour,
  Fill,
  FullScreen,
  Heading,
  Icon,
  Panel,
  part,
  RedDot,
  RoundButton,
  Row,
  SafeArea,
  Small,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { BtnExploration } from './BtnExploration.ts';
import { CptMiniMap } from './CptMiniMap.ts';
import island from './MapIsland.prefab.tsx';
import { MapIsland } from './MapIsland.ts';
import { ViewMiniMap } from './ViewMiniMap.ts';

const back = handler(ViewMiniMap, 'onClickBack');
const cancel = handler(ViewMiniMap, 'onClickTransCancel');

const VIEW = { width: CONTENT_WIDTH, height: 820 };
const RADIUS = 26;

const drift: Clip = {
  seconds: 16,
  tracks: {
    '': {
      x: [
        [0, -24],
        [8, 24],
        [16, -24],
      ],
    },
  },
};
const CLOUDS = [
  [260, 60],
  [-270, 740],
  [250, 1000],
  [-250, 970],
  [230, 1680],
  [0, 1330],
];

const Chart = () => (
  <node name="sv" {...VIEW}>
    <Mask radius={RADIUS} />
    <ScrollView content={at('chart')} />
    <node name="sea" {...VIEW}>
      <Shape />
    </node>
    <node name="chart" {...VIEW} anchorY={0} y={-VIEW.height / 2}>
      <CptMiniMap
        island={part(MapIsland, island)}
        scroll={at('sv', ScrollView)}
        sea={at('sea', Shape)}
        stone={at('stone')}
        ways={at('ways')}
        islands={at('islands')}
      />
      <node>
        <Fill />
        <Sprite frame="texture/ui/map/waves" type="tiled" />
      </node>
      <node opacity={150}>
        <Animation clips={{ drift }} auto="drift" />
        {CLOUDS.map(([x, y]) => (
          <node x={x} y={y}>
            <Sprite frame="texture/ui/map/cloud" />
          </node>
        ))}
      </node>
      <node name="stone" width={22} height={17} active={false}>
        <Shape color={colour(GROUND.hearthwold.path[0])} line={3} round />
      </node>
      <node name="ways" />
      <node name="islands" />
    </node>
  </node>
);

const TicketPanel = () => (
  <FullScreen name="ticket_panel" tap={cancel} active={false}>
    <Panel name="ticket" title="title_ticket_travel" position="middle">
      <Heading name="lb_destination" color={BRIGHT} />
      <Text text="lb_sure_trans" wrap={CONTENT_WIDTH} />
      <Row>
        <Action name="btn_cancel" text="btn_cancel" colour="sky" width={260} tap={cancel} />
        <Action
          name="btn_ticket"
          text="btn_enter_world"
          cost="ticket_cost"
          width={344}
          tap={handler(ViewMiniMap, 'onClickTransOk')}
        />
      </Row>
    </Panel>
  </FullScreen>
);

export default prefab('game', 'prefab/ui/view/ViewMiniMap', () => (
  <FullScreen tap={back}>
    <ViewMiniMap
      chart={at('chart', CptMiniMap)}
      title={at('lb_title', Label)}
      difficulty={at('lb_difficulty', Label)}
      tip={at('lb_tip', Label)}
      bountyBox={at('bounty')}
      bountyGoal={at('lb_bounty_goal', RichText)}
      bountyBar={at('bounty_bar', ProgressBar)}
      bountyCount={at('lb_bounty_bar', Label)}
      ticketPanel={at('ticket_panel')}
      ticketTitle={at('lb_destination', Label)}
      ticketCost={at('ticket_cost', CptCost)}
    />
    <SafeArea>
      <Panel close={back} gap={12}>
        <node {...VIEW}>
          <Chart />
          <node {...VIEW}>
            <Shape color={null} line={5} radius={RADIUS} />
          </node>
        </node>
        <Well name="bounty" height={72} active={false}>
          <Icon of="bounty" size={48} x={-272} />
          <Small name="lb_bounty_goal" rich align="left" x={-238} maxWidth={340} />
          <Bar name="bounty_bar" colour="honey" width={180} x={204} />
        </Well>
        <node width={CONTENT_WIDTH} height={116}>
          <Heading name="lb_difficulty" align="left" x={-306} y={36} />
          <Small name="lb_tip" align="left" x={-306} y={-18} wrap={360} />
          <Slot name="btn_quick_access" of="BtnQuickAccess" func={GD.FuncId.QuickAccess} x={130} y={6} />
          <RoundButton name="btn_exploration" icon="search" caption="icon_exploration" colour="honey" x={254} y={6}>
            <BtnExploration dot={at('exploration_dot')} />
            <RedDot name="exploration_dot" x={38} y={38} />
          </RoundButton>
        </node>
      </Panel>
    </SafeArea>
    <TicketPanel />
  </FullScreen>
));
