import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, Small } from '../../screens/kit/index.ts';
import { Banner, FromTop, STRIP } from '../tracks/Banner.tsx';
import { PageRoot, Tracks, trackPageFields } from '../tracks/trackLayout.tsx';
import { ViewFundGrow } from './ViewFundGrow.ts';

export default prefab('game', 'prefab/ui/view/ViewFundGrow', () => (
  <PageRoot>
    <ViewFundGrow {...trackPageFields()} levelLabel={at('lb_team_level', Label)} />
    <Banner picture="growth" title="title_fund" hero={GLOOBS.sprout.id} help={handler(ViewFundGrow, 'onTipBtnClicked')}>
      <FromTop />
      <Small text="lb_fund_desc0" align="left" x={STRIP.left} y={STRIP.y} maxWidth={470} />
      <Small name="lb_team_level" color={BRIGHT} align="right" x={-STRIP.left} y={STRIP.y} />
    </Banner>
    <Tracks screen={ViewFundGrow} icon="heroes" paid={['lb_fund_reward1', 'lb_fund_reward2']} />
  </PageRoot>
));
