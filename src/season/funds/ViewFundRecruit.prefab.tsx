import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, prefab } from '../../engine/index.ts';
import { BRIGHT, Small } from '../../screens/kit/index.ts';
import { Banner, FromTop, STRIP } from '../tracks/Banner.tsx';
import { PageRoot, Tracks, trackPageFields } from '../tracks/trackLayout.tsx';
import { Pill, TotalReturn } from './pills.tsx';
import { ViewFundRecruit } from './ViewFundRecruit.ts';

export default prefab('game', 'prefab/ui/view/ViewFundRecruit', () => (
  <PageRoot>
    <ViewFundRecruit
      {...trackPageFields()}
      dateLabel={at('lb_date', Label)}
      countLabel={at('lb_recruits', Label)}
      returnLabel={at('lb_return', Label)}
    />
    <Banner
      picture="recruit"
      title="title_fund_recruit"
      hero={GLOOBS.captain_cork.id}
      help={handler(ViewFundRecruit, 'onTipBtnClicked')}
    >
      <FromTop />
      <TotalReturn />
      <Pill anchorX={1} x={294} y={-24}>
        <Small name="lb_date" />
      </Pill>
      <Small text="lb_fund_rec_desc0" align="left" x={STRIP.left} y={STRIP.y} maxWidth={390} />
      <Small name="lb_recruits" color={BRIGHT} align="right" x={-STRIP.left} y={STRIP.y} maxWidth={170} />
    </Banner>
    <Tracks screen={ViewFundRecruit} icon="silver_bell" paid={['lb_fund_reward1', 'lb_fund_reward2']} />
  </PageRoot>
));
