import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, ProgressBar, prefab } from '../../engine/index.ts';
import {
  Card,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Heading,
  Panel,
  Picture,
  QUIET,
  SafeArea,
  Small,
  TabBar,
  Tabs,
  ThinBar,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { Keeper } from '../../town/house/Keeper.ts';
import { Outdoors } from '../../town/house/Room.tsx';
import { Medal, taskRow } from './CptTask.prefab.tsx';
import { activityChest } from './CptTaskReward.prefab.tsx';
import { ViewTask } from './ViewTask.ts';

const tasks = listOf(taskRow);

const BAR = { left: -222, width: 474 };

const Square = () => (
  <Outdoors depth={110} far={<Picture name="daily" of="house/sun" x={270} y={190} />}>
    <Picture name="weekly" of="board/bunting" y={215} />
    <Picture of="house/tree" x={-312} y={-14} scale={1.2} />
    <Picture of="house/fence" x={306} y={-12} />
    <Picture of="board/task_board" x={10} y={-46} scale={0.88} />
    <Picture of="board/letter_box" x={214} y={-56} />
    <node x={-200} y={-74} scale={1.15}>
      <Keeper hero={GLOOBS.tilly.id} />
    </node>
  </Outdoors>
);

const Activity = () => (
  <Card height={132}>
    <Medal x={-262} y={22} />
    <Heading name="lb_points" x={-262} y={-36} />
    <ThinBar name="activity" colour="honey" x={BAR.left + BAR.width / 2} width={BAR.width} />
    <node name="chests" anchorX={0} x={BAR.left} y={10} width={BAR.width} />
  </Card>
);

export default prefab('game', 'prefab/ui/view/ViewTask', () => (
  <FullScreen behind="wall">
    <ViewTask
      title={at('lb_title', Label)}
      resetNote={at('lb_reset', Label)}
      tabs={at('tabs', TabBar)}
      pageScenery={[at('daily'), at('weekly')]}
      bar={at('activity', ProgressBar)}
      pointsLabel={at('lb_points', Label)}
      chestTrack={at('chests')}
      chestPart={activityChest}
      list={tasks.ref}
    />
    <Square />
    <SafeArea>
      <Panel gap={GAP.near} close={handler(ViewTask, 'onClickBack')}>
        <Tabs texts={['tab_task_daily', 'tab_task_weekly']} />
        <Activity />
        <tasks.Area width={CONTENT_WIDTH} height={450} />
        <Small name="lb_reset" color={QUIET} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
