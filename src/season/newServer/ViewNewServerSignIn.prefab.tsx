import { GLOOBS } from '../../../content/art/rigs.ts';
import {
  Animation,
  at,
  type Clip,
  handler,
  type Key,
  Label,
  type NodeProps,
  prefab,
  Sprite,
} from '../../engine/index.ts';
import {
  BRIGHT,
  FullScreen,
  Grid,
  Heading,
  INK,
  Panel,
  Picture,
  Row,
  SafeArea,
  Small,
  Text,
} from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { CptRewardSlot } from '../tracks/CptRewardSlot.ts';
import { RewardSlot } from '../tracks/RewardSlot.tsx';
import { CptNewServerSignIn } from './CptNewServerSignIn.ts';
import { ViewNewServerSignIn } from './ViewNewServerSignIn.ts';

const DAYS = [0, 1, 2, 3, 4, 5, 6, 7];
const CELL = { width: 196, height: 204 };
const LAST_CELL_WIDTH = 408;

const breath: Key[] = [
  [0, 1],
  [0.3, 1.1],
  [0.6, 1],
];
const breathe: Clip = { seconds: 0.6, tracks: { '': { scaleX: breath, scaleY: breath } } };

const Day = ({ day, width = CELL.width, children }: NodeProps & { day: number }) => {
  const name = `day${day}`;
  const x = (CELL.width - width) / 2;
  const face = (state: string, frame: string) => (
    <node name={`${name}_${state}`} width={width} height={CELL.height}>
      <Sprite frame={`texture/ui/${frame}`} type="sliced" />
    </node>
  );
  return (
    <node name={name} width={width} height={CELL.height}>
      <CptNewServerSignIn
        m_iDay={day}
        label={at(`lb_${name}`, Label)}
        slot={at(`${name}_reward`, CptRewardSlot)}
        breathing={at(`${name}_breathing`, Animation)}
        todayFace={at(`${name}_today`)}
        claimedFace={at(`${name}_claimed`)}
      />
      {face('ahead', `main/shop/shop_box_${children ? 2 : 1}`)}
      {face('today', 'main/shop/shop_box_3')}
      {face('claimed', 'button_disabled')}
      <node name={`${name}_breathing`} x={x} y={-18} scale={1.15}>
        <Animation clips={{ breathe }} />
        <RewardSlot name={`${name}_reward`} />
      </node>
      <Heading name={`lb_${name}`} color={INK} x={x} y={66} />
      {children}
    </node>
  );
};

export default prefab('game', 'prefab/ui/view/ViewNewServerSignIn', () => (
  <FullScreen behind="wall">
    <ViewNewServerSignIn
      cells={DAYS.map((day) => at(`day${day}`, CptNewServerSignIn))}
      status={at('lb_status', Label)}
    />
    <Outdoors depth={110} far={<Picture of="house/sun" x={236} y={130} scale={1.3} />}>
      <Picture of="house/fence" x={-300} y={-12} />
      <Picture of="house/bush" x={290} y={-36} />
      <Picture of="welcome/calendar_post" x={10} y={-50} scale={0.86} />
      <node x={-190} y={-72} scale={1.2}>
        <Keeper hero={GLOOBS.dewey.id} />
      </node>
    </Outdoors>
    <SafeArea>
      <Panel title="ns_signin_title" close={handler(ViewNewServerSignIn, 'onClickBack')}>
        <Text text="ns_signin_hint_0" maxWidth={600} />
        <Grid columns={3}>
          {DAYS.slice(0, 6).map((day) => (
            <Day day={day} />
          ))}
        </Grid>
        <Row>
          <Day day={6} />
          <Day day={7} width={LAST_CELL_WIDTH}>
            <node x={100} y={-70} scaleX={-0.9} scaleY={0.9}>
              <Keeper hero={GLOOBS.heron.id} />
            </node>
            <Small text="ns_signin_hint_3" color={INK} x={88} y={66} maxWidth={200} />
          </Day>
        </Row>
        <Heading name="lb_status" color={BRIGHT} maxWidth={600} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
