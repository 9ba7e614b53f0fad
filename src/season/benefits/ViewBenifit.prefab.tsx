import { at, handler, prefab } from '../../engine/index.ts';
import { FullScreen } from '../../screens/kit/index.ts';
import { CptHub } from '../../screens/offers/CptHub.ts';
import { Hub, Page } from '../../screens/offers/Hub.tsx';
import { Garland } from '../tracks/Banner.tsx';
import { ViewBenifit } from './ViewBenifit.ts';

const TABS = ['lb_tg_fund_grow', 'lb_tg_fund_rec', 'lb_tg_princess', 'lb_tg_month'];

export default prefab('game', 'prefab/ui/view/ViewBenifit', () => (
  <FullScreen behind="wall">
    <ViewBenifit hub={at('panel', CptHub)} />
    <Garland />
    <Hub title="icon_benefit" tabs={TABS} close={handler(ViewBenifit, 'onClickBack')}>
      {TABS.map((_, page) => (
        <Page name={`page${page}`} />
      ))}
    </Hub>
  </FullScreen>
));
