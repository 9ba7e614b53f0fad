import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { HeroStage } from '../../screens/heroes/HeroStage.tsx';
import {
  Action,
  BRIGHT,
  Card,
  FullScreen,
  Heading,
  JellyButton,
  OnMap,
  Panel,
  Row,
  SafeArea,
  Text,
} from '../../screens/kit/index.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { Badge, PriceButton } from '../../screens/offers/widgets.tsx';
import { cardPicture } from './cards.ts';
import { ViewCardInfo } from './ViewCardInfo.ts';

/** A caption, and the node `name` + "_goods" for resource boxes. */
const Strip = ({ name, text }: { name: string; text: string }) => (
  <Card name={name} height={140}>
    <Heading text={text} align="left" x={-280} maxWidth={290} />
    <node x={290} scale={0.9}>
      <Goods name={`${name}_goods`} anchorX={1} maxWidth={300} />
    </node>
  </Card>
);

const close = handler(ViewCardInfo, 'onClickBack');
const buy = handler(ViewCardInfo, 'buy');

export default prefab('game', 'prefab/ui/view/ViewCardInfo', () => (
  <FullScreen tap={close}>
    <ViewCardInfo
      title={at('lb_title', Label)}
      picture={at('picture', Sprite)}
      description={at('lb_description', Label)}
      days={at('lb_days', Label)}
      rebateTag={at('rebate')}
      rebate={at('lb_rebate', Label)}
      purchaseGoods={at('purchase_goods')}
      dailyGoods={at('daily_goods')}
      totalStrip={at('total')}
      totalGoods={at('total_goods')}
      buyButton={at('btn_buy', CptPriceButton)}
      renewButton={at('btn_renew')}
      renewText={at('lb_renew', Label)}
      collectButton={at('btn_collect', JellyButton)}
      collectText={at('lb_collect', Label)}
    />
    <SafeArea>
      <Panel close={close}>
        <HeroStage height={280}>
          <node name="picture" width={240} height={240} x={-160}>
            <Sprite frame={cardPicture(0)} sizeMode="custom" />
          </node>
          <Badge name="rebate" x={130} y={92} angle={3} />
          <Text name="lb_description" x={130} y={6} wrap={310} />
          <OnMap name="lb_days" color={BRIGHT} x={130} y={-96} maxWidth={310} />
        </HeroStage>
        <Strip name="purchase" text="card_buy_reward" />
        <Strip name="daily" text="card_daily_reward" />
        <Strip name="total" text="lb_get_month_total" />
        <Row height={96}>
          <PriceButton name="btn_buy" tap={buy} width={380} />
          <Action name="btn_renew" colour="sky" tap={buy} width={302} />
          <Action name="btn_collect" tap={handler(ViewCardInfo, 'collect')} width={302} />
        </Row>
      </Panel>
    </SafeArea>
  </FullScreen>
));
