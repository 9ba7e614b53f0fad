import { at, handler, Label, ProgressBar, prefab, RichText, Sprite } from '../../engine/index.ts';
import {
  Action,
  Bar,
  CONTENT_WIDTH,
  FullScreen,
  Panel,
  Row,
  SafeArea,
  TabBar,
  Tabs,
  Text,
  Well,
} from '../../screens/kit/index.ts';
import { Badge } from '../../screens/offers/widgets.tsx';
import { CptGiftDay } from './CptGiftDay.ts';
import { BUTTON, DAY_NAMES, DayCard, Footer, Guest, giftFields, Scenes } from './giftParts.tsx';
import { ViewFirstPayGift } from './ViewFirstPayGift.ts';

const CARD_HEIGHT = 176;

const Stage = () => (
  <node name="stage" width={CONTENT_WIDTH} height={300}>
    <Scenes of="treasury" />
    <Guest x={-160} y={-62} size={1.4} nameY={-40}>
      <node y={-72} scaleY={0.85}>
        <Sprite frame="texture/ui/offer/present" />
      </node>
    </Guest>
    <Well x={138} y={-6} width={300} height={170}>
      <Text name="lb_condition" rich wrap={264} y={-4} />
      <Badge name="worth" y={86} angle={4} scale={1.15} />
    </Well>
  </node>
);

export default prefab('game', 'prefab/ui/view/ViewFirstPayGift', () => (
  <FullScreen>
    <ViewFirstPayGift
      {...giftFields}
      title={at('lb_title', Label)}
      tabs={at('tabs', TabBar)}
      scenes={at('scenes')}
      wholeGift={at('whole_gift', CptGiftDay)}
      condition={at('lb_condition', RichText)}
      worth={at('lb_worth', Label)}
      spent={at('lb_bar', Label)}
      spentBar={at('bar', ProgressBar)}
      shopButton={at('btn_go_charge')}
    />
    <SafeArea>
      <Panel close={handler(ViewFirstPayGift, 'onClickBack')}>
        <Tabs texts={['fpay_tab_0', 'fpay_tab_1', 'fpay_tab_2']} />
        <Stage />
        <Row height={CARD_HEIGHT}>
          {DAY_NAMES.map((name) => (
            <DayCard name={name} width={196} height={CARD_HEIGHT} boxScale={0.8} />
          ))}
          <DayCard name="whole_gift" width={CONTENT_WIDTH} height={CARD_HEIGHT} boxScale={0.9} />
        </Row>
        <Bar colour="honey" />
        <Footer of={ViewFirstPayGift}>
          <Action
            name="btn_go_charge"
            text="btn_go_charge"
            tap={handler(ViewFirstPayGift, 'onClickGoCharge')}
            {...BUTTON}
          />
        </Footer>
      </Panel>
    </SafeArea>
  </FullScreen>
));
