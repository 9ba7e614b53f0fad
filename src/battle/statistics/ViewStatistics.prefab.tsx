import { at, handler, Label, Layout, prefab } from '../../engine/index.ts';
import {
  Action,
  CONTENT_WIDTH,
  FullScreen,
  GAP,
  Panel,
  part,
  QUIET,
  Row,
  SafeArea,
  ScrollArea,
  Small,
} from '../../screens/kit/index.ts';
import { CptShow } from '../../screens/switches/CptShow.ts';
import row from './CptStatistic.prefab.tsx';
import { CptStatistic } from './CptStatistic.ts';
import { ViewStatistics } from './ViewStatistics.ts';

const close = handler(ViewStatistics, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewStatistics', () => (
  <FullScreen tap={close}>
    <ViewStatistics uidLb={at('lb_uid', Label)} content={at('content')} row={part(CptStatistic, row)} />
    <SafeArea>
      <Panel title="title_statistics" close={close}>
        <Small name="lb_uid" color={QUIET} />
        <ScrollArea width={CONTENT_WIDTH} height={790}>
          <Layout type="vertical" fit spacingY={GAP.near} />
        </ScrollArea>
        <Row name="share">
          <CptShow m_bTapTap />
          <Action name="btn_forum" text="btn_share_forum" tap={handler(ViewStatistics, 'onForumBtnClicked')} />
          <Action
            name="btn_wechat"
            text="btn_share_wechat"
            colour="sky"
            tap={handler(ViewStatistics, 'onWeChatBtnClicked')}
          />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
