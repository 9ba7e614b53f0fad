import { at, Button, handler, Label, prefab, Sprite } from '../../engine/index.ts';
import { BRIGHT, ButtonText, GAP, Icon, INK, OnMap, part, Row, Tag } from '../../screens/kit/index.ts';
import { PricePill } from '../../screens/offers/PricePill.tsx';
import { Badge } from '../../screens/offers/widgets.tsx';
import { CptShopDiamond } from './CptShopDiamond.ts';

const cell = prefab('game', 'prefab/ui/part/CptShopDiamond', () => (
  <node width={302} height={260}>
    <Sprite frame="texture/ui/main/shop/shop_box_0" type="sliced" />
    <CptShopDiamond
      background={at('', Sprite)}
      icon={at('heap', Sprite)}
      count={at('lb_count', Label)}
      bonus={at('lb_bonus', Label)}
      price={at('lb_price', Label)}
      firstTag={at('first')}
      proportion={at('lb_proportion', Label)}
      discountTag={at('discount')}
      discount={at('lb_discount', Label)}
    />
    <Button handlers={[handler(CptShopDiamond, 'onClick')]} />
    <Icon name="heap" size={132} y={2} />
    <Row gap={GAP.near} height={44} y={88}>
      <ButtonText name="lb_count" color={INK} />
      <OnMap name="lb_bonus" color={BRIGHT} />
    </Row>
    <Tag name="first" text="lb_charge_double" x={-86} y={36} angle={10} />
    <OnMap name="lb_proportion" y={-44} maxWidth={260} />
    <Badge name="discount" x={98} y={36} angle={-10} />
    <PricePill label="lb_price" y={-86} />
  </node>
));

export const diamondCell = part(CptShopDiamond, cell);
export default cell;
