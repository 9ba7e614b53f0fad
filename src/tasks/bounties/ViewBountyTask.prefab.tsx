import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import {
  Action,
  BRIGHT,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  Heading,
  Panel,
  Picture,
  QUIET,
  SafeArea,
  Text,
} from '../../screens/kit/index.ts';
import { Keeper } from '../../town/house/Keeper.ts';
import { Glow, Room, rising } from '../../town/house/Room.tsx';
import { bountySlot } from './CptBountyTask.prefab.tsx';
import { ViewBountyTask } from './ViewBountyTask.ts';

const LEFT = -CONTENT_WIDTH / 2;

const Glade = () => (
  <Room
    wall="board/dusk"
    floor="board/dusk_grass"
    depth={120}
    far={
      <>
        <Picture of="board/moon" x={-236} y={136} />
        <Picture of="board/dusk_hills" y={50} />
      </>
    }
  >
    <Picture of="board/notice_tree" y={-56} />
    <Glow x={236} y={88} scale={2.6} tint={BRIGHT} />
    <Picture of="board/lamp_post" x={280} y={-50} />
    <node x={-196} y={-78} scale={1.15}>
      <Keeper hero={GLOOBS.wick.id} />
    </node>
    {[-300, -130, 150, 210, 320].map((x, index) => (
      <Picture of="board/firefly" x={x} y={20 * (index % 3)} opacity={0} motion={rising(-x / 8, 110, 6, 0.7 * index)} />
    ))}
  </Room>
);

export default prefab('game', 'prefab/ui/view/ViewBountyTask', () => (
  <FullScreen behind="wall">
    <ViewBountyTask
      claimsLeft={at('lb_count', Label)}
      countdown={at('lb_countdown', Label)}
      slots={at('slots')}
      slotPart={bountySlot}
    />
    <Glade />
    <SafeArea>
      <Panel title="title_bounty" close={handler(ViewBountyTask, 'onClickBack')}>
        <Column name="slots" width={CONTENT_WIDTH} gap={GAP.near} />
        <node width={CONTENT_WIDTH} height={96}>
          <Heading name="lb_count" align="left" x={LEFT + GAP.near} y={22} maxWidth={340} />
          <Text name="lb_countdown" color={QUIET} align="left" x={LEFT + GAP.near} y={-20} maxWidth={340} />
          <Action
            name="btn_refresh"
            text="btn_bounty_refresh"
            colour="sky"
            width={250}
            x={-LEFT - 125}
            tap={handler(ViewBountyTask, 'onClickRefresh')}
          />
        </node>
      </Panel>
    </SafeArea>
  </FullScreen>
));
