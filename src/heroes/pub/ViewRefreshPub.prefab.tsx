import { Animation, at, handler, Label, prefab } from '../../engine/index.ts';
import { AdMark } from '../../screens/ads/AdMark.tsx';
import { HeroStage, Saucer } from '../../screens/heroes/HeroStage.tsx';
import { bobbing } from '../../screens/heroes/motions.ts';
import {
  Action,
  FullScreen,
  Icon,
  JellyButton,
  Panel,
  QUIET,
  Row,
  SafeArea,
  Small,
  Text,
} from '../../screens/kit/index.ts';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { ViewRefreshPub } from './ViewRefreshPub.ts';

const close = () => handler(ViewRefreshPub, 'onClickBack');

export default prefab('game', 'prefab/ui/view/ViewRefreshPub', () => (
  <FullScreen tap={close()}>
    <ViewRefreshPub cptCost={at('cost', CptCost)} adButton={at('btn_ad', JellyButton)} adsLeft={at('lb_ads', Label)} />
    <SafeArea>
      <Panel title="title_refresh_pub" position="middle" close={close()}>
        <HeroStage height={230}>
          {[-1, 0, 1].map((place) => (
            <node x={place * 190} y={-60}>
              <Saucer />
              <node y={72}>
                <Animation clips={{ float: bobbing(14, 2 + place * 0.3) }} auto="float" />
                <Icon of="help" size={110} />
              </node>
            </node>
          ))}
        </HeroStage>
        <Text text="refresh_pub_tips" wrap={570} />
        <Row>
          <Action name="btn_ad" text="btn_pub_ad" colour="sky" width={260} tap={handler(ViewRefreshPub, 'onClickAd')}>
            <AdMark x={114} />
          </Action>
          <Action
            name="btn_pay"
            text="btn_pub_refresh"
            cost="cost"
            width={344}
            tap={handler(ViewRefreshPub, 'onClickRefresh')}
          />
        </Row>
        <Small name="lb_ads" color={QUIET} x={-180} maxWidth={260} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
