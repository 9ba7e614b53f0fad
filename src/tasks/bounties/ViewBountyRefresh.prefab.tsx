import { at, handler, Label, prefab } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  FullScreen,
  JellyButton,
  Panel,
  Picture,
  QUIET,
  Row,
  SafeArea,
  Small,
  Text,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { ViewBountyRefresh } from './ViewBountyRefresh.ts';

const tap = (method: 'onClickBack' | 'onClickAd' | 'onClickRefresh') => handler(ViewBountyRefresh, method);

export default prefab('game', 'prefab/ui/view/ViewBountyRefresh', () => (
  <FullScreen tap={tap('onClickBack')}>
    <ViewBountyRefresh cost={at('cost', CptCost)} adButton={at('btn_ad', JellyButton)} adsLabel={at('lb_ads', Label)} />
    <SafeArea>
      <Panel title="title_bounty_refresh" position="middle" close={tap('onClickBack')}>
        <HeroStage height={280}>
          <Picture of="board/notice_tree" y={-110} scale={0.8} />
        </HeroStage>
        <Text text="lb_bounty_refresh" wrap={570} />
        <Row>
          <Action name="btn_ad" text="btn_pub_ad" colour="sky" width={260} tap={tap('onClickAd')}>
            <AdMark x={114} />
          </Action>
          <Action name="btn_pay" text="btn_bounty_shake" cost="cost" width={344} tap={tap('onClickRefresh')} />
        </Row>
        <Small name="lb_ads" color={QUIET} x={-180} maxWidth={260} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
