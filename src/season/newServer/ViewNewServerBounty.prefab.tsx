import { GLOOBS } from '../../../content/art/rigs.ts';
import {
  at,
  handler,
  Label,
  Layout,
  ProgressBar,
  prefab,
  ScrollView,
  Sprite,
  Toggle,
  ToggleGroup,
} from '../../engine/index.ts';
import {
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  INK,
  Panel,
  Picture,
  RedDot,
  SafeArea,
  ScrollArea,
  ThinBar,
  TOUCH,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { bountyRow, PointsIcon } from './CptNewServerBounty.prefab.tsx';
import { bountyChest } from './CptNewServerBountyReward.prefab.tsx';
import { CptNewServerDay } from './CptNewServerDay.ts';
import { ViewNewServerBounty } from './ViewNewServerBounty.ts';

const bounties = listOf(bountyRow);

const DAYS = [0, 1, 2, 3, 4, 5, 6];
/** Four and a half show, so that the row is seen to scroll. */
const TAB_WIDTH = 130;
const BAR = { left: -216, width: 470 };

const DayTab = ({ day }: { day: number }) => {
  const name = `day${day}`;
  const face = (state: string, frame: string) => (
    <node name={`${name}_${state}`} width={TAB_WIDTH} height={TOUCH}>
      <Sprite frame={`texture/ui/${frame}`} type="sliced" />
    </node>
  );
  return (
    <node name={name} width={TAB_WIDTH} height={TOUCH} y={-4}>
      <Toggle
        mark={at(`${name}_on`)}
        unmark={at(`${name}_off`)}
        handlers={[handler(ViewNewServerBounty, 'onClickDay', String(day))]}
      />
      <CptNewServerDay
        day={day}
        toggle={at(name, Toggle)}
        label={at(`lb_${name}`, Label)}
        lock={at(`${name}_lock`)}
        dot={at(`${name}_red`)}
      />
      {face('off', 'button_off')}
      {face('on', 'button_honey')}
      <Heading name={`lb_${name}`} color={INK} y={2} maxWidth={TAB_WIDTH - 28} />
      <node name={`${name}_lock`} x={TAB_WIDTH / 2 - 18} y={30} scale={0.7}>
        <Sprite frame="texture/ui/lock" />
      </node>
      <RedDot name={`${name}_red`} x={TAB_WIDTH / 2 - 18} y={34} />
    </node>
  );
};

export default prefab('game', 'prefab/ui/view/ViewNewServerBounty', () => (
  <FullScreen behind="wall">
    <ViewNewServerBounty
      dayTabs={DAYS.map((day) => at(`day${day}`, CptNewServerDay))}
      tabScroller={at('days', ScrollView)}
      bar={at('points', ProgressBar)}
      pointsLabel={at('lb_total', Label)}
      chestTrack={at('chests')}
      chestPart={bountyChest}
      list={bounties.ref}
    />
    <Outdoors depth={110}>
      <Picture of="house/pine" x={316} y={-6} scale={1.3} />
      <Picture of="welcome/tent" x={222} y={-30} />
      <Picture of="house/stones" x={-316} y={-28} />
      <Picture of="welcome/map_stand" y={-46} scale={0.8} />
      <node x={-196} y={-74} scale={1.15}>
        <Keeper hero={GLOOBS.captain_cork.id} />
      </node>
    </Outdoors>
    <SafeArea>
      <Panel title="ns_bounty_title" gap={GAP.near} close={handler(ViewNewServerBounty, 'onClickBack')}>
        <Card height={160}>
          <PointsIcon size={64} x={-260} y={22} />
          <Heading name="lb_total" x={-260} y={-34} />
          <ThinBar name="points" colour="honey" x={BAR.left + BAR.width / 2} y={-26} width={BAR.width} />
          <node name="chests" anchorX={0} x={BAR.left} y={26} width={BAR.width} />
        </Card>
        <ScrollArea name="days" content="day_row" grows="right" width={CONTENT_WIDTH} height={104}>
          <Layout fit spacingX={GAP.near} />
          <ToggleGroup />
          {DAYS.map((day) => (
            <DayTab day={day} />
          ))}
        </ScrollArea>
        <bounties.Area width={CONTENT_WIDTH} height={470} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
