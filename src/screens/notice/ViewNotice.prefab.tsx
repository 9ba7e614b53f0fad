/*
 * Lays out the notice board and hands its nodes to the ViewNotice component, which fills and
 * switches them when it starts. Two tabs stand above a scroll card that holds both pages, with the
 * event button below the card. The `at` references find nodes by name, so a renamed node needs its
 * reference changed too. Texts, the picture and the no_news group are all present here, and
 * ViewNotice decides which of them show.
 */
import { Align, at, handler, Label, Layout, type NodeProps, prefab, ScrollView, Sprite } from '../../engine/index.ts';
import {
  Action,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  OnMap,
  Panel,
  SafeArea,
  ScrollCard,
  TabBar,
  Tabs,
  Text,
} from '../kit/index.ts';
import { ViewNotice } from './ViewNotice.ts';

/**
 * Shared by the pages and the wrapping of their texts. The left-aligned labels sit at -560 / 2 =
 * -280, half a page left of the middle.
 */
const TEXT_WIDTH = 560;
const back = handler(ViewNotice, 'onClickBack');

/** One page of the scroll view. */
const Page = ({ children, ...place }: NodeProps) => (
  <node width={TEXT_WIDTH} anchorY={1} {...place}>
    <Layout type="vertical" fit spacingY={GAP.far} />
    {children}
  </node>
);

/**
 * The pages in m_arrNdPage must keep the order of the tab texts, because changePage uses one index
 * for the tab, the page and the scroll content: index 1 selects notice_page_1 and shows content_1.
 * The card's 634 equals the height that ViewNotice sets while the button is hidden.
 */
export default prefab('game', 'prefab/ui/view/ViewNotice', () => (
  <FullScreen tap={back}>
    <ViewNotice
      m_arrNdPage={[at('content_0'), at('content_1')]}
      tabs={at('tabs', TabBar)}
      m_lbNotice={at('lb_notice', Label)}
      m_spNotice={at('sp_notice', Sprite)}
      ndNoNews={at('no_news')}
      m_lbNotice2={at('lb_notice2', Label)}
      m_svContent={at('sv', ScrollView)}
      goBtnNode={at('btn_go')}
      bgNode={at('bg')}
    />
    <SafeArea>
      <Panel title="title_notice" close={back} position="middle">
        <Tabs texts={['notice_page_0', 'notice_page_1']} />
        {/* The page shrinks when the button shows, so that the panel keeps its height. */}
        <Column gap={4} width={CONTENT_WIDTH}>
          <ScrollCard name="bg" height={634} content="content_0">
            <Page name="content_0">
              <node name="sp_notice" width={440} height={308}>
                <Sprite sizeMode="custom" frame="texture/ui/main/world/map0" />
              </node>
              <Text name="lb_notice" align="left" x={-TEXT_WIDTH / 2} wrap={TEXT_WIDTH} />
              <node name="no_news" height={560}>
                <node y={-90}>
                  <Sprite frame="texture/ui/room/hearth" />
                </node>
                <node x={-180} y={-110}>
                  <Sprite frame="texture/ui/room/cheer_pip" />
                </node>
                <node x={180} y={-110}>
                  <Sprite frame="texture/ui/room/cheer_sprout" />
                </node>
                <Text text="notice_none" wrap={TEXT_WIDTH} y={-195} />
              </node>
            </Page>
            <Page name="content_1" active={false}>
              <Text name="lb_notice2" align="left" x={-TEXT_WIDTH / 2} wrap={TEXT_WIDTH} />
            </Page>
          </ScrollCard>
          <Action name="btn_go" text="lb_go_event" width={320} tap={handler(ViewNotice, 'onGoBtnClicked')} />
        </Column>
      </Panel>
      <OnMap text="fdg_hint_4">
        <Align bottom={GAP.usual} middleX={0} />
      </OnMap>
    </SafeArea>
  </FullScreen>
));
