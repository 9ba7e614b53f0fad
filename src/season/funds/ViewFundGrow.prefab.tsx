import { GLOOBS } from '../../../content/art/rigs.ts';
import { Align, at, handler, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, GAP, Small, TabBar, Tabs } from '../../screens/kit/index.ts';
import { BANNER_HEIGHT, Banner, FromTop, STRIP } from '../tracks/Banner.tsx';
import { PageRoot, Tracks, trackPageFields } from '../tracks/trackLayout.tsx';
import { TotalReturn } from './pills.tsx';
import { ViewFundGrow } from './ViewFundGrow.ts';

export default prefab('game', 'prefab/ui/view/ViewFundGrow', () => (
  <PageRoot>
    <ViewFundGrow
      {...trackPageFields()}
      levelLabel={at('lb_team_level', Label)}
      returnLabel={at('lb_return', Label)}
      pageTabs={at('page_tabs', TabBar)}
      tracksPlace={at('tracks', Align)}
    />
    <Banner picture="growth" title="title_fund" hero={GLOOBS.sprout.id} help={handler(ViewFundGrow, 'onTipBtnClicked')}>
      <FromTop />
      <TotalReturn />
      <Small text="lb_fund_desc0" align="left" x={STRIP.left} y={STRIP.y} maxWidth={470} />
      <Small name="lb_team_level" color={BRIGHT} align="right" x={-STRIP.left} y={STRIP.y} />
    </Banner>
    <node height={114}>
      <FromTop distance={BANNER_HEIGHT + GAP.near} />
      <Tabs name="page_tabs" texts={['tab_fund0', 'tab_fund1', 'tab_fund2']} active={false} />
    </node>
    <Tracks screen={ViewFundGrow} icon="heroes" paid={['lb_fund_reward1', 'lb_fund_reward2']} />
  </PageRoot>
));
