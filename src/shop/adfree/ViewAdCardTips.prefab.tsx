import { handler, prefab } from '../../engine/index.ts';
import { Action, FullScreen, Heading, Panel, QUIET, SafeArea, Small, Text } from '../../screens/kit/index.ts';
import { QuietNight } from './AdfreeOffer.tsx';
import { ViewAdCardTips } from './ViewAdCardTips.ts';

export default prefab('game', 'prefab/ui/view/ViewAdCardTips', () => (
  <FullScreen>
    <ViewAdCardTips />
    <SafeArea>
      <Panel title="card_free_title" position="middle">
        <QuietNight />
        <Heading text="lb_ad_expired" maxWidth={600} />
        <Text text="card_free_info" wrap={580} />
        <Small text="shop_card_service_tips" color={QUIET} wrap={580} />
        <Action name="btn_back" text="btn_i_know" width={380} tap={handler(ViewAdCardTips, 'onClickBack')} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
