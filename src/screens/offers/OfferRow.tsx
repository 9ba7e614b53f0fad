import { at, handler, Label, Layout, type NodeProps, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, FitWidth, GAP, Heading, INK, RedDot, Small } from '../kit/index.ts';
import { CptPriceButton } from './CptPriceButton.ts';
import type { OfferCell } from './OfferCell.ts';
import { Badge, PriceButton, SoldOut } from './widgets.tsx';

const HEIGHT = 190;
const TEXT_X = -160;
const BUTTON_X = 208;

/** A row of resource boxes for `showGoods`, which shrinks to `maxWidth`. */
export const Goods = ({ maxWidth, ...place }: NodeProps & { maxWidth: number }) => (
  <node name="goods" height={120} {...place}>
    <Layout fit spacingX={GAP.near} />
    <FitWidth maxWidth={maxWidth} />
  </node>
);

/** The root of an `OfferCell`'s prefab: picture, name, goods, limit and price in one row of a panel. */
export const OfferRow = ({ of: Cell }: { of: new () => OfferCell }) => (
  <node width={CONTENT_WIDTH} height={HEIGHT}>
    <Cell
      background={at('background', Sprite)}
      picture={at('picture', Sprite)}
      title={at('lb_name', Label)}
      goods={at('goods')}
      limit={at('lb_limit', Label)}
      button={at('btn_buy', CptPriceButton)}
      dot={at('red')}
      soldOut={at('sold_out')}
      tag={at('tag')}
      tagText={at('lb_tag', Label)}
    />
    <node name="background" width={CONTENT_WIDTH} height={HEIGHT}>
      <Sprite frame="texture/ui/main/shop/shop_box_0" type="sliced" />
    </node>
    <node name="picture" width={120} height={120} x={-232} y={-2}>
      <Sprite sizeMode="custom" />
    </node>
    <Heading name="lb_name" color={INK} align="left" x={TEXT_X} y={58} maxWidth={280} />
    <node x={TEXT_X} y={-20} scale={0.8}>
      <Goods anchorX={0} maxWidth={344} />
    </node>
    <PriceButton name="btn_buy" isOnBright tap={handler(Cell, 'onClickBuy')} width={168} x={BUTTON_X} y={2}>
      <RedDot x={72} y={38} />
    </PriceButton>
    <Small name="lb_limit" color={INK} x={BUTTON_X} y={-60} maxWidth={168} />
    <SoldOut x={BUTTON_X} />
    <Badge name="tag" anchorX={0} x={-304} y={76} angle={6} active={false} />
  </node>
);
