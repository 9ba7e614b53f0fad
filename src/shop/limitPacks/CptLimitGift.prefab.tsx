import { at, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { CONTENT_WIDTH, Heading, INK, part, Small } from '../../screens/kit/index.ts';
import { Goods } from '../../screens/offers/OfferRow.tsx';
import { Badge, PriceButton, SoldOut } from '../../screens/offers/widgets.tsx';
import { CptLimitGift } from './CptLimitGift.ts';
import { PackPages } from './PackPages.ts';
import { Arrows, Pages } from './packParts.tsx';

const HEIGHT = 310;
const BUTTON_X = 178;

const card = prefab('game', 'prefab/ui/part/CptLimitGift', () => (
  <node width={CONTENT_WIDTH} height={HEIGHT}>
    <Pages />
    <CptLimitGift
      pages={at('', PackPages)}
      background={at('background', Sprite)}
      tag={at('tag')}
      tagText={at('lb_tag', Label)}
      activity={at('activity')}
      limit={at('lb_limit', Label)}
    />
    <node name="background" width={CONTENT_WIDTH} height={HEIGHT}>
      <Sprite frame="texture/ui/main/shop/shop_box_3" type="sliced" />
    </node>
    <node name="picture" x={-52} y={-88} scale={0.85}>
      <Sprite />
    </node>
    <node name="model" x={-222} y={-112} scale={1.25} />
    <Heading name="lb_title" color={INK} align="right" x={284} y={118} maxWidth={360} />
    <node x={BUTTON_X} y={44} scale={0.8}>
      <Goods maxWidth={270} />
    </node>
    <PriceButton name="btn_buy" isOnBright tap={handler(PackPages, 'onClickBuy')} width={212} x={BUTTON_X} y={-86} />
    <Small name="lb_limit" color={INK} x={-52} y={-120} maxWidth={160} />
    <SoldOut x={BUTTON_X} y={-76} />
    <Badge name="tag" anchorX={0} x={-300} y={126} angle={6} />
    <Badge name="activity" text="lb_activity" anchorX={0} x={-296} y={82} angle={6} />
    <Arrows x={-130} y={20} reach={130} />
  </node>
));

export default card;
export const limitGiftCard = part(CptLimitGift, card);
