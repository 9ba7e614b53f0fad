import { GLOOBS } from '../../../content/art/rigs.ts';
import { Align, at, handler, Label, ProgressBar, prefab } from '../../engine/index.ts';
import {
  Action,
  Bar,
  BRIGHT,
  CONTENT_WIDTH,
  GAP,
  Heading,
  OnMap,
  RedDot,
  Row,
  TabBar,
  Tabs,
} from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { PAGE_HEIGHT } from '../../screens/offers/Hub.tsx';
import { Banner, FromTop, STRIP, Stretch } from '../tracks/Banner.tsx';
import { BELOW_BANNER, PageRoot, Tracks, trackPageFields } from '../tracks/trackLayout.tsx';
import { giftTaskRow } from './CptGiftTask.prefab.tsx';
import { ViewGift } from './ViewGift.ts';

const tasks = listOf(giftTaskRow, 'task_list');
const ABOVE_BUTTONS = 96 + GAP.near;
const TASKS_HEIGHT = PAGE_HEIGHT - BELOW_BANNER - ABOVE_BUTTONS;
const BELOW_TABS = 114 + GAP.near;

export default prefab('game', 'prefab/ui/view/ViewGift', () => (
  <PageRoot>
    <ViewGift
      {...trackPageFields()}
      dateLabel={at('lb_date', Label)}
      levelLabel={at('lb_pass_level', Label)}
      pointsBar={at('points', ProgressBar)}
      pointsLabel={at('lb_points', Label)}
      levelArea={at('tracks')}
      taskArea={at('tasks')}
      taskTabs={at('task_tabs', TabBar)}
      taskList={tasks.ref}
      switchLabel={at('lb_switch', Label)}
      switchDot={at('switch_red')}
      host={at('host')}
    />
    <Banner picture="lanterns" title="title_gift" hero={GLOOBS.wick.id} help={handler(ViewGift, 'onTipBtnClicked')}>
      <FromTop />
      <OnMap name="lb_date" align="left" x={STRIP.left + 4} y={2} maxWidth={260} />
      <Heading name="lb_pass_level" color={BRIGHT} align="left" x={STRIP.left} y={STRIP.y} maxWidth={104} />
      <Bar name="points" colour="honey" width={464} x={60} y={STRIP.y} />
    </Banner>
    <Tracks
      screen={ViewGift}
      icon="lantern_light"
      paid={['lb_gift_reward1', 'lb_gift_reward2']}
      bottom={ABOVE_BUTTONS}
    />
    <node name="tasks" width={CONTENT_WIDTH} height={TASKS_HEIGHT} active={false}>
      <Stretch top={BELOW_BANNER} bottom={ABOVE_BUTTONS} />
      <node height={114}>
        <FromTop />
        <Tabs name="task_tabs" texts={['task_page_daily', 'task_page_weekly']} />
      </node>
      <tasks.Area width={CONTENT_WIDTH} height={TASKS_HEIGHT - BELOW_TABS} beside={<Stretch top={BELOW_TABS} />} />
    </node>
    <Row height={96}>
      <Align bottom={0} middleX={0} />
      <Action
        name="btn_buy_level"
        text="lb_gift_buy_level"
        colour="sky"
        width={302}
        tap={handler(ViewGift, 'onBuyBtnClicked')}
      />
      <Action name="btn_switch" width={302} tap={handler(ViewGift, 'onSwitchBtnClicked')}>
        <RedDot name="switch_red" x={136} y={36} />
      </Action>
    </Row>
  </PageRoot>
));
