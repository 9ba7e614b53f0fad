import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { CptAdShow } from '../../screens/ads/CptAdShow.ts';
import { Cost, Heading, Icon, INK, OnMap, part, RedDot, Small } from '../../screens/kit/index.ts';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { SoldOut } from '../../screens/offers/widgets.tsx';
import { CptCost } from '../../screens/resources/CptCost.ts';
import { CptShopRes } from './CptShopRes.ts';

const WIDTH = 196;
const HEIGHT = 248;
const PRICE_Y = -80;

const cell = prefab('game', 'prefab/ui/part/CptShopRes', () => (
  <node width={WIDTH} height={HEIGHT}>
    <CptShopRes
      background={at('background', Sprite)}
      icon={at('icon_goods', Sprite)}
      title={at('lb_name', Label)}
      amount={at('lb_amount', Label)}
      limit={at('lb_limit', Label)}
      cptCost={at('cost', CptCost)}
      adPrice={at('ad_price')}
      dot={at('red')}
      soldOut={at('sold_out')}
    />
    <Button handlers={[handler(CptShopRes, 'onClick')]} />
    <node name="background" width={WIDTH} height={HEIGHT}>
      <Sprite frame="texture/ui/main/shop/shop_box_0" type="sliced" />
    </node>
    <Heading name="lb_name" color={INK} y={82} maxWidth={WIDTH - 24} />
    <Icon name="icon_goods" size={88} y={18} />
    <OnMap name="lb_amount" align="right" x={80} y={-10} />
    <Small name="lb_limit" color={INK} y={-40} />
    <Cost y={PRICE_Y} />
    <PricePill name="ad_price" label="lb_free" text="btn_offer_free" y={PRICE_Y}>
      <Icon of="ads" size={36}>
        <CptAdShow />
      </Icon>
    </PricePill>
    <SoldOut y={14} />
    <RedDot x={WIDTH / 2 - 14} y={HEIGHT / 2 - 14} />
  </node>
));

export const supplyCell = part(CptShopRes, cell);
export default cell;
