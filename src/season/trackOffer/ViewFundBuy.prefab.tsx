import { GLOOBS } from '../../../content/art/rigs.ts';
import { at, handler, Label, Layout, prefab, Sprite } from '../../engine/index.ts';
import {
  BRIGHT,
  Card,
  CONTENT_WIDTH,
  Column,
  FullScreen,
  GAP,
  GOOD,
  Heading,
  INK,
  Panel,
  SafeArea,
  Small,
} from '../../screens/kit/index.ts';
import { CptPriceButton } from '../../screens/offers/CptPriceButton.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { PriceButton } from '../../screens/offers/widgets.tsx';
import { Banner, STRIP } from '../tracks/Banner.tsx';
import { ViewFundBuy } from './ViewFundBuy.ts';

/** By kind of offer. */
const SCENES = [
  { picture: 'lanterns', hero: GLOOBS.wick.id, text: 'lb_gift_desc' },
  { picture: 'growth', hero: GLOOBS.sprout.id, text: 'lb_fund_desc0' },
  { picture: 'recruit', hero: GLOOBS.captain_cork.id, text: 'lb_fund_rec_desc0' },
];

const Rewards = ({ name }: { name: string }) => (
  <Column name={name} gap={GAP.near} width={CONTENT_WIDTH}>
    <Heading name={`lb_${name}`} color={INK} maxWidth={480} />
    <Goods name={`${name}_goods`} maxWidth={560} />
  </Column>
);

export default prefab('game', 'prefab/ui/view/ViewFundBuy', () => (
  <FullScreen tap={handler(ViewFundBuy, 'onClickBack')}>
    <ViewFundBuy
      pictures={SCENES.map(({ picture }) => at(picture))}
      spBg={at('track', Sprite)}
      lbTitle={at('lb_title', Label)}
      ndReward1={at('now')}
      lbCur={at('lb_now', Label)}
      ndContentCur={at('now_goods')}
      lbAll={at('lb_all', Label)}
      ndContentAll={at('all_goods')}
      buyButton={at('btn_buy', CptPriceButton)}
      lbSellOut={at('lb_sell_out', Label)}
      ndPanelBoth={at('both')}
      lbBoth={at('lb_both', Label)}
      ndContentBoth={at('both_goods')}
      buyBothButton={at('btn_buy_both', CptPriceButton)}
    />
    <SafeArea>
      <Panel close={handler(ViewFundBuy, 'onClickBack')}>
        {SCENES.map(({ picture, hero, text }) => (
          <Banner name={picture} picture={picture} hero={hero} active={false}>
            <Small text={text} y={STRIP.y} maxWidth={STRIP.width} />
          </Banner>
        ))}
        <node name="track" width={CONTENT_WIDTH}>
          <Sprite frame="texture/ui/main/shop/shop_box_2" type="sliced" />
          <Layout type="vertical" fit spacingY={GAP.near} paddingTop={GAP.usual} paddingBottom={32} />
          <Rewards name="now" />
          <Rewards name="all" />
        </node>
        <PriceButton name="btn_buy" width={340} tap={handler(ViewFundBuy, 'onClickBtnBuy')} />
        <Heading name="lb_sell_out" color={GOOD} maxWidth={CONTENT_WIDTH} />
        <Card name="both" height={180}>
          <Heading name="lb_both" color={BRIGHT} align="left" x={-286} y={58} maxWidth={360} />
          <node x={-290} y={-24} scale={0.8}>
            <Goods name="both_goods" maxWidth={475} anchorX={0} />
          </node>
          <PriceButton
            name="btn_buy_both"
            colour="sky"
            width={190}
            x={200}
            y={-26}
            tap={handler(ViewFundBuy, 'onClickBtnBuyBoth')}
          />
        </Card>
      </Panel>
    </SafeArea>
  </FullScreen>
));
