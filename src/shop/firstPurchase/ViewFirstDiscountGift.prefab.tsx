import { handler, prefab, Sprite } from '../../engine/index.ts';
import { FullScreen, Panel, Row, SafeArea, Text } from '../../screens/kit/index.ts';
import { DAY_NAMES, DayCard, DiscountFooter, discountFields, Guest } from './giftParts.tsx';
import { ViewFirstDiscountGift } from './ViewFirstDiscountGift.ts';

export default prefab('game', 'prefab/ui/view/ViewFirstDiscountGift', () => (
  <FullScreen>
    <ViewFirstDiscountGift {...discountFields} />
    <SafeArea>
      <Panel title="title_first_discount" close={handler(ViewFirstDiscountGift, 'onClickBack')}>
        <node name="stage">
          <Sprite frame="texture/ui/offer/post_cart" />
          <Guest x={-150} y={-108} size={1.6} nameY={-26} />
        </node>
        <Text text="lb_first_discount_hint" />
        <Row>
          {DAY_NAMES.map((name) => (
            <DayCard name={name} width={196} height={312} boxScale={0.9} isUpright />
          ))}
        </Row>
        <DiscountFooter of={ViewFirstDiscountGift} />
      </Panel>
    </SafeArea>
  </FullScreen>
));
