import { GLOOBS } from '../../../content/art/rigs.ts';
import { Align, at, handler, Label, prefab } from '../../engine/index.ts';
import { Action, BRIGHT, CONTENT_WIDTH, GAP, Icon, JellyButton, Row, Small, Well } from '../../screens/kit/index.ts';
import { listOf } from '../../screens/lists/List.tsx';
import { PAGE_HEIGHT } from '../../screens/offers/Hub.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { BANNER_HEIGHT, Banner, FromTop, STRIP, Stretch } from '../tracks/Banner.tsx';
import { PageRoot } from '../tracks/trackLayout.tsx';
import { CELL, signInCell } from './CptSignInMon.prefab.tsx';
import { ViewSignInMon } from './ViewSignInMon.ts';

const days = listOf(signInCell, 'days');
const MILESTONES = { top: BANNER_HEIGHT + GAP.near, height: CELL.height + 12 };
const DAYS = { top: MILESTONES.top + MILESTONES.height + GAP.near, bottom: 96 + GAP.near };

export default prefab('game', 'prefab/ui/view/ViewSignInMon', () => (
  <PageRoot>
    <ViewSignInMon
      dateLabel={at('lb_date', Label)}
      countLabel={at('lb_signed', Label)}
      days={days.ref}
      milestones={at('milestones')}
      button={at('btn_sign_in', JellyButton)}
      buttonLabel={at('lb_sign_in', Label)}
      freeLabel={at('lb_free', Label)}
      cost={at('cost', CptCost)}
    />
    <Banner picture="morning" title="title_sign_in_mon" hero={GLOOBS.old_bell.id}>
      <FromTop />
      <Small name="lb_date" align="left" x={STRIP.left} y={STRIP.y} maxWidth={320} />
      <Small name="lb_signed" color={BRIGHT} align="right" x={-STRIP.left} y={STRIP.y} maxWidth={240} />
    </Banner>
    <Well height={MILESTONES.height}>
      <FromTop distance={MILESTONES.top} />
      <Icon of="chest" size={92} x={-250} />
      <Row name="milestones" gap={GAP.near} height={CELL.height} x={58} />
    </Well>
    <days.Area
      width={CONTENT_WIDTH}
      height={PAGE_HEIGHT - DAYS.top - DAYS.bottom}
      across={5}
      beside={<Stretch {...DAYS} />}
    />
    <node width={CONTENT_WIDTH} height={96}>
      <Align bottom={0} middleX={0} />
      <Action name="btn_sign_in" cost="cost" width={360} tap={handler(ViewSignInMon, 'onSignInBtnClicked')} />
      <Small name="lb_free" color={BRIGHT} align="left" x={190} maxWidth={120} />
    </node>
  </PageRoot>
));
